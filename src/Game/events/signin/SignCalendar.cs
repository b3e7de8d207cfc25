namespace Halvex;

/// <summary>The month's sign-ins. They pay the calendar's days in order, whatever the date; the back-fill catches up with today.</summary>
/// <remarks>Every "today" is the start of the game's day, which gives month and day alike all over the world.</remarks>
public class SignCalendar(HalvexData tables)
{
    const string Key = "playerSignInfo";

    PlayerSignInfo state = new();

    public List<SignInfo> listsigninfo { get; private set; } = [];

    /// <summary>The sign-ins of this month, and so the last day that is paid.</summary>
    public int Count => state.signcount;

    public static DateTime DateOf(long today) => DateTime.UnixEpoch.AddSeconds(today + Util.timespace * Util.Hour);

    public void Load(long today)
    {
        listsigninfo = tables.getSignInfoList();
        state = World.Preferences.GetDocument<PlayerSignInfo>(Key) ?? new() { signmonth = DateOf(today).Month };
        if (state.countmonth == 0)
            state.countmonth = MonthOf(state.signtime == 0 ? today : state.signtime);
        Turn(today);
        Save();
    }

    /// <summary>A later day may be signed again, and each month has its own count, to which a date that was wrong leads back.</summary>
    public void Turn(long today)
    {
        var month = MonthOf(today);
        if (state.countmonth != month)
        {
            SignedMonth[] others = [.. state.months.Where(it => it.month != state.countmonth), new() { month = state.countmonth, count = Count }];
            (state.months, state.countmonth, state.signcount) = (others, month, Array.Find(others, it => it.month == month).count);
        }
        if (state.signtime < today)
            (state.signtime, state.signtype) = (today, 0);
    }

    public bool IsSigned(long today) => state.signtype != 0 && state.signtime >= today;

    public int DaysMissed(long today) => Math.Max(0, DateOf(today).Day - Count);

    public List<PlayerItemInfo> Sign(long today, bool isVip)
    {
        Turn(today);
        if (IsSigned(today))
            return [];

        // After a clock that was ahead, the next days can be signed too.
        state.signtime = today;
        return SignUpTo(Count + 1, isVip);
    }

    public List<PlayerItemInfo> BackFill(long today, bool isVip)
    {
        Turn(today);
        return SignUpTo(Count + DaysMissed(today), isVip);
    }

    static int MonthOf(long today) => 12 * DateOf(today).Year + DateOf(today).Month;

    List<PlayerItemInfo> SignUpTo(int day, bool isVip)
    {
        var rewards = RewardSlots.Filled(listsigninfo.Where(row => Count < row.day && row.day <= day)
            .Select(row => (row.itemid, isVip && row.ifDouble != 0 ? 2 * row.itemnum : row.itemnum)));
        (state.signtype, state.signcount) = (1, day);
        Save();
        return rewards;
    }

    void Save() => World.Preferences.SetDocument(Key, state);
}

public static partial class HalvexStruct
{
    /// <summary>The saved sign-ins, "playerSignInfo".</summary>
    public class PlayerSignInfo
    {
        public long signtime;   // the start of the last day seen
        public int signtype;    // 1 = that day is signed
        public int signcount;
        public int signmonth;   // in which the player began
        public int countmonth;  // to which signcount belongs, numbered through all years
        public SignedMonth[] months = [];
    }

    /// <summary>The sign-ins of another month.</summary>
    public struct SignedMonth
    {
        public int month, count;
    }
}
