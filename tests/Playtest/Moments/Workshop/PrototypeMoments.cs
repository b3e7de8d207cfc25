using Halvex.Workshop;

namespace Halvex.Tests;

public static class PrototypeMoments
{
    static GameDataManager Save => GameManager.instance.gamedata;

    [Moment]
    public static void Shop(Playtest game)
    {
        game.OpenScene("shop");
        game.Check(game.Sees("离线评级：") && game.Logged.Count(line => line.StartsWith("add rank")) == 3, "a long absence earns three ranks");
        game.Click("CreatImage");
        game.RunUntil(() => Save.playerMoney > 100, seconds: 60);
        game.Click("sell_btn");
        game.Picture("sale");
        game.Check(game.Sees("110") && game.Sees("19") && game.Sees("1/"), "a customer has paid for a bun, and the list counts a sale");

        game.Click("next_btn");
        game.Check(game.Sees("今日清单 1/5") && !game.Texts.Any(text => text.StartsWith("1/")), "the next list begins at nothing");
        game.Click("day_btn");
        game.Check(game.Sees("今日清单 0/5"), "a new day has begun");

        game.Click("PlayerMoveTest");
        game.Click("PlayerMoveStep");
        game.Click("GotoStart");
        game.RunUntil(() => game.Logged.Count(line => line == "Player Stand") == 4, seconds: 200);
        var (money, sold) = (Save.playerMoney, Save.listitem[1].sellcount);
        game.Restart();
        game.Check(Save.playerMoney == money && money == 100 + 10 * sold && Save.listitem[1].count == 20 - sold, "the takings are saved");
    }

    [Moment]
    public static void DamagedSave(Playtest game)
    {
        game.OpenScene("shop");
        File.WriteAllText(Path.Combine(game.WorkshopFolder, "gamedata.xml"), "<objects><sec");
        game.Restart();
        game.Picture("said");
        game.Check(game.Sees("另存为 gamedata.xml.unreadable1") && Save.playerMoney == 100, "the shipped save stands in, and the scene says so");
    }

    [Moment]
    public static void Fight(Playtest game)
    {
        game.OpenScene("fight");
        game.Click("btn_unlock");
        game.Picture("running", settle: 6);
        var fight = game.Find<FightManager>().Fight;
        game.Check(game.Sees($"{fight.map.hp}") && game.Sees($"{fight.fighterHp}") && game.Logged.Contains("btn_unlock"), "both healths show");
        game.RunUntil(() => game.Logged.Contains("lose"));
        game.Click("UpdateUi");
        game.Picture("lost");
        game.Check(game.Sees("败") && !game.CanClick("btn_unlock"), "the fight is lost, and the row is blank");

        game.OpenScene("shop");
        game.Check(Save.listitem.Values.Sum(item => item.count) == 20 + game.Logged.Count(line => line == "find 1"), "the finds stock the shop");
        game.Check(new MapFight(Save).map.hp == fight.map.hp, "the map keeps its damage");
    }

    [Moment]
    public static void Party(Playtest game)
    {
        game.OpenScene("party");
        var party = game.Find<FindMapManager>();
        for (var i = 0; i < 4; i++)
            game.Click("AddFight");
        game.Picture("full");
        game.Check(game.Sees("队伍 3/3") && game.Shown<PlayerMove>().Count() == 4, "the fourth is not taken");
        while (party.Fighterlist.Count == 3)
            game.Click("RemoveFight");

        game.Click("MoveTo");
        game.Picture("leaving", settle: 0.7f);
        foreach (var next in new[] { party.fight[1].sceneObject, party.fight[0].sceneObject, party.Player })
        {
            game.Check(next.active, "they leave from the last to the leader");
            game.Run(0.5f);
            game.Check(!next.active, "one leaves every half second");
        }

        game.Click("AddFight");
        game.Click("MoveTo");
        game.Run(0.7f);
        game.Click("AddFight");
        game.Run(3);
        game.Check(game.Shown<PlayerMove>().Count() == 4, "a change calls all back, with their leader");
    }
}
