using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex.Bench;

/// <summary>The tower and the abyss against teams as docs/world/economy.md plans them, who spend the tower's income on its equipment.</summary>
static class TowerFigures
{
    const int Players = 12, Tries = 3, Strikes = 8;

    // Gear is what equipment and collections add to every stat, in percent.
    static readonly Plan[] Plans =
    [
        new(Level: 7, Star: 2, Quality: 3, Rank: 1, Gear: 5, Days: 0, Floor: 5), new(10, 2, 3, 1, 10, 1, 12), new(15, 3, 4, 2, 20, 3, 22, Damage: 15_000),
        new(20, 4, 4, 2, 30, 7, 35), new(38, 7, 5, 3, 45, 30, 60, 50_000), new(120, 13, 5, 4, 70, 180, 150, 300_000),
    ];

    static HalvexData Tables => ShippedTables.Data;

    public static void Measure()
    {
        List<(int Limit, bool Won)> fights = [];
        foreach (var plan in Plans)
        {
            var climbers = Enumerable.Range(1, Players).Select(seed => new Climber(plan, seed)).ToList();
            climbers.ForEach(climber => climber.Climb(fights));
            var floors = climbers.ConvertAll(climber => (double)climber.Cleared);
            Figure.Print($"level {plan.Level}: floor, {floors.Min()} to {floors.Max()}", floors.Median(), "", $"{plan.Floor}");
            if (plan.Damage == 0)
                continue;
            var lords = Tables.abysslist.Rows.Select(lord => climbers.Average(climber => climber.Strike(lord))).ToList();
            Figure.Print($"  abyss, thousands: {string.Join(' ', lords.Select(damage => $"{damage / 1000:0}"))}", lords.Average(), "", $"{plan.Damage}");
        }
        foreach (var limit in fights.GroupBy(fight => fight.Limit).OrderBy(limit => limit.Key))
            Figure.Print($"won of {limit.Count()}: {Tables.getClimbTowerLimitInfo(limit.Key).desc}", limit.Average(fight => fight.Won ? 100 : 0), "%");
        MeasureArchery();
        MeasurePanels();
    }

    // The worst case: a new archer who has a month's tower equipment from his first run on.
    static void MeasureArchery()
    {
        var month = new Climber(Array.Find(Plans, plan => plan.Days == 30)!, seed: 1);
        month.Climb([]);
        var (armed, bare) = (TenthRun(month.Pieces), TenthRun([]));
        Figure.Print($"archery run 10 ends at stage {bare:0}; with that equipment at", armed, "");

        static double TenthRun(IReadOnlyList<PlayerClimbTowerEquipInfo> pieces) => Enumerable.Range(1, 4).Average(seed =>
        {
            using var game = new Playtest(seed);
            game.EnterMenu();
            game.Tower.SetPlayerClimbTowerHeroInfoList(new([new() { herouuid = game.Leader.uuid }]));
            foreach (var piece in pieces)
                game.TowerGear.UpdatePlayerClimbTowerEquip(piece);
            var career = new ArcheryCareer(game, new(game, seed));
            return Enumerable.Range(0, 10).Select(_ => career.Next()).ToList()[^1].Stage;
        });
    }

    static void MeasurePanels()
    {
        using var game = new Playtest();
        game.EnterMenu();
        game.MusterForTower(level: 120);
        game.OpenFloor();
        game.Follow("quickfight_btn");
        List<double> frames = [];
        while (game.Tower.Progress.Cleared < 40)
            frames.Add(Figure.Milliseconds(game.Frame));
        Figure.Print("a quick floor, with its pause", frames.Count * Clock.FrameLength / 40, "s", "below 2");
        Figure.Print("  its frames, 999 in a thousand", frames.Quantile(0.999), "ms", "below 16");

        game.Manager.Menu.Show();
        game.Receive("20069x900000");
        game.TowerGear.UpdatePlayerClimbTowerEquip(game.TowerGear.PieceOf(0, EquipPartType.Weapon) with { makelv = 10 });
        game.Follow("more_btn", "climbequip_btn", "tipopen_btn", "refine_btn");
        var button = Array.Find(game.Tower.climbTowerEquipManager.btns, it => it.name == "refinelevelup_btn")!;
        Figure.Print("a step of equipment with all dots", Enumerable.Range(0, 50).Select(_ => Figure.Milliseconds(() => game.Click(button))).Median(), "ms", "below 2");

        game.Abyss.Show();
        game.Follow("rank_btn");
        var board = new AccountRankInfolist
        {
            accountRankInfolist = [.. Enumerable.Range(0, 400).Select(it => new RankInfo { ranktype = (HXDataRank.RankType)(2 + it / 100), rankidx = 1 + it % 100 })],
        };
        var reply = System.Text.Json.JsonSerializer.Serialize(new { result = 0, playeridx = 1, list = RecordJson.Write(board) });
        var draws = Enumerable.Range(0, 20).Select(_ => Figure.Milliseconds(() => game.Abyss.abyssRankManager.AnsysRankJson(reply)));
        Figure.Print("four boards of 100 rows, read and drawn", draws.Median(), "ms", "below 16");
    }

