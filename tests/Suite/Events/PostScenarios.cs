using Halvex.Net;

namespace Halvex.Tests;

/// <summary>Mail, rank boards and gift codes when things don't go smoothly.</summary>
public sealed class PostScenarios : IDisposable
{
    readonly Playtest game = new();

    public PostScenarios() => game.EnterMenu();

    HXDataMail Mails => game.Manager.sceneMgr.hxdata.hXDataMail;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_mail_lights_the_dot_as_it_arrives_and_without_a_connection_stays_unclaimed()
    {
        game.Deliver(1, "捷报", "1002", goods: 1);
        Assert.True(game.Manager.Menu.Dot("mail_btn").IsLit);

        game.Click("mail_btn");
        game.Click("mail");
        game.Click("getattachment_btn");

        Assert.True(game.Sees("捷报") && game.Sees("已读") && game.SeesAlert(RtAlertInfo.NoConnection));
        Assert.False(game.Manager.Menu.Dot("mail_btn").IsLit);
    }

    [Fact]
    public void Delete_all_keeps_unclaimed_goods_and_claim_all_rests_when_there_are_none()
    {
        game.GoOnline();
        game.Click("mail_btn");
        game.Click("delall_btn");
        Assert.True(game.Sees("先替您留着"));

        game.Press(Key.Escape, Key.Enter);
        game.Await(() => game.Sees("已领取"));
        game.Press(Key.Escape);
        Assert.False(game.CanClick("getall_btn"));

        game.Click("mail");
        game.Manager.Menu.mailManager.Deletemail(Mails.GetMailListId()[0]);
        Assert.False(Mails.IsEmpty);
        HalvexManager.cmd.game.DeleteMail(Mails.GetMailListId());
        game.Await(() => Mails.IsEmpty);
        Assert.False(game.Manager.Menu.mailManager.DescPlane.active);
    }

    [Fact]
    public void A_mailbox_whose_server_does_not_answer_says_so()
    {
        game.Servers = game.Backend.Addresses with { GamePort = 1 };
        game.Restart();
        game.EnterMenu();
        game.Click("mail_btn");
        game.Await(() => game.SeesAlert(RtAlertInfo.NoConnection));
    }

    [Fact]
    public void Goods_handed_to_the_mailbox_are_granted_and_others_only_noted()
    {
        var mailbox = game.Manager.Menu.mailManager;
        mailbox.GetAddtem([new(ItemConfig.goldid, 7)]);
        mailbox.AddItemInfo(ItemConfig.goldid, 2);
        mailbox.AddItemInfo(ItemConfig.goldid, 3);
        Assert.Equal((7, 5), (game.Manager.Role.gold, mailbox.itemlist[ItemConfig.goldid]));
    }

    [Fact]
    public void The_reply_draws_the_board_whose_tab_is_marked_with_the_players_own_entry()
    {
        game.Manager.Menu.Enter("rank_btn");
        game.Manager.Menu.rankManager.tabs.Leaves[2].sceneObject.Get<EventTriggerListener>().OnPointer(PointerEvent.Click);
        game.RunUntil(() => game.Shown<RankPrefab>().Any());

        var row = game.Shown<RankPrefab>().Single();
        Assert.Equal(game.Manager.Menu.mainUIPlayerInfo.Nickname, row.PlayerName.text);
        Assert.Equal(("帐下武将", "rank_1"), (row.PlayerHeroName.text, row.RankIcon.sprite!.name));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("<html>")]
    [InlineData("""{"result":"x","list":"{}"}""")]
    [InlineData("""{"result":0,"list":"[1]"}""")]
    public void Boards_that_get_no_sound_reply_say_so(string? reply)
    {
        using var web = new FakeWeb();
        if (reply != null)
        {
            web.Answer(WebCall.RouletteRankList, reply);
            web.Answer(WebCall.EndlessRankList, reply);
        }
        game.Manager.web = new(web.Addresses, game.Manager.GetDeviceId());

        game.Click("rank_btn");
        game.RunUntil(() => game.SeesAlert(RtAlertInfo.NoConnection));
        game.Manager.ShowScreen(Screen.Title);
        game.Manager.loadingManager.rankListManager.Show();
        game.RunUntil(() => game.SeesAlert(RtAlertInfo.NoConnection));
    }

    [Fact]
    public void A_gift_code_whose_reply_was_lost_can_be_used_again()
    {
        Assert.Equal("""{"cdkid":[]}""", game.Saved.GetString("cdklist"));
        var lost = game.Manager.web.Post(WebCall.GiftCode, ("cdk", "鸡肋"));
        game.RunUntil(() => lost.IsCompleted);

        game.Manager.mainCityManager.cDKManager.Show();
        game.Type("鸡肋");
        game.Press(Key.Enter);
        game.RunUntil(() => game.Saved.GetString("cdklist") == """{"cdkid":[7]}""");

        game.Manager.mainCityManager.cDKManager.AnsysItemJson("""{"result":0,"keyid":7,"list":"[]"}""");
        Assert.True(game.SeesAlert(RtAlertInfo.CDKUsed));
    }
}
