namespace Halvex;

/// <summary>The enchant set of a piece, and how much of it works for its wearer.</summary>
public class EquipSelectInfoManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Text EnchentName, EnchentDesc, EnchantPartCounts;

    public void UpdateUI(EquipInfo equipinfo)
    {
        var set = Game.Collections.Equipment.SetOf(equipinfo);
        var (enchanted, worn) = (equipinfo.enchantid != 0, equipinfo.equipplayerid != 0);
        EnchentName.sceneObject.active = enchanted && worn;
        EnchentDesc.sceneObject.active = set.Text != "";
        (EnchentName.text, EnchentDesc.text) = (set.Name, set.Text);
        EnchantPartCounts.text = !enchanted ? "" : worn ? set.Count : $"{set.Name} {set.Count}";
    }
}
