namespace Halvex.Tests;

/// <summary>Short cuts to gear, and the taps that the bag, the forge and the market have in common.</summary>
public static class GearSteps
{
    /// <summary>A new, free piece of exactly this model.</summary>
    /// <returns>Its index.</returns>
    public static int GivePiece(this Playtest game, int model, Func<PlayerEquipItemInfo, PlayerEquipItemInfo>? change = null)
    {
        var store = game.Manager.Collections.Equipment;
        store.AddEquip([new(model, 1)]);
        var index = store.GetEquipList().Max(piece => piece.equipindex);
        store.Change(index, change ?? (piece => piece));
        return index;
    }

    public static EquipInfo Piece(this Playtest game, int index) => game.Manager.Collections.Equipment.GetPlayerEquip(index);

    /// <summary>Leafs through the open bag to an item's id or a piece's index, and taps its card.</summary>
    public static void ChooseInBag(this Playtest game, int key)
    {
        var bag = game.Manager.Menu.equipManager;
        EquipEffectManager? Card() => bag.equipEffectManagerList.FirstOrDefault(card => card.sceneObject.active && card._aitem!.Key == key);
        for (var turns = 1; Card() == null && turns < bag.pager.Pages; turns++)
            game.Click("next_btn");
        game.Check(Card() != null, $"the bag lists {key}");
        game.Click(Card()!.sceneObject);
    }

    /// <summary>From the menu through the bag into the forge.</summary>
    public static void OpenForge(this Playtest game, int piece, string tab = "strengthen_btn")
    {
        game.Click("bag_btn");
        game.Click("equip_btn");
        game.ChooseInBag(piece);
        game.Click("forge_btn");
        game.Click(game.Manager.Menu.forgeManager.tabs.Leaves.Select(leaf => leaf.sceneObject).First(leaf => leaf.name == tab));
    }

    /// <summary>Taps the topmost cell that shows this item.</summary>
    public static void TapCell(this Playtest game, int item) => game.Click(Targets.Reachable()
        .First(it => it.Find<EnchantPrefabInfo>()?.Itemid == item || it.Find<ItemPrefabManager>()?.itemid == item));

    public static void TapHero(this Playtest game, int uuid) =>
        game.Click(Targets.Reachable().First(it => it.Find<PlayerEquipPrefabManager>()?.uuid == uuid));
}
