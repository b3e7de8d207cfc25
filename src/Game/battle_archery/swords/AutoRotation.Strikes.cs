namespace Halvex;

// The cards that strike at once: rains of swords, blasts, wind and frost. A falling sword only shows where.
public partial class AutoRotation
{
    const float BlastSteps = 3, BlastPause = 0.2f, RainScatter = 32;

    /// <summary>Strikes the nearest enemies, one more than <paramref name="count"/>.</summary>
    public void CardSkillSwordAllEnemy(int damagevalue, int count, int swordid)
    {
        var reach = Math.Min(12, 2 * ArrowRange);
        var targets = getBoomEnemy(HeroPosition, reach);
        for (var i = 0; i <= count && i < targets.Count; i++)
        {
            targets[i].DamageUpdateDamageUI(Heavier(damagevalue), RollsCritical(), pausetime: 2);
            var place = SkillPrefabManager.InFrontOf(targets[i], aside: Chance.Rules.Range(-RainScatter, RainScatter));
            listskilljian.Take().Show(place, swordid, size: count == 0 ? 3.5f : 1.4f);
        }
        drama.OpenZhenFa(reach);
    }

    /// <summary>Swords fall on some enemies, and burst a little later.</summary>
    public void CardSkillBoomAllEnemy(int damagevalue, int count, int sowrdid)
    {
        foreach (var enemy in RandomEnemies(count))
        {
            var sword = DropOn(enemy, damagevalue, sowrdid, out _);
            (sword.Burst, sword.Victim) = ((damagevalue, Overkill: 0), enemy);
        }
    }

    /// <summary>Swords fall on some enemies, and what a kill has left over goes on to those around.</summary>
    public void CardSkillLinkAllEnemy(int damagevalue, int count, int sowrdid)
    {
        foreach (var enemy in RandomEnemies(count))
            DropOn(enemy, damagevalue, sowrdid, out var overkill).Burst = (Percent: null, overkill);
    }

    public void CardSkillPushEnemy(float dis, int damagevalue)
    {
        foreach (var enemy in getBoomEnemy(HeroPosition, dis))
        {
            if (enemy.Stats is { IsBoss: false, HeroPro: not ProGroup.Fangyu })
                enemy.PushDamageUpdateUI((int)Values.Attack(damagevalue), RollsCritical(), dis);
        }
        drama.OpenWind();
    }

    public void FrozenAllEnemy()
    {
        foreach (var enemy in getBoomEnemy(HeroPosition, float.MaxValue))
        {
            enemy.DamageUpdateDamageUI(1, RollsCritical(), pausetime: 2);
            drama.FreezeOne(enemy.Place);
        }
        drama.Freeze();
    }

    /// <summary>A critical hit may burst, and hurt those around its victim.</summary>
    public void BoomEnemy(Vector2 pos, float dis, int damagevalue)
    {
        if (!CheckRandom(passivebuff.BoomChance))
            return;
        drama.Explode(pos, dis);
        foreach (var enemy in getBoomEnemy(pos, dis))
        {
            if (enemy.Place != pos)
                enemy.DamageUpdateDamageUI((int)Values.Attack(damagevalue), RollsCritical(), BlastPause);
        }
    }

    /// <summary>A fallen sword bursts.</summary>
    public void Blast(Vector2 place, int damagevalue)
    {
        drama.Explode(place, BlastSteps);
        foreach (var enemy in getBoomEnemy(place, BlastSteps))
            enemy.DamageUpdateDamageUI(Heavier(damagevalue), RollsCritical(), BlastPause);
    }

    /// <summary>A fallen sword passes on what was left over, from one enemy to the next, until it is spent.</summary>
    public void PassOn(Vector2 place, int overkill)
    {
        drama.Explode(place, BlastSteps);
        foreach (var enemy in getBoomEnemy(place, BlastSteps))
        {
            if (overkill > 0)
                overkill = enemy.DamageUpdateDamageUI(overkill, arrowcrit: false, BlastPause);
        }
    }

    int Heavier(int percent) => (int)(Arrowatk + Values.Attack(percent));

    SkillPrefabManager DropOn(ArrowEnemyPrefabManager enemy, int percent, int swordid, out int overkill)
    {
        overkill = enemy.IsTarget ? enemy.DamageUpdateDamageUI(Heavier(percent), RollsCritical(), pausetime: 1) : 0;
        return listskilljian.Take().Show(SkillPrefabManager.InFrontOf(enemy), swordid, size: 2);
    }

    // The fading ones can be drawn too.
    List<ArrowEnemyPrefabManager> RandomEnemies(int count)
    {
        found.Clear();
        foreach (var enemy in listenemy)
            found.Add(enemy);
        Chance.Rules.Shuffle(found);
        if (found.Count > count)
            found.RemoveRange(count, found.Count - count);
        return found;
    }

    // Nothing in the game calls this.
    /// <summary>With the luck of a chain, strikes so many of those who stand close.</summary>
    public void ReflectEnemy(int count, int damagevalue)
    {
        if (!CheckRandom(passivebuff.Max2ReflectChange))
            return;
        foreach (var enemy in listenemy)
        {
            if (enemy is { IsTarget: true, HeroDistance: <= BlastSteps } && count-- > 0)
                enemy.DamageUpdateDamageUI(Heavier(damagevalue), RollsCritical(), pausetime: 0);
        }
    }
}
