/*
 * Works out a harmful hit and takes it from the target's life. Damage first gathers strength and
 * bonus from the skill, both units' buffs and their gear, then turns them into one amount. That
 * amount feeds life stealing and bouncing, shrinks through shields and the cap, is tallied, and
 * goes to TakeLife. The steps share the fields strength, bonus, missed and amount, so their order
 * decides the result.
 */
using static Halvex.PlayerInfo;

namespace Halvex;

// A hit that hurts: a base from attack and defence, a percentage on top, and then whatever stands between it and the target's life.
sealed partial class Hit
{
    /// <summary>
    /// LowestBonus keeps 30 percent of the strength in a hit that isn't critical: 1000 with a bonus
    /// of -90 still gives 300.
    /// </summary>
    const int LeastBase = 20, LowestBonus = -70, LowestAccuracy = 40, GuardRemit = 30, ZhongHui = 112;

    int strength;  // the base
    int bonus;     // percent of the base
    /// <summary>
    /// A miss doesn't end the hit. The later steps still run, and TakeLife is told of it.
    /// </summary>
    bool missed;

    bool IsPhysical => Kind == SkillType.AdDamage;
    bool IsRanged => skill.dismax > 1;

    void Damage()
    {
        if (TargetBuffs.GongjiAddLianshuiCount >= 1 && CasterBuffs.Lianshui >= 1)
            target.AddFightBuff(10401);
        target.GainExperience(5);
        // A fixed amount replaces attack, defence and the random variation; 0 means there is none.
        // The percentages are gathered all the same.
        strength = Fixed != 0 ? Fixed : BaseAmount();
        bonus = SkillBonus() - SkillRemit();
        if (skill.id == LastStand)
        {
            target.AddFightBuff(10197);
            target.AddFightBuff(10197);
        }

        // Both of these may raise the strength, so they must run before WithBonus takes its
        // percentage of it.
        if (IsAngerSkill)
            AsAngerSkill();
        if (IsNormalAttack)
            AsNormalAttack();
        else if (CheckRandom(TargetGear.DefSkillDamageRemit))
            bonus -= GuardRemit;
        bonus += GeneralBonus();
        AsNamedSkill();

        // Read from the inside out: percentages and critical, the accuracy roll, true damage, then
        // the shares of others. True damage comes after the roll so that a miss can't remove it.
        // At least 1 goes on to the shields, even after a miss.
        amount = Math.Max(1, Shared(WithTrueDamage(Aimed(WithBonus()))));
        // An enemy that held its place starts to march once struck, since Marching lets only
        // enemies in this mode advance.
        target.PlayerMoveMode = Approaches;
        // Stealing and bouncing use the amount before shields and cap; run after Absorb, they
        // would shrink with it.
        StealLife();
        Bounce();
        Absorb();
        Cap();
        Tally();
        target.TakeLife(amount, critical != null, missed);
    }

    int BaseAmount()
    {
        var (attack, defence) = IsPhysical ? (caster.PlayerATK, target.PlayerDEF) : (caster.PlayerSkillAtk, target.PlayerSkillDef);
        var flat = skill.id == Sacrifice ? Percent.Up(caster.PlayerHPMax * 0.15f) : skill.damage;
        // Ignored defence is taken from the percentage, not from the defence itself: 20 percent
        // more defence and 50 ignored give a factor of 0.7.
        var (force, armour) = (1 + attackPercent * 0.01f, 1 + (defencePercent - caster.PlayerIgnoreDef) * 0.01f);
        var raw = skill.damagevalue * (force * attack + flat - armour * defence);
        // When defence outweighs attack the base is still 20, which varies from 19 to 21.
        return Percent.Varied(Math.Max(Percent.Up(raw) + LeastBase, LeastBase));
    }

    /// <summary>
    /// The caster's side of the percentage, as a plain sum. Where a roll stands behind other
    /// conditions, no random number is drawn unless they hold.
    /// </summary>
    int SkillBonus() =>
        (IsPhysical ? CasterBuffs.ADamage : CasterBuffs.APDamage)
        + When(CasterBuffs.LuanJinTuo >= 1, Plus(TargetBuffs.YaoSan))
        + When(CasterBuffs.ThreeMaleDamage >= 1 && caster.ThreeMaleDamage(), CasterBuffs.ThreeMaleDamage)
        + CasterGear.SkillDamageAdd
        + When(IsArea, CasterGear.AOESkillDamageAdd + (IsPhysical ? CasterBuffs.AoeADDamage : CasterBuffs.AoeAPDamage))
        + (caster.CheckAngryType() ? caster.GetAngryDamage() : 0)
        + When(target.CheckHpPercent(80), Plus(CasterGear.HPLimitDamageAdd))
        + When(CasterGear.SkillExtraDamageAdd >= 1 && !IsNormalAttack && CheckRandom(30), CasterGear.SkillExtraDamageAdd)
        + When(IsRanged && caster.CheckLinkXuHuangLive(), Plus(CasterBuffs.LinkXunHunagDisSkillRemit));

