namespace Halvex.Tests;

public static class EditorMoments
{
    [Moment]
    public static void EditAStage(Playtest game)
    {
        game.OpenScene("editor");
        game.Picture("empty");
        game.Type("5");
        game.Press(Key.Enter);
        game.Check(game.Sees("已载入地图5") && !game.Sees("未保存"), "Enter loads the map");

        game.TakeBrush(44);
        game.Drag(game.PlaceOfTile(18), game.PlaceOfTile(66));
        game.Picture("painted");
        game.Check(game.Sees("未保存"), "unsaved work shows");

        game.Click("CreatePlayer");
        game.Choose("type_btn", "友军");
        game.ClickTile(35);
        game.Click("SelectPlayer");
        game.ClickTile(35);
        game.Click("hero_btn");
        game.Picture("heroes");
        game.Click("夏侯元让");
        game.Fill("hp", "9999999");
        game.Picture("unit");

        game.Press(Key.Escape);
        game.Picture("question");
        game.Check(!World.HasQuit && game.Sees("放弃修改"), "Escape asks first");
        game.Press(Key.Escape);
        game.Click("save");
        game.Check(game.Sees("已保存地图5") && !game.Sees("未保存"), "it is saved");

        game.Restart();
        game.Command("load", "5");
        game.Check(game.Editor.Map.listplayer[35] is { Type: 2, ProfessionID: 50, InfoId: 29, hp: 9999999, X: 2, Y: 13 }, "the unit is found again");
        game.Check(game.Editor.Map.listmap[50].index == 44, "and so is the paint");
    }

    [Moment]
    public static void Import(Playtest game)
    {
        game.OpenScene("editor");
        game.CopyTiles(18, key => key % 240);
        game.Click("data");
        game.Picture("lines");
        game.Click("import_btn");
        game.Click("road");
        game.Drag(game.PlaceOfTile(1), game.PlaceOfTile(1 + 18 * 15));
        game.Picture("imported");
        game.Check(game.Editor.Map is { row: 18 } map && map.listmap.Count(tile => tile.road == 1) == 16, "a road is marked across 18 rows");
    }
}
