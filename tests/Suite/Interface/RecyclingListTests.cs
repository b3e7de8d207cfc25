using System.Xml.Linq;

namespace Halvex.Tests;

public class RecyclingListTests
{
    [Theory]
    [InlineData("0 50", 0, 100, 0)]
    [InlineData("0 50", 1234, 100, 24)]     // a leap, as by a fling
    [InlineData("0 50", 99_999, 100, 95)]
    [InlineData("50 0", 120, 100, 2)]
    [InlineData("0 50", 120, 3, 0)]
    public void Five_cells_show_the_rows_in_view(string pitch, float scrolled, int amount, int firstRow)
    {
        using var game = List($"""script="LumoWrapContent" pitch="{pitch}" """);
        var list = game.Find<LumoWrapContent>();
        list.updateChildrenCallback = (row, cell) => cell.Children[0].Get<Text>().text = $"{row}";
        list.SetAmount(50);
        game.Frame();
        Scroll(game, 700);

        list.SetAmount(amount);
        game.Frame();
        Scroll(game, scrolled);

        var cells = list.sceneObject.Children.Where(cell => cell.active).ToList();
        Assert.Equal(Enumerable.Range(firstRow, Math.Min(5, amount)), game.Texts.Select(int.Parse).Order());
        Assert.All(cells, cell => Assert.Equal($"{cell.position.Length() / 50}", cell.Children[0].Get<Text>().text));
    }

    [Fact]
    public void A_longer_list_fills_only_cells_that_had_no_row()
    {
        using var game = List("""script="LumoWrapContent" pitch="0 50" """);
        var list = game.Find<LumoWrapContent>();
        List<int> filled = [];
        list.updateChildrenCallback = (row, _) => filled.Add(row);

        Assert.Equal([0, 1, 2], Filled(3));
        Assert.Equal([0, 1, 2, 3, 4], Filled(100));
        Assert.Equal([], Filled(101));
        Scroll(game, 99_999);
        Assert.Equal(100, filled[^1]);

        // From below, the cells come back in the order of their rows.
        filled.Clear();
        Scroll(game, 96 * 50 - 100);
        Assert.Equal([95, 94], filled);
        Assert.Equal([94, 95, 96, 97, 98], list.sceneObject.Children.Select(cell => (int)-cell.position.Y / 50));

        List<int> Filled(int amount)
        {
            filled.Clear();
            list.SetAmount(amount);
            game.Frame();
            return filled;
        }
    }

    [Theory]
    [InlineData(3, 3)]      // fewer rows than cells: the list ends there
    [InlineData(5, 10)]
    public void The_sample_list_ends_with_its_last_number(int showcount, int last)
    {
        using var game = Sample(showcount);
        for (var i = 0; i < 10; i++)
            Scroll(game, 99_999);
        Assert.Equal(Enumerable.Range(last - Math.Min(showcount, 5) + 1, Math.Min(showcount, 5)), Numbers(game));

        Scroll(game, 0);
        Assert.Equal(Enumerable.Range(1, Math.Min(showcount, 5)), Numbers(game));
    }

    [Fact]
    public void The_sample_list_leaps_to_a_row_and_begins_anew()
    {
        using var game = Sample(showcount: 5);
        var list = game.Find<UC_ScrollVertical>();

        list.ResetMaxIndex(7);
        game.Frame();
        Assert.Equal([4, 5, 6, 7, 8], Numbers(game));
        Assert.Equal([3, 4, 5, 6, 7], list.GetItemList().Select(cell => cell.Get<UC_ScrollItem>().GetIndex()));
        Assert.Equal((5, 5, 7), (list.GetItemListCount(), list.GetShowCount(), list.GetMaxIndex()));

        list.Reset(2, 30);
        game.Frame();
        Assert.Equal([1, 2], Numbers(game));
        Assert.Equal([0, -80], list.GetItemList().Take(2).Select(cell => cell.position.Y));
    }

    static Playtest Sample(int showcount) => new(scene: root => Documents.Create(XElement.Parse($"""
        <Scroll size="200" script="UC_ScrollVertical" showcount="{showcount}">
          <Group field="content" anchor="top-left" size="200 0">
            <Group field="itemArray" count="5" anchor="top-left" size="50"><Text name="Text"/></Group>
          </Group>
        </Scroll>
        """), root));

    // From the top.
    static IEnumerable<int> Numbers(Playtest game) =>
        game.Shown<Text>().OrderByDescending(text => text.sceneObject.worldPosition.Y).Select(text => int.Parse(text.text.Split('：')[^1]));

    static Playtest List(string attributes) => new(scene: root => Documents.Create(XElement.Parse($"""
        <Scroll size="200">
          <Group anchor="top-left" size="200" {attributes}>
            <Group count="5" anchor="top-left" size="50"><Text name="Text"/></Group>
          </Group>
        </Scroll>
        """), root));

    static void Scroll(Playtest game, float units)
    {
        game.Find<Scroll>().offset = new(units);
        game.Frame();
    }
}
