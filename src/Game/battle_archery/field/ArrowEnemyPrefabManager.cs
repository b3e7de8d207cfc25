namespace Halvex;

/// <summary>An enemy of the archery battle: it walks up to the hero and strikes him. A boss also casts spells on his men.</summary>
public partial class ArrowEnemyPrefabManager : FieldPiece
{
    /// <summary>From here on he strikes the hero.</summary>
    public const float Reach = 128;

    const int EnemyPool = 5034, BossPool = 5035;
    const float Radius = 40, BossSize = 1.5f, UnitsPerSpeed = 2;

    // Bound by name from the document in assets/scenes.
    public Body body;
    public EnemyLook look;

    public readonly EnemyStats Stats = new();

    // Seconds of the enemies' own clock, which takes a physics step off in each of their turns.
    float frozen, slow, atkanimaiton, skillcd, oneffecttime;

    int skillpro;

    /// <summary>The hero whose looks and faction it has.</summary>
    public int HeroId { get; private set; }

    /// <summary>0 until it begins to fade, though it may stand frozen without any life; then 1.</summary>
    public int HeroActive { get; private set; } = 1;

    public bool IsLive => HeroActive == 0;
    public bool IsTarget => IsLive && Stats.HeroHp > 0;
    public bool IsFrozen => frozen > 0;
    public bool IsSlow => slow > 0;
    public Vector2 Place => body.Place;
    public float HeroDistance => Field.Steps(Run.HeroPosition, Place);

    public void Init(ArrowEnemyInfo arrowEnemyInfo, bool boss, Vector2 place)
    {
        Stats.Init(arrowEnemyInfo, (ProGroup)Chance.Rules.Range(1, 5), boss);
        frozen = 0;
        slow = 0;
        atkanimaiton = 0;
        oneffecttime = 0;
        skillcd = 5;
        skillpro = boss ? Chance.Rules.Range(1, 5) : 0;

        var size = boss ? BossSize : 1;
        body.PutAt(place);
        HeroActive = 0;
        body.solid = true;
        body.velocity = Vector2.Zero;
        body.radius = Radius * size;

        var hero = Game.gamedata.getPlayerBaseInfo(Game.mainCityManager.LotteryItem(boss ? BossPool : EnemyPool).itemid);
        HeroId = hero.id;
        look.Enter(hero.skin, hero.name, size);
    }

    /// <summary>One turn.</summary>
    public void OnMove()
    {
        CountDown(Clock.StepLength * World.Clock.Scale);
        body.velocity = Vector2.Zero;
        if (IsFrozen)
            return;
        if (Stats.HeroHp <= 0)
        {
            OnDeath();
            return;
        }

        if (Stats.IsBoss && skillcd <= 0)
            UseSkill();
        var way = Run.HeroPosition - Place;
        if (way.LengthSquared() >= Reach * Reach)
            body.velocity = Vector2.Normalize(way) * Stats.HeroSpeed * UnitsPerSpeed * (IsSlow ? 0.5f : 1);
        else if (atkanimaiton <= 0)
            Atk();
    }

    /// <summary>Puts it away.</summary>
    public void OnFinish() => sceneObject.active = false;

    protected override void OnHidden() => HeroActive = 1;

    void CountDown(float seconds)
    {
        (frozen, slow, atkanimaiton, skillcd) = (frozen - seconds, slow - seconds, atkanimaiton - seconds, skillcd - seconds);
        if (oneffecttime > 0 && (oneffecttime -= seconds) <= 0)
            ClearBuff();
    }

    void Atk()
    {
        atkanimaiton = 1;
        look.Strike();
        Run.TowerDamage(this);
        if (Stats.IsBoss)
            Stats.Enrage();
    }

    // The boss is among those in reach, and so gets it twice.
    void UseSkill()
    {
        var (spell, hundreds) = (NextSpell(), Run.stage / 100);
        var (steps, seconds) = (Math.Min(8, hundreds + 3), Math.Min(12, hundreds + 6));
        skillcd = 15;
        foreach (var enemy in Run.getBoomEnemy(Place, steps))
            enemy.ShowEffectUI(spell, seconds);
        ShowEffectUI(spell, seconds);
        Run.drama.BossCasts(Place, steps);
    }

    // A boss of the support kind goes through the spells in strides of two, and ends up between attack and healing.
    ProGroup NextSpell()
    {
        if (Stats.HeroPro != ProGroup.Fuzhu)
            return Stats.HeroPro;
        var spell = Math.Max(1, (skillpro + 1) % 5);
        skillpro = spell + 1;
        return (ProGroup)spell;
    }

    void ShowEffectUI(ProGroup proGroup, float effecttime)
    {
        oneffecttime = effecttime;
        if (Stats.TakeSpell(proGroup) is > 0 and var healed)
            Run.pOPManager.CreateRecoverPOPPrefab(Place, healed);
        look.ShowSpell(proGroup);
    }

    void ClearBuff()
    {
        Stats.ClearBuff();
        look.HideSpell();
    }
}
