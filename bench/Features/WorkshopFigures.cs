using Halvex.Workshop;

namespace Halvex.Bench;

/// <summary>The start of every scene, and the map editor at work.</summary>
static class WorkshopFigures
{
    public static void Measure()
    {
        MeasureEditor();
        var folder = Directory.CreateTempSubdirectory("halvex");
        foreach (var scene in WorkshopScene.All)
            Figure.Print($"start of {scene.Name}", Enumerable.Range(0, 3).Select(_ => StartFigures.Start(folder, scene: scene.Name)).Median(), "s", "below 2");
        folder.Delete(recursive: true);
    }

    static void MeasureEditor()
    {
        using var game = new Playtest();
        game.OpenScene("editor");
        game.Fill("mapid", $"{ShippedTables.Data.maptilelist.Find(map => map.rule == 16 * 18).mapid}");
        foreach (var command in new[] { "load", "save" })
        {
            var button = game.Editor.Buttons.First(button => button.name == command);
            var times = Enumerable.Range(0, 20).Select(_ => Figure.Milliseconds(() => Input.Click(button))).ToList();
            Figure.Print($"\"{command}\" with a map of 16 x 18, the first time", times[0], "ms", "below 50");
            Figure.Print("later", times.Median(), "ms", "below 50");
        }

        game.PointAt(game.Editor.Mapcontent.Tiles[0].sceneObject);
        World.Input.Press();
        var frames = Enumerable.Range(0, 600).Select(frame => Figure.Milliseconds(() =>
        {
            World.Input.MoveTo(new(frame * 20 % 600 - 300, 200));
            FrameTimer.Drawn();
        }));
        Figure.Print("a frame of the editor while painting", frames.Median(), "ms", "below 4");
    }
}
