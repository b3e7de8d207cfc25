namespace Halvex;

// The tower is the hero's life and mana.
public partial class AutoRotation
{
    const float SafeAfterRevive = 20, BetweenHeals = 0.5f, FallSeconds = 0.9f, RecentSeconds = 3;

    static readonly int[] BuffsOfAvertedDeath = [10044, 10045];

    /// <summary>Set in the document. The length of a first run hangs on it.</summary>
    public int TowerDef = 1;

    Gauge life = new(0), mana = new(0);
    float adrecovertime, recovertime;

    readonly Queue<(double Time, int Taken)> recentBlows = [];

    public float TowerHp { get => life.Value; set => life.Value = value; }
    public float Mana { get => mana.Value; set => mana.Value = value; }
    public float TowerHpMax => Values.TowerHpMax;
    public float ManaMax => Values.ManaMax;

    /// <summary>What ended the run, so that the player knows what to try next; empty if he gave up.</summary>
    public string Downfall { get; private set; } = "";

    public bool IsInvulnerable => skillbuff.Unmatched > 0 || adrecovertime > 0;

    public int GetHpPercent() => Percent.Up(TowerHp / TowerHpMax * 100);

    public void TowerDamage(ArrowEnemyPrefabManager enemy)
    {
        if (IsInvulnerable)
            return;

        var (taken, reflected) = Values.BlowOf(enemy.Stats.HeroAtk);
        if (reflected > 0)
            enemy.Reflect(reflected);
        enemy.Stats.CutDef(passivebuff.RemitAndDef);

        TowerHp -= taken;
        Remember(taken);
        Player.ShowBlow(taken, from: enemy.Place);
        if (TowerHp > 0)
            return;
        if (Values.skillValueInfos.Saviour is > 0 and var saviour)
            AvertDeath(saviour);
        else
            Fall(from: enemy.Place);
    }

    /// <summary>Heals a share of his whole life.</summary>
    public void Recover(float value) => Heal(Percent.Up(TowerHpMax * value));

    /// <summary>Heals, unless it has just done so.</summary>
    public void RecoverValue(int value)
    {
        if (recovertime > 0)
            return;
        recovertime = BetweenHeals;
        Heal(value);
    }

    void StartTower() => (life, mana, adrecovertime, recovertime, Downfall) = (new(TowerHpMax), new(ManaMax), 0, 0, "");

    void ReviveTower()
    {
        (TowerHp, adrecovertime, Downfall) = (TowerHpMax, SafeAfterRevive, "");
        Player.figure.Rise();
        drama.HeroRises();
    }

    void StepTower()
    {
        adrecovertime -= Clock.StepLength;
        recovertime -= Clock.StepLength;
    }

    void Regenerate(float seconds)
    {
        life.Regenerate(Values.TowerHpReq, TowerHpMax, seconds);
        mana.Regenerate(Values.Manareq, ManaMax, seconds);
    }

    void Heal(int amount)
    {
        life.Add(amount, TowerHpMax);
        if (amount > 0)
            pOPManager.CreateRecoverPOPPrefab(HeroPosition, amount);
    }

    // The field stands still, so that the player sees how it ended before he is asked anything.
    void Fall(Vector2 from)
    {
        (finish, Downfall) = (true, TellDownfall());
        Player.figure.Fall(Field.Direction(from, HeroPosition), FallSeconds);
        drama.HeroFalls();
        After(FallSeconds, FinishGame);
    }

    void Remember(int taken)
    {
        recentBlows.Enqueue((World.Clock.Time, taken));
        while (recentBlows.Peek().Time < World.Clock.Time - RecentSeconds)
            recentBlows.Dequeue();
    }

    string TellDownfall()
    {
        var strikers = getBoomEnemy(HeroPosition, ArrowEnemyPrefabManager.Reach / Field.baseunit);
        var (taken, boss) = (recentBlows.Sum(static blow => blow.Taken) / RecentSeconds, strikers.Find(static enemy => enemy.Stats.IsBoss));
        var who = boss == null ? "" : $"首领{Game.gamedata.getPlayerBaseInfo(boss.HeroId).name}";
        var how = strikers.Count < 2 ? "单挑" : boss == null ? $"{strikers.Count}人围攻" : $"带{strikers.Count - 1}人围攻";
        var heals = boss?.Stats.HeroPro == ProGroup.Fuzhu ? "又会回血" : "";
        var advice = boss == null ? "" : $"\n首领甲厚{heals}：跑着打，带上破甲令。";
        return $"{who}{how}，每秒掉血{Util.GetCountValue((long)taken)}，调息补回{Util.GetCountValue((long)Values.TowerHpReq)}。{advice}";
    }

    // This gives no life back: he must regain it while the buffs last.
    void AvertDeath(int saviour)
    {
        var (card, level) = (Game.gamedata.getArrowSkillCardInfo(saviour), LevelInRun(saviour));
        foreach (var buff in BuffsOfAvertedDeath)
            Values.skillValueInfos.Add(buff, level, card.SecondsAt(level));
        Values.UpdateArrowSkillBuff();
        drama.HeroRises();
    }
}
