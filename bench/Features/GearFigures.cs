namespace Halvex.Bench;

/// <summary>What a set of five pieces costs beside the income that docs/world/economy.md designs, and what the bag costs in time.</summary>
static class GearFigures
{
    const int Set = 5, Companions = 4, Tin = 31091;

    // The price anchors: a point of experience with its iron and the smith's wage, an iron in copper and in all that it smelts into.
    const double SilverPerExp = 7.25, CopperPerIron = 5, CopperPerTin = 12, WorthOfIron = 1000, SilverOnce = 17_000;

    // Without the silver that comes from smelting.
    static readonly (int Day, double Silver, double Iron)[] Income = [(1, 55_000, 99), (7, 165_000, 97), (30, 325_000, 79)];

    public static void Measure()
    {
        using var game = new Playtest();
        game.EnterMenu();
        PrintStars(game.Manager.gamedata);
        PrintRounds(game.Manager);
        PrintBag(game);
    }

    static void PrintStars(HalvexData tables)
    {
        Console.WriteLine($"  {"star",4}{"silver",12}{"iron",8}{"copper",8}{"tin",6}  {"souls",-10}{"reached on day",14}");
        double allSilver = 0, allIron = 0;
        for (var star = 1; star <= Breaking.TopStar; star++)
        {
            var (items, price) = new Breaking(tables).CostOf(new() { part = 1, star = star - 1 });
            var silver = Set * (price + SilverPerExp * (ExpAt(star) - ExpAt(star - 1)));
            var (copper, tin) = (Needed(ItemConfig.Copper), Needed(Tin));
            var iron = (copper + CopperPerTin * tin) / CopperPerIron;
            var souls = items is [var soul, ..] ? $"{Set * soul.itemcount} of q{tables.getItemInfo(soul.itemid).quality}" : "-";
            Console.WriteLine($"  {star,4}{silver,12:N0}{iron,8:N0}{copper,8}{tin,6}  {souls,-10}{DayOf(allSilver += silver, allIron += iron),14}");

            int Needed(int item) => Set * items.Find(cost => cost.itemid == item).itemcount;
        }

        var firstLevels = Set * SilverPerExp * ExpAt(1);
        Figure.Print("the leader's set at level 10", DayOf(firstLevels, 0), "days", "within 3");
        Figure.Print("and four companions dressed", DayOf(firstLevels + Companions * Set * ShopManager.PiecePrice, 0), "days", "within 10");

        int ExpAt(int star) => tables.getExpBaseInfoList().Find(row => row.level == star * EquipStore.LevelsPerStar).brokentotal;
    }

    /// <summary>The day by which so much has come in, if nothing else is bought. After a month the income stays as it is.</summary>
    static int DayOf(double silver, double iron)
    {
        silver -= SilverOnce;
        for (var day = 1; ; day++)
        {
            var (from, to) = day < Income[1].Day ? (Income[0], Income[1]) : (Income[1], Income[2]);
            var share = Math.Min(1, (double)(day - from.Day) / (to.Day - from.Day));
            silver -= double.Lerp(from.Silver, to.Silver, share);
            iron -= double.Lerp(from.Iron, to.Iron, share);
            if (silver <= 0 && iron <= 0)
                return day;
        }
    }

    // Only iron leads back to silver: what elevation makes is never sold. So the best round is the luckiest purchase, melted and smelted.
    static void PrintRounds(HalvexManager game)
    {
        var (tables, pools) = (game.gamedata, game.mainCityManager.rollInfoManager);
        var models = Enumerable.Range(1, Set).SelectMany(game.mainCityManager.getSecendIdList);
        Figure.Print("lost by the best round through the weapon shop", ShopManager.PiecePrice - BestOf(models), "silver", "above 0");
        foreach (var box in tables.itemlist.Rows.Where(item => item is { type: (int)AItem.ItemValueType.EquipBox, price: > 0 }))
            Figure.Print($"lost by the best round with item {box.id}", box.price - BestOf(pools.getSecendIdList(box.value)), "silver", "above 0");

        double BestOf(IEnumerable<int> equipment) => WorthOfIron * equipment.Max(id => tables.getEquipItemInfo(id).changenum);
    }

    static void PrintBag(Playtest game)
    {
        const int Box = 20126, Boxes = 999;
        var (tables, menu) = (game.Manager.gamedata, game.Manager.Menu);
        game.Manager.Items.AddItem(tables.itemlist.Keys.Concat(tables.brokenlist.Keys).Select(id => new PlayerItemInfo(id, 3 * Boxes)).ToList());
        for (var piece = 0; piece < 500; piece++)
            game.Manager.Collections.Equipment.AddEquip(50214 + piece % Set * 10);

        foreach (var time in new[] { "first", "later" })
        {
            Figure.Print($"opening the bag, {time}", SlowestFrame(game, () => menu.Enter("bag_btn")), "ms", "below 33");
            Figure.Print($"listing 500 pieces, {time}", SlowestFrame(game, () => game.Click(menu.equipManager.kinds.Leaves[^1].sceneObject)), "ms", "below 33");
            Figure.Print($"turning a page, {time}", SlowestFrame(game, menu.equipManager.pager.next.onClick!), "ms", "below 33");
            var opening = Figure.Milliseconds(() => new ItemUse(game.Manager.Holdings).OpenBoxes(tables.getItemInfo(Box), Boxes));
            Figure.Print($"opening {Boxes} boxes, {time}", opening, "ms", "below 50");
            menu.OpenMainUI();
        }
    }

    static double SlowestFrame(Playtest game, Action step) => FrameTimer.Slowest(30, step, game.LaidOut);
}
