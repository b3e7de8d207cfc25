using Halvex.Workshop;

namespace Halvex.Tests;

/// <summary>What a designer does in the map editor.</summary>
public static class EditorSteps
{
    extension(Playtest game)
    {
        public MapEditorManager Editor => game.Find<MapEditorManager>();

        public string StageFile => Path.Combine(game.WorkshopFolder, MapEditorManager.StageFile);

        public void Fill(string field, string text)
        {
            game.Click(field);
            World.Input.Editing!.text = "";
            game.Type(text);
        }

        public void Command(string button, string mapid)
        {
            game.Fill("mapid", mapid);
            game.Click(button);
        }

        public void ClickTile(int key) => game.Click(game.Editor.Mapcontent.Tiles[key].sceneObject);

        public Vector2 PlaceOfTile(int key) => game.Editor.Mapcontent.Tiles[key].sceneObject.worldPosition;

        public void TakeBrush(int index) => game.Click(game.Editor.FloorPosition.Children.First(entry => entry.name == $"{index}"));

        public void Choose(string button, string option)
        {
            game.Click(button);
            game.Run(0.2f);
            game.Click(option);
        }

        /// <summary>Puts lines for a map of so many rows on the clipboard.</summary>
        public void CopyTiles(int rows, Func<int, int> picture) =>
            game.Copied.Add(string.Concat(Enumerable.Range(0, 16 * rows).Select(key => $"{picture(key)};{key / rows};{rows - key % rows}\r\n")) + "\n");
    }
}
