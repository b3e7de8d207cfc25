using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex.Tests;

/// <summary>Levels, stars, rebirth and the exclusive weapon, by the shipped tables and without a screen.</summary>
public sealed class GrowthTests : IDisposable
{
    const int GuanYu = 4, ZhangFei = 5, Leader = Collections.LeaderHeroId;

    readonly Playtest game = Setups.Started();

    HeroTrainer Trainer => game.Manager.Heroes;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(10, false, "30005x99", null, 2, "30005x94")]
    [InlineData(4, true, "30004x9 30005x9", null, 4, "30004x7 30005x7")]   // level 4 begins at 22
    [InlineData(10, true, "30004x1", null, 2, "")]                         // a short stock is fed as far as it goes
    [InlineData(10, false, "30001x1", null, 2, "30002x9 30003x9 30004x9 30005x5")]      // the rest of a large book comes back
    [InlineData(4, true, "30001x1 30004x1 30005x9", null, 4, "30004x9 30005x7 30002x9 30003x9")]
    [InlineData(10, false, "", RtAlertInfo.NoItem, 1, "")]
    [InlineData(1, true, "30005x99", RtAlertInfo.LevelLimit, 1, "30005x99")]
    public void Books_bring_a_hero_exactly_to_his_target(int playerLevel, bool max, string books, RtAlertInfo? refusal, int level, string left)
    {
        var hero = game.Shape(ZhangFei, hero => hero);
        var task = game.Manager.gamedata.getTaskInfoList().First(row => row.typevalue == (int)HalvexTaskManager.TaskType.ExpUse).taskid;
        game.Manager.Role.level = playerLevel;
        game.Receive(books);

        Assert.Equal(refusal, Trainer.LevelUp(hero.uuid, max));

        Assert.Equal((level, level), (game.HeroOf(ZhangFei).level, Trainer.LevelOf(game.HeroOf(ZhangFei))));
        Assert.Equal(left, game.Manager.Items.ChoiceItemList(AItem.ItemValueType.HeroEXP).AsText());
        Assert.Equal(refusal == null ? 1 : 0, game.Manager.Menu.taskManager.GetPlayerTaskInfo(task).taskvalue);
    }

    [Theory]
    [InlineData(2, 2, 5, 6, 3)]
    [InlineData(3, 3, 5, 6, 3)]
    [InlineData(3, 3, 6, 7, 4)]
    [InlineData(4, 4, 8, 9, 5)]
    [InlineData(2, 5, 8, 9, 5)]     // never above 5
    [InlineData(5, 5, 1, 8, 5)]     // one who came with a single star skips those that his quality lacks
    [InlineData(2, 5, 13, null, null)]
    [InlineData(1, 1, 3, null, null)]
    public void The_next_star_goes_by_the_quality_that_he_came_with(int basic, int quality, int star, int? nextStar, int? nextQuality)
    {
        var raised = Trainer.Stars.Raised(new() { basicquality = basic, quality = quality, star = star });
        Assert.Equal((nextStar, nextQuality), (raised?.star, raised?.quality));
    }

    [Theory]
    [InlineData(2, 9, "40149x61", null, 10, "40149x1")]     // he has risen, and still pays the price of quality 2
    [InlineData(2, 10, "40149x70 30130x1", null, 11, "")]
    [InlineData(2, 10, "40149x70", RtAlertInfo.NoItem, 10, "40149x70")]
    [InlineData(2, 13, "40149x999 30130x9", RtAlertInfo.NoItem, 13, "40149x999 30130x9")]
    [InlineData(1, 3, "40149x999", RtAlertInfo.NoItem, 3, "40149x999")]     // no next star: nothing is spent
    public void A_breakthrough_takes_its_price_or_nothing(int basic, int star, string held, RtAlertInfo? refusal, int nextStar, string left)
    {
        game.Rewrite("brokenstar", [.. game.Manager.gamedata.brokenstarlist.Rows.Select(row => row.star == 10 ? row with { itemid = 30130, itemcount = 1 } : row)]);
        game.StartAgain();
        game.ShapeLeader(hero => hero with { basicquality = basic, quality = 5, star = star });
        game.Receive(held);

        Assert.Equal(refusal, Trainer.BreakThrough(game.Leader.uuid));
        Assert.Equal((nextStar, left), (game.Leader.star, game.Manager.Items.GetPlayerItemList().AsText()));
    }

    [Theory]
    [InlineData(Leader, 13, 0, null, 1, 2, 1)]
    [InlineData(GuanYu, 13, 6, null, 8, 5, 7)]
    [InlineData(Leader, 12, 0, RtAlertInfo.RebornLimit, 12, 5, 0)]
    [InlineData(Leader, 13, 7, RtAlertInfo.RebornLevelLimit, 13, 5, 7)]
    public void Rebirth_begins_the_stars_anew(int heroid, int star, int reborn, RtAlertInfo? refusal, int nextStar, int quality, int count)
    {
        var before = game.Shape(heroid, hero => hero with { star = star, quality = 5, reborn = reborn, heroexp = 77 });

        Assert.Equal(refusal, Trainer.Reborn(before.uuid));
        Assert.Equal(before with { star = nextStar, quality = quality, reborn = count }, game.HeroOf(heroid));
    }

    [Theory]
    [InlineData(ZhangFei, 4, 7, 0, "8x1 9x1")]
    [InlineData(ZhangFei, 5, 10, 0, "7x1 8x1 9x1 10x1 11x1")]
    [InlineData(GuanYu, 5, 8, 0, "7x2")]
    [InlineData(Leader, 2, 1, 1, "1x1 2x1 3x1 4x1 5x1 6x1 7x1 8x1 9x1 10x1 11x1 12x1")]
    public void Stars_count_for_the_activities(int heroid, int quality, int star, int reborn, string counts)
    {
        var hero = new Hero { InfoId = heroid, quality = quality, star = star, reborn = reborn };
        var goals = game.Manager.gamedata.getLimitActivityInfoList().FindAll(row => row.finishtype == (int)ActivityFinishType.HeroBroken);
        Assert.Equal(counts, goals.Select(goal => new PlayerItemInfo(goal.idx, Trainer.Stars.TimesMet(goal, hero))).Where(met => met.itemcount > 0).AsText());
    }

    [Fact]
    public void The_weapon_climbs_its_chain_and_breaks_its_limit_twice()
    {
        var weapon = new ExclusiveWeapon(game.Manager.Holdings, game.Leader.uuid);
        weapon.Settle();
        Assert.Equal((14901, 10), (game.Leader.exclusiveweaponid, game.Leader.exclusiveweaponmaxlevel));
        Assert.Equal(RtAlertInfo.NoItem, weapon.LevelUp());

        game.Receive("30111x20000 30112x165");
        for (var breaks = 0; breaks <= 2; breaks++)
        {
            weapon.BrokenLevelUp();
            Assert.Equal(breaks, game.Leader.exclusivebroken);
            while (weapon.LevelUp() == null)
                weapon.Settle();
            Assert.Equal((14910, 100, breaks < 2), (game.Leader.exclusiveweaponid, game.Leader.exclusiveweaponlv, weapon.AtLimit));
        }
        weapon.BrokenLevelUp();

        Assert.Equal(RtAlertInfo.LevelLimit, weapon.LevelUp());
        Assert.Equal($"30111x{20000 - 3 * 4950 - 200} 30112x10", game.Manager.Items.GetPlayerItemList().AsText());
        Assert.Equal(new(720, 240, 240, 60, 60), ExclusiveWeapon.StatsOf(game.Leader, game.Manager.gamedata));
    }

    [Theory]
    [InlineData("5x1 96010x1 96011x1")]
    [InlineData("96011x1 96010x1 5x1")]     // they wait for him
    public void A_companion_wears_what_he_wins_and_the_leader_his_own_until_he_chooses(string rewards)
    {
        game.Receive($"{rewards} 96298x1 96299x1");

        Assert.Equal((96010, 96011), (game.HeroOf(ZhangFei).useskin, game.HeroOf(ZhangFei).useicon));
        Assert.Equal((90298, 0), (game.Leader.useskin, game.Leader.useicon));

        game.Manager.playermanager.UsePlayerSkin(0, game.Leader.uuid);
        game.StartAgain();
        Assert.Equal(0, game.Leader.useskin);
    }
}
