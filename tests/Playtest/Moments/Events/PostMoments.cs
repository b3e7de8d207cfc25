/*
 * Tests the mails, rank boards and gift codes that reach the game from its servers. GoOnline
 * restarts the game against the backend, and Deliver and CrowdedBoards make up messages that are
 * handed to the game's own handlers, so crowded screens need no crowded server. Replies take time,
 * so the moments wait for a text or a value to appear before going on.
 */
using System.Text.Json;
using Halvex.Net;
using static Halvex.HXDataRank;

namespace Halvex.Tests;

/// <summary>What comes from the servers: mails, rank boards and gifts.</summary>
public static class PostMoments
{
    [Moment]
    public static void Mailbox(Playtest game)
    {
        game.EnterMenu();
        game.Click("mail_btn");
        game.Picture("offline");

        game.GoOnline();
        game.Check(game.Manager.Menu.Dot("mail_btn").IsLit, "the welcome mail lights the dot");
        game.Click("mail_btn");
        game.Click("mail");
        game.Picture("welcome");
        game.Click("getattachment_btn");
        // The attachment is granted by the server, so the reward text comes some time after the
        // click.
        game.Await(() => game.Sees("获得"));
        game.Press(Key.Escape);
        game.Picture("claimed");
        game.Press(Key.Escape);
        game.Click("delall_btn");
        game.Await(() => game.Sees("信匣空空"));
        game.Picture("empty");

        // The remainder gives 0, 1 or 2 attachments, and the division gives the status: ids 1 and
        // 2 have status 0, 3 to 5 have 1, and 6 to 8 have 2.
        for (var id = 1; id <= 8; id++)
            game.Deliver(id, $"{999 + 2 * id}", $"{1000 + 2 * id}", goods: id % 3, (MailStatus)(id / 3));
        var shouting = string.Concat(Enumerable.Repeat("<size=60>见字如面。</size>", 12));
        game.Deliver(9, "<color=red>一封题目长得一行写不下的信</color>", shouting, goods: 7);
        game.Picture("full");
        // The index must land on mail 9, whose text holds the size tags. They have to appear as
        // plain letters and not change the size of the text.
        game.Click("mail", 8);
        game.Check(game.Sees("<size=60>"), "tags are shown as letters");
        game.Picture("long");
    }

    [Moment]
    public static void Boards(Playtest game)
    {
        game.EnterMenu();
        game.Click("rank_btn");
        // Checked directly after the click, before any time is given for the reply that replaces
        // this text.
        game.Check(game.Sees("驿马还在路上"), "the board says that it waits");
        game.RunUntil(() => game.Sees("未上榜"));
        game.Picture("empty");
        game.Click("herocount_btn");
        game.Check(game.Shown<RankPrefab>().Count() == 1, "the player is the only one who has any heroes");
        game.Picture("alone");
        game.Click("abyss_btn");

        // Fifteen made-up entries for each board replace the server's answer.
        game.Manager.Menu.rankManager.AnsysRankJson(CrowdedBoards(15));
        game.Picture("abyss");
        game.Press(Key.Two);
        // The turns are 13 minus the place, so place 1 has 12, written in digits, and place 3 has
        // 10, written as a word.
        game.Check(game.Sees("12转天劫") && game.Sees("十转天劫"), "turns above ten are in digits");
        // 12345 is the leadlv that CrowdedBoards gives to the boards other than the abyss.
        game.Check(!game.Sees("LV:12345"), "the wheel's points are no level");
        game.Picture("wheel");
        game.Click("pro_btn");
        // Going back from the first page wraps to the last, where fifteen entries leave a single
        // row.
        game.Check(game.Manager.Menu.rankManager.pager.Page == 2 && game.Shown<RankPrefab>().Count() == 1, "before the first page comes the last");
        game.Click("herocount_btn");
        game.Picture("heroes");
    }

