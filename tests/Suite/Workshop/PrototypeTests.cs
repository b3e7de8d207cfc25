using System.Xml;
using System.Xml.Linq;
using Halvex.Workshop;

namespace Halvex.Tests;

public sealed class PrototypeTests : IDisposable
{
    readonly Playtest game = new(scene: _ => { });

    static FaskXmlUtil Files => FaskXmlUtil.OfWorkshop;
    static string SavePath => Files.PathOf(GameDataManager.name);
    static string Shipped => File.ReadAllText(WorkshopFiles.Shipped("gamedata.xml"));

    public void Dispose() => game.Dispose();

    static GameDataManager Open(string? text = null)
    {
        if (text != null)
            File.WriteAllText(SavePath, text);
        return GameDataManager.Open(Files);
    }

    static string Section(string type) => string.Concat(XDocument.Load(SavePath).Root!.Elements().First(it => it.Attribute("type")!.Value == type).Elements());

    [Fact]
    public void Every_change_is_on_the_disk_at_once_with_inverted_flags()
    {
        var save = Open();
        save.AddItem(7, 5, 0, isnew: true);
        save.AddItem(7, 2, 0, isnew: true);
        save.AddItem(7, 0, 1, isnew: false);
        save.AddTask(3, finish: false, isnew: false, del: false);
        save.AddTask(3, finish: true, isnew: false, del: false);
        save.AddTask(4, finish: false, isnew: false, del: false);
        save.AddTask(4, finish: false, isnew: false, del: true);
        save.AddJewelInfo(2);
        save.UpdateMapInfo(1, 4200);
        save.UpdateMapInfo(1, -3);

        Assert.EndsWith("""<item id="7" new="1" count="2" sell="1" reward="0" />""", Section("iteminfo"));
        Assert.Equal("""<task id="3" isnew="1" finish="0" />""", Section("taskinfo"));
        Assert.Equal("""<jewel id="2" />""", Section("jewelinfo"));
        Assert.Equal("""<map id="1" hprecord="-3" />""", Section("mapinfo"));
        var again = Open();
        Assert.Equal(save.listitem, again.listitem);
        Assert.Equal(save.listtask, again.listtask);
        Assert.Equal(save.listmap, again.listmap);
    }

    [Fact]
    public void The_last_player_is_read_and_the_first_written()
    {
        var document = XDocument.Parse(Shipped);
        var first = document.Descendants("item").First();
        var second = new XElement(first);
        foreach (var (index, attribute) in second.Attributes().Index())
            attribute.Value = $"{500 + index}";
        first.AddAfterSelf(second);

        Open($"{document}").UpdatePlayerInfo();
        Assert.Equal($"{second}".Replace("managerSellMoney=\"505", "managerSellMoney=\"0") + second, Section("playerinfo"));
    }

    [Fact]
    public void A_change_without_its_section_or_element_does_nothing()
    {
        const string Text = """<objects><a type="iteminfo"><item id="07" new="0" count="2" sell="0" reward="0"/></a></objects>""";
        var save = Open(Text);
        save.AddItem(7, 1, 0, isnew: true);
        save.UpdateMapInfo(1, 5);
        save.UpdatePlayerInfo();
        Assert.Equal((Text, 2, 0), (File.ReadAllText(SavePath), save.listitem[7].count, save.listmap.Count));
    }

    [Theory]
    [InlineData("objects>", "things>")]
    [InlineData("</objects>", "")]
    [InlineData("count=\"20\"", "count=\"many\"")]
    [InlineData("count=\"20\"", "count=\"9999999999\"")]
    [InlineData("count=\"20\"", "")]
    [InlineData("type=\"mapinfo\"/>", "type=\"mapinfo\"><map id='1' hprecord='1'/><map id='1' hprecord='2'/></section>")]
    public void A_damaged_save_is_set_aside(string sound, string damage)
    {
        var text = Shipped.Replace("playerMoney=\"100", "playerMoney=\"7").Replace(sound, damage);
        var save = Open(text);
        Assert.Equal((100, text), (save.playerMoney, File.ReadAllText(SavePath + ".unreadable1")));
        Assert.Contains("unreadable1", save.Trouble);
    }

