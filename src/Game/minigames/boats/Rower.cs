using Halvex.Net;

namespace Halvex;

/// <summary>The player's part in the race: which boat is his, what he may do now, and what he has asked of the server.</summary>
public sealed class Rower(Holdings holdings, IRaceServer server)
{
    public const int Boats = 4;
    const string Key = "playerlongboatlist";
    const int SecondsBetweenFights = 2, SecondsOfItem = 10;

    // What this connection has yet to answer for. Answers come in order.
    readonly Queue<PlayerItemInfo> itemsOnTheWire = [];

    // The second of the game clock at which an item's effect on a boat ends.
    readonly Dictionary<(int Group, int Item), long> worksUntil = [];

    public PlayerLongBoatInfo playerLongBoatInfo = new();

    /// <summary>No fight begins before this second of the game clock.</summary>
    public long FightTime;

    public bool IsOverboard;

    public LongBoatStatue State => (LongBoatStatue)playerLongBoatInfo.longboattype;
    public bool IsRowing => HasJoined && State == LongBoatStatue.Move;
    public bool HasJoined => IsBoat(playerLongBoatInfo.group);

    /// <summary>Once aboard he stays, also under a new flag.</summary>
    public int OwnBoat => HasJoined ? playerLongBoatInfo.group : holdings.Factions.playergroup;

    public bool MayJoin => !HasJoined && State != LongBoatStatue.Finish;
    public bool MayCheer => HasJoined && playerLongBoatInfo.encouragecount == 0 && State != LongBoatStatue.Finish;
    public bool MayUseItems => State == LongBoatStatue.Move && NetMgr.Current.isConnect;
    public bool MayFight => MayUseItems && !IsOverboard && Util.GetTimeStampSecond() >= FightTime;

    /// <summary>Only the first race of a day brings a prize.</summary>
    public bool RowsForPrize => HasJoined && playerLongBoatInfo.prizetime == RaceBegan;

    static long RaceBegan => RaceTimetable.NumberAt(Util.GetTimeStampSecond()) * RaceTimetable.Every;

    int Account => holdings.Role.accountid;

    public static bool IsBoat(int group) => group is >= 1 and <= Boats;

    public void LoadPlayerLongBoatInfo()
    {
        playerLongBoatInfo = World.Preferences.GetDocument<PlayerLongBoatInfo>(Key) ?? new();
        SavePlayerLongBoatInfo();
    }

    /// <summary>What the server says. Whoever is aboard no boat has his cheer again.</summary>
    public void Told(int state, int joined)
    {
        (playerLongBoatInfo.longboattype, playerLongBoatInfo.group) = (state, joined);
        if (!HasJoined)
            playerLongBoatInfo.encouragecount = 0;
        else if (Util.DayStartOf(playerLongBoatInfo.prizetime) != Util.DayStartOf(RaceBegan))
            playerLongBoatInfo.prizetime = RaceBegan;
        SavePlayerLongBoatInfo();
    }

    public bool Join()
    {
        var sent = server.JoinLongBoat(Account, OwnBoat);
        if (sent)
            Board();
        return sent;
    }

    public void OnJoinAnswer(bool accepted)
    {
        if (accepted)
        {
            Board();
            return;
        }

        // He may have been aboard already: the full list tells.
        if (RowsForPrize)
            playerLongBoatInfo.prizetime = 0;
        Told(playerLongBoatInfo.longboattype, joined: 0);
        server.LongBoatList();
    }

    public bool Cheer()
    {
        var sent = server.LongBoatQuick(Account, OwnBoat);
        if (sent)
            SetCheers(playerLongBoatInfo.encouragecount + 1);
        return sent;
    }

    public void OnCheerAnswer(bool accepted)
    {
        if (!accepted)
            SetCheers(0);
    }

    public void SeeItem(int group, int itemid) => worksUntil[(group, itemid)] = Util.GetTimeStampSecond() + SecondsOfItem;

    /// <summary>For how many seconds more; until then another one would add nothing. Only arrows add up.</summary>
    public int WorksFor(int group, int itemid) =>
        itemid == ItemConfig.BoatArrow ? 0 : (int)Math.Max(0, worksUntil.GetValueOrDefault((group, itemid)) - Util.GetTimeStampSecond());

    /// <summary>Spends the items and sends them. False when he hasn't so many.</summary>
    public bool Use(int group, int itemid, int itemnum)
    {
        if (itemnum == 0 || !holdings.Items.ConsumeItem(itemid, itemnum))
            return false;
        if (server.LongBoatFight(Account, group, itemid, itemnum))
            itemsOnTheWire.Enqueue(new(itemid, itemnum));
        else
            holdings.Items.AddItem(itemid, itemnum);
        return true;
    }

    public void OnItemAnswer(bool accepted)
    {
        if (!itemsOnTheWire.TryDequeue(out var used))
            return;
        if (!accepted)
            holdings.Items.AddItem(used.itemid, used.itemcount);
        else if (used.itemid is ItemConfig.BoatWhip or ItemConfig.BoatShield)
            Board();
    }

    /// <summary>Nobody can tell whether the old connection has delivered them, so they are lost.</summary>
    public void ForgetItemsOnTheWire() => itemsOnTheWire.Clear();

    /// <summary>The tower's team against the pirate. The next fight waits a little; null when there is no team.</summary>
    public LongBoatFight? CreateLongBoatFightMap()
    {
        var team = holdings.Tower.Team.HeroesIn(holdings.playermanager);
        if (team.Count == 0)
            return null;
        FightTime = Util.GetTimeStampSecond() + SecondsBetweenFights;
        return new(team, TowerProgress.UpdateMapEnemyAddInfo(holdings.gamedata, holdings.Tower.Next));
    }

    public void RunAfterBoat()
    {
        IsOverboard = false;
        server.RunLongBoat(Account, OwnBoat);
    }

    /// <summary>Whatever he does for his boat counts as joining it.</summary>
    public void Board()
    {
        if (!HasJoined)
            Told(playerLongBoatInfo.longboattype, OwnBoat);
    }

    void SetCheers(int count)
    {
        playerLongBoatInfo.encouragecount = count;
        SavePlayerLongBoatInfo();
    }

    void SavePlayerLongBoatInfo() => World.Preferences.SetDocument(Key, playerLongBoatInfo);
}
