using static Halvex.HalvexTaskManager;

namespace Halvex;

/// <summary>The account values: money, stamina, experience, boosts and counters. Each mirrors one preference key.</summary>
public class HXDataRole(Holdings holdings)
{
    public const int TopLevel = 120;

    const int SecondsPerPower = 300, FirstVipLevel = 501;

    public int accountid;               // 0 = none yet
    public int powercount;              // stamina purchases on the day that starts at powerbuytime
    public long powerbuytime;
    public int powermax = 120;          // stamina regenerates up to here; rewards go beyond
    public int maxstageid, icon, exp, level;
    public string nickname = "";
    public int silver, gold, diamond;
    public long viptime, moneyTime, eXPTime;    // when the rank of honour and the two boosts run out
    public long powerTime;              // stamina has been regenerated up to this time
    public int lotteryHero, lotteryHeroTotal, lotteryExtraHeroTotal, lotteryEquip, lotteryAD, lotteryStage;
    public int continuefight, autobuypower;     // 1 = on
    public string clientuuid = "";      // names the last cloud save
    public int roulettepoint, rouletteturn;

    int storedPower;

    // The latest, and whether its term has run out. That is not saved: the clock may be wrong.
    int rank;
    bool hasLapsed;

    /// <summary>The rank of honour, a row of the table "vip"; 0 = none.</summary>
    public int viplevel
    {
        get => hasLapsed ? 0 : rank;
        set => (rank, hasLapsed) = (value, false);
    }

    /// <summary>Stamina. Reading it regenerates it.</summary>
    public int power
    {
        get => RegeneratePower();
        set => storedPower = value;
    }

    /// <summary>What his rank of honour is worth to him; a commoner has a row too.</summary>
    public VipInfo vipInfo => holdings.gamedata.getVipInfo(viplevel);

    public void Init()
    {
        VisitValues(new KeyedValues(loading: true));
        silver = Math.Max(0, silver);
        level = Math.Max(1, level);

        hasLapsed = viptime < Util.GetTimeStampSecond();
        if (rank == 1)
            rank = FirstVipLevel;

        Save();
    }

    public void LapseRank() => hasLapsed = true;

    public void Save()
    {
        RegeneratePower();
        VisitValues(new KeyedValues(loading: false));
    }

    // Amounts may be negative. Nothing here refreshes a display.
    public void AddSilver(int n) => Add("Silver", ref silver, n);
    public void AddGold(int n) => Add("Gold", ref gold, n);
    public void AddDiamond(int n) => Add("Diamond", ref diamond, n);
    public void AddLotteryHero(int n) => Add("LotteryHeroTotal", ref lotteryHeroTotal, n);

    /// <summary>Sets the counter; it does not add.</summary>
    public void AddLotteryExtraHero(int n) => World.Preferences.SetInt("lotteryExtraHeroTotal", lotteryExtraHeroTotal = n);

    // The wheel keeps the best of all runs.
    public void AddRoulettePoint(int n) => World.Preferences.SetInt("roulettepoint", roulettepoint = Math.Max(roulettepoint, n));
    public void SetRouletteTurn(int n) => World.Preferences.SetInt("rouletteturn", rouletteturn = Math.Max(rouletteturn, n));

    public void AddVIP(int days)
    {
        // A new term does not begin with the old rank.
        if (hasLapsed)
            World.Preferences.SetInt("Viplevel", viplevel = 0);
        Extend("VIPTime", ref viptime, (long)days * Util.Day);
    }

    public void AddMoneyTime(int minutes) => Extend("MoneyTime", ref moneyTime, (long)minutes * Util.Minute);
    public void AddEXPTime(int minutes) => Extend("EXPTime", ref eXPTime, (long)minutes * Util.Minute);

    public void AddPower(int n)
    {
        storedPower = int.CreateSaturating((long)power + n);
        SavePower();
    }

    public void AddExp(int n)
    {
        if (level >= TopLevel)
            return;
        Add("Exp", ref exp, n);
        FindLevel();
    }

    /// <summary>The level follows from the experience, of which the last one holds no more than it needs.</summary>
    public void FindLevel()
    {
        var levels = holdings.gamedata.Levels;
        World.Preferences.SetInt("Level", level = levels.LevelOf(exp, MainUIManager.ExpType.Lead));
        if (level >= TopLevel)
            World.Preferences.SetInt("Exp", exp = levels.RowOf(level).leadtotal);
        holdings.Report(TaskType.LeaderLv, level);
    }

