namespace Halvex;

// The swords that fly by themselves at the nearest enemy.
public partial class AutoRotation
{
    const int FrostCard = 21004;
    const float ChainOvershoot = 200, ShotSize = 1.7f;

    public readonly Pool<ArrowPrefabManager> listarrow;
    public readonly Pool<ArrowPrefabManager> listautoarrow;     // the link swords
    public readonly Pool<SkillPrefabManager> listskilljian;

    int frozenidx;  // shots until the next one of frost

    public SwordQueue queue { get; private set; } = new(0);

    public void AddJianCount(int swordid) => queue.PutToRest(swordid, Values.Arrowspeed);

    public void UpdateJianzhenPos() => arrowPlayerMove.UpdateJianzhenPos(passivebuff.SwordArray);

    public bool CheckOneKillRandom() => CheckRandom(skillbuff.OneHitKill);

    /// <summary>Where a link sword goes next.</summary>
    public ArrowEnemyPrefabManager? HighestEnemy()
    {
        ArrowEnemyPrefabManager? highest = null;
        foreach (var enemy in listenemy)
        {
            if (highest == null || enemy.Place.Y > highest.Place.Y)
                highest = enemy;
        }
        return highest;
    }

    void StartSwords(int limitBreaks)
    {
        queue = new(SwordQueue.CountFor(Game.Role.viplevel, limitBreaks, most: Player.JianProfab.Length));
        frozenidx = 0;
    }

    void PutSwordsAway()
    {
        arrowPlayerMove.DropSwords();
        listarrow.HideAll();
        listautoarrow.HideAll();
        listskilljian.HideAll();
    }

    void StepSwords()
    {
        queue.ShortenRests();
        arrowPlayerMove.SwingSwords();
        foreach (var sword in listarrow)
            sword.Steer();
        foreach (var sword in listautoarrow)
            sword.Steer();
        foreach (var sword in listskilljian)
            sword.Step();
    }

    void Fire()
    {
        if (NearestInRange() is not { } target)
            return;
        if (queue.TryTake(out var swordid))
            CreateArrow(HeroPosition, target, swordid).AddRemainCount = true;
        else if (skillbuff.UseSword >= 1)
            FireFromGround(target);
    }

    void FireFromGround(ArrowEnemyPrefabManager target)
    {
        foreach (var sword in listskilljian)
        {
            if (!sword.Lies)
                continue;
            CreateArrow(sword.Place, target, swordid: 0);
            sword.Close();
            return;
        }
    }

    ArrowEnemyPrefabManager? NearestInRange()
    {
        var (nearest, least) = (default(ArrowEnemyPrefabManager), ArrowRange);
        foreach (var enemy in listenemy)
        {
            if (enemy.IsTarget && enemy.HeroDistance is var steps && steps <= least)
                (nearest, least) = (enemy, steps);
        }
        return nearest;
    }

    // It flies to where the enemy is now, and does not follow him.
    ArrowPrefabManager CreateArrow(Vector2 startPosition, ArrowEnemyPrefabManager arrowEnemyPrefab, int swordid)
    {
        var seconds = Values.FlightSeconds(arrowEnemyPrefab.HeroDistance, atLeast: 0.2f);
        var sword = listarrow.Take().Launch(startPosition, swordid, Values.ShotOver(arrowEnemyPrefab.HeroDistance), seconds);
        sword.Icon.UpdateUI(swordid, ShotSize);
        sword.ArrowCrit = RollsCritical();
        if (passivebuff.EveryFrozenSpace >= 1 && --frozenidx < 0)
            AddFrost(sword);
        sword.ArrowDamage = Percent.Up(sword.ArrowDamage / 100f * Chance.Rules.Range(95, 106));

        var chains = CheckRandom(passivebuff.Max2ReflectChange);
        (sword.type, sword.ArrowCount) = chains ? (SwordMode.Chaining, getReflectCount()) : (SwordMode.Single, 0);
        sword.FlyTo(arrowEnemyPrefab.Place + Field.Direction(startPosition, arrowEnemyPrefab.Place) * (chains ? ChainOvershoot : 0), seconds);
        Hear(Chance.Looks.OneOf(Game.Menu.arrowManager.soundeffect), arrowEnemyPrefab.Place, gap: 0.1f);
        return sword;
    }

    void AddFrost(ArrowPrefabManager sword)
    {
        frozenidx = passivebuff.EveryFrozenSpace;
        sword.ArrowDamage = Percent.Up(sword.ArrowDamage / 100f * passivebuff.FrozenDamace);
        sword.ArrowFrozen = Game.gamedata.getArrowSkillCardInfo(FrostCard).SecondsAt(LevelInRun(FrostCard));
        sword.Icon.UpdateUI(SwordLook.Frost, 1.25f * ShotSize);
    }

    bool RollsCritical() => CheckRandom(Values.ArrowCrit);

    int getReflectCount()
    {
        var count = 0;
        for (var roll = 0; roll < passivebuff.ReflectCount; roll++)
            count += CheckRandom(passivebuff.Max2ReflectChange) ? 1 : 0;
        return count;
    }
}
