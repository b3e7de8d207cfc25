namespace Halvex.Tests;

public static class RoadToolMoments
{
    [Moment]
    public static void LayARoad(Playtest game)
    {
        game.OpenScene("roads");
        var lines = game.Find<CityLineManager>();
        game.Click("陈留");
        game.Click("refresh");
        game.Check(game.Logged.Contains("3 陈留") && game.Logged.Contains("1 洛阳"), "the city and its neighbours are logged");

        foreach (var place in new Vector2[] { new(1100.2f, 850.5f), new(1160.7f, 840.1f) })
        {
            var spot = Vector2.Transform(place, lines.Content.ToWorld);
            game.Drag(spot, spot, frames: 1);
        }
        game.Click("print");
        game.Check(lines.LineIdx!.text == "2", "the points are counted");
        game.Picture("points");
        game.Check(game.Sees("1101,851;1161,841;") && game.Sees("1161,841;1101,851;"), "the points are printed there and back");

        game.Click("clear");
        game.Click("check");
        game.Picture("check");
        var points = ShippedTables.Data.getCityLinePathInfoList().Sum(road => CityLineManager.GetListInt(road.path).Count);
        game.Check(lines.Points.Count == 2 * points, "every point of every road is marked twice");
    }
}
