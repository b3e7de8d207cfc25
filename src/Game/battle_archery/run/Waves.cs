namespace Halvex;

/// <summary>The stages of one run: how strong the enemies are, how many come, and when it is the boss.</summary>
public sealed class Waves
{
    const int FirstBoss = 50, StagesBetweenBosses = 25;

    public readonly int finishstage;    // where the run began

    public Waves(int firstStage)
    {
        finishstage = firstStage;
        Enter(firstStage, mostEnemies: 200);
    }

    public int stage { get; private set; }

    /// <summary>The spawns of this stage.</summary>
    public int stagemax => Math.Max(5, (int)(0.3f * stage));

    /// <summary>Those that are left. They go on below 0, until a death ends the stage.</summary>
    public int remainenemy { get; private set; }

    public int stageenemymax { get; private set; }
    public bool bosscreate { get; private set; }
    public int bosscount { get; private set; }
    public ArrowEnemyInfo arrowEnemyInfo { get; private set; }

    public bool IsCleared => remainenemy <= 0 && !bosscreate;

    /// <summary>An ordinary enemy of a stage.</summary>
    public static ArrowEnemyInfo EnemyOf(int stage)
    {
        var steepness = stage > 100 ? stage / 400f + 1 : 1;
        var attack = (int)(steepness * (stage / 80f + 1) * stage) + 60;
        return new()
        {
            level = stage,
            speed = 128,
            atk = attack,
            hp = 2 * (int)(steepness * (0.25f * stage + 1) * stage) + 200,
            def = 2 * (int)(steepness * 0.3f * attack) + 30,
            luckvalue = Math.Max(stage / 10, 1),
            luckstonevalue = Math.Max(stage / 5, 2),
        };
    }

    /// <summary>Seconds between spawns, when they come so many per cent faster.</summary>
    public float enemytime(int haste) => Math.Max(0.5f, (1 - 0.05f * stage) / (1 + haste / 100f));

    /// <summary>There is room for one more than the cap.</summary>
    public bool Admits(int alive) => alive <= stageenemymax && !bosscreate;

    /// <summary>The last one of a boss's stage is the boss.</summary>
    public void CountSpawn() => bosscreate = --remainenemy == 0 && stage >= FirstBoss && stage % StagesBetweenBosses == 0;

    public void CountBossDeath() => (bosscreate, bosscount) = (false, bosscount + stage / FirstBoss);

    public void Advance() => Enter(stage + 1, mostEnemies: 50);

    void Enter(int next, int mostEnemies)
    {
        (stage, arrowEnemyInfo) = (next, EnemyOf(next));
        remainenemy = stagemax;
        stageenemymax = Math.Min(mostEnemies, stage + 5);
    }
}
