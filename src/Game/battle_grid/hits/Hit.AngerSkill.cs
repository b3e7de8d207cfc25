/*
 * Adds to a hit what anger skills have beyond other skills. Damage calls AsAngerSkill once the
 * base strength and bonus are set; it gives buffs, raises both fields and may strike back at the
 * caster. True damage and the share of damage dealt are fetched later, while the final amount is
 * worked out.
 */
using static Halvex.PlayerInfo;

namespace Halvex;

// What only an anger skill adds to a hit.
sealed partial class Hit
{
    void AsAngerSkill()
    {
        battle.Tables.getskillEEnemybufflist(skill.id)?.ForEach(buff => target.AddFightBuff(buff, source: caster));
        if (TargetBuffs.MissSkillAngry >= 1)
            Evade();
        bonus += AngerBonus();
        strength += AngerStrength();

        // Absorb has not run yet, so this sees the shield as it was before the hit.
        if (target.PlayerShield < 1)
            target.AddFightBuff(Plus(CasterBuffs.WithoutShieldAngrySkillAddBuff));
        // The burn is 30 percent of the caster's attack, rounded up: an attack of 101 gives 31.
        if (CasterBuffs.AngerSkillAddBuff >= 1 && CheckRandom(50))
            target.AddFightBuff(BurningBuff, Percent.Up(caster.PlayerATK * 0.3f));
        bonus -= target.PlayerAngryDamageRemit;
        // Measured by the caster's own attack, not by this hit's damage, so a miss doesn't lessen
        // it.
        if (TargetBuffs.AngryAtkBackInt >= 1 && CheckRandom(50))
            target.ReBackIntDamage(Percent.Up(TargetBuffs.AngryAtkBackInt * caster.PlayerATK * 0.01f));
    }

    /// <summary>
    /// These are percentage points, added up and not multiplied. Debuffs count ten each up to the
    /// buff's value: with a value of 25, two give 20 and three give 25.
    /// </summary>
    int AngerBonus() =>
        TargetBuffs.AddAtkPlayerAngrySkillDamage
        + Math.Min(Plus(CasterBuffs.DebuffAddAngryDamage), 10 * target.GetDeduffCount())
        + (CasterBuffs.AtkDamageRandomAdd >= 1 ? Chance.Rules.Range(20, CasterBuffs.AtkDamageRandomAdd) : 0)
        + When(target.CheckHpPercent(50), Plus(CasterBuffs.Hpp50UpAddAngrySkillDamage))
        + When(TargetBuffs.FireIgnorgeDamage > 0, Plus(CasterBuffs.FireTypeAddDamage))
        + When(CasterBuffs.AngrySkillAddDamageWithLostHpp >= 1, Math.Min(target.GetLostHpPercent(), CasterBuffs.AngrySkillAddDamageWithLostHpp))
        + caster.PlayerAngryDamage
        + When(TargetBuffs.CutHpTurn >= 1, CasterBuffs.PoisoningDamage)
        + When(target.PlayerFemela == 0, Plus(CasterBuffs.AngrySkillDamageFemale));

    int AngerStrength()
    {
        // byWounds is used twice below: on the target's lost life, and with its lost percentage on
        // the caster's full life. With 20, half the target's life lost and a caster of 1000, the
        // second part is about 100.
        var (byWounds, byLoss) = (Plus(CasterBuffs.AngrySkillAddLostHppDamage), Plus(CasterBuffs.AngrySkillAddValueWithLostHpp));
        return OfLostLife(byWounds, cap: 60)
            + OfLostLife(byLoss, cap: byLoss)
            + Percent.Up(target.GetLostHpPercent() * 0.01f * 0.01f * byWounds * caster.PlayerHPMax)
            + Percent.Of(target.PlayerHP, Plus(TargetBuffs.AngrySkillAddHpp))
            + When(target.PlayerShield >= 1, Percent.Up(caster.PlayerHP * Plus(CasterBuffs.HaveShieldAngrySkillAddHppValue) * 0.01f));

        // The caster's full life sets the limit, so a huge target can't inflate the hit. If 2000
        // are lost, 20 percent is 400, but a caster of 500 with a cap of 60 adds only 300.
        int OfLostLife(int percent, int cap) =>
            Math.Min(Percent.Of(target.PlayerHPMax - target.PlayerHP, percent), Percent.Of(caster.PlayerHPMax, cap));
    }

    // Neither armour nor a miss takes anything from this.
    int WithTrueDamage(int damage) =>
        damage
        + When(IsAngerSkill, Percent.Of(Plus(CasterBuffs.AngrySkillAtkRealDamage), caster.PlayerATK))
        + When(IsAngerSkill, Percent.Of(Plus(CasterBuffs.AngrySkillDefRealDamage), caster.PlayerDEF));

    /// <summary>A twentieth of all that the caster has dealt, up to so many percent of his life.</summary>
    int ShareOfDamageDealt(int cap) => Math.Min(Percent.Up(caster.PlayerATKValue * 5 * 0.01f), Percent.Up(caster.PlayerHPMax * cap * 0.01f));
}
