/*
 * Checks single rules of the campaign with small, exact inputs: what a win opens, which reward
 * pools are drawn, how a story advances, what a stage costs and pays, and how saved progress is
 * repaired on loading. The first three call the rule directly without a running game. The others
 * start one, because they need its tables or its saved data.
 */
namespace Halvex.Tests;

public class RuleTests
{
    /// <summary>
    /// A win opens the next stage at the same difficulty and its own stage one step higher. Stages
    /// 19 and 76 end their chapters, so they open just their own next difficulty.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "2:0 1:1")]
    [InlineData(18, 2, "19:2 18:3")]
    [InlineData(19, 0, "19:1")]     // a chapter's last stage doesn't open the next chapter
    [InlineData(20, 4, "21:4 20:5")]
    [InlineData(76, 1, "76:2")]
    public void What_a_win_opens(int stage, int difficulty, string opened) =>
        Assert.Equal(opened, string.Join(' ', OpenStages.OpenedBy(new(stage, difficulty)).Select(it => $"{it.Stage}:{it.Difficulty}")));

    /// <summary>
    /// The counter must exceed the minimum: at 3 it only rises to 4, while at 4 pool 9 joins and
    /// the counter drops to 2. The pool numbered 0 is left out of the draw.
    /// </summary>
    [Theory]
    [InlineData(3, "7 8", 4)]
    [InlineData(4, "7 8 9", 2)]
    public void The_guaranteed_pool_joins_once_the_counter_has_passed_the_minimum(int counter, string pools, int after)
    {
        var drawn = RewardDraw.Pools(new() { minimum = 3, replacepool = 9 }, [0, 7, 8], ref counter);

        Assert.Equal((pools, after), (string.Join(' ', drawn), counter));
    }

    /// <summary>
    /// The story starts at the first row and then looks up each number plus one. From "5 7" it
    /// plays only 5, because 6 is missing. Row 9999 alone plays nothing.
    /// </summary>
    [Theory]
    [InlineData("5 6 7", "5 6 7")]
    [InlineData("5 7", "5")]
    [InlineData("6 5 7", "6 7")]    // the table's first line, not the lowest
    [InlineData("9999", "")]
    [InlineData("", "")]
    public void A_story_follows_its_numbers_until_one_is_missing(string rows, string played)
    {
        var cursor = new StoryCursor(rows.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)
            .ToDictionary(number => number, number => new StoryBaseInfo { mapid = number }));
        List<int> lines = [];
        while (cursor.Next() is { } line)
            lines.Add(line.mapid);

        Assert.Equal(played, string.Join(' ', lines));
    }

    /// <summary>
    /// Difficulty 5 has neither a price nor a lottery. For the experience, 101 plus a tenth is
    /// 111.1 and becomes 112; the bonus of 10 percent then gives 123.2, which becomes 124.
    /// </summary>
    [Fact]
    public void Price_pool_and_experience_of_a_stage()
    {
        using var game = Setups.Started();
        var bouts = Enumerable.Range(0, 6).Select(difficulty => new Bout(22, difficulty)).ToList();

        Assert.Equal([15, 18, 20, 48, 60, 0], bouts.Select(bout => bout.Price.Amount));
        Assert.Equal([10220, 10221, 10222, 10223, 10224, 0], bouts.Select(bout => bout.Lottery.type));

        // A chapter's third stage adds a tenth, and both steps round up.
        Assert.Equal((112, 124), (bouts[0].Experience(101, 0), bouts[0].Experience(101, 10)));
    }

    /// <summary>
    /// Empty or cut-off data falls back to the first stages of chapters 1 and 2. Readable data is
    /// kept in its order, with 9 lowered to 5, -2 raised to 0 and the missing stage 1 added at the
    /// end.
    /// </summary>
    [Theory]
    [InlineData("", "1:0 20:0")]
    [InlineData("{\"list\":[{\"gameid\":2", "1:0 20:0")]
    [InlineData("{\"list\":[{\"gameid\":20,\"hardtype\":9},{\"gameid\":21,\"hardtype\":-2}]}", "20:5 21:0 1:0")]
    public void The_first_stages_are_open_whatever_was_saved(string saved, string open)
    {
        using var game = Setups.Started(("hardlist", saved), ("groupselectlist", new GroupSelectlist { grouptype = 2, groupselect = [2] }));

        Assert.Equal(open, string.Join(' ', game.Saved.GetDocument<GameHardList>("hardlist")!.list.Select(it => $"{it.gameid}:{it.hardtype}")));
    }

    /// <summary>
    /// The loaded pieces are found under their equipid, 7 and 9, and not under their uid. The saved
    /// list must still hold both afterwards.
    /// </summary>
    [Fact]
    public void The_equipment_of_the_endless_battle_outlives_its_loading()
    {
        PlayerEquipInfo[] pieces = [new() { equipid = 7, uid = 1 }, new() { equipid = 9, uid = 2 }];
        using var game = Setups.Started(("playerequipinfolist", new PlayerEquipList { list = pieces }));
        TreasureManager.RollEquipInfoAdd();

        Assert.Equal([7, 9], game.Manager.loadingManager.halvexEndLessManager.playerEquiplist.Keys);
        Assert.Equal(pieces, game.Saved.GetDocument<PlayerEquipList>("playerequipinfolist")!.list);
    }
}
