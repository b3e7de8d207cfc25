namespace Halvex;

/// <summary>Gives a hero a plain piece for each empty slot when he is first opened, and puts his list of worn pieces in order.</summary>
public sealed class StarterGear(Holdings holdings)
{
    const string Key = "startergear";

    static readonly int[] Pieces = [50214, 50224, 50234, 50244, 50254];

    EquipStore Store => holdings.Collections.Equipment;

    /// <summary>A slot that the player has emptied stays empty; one whose piece is missing from the store is filled again.</summary>
    public void Dress(int uuid)
    {
        var hero = holdings.playermanager.GetPlayerInfo(uuid);
        var given = World.Preferences.GetDocument<StarterGearList>(Key) ?? new();
        List<PlayerEquipInfo> entries = [.. hero.equiplist.Select(Stored)];
        var playerequiplist = entries.FindAll(entry => Store.CheckEquipIdx(entry.equipidx));

        foreach (var starter in Pieces)
        {
            var due = !given.heroes.Contains(uuid) || entries.Exists(entry => PartOf(entry.equipid) == PartOf(starter));
            if (due && !playerequiplist.Exists(entry => Store.PieceOf(entry).part == PartOf(starter)))
                playerequiplist.Add(Stored(new() { equipid = starter }));
        }

        holdings.playermanager.UpdatePlayerInfo(hero with { equiplist = [.. playerequiplist] });
        Store.EquipsUp(playerequiplist, uuid);
        World.Preferences.SetDocument(Key, new StarterGearList { heroes = [.. given.heroes.Union([uuid])] });
    }

    // An entry that names only a kind, as in older saves, becomes a piece of the store.
    PlayerEquipInfo Stored(PlayerEquipInfo entry) =>
        entry.equipidx == 0 && holdings.gamedata.CheckEquipItemInfo(entry.equipid) ? entry with { equipidx = Store.AddEquip(entry.equipid) } : entry;

    int PartOf(int equipid) => holdings.gamedata.getEquipItemInfo(equipid).part;
}

/// <summary>The saved uuids of the heroes who have had their starter gear.</summary>
public class StarterGearList
{
    public int[] heroes = [];
}
