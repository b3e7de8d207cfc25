/*
 * Checks what a player owns and how it survives being saved, loaded and corrected. Each test
 * starts its own game from given preferences, changes the role or reads it, and compares it with
 * game.Saved or with the role after a restart. Times are seconds, taken once as now, so that
 * expectations can be reckoned from it.
 */
namespace Halvex.Tests;

public class AccountTests
{
    /// <summary>
    /// A point takes 300 seconds: 1000 give three points and leave 100. From 119, one point reaches
    /// the cap of 120, yet the rest is still 86,410 - 288 * 300 = 10.
    /// </summary>
    [Theory]
    [InlineData(100, 1000, 103, 100)]       // what is left of a period counts on
    [InlineData(119, 86_410, 120, 10)]
    [InlineData(150, 1000, 150, 0)]         // above the cap nothing is saved up
    [InlineData(100, -50, 100, -50)]        // a clock that was set back
    public void Stamina_regenerates_and_is_saved_by_a_mere_look(int before, long waited, int after, long waitLeft)
    {
        using var game = Setups.Started();
        var (role, now) = (game.Manager.Role, Util.GetTimeStampSecond());
        role.power = before;
        role.powerTime = now;
        role.Save();
        role.powerTime = now - waited;

        // The refusal is the mere look: 999 is more than there is, but the regenerated value is
        // written all the same, as the saved Power shows.
        Assert.False(role.ConsumePower(999));

        Assert.Equal((after, now - waitLeft), (game.Saved.GetInt("Power"), role.powerTime));
    }

    /// <summary>
    /// Level 1 becomes 501, and a date that is past or is no number ends the rank.
    /// </summary>
    [Theory]
    [InlineData(1, "9999999999", 501)]
    [InlineData(503, "9999999999", 503)]
    [InlineData(503, "1000", 0)]
    [InlineData(503, "soon", 0)]
    public void The_start_corrects_what_was_saved(int vip, string until, int expected)
    {
        using var game = Setups.Started(("Viplevel", vip), ("VIPTime", until), ("Silver", -5), ("Gold", -5));
        var saved = game.Saved;

        // Silver below zero is raised to 0 while a debt in gold stays. Power was not given and
        // starts at 120.
        Assert.Equal((expected, 0, -5, 120), (game.Manager.Role.viplevel, saved.GetInt("Silver"), saved.GetInt("Gold"), saved.GetInt("Power")));
    }

    [Fact]
    public void Every_change_is_there_after_a_restart()
    {
        using var game = Setups.Started();
        var (role, now) = (game.Manager.Role, Util.GetTimeStampSecond());
        role.AddSilver(int.MaxValue);
        role.AddSilver(5);
        role.AddGold(10);
        // Of 10 gold, 11 are refused and 3 are taken, which leaves 7; a refusal takes nothing.
        Assert.Equal([false, true, false, true], [role.ConsumeGold(11), role.ConsumeGold(3), role.ConsumeDiamond(1), role.ConsumePower(20)]);
        role.AddExp(30);
        role.level = HXDataRole.TopLevel;
        role.AddExp(1000);
        // Adding 5 and then 3 tells the kinds apart: sums end at 8, lotteryExtraHeroTotal takes
        // the latest value, 3, and roulettepoint stays at 5.
        foreach (var n in new[] { 5, 3 })
        {
            role.AddVIP(n);
            role.AddMoneyTime(n);
            role.AddLotteryHero(n);
            role.AddLotteryEquip(n);
            role.AddLotteryExtraHero(n);
            role.AddRoulettePoint(n);
        }

        game.StartAgain();

        role = game.Manager.Role;
        // Silver stops at the largest int instead of running over, and the 1000 exp gained at the
        // top level are dropped, so 30 remain.
        Assert.Equal((int.MaxValue, 7, 100, 30), (role.silver, role.gold, role.power, role.exp));
        Assert.Equal((now + 8 * 86400, now + 8 * 60), (role.viptime, role.moneyTime));
        Assert.Equal((8, 8, 3, 5), (role.lotteryHeroTotal, role.lotteryEquip, role.lotteryExtraHeroTotal, role.roulettepoint));
        Assert.Equal([true, true, false], [role.CheckSliver(int.MaxValue), role.CheckGold(7), role.CheckGold(8)]);
    }

    [Fact]
    public void A_preference_of_another_kind_reads_like_an_absent_one()
    {
        using var game = Setups.Started();
        game.Manager.PlayerPrefsSetFloat("wind", 0.5f);

        Assert.Equal((0.5f, "", 7), (game.Manager.PlayerPrefsGetFloat("wind"), game.Manager.PlayerPrefsGetString("wind"), game.Manager.PlayerPrefsGetInt("wind", 7)));
    }

    [Fact]
    public void Documents_that_cannot_be_read_are_kept_aside()
    {
        string[] keys = ["playerlist", "itemlist", "equiplist", "playerTaskInfo", "playeradinfo", "playeradtotallist", "playerclimbtower"];

        using var game = Setups.Started([.. keys.Select(key => (key, (object)"{\"list\":[{"))]);

        // The broken text must be kept letter for letter under the new key.
        Assert.All(keys, key => Assert.Equal("{\"list\":[{", game.Saved.GetString(key + ".unreadable1")));
    }
}
