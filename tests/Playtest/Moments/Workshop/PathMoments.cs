using Halvex.Workshop;

namespace Halvex.Tests;

public static class PathMoments
{
    [Moment]
    public static void Board(Playtest game)
    {
        game.OpenScene("astar");
        var board = game.Find<AStarManager>();
        int Dyed(string colour) => game.Shown<APathFloor>().Count(tile => tile.Floor.color == Palette.Get(colour));

        game.Click("4_4");
        game.Press(Key.Q, Key.F);
        game.Picture("path");
        game.Check(board[1, 4].MoveStep.text == "3" && Dyed("#6FB573") == 9 && game.Sees("寻找路径成功"), "the path goes round the wall");
        game.Press(Key.R);
        game.Check(Dyed("white") == 99, "R leaves only the origin");
        game.Click("3_4");
        game.Press(Key.F);
        game.Check(game.Sees("无路径可用"), "no path ends in a wall");

        game.Click("Search");
        game.Picture("range");
        var range = Dyed("#47D65980");
        game.Check(range == 15 && board[5, 4] is { MoveStep.text: "2", MovePos.text: "54" }, "the range shows what is left of the budget");
        game.Check(board[8, 4].Floor.color == Palette.Get("#FF454580"), "he strikes one tile further");
        game.Click("ShowSlow");
        game.Check(Dyed("#47D65980") == 1, "the slow way begins with one tile");
        game.RunUntil(() => Dyed("#47D65980") == range);
        game.Click("Select");
        game.Check(Dyed("ash") == 24, "Select takes no notice of walls");
    }

    [Moment]
    public static void Points(Playtest game)
    {
        game.OpenScene("grid");
        var grid = game.Find<Workshop.Grid>();
        int Steps() => grid.PathRange.Children.Count(marker => marker.active);

        game.Press(Key.F);
        game.Picture("path");
        game.Check(Steps() > 29 && game.Sees("寻找路径成功"), "the path winds round the walls");
        game.Drag(grid.destPos.worldPosition, grid.player.worldPosition + new Vector2(0, 112));
        game.Press(Key.F);
        game.Check(Steps() == 4, "the target has been dragged near");
        game.Drag(grid.destPos.worldPosition, grid.destPos.worldPosition + new Vector2(0, 600));
        game.Press(Key.F);
        game.Check(Steps() == 0 && game.Sees("无路径可用"), "the last row is no target");
    }
}
