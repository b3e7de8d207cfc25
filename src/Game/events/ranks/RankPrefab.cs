using static Halvex.HXDataRank;

namespace Halvex;

/// <summary>What a row of any rank board says. The places 1 to 3 of <paramref name="Medal"/> show one in place of the number.</summary>
public readonly record struct RankLine(
    int Place, int Medal, string Name, Sprite? Face = null, string Level = "", string Label = "", string Value = "");

/// <summary>One row of a rank board.</summary>
public class RankPrefab : Component
{
    // Bound by name from the document in assets/scenes.
    public Text PlayerIdx, PlayerName, PlayerLv, PlayerHeroName, PlayerFightValue;
    public Image RankIcon, PlayerIcon;
    public SceneObject portrait;

    static HalvexManager Game => HalvexManager.instance;

    /// <summary>An entry of the menu's boards, where the places 0 to 2 are the medals.</summary>
    public void UpdateUI(RankInfo entry)
    {
        var hero = Game.gamedata.getPlayerBaseInfo(entry.heroid);
        var line = new RankLine(entry.rankidx, entry.rankidx + 1, entry.nickname, hero.id != 0 ? Look.Of(hero).Picture : null);
        Show(entry.ranktype switch
        {
            RankType.HeroFight => line with { Label = hero.id != 0 ? "最高关卡" : "", Value = $"{entry.fightvalue}" },
            RankType.PlayerLV when entry.leadexp >= 1 =>
                line with { Label = $"{Numeral(entry.leadexp)}转天劫", Value = Util.GetCountValue(entry.leadlv) },
            RankType.HeroCount => line with { Label = "帐下武将", Value = $"{entry.herocount}" },

            // On the other boards, leadlv holds points of the wheel.
            RankType.AbyssPoint => line with { Level = $"LV:{entry.leadlv}", Value = Util.GetCountValue(entry.fightvalue) },
            _ => line,
        });
    }

    public void Show(RankLine line)
    {
        var hasMedal = line.Medal is >= 1 and <= 3;
        RankIcon.sprite = hasMedal ? Game.gameresource.Item.LoadImage($"rank_{line.Medal}") : null;
        (PlayerIcon.sprite, portrait.active) = (line.Face, line.Face != null);
        Write(PlayerIdx, hasMedal ? "" : $"{line.Place}");
        Write(PlayerName, line.Name);
        Write(PlayerLv, line.Level);
        Write(PlayerHeroName, line.Label);
        Write(PlayerFightValue, line.Value);
    }

    static void Write(Text text, string words) => (text.text, text.sceneObject.active) = (words, words != "");

    static string Numeral(int number) => GameConfig.bignum.ElementAtOrDefault(number - 1) ?? $"{number}";
}
