using static Halvex.Net.QNDLL;

namespace Halvex.Tests;

/// <summary>The player puts back a copy of his game. Its purse is that of another day, and so must its mail be.</summary>
public sealed class WayBackTests : IDisposable
{
    const string Lot = "1005";

    readonly Playtest game = new();

    string SaveFile => Path.Combine(game.DataFolder, "progress.json");

    List<MailHead> Mailbox => game.Manager.sceneMgr.hxdata.hXDataMail.GetMailList();

    (int Gold, int Lots) Wealth => (game.Manager.Role.gold, Mailbox.Count(mail => mail.title == Lot));

    public void Dispose() => game.Dispose();

    [Fact]
    public void Whichever_copy_he_puts_back_he_has_the_gold_or_the_lot()
    {
        game.Servers = game.Backend.Addresses;
        GoBackTo(SaveFile);
        game.Give("20002x5000000");
        game.Manager.GetClientPlayerinfo();
        game.Await(() => game.SeesAlert(RtAlertInfo.UpdateSucess));
        var (code, before) = (game.Manager.Role.clientuuid, Wealth);

        GoBackTo(SaveFile);
        game.OpenAuction();
        game.Click("bidmax_btn");
        game.Decide("buyconfirm_btn");
        game.Await(() => Wealth.Lots == 1);
        var after = Wealth;
        Assert.True(after.Gold < before.Gold);
        World.Stop();
        File.Copy(SaveFile, SaveFile + ".mine");

        GoBackTo(SaveFile + ".good");
        Assert.Equal(before, Wealth);

        // While this one stands in the city, a synchronised folder brings the later one.
        game.Saved.Flush();
        File.Move(SaveFile + ".mine", SaveFile, overwrite: true);
        game.Manager.Role.AddGold(1);
        game.Saved.Flush();
        game.RunUntil(() => game.Sees("progress.json.replaced1"));
        GoBackTo(SaveFile + ".replaced1");
        Assert.Equal(after, Wealth);

        game.Manager.DownLoadClientPlayerinfo(code);
        game.Await(() => World.HasQuit);
        GoBackTo(SaveFile);
        Assert.Equal(before, Wealth);
        GoBackTo(SaveFile + ".replaced2");
        Assert.Equal(after, Wealth);
    }

    [Fact]
    public void What_the_disk_refuses_to_note_the_player_neither_pays_nor_takes()
    {
        game.Servers = game.Backend.Addresses;
        GoBackTo(SaveFile);
        game.Give("20002x5000000");
        game.OpenAuction();
        game.Click("bidmax_btn");
        game.Decide("buyconfirm_btn");
        game.Await(() => Wealth.Lots == 1 && game.SeesAlert(RtAlertInfo.BidSucessLimit));
        game.Click("close_btn");
        var before = Wealth;

        // Once he has been warned, nothing lies over the question.
        game.Saved.Flush();
        Directory.CreateDirectory(SaveFile + ".new");
        game.Saved.TrySave();
        game.RunUntil(game.DismissAlert);
        game.Click("bidmax_btn");
        game.Decide("buyconfirm_btn");
        Assert.True(game.SeesAlert(RtAlertInfo.CantSave));
        game.BackToMenu();
        game.Manager.Menu.mailManager.GetAllMailAttachment();
        Assert.True(game.SeesAlert(RtAlertInfo.CantSave));

        game.Run(3);
        Assert.Equal((before, true), (Wealth, Mailbox.TrueForAll(mail => mail.HoldsGoods)));
    }

    void GoBackTo(string copy)
    {
        World.Stop();
        if (copy != SaveFile)
            File.Copy(copy, SaveFile, overwrite: true);
        game.Restart(new(SaveFile));
        game.EnterMenu();
        game.Await(() => game.Manager.sceneMgr.hxdata.hXDataMail.WasListed);
    }
}
