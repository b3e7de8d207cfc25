namespace Halvex;

/// <summary>How often each trade has been made. The counts are for the whole game: no day resets them.</summary>
public class ExchangeLedger(HalvexData tables)
{
    const string Key = "playerexchangeInfo";

    readonly OrderedDictionary<int, PlayerExchangeInfo> playerExchangelist = [];

    /// <summary>The trades that the exchange has today and the player has not used up.</summary>
    public IEnumerable<ExchangeItemInfo> Open =>
        tables.getExchangeItemInfoList().Where(row => row.showtype == 0 && Left(row) > 0 && Util.CheckTime(row.start, row.end));

    public void Load()
    {
        foreach (var record in World.Preferences.GetDocument<PlayerExchangeList>(Key)?.list ?? [])
            playerExchangelist[record.exchangeidx] = record;
        Save();
    }

    public PlayerExchangeInfo GetPlayerExchangeInfo(int idx) => playerExchangelist.GetValueOrDefault(idx);

    /// <summary>How many more units its limit allows.</summary>
    public int Left(ExchangeItemInfo row) => row.limit >= 1 ? Math.Max(0, row.limit - GetPlayerExchangeInfo(row.idx).exchangenum) : int.MaxValue;

    public void Put(PlayerExchangeInfo record)
    {
        playerExchangelist[record.exchangeidx] = record;
        Save();
    }

    void Save() => World.Preferences.SetDocument(Key, new PlayerExchangeList { list = [.. playerExchangelist.Values] });
}

public static partial class HalvexStruct
{
    public struct PlayerExchangeInfo
    {
        public int exchangeidx;
        public int exchangenum;     // units exchanged
    }

    /// <summary>The saved exchange, "playerexchangeInfo".</summary>
    public class PlayerExchangeList
    {
        public PlayerExchangeInfo[] list = [];
    }
}
