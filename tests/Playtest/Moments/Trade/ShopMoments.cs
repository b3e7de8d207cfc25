namespace Halvex.Tests;

/// <summary>The shop, the pot and the exchange.</summary>
public static class ShopMoments
{
    [Moment]
    public static void Shelves(Playtest game)
    {
        game.EnterMenu();
        game.Give("20001x86000 20002x4200 20003x640 20059x260 20063x22");
        game.Click("shop_btn");
        game.Picture("gifts");
        foreach (var tab in new[] { "giftlimit_btn", "giftdaily_btn", "gold_btn", "skin_btn", "soulhero_btn" })
        {
            game.TurnTo(tab);
            game.Picture(tab[..^4]);
        }

        game.TurnTo("giftlist_btn");
        game.Click("gift_1");
        game.Picture("detail");
        game.Click("giftbuy_btn");
        game.Picture("confirm");
        game.Click("buyconfirm_btn");
        game.Check(game.Manager.Role.diamond == 60, "the pack has cost what its button said");
        game.Picture("bought", settle: 1);
    }

    [Moment]
    public static void EveryTabFits(Playtest game)
    {
        game.EnterMenu();
        game.Click("shop_btn");
        foreach (var tab in game.Shop.SelectContent.Leaves)
        {
            game.TurnTo(tab.sceneObject.name);
            game.Check(!Flaws.OnScreen().Any() && !game.Shop.TipPlane.active, $"{tab.sceneObject.name} has goods, and no flaws");
        }

        game.Press(Key.Escape);
        game.Manager.admode = 0;
        game.OpenShop("gold_btn");
        game.Check(game.Sees("设置里选了清爽模式") && !game.CanClick("jewelAdd_btn"), "the empty tab says why");
        game.Picture("hidden");
    }

    [Moment]
    public static void Cover(Playtest game)
    {
        game.EnterMenu();
        game.Click("shop_btn");
        game.Shop.AdPlane.Show();
        game.Picture("counting", settle: 1.5f);
    }

    [Moment]
    public static void LargestPack(Playtest game)
    {
        var pack = game.Ready().Manager.gamedata.getShopInfo(101) with { grouptype = 4, price = 888_888, start = "2000/01/01", end = "2030/01/01" };
        (pack.itemid3, pack.itemid4, pack.itemid5, pack.itemid6) = (4, ItemConfig.silverid, 40005, 90213);
        (pack.itemcount3, pack.itemcount4, pack.itemcount5, pack.itemcount6) = (1, 9_999_999, 30, 1);
        game.Rewrite("shop", pack);
        game.Restart();
        game.EnterMenu();
        game.Click("shop_btn");
        game.Picture("card");
        game.Click("gift_2");
        game.Picture("detail");
    }

    [Moment]
    public static void BlackMarket(Playtest game)
    {
        game.EnterMenu();
        game.Give("20001x86000 20002x4200 20003x640");
        game.OpenShop("blackmarket_btn");
        game.Click("buy_btn");
        game.Press(Key.Escape);
        game.Picture("stalls");
        game.Click("blackmarket_btn", nth: 1);
        game.Click("valuable_btn");
        game.Check(!game.CanClick("buy_btn"), "the catalogue sells nothing");
        game.Picture("catalogue");
    }

    [Moment]
    public static void Honours(Playtest game)
    {
        game.EnterMenu();
        game.Give("20003x2400");
        game.OpenShop("giftcard_btn");
        game.Picture("commoner");
        for (var rank = 1; rank <= 3; rank++)
        {
            game.Click("provecard_btn");
            if (rank == 2)
                game.Picture("question");
            game.Decide("buyconfirm_btn");
            game.Picture($"rank{rank}");
        }
        game.Check(game.Sees("续费"), "the top rank is renewed");
    }

    [Moment]
    public static void Pot(Playtest game)
    {
        game.EnterMenu();
        game.Manager.Menu.giftRewardManager.AddRewardCount(216);
        game.Manager.Menu.OpenMainUI();
        game.Picture("full");
        game.Check(game.Sees("500%"), "the pot has opened by itself");
        game.Click("reward_btn");
        game.Check(game.Manager.Role.diamond == 216, "its diamonds are the player's");
    }

    [Moment]
    public static void Exchange(Playtest game)
    {
        game.EnterMenu();
        game.Give("20003x670 20059x75 20090x12");
        game.Click("more_btn");
        game.Click("exchange_btn");
        game.Picture("list");
        game.Click("reward_btn");
        game.Click("add_btnmax");
        game.Picture("dialog");
        game.Click("buyconfirm_btn");
        game.Check(game.Manager.Role.diamond == 10, "eleven tickets are paid for");
    }
}
