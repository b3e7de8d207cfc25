namespace Halvex;

/// <summary>The page of a hero's soul skill and anger skill.</summary>
public class HeroTalentManager : HeroPart
{
    const int Blue = 1, Orange = 4;     // rows of ChineseConfig.TextColor

    // Bound by name from the document in assets/scenes.
    public Text TalentDesc;
    public HeroSkillPrefab[] emblems;

    public void UpdateUI()
    {
        var talent = Tables.getHeroTalentInfo(Tables.getPlayerBaseInfo(Hero.InfoId).talentid);
        string[] parts = [Dyed(Orange, "魂将技能"), Dyed(Orange, talent.soulskillname), talent.souldesc, Dyed(Blue, "怒攻技能"), talent.angryskilldesc];
        TalentDesc.text = talent.id == 0 ? "" : string.Join("\n\n", parts);
        foreach (var (emblem, skill) in emblems.Zip([talent.soulskillid, talent.angryskillid]))
            HeroSkillPrefab.Fill([emblem], $"{skill}");
    }

    static string Dyed(int colour, string text) => string.Format(ChineseConfig.TextColor[colour], text);
}
