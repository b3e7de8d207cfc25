using static Halvex.HalvexTaskManager;

namespace Halvex;

// The enemies: how they come, who is near, and what a death brings about.
public partial class AutoRotation
{
    const int NearSpawn = 6, FarSpawn = 12, FarSpawnsAtOnce = 3, OrbGuide = 46;
    const float HeldBreath = 0.5f;

    public readonly Pool<ArrowEnemyPrefabManager> listenemy;

    readonly List<ArrowEnemyPrefabManager> found = [];
    float enemyreloadtime;
    Vector2? heralded;  // the way of one who is announced

    public Waves Waves { get; private set; } = new(1);
    public int KillEnemy { get; private set; }
    public bool BossIsFalling { get; private set; }

    public int stage => Waves.stage;
    public int finishstage => Waves.finishstage;
    public bool bosscreate => Waves.bosscreate;
    public int bosscount => Waves.bosscount;

    public ArrowEnemyInfo GetArrowEnemyInfo() => Waves.arrowEnemyInfo;

    /// <summary>The number of live enemies.</summary>
    public int HeroActicve()
    {
        var count = 0;
        foreach (var enemy in listenemy)
            count += enemy.IsLive ? 1 : 0;
        return count;
    }

    /// <summary>Lets one appear so many steps from the hero, and never within his range.</summary>
    public void CreateEnemy(int dis)
    {
        if (!Waves.Admits(HeroActicve()))
            return;

        var place = Field.Clamp(HeroPosition + (heralded ?? Chance.Rules.Direction()) * (Math.Max(dis, ArrowRange) + 1) * Field.baseunit);
        heralded = null;
        Waves.CountSpawn();
        var enemy = listenemy.Take();
        enemy.Init(GetArrowEnemyInfo(), bosscreate, place);
        if (bosscreate)
        {
            arrowUIManager.arrowStoneUIManager.Show(enemy.HeroId);
            drama.BossEnters(place);
            UpdateMusic();
        }
    }

    /// <summary>Dust at the edge of the screen shows where the next one will come from.</summary>
    public void HeraldEnemy()
    {
        var way = Chance.Rules.Direction();
        sparks.Approach(HeroPosition, way);
        heralded = way;
    }

    public void UpdateEnemyTarget()
    {
        foreach (var enemy in listenemy)
        {
            if (enemy.IsLive && !finish)
                enemy.OnMove();
        }
    }

    /// <summary>Those that can be struck within so many steps of a place, nearest to the hero first. The next search reuses the list.</summary>
    public List<ArrowEnemyPrefabManager> getBoomEnemy(Vector2 pos, float dis)
    {
        found.Clear();
        foreach (var enemy in listenemy)
        {
            if (enemy.IsTarget && Field.Steps(pos, enemy.Place) <= dis)
                found.Add(enemy);
        }
        found.Sort(static (a, b) => a.HeroDistance.CompareTo(b.HeroDistance));
        return found;
    }

    /// <summary>The field moves slowly until his chest opens, and his men are thrown back.</summary>
    public void BossFalls(ArrowEnemyPrefabManager boss)
    {
        (BossIsFalling, World.Clock.Speed) = (true, HeldBreath);
        foreach (var soldier in listenemy)
        {
            if (soldier.IsTarget)
                soldier.ThrowBack(from: boss.Place);
        }
        drama.BossFalls(boss.Place);
    }

    /// <summary>An enemy has faded away.</summary>
    public void EnemyDeath(ArrowEnemyPrefabManager enemy)
    {
        var hero = Game.gamedata.getPlayerBaseInfo(enemy.HeroId);
        if (enemy.Stats.IsBoss)
            BossDeath();
        CountKill((PlayerGroup)hero.group);
        DropShard(hero.brokenid, hero.quality, enemy.Place);
        if (Waves.IsCleared)
        {
            Waves.Advance();
            PayForStage();
            if (daylight.Follow(stage))
                opening.StampStage();
        }

        enemyExpManager.CreateExp(enemy.Place);
        arrowUIManager.line.Say(OrbGuide);
        DeathAddExp();
        AddLuckStoneValue(enemy.Stats.HeroLuckStoneBase);
        AddLuckValue(enemy.Stats.HeroLuckBase);
    }

    public void UpdateGroundImage()
    {
        daylight.Show(stage);
        arrowPlayerMove.TintStick(grey: stage / 100 % 10 is 1 or 2);
    }

    static void Report(TaskType deed) => Game.Holdings.Report(deed, 1);

    void StartWaves()
    {
        var continues = HalvexGameSettingInfo.stagecontinue;
        Waves = new(continues ? Math.Max(1, Game.Role.maxstageid) : 1);
        KillEnemy = 0;
        enemyreloadtime = 0.5f;
        heralded = null;
        BossIsFalling = false;
        if (!continues)
            enemyExpManager.HideAll();
        UpdateGroundImage();
    }

    void StepEnemies()
    {
        foreach (var enemy in listenemy)
            enemy.Fade();
    }

    // One who fell with the hero is gone before the hero's fall ends: his chest is opened, and then the revive is offered.
    void FadeFallenBosses()
    {
        foreach (var enemy in listenemy)
        {
            if (!enemy.Stats.IsBoss)
                continue;
            enemy.FallIfSlain();
            enemy.Fade();
        }
    }

    void Spawn()
    {
        if (enemyreloadtime > 0)
            return;

        enemyreloadtime = Waves.enemytime(skillbuff.AddEnemyCreateSpeed);
        CreateEnemy(NearSpawn);
        if (HeroActicve() >= Waves.stageenemymax)
            return;
        for (var i = 0; i < FarSpawnsAtOnce; i++)
            CreateEnemy(Math.Max(FarSpawn, Percent.Up(2 * ArrowRange)));
    }

    void BossDeath()
    {
        Report(TaskType.KillBoss);
        Waves.CountBossDeath();
        (BossIsFalling, World.Clock.Speed) = (false, Speed);
        UpdateMusic();
        arrowLottery.Show();
    }

    void CountKill(PlayerGroup faction)
    {
        Report(TaskType.KillEnemy);
        if (faction is >= PlayerGroup.Shu and <= PlayerGroup.Qun)
            Report(TaskType.KillShu + (faction - PlayerGroup.Shu));
        KillEnemy++;
    }
}
