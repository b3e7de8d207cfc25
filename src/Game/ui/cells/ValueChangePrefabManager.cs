namespace Halvex;

/// <summary>A stat before and after it is raised.</summary>
public class ValueChangePrefabManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Text TypeText, BaseValueText, AddValueName;

    /// <summary>The values are in tenths; with <paramref name="pre"/>, of a percent.</summary>
    public void UpdateUI(int basevalue, int add, bool pre)
    {
        Show();
        (BaseValueText.text, AddValueName.text) = (Whole(basevalue, pre), Whole(add, pre));
    }

    public void UpdateWeaponUI(int basevalue, int add, int equipPartType, bool pre)
    {
        TypeText.text = ChineseConfig.ClimbEquipType[equipPartType];
        UpdateUI(basevalue, add, pre);
    }

    static string Whole(int tenths, bool percent) => $"{(int)MathF.Ceiling(tenths * 0.1f)}{(percent ? "%" : "")}";
}
