/*
 * Walks the market street from the drawer, buys in its shops and uses its warehouse to dress and
 * train a hero. Both moments hand out goods before entering, and each layer is closed with Escape
 * before the next door is tried. Warehouse follows one hero throughout by uuid.
 */
namespace Halvex.Tests;

/// <summary>The market street, its shops and its warehouse.</summary>
public static class MarketMoments
{
    [Moment]
    public static void Shops(Playtest game)
    {
        game.EnterMenu();
        game.Give("20001x15000");
        game.EnterByDrawer("city_btn");
        game.Picture("street");
        game.Click("equip_btn");
        game.Picture("bare");
        // The shop stands empty until it is refreshed, so the third item clicked below exists only
        // after this.
        game.Click("refresh_btn");
        game.Picture("weapons", settle: 1);
        game.Click(game.Shown<ItemPrefabManager>().ElementAt(2).sceneObject);
        game.Picture("offer");
        game.Click("buy_btn");
        game.Check(game.Sees("无人穿戴"), "the buyer is told that nobody wears the piece yet");
        game.Picture("bought");
        game.Press(Key.Escape);
        game.Picture("sold", settle: 2);
        game.Press(Key.Escape);

        game.Click("item_btn");
        game.Click("refresh_btn");
        game.Picture("items", settle: 1);
        game.Press(Key.Escape, Key.Escape);
        // Two Escapes must lead out of the shop and then out of the street, to the menu where its
        // door can be clicked again.
        game.Check(game.CanClick("city_btn"), "the street leads back to its door");
    }

    [Moment]
    public static void Warehouse(Playtest game)
    {
        game.EnterMenu();
        game.Give("30003x40 30005x300 20101x1 10007x1 20090x7");
        game.Manager.Role.AddExp(5000);
        game.Manager.Menu.mainUIPlayerInfo.UpdateUI();
        // Twelve more heroes fill the warehouse's hero list.
        foreach (var hero in game.Manager.gamedata.brokenlist.Rows.Take(12))
            game.Manager.playermanager.AddPlayerInfo(hero.targetid);
        Array.ForEach([53011, 53004, 53008, 52008, 51003], model => game.GivePiece(model));
        game.EnterByDrawer("city_btn");
        game.Click("warehouse_btn");
        // The uuid is kept, not the position, so the same hero is tapped again on the shelves tab.
        var first = game.Shown<PlayerEquipPrefabManager>().First().uuid;
        game.TapHero(first);
        game.Picture("bare");
        game.TapCell(53011);
        game.Picture("wear");
        game.Click("setup_btn");
        game.Click("slot_2");
        game.TapCell(52008);
        game.Click("setup_btn");
        game.Picture("dressed", settle: 1);
        game.Click("slot_2");
        game.Picture("worn");
        game.Press(Key.Escape, Key.Escape);
        game.Picture("heroes");

        game.Click("item_btn");
        game.Picture("shelves");
        game.TapCell(30003);
        game.TapHero(first);
        game.Picture("book");
        game.Click("use_btn");
        // The goods given above must be enough to raise him to the leader's level, which AddExp
        // lifted beforehand to leave room.
        game.Check(game.Manager.playermanager.GetPlayerInfo(first).level == game.Manager.Role.level, "he has reached the leader's level");
        game.Picture("levelled");
    }
}
