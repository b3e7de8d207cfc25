namespace Halvex.Tests;

/// <summary>The steps of the album and of the records, by the shipped tables.</summary>
public sealed class RaisingTests : IDisposable
{
    const int ZhangFei = 5, Fragment = 40005, FiveTigers = 1;
    const RtAlertInfo Lit = RtAlertInfo.PlayerPictureScrollSucess;

    readonly Playtest game = Setups.Started();

    HeroTrainer Trainer => game.Manager.Heroes;
    Collections Owned => game.Manager.Collections;
    int Fragments => game.Manager.Items.GetPlayerItemCount(Fragment);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, 0, 0, 31, Lit, 1, 1, 1)]         // recruited
    [InlineData(0, 0, 0, 29, RtAlertInfo.HeroNoExist, 0, 0, 29)]
    [InlineData(1, 0, 1, 30, Lit, 2, 2, 0)]         // one press does both
    [InlineData(3, 0, 1, 29, Lit, 3, 2, 29)]        // the scroll catches up for nothing
    [InlineData(12, 0, 12, 120, Lit, 13, 13, 0)]    // no pill
    [InlineData(1, 1, 5, 0, Lit, 1, 6, 0)]          // reborn
    [InlineData(1, 1, 13, 30, Lit, 2, 13, 0)]       // a finished scroll doesn't hinder his stars
    [InlineData(13, 0, 13, 999, RtAlertInfo.LevelLimit, 13, 13, 999)]
    public void A_press_in_the_album(int star, int reborn, int scroll, int held, RtAlertInfo answer, int nextStar, int nextScroll, int left)
    {
        if (star > 0)
            game.Shape(ZhangFei, hero => hero with { star = star, reborn = reborn });
        for (var step = 0; step < scroll; step++)
            Owned.Album.Advance(ZhangFei);
        game.Receive($"{Fragment}x{held}");

        Assert.Equal(answer == Lit, Trainer.Album.ChcekPictureScroll(HeroSelectPlayer.GroupType.Shu));
        Assert.Equal(answer, Trainer.Album.LevelUp(ZhangFei));
        Assert.Equal((nextStar, nextScroll, left), (game.HeroOf(ZhangFei).star, Owned.Album.getPlayerPictureScrollInfo(ZhangFei).star, Fragments));
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(13, 13)]    // the top
    public void The_album_foretells_what_a_star_is_worth(int star, int next)
    {
        var hero = game.Shape(ZhangFei, hero => hero with { star = star });
        var worth = Trainer.WorthOfStar(hero.uuid);

        game.Receive($"{Fragment}x1");
        Trainer.BreakThrough(hero, [new(Fragment, 1)]);

        Assert.Equal((next, worth.Next), (game.HeroOf(ZhangFei).star, Trainer.Rate(hero.uuid).FightValue));
        Assert.Equal(next > star, worth.Next > worth.Now);
    }

    [Theory]
    [InlineData(0, 0, 99, true, 0, 99)]     // not owned
    [InlineData(1, 0, 30, false, 0, 30)]    // all of them are kept for his next star
    [InlineData(1, 0, 99, false, 1, 98)]
    [InlineData(1, 0, 38, true, 6, 31)]     // five at 1 and one at 2
    [InlineData(13, 0, 3, true, 3, 0)]      // at the top nothing is kept
    [InlineData(1, 19, 99, true, 20, 96)]
    [InlineData(1, 20, 99, false, 20, 99)]
    public void A_record_takes_only_spare_fragments(int star, int level, int held, bool automatic, int nextLevel, int left)
    {
        if (star > 0)
            game.Shape(ZhangFei, hero => hero with { star = star });
        Owned.Records.AddPlayerRecordHeroLvInfo(FiveTigers, new Dictionary<int, int> { [ZhangFei] = level });
        game.Receive($"{Fragment}x{held}");
        Assert.False(Trainer.Records.CheckRecordTip());
        game.Manager.Role.level = RecordTrainer.OpeningLevel;
        Assert.True(nextLevel == level || Trainer.Records.CheckRecordTip());

        var refusal = automatic ? Trainer.Records.AutoRecordHeroLevelUp(FiveTigers) : Trainer.Records.RecordHeroLevelUp(FiveTigers, ZhangFei);

        Assert.Equal(nextLevel == level ? RtAlertInfo.NoItem : null, refusal);
        Assert.Equal((nextLevel, left), (Owned.Records.GetPlayerRecordInfo(FiveTigers).totallv, Fragments));
    }

    [Fact]
    public void A_level_without_a_price_is_not_for_sale()
    {
        game.Rewrite("recordslvbaseinfo", new RecordBasicItemInfo { idx = 1, quality = 4, lvmax = 1, neednum = 5 });
        game.StartAgain();
        game.Receive($"{ZhangFei}x1 {Fragment}x99");

        Trainer.Records.AutoRecordHeroLevelUp(FiveTigers);

        Assert.Equal((2, 89), (Owned.Records.Fame, Fragments));
    }

    [Theory]
    [InlineData(0, 19, 99, RtAlertInfo.RecordLvLimit, 0)]
    [InlineData(0, 20, 4, RtAlertInfo.NoItem, 0)]
    [InlineData(1, 50, 15, null, 2)]
    [InlineData(3, 100, 99, RtAlertInfo.RecordLvLimit, 3)]
    public void A_records_skill_asks_for_levels_and_slips(int grade, int total, int slips, RtAlertInfo? refusal, int percent)
    {
        Owned.Records.UpdatePlayerRecordInfo(Owned.Records.GetPlayerRecordInfo(FiveTigers) with { skilllv = grade, totallv = total });
        game.Receive($"20990x{slips}");

        Assert.Equal(refusal, Trainer.Records.RecordSkillUp(FiveTigers));
        Assert.Equal((percent, refusal == null ? 0 : slips), (Owned.Records.playerRecordAddInfo.damage, game.Manager.Items.GetPlayerItemCount(20990)));
    }
}
