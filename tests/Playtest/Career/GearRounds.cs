using static Halvex.AItem.ItemValueType;

namespace Halvex.Tests;

/// <summary>He opens his boxes, feeds and dresses the leader and his strongest four, has their gear forged, and gives the furnace what iron is left.</summary>
public sealed class GearRounds : ICareerStep
{
    const int TeamSize = 5, HeroesFed = 12, PlentyOfBooks = 100_000, RefreshesPerVisit = 12, FurnaceLevel = 5;

    static HalvexManager Game => HalvexManager.instance;
    static EquipStore Store => Game.Collections.Equipment;

    static List<int> Team => [.. Favourites.Take(TeamSize).Select(hero => hero.uuid)];

    // Every run is the leader's, so he comes first even when others have outgrown him.
    static IEnumerable<HalvexStruct.PlayerInfo> Favourites =>
        WareHouseManager.Ranked(Game.playermanager.GetPlayerList).OrderBy(hero => hero.InfoId != Collections.LeaderHeroId);

    /// <summary>The slots of his team, the empty ones too.</summary>
    public static List<EquipInfo> Gear => [.. Game.playermanager.GetPlayerInfo(Team).SelectMany(hero => hero.equiplist).Select(Store.PieceOf)];

    public string[] Doors => ["bag_btn", "hero_btn"];

    public void Take(Playtest game)
    {
        UseBag(game);
        game.EnterByDrawer("city_btn");
        Buy(game);
        game.Click("warehouse_btn");
        Feed(game);
        Dress(game);
        game.BackToMenu();
        Supply(game);
        foreach (var piece in Gear.Where(piece => piece.equipindex != 0).OrderBy(piece => piece.level))
            Forge(game, piece.equipindex);
        Smelt(game);
    }

    static void UseBag(Playtest game)
    {
        game.Click("bag_btn");
        foreach (var held in new[] { UseItemSilver, EnchantBox, EnchantRandomBox, EquipBox }.SelectMany(Game.Items.ChoiceItemList).ToList())
        {
            game.ChooseInBag(held.itemid);
            game.ClickTop("use_btn");
            if (game.CanClick("add_btnmax"))
                Array.ForEach(["add_btnmax", "buyconfirm_btn"], name => game.Click(name));
            game.DismissAlert();
        }
        foreach (var held in Game.Items.ChoiceItemList(EnchantSelectBox))
        {
            game.ChooseInBag(held.itemid);
            game.ClickTop("use_btn");
            game.Click(Game.Menu.equipManager.equipUseItemManager.Enchanttem[0].Select);
            game.Decide("enchantconfirm_btn");
            if (game.CanClick("add_btnmax"))
                Work(game, "add_btnmax", "buyconfirm_btn");
            else
                game.Press(Key.Escape);
        }
        game.Click("broke_btn");
        foreach (var fragment in Game.gamedata.brokenlist.Keys.Where(new ItemUse(Game.Holdings).CanSummon))
        {
            game.ChooseInBag(fragment);
            game.ClickTop("call_btn");
            game.DismissAlert();
        }
        game.Press(Key.Escape);
    }

    // The leader gets his five on the hero screen, and their first ten levels come before the others' gear.
    static void Buy(Playtest game)
    {
        if (game.Leader.equiplist.Select(Store.PieceOf).Any(piece => piece is { equipindex: not 0, level: < EquipStore.LevelsPerStar }))
            return;
        var companions = Team.FindAll(uuid => Game.playermanager.GetPlayerInfo(uuid).InfoId != Collections.LeaderHeroId);
        bool Lacks(EquipPartType part) => companions.Count(uuid => Store.WornBy(uuid, part).equipid == 0) > Store.ChoiceEquipList(part, false).Count;
        bool CanPay() => Game.Role.silver > ShopManager.PiecePrice + 10;

        game.Click("equip_btn");
        for (var round = 0; round < RefreshesPerVisit && CanPay() && Parts.Any(Lacks); round++)
        {
            game.ClickTop("refresh_btn");
            game.Run(0.6f);
            foreach (var offer in game.Shown<ItemPrefabManager>().ToList())
            {
                if (!CanPay() || !Lacks((EquipPartType)Game.gamedata.getEquipItemInfo(offer.itemid).part))
                    continue;
                game.Click(offer.sceneObject);
                game.ClickTop("buy_btn");
                game.Press(Key.Escape);
            }
        }
        game.Press(Key.Escape);
    }

    static IEnumerable<EquipPartType> Parts => Enum.GetValues<EquipPartType>().Except([EquipPartType.All]);

    static void Feed(Playtest game)
    {
        var books = Game.Items.ChoiceItemList(HeroEXP);
        if (books.Count == 0)
            return;
        var fed = Game.Menu.GetItemExp(books) < PlentyOfBooks ? HeroesFed : int.MaxValue;
        var behind = WareHouseManager.Ranked(Game.playermanager.GetPlayerList).Take(fed).Where(hero => hero.level < Game.Role.level).ToList();
        var shelves = Game.mainCityManager.wareHouseManager.wareHouseItemManager;
        game.Click("item_btn");
        foreach (var hero in behind.TakeWhile(_ => Game.Items.ChoiceItemList(HeroEXP).Count > 0))
        {
            while (!shelves.playerherolist.Any(row => row.uuid == hero.uuid))
                game.Click(shelves.heroes.next.sceneObject);
            game.TapHero(hero.uuid);
            game.Click("use_btn");
            game.DismissAlert();
        }
        game.Press(Key.Escape);
    }

