namespace Halvex.Tests;

/// <summary>Shortcuts to goods and gear, and the taps that the bag, the forge and the market have in common.</summary>
public static class GearSteps
{
    /// <summary>Grants a list like "20090x16 20001x500". Nothing is used on arrival.</summary>
    public static void Give(this Playtest game, string items) => game.Manager.Items.AddItem(Setups.Items(items));

    public static int Held(this Playtest _, int item) => Price.BalanceOf(item);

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

    /// <summary>Goes through a door of the drawer.</summary>
    public static void EnterByDrawer(this Playtest game, string door)
    {
        game.Click("more_btn");
        game.Click(door);
    }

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

    /// <summary>Clicks the one of several buttons of a name that lies on top. A wary one never takes it for half a double click.</summary>
    public static void ClickTop(this Playtest game, string name)
    {
        var named = Targets.Reachable().FindAll(it => it.name == name);
        if (named.Exists(it => it.Find<Control>() is { wary: true }))
            game.Decide(name, named.Count - 1);
        else
            game.Click(name, Math.Max(0, named.Count - 1));
    }

    /// <summary>Clicks a button, and at once again on whatever has come under the pointer.</summary>
    public static void DoubleClick(this Playtest game, string name)
    {
        game.ClickTop(name);
        game.Run(0.15f);
        World.Input.Press();
        World.Input.Release();
        game.Frame();
    }
}