    /// <summary>0 for what is no number.</summary>
    public static long LongParse(string text) => long.TryParse(text, out var number) ? number : 0;

    public bool CheckDiamond(int n) => diamond >= n;

    public bool ConsumeSliver(int n) => Spend("Silver", ref silver, n);
    public bool ConsumeGold(int n) => Spend("Gold", ref gold, n);
    public bool ConsumeDiamond(int n) => Spend("Diamond", ref diamond, n);

    public bool ConsumePower(int n)
    {
        if (power < n)
            return false;
        holdings.Report(TaskType.AllPower, n);
        AddPower(-n);
        return true;
    }

    /// <summary>Gives back what was taken for something that has not begun. It is not spent, so it counts for no task either.</summary>
    public void ReturnPower(int n)
    {
        holdings.Report(TaskType.AllPower, -n);
        AddPower(n);
    }

    void VisitValues(KeyedValues values)
    {
        values.Int("LotteryEquip", ref lotteryEquip);
        values.Int("LotteryHero", ref lotteryHero);
        values.Int("Silver", ref silver);
        values.Int("Gold", ref gold);
        values.Int("Diamond", ref diamond);
        values.Int("Icon", ref icon);
        values.Int("Power", ref storedPower);
        values.Text("Nickname", ref nickname);
        values.Time("PowerTime", ref powerTime);
        values.Time("MoneyTime", ref moneyTime);
        values.Time("EXPTime", ref eXPTime);
        values.Time("VIPTime", ref viptime);
        values.Time("powerbuytime", ref powerbuytime);
        values.Int("Accountid", ref accountid);
        values.Int("Exp", ref exp);
        values.Int("Level", ref level);
        values.Int("LotteryAD", ref lotteryAD);
        values.Int("Viplevel", ref rank);
        values.Int("LotteryStage", ref lotteryStage);
        values.Int("LotteryHeroTotal", ref lotteryHeroTotal);
        values.Int("continuefight", ref continuefight);
        values.Int("autobuypower", ref autobuypower);
        values.Int("powercount", ref powercount);
        values.Int("lotteryExtraHeroTotal", ref lotteryExtraHeroTotal);
        values.Text("ClientUUID", ref clientuuid);
        values.Int("maxstageid", ref maxstageid);
        values.Int("roulettepoint", ref roulettepoint);
        values.Int("rouletteturn", ref rouletteturn);
    }

    int RegeneratePower()
    {
        var now = Util.GetTimeStampSecond();
        if (powerTime >= now)
            return storedPower;

        if (storedPower < powermax)
        {
            var periods = (now - powerTime) / SecondsPerPower;
            powerTime += periods * SecondsPerPower;
            storedPower = (int)Math.Min(storedPower + periods, powermax);
            SavePower();
        }
        else
        {
            // Not worth saving: the top bar would have the whole game written to disk every second.
            powerTime = now;
        }
        return storedPower;
    }

    // Always both: either alone would lose what a wait has earned, or earn it twice.
    void SavePower()
    {
        World.Preferences.SetString("PowerTime", $"{powerTime}");
        World.Preferences.SetInt("Power", storedPower);
    }

    void Add(string key, ref int value, long amount) => World.Preferences.SetInt(key, value = int.CreateSaturating(value + amount));

    void Extend(string key, ref long end, long seconds)
    {
        end = Math.Max(end, Util.GetTimeStampSecond()) + seconds;
        World.Preferences.SetString(key, $"{end}");
    }

    bool Spend(string key, ref int balance, long price)
    {
        if (balance < price)
            return false;
        Add(key, ref balance, -price);
        return true;
    }

    /// <summary>Moves values from their keys or to them, so that one list of keys serves both ways.</summary>
    readonly struct KeyedValues(bool loading)
    {
        public void Int(string key, ref int value)
        {
            if (loading)
                value = World.Preferences.GetInt(key, 0);
            else
                World.Preferences.SetInt(key, value);
        }

        public void Text(string key, ref string value)
        {
            if (loading)
                value = World.Preferences.GetString(key);
            else
                World.Preferences.SetString(key, value);
        }

        public void Time(string key, ref long value)
        {
            var text = $"{value}";
            Text(key, ref text);
            value = LongParse(text);
        }
    }

    // Nothing in the game calls these.

    public void AddLotteryEquip(int n) => Add("LotteryEquip", ref lotteryEquip, n);
    public bool CheckSliver(int n) => silver >= n;
    public bool CheckGold(int n) => gold >= n;
}
