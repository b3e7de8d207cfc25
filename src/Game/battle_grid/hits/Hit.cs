using static Halvex.PlayerInfo;

namespace Halvex;

/// <summary>
/// One skill landing on one unit, with all that it sets off. Totals are read anew at each step, for a step may hand out buffs.
/// Several are read from the unit that one wouldn't expect, or with the other sign: the tables are written for that.
/// </summary>
sealed partial class Hit(Battle battle, Skill skill, PlayerInfo caster, PlayerInfo target)
{
    // Skills with rules of their own.
    const int SevenCharges = 97, ChargeBack = 118, EyeForAnEye = 120, Sacrifice = 125, LastStand = 126, FireShips = 127;
    const int TwelvePlans = 144, MarchNorth = 148, MarchAgain = 192, Stratagem = 160, RootOut = 193;

    int attackPercent, defencePercent, accuracy;
    int? critical;  // by how many percent the bonus counts
    int amount;     // dealt or healed
    bool killCounted;

    /// <summary>Takes the place of what attack and defence would give, and is never critical. 0 is none.</summary>
    public int Fixed { get; init; }

    /// <summary>A counter, a bounce or a rebound. It draws none of the three.</summary>
    public bool IsAnswer { get; init; }

    FightBuffAddInfo CasterBuffs => caster.fightbuffAddInfo;
    FightBuffAddInfo TargetBuffs => target.fightbuffAddInfo;
    EquipBuffAddInfo CasterGear => caster.equipbuffAddInfo;
    EquipBuffAddInfo TargetGear => target.equipbuffAddInfo;

    SkillType Kind => (SkillType)skill.damagetype;
    bool IsNormalAttack => skill.id == caster.PlayerAtkSkillId;
    bool IsAngerSkill => skill.angryskill == 1;
    bool IsArea => skill.place >= 2;

    public void Land()
    {
        if (target.PlayerHP < 1)
            return;
        target.AtkPlayerId = caster.PlayerId;
        if (Kind == SkillType.Frozen)
            Freeze();
        (attackPercent, defencePercent) = (AttackPercent(), DefencePercent());
        accuracy = 100 + caster.PlayerHit + When(IsAngerSkill, CasterBuffs.AngrySkillAddHit);
        target.DefAngryAdd();
        RollCritical();

        if (Kind is SkillType.APDamage or SkillType.AdDamage)
            Damage();
        else if (Kind == SkillType.Cure)
            Heal();

        Rebound();
        target.BoundLife();
        if (skill.id == SevenCharges && target.PlayerHP > 0)
            FollowWith(ChargeBack);
        CountKill();
        target.AddFightBuff(skill.buff1);
        target.AddFightBuff(skill.buff2);
        HealWeakest();
    }

    /// <summary>A total counts only where its condition holds.</summary>
    static int When(bool condition, int value) => condition ? value : 0;

    /// <summary>A total that never counts against its holder.</summary>
    static int Plus(int value) => Math.Max(0, value);

    void Freeze()
    {
        if (CheckRandom(skill.random - TargetBuffs.DebuffDefence) && TargetBuffs.DefControl == 0)
            target.Freeze();
    }

    int AttackPercent() =>
        (caster.CheckHpPercent(80) ? CasterGear.HPLimitAtkDefAdd + CasterGear.HP80UpAtkAdd : CasterGear.HP80DownAddAtk)
        - CasterGear.ADDamageRemit
        + When(caster.CheckHpPercent(100), CasterGear.FullHpAddAtk)
        + Plus(CasterGear.MoveAdd3AtkDefAdd) * caster.GetMoveDistance()
        + When(!caster.CheckHpPercent(50), CasterGear.HP50UpAddDefOrAtk)
        + CasterGear.ActiveAtkAdd;

    int DefencePercent() =>
        When(target.CheckHpPercent(100), TargetGear.FullHpDEFResAdd)
        - CasterGear.AtkIgnoreDef
        + When(target.CheckHpPercent(50), TargetGear.HP50UpAddDefOrAtk)
        + When(!target.CheckHpPercent(60), CasterGear.HP60DownDefAdd)
        + When(target.CheckHpPercent(80), TargetGear.HPLimitAtkDefAdd)
        + When(!IsNormalAttack, TargetGear.DefSkillDefResAdd)
        + When(CasterBuffs.LuanJinTuo >= 1, Plus(TargetBuffs.YaoSan))
        + When(TargetGear.NoNeighbour2AtkDedfAkk >= 1, TargetGear.DefAtkDefResAdd)
        + Plus(TargetGear.Neighbour2DefResAdd)
        + Plus(CasterBuffs.AtkPlayerIgnorgeDef)
        + When(IsAngerSkill, Plus(CasterBuffs.AngryIgnorgeDef) + When(skill.place == 1, Plus(CasterBuffs.AngrySingleIgnorgeDef)))
        - Plus(TargetBuffs.MoveAddIgnorge) * target.GetMoveDistance();

