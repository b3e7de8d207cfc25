namespace Halvex;

/// <summary>Turns fragments into heroes, stars and scrolls. The album asks for no pills.</summary>
public sealed class AlbumTrainer(Holdings holdings)
{
    AlbumStore Album => holdings.Collections.Album;

    /// <summary>The fragments for his next star, or for himself while he is not owned; null at the top.</summary>
    public PlayerItemInfo? PriceOf(int heroid) => holdings.Heroes.Stars.FragmentsFor(heroid, Math.Max(1, HeroOf(heroid).star));

    public bool CheckBrokenCount(int heroid) => PriceOf(heroid) is { } price && holdings.Items.GetPlayerItemCount(price.itemid) >= price.itemcount;

    /// <summary>The hero has outgrown his scroll; one who is reborn has been to the top already.</summary>
    public bool Trails(int heroid) =>
        (Album.StageOf(heroid), HeroOf(heroid)) is ({ next: not 0 } stage, var hero) && (hero.reborn > 0 || hero.star > stage.star);

    public bool Waits(int heroid) => CheckBrokenCount(heroid) || Trails(heroid);

    /// <summary>Whether a star or a scroll waits among the heroes of that faction.</summary>
    public bool ChcekPictureScroll(HeroSelectPlayer.GroupType group = HeroSelectPlayer.GroupType.All) => Album.Scrolls.Any(scroll =>
        (group == HeroSelectPlayer.GroupType.All || holdings.gamedata.getPlayerBaseInfo(scroll.heroid).group == (int)group) && Waits(scroll.heroid));

    /// <summary>One press buys the next star if it can, and moves the scroll on if it may. The answer tells how it went.</summary>
    public RtAlertInfo LevelUp(int heroid)
    {
        var rose = HeroBroken(heroid);
        if (Trails(heroid))
            Album.Advance(heroid);
        else if (!rose)
            return Album.StageOf(heroid).next == 0 ? RtAlertInfo.LevelLimit : RtAlertInfo.HeroNoExist;
        return RtAlertInfo.PlayerPictureScrollSucess;
    }

    bool HeroBroken(int heroid)
    {
        if (PriceOf(heroid) is not { } price)
            return false;
        if (holdings.playermanager.CheckHeroId(heroid))
            return holdings.Heroes.BreakThrough(HeroOf(heroid), [price]) == null;
        if (!holdings.Items.ConsumeItem(price.itemid, price.itemcount))
            return false;
        holdings.playermanager.AddPlayerInfo(heroid);
        return true;
    }

    HalvexStruct.PlayerInfo HeroOf(int heroid) => holdings.playermanager.getPlayerInfoForHeroID(heroid);
}