    /// <summary>
    /// Points taken from the bonus: 30 against 45 leaves -15. The lower limit waits for WithBonus,
    /// so later bonuses can still make up for it.
    /// </summary>
    int SkillRemit() =>
        (IsPhysical ? TargetBuffs.ADDamageRemit : TargetBuffs.APDamageRemit)
        + When(IsArea, TargetBuffs.AOESkillDamageRemit + TargetBuffs.DisSkillDamageRemit)
        + When(target.CheckHpPercent(100), TargetGear.FullHpDamageRemit)
        + (TargetBuffs.DebuffCutDamage * caster.GetDeduffCount() is > 0 and var cut ? Math.Max(24, cut) : 0)
        + When(IsRanged, TargetBuffs.DisSkillDamageRemit)
        + When(IsRanged && target.CheckLinkZhangHeLive(), Plus(TargetBuffs.LinkZhangDisDamageRemit));

    void AsNormalAttack()
    {
        bonus += TargetBuffs.AtkDamage;
        caster.AddAtkCount();
        if (TargetBuffs.ATKAddAngerValue >= 1)
            target.ChangeAnger(TargetBuffs.ATKAddAngerValue);
        strength += Percent.Up(target.PlayerHPMax * Plus(CasterBuffs.AtkDamageAddHpp) * 0.01f);
        // An answer gets no answer, or two such units could strike back at each other without end.
        if (!IsAnswer && TargetGear.DefDamage >= 1)
            Answer(target.PlayerAtkSkillId, Percent.Of(target.PlayerDEF, TargetGear.DefDamage));

        bonus += TargetBuffs.AddAtkPlayerNormalAtkDamage;
        if (CheckRandom(TargetGear.DefAtkDamageRemit))
            bonus -= GuardRemit;
        // Here the gear's value only switches the blow on, which then has the full attack. In the
        // next two it is also the percentage.
        FollowUp(CasterGear.FinishAtkAddRegularATK, chance: 50, caster.PlayerATK);
        FollowUp(CasterGear.ActiveRegularAtk, chance: 30, Percent.Up(CasterGear.ActiveRegularAtk * caster.PlayerATK * 0.01f));
        FollowUp(CasterGear.ActiveRegularInt, chance: 30, Percent.Up(CasterGear.ActiveRegularInt * caster.PlayerSkillAtk * 0.01f));
        // Last, so that it also wipes the strength added above.
        if (TargetBuffs.MissNormalAtk >= 1)
            Evade();
    }

    void FollowUp(int total, int chance, int attack)
    {
        // Without the gear it leaves before the roll and uses up no random number.
        if (total < 1 || !CheckRandom(chance))
            return;
        // A blow of its own, outside this hit's strength, bonus and accuracy roll.
        target.RegularDamage(attack);
        Show(SkillName.反击, by: caster, on: target);
    }

    /// <summary>
    /// Clears only the strength gathered so far. What is added afterwards, such as true damage,
    /// still counts.
    /// </summary>
    void Evade() => (strength, missed) = (0, true);

    /// <summary>
    /// The life bonus fades with the target's life: a buff of 40 gives 40 at full life and 15 at
    /// half.
    /// </summary>
    int GeneralBonus() =>
        When(IsArea, Plus(CasterGear.AOESkillDamageAdd))
        + Plus(caster.PlayerDamageAdd)
        - When(target.PlayerFemela == 1 && caster.PlayerFemela == 0, Plus(TargetBuffs.FemaleVsMaleRemit))
        + When(IsAngerSkill && CasterBuffs.HppAddDamamge >= 1, Plus(CasterBuffs.HppAddDamamge + target.GetHpPercent() / 2 - 50))
        - Plus(target.PlayerDamageRemit)
        - When(target.CheckLinkZhaoDamageRemit(), TargetBuffs.LinkZhaoDamageRemit);

    void AsNamedSkill()
    {
        if (skill.id == Stratagem && !target.CheckHpPercent(60))
            FollowWith(RootOut);
        if (skill.id == MarchNorth && CheckRandom(50))
            FollowWith(MarchAgain);
        // Everything below belongs to TwelvePlans alone; other named skills have to be handled
        // above.
        if (skill.id != TwelvePlans)
            return;
        // Adds 5 to 30 points, as the upper end is excluded.
        bonus += Chance.Rules.Range(5, 31);
        if (TargetBuffs.MissSkillAngry >= 1)
            Evade();
    }

