namespace Halvex;

/// <summary>
/// The casts of an action. The first takes effect at once; those that come while it is shown wait, in order,
/// and so take effect only after the caster has gained his anger and ended his turn.
/// </summary>
public sealed class CastQueue(Battle battle)
{
    // Rebounds feed souls, and soul skills draw rebounds: between two such teams only a limit ends an action.
    const int CastsAnAction = 200;

    readonly Queue<UseSkilInfo> useskilllist = [];
    bool useskilltype;  // a cast is being shown

    public bool IsEmpty => useskilllist.Count == 0;

    /// <summary>Any cast, even a rest or the picture of a counter, first sets off the caster's full anger and full soul.</summary>
    public void UseSkill(FloorManager aim, int skillid, PlayerInfo player, bool closeUp = false) =>
        UseSkill(new(aim, skillid, player) { CloseUp = closeUp });

    public void PlayAll()
    {
        for (var casts = 0; casts < CastsAnAction && !IsEmpty; casts++)
        {
            SkillFinish();
            UseSkill(useskilllist.Dequeue());
        }
        useskilllist.Clear();
        SkillFinish();
    }

    void UseSkill(UseSkilInfo use)
    {
        var skill = battle.Tables.getskill(use.skillid);
        if (skill.id == 0)
            return;
        if ((SkillName)skill.id is not (SkillName.死亡 or SkillName.怒气))
        {
            BurstWithAnger(use.player, use.Aim);
            BurstWithSoul(use.player, use.Aim);
        }
        if (useskilltype)
            useskilllist.Enqueue(use);
        else
            PlayerSkill(use, skill);
    }

    void BurstWithAnger(PlayerInfo caster, FloorManager aim)
    {
        if (caster.ShowAngrySkillType || !caster.CheckAngryType())
            return;
        caster.ShowAngrySkillType = true;
        if (caster.PlayerAngrySkillId == 0)
        {
            UseSkill(caster.PlayerFloorManager, (int)SkillName.怒气, caster);
            return;
        }

        var skill = battle.Tables.getskill(caster.PlayerAngrySkillId);
        var buffs = battle.Tables.getskillbufflist(skill.id) ?? [];
        if (skill.addbufftype == (int)AddBuffListType.HPLimitType)
            caster.AddFightBuff(buffs.ElementAtOrDefault(caster.CheckHpPercent(50) ? 0 : 1));
        else if (skill.addbufftype == (int)AddBuffListType.AddBuff)
            buffs.ForEach(buff => caster.AddFightBuff(buff));
        Burst(caster, skill, aim);
    }

    void BurstWithSoul(PlayerInfo caster, FloorManager aim)
    {
        if (caster.PlayerSoulSkillPoint < PlayerInfo.TopSoulPoints)
            return;
        (caster.PlayerSoulSkillPoint, caster.HasSpentSoul) = (0, true);
        Burst(caster, battle.Tables.getskill(caster.PlayerSoulSkillId), aim);
    }

    void Burst(PlayerInfo caster, Skill skill, FloorManager aim)
    {
        if (skill.specialtype is 0 or 1)
            UseSkill(new(skill.specialtype == 1 ? aim : caster.PlayerFloorManager, skill.id, caster) { IsBurst = true });
        else
            battle.Report(new BattleReport.Burst(caster, skill));
    }

    void PlayerSkill(UseSkilInfo use, Skill skill)
    {
        useskilltype = true;
        if (use.IsBurst || skill.id == (int)SkillName.怒气)
            battle.Report(new BattleReport.Burst(use.player, use.IsBurst ? skill : battle.Tables.getskill((int)SkillName.攻击)));

        var isPicture = skill.damagetype == (int)SkillType.Animation;
        var cast = new BattleReport.Cast(use.player, skill, use.Aim, isPicture ? [use.Aim] : battle.Shapes.TilesOf(skill, use.Aim, use.player));
        battle.Report(cast);
        if (isPicture)
            return;

        var defender = use.CloseUp && use.Aim.playerinfo is { PlayerHP: > 0 } aimedAt ? aimedAt : null;
        var dealtBefore = use.player.PlayerATKValue;
        LandOnAll(cast);
        if (defender != null)
            cast.CloseUp = new(defender, use.player.PlayerATKValue - dealtBefore);
    }

    void LandOnAll(BattleReport.Cast cast)
    {
        foreach (var tile in cast.Tiles)
            LandOn(tile, cast.Caster, cast.Skill);
    }

    void LandOn(FloorManager tile, PlayerInfo caster, Skill skill)
    {
        if (tile.playerinfo is not { PlayerHP: > 0 } unit || !IsMeant(unit, caster, (SkillTargetType)skill.target))
            return;
        unit.SkillEffect(skill.id, caster);
        UseSkill(tile, skill.atkshow, caster);
    }

    static bool IsMeant(PlayerInfo unit, PlayerInfo caster, SkillTargetType targettype) =>
        targettype switch { SkillTargetType.Enemy => caster.Opposes(unit), SkillTargetType.Player => !caster.Opposes(unit), _ => true };

    void SkillFinish() => useskilltype = false;

    sealed record UseSkilInfo(FloorManager Aim, int skillid, PlayerInfo player)
    {
        public bool IsBurst { get; init; }
        public bool CloseUp { get; init; }
    }
}
