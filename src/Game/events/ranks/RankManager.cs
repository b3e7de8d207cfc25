using Halvex.Net;
using static Halvex.HXDataRank;

namespace Halvex;

/// <summary>The menu's rank boards. Opening them posts the player's own entry.</summary>
public class RankManager() : RankBoards(RankType.HeroFight, RankType.PlayerLV, RankType.HeroCount, RankType.AbyssPoint)
{
    public override void Show()
    {
        base.Show();
        if (fetch != ListState.Waiting)
            Fetch();
        UpdateSelectItem();
    }

    // One after the other, so that the player finds himself on the boards.
    protected override async void Fetch()
    {
        fetch = ListState.Waiting;
        await UpdateRank();
        AnsysRankJson(await Game.web.Post(WebCall.RouletteRankList, ("accountid", Game.Role.accountid)));
    }

    protected override void ShowEntry(RankPrefab row, RankInfo entry) => row.UpdateUI(entry);

    protected override RankFeat FeatOf(RankInfo entry) => entry.ranktype switch
    {
        RankType.HeroFight => new("出征最远", entry.fightvalue, "再过{0}阶"),
        RankType.PlayerLV => new("天劫转数", entry.leadexp, "一趟多渡{0}转", Game.gamedata.getRouleteLevelInfoList().Max(level => level.turn)),
        RankType.HeroCount => new("帐下武将", entry.herocount, "再招{0}位", Game.gamedata.getOpenHeroInfoList().Count),
        _ => new("今日最高", entry.fightvalue, "一场多打{0}点"),
    };

    static Task UpdateRank()
    {
        var role = Game.Role;
        var entry = OwnEntry() with { fightvalue = role.maxstageid, leadlv = role.roulettepoint, leadexp = role.rouletteturn };
        return Game.web.Post(WebCall.RouletteRankUpdate, ("accountid", role.accountid), ("list", RecordJson.Write(entry)));
    }
}
