namespace Halvex;

/// <summary>A column of three lines, each with a bar that tells how near it comes to the most that its type can be.</summary>
public class EnchantResultManager : Component
{
    const int FirstName = 14, NoLine = 12, InPercent = 27, Plain = 28;      // rows of ChineseConfig.EnchantInfo
    const float SecondsApart = 0.28f;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] rows;
    public Text[] Nmaes, Values, marks;
    public Bar[] Sliders;
    public Text SetName;

    readonly Sequence arrival = new();
    EnchantLine[] shown = [];
    int part;

    static HalvexData Tables => HalvexManager.instance.gamedata;

    public void UpdateUI(int equippart, EnchantLine[] lines, int enchantid)
    {
        arrival.Finish();
        (part, shown) = (equippart, lines);
        SetName.text = Tables.getEnchantDescInfo(enchantid) is { name: not "" } set ? set.name : "无套装";
        foreach (var (index, line) in lines.Index())
        {
            var format = !line.IsKnown ? NoLine : line.Type > EnchantLine.Types / 2 ? InPercent : Plain;
            Nmaes[index].text = line.IsKnown ? ChineseConfig.EnchantInfo[FirstName + line.Type] : "";
            Values[index].text = string.Format(ChineseConfig.EnchantInfo[format], line.Value);
            (Sliders[index].value, marks[index].text) = (ShareOf(line), "");
        }
    }

    /// <summary>The lines come one by one, each marked as better or worse than the one beside it.</summary>
    public void Reveal(EnchantLine[] against)
    {
        foreach (var (index, line) in shown.Index())
        {
            var gain = ShareOf(line) - ShareOf(against[index]);
            (marks[index].text, marks[index].color) = (gain > 0 ? "↑" : gain < 0 ? "↓" : "", Palette.Get(gain > 0 ? "jade" : "cinnabar"));
            arrival.Pop(rows[index], SecondsApart * index);
            if (line.IsKnown)
                arrival.At(rows[index], SecondsApart * index, () => World.Audio.Play("card-pick"));
        }
    }

    float ShareOf(EnchantLine line) => EnchantDraw.GetMaxValue(Tables, part, line.Type) is > 0 and var most ? (float)line.Value / most : 0;
}
