namespace Halvex;

/// <summary>The equipment document of older versions of the game, which is emptied into the equipment store.</summary>
public class PlayerEquipManager(HalvexManager game)
{
    const string Key = "equiplist";

    PlayerEquipList legacy = new();

    public void ExchangeEquipList()
    {
        LoadEquipList();
        var renumbered = game.gamedata.getOpenEquipInfoList();
        foreach (var piece in legacy.list)
            game.Collections.Equipment.AddEquip(renumbered.TryGetValue(piece.equipid, out var row) ? row.id : piece.equipid);

        legacy.list = [];
        SaveEquipList();
    }

    void LoadEquipList() => legacy = World.Preferences.GetDocument<PlayerEquipList>(Key) ?? new();

    void SaveEquipList() => World.Preferences.SetDocument(Key, legacy);
}
