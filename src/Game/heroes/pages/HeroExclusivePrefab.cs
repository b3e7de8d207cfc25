namespace Halvex;

/// <summary>One of the three grades of an exclusive weapon.</summary>
public class HeroExclusivePrefab : Component
{
    const int Conditions = 3;   // where they begin in ChineseConfig.Exclusive

    // Bound by name from the document in assets/scenes.
    public Text ExclusiveType, ExclusiveUnlock, ExclusiveDesc;

    public void UpdateUI(int grade, string desc, bool reached)
    {
        (ExclusiveType.text, ExclusiveUnlock.text) = (ChineseConfig.Exclusive[grade], ChineseConfig.Exclusive[Conditions + grade]);
        (ExclusiveDesc.text, ExclusiveDesc.color) = (desc, reached ? Palette.Get("ink") : GameConfig.linkcolor[0]);
        ExclusiveType.color = reached ? Palette.Get("cinnabar") : GameConfig.linkcolor[0];
    }
}
