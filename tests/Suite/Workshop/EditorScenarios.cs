using System.Text;
using System.Xml.Linq;
using Halvex.Workshop;

namespace Halvex.Tests;

public sealed class EditorScenarios : IDisposable
{
    readonly Playtest game = new();

    public EditorScenarios() => game.OpenScene("editor");

    EditedMap Map => game.Editor.Map;

    IEnumerable<int> Painted => Map.listmap.Where(tile => tile.index != 0).Select(tile => tile.key);

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_game_reads_what_the_editor_writes_the_same_way_up()
    {
        game.Command("load", "2");
        game.TakeBrush(20);
        game.ClickTile(17);
        game.Click("save");
        var shown = new Dictionary<int, Dictionary<Vector2, Sprite>> { [2] = Shown() };

        game.CopyTiles(18, key => key * 7 % 240);
        game.Click("data");
        game.Click("import_btn");
        game.Click("CreatePlayer");
        game.ClickTile(35);
        game.Command("save", "77");
        shown[77] = Shown();
        var marker = Square(game.Shown<Image>().Single(image => image.sceneObject.parent!.name == "PlayerPosition"));

        var maps = XDocument.Load(game.StageFile).Root!.Elements().ToList();
        var rows = maps.Where(map => (int?)map.Attribute("mapid") is 2 or 77).Select(map => RecordJson.Write(new MapTileBase
        {
            mapid = (int)map.Attribute("mapid")!,
            rule = (int)map.Attribute("rule")!,
            playerpos = map.Element("playerpos")!.Attribute("playerpos")!.Value,
            path = map.Attribute("path")!.Value,
        }));
        var data = new HalvexData();
        data.Init(name => name switch
        {
            "stage" => File.ReadAllBytes(game.StageFile),
            "map_base" => Encoding.UTF8.GetBytes($$"""{"Data":[{{string.Join(',', rows)}}]}"""),
            _ => ShippedTables.Texts(name),
        });

        Assert.Equal(ShippedTables.Data.LoadBasePlayer(), data.LoadBasePlayer());
        Assert.Equal(
            ShippedTables.Data.datainfo!.Root!.Elements().Where(map => (int?)map.Attribute("mapid") != 2).Select(map => $"{map}"),
            maps.Where(map => (int?)map.Attribute("mapid") is not (2 or 77)).Select(map => $"{map}"));
        foreach (var (mapid, picture) in shown)
            Assert.Equal(picture, data.LoadMap(mapid)!.Values.ToDictionary(cell => new Vector2(cell.X, cell.Y), cell => SpriteBank.Named("Floor").All[cell.index]));
        var post = data.LoadMap(77)![int.Parse(data.getMapTileBaseInfo(77).playerpos)];
        Assert.Equal(new Vector2(post.X, post.Y), marker);

        Dictionary<Vector2, Sprite> Shown() => game.Editor.Mapcontent.Tiles.Where(tile => tile.sceneObject.visible).ToDictionary(Square, tile => tile.sprite!);

        Vector2 Square(Image image) => Vector2.Round((image.sceneObject.WorldRect.Min - game.Editor.Mapcontent.sceneObject.WorldRect.Min) / 40);
    }

    [Fact]
    public void A_drag_paints_every_tile_on_its_way_or_scrolls_and_never_both()
    {
        game.Click("create");
        game.TakeBrush(20);
        game.Drag(game.PlaceOfTile(9), game.PlaceOfTile(15), frames: 1);
        Assert.Equal([9, 10, 11], Painted);     // the rest is out of view
        Assert.NotEqual(game.Editor.Mapcontent.Tiles[8].color, game.Editor.Mapcontent.Tiles[9].color);

        game.Click("RemovePlayer");
        game.Drag(game.PlaceOfTile(20), game.PlaceOfTile(84));
        game.Click("PaintFloor");
        game.Press(Key.W);
        var before = game.PlaceOfTile(0);
        game.Drag(game.PlaceOfTile(40), game.PlaceOfTile(34));
        Assert.Equal([9, 10, 11], Painted);
        Assert.Equal(before.Y + 160, game.PlaceOfTile(0).Y);
    }

    [Fact]
    public void Picking_ends_with_one_pick_or_with_Q_and_letters_rest_while_one_types()
    {
        game.Command("load", "1");
        game.Press(Key.Q);
        game.ClickTile(0);
        game.ClickTile(2);
        game.Press(Key.Q, Key.Q);
        game.ClickTile(4);
        Assert.Equal((183, 183, 183), (game.Editor.floorid, Map.listmap[2].index, Map.listmap[4].index));

        game.Click("mapid");
        game.Press(Key.Q, Key.W);
        Assert.False(game.Editor.select || game.Editor.Scroll.isOn);
    }

