using static Halvex.HXDataRank;

namespace Halvex;

/// <summary>What a row says on the boards of the abyss. Its widgets are those of every rank board.</summary>
[KnowsPanels]
public static class AbyssRankPrefab
{
    static HalvexManager Game => HalvexManager.instance;

    public static void UpdateUI(RankPrefab row, RankInfo entry)
    {
        var hero = Game.gamedata.getPlayerBaseInfo(entry.heroid);
        var line = new RankLine(entry.rankidx, entry.rankidx, entry.nickname, FaceOf(entry.leadicon), $"LV:{entry.leadlv}");
        row.Show(entry.ranktype switch
        {
            RankType.HeroFight when hero.id != 0 => line with { Face = Look.Of(hero).Picture, Label = hero.name, Value = $"{entry.fightvalue}" },
            RankType.HeroFight => line with { Value = $"{entry.fightvalue}" },
            RankType.PlayerLV => line with { Label = "主公等级", Value = $"{entry.leadlv}" },
            RankType.HeroCount => line with { Label = "帐下武将", Value = $"{entry.herocount}" },
            _ => line with { Label = "伤害", Value = Util.GetCountValue(entry.fightvalue) },
        });
    }

    // The id of a hero or a skin, or else the number of a head.
    static Sprite? FaceOf(int icon) =>
        Game.gamedata.getAItemInfo(icon) is HeroTemplate or SkinTemplate && Game.gamedata.getAItemInfo(icon).GetItemID() == icon
            ? Look.Face(icon).Picture
            : Game.gameresource.Head.nameSpriteDir.GetValueOrDefault($"head_{icon}");
}
