namespace Halvex.Tests;

public class TextTests
{
    [Theory]
    [InlineData("一二三四五六七", "一二三四|五六七")]
    [InlineData("一二三四，五", "一二三|四，五")]      // no line begins with a comma
    [InlineData("一二三（四）", "一二三|（四）")]      // or ends with an opening bracket
    [InlineData("一二三12345", "一二三|12345")]
    [InlineData("一\n二", "一|二")]
    [InlineData("<size=40>一二</size>三", "一二|三")]
    [InlineData("一二\u202E三四\u0301五", "一二三四|五")]     // another player's name turns nothing
    public void Lines_break_where_a_reader_expects(string text, string lines)
    {
        var drawn = Draw(text, "size='80 auto'");
        Assert.Equal(lines, string.Join("|", drawn.GroupBy(letter => letter.Y).Select(line => string.Concat(line.Select(letter => letter.Char)))));
    }

    [Fact]
    public void Tags_nest_and_what_is_no_tag_is_text()
    {
        var drawn = Draw("<color=\"#112233ff\">a<size=50><color=yellow>b</color>c</size></color><d>", "");
        var (outer, ink) = (Color.Parse("#112233"), Palette.Get("ink"));
        Assert.Equal(
            [('a', 20, outer), ('b', 50, Palette.Get("yellow")), ('c', 50, outer), ('<', 20, ink), ('d', 20, ink), ('>', 20f, ink)],
            drawn.Select(letter => (letter.Char, letter.Size, letter.Color)));
    }

    [Theory]
    [InlineData(120, 24)]
    [InlineData(80, 20)]    // it would fit at 16
    public void A_text_is_set_smaller_until_it_fits_but_stays_legible(int width, float size) =>
        Assert.All(Draw("一二三四五", $"fontSize='30' size='{width} 32'"), letter => Assert.Equal(size, letter.Size));

    [Fact]
    public void Figures_that_are_too_long_at_the_smallest_size_get_narrow() =>
        Assert.Equal(20, Assert.Single(Draw("9999/9999", "size='85 22'").DistinctBy(letter => (letter.Size, letter.Y))).Size);

    static List<(char Char, float Size, float Y, Color Color)> Draw(string text, string attributes)
    {
        using var game = Stage.With($"<Text {attributes}/>");
        game.Find<Text>().text = text;
        var paper = new Paper();
        World.Draw(paper);
        return paper.Letters;
    }
}