    [Fact]
    public void Only_the_selected_unit_follows_the_panel()
    {
        game.Click("create");
        game.Click("CreatePlayer");
        game.ClickTile(0);
        game.ClickTile(1);
        game.Choose("profession_btn", "弓手");
        game.Run(2);
        Assert.Equal(50, Map.listplayer[0].ProfessionID);

        game.Click("SelectPlayer");
        game.ClickTile(0);
        game.Fill("hp", "12");
        game.ClickTile(1);
        game.Fill("mode", "1");
        game.Run(1.1f);
        Assert.Equal((12, 0, 1), (Map.listplayer[0].hp, Map.listplayer[1].hp, Map.listplayer[1].mode));
        game.Choose("hero_btn", "关羽");
        game.Press(Key.R);
        Assert.Equal(4, Map.listplayer[1].InfoId);

        game.Click("RemovePlayer");
        game.ClickTile(1);
        game.Run(2);
        game.Press(Key.R);
        Assert.Equal([0], Map.listplayer.Keys);
    }

    [Theory]
    [InlineData("load")]
    [InlineData("create")]
    [InlineData("data")]
    [InlineData("restart_btn")]
    public void Work_is_discarded_only_after_asking(string button)
    {
        game.Command("load", "1");
        game.ClickTile(0);
        game.CopyTiles(1, _ => 3);
        var work = Map;
        Press();
        game.Click("cancel_btn");
        Assert.Same(work, Map);
        Press();
        game.Decide("confirm_btn");
        Assert.NotSame(work, Map);

        void Press()
        {
            game.Click(button);
            if (button == "data")
                game.Click("import_btn");
        }
    }

    [Fact]
    public void Closing_the_window_asks_too_even_over_an_open_list()
    {
        game.Click("create");
        game.Click("CreatePlayer");
        game.ClickTile(0);
        game.Click("type_btn");
        SceneFrame.Exit();
        game.Run(0.4f);
        game.Press(Key.Escape);
        Assert.True(!World.HasQuit && game.CanClick("敌方"));
        SceneFrame.Exit();
        game.Run(0.4f);
        game.Press(Key.Left, Key.Enter);
        Assert.True(World.HasQuit);
    }

    [Fact]
    public void A_save_that_is_refused_changes_nothing()
    {
        var before = File.ReadAllBytes(game.StageFile);
        game.Command("save", "new");
        Assert.True(game.Sees("地图没有图块"));

        game.Click("create");
        game.Click("CreatePlayer");
        game.Choose("type_btn", "敌方");
        game.ClickTile(0);
        game.Click("save");
        Assert.True(game.Sees("没有一个是我方"));

        game.Choose("type_btn", "我方");
        game.ClickTile(1);
        game.Command("save", "3");
        game.Click("cancel_btn");   // it is another map's id

        Directory.CreateDirectory(game.StageFile + ".new");
        game.Command("save", "new");
        Assert.True(game.Sees("保存失败：磁盘") && game.Sees("未保存"));
        Assert.Equal(before, File.ReadAllBytes(game.StageFile));
        game.Click("load");
        game.Decide("confirm_btn");
        Assert.True(game.Sees("没有地图new"));
    }

    [Fact]
    public void A_broken_map_leaves_the_one_on_the_table()
    {
        File.WriteAllText(game.StageFile, File.ReadAllText(game.StageFile).Replace("mapid=\"2\" rule=\"256\"", "mapid=\"2\" rule=\"288\""));
        game.Restart();
        game.Command("load", "1");
        var first = Map;
        game.Command("load", "2");
        Assert.Same(first, Map);
        Assert.True(game.Sees("载入失败：rule是288"));
    }

    [Theory]
    [InlineData("<objects><map")]
    [InlineData("<other/>")]
    public void A_damaged_file_is_set_aside(string text)
    {
        File.WriteAllText(game.StageFile, text);
        game.Restart();
        game.Picture("damaged");
        Assert.Contains("stage.xml.unreadable1", game.Editor.text.text);
        Assert.Equal(text, File.ReadAllText(game.StageFile + ".unreadable1"));
        Assert.True(StageDocument.Parse(File.ReadAllBytes(game.StageFile)).Has("76"));
    }
}