    static void Dress(Playtest game)
    {
        foreach (var uuid in Team.Where(uuid => uuid != game.Leader.uuid))
        {
            game.TapHero(uuid);
            foreach (var part in Parts.Where(part => Store.WornBy(uuid, part).equipid == 0 && Store.ChoiceEquipList(part, false).Count > 0))
            {
                game.Click($"slot_{(int)part}");
                game.Click(Game.mainCityManager.wareHouseManager.EquipPlane.equiplist[0].sceneObject);
                game.Click("setup_btn");
            }
            game.Press(Key.Escape);
        }
    }

    // Ingots, souls and tin for the pieces that wait for them.
    static void Supply(Playtest game)
    {
        const int Ingots = 203, PlainSouls = 901, FineSouls = 902, RareSoul = 903, TinForCopper = 2008, Tin = 31091, SilverKept = 20_000, ShareOfGold = 4;
        var waiting = Gear.Where(piece => piece.equipindex != 0 && piece.level >= piece.levelMax).OrderBy(piece => piece.star).Take(TeamSize);
        var needs = waiting.SelectMany(piece => new Breaking(Game.gamedata).CostOf(piece).Items).ToLookup(cost => cost.itemid, cost => cost.itemcount);
        bool Lacks(int item) => game.Held(item) < needs[item].Sum();
        bool LacksIngots() => Gear.Exists(piece => piece.level < piece.levelMax) && Game.Menu.GetItemExp(Game.Items.ChoiceItemList(BrokenEXP)) < 4000;

        game.Purchase(Ingots, offer => LacksIngots() && game.Held(offer.Price.Item) - offer.price > SilverKept);
        foreach (var souls in new[] { PlainSouls, FineSouls })
            game.Purchase(souls, offer => Lacks(offer.itemid1) && game.Held(offer.Price.Item) - offer.price > SilverKept);
        game.Purchase(RareSoul, offer => Lacks(offer.itemid1) && offer.price <= game.Held(offer.Price.Item) / ShareOfGold);
        while (Lacks(Tin) && game.Exchange(TinForCopper, "add_btn10"))
            game.Frame();
    }

    static void Forge(Playtest game, int index)
    {
        var (smith, piece) = (new Smith(Game.Holdings), game.Piece(index));
        var strengthens = smith.Levels.Plan(piece) is { needitemlist.Count: > 0 } plan && plan.Silver <= Game.Role.silver;
        var scroll = Game.Items.ChoiceItemList(Enchant).Select(held => Game.gamedata.getItemInfo(held.itemid))
            .Where(row => (piece.enchantid == 0 || row.quality > piece.enchantquality) && smith.EnchantPrices(row.id, 0).All(cost => game.Affords(cost)))
            .OrderByDescending(row => row.quality).FirstOrDefault();
        if (!strengthens && scroll.id == 0 && !CanBreak(piece))
            return;

        game.OpenForge(index);
        if (strengthens)
            Work(game, "fastadd_btn", "strengthen_btn");
        if (CanBreak(game.Piece(index)))
            Work(game, "break_btn", "break_btn");
        if (scroll.id != 0 && smith.EnchantPrices(scroll.id, 0).All(cost => game.Affords(cost)))
        {
            Work(game, "enchant_btn", "enchantselect_btn");
            game.TapCell(scroll.id);
            Work(game, "enchant_btn", "enchantsave_btn");
        }
        game.Press(Key.Escape, Key.Escape);
    }

    static bool CanBreak(EquipInfo piece) => new Smith(Game.Holdings) is var smith
        && piece.level >= piece.levelMax && smith.CheckItem(piece) && smith.Stars.CostOf(piece).Silver <= Game.Role.silver;

    // Copper for a star that waits comes before sublimation.
    static void Smelt(Playtest game)
    {
        var furnace = new Furnace(Game.Holdings);
        var needsCopper = Gear.Where(piece => piece.level >= piece.levelMax)
            .SelectMany(piece => new Breaking(Game.gamedata).CostOf(piece).Items)
            .Where(cost => cost.itemid == ItemConfig.Copper).Sum(cost => cost.itemcount) > game.Held(ItemConfig.Copper);
        if (game.Held(ItemConfig.ForgeMaterial) == 0)
            return;

        game.EnterByDrawer("decompose_btn");
        if (needsCopper)
            Work(game, "add_btnmax", "sublimation_btn", "confirm_btn");
        else if (Game.Role.level >= FurnaceLevel)
            game.Click("change_btn");
        while (!needsCopper && Game.Role.level >= FurnaceLevel && furnace.NextLevel is { Amount: > 0 } step && game.Affords(step))
            game.ClickTop("sublimation_btn");
        game.Press(Key.Escape, Key.Escape);
    }

    static void Work(Playtest game, params string[] buttons)
    {
        Array.ForEach(buttons, game.ClickTop);
        game.DismissAlert();
    }
}
