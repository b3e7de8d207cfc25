using Halvex.Workshop;

namespace Halvex.Tests;

public static class CheckMoments
{
    [Moment]
    public static void LogCapture(Playtest game)
    {
        game.OpenScene("checks");
        var tool = game.Find<DebugTool>();
        game.Click("warn_btn");
        game.Check(tool.Log.text.StartsWith("Warning Log Log The scene") && !game.CanClick("Error"), "each kind goes in front of all");

        game.ExpectError("Thrown on purpose");
        game.Click("throw_btn");
        game.Picture("thrown");
        game.Check(tool.Log.text.Split("Thrown on purpose").Length == 3, "an exception is in twice");
        game.Click("Error");
        game.Check(!tool.LogBg.active, "its button hides the log");
        Task.Run(() => Log.Info(new string('x', 6000))).Wait();
        game.Frame();
        game.Check(tool.Log.text == new string('x', 4998) + " \n", "the last 5000 letters stay");
    }

    [Moment]
    public static void Network(Playtest game)
    {
        game.OpenScene("checks");
        game.Click("SocketTest");
        game.Click("SendMessage");
        IEnumerable<string> Echoed() => game.Logged.Where(line => line.StartsWith(" bytes ")).Select(line => line[7..]);
        game.Await(() => Echoed().Count() == 12);
        game.Picture("socket");
        game.Check(string.Join(' ', Echoed()) == "0 8 0 7 0 2 97 98 0 0 0 0" && game.Sees("connect success"), "the frame comes back");
        game.Click("SendCmd");
        game.Await(() => Echoed().Count() == 24);
        game.Check(string.Join(' ', Echoed().Skip(12)).StartsWith("0 0 0 6 1 20 0"), "so does a request");
        game.Click("Closed");
        game.Click("SendMessage");
        game.Await(() => game.Logged.Contains("Failed to clientSocket error."));

        game.Click("HttpTest");
        game.Click("WeaponShow");
        game.Await(() => game.Sees("{\"result\":"));
        game.Picture("web");
    }

    [Moment]
    public static void Readers(Playtest game)
    {
        game.OpenScene("checks");
        game.Click("JsonAnsys");
        game.Picture("json");
        game.Check(game.Logged.Contains("2") && game.Sees("""json =- > {"level":1,"timeElapsed":47.5,"""), "records become JSON and come back");

        game.Click("LoadXML");
        game.Click("LoadCSV");
        game.Click("LoadXMLWin");
        game.Picture("text");
        game.Check(game.Logged.Contains("selltype") && game.Logged.Contains("金锭") && game.Sees("2远行打通第一张地图\nid\ntitle\ndesc"), "both files are read");

        game.Click("XmlUtilTest");
        game.Click("CreateXML");
        game.Check(game.Sees("""<key name="b" locked="0" />"""), "the sample is written");
        game.Click("Copy");
        game.RunUntil(() => game.Logged.Contains("create ok"));
        game.Click("CreateXML");
        game.Picture("xml");
        game.Check(game.Logged.Contains("west"), "of the copy, the keys are logged");
        game.Click("AddTitleInfo");
        game.Click("UpdateTitleInfo");
        game.Check(game.Sees("""<title id="1" finish="1" />"""), "the save has a title");
    }

    [Moment]
    public static void Widgets(Playtest game)
    {
        game.OpenScene("checks");
        game.Click("EffectTest");
        game.Picture("effect", settle: 0.65f);
        var effect = game.Find<EffectTest>();
        game.Check(effect.Effect.sprite == effect.sprites[0] && string.Concat(game.Logged.TakeLast(7)) == "1234123", "the frames go round");

        game.Click("ButtonTest");
        foreach (var button in new[] { "button1", "button1", "buttonTest", "button2", "buttonTest" })
            game.Click(button);
        game.Picture("bars", settle: 4);
        game.Check(game.Logged.Count(line => line == "test1") == 1 && game.Shown<Bar>().All(bar => bar.value == 0.3f), "one handler answers, and the bars fill");

        game.Click("CustomEditorTest");
        var aim = game.Find<CustomEditorTest>();
        game.Drag(aim.target.worldPosition, aim.own.worldPosition + new Vector2(200, 200));
        game.Click("Positon");
        game.Click("ToPositon");
        game.Click("Test");
        game.Picture("aim");
        game.Check(game.Texts.Contains("7") && game.Sees("theta -135　×"), "the angle of every frame does not drown the test's number");
        game.Check(Math.Abs(aim.own.rotation + 225) < 0.1f && aim.frompostion == aim.own.position && aim.gotopostion == aim.own.position, "the sword follows its target");

        game.Click("ScrollListDrawer");
        game.Click("add_btn");
        game.Frame();
        game.Find<LumoWrapContent>().sceneObject.parent!.Get<Scroll>().offset = new(0, 1e6f);
        game.Click("ResetMaxIndex");
        game.Picture("list");
        game.Check(game.Texts.Contains("100") && game.Shown<ScheduleInfoItem>().Count() == 10, "ten cells show 101 rows");
        game.Check(game.Sees("6 cells, the last shows row 6") && game.Texts.Contains(" Item： 6 数据：7"), "the sample list has gone one row on");
        game.Click("Reset");
        game.Check(game.Texts.Count(text => text.Contains("数据")) == 3, "a short list ends early");
    }
}
