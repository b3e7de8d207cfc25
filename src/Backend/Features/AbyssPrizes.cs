namespace Halvex.Backend;

/// <summary>Mails the prizes of each day in the abyss, once it is over.</summary>
sealed class AbyssPrizes(Realm realm)
{
    long settledOn;

    /// <summary>Must come before a new score replaces an old one. Those who won nothing are marked too, so that nobody moves up later.</summary>
    public void CatchUp()
    {
        var today = realm.Clock.Today;
        if (settledOn == today)
            return;

        foreach (var day in realm.Ranks.AbyssPast().GroupBy(score => score.Day))
        {
            foreach (var (ahead, (account, _, number)) in day.Index())
            {
                if (realm.Accounts.IsFirstTime(account, $"abyss {day.Key}") && PrizeOf(ahead + 1) is { } prize)
                    realm.Mail.Give(account, Letter.AbyssRank, prize.list, number);
            }
        }
        realm.Database.AfterCommit(() => settledOn = today);
    }

    RankPrize? PrizeOf(int place) => realm.Rewards.AbyssRanks!.Where(prize => place <= prize.lastPlace).MinBy(prize => prize.lastPlace);
}
