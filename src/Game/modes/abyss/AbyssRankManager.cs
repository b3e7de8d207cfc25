using Halvex.Net;
using static Halvex.HXDataRank;

namespace Halvex;

/// <summary>The boards of those who fight in the abyss.</summary>
public class AbyssRankManager() : RankBoards(RankType.AbyssPoint, RankType.HeroFight, RankType.PlayerLV, RankType.HeroCount)
{
    public override void Show()
    {
        base.Show();
        Game.Menu.abyssManager.TurnDay();
        (pager.Page, fetch) = (0, ListState.Waiting);
        UpdateSelectItem();
        Fetch();
    }

    protected override async void Fetch() => AnsysRankJson(await Game.web.Post(WebCall.AbyssRankList, ("accountid", Game.Role.accountid)));

    protected override void OnRead(string reply) => Game.Menu.abyssManager.TakePlace(reply);

    protected override void ShowEntry(RankPrefab row, RankInfo entry) => row.Show(LineOf(entry));

    static RankLine LineOf(RankInfo entry)
    {
        var hero = Game.gamedata.getPlayerBaseInfo(entry.heroid);
        var line = new RankLine(entry.rankidx, entry.rankidx, entry.nickname, FaceOf(entry.leadicon), $"LV:{entry.leadlv}");
        return entry.ranktype switch
        {
            RankType.HeroFight when hero.id != 0 => line with { Face = Look.Of(hero).Picture, Label = hero.name, Value = $"{entry.fightvalue}" },
            RankType.HeroFight => line with { Value = $"{entry.fightvalue}" },
            RankType.PlayerLV => line with { Label = "主公等级", Value = $"{entry.leadlv}" },
            RankType.HeroCount => line with { Label = "帐下武将", Value = $"{entry.herocount}" },
            _ => line with { Label = "伤害", Value = Util.GetCountValue(entry.fightvalue) },
        };
    }

    // The id of a hero or a skin, or else the number of a head.
    static Sprite? FaceOf(int icon) =>
        Game.gamedata.getAItemInfo(icon) is HeroTemplate or SkinTemplate && Game.gamedata.getAItemInfo(icon).GetItemID() == icon
            ? Look.Face(icon).Picture
            : Game.gameresource.Head.nameSpriteDir.GetValueOrDefault($"head_{icon}");
}
