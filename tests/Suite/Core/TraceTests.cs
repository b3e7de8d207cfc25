/*
 * Checks that the trace keeps the newest lines that fit its canvas, and that closing hides them
 * while clearing removes them.
 */
namespace Halvex.Tests;

public class TraceTests
{
    [Fact]
    public void The_newest_line_pushes_the_oldest_out()
    {
        using var game = Setups.Started();
        var trace = game.Manager.traceMgr;
        trace.SetData(canvasHeight: 3 * (int)trace.textPrefab.fontSize + 5);

        Array.ForEach(["line 1", "line 2", "line 3", "line 4"], trace.Log);
        Assert.False(trace.IsShow());
        game.Click("trace_btn");

        Assert.Equal(["line 2", "line 3", "line 4"], Lines());

        trace.Close();
        Assert.Empty(Lines());
        trace.Open();
        Assert.Equal(3, Lines().Count());
        trace.Clear();
        Assert.Empty(Lines());

        IEnumerable<string> Lines() => game.Texts.Where(text => text.StartsWith("line"));
    }
}
