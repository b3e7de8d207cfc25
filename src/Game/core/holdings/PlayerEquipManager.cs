namespace Halvex;

/// <summary>The equipment document of older versions of the game, which is emptied into the equipment store.</summary>
public class PlayerEquipManager(Holdings holdings)
{
    const string Key = "equiplist";

    PlayerEquipInfo[] playerEquiplist = [];
    int equipuidx;

    public void Init() => LoadEquipList();

    public void ExchangeEquipList()
    {
        Init();
        var renumbered = holdings.gamedata.getOpenEquipInfoList();
        foreach (var piece in playerEquiplist)
            holdings.Collections.Equipment.AddEquip(renumbered.TryGetValue(piece.equipid, out var row) ? row.id : piece.equipid);

        playerEquiplist = [];
        SaveEquipList();
    }

    void LoadEquipList()
    {
        var legacy = World.Preferences.GetDocument<PlayerEquipList>(Key) ?? new();
        (equipuidx, playerEquiplist) = (legacy.equipidx, legacy.list);
    }

    void SaveEquipList() => World.Preferences.SetDocument(Key, new PlayerEquipList { equipidx = equipuidx, list = playerEquiplist });
}
