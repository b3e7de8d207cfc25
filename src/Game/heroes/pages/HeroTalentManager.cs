namespace Halvex;

/// <summary>The page of a hero's soul skill and anger skill.</summary>
public class HeroTalentManager : HeroPart
{
    const int Blue = 1, Orange = 4;     // rows of ChineseConfig.TextColor

    // Bound by name from the document in assets/scenes.
    public Text[] TalentDesc;
    public HeroSkillPrefab[] emblems;

    public void UpdateUI()
    {
        var talent = Tables.getHeroTalentInfo(Tables.getPlayerBaseInfo(Hero.InfoId).talentid);
        TalentDesc[0].text = talent.id == 0 ? "" : $"{Heading(Orange, $"魂将技能　{talent.soulskillname}")}\n{talent.souldesc}";
        TalentDesc[1].text = talent.id == 0 ? "" : $"{Heading(Blue, "怒攻技能")}\n{talent.angryskilldesc}";
        foreach (var (emblem, skill) in emblems.Zip([talent.soulskillid, talent.angryskillid]))
            HeroSkillPrefab.Fill([emblem], $"{skill}");
    }

    static string Heading(int colour, string text) => string.Format(ChineseConfig.TextColor[colour], $"<size=28>{text}</size>");
}
