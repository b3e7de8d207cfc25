namespace Halvex;

/// <summary>The leader's talent cards: those he knows, their levels, and the few that he takes into every run.</summary>
public sealed class TalentStore(HalvexData tables)
{
    public const int playercardmax = 6;

    const string Key = "playerarrowcardlist";
    public const int MostActive = 4;

    const int FirstCard = 21013;

    readonly OrderedDictionary<int, PlayerArrowSkillCardInfo> playerarrowskillcardlist = [];
    List<int> equipped = [];
    int playercardlottery;  // 1 after the first draw

    /// <summary>In the order of the slots.</summary>
    public IReadOnlyList<int> playerequipcardlist => equipped;

    /// <summary>The slots that are open.</summary>
    public int playercardunlocknum { get; private set; }

    public int OwnedCount => playerarrowskillcardlist.Values.Count(card => card.level > 0);

    public int LevelSum => playerarrowskillcardlist.Values.CappedSum(card => card.level);

    public void LoadPlayerArrowCardInfo()
    {
        var saved = World.Preferences.GetDocument<PlayerArrowSkillCardInfoList>(Key) ?? new();
        (equipped, playercardlottery) = ([.. saved.equipcardlist.Distinct()], saved.lottery);
        playercardunlocknum = Math.Clamp(saved.unlockcardnum, 1, playercardmax);

        playerarrowskillcardlist.Clear();
        foreach (var card in saved.playerArrowSkillCardInfos)
            playerarrowskillcardlist.TryAdd(card.cardid, card with { level = Math.Max(0, card.level) });
        foreach (var row in tables.getArrowSkillCardInfoList().Where(row => row.IsOrdinary))
            playerarrowskillcardlist.TryAdd(row.id, new(row.id, 0));
        SavePlayerArrowCardInfo();
    }

    /// <summary>All zero for a card that he does not even know.</summary>
    public PlayerArrowSkillCardInfo getPlayerArrowSkillCardInfo(int cardid) => playerarrowskillcardlist.GetValueOrDefault(cardid);

    public bool CheckEquip(int cardid) => equipped.Contains(cardid);

    public void AddCardUnlock()
    {
        playercardunlocknum = Math.Min(playercardunlocknum + 1, playercardmax);
        SavePlayerArrowCardInfo();
    }

    /// <summary>Puts a card into the next slot, or tells why not.</summary>
    public RtAlertInfo? Equip(int cardid)
    {
        if (CheckEquip(cardid))
            return null;
        if (equipped.Count >= playercardunlocknum)
            return RtAlertInfo.CardMaxLimit;
        if (equipped.Append(cardid).Count(id => tables.getArrowSkillCardInfo(id).IsActive) > MostActive)
            return RtAlertInfo.CardActiveMaxLimit;

        equipped.Add(cardid);
        SavePlayerArrowCardInfo();
        return null;
    }

    public void Unload(int cardid)
    {
        equipped.Remove(cardid);
        SavePlayerArrowCardInfo();
    }

    /// <summary>What the card's next level costs; its `next` is 0 when there is none.</summary>
    public ArrowSkillCardItemInfo NextLevel(int cardid) => tables.getArrowSkillCardItemInfo(getPlayerArrowSkillCardInfo(cardid).level);

    /// <summary>Gives a card its next level, which has been paid for.</summary>
    public void Raise(int cardid)
    {
        playerarrowskillcardlist[cardid] = playerarrowskillcardlist[cardid] with { level = NextLevel(cardid).next };
        SavePlayerArrowCardInfo();
    }

    /// <summary>Draws cards and keeps the new ones. The very first draw, and every draw of several, ends on a promised card.</summary>
    public List<DrawnTalent> LotteryCard(int count, Func<PlayerItemInfo> pool)
    {
        var promised = playercardlottery == 0 ? FirstCard : count > 1 ? getUnlockCradId() : 0;
        playercardlottery = 1;

        List<DrawnTalent> drawn = [.. Enumerable.Range(1, count).Select(n => AddArrowCard(n == count && promised != 0 ? new(promised, 0) : pool()))];
        SavePlayerArrowCardInfo();
        return drawn;
    }

    int getUnlockCradId() => playerarrowskillcardlist.Values
        .Where(card => card.level == 0 && tables.getArrowSkillCardInfo(card.cardid).IsOrdinary)
        .Select(card => card.cardid).DefaultIfEmpty().Max();

    DrawnTalent AddArrowCard(PlayerItemInfo lot)
    {
        var cardid = lot.itemid;
        Log.Info($"LotteryCard {cardid} {lot.itemcount}");
        var (card, row) = (getPlayerArrowSkillCardInfo(cardid), tables.getArrowSkillCardInfo(cardid));
        if (card.level > 0)
            return new(cardid, new PlayerItemInfo(row.brokenid, row.brokennum));
        playerarrowskillcardlist[cardid] = card with { cardid = cardid, level = 1 };
        return new(cardid, null);
    }

    void SavePlayerArrowCardInfo() => World.Preferences.SetDocument(Key, new PlayerArrowSkillCardInfoList
    {
        cardmax = playercardmax,
        unlockcardnum = playercardunlocknum,
        lottery = playercardlottery,
        playerArrowSkillCardInfos = [.. playerarrowskillcardlist.Values],
        equipcardlist = [.. equipped],
    });
}

/// <summary>A card out of a draw, and the pieces that it pays if it was owned already.</summary>
public readonly record struct DrawnTalent(int Card, PlayerItemInfo? Pieces);

public static partial class HalvexStruct
{
    /// <summary>The saved talent cards.</summary>
    public class PlayerArrowSkillCardInfoList
    {
        public int cardmax, unlockcardnum, lottery;
        public PlayerArrowSkillCardInfo[] playerArrowSkillCardInfos = [];
        public int[] equipcardlist = [];
    }

    /// <summary>A card at its level: a talent of the leader, or a card of a run.</summary>
    public struct PlayerArrowSkillCardInfo(int cardid, int level)
    {
        public int cardid = cardid;
        public int level = level;   // 0 = known, but not owned
        public int max;
    }
}
