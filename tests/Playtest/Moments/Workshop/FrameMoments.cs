namespace Halvex.Tests;

public static class FrameMoments
{
    [Moment]
    public static void LogAndWaysOut(Playtest game)
    {
        game.OpenScene("editor");
        Log.Warning(new string('长', 200));
        game.Picture("log");
        game.Check(game.Sees("The scene editor is ready.") && game.Sees("长长长"), "the log shows");

        game.Click("restart_btn");
        game.Frame();
        game.Check(game.Sees("The scene editor is ready.") && !game.Sees("长长长"), "the scene has started anew");
        game.Press(Key.Escape);
        game.Check(World.HasQuit, "Escape ends the program");
    }
}
