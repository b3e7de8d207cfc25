namespace Halvex;

// How it is hurt, and how it dies.
public partial class ArrowEnemyPrefabManager
{
    public const float FadeSeconds = 0.5f;

    const float HealShare = 0.04f, Blast = 400;

    float fading;

    /// <summary>A sword has touched it.</summary>
    public void DamageUpdateUI(ArrowPrefabManager arrowPrefab)
    {
        var passive = Run.passivebuff;
        var damage = Run.Values.SwordHit(arrowPrefab.ArrowDamage, Stats.HeroDef, arrowPrefab.ArrowCrit);
        if (arrowPrefab.ArrowCrit)
            Run.BoomEnemy(Place, passive.BoomDis, passive.BoomDamage);
        var healing = damage;
        if (!Stats.IsBoss && Run.CheckOneKillRandom())
        {
            Log.Info("CheckOneKillRandom");

            // Only the life that the blow had left nourishes him.
            healing = Math.Max(0, Stats.HeroHp - damage);
            damage = Math.Max(damage, Stats.HeroHp);
            Run.drama.CutDown(Place);
        }
        if (AutoRotation.CheckRandom(passive.AtkAddHp))
            Run.RecoverValue((int)(HealShare * healing));
        if (arrowPrefab.ArrowFrozen > 0)
            slow = arrowPrefab.ArrowFrozen;
        Suffer(damage, arrowPrefab.ArrowCrit);
    }

    /// <summary>A card strikes it, and it stands still for so long.</summary>
    /// <returns>What is left over of a deadly blow; otherwise its life, below 0.</returns>
    public int DamageUpdateDamageUI(int damagevalue, bool arrowcrit, float pausetime)
    {
        if (pausetime > 0)
            (frozen, body.velocity) = (pausetime, Vector2.Zero);
        Suffer(Run.Values.CardHit(damagevalue, Stats.HeroDef, arrowcrit), arrowcrit);
        return -Stats.HeroHp;
    }

    /// <summary>The wind carries it as far again from the hero, and so many steps more.</summary>
    public void PushDamageUpdateUI(int damagevalue, bool arrowcrit, float dis)
    {
        var way = Field.Direction(Run.HeroPosition, Place) * (HeroDistance + dis) * Field.baseunit;
        DamageUpdateDamageUI(damagevalue, arrowcrit, pausetime: 0.5f);
        Carry(way);
    }

    /// <summary>A blast carries it off, the farther the nearer it stood.</summary>
    public void ThrowBack(Vector2 from) => Carry(Field.Direction(from, Place) * Blast / (1 + Field.Steps(from, Place) / 4));

    public void Reflect(int losthp) => Suffer(losthp, critical: false);

    /// <summary>One who stands frozen without any life falls at once.</summary>
    public void FallIfSlain()
    {
        if (!IsLive || Stats.HeroHp > 0)
            return;
        frozen = 0;
        OnDeath();
    }

    /// <summary>One physics step. A death counts when nothing is left of the dead.</summary>
    public void Fade()
    {
        if (IsLive || (fading -= Clock.StepLength) > 0)
            return;
        sceneObject.active = false;
        Run.EnemyDeath(this);
    }

    void Carry(Vector2 way)
    {
        body.PutAt(Field.Clamp(Place + way));
        look.Blow(way);
    }

    void Suffer(int damage, bool critical)
    {
        Stats.HeroHp -= damage;
        look.Hit(Math.Min(damage, Stats.HeroHpMax), critical);
        if (Stats.HeroHp <= 0)
            OnDeath();
    }

    // A frozen one falls only when it thaws.
    void OnDeath()
    {
        ClearBuff();
        (body.velocity, body.solid) = (Vector2.Zero, false);
        if (IsFrozen)
            return;
        (HeroActive, fading) = (1, FadeSeconds);
        look.Fall();
        if (Stats.IsBoss)
            Run.BossFalls(this);
    }
}
