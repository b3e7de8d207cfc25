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

    [Theory]
    [InlineData(3, "数据：3")]
    [InlineData(5, "数据：10")]
    public void The_sample_list_ends_with_its_last_number(int showcount, string last)
    {
        using var game = List($"""script="UC_ScrollVertical" pitch="0 50" showcount="{showcount}" """);
        game.Frame();
        Scroll(game, 99_999);
        Assert.EndsWith(last, game.Shown<Text>().MinBy(text => text.sceneObject.worldPosition.Y)!.text);
    }

    [Fact]
    public void The_sample_list_leaps_to_a_row()
    {
        using var game = List("""script="UC_ScrollVertical" pitch="0 50" showcount="5" """);
        game.Frame();

        var list = game.Find<UC_ScrollVertical>();
        list.ResetMaxIndex(7);
        game.Frame();

        Assert.Equal([3, 4, 5, 6, 7], list.GetItemList().Select(cell => cell.Get<UC_ScrollItem>().GetIndex()));
        Assert.Equal((5, 5), (list.GetItemListCount(), list.GetShowCount()));
    }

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
