using static Halvex.HalvexTaskManager;

namespace Halvex;

/// <summary>Takes the tickets, pieces and diamonds that talent cards cost, and hands out what they bring.</summary>
public sealed class TalentTrainer(Holdings holdings)
{
    const string WelcomeKey = "LeaderSkill";
    const int Pool = 5041, WelcomeTickets = 10;

    TalentStore Talents => holdings.Collections.Talents;

    /// <summary>The first visit brings enough for a ten-draw.</summary>
    public void Welcome()
    {
        if (World.Preferences.GetInt(WelcomeKey) != 0)
            return;
        World.Preferences.SetInt(WelcomeKey, 1);
        holdings.Grant(ItemConfig.TalentTicket, WelcomeTickets);
    }

    /// <summary>One card for each ticket; null when they are too few.</summary>
    public List<DrawnTalent>? Draw(int count)
    {
        if (!holdings.Items.ConsumeItem(ItemConfig.TalentTicket, count))
            return null;

        var drawn = Talents.LotteryCard(count, () => holdings.Lottery.LotteryItem(Pool));
        foreach (var talent in drawn)
        {
            if (talent.Pieces is { } pieces)
                AddPieces(pieces);
            else
                holdings.Report(TaskType.UnlockCard, Talents.OwnedCount);
        }
        holdings.Report(TaskType.LevelUpCard, Talents.LevelSum);
        return drawn;
    }

    public int PiecesOf(int cardid) => holdings.Items.GetPlayerItemCount(holdings.gamedata.getArrowSkillCardInfo(cardid).brokenid);

    public bool HasPiecesToRise(int cardid) => Talents.NextLevel(cardid) is { next: not 0 } price && PiecesOf(cardid) >= price.itemcount;

    public bool AnyCanRise() => holdings.gamedata.getArrowSkillCardInfoList()
        .Exists(card => HasPiecesToRise(card.id) && holdings.Role.CheckDiamond(Talents.NextLevel(card.id).price));

    /// <summary>False, and nothing spent, when pieces or diamonds are lacking.</summary>
    public bool LevelUp(int cardid)
    {
        var price = Talents.NextLevel(cardid);
        if (!HasPiecesToRise(cardid) || !holdings.Role.ConsumeDiamond(price.price))
            return false;

        holdings.Items.ConsumeItem(holdings.gamedata.getArrowSkillCardInfo(cardid).brokenid, price.itemcount);
        Talents.Raise(cardid);
        holdings.Report(TaskType.LevelUpCard, Talents.LevelSum);
        return true;
    }

    void AddPieces(PlayerItemInfo pieces)
    {
        Log.Info($"AddArrowCard {pieces.itemid} {pieces.itemcount}");
        holdings.Grant(pieces.itemid, pieces.itemcount);
    }
}
