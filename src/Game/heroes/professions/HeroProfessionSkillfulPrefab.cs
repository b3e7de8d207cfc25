namespace Halvex;

/// <summary>A profession beside its six stats.</summary>
public class HeroProfessionSkillfulPrefab : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public HeroProfessionCardManager card;
    public Text ProfessionLevel;
    public Text[] values;

    public void UpdateUI(int proid)
    {
        card.UpdateUI(proid);
        var row = card.figure.Profession;
        ProfessionLevel.text = $"{row.Rank} {Game.gamedata.getAngryInfo(row.protype).name}";
        foreach (var (stat, value) in new[] { row.hp, row.atk, row.intell, row.def, row.res, row.technique }.Index())
            values[stat].text = string.Format(ChineseConfig.PlayerInfo[stat + 1], value);
    }
}
