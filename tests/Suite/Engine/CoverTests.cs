namespace Halvex.Tests;

public class CoverTests
{
    [Theory]
    [InlineData("opaque='true'", "bc")]
    [InlineData("", "abc")]
    [InlineData("opaque='true' alpha='0.9'", "abc")]
    [InlineData("opaque='true' at='0 1'", "abc")]
    [InlineData("opaque='true' margin='1'", "abc")]
    [InlineData("opaque='true' active='false'", "ac")]
    public void What_lies_under_an_opaque_screen_is_not_drawn(string screen, string drawn)
    {
        using var game = Stage.With($"<Panel><Text text='a'/><Panel><Panel {screen}><Text text='b'/></Panel></Panel><Text text='c'/></Panel>");
        var paper = new Paper();

        World.Draw(paper);

        Assert.Equal(drawn, string.Concat(paper.Letters.Select(letter => letter.Char)));
    }

    [Fact]
    public void A_picture_that_goes_wrong_spoils_no_other()
    {
        using var game = Stage.With("<Text text='a'/><Text text='b' script='Torn'/><Text text='c'/>");
        game.ExpectError("torn");
        var paper = new Paper();

        World.Draw(paper);

        Assert.Equal("abc", string.Concat(paper.Letters.Select(letter => letter.Char)));
        game.Frame();
    }
}