    [Fact]
    public void A_disk_that_refuses_is_reported_until_it_takes_the_save()
    {
        Directory.CreateDirectory(SavePath + ".new");
        var save = Open();
        save.AddJewelInfo(1);
        Assert.Equal(("存档写入失败", 100, false), (save.Trouble, save.playerMoney, File.Exists(SavePath)));
        Directory.Delete(SavePath + ".new");
        save.UpdatePlayerInfo();
        Assert.Equal(("", """<jewel id="1" />"""), (save.Trouble, Section("jewelinfo")));
    }

    [Theory]
    [InlineData("<a/>", true)]
    [InlineData("\uFEFF<a/>", true)]
    [InlineData("x<a/>", false)]
    public void Saving_a_text_skips_only_a_byte_order_mark(string text, bool saved)
    {
        Assert.Equal(!saved, Record.Exception(() => Files.Save("/a.xml", text)) is XmlException);
        Assert.Equal(saved, File.Exists(Files.PathOf("/a.xml")));
    }

    [Theory]
    [InlineData("\r")]
    [InlineData("\n")]
    [InlineData("\r\n")]
    public void The_list_is_drawn_by_weight_from_the_catalogue(string end)
    {
        var day = new DayTaskManager();
        day.LoadCSV(string.Join(end, "header", "1;10;Tea;1;0;2;;5;0;x", "", "2;1;b;1;0;1;;3;0;", "3;1;c;1;0;7;;2;0;", ""));
        Assert.Equal([1, 1, 2, 2, 3], new[] { 0, 5, 6, 8, 9 }.Select(draw => day.ItemAt([1, 2, 3], draw)));

        for (var list = 0; list < DayTaskManager.TaskCount; list++)
        {
            day.AddReward();
            day.AddItemCount(1);
        }
        Assert.Equal([new(1, 2, 17), new(2, 0, 20), new(3, 0, 2)], day.listtaskitem.Values.OrderBy(task => task.id));
        Assert.Throws<FormatException>(() => day.LoadCSV("header\n4;1;d"));
        Assert.Throws<FormatException>(() => day.LoadCSV("header\n3;1;c;1;0;7;;2;0;"));
    }

    [Theory]
    [InlineData(300, 0)]
    [InlineData(301, 1)]
    [InlineData(650, 2)]
    [InlineData(10_000, 3)]
    public void Time_away_earns_ranks(int seconds, int ranks)
    {
        var save = Open();
        var left = save.rankLastTime = game.Calendar.GetUtcNow().ToUnixTimeSeconds() - seconds;
        save.UpdatePlayerInfo();
        Assert.Equal(ranks, new TaskManager(save, game.Calendar).CheckTimeAway().Distinct().Count());
        Assert.Equal(left + 300 * ranks, Open().rankLastTime);
    }

    [Theory]
    [InlineData(3, 50, PlayerMove.MoveStatus.right, "4 5 4 3")]
    [InlineData(2.9f, 50, PlayerMove.MoveStatus.up, "1 2 1 0")]
    [InlineData(-4, 50, PlayerMove.MoveStatus.left, "7 8 7 6")]
    [InlineData(0, 0, PlayerMove.MoveStatus.down, "10 11 10 9")]
    public void A_walker_faces_his_way(float x, float y, PlayerMove.MoveStatus way, string frames)
    {
        var walker = Documents.Create<PlayerMove>("PlayerMove", World.Root);
        walker.ChangePlayer(87);
        Assert.Equal(way, walker.movestatus = walker.GetState(new(x, y)));
        game.Run(0.6f);
        foreach (var frame in frames.Split(' '))
        {
            game.Run(0.2f);
            Assert.Same(SpriteBank.At($"ResourcesSpriteshop/Npc_87_{frame}"), walker.sceneObject.Get<Image>().sprite);
        }
    }

    [Fact]
    public void The_first_fighter_falls_at_the_tenth_blow_and_a_beaten_map_is_whole_again()
    {
        var save = Open();
        var fight = new MapFight(save);
        fight.FighterAttack();
        for (var blow = 0; blow < 9; blow++)
            fight.FighterDefend();
        Assert.Equal((8796, 2480, 4), (fight.map.hp, fight.fighterHp, fight.fithers.Count));
        fight.FighterDefend();
        fight.FighterAttack();
        Assert.Equal((8643, 2400, 3), (fight.map.hp, fight.fighterHp, fight.fithers.Count));

        while (!fight.IsDecided)
            fight.FighterAttack();
        fight.End();
        Assert.Equal((-78, 9000), (save.listmap[1].hprecord, new MapFight(save).map.hp));
    }
}
