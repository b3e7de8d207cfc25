namespace Halvex.Forge.Tables;

/// <summary>The tables of the campaign's stages: their fields, enemies, prices and prizes.</summary>
static class StageTables
{
    /// <summary>Lotteries and pools from this id on are the stages'; those below are written by hand.</summary>
    const int FirstLottery = 10000;

    /// <summary>In a thousand victories on the easiest difficulty.</summary>
    const int FragmentsOfHero = 240, FragmentsOfTopHero = 120;

    static readonly IEnumerable<int> Difficulties = Enumerable.Range(0, Stage.Difficulties);

    // By difficulty: the stamina that a fight costs, and how many pieces a prize has. The last two cost and pay as much as two fights.
    static readonly int[] Prices = [15, 18, 20, 48, 60], Pieces = [1, 1, 1, 2, 2];

    public static TableFile[] Files()
    {
        var stages = Stage.All().ToArray();
        var byHand = TableFile.Read<LotteryBasicInfo>("lotterybasicinfo").Where(lottery => lottery.type < FirstLottery);
        var pools = TableFile.Read<LotteryMain>("lotteryheromainpool").Where(pool => pool.mainID < FirstLottery);
        var prizes = TableFile.Read<LotterySub>("lotteryherosubpool").Where(prize => prize.subID < SubPool(FirstLottery));
        return
        [
            TableFile.Of("map", stages.Select(Map)),
            TableFile.Of("map_base", stages.Select(Floor)),
            TableFile.Of("map_reward", stages.Select(Reward)),
            TableFile.Of("map_enemy", stages.SelectMany(Enemies)),
            TableFile.Of("lotterybasicinfo", byHand.Concat(stages.SelectMany(Lotteries))),
            TableFile.Of("lotteryheromainpool", pools.Concat(stages.SelectMany(FragmentPools))),
            TableFile.Of("lotteryherosubpool", prizes.Concat(stages.SelectMany(stage => Difficulties.SelectMany(difficulty => Fragments(stage, difficulty))))),
            StageDocument.File(stages),
        ];
    }

    static MapBase Map(Stage stage) => new()
    {
        mapidx = stage.Id,
        mapid = stage.Id,
        showmapid = stage.Number,
        name = stage.Name,
        playercount = stage.HeroCount,
        enemylist = string.Join(';', new Deployment(stage, 0).Enemies.Select(enemy => enemy.proid).Distinct()),
    };

    static MapTileBase Floor(Stage stage) => new()
    {
        mapid = stage.Id,
        rule = stage.Field.CellCount,
        playerpos = string.Join(',', new Deployment(stage, 0).HeroCells),
        path = string.Join(',', stage.Field.Pictures),
    };

    static MapBaseReward Reward(Stage stage) => new()
    {
        mapidx = stage.Id,
        mapid = stage.Id,
        easypower = Prices[0],
        normalpower = Prices[1],
        hardpower = Prices[2],
        veryhardpower = Prices[3],
        nightmarepower = Prices[4],
        easypool = LotteryId(stage, 0),
        normalpool = LotteryId(stage, 1),
        hardpool = LotteryId(stage, 2),
        veryhardpool = LotteryId(stage, 3),
        nightmarepool = LotteryId(stage, 4),
        expbase = (stage.Number - 1) / 20f,
    };

    static IEnumerable<MapEnemyPlayerInfo> Enemies(Stage stage) =>
        Difficulties.SelectMany(difficulty => new Deployment(stage, difficulty).Enemies);

    static IEnumerable<LotteryBasicInfo> Lotteries(Stage stage) => Difficulties.Select(difficulty => new LotteryBasicInfo
    {
        type = LotteryId(stage, difficulty),
        mainpool1 = 3001 + (stage.Number - 1) / 5 * Stage.Difficulties + difficulty,  // silver, more after every fifth stage
        mainpool2 = 3101 + difficulty,  // iron
        mainpool3 = 3201 + difficulty,  // goods
        mainpool4 = LotteryId(stage, difficulty),  // fragments of the story's heroes, in a pool of the same number
        minimum = 12,
        replacepool = 3501 + difficulty,
    });

    static IEnumerable<LotteryMain> FragmentPools(Stage stage) => Difficulties.Select(difficulty => new LotteryMain
    {
        mainID = LotteryId(stage, difficulty),
        subID = SubPool(LotteryId(stage, difficulty)),
        weight = 100,
    });

    /// <summary>The fragments grow as the price does. What is missing to a thousand shares is iron.</summary>
    static LotterySub[] Fragments(Stage stage, int difficulty)
    {
        var heroes = stage.Dropped.Select(Source.Hero).Select(hero =>
            Prize(hero.brokenid, (hero.quality == 5 ? FragmentsOfTopHero : FragmentsOfHero) * Prices[difficulty] / Prices[0] / Pieces[difficulty])).ToArray();
        return [Prize(Goods.Iron, 1000 - heroes.Sum(hero => hero.weight)), .. heroes];

        LotterySub Prize(int item, int weight) =>
            new() { subID = SubPool(LotteryId(stage, difficulty)), itemID = item, itemNum = Pieces[difficulty], weight = weight };
    }

    static int SubPool(int pool) => 100 * pool + 1;

    static int LotteryId(Stage stage, int difficulty) => FirstLottery + 10 * stage.Id + difficulty;
}