    [Moment]
    public static void EndlessList(Playtest game)
    {
        game.EnterMenu();
        var list = game.Manager.loadingManager.rankListManager;
        game.Manager.loadingManager.OpenEndless();
        game.Click("ranklist");
        game.RunUntil(() => game.Sees("虚位以待"));
        game.Picture("empty");

        // The upload is started and not awaited. The wait below ends only when a row bears both
        // the new name and the score of 340.
        _ = game.Manager.UpdateRankList(340);
        game.Run(0.1f);
        game.Click("change_btn");
        game.Type("常山赵子龙");
        game.Picture("rename");
        game.Press(Key.Enter);
        game.RunUntil(() => game.Shown<RankPrefab>().Any(row => (row.PlayerName.text, row.PlayerFightValue.text) == ("常山赵子龙", "340")));
        // The scores use whole-number division, so they fall from 9000 at place 1 to 750 at place
        // 12.
        list.CreateList([.. Enumerable.Range(1, 12).Select(place => new RankListManager.RankItem(place, $"无名小卒{place}", 9000 / place))]);
        game.Picture("full");
    }

    [Moment]
    public static void GiftCode(Playtest game)
    {
        game.EnterMenu();
        game.Manager.mainCityManager.Open();
        game.Click("rank_btn");
        game.Type("鸡肋");
        game.Picture("typed");
        game.Press(Key.Enter);
        // The rise in silver is the sign that the code was accepted. The same code is then entered
        // again and must be answered with the alert for a used one.
        game.RunUntil(() => game.Manager.Role.silver >= 8888);

        game.Press(Key.Escape);
        game.Click("rank_btn");
        game.Type("鸡肋");
        game.Press(Key.Enter);
        game.RunUntil(() => game.SeesAlert(RtAlertInfo.CDKUsed));
    }

    /// <summary>Starts again with a game server, and waits in the menu for its list of mails.</summary>
    public static void GoOnline(this Playtest game)
    {
        // The addresses must be set before the restart, so that the new start connects to them.
        game.Servers = game.Backend.Addresses;
        game.Restart();
        game.EnterMenu();
        game.Await(() => game.Manager.sceneMgr.hxdata.hXDataMail.WasListed);
    }

    /// <summary>Hands the game a system mail, as if from the server.</summary>
    public static void Deliver(this Playtest game, int id, string title, string text, int goods, MailStatus status = MailStatus.NotRead)
    {
        // The attachments are the first rows of the sign-in table. Zero gives a mail without any,
        // and a number beyond the table gives all its rows.
        var items = game.Manager.gamedata.getSignInfoList().Take(goods).Select(day => new QNDLL.ItemInfo(day.itemid, day.itemnum, 0, 0));
        HalvexManager.cmd.game.RtNewMailNotify(new(new(id, 1, 0, "", title, 0, (sbyte)status, [.. items], text)));
    }

    static string CrowdedBoards(int length)
    {
        // Joins each of the four boards with each place, so a length of 15 makes 60 entries.
        var entries =
            from board in new[] { RankType.HeroFight, RankType.PlayerLV, RankType.HeroCount, RankType.AbyssPoint }
            from place in Enumerable.Range(1, length)
            select new RankInfo
            {
                // Places 1, 2 and 3 become 0, 1 and 2, while 4 stays 4, so index 3 does not occur.
                ranktype = board,
                rankidx = place <= 3 ? place - 1 : place,
                nickname = place == 2 ? "汉左将军宜城亭侯领豫州牧皇叔" : $"无名小卒{place}",
                heroid = place,
                herocount = 90 - place,
                fightvalue = 987_654 / place,
                leadexp = 13 - place,
                leadlv = board == RankType.AbyssPoint ? 120 - place : 12_345,
            };
        return JsonSerializer.Serialize(new { result = 0, list = RecordJson.Write(new AccountRankInfolist { accountRankInfolist = [.. entries] }) });
    }
}
