using static Halvex.HXDataRank;

namespace Halvex;

/// <summary>The boards of those who fight in the abyss.</summary>
public class AbyssRankManager() : RankBoards(RankType.AbyssPoint, RankType.HeroFight, RankType.PlayerLV, RankType.HeroCount)
{
    public override void Show()
    {
        base.Show();
        Game.Menu.abyssManager.TurnDay();
        pager.Page = 0;
        fetch = ListState.Waiting;
        UpdateSelectItem();
        Fetch();
    }

    protected override void Fetch() => Game.Menu.abyssManager.AbyssManagerGetRankList();

    protected override void OnRead(string reply) => Game.Menu.abyssManager.TakePlace(reply);

    protected override void ShowEntry(RankPrefab row, RankInfo entry) => AbyssRankPrefab.UpdateUI(row, entry);

    protected override RankFeat FeatOf(RankInfo entry) => entry.ranktype switch
    {
        RankType.HeroFight => new("最强战力", entry.fightvalue, "战力再涨{0}"),
        RankType.PlayerLV => new("主公等级", entry.leadlv, "再升{0}级", HXDataRole.TopLevel),
        RankType.HeroCount => new("帐下武将", entry.herocount, "再招{0}位", Game.gamedata.getOpenHeroInfoList().Count),
        _ => new("今日最高", entry.fightvalue, "一场多打{0}点"),
    };
}