    sealed record Plan(int Level, int Star, int Quality, int Rank, int Gear, int Days, int Floor, int Damage = 0);

    /// <summary>He has had the idle income of half his planned floor for all his days.</summary>
    sealed class Climber(Plan plan, int seed)
    {
        readonly TowerEquipStore store = new(Tables, new());
        readonly TowerProgress progress = new(Tables, new());
        readonly Dictionary<int, int> purse = [];
        readonly List<Hero> team = Draw(plan, seed);

        public int Cleared { get; private set; }

        public IReadOnlyList<PlayerClimbTowerEquipInfo> Pieces => store.Pieces;

        public void Climb(List<(int Limit, bool Won)> fights)
        {
            Chance.Seed(seed);
            store.LoadPlayerPlayerEquipInfo();
            Earn(Tables.GetClimbTimeReward(progress.RowOf(plan.Floor / 2), plan.Days * 288));
            for (var losses = 0; losses < Tries && Tables.getClimbTowerInfo(Cleared + 1) is { idx: not 0 } floor;)
            {
                var fight = new TowerFight(floor.idx, team, Lineup.Enemies(Tables.GetClimbTowerHeroInfos(floor.idx)), Bonus);
                var won = Fought(fight).Loop.Result == Wintype.Win;
                fights.Add((floor.limit, won));
                (Cleared, losses) = won ? (floor.idx, 0) : (Cleared, losses + 1);
                if (won)
                    Earn(progress.RewardOf(floor.idx));
            }
        }

        public double Strike(AbyssInfo lord) => Enumerable.Range(0, Strikes)
            .Average(_ => Fought(new AbyssFight(lord, team, Lineup.Enemies(Tables.GetAbyssHeroInfos(lord.herolist)), Bonus)).EnmeyDefDamage);

        MapEnemyAddInfo Bonus => TowerProgress.UpdateMapEnemyAddInfo(Tables, Cleared + 1);

        static List<Hero> Draw(Plan plan, int seed)
        {
            List<PlayerBaseInfo> heroes = [.. Tables.playerbaselist.Rows.Where(hero => hero.open == 1 && hero.quality <= plan.Quality && hero.quality >= plan.Quality - 1)];
            new Chance(seed).Shuffle(heroes);
            return
            [
                .. heroes.Take(TowerTeam.Slots).Select(hero => new Hero
                {
                    uuid = hero.id,
                    InfoId = hero.id,
                    ProfessionID = new[] { hero.professionid1, hero.professionid2, hero.professionid3, hero.professionid4 }[plan.Rank - 1],
                    level = plan.Level,
                    star = plan.Star,
                    quality = hero.quality,
                }),
            ];
        }

        // The sets are even, so one of the middle stands for all.
        Battle Fought(BattleMode mode)
        {
            EquipInfo[] worn = [.. Enumerable.Range(7, 5).Select(stat => new EquipInfo { enchanttype1 = stat, enchantvalue1 = plan.Gear })];
            var slot = store.GetPlayerClimbTowerEquipAddInfo(2);
            var backing = new HeroBacking { Worn = worn, TowerSlot = slot, TowerMastery = store.GetPlayerClimbMasterEquipAdd() };
            return mode.SetUp(Tables, new TestLeader { PlaysAutomatically = true, BacksRosterOnly = true, Backing = backing }).Fought();
        }

        void Earn(List<PlayerItemInfo> income)
        {
            income.ForEach(goods => purse[goods.itemid] = purse.GetValueOrDefault(goods.itemid) + goods.itemcount);
            var smith = new TowerSmith(Tables);
            while (store.Pieces.SelectMany(_ => TowerSmith.Works, (piece, work) => smith.OfferFor(piece, work, plan.Level))
                .Where(offer => offer.Gate == null && offer.Cost.All(price => purse.GetValueOrDefault(price.Item) >= price.Amount))
                .OrderBy(offer => offer.Cost.Sum(price => price.Amount)).ToList() is [var cheapest, ..])
            {
                Array.ForEach(cheapest.Cost, price => purse[price.Item] -= price.Amount);
                store.UpdatePlayerClimbTowerEquip(cheapest.After);
            }
        }
    }
}
