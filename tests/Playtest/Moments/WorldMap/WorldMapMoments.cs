using static Halvex.HalvexStruct.PlayerCityReportType;
using static Halvex.Tests.MapSteps;

namespace Halvex.Tests;

/// <summary>The world map from the first city on, in war and in peace.</summary>
public static class WorldMapMoments
{
    [Moment]
    public static void FirstCity(Playtest game)
    {
        game.EnterMap(heroes: 18);
        game.Check(game.Sees("点选一座城"), "one line leads the new player");
        game.Picture("new");

        game.TapCity(Chenliu);
        game.Click("fight_btn");
        game.Picture("no-team");
        game.Click("createteam_btn");
        foreach (var card in game.Shown<PlayerCardManager>().Take(4).ToList())
            game.Click(card.sceneObject);
        game.Picture("picking");
        game.Press(Key.Escape);
        game.FormTeam();
        game.Picture("team");
        game.Click("send_btn");
        game.Picture("facing");
        game.Click("fight_btn");
        game.Check(game.Conquest.Commander.MainCity == Chenliu && game.Sees("军令 5/5") && game.Heard.Contains("star-up"), "the city is his capital");
        game.Picture("taken");
    }

    [Moment]
    public static void War(Playtest game)
    {
        game.EnterMap(heroes: 12);
        game.Rule(Luoyang, Chenliu);
        game.GoToWar();
        game.Click("fight_btn");
        game.Picture("teams");
        game.Click("send_btn");
        game.Check(game.Sees("点选目标城池"), "a line asks for the target");
        game.Picture("armed");
        game.TapCity(Xuchang);
        game.Check(game.Heard.Contains("march-horn"), "the horn sounds");
        game.Run(11);
        game.TapCity(Wancheng);
        game.Picture("riders");
        game.TapCity(26);
        game.Click("look_btn");
        game.Picture("garrison");
    }

    /// <summary>Each city tells why it was won or lost, and a lost one waits for a look.</summary>
    [Moment]
    public static void News(Playtest game)
    {
        game.EnterMap(heroes: 12);
        game.Rule(Luoyang, Changan, Chenliu, Wancheng);
        game.Click("war_btn");
        game.Picture("question");
        game.Click("confirm_btn");
        game.Check(game.Sees("边境有3座空城"), "a line counts the cities that stand open");
        game.March(Luoyang, Xuchang);
        game.Check(!game.Sees("守军不在城中"), "the garrison that awaits the march is shown");
        game.Conquest.Reports.CreateEnemyReport(EnemyFight, Jinyang, Luoyang, new() { cityid = Luoyang, entmylv = 3, fighttime = game.Conquest.Now - 200 });
        game.Run(2);
        game.Picture("warning");
        game.Click("reporttip_btn");
        game.Picture("under-way");
        game.Press(Key.Escape);
        game.Run(22);
        foreach (var city in new[] { Changan, Wancheng })
            game.Conquest.Reports.CreateEnemyReport(EnemyFight, Jinyang, city, new() { cityid = Jinyang, entmylv = 12, fighttime = game.Conquest.Now - Util.Hour });
        game.Run(4);
        game.Picture("told");
        game.Run(10);
        game.Check(game.Sees("长安失守，城中没有队伍（共2城）"), "a lost city stays on show");
        game.Click("loss_btn");
        game.Check(game.MapScreen.worldCityInfo._selectcityid == Changan, "and a tap leads to it");
        game.Click("peace_btn");
        game.Picture("lost");
    }

    [Moment]
    public static void Peace(Playtest game)
    {
        game.EnterMap();
        game.Manager.admode = 1;
        game.Rule(Luoyang, Changan, Wancheng);
        game.TapCity(Changan);
        game.Click("info_btn");
        game.Picture("bare");
        game.Click("reward_btn");
        game.Picture("no-boxes");

        game.Stock(Changan, "20001x99999999 20069x4200 20070x36 20071x8 20072x1");
        for (var box = 0; box < 23; box++)
            game.Conquest.Reports.CreatePlayerReport(PlayerFightReward, 0, Changan, ReportQueue.NoTeam, boxlevel: 1 + box * 5);
        game.Run(3);
        game.Picture("boxes");
        game.Press(Key.Escape);
        game.Picture("rich");
        game.Click("maincitytip_btn");
        game.Picture("seat");
        game.Press(Key.Escape);
        game.Click("transport_btn");
        game.Picture("escort");
        game.Click("transportnohero_btn");
        game.TapCity(Wancheng);
        game.Run(5);
        game.Picture("carriage");
    }

    [Moment]
    public static void Reports(Playtest game)
    {
        game.EnterMap();
        game.Rule(Luoyang, Changan);
        var (queue, past) = (game.Conquest.Reports, game.Conquest.Now - Util.Hour);
        queue.CreatePlayerReport(PlayerFight, Luoyang, Chenliu, teamidx: 1, past);
        queue.CreateEnemyReport(EnemyFight, Jinyang, Luoyang, new() { cityid = Jinyang, entmylv = 1, fighttime = past });
        queue.CreatePlayerReport(TransportDamage, Changan, Luoyang, ReportQueue.NoTeam, past, playerItemInfos: [.. Setups.Items("20001x20000 20069x80")]);
        queue.CreatePlayerReport(PlayerFightReward, 0, Luoyang, ReportQueue.NoTeam, past + 30, boxlevel: 3);
        queue.CreatePlayerReport(Citycollect, 0, Changan, ReportQueue.NoTeam, past + 10, playerItemInfos: [.. Setups.Items("20001x400")]);

        // As long as a battle runs, fights wait.
        game.Manager.finish = false;
        game.Frame();
        game.Click("reporttip_btn");
        game.Picture("due");
    }

    [Moment]
    public static void Finds(Playtest game)
    {
        game.EnterMap();
        game.LeaveFinds();
        game.Rule(Luoyang);
        foreach (var (name, city) in new[] { ("middle", Luoyang), ("east", 13), ("south", 27), ("west", 20), ("north", 10), ("corner", 38) })
        {
            game.MapScreen.Centre(city);
            game.Picture(name);
        }
        game.Click("find_7");
        game.Press(Key.Escape);
        game.Picture("picture");
    }
}
