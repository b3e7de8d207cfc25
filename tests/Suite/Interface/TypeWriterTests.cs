using System.Xml.Linq;

namespace Halvex.Tests;

public sealed class TypeWriterTests : IDisposable
{
    readonly Playtest game = new(scene: root => Documents.Create(XElement.Parse("""<Text script="TypeWriter" limit="4"/>"""), root));
    readonly TypeWriter writer;
    readonly Text line;
    int finished;

    public TypeWriterTests()
    {
        (writer, line) = (game.Find<TypeWriter>(), game.Find<Text>());
        writer.finishdelege = () => finished++;
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("一二三", "|一|一二|一二三", 0.5)]
    [InlineData("一二三四", "|一|一二|一二三|一二三四", 0.5)]     // a full last page stays
    [InlineData("一二三四五六", "|一|一二|一二三|一二三四||五|五六", 1.4)]
    public void Writes_page_by_page_and_tells_once(string text, string stages, double seconds)
    {
        line.text = text;
        writer.OnStart();
        List<string> seen = [line.text];
        game.RunUntil(() =>
        {
            if (line.text != seen[^1])
                seen.Add(line.text);
            return finished > 0;
        });

        Assert.Equal(stages, string.Join('|', seen));
        Assert.Equal(seconds, World.Clock.Time, tolerance: 0.08);
        game.Run(1);
        Assert.Equal(1, finished);
    }

    [Fact]
    public void Stopped_it_keeps_its_letters_and_tells_nobody()
    {
        line.text = "一二三";
        writer.OnStart();
        game.Run(0.15f);

        writer.OnStop();
        game.Run(2);

        Assert.Equal(("一", 0), (line.text, finished));
    }

    [Fact]
    public void Closed_it_stands_still_until_it_is_active_again()
    {
        line.text = "一二三";
        writer.OnStart();
        game.Run(0.15f);

        writer.OnClose();
        game.Run(2);
        Assert.Equal(("一", 0), (line.text, finished));

        writer.isActive = true;
        game.Run(1);
        Assert.Equal(("一二三", 1), (line.text, finished));
    }
}