    void RollCritical()
    {
        var technique = caster.PlayerTechnique
            + When(TargetBuffs.FireIgnorgeDamage > 0, Plus(CasterBuffs.FireTypeAddTec))
            + When(IsAngerSkill, CasterBuffs.AngrySkillAddTec);
        if (Fixed != 0 || !CheckRandom(technique - target.PlayerDEFTechnique))
            return;
        critical = target.CriticalPercentOf(caster);
        target.TecAddDengAiAngryValue();
    }

    void Heal()
    {
        var cure = Percent.Varied(Percent.Up((1 + attackPercent * 0.01f) * caster.PlayerSkillAtk) + skill.damage);
        if (TargetBuffs.FemaleCureTecFemale >= 1 && target.PlayerFemela >= 1 && caster.PlayerFemela >= 1)
            critical = target.CriticalPercentOf(caster);
        cure += Percent.Bonus(cure, HealingPercent(), critical);
        target.ExtraDamage(cure, critical != null);
        if (TargetBuffs.RecoverHpp10AddAngry >= 1 && target.GetValueHpPercent(cure) >= 10)
        {
            target.ChangeAnger(TargetBuffs.RecoverHpp10AddAngry);
            target.AddFightBuff(10300);
            target.AddFightBuff(10301);
        }

        amount = Math.Max(cure, 1);
        caster.PlayerCureValue += amount;
        target.Heal(amount, critical != null);
    }

    int HealingPercent() =>
        When(target.PlayerCureAdd != 0, TargetGear.CuredAdd)
        + When(CasterBuffs.CureAdd != 0, TargetBuffs.CureAdd)
        + Plus(CasterGear.CureAdd)
        + When(CasterGear.HP80UpCureAdd > 0 || target.CheckHpPercent(80), TargetGear.HP80UpCureAdd)
        + Plus(TargetBuffs.CuredAdd)
        - Plus(TargetBuffs.FireIgnorgeDamageCutCured)
        + When(!target.CheckHpPercent(50), Plus(CasterBuffs.Hpp50DownAddCure));

    // Nobody strikes back at the comrade who heals him.
    void Rebound()
    {
        if (!IsAnswer && caster.Opposes(target) && CheckRandom(TargetGear.ReboundDamage))
            Answer(target.PlayerAtkSkillId, Percent.Up(amount * 0.5f));
    }

    void Answer(int skillid, int damage)
    {
        new Hit(battle, battle.Tables.getskill(skillid), target, caster.Protector()) { Fixed = damage, IsAnswer = true }.Land();
        Show(SkillName.反击, by: target, on: caster);
    }

    void FollowWith(int skillid)
    {
        var second = new Hit(battle, battle.Tables.getskill(skillid), caster, target) { IsAnswer = IsAnswer };
        second.Land();
        killCounted |= second.killCounted;
        Show(SkillName.攻击动画, by: caster, on: target);
    }

    void Show(SkillName picture, PlayerInfo by, PlayerInfo on) => battle.Casts.UseSkill(on.PlayerFloorManager, (int)picture, by);

    void CountKill()
    {
        if (target.PlayerHP > 0 || killCounted)
            return;
        killCounted = true;
        caster.KillCount();
        if (target.PlayerHP < 1 && CasterGear.KillRemove2EnemyHp >= 1)
            target.UseEquipBuffInfo(EquipBuffType.KillRemove2EnemyHp);
        if (target.PlayerHP < 1 && CasterGear.KillRemove3Enemy1Buff >= 1)
            target.UseEquipBuffInfo(EquipBuffType.KillRemove3Enemy1Buff);
    }

    // This gift may take him beyond his maximum.
    void HealWeakest()
    {
        var percent = CasterGear.FinishRecoverMinNeighbourInt;
        if (!IsNormalAttack || percent < 1 || caster.PlayerMoveType != PlayerType.Player)
            return;
        var (weakest, gift) = (battle.GetPlayerHpMin(PlayerType.Player)!, Percent.Bonus(caster.PlayerSkillAtk, percent));
        weakest.PlayerHP += gift;
        weakest.TellChange(gift);
        Show(SkillName.治疗, by: caster, on: weakest);
    }
}
