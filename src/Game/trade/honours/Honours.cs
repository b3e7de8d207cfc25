namespace Halvex;

/// <summary>The player's rank of honour: bought for a term, raised within it, and renewed only at the top.</summary>
public class Honours(Holdings holdings)
{
    public const int TermDays = 31;

    const int TopRank = 503, DrawsOfTopRank = 100;

    public VipInfo Rank => Role.vipInfo;

    /// <summary>The rank that he has after paying.</summary>
    public VipInfo Next => Rank.next != 0 ? holdings.gamedata.getVipInfo(Rank.next) : Rank;

    public Price Price => Price.Diamonds(Rank.nextprice != 0 ? Rank.nextprice : Rank.price);

    /// <summary>Paying begins a term or prolongs it. A promotion does neither.</summary>
    public bool AddsDays => Role.viplevel == 0 || Rank.next == 0;

    HXDataRole Role => holdings.Role;

    /// <summary>Ends a rank whose term has run out, or that the table no longer has. True when it did.</summary>
    public bool Lapse()
    {
        if (Role.viplevel == 0 || Role.viptime >= Util.GetTimeStampSecond() && Rank.id != 0)
            return false;
        Role.LapseRank();
        return true;
    }

    public RtAlertInfo? Buy()
    {
        Lapse();
        if (holdings.Pay(Price) is { } refusal)
            return refusal;

        if (Role.viplevel == TopRank)
            Role.lotteryHeroTotal = Math.Max(Role.lotteryHeroTotal, DrawsOfTopRank);
        if (AddsDays)
            Role.AddVIP(TermDays);
        Role.viplevel = Next.id;
        Role.Save();
        holdings.Report(HalvexTaskManager.TaskType.CardReward, Role.viplevel);
        return null;
    }
}
