namespace Halvex;

/// <summary>What the player has done in the abyss today and this week.</summary>
public sealed class AbyssDay
{
    const string Key = "playerAbyssInfo";

    public PlayerAbyssInfo Saved { get; private set; } = new();

    public void LoadPlayerAbyssInfo()
    {
        Saved = World.Preferences.GetDocument<PlayerAbyssInfo>(Key) ?? new();
        Turn();
    }

    /// <summary>Moves on to today and this week. A clock that was set back turns neither.</summary>
    public void Turn()
    {
        if (Util.TurnDay(ref Saved.abyssdaytime))
            Saved.abyssdamage = Saved.abyssdaycount = Saved.abyssidx = 0;
        if (Saved.abyssdaytime == Util.GetTimeToday() && Saved.abyssweektime != Util.GetWeek())
            (Saved.abyssweektime, Saved.abyssweekcount) = (Util.GetWeek(), 0);
        SavePlayerAbyssInfo();
    }

    /// <summary>Counts a fight, unless the player has left it early. True when it is the best of the day.</summary>
    public bool Record(int damage, bool retreated)
    {
        var isBest = damage > Saved.abyssdamage;
        (Saved.abyssdamage, Saved.abysslastdamage) = (Math.Max(damage, Saved.abyssdamage), damage);
        if (!retreated)
        {
            Saved.abyssdaycount++;
            Saved.abyssweekcount++;
        }
        SavePlayerAbyssInfo();
        return isBest;
    }

    public void SetPlace(int place)
    {
        Saved.abyssidx = place;
        SavePlayerAbyssInfo();
    }

    void SavePlayerAbyssInfo() => World.Preferences.SetDocument(Key, Saved);
}

public static partial class HalvexStruct
{
    /// <summary>The saved abyss, "playerAbyssInfo".</summary>
    public class PlayerAbyssInfo
    {
        public int abyssid;
        public int abyssidx;        // the place on the board; 0 = none
        public int abysslastdamage;
        public int abyssdamage;     // the best of the day
        public int abyssdaycount, abyssweekcount;
        public long abyssdaytime;   // the start of the day
        public long abyssweektime;  // the number of the week
        public string herolist = "", addbuff = "";
    }
}
