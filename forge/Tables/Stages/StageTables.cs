namespace Halvex.Forge.Tables;

/// <summary>The tables of the campaign's stages: their fields, enemies, prices and prizes.</summary>
static class StageTables
{
    /// <summary>Lotteries from this id on are the stages'; those below are written by hand.</summary>
    const int FirstLottery = 10000;

    static readonly IEnumerable<int> Difficulties = Enumerable.Range(0, Stage.Difficulties);

    public static TableFile[] Files()
    {
        var stages = Stage.All().ToArray();
        var byHand = TableFile.Read<LotteryBasicInfo>("lotterybasicinfo").Where(lottery => lottery.type < FirstLottery);
        return
        [
            TableFile.Of("map", stages.Select(Map)),
            TableFile.Of("map_base", stages.Select(Floor)),
            TableFile.Of("map_reward", stages.Select(Reward)),
            TableFile.Of("map_enemy", stages.SelectMany(Enemies)),
            TableFile.Of("lotterybasicinfo", byHand.Concat(stages.SelectMany(Lotteries))),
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
        easypower = 15,
        normalpower = 18,
        hardpower = 20,
        veryhardpower = 24,
        nightmarepower = 30,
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
        mainpool4 = 3300 + stage.Id,    // fragments of the story's heroes
        minimum = 12,
        replacepool = 3501 + difficulty,
    });

    static int LotteryId(Stage stage, int difficulty) => FirstLottery + 10 * stage.Id + difficulty;
}