    int WithBonus()
    {
        // Tally comes later, so this healing doesn't yet count the present hit.
        if (IsAngerSkill && CasterBuffs.AngrySkillCuredTotalDanamge >= 1)
            caster.AddAtkHp(caster.GetValueHpPercent(ShareOfDamageDealt(CasterBuffs.AngrySkillCuredTotalDanamge)));
        // A critical hit enlarges the added part, not the strength: 200 with a bonus of 50 makes
        // 300, and with a factor of 150 it makes 350.
        var damage = strength + Percent.Bonus(strength, Math.Max(bonus, LowestBonus), critical);
        if (critical != null)
        {
            caster.TecCount();
            damage += When(IsAngerSkill, ShareOfDamageDealt(Plus(CasterBuffs.AngrySkillAddTotalDanamge)));
        }

        if (skill.id == Sacrifice)
        {
            target.AddFightBuff(10194);
            caster.AddFightBuff(10196);
        }
        // With a fixed amount the sum above is dropped and Fixed returned as it is, plus a burn of
        // half of it, rounded up: 75 burns for 38.
        if (skill.id != FireShips || Fixed == 0)
            return damage;
        target.AddFightBuff(BurningBuff, Percent.Up(Fixed * 0.5f));
        return Fixed;
    }

    int Aimed(int damage)
    {
        // An accuracy of 90 against a miss of 70 would leave 20, but 40 is rolled.
        if (!CheckRandom(Math.Max(accuracy - target.PlayerMiss, LowestAccuracy)))
            (damage, missed) = (0, true);
        // After the roll, so a miss passes 0 to the healing.
        if (skill.id == EyeForAnEye)
            caster.AddAtkHp(damage, cap: 40, critical != null);
        return damage;
    }

    // The partner's share is taken off; the neighbours' comes on top.
    int Shared(int damage)
    {
        var rest = target.SplitDamage(damage, critical != null);
        target.SplitTeamDamage(rest, critical != null);
        return rest;
    }

    void StealLife()
    {
        if (CasterBuffs.AtkAddHp >= 1)
            caster.AddAtkHp(Percent.Bonus(amount, CasterBuffs.AtkAddHp));
        if (CasterBuffs.LinkZhonghuiAtkHp >= 1 && caster.CheckHeroLive(ZhongHui))
            caster.AddAtkHp(Percent.Bonus(amount, CasterBuffs.LinkZhonghuiAtkHp));
    }

    void Bounce()
    {
        if (!IsAnswer && TargetBuffs.BounceDamage >= 1)
            Answer((int)SkillName.攻击, Percent.Bonus(amount, TargetBuffs.BounceDamage));
        if (!IsAnswer && IsAngerSkill && TargetBuffs.BounceAngrySkillDamage >= 1)
            Answer((int)SkillName.攻击, Percent.Bonus(amount, TargetBuffs.BounceAngrySkillDamage));
    }

    void Absorb()
    {
        // The ordinary shield takes only what it holds: 300 against 500 lets 200 through.
        // PlayerResShield then stops all the rest, even if it is smaller: 50 left still turn 200
        // into 0.
        var absorbed = Math.Min(amount, Plus(target.PlayerShield));
        target.PlayerShield -= absorbed;
        amount -= absorbed;
        if (target.PlayerResShield >= 1)
            (target.PlayerResShield, amount) = (Plus(target.PlayerResShield - amount), 0);
    }

    void Cap()
    {
        if (TargetBuffs.DamageLimitHp < 1 || target.GetValueHpPercent(amount) < TargetBuffs.DamageLimitHp)
            return;
        // A limit of 30 on a full life of 2000 leaves 600. Since Absorb ran before, only what
        // passed the shields is measured.
        amount = Percent.Of(TargetBuffs.DamageLimitHp, target.PlayerHPMax);
        target.DamageLimitHpTurn();
    }

    void Tally()
    {
        caster.CountDamage(amount);
        // A running total over anger skills. The buff below uses up only part of it, so the rest
        // counts towards the next one, and a hit gives at most one.
        caster.PlayerAngryATKValue += When(IsAngerSkill, amount);
        if (CasterBuffs.Angry12HPPDamageAddBuff >= 1 && target.GetValueHpPercent(caster.PlayerAngryATKValue) >= 12)
        {
            caster.AddFightBuff(CasterBuffs.Angry12HPPDamageAddBuff);
            caster.PlayerAngryATKValue -= Percent.Up(caster.PlayerHPMax * 0.12f);
        }
        target.PlayerDefValue += amount;
        battle.EnmeyDefDamage += When(target.IsEnemy, amount);
    }
}
