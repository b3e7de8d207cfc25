namespace Halvex;

// What a unit can do with its turn. The referee ends what these begin.
public partial class PlayerInfo
{
    /// <summary>Of <see cref="PlayerMoveMode"/>: an enemy with any other waits until somebody comes within reach.</summary>
    public const int Approaches = 1;

    /// <summary>Of <see cref="PlayerAutoATKType"/>.</summary>
    public const int NoSkills = 1;

    const int AttackExperience = 3, SkillExperience = 5;

    /// <summary>It has walked, and the player has yet to pick its target.</summary>
    public bool PlayerMoved;

    /// <summary>The skills of its profession.</summary>
    public List<Skill> KnownSkills() => [.. Tables.GetSkillids(skills).Select(Tables.getskill).Where(skill => skill.id != 0)];

    /// <summary>A skill if any has a target, each target being one lot; else a blow; else a walk, and then perhaps a blow.</summary>
    public Deed PlayerAutoMove()
    {
        List<SkillSortInfo> candidates =
        [
            .. from skill in (CheckSkill() ? GetSkillids() : []).Select(Tables.getskill)
               from target in battle.Search.SearchSkillEnemys(this, skill)
               select new SkillSortInfo(skill.id, target),
        ];
        if (candidates.Count == 0)
            return Targets().Count > 0 ? PlayerNextStep() : SelectMove();
        var (skillid, enemy) = Chance.Rules.OneOf(candidates);
        return UseSkill(skillid, enemy);
    }

    /// <summary>Attacks the weakest opponent in range. By hand, the player picks among several.</summary>
    public Deed PlayerNextStep(bool byHand = false, bool hasWalked = false)
    {
        var targets = Targets();
        if (targets.Count == 0)
            return Deed.Stood;
        PlayerMoveMode = Approaches;
        if (byHand && targets.Count > 1)
        {
            battle.Control.OfferTargets(this, targets, hasWalked);
            return Deed.None;
        }
        GainExperience(AttackExperience);
        return Strike(PlayerAtkSkillId, targets.MinBy(target => target.PlayerHP)!, closeUp: true);
    }

    public Deed WalkAndAttack(FloorManager goal, bool byHand = false)
    {
        if (battle.halvexpathmanager.FindingPath(PlayerFloorManager, goal) is [_, ..] way)
        {
            RemovePlayer();
            goal.AddPlayerInfo(this);
            battle.Report(new BattleReport.Moved(this, way));
        }
        return PlayerNextStep(byHand, hasWalked: true);
    }

    /// <summary>A target picked by hand is shown without the close-up.</summary>
    public Deed AttackPicked(PlayerInfo target)
    {
        GainExperience(AttackExperience);
        return Strike(PlayerAtkSkillId, target);
    }

    public Deed UseSkill(int skillid, PlayerInfo target)
    {
        GainExperience(SkillExperience);
        return Strike(skillid, target);
    }

    /// <summary>Full anger makes the rest deeper, and breaks out all the same.</summary>
    public Deed Rest()
    {
        var healed = Math.Clamp(Percent.Up(Tables.getskill((int)SkillName.休息).damagevalue * PlayerHPMax), 20, 1000);
        if (CheckAngryType())
        {
            healed += Percent.Up(healed * GetAngryDamage() * 0.01f);
            CastOnItself(SkillName.怒气);
            AtkAngryAdd();
        }
        Recover(healed);
        FinishAction();
        return Deed.Rested;
    }

    /// <summary>Bought with kill points.</summary>
    public void PlayerRecover() => ChangeLife(Percent.Up(PlayerHPMax * 0.12f));

    void FinishRecover() => Recover(Percent.Up(PlayerHPMax * 0.15f));

    // The life comes at once, its number after the picture.
    void Recover(int life)
    {
        ApplyToLife(life);
        CastOnItself(SkillName.休息);
        TellChange(life);
    }

    bool CheckSkill() => PlayerAutoATKType != NoSkills && (PlayerAutoSkillList.Count > 0 || skills is not ("" or "0"));

    List<int> GetSkillids() => PlayerAutoSkillList.Count > 0 ? PlayerAutoSkillList : Tables.GetSkillids(skills);

    List<PlayerInfo> Targets() => battle.Search.SearchEnemy(PlayerFloorManager, this);

    Deed SelectMove() => battle.Marching.AutoMove(this) is { } goal ? WalkAndAttack(goal) : Deed.Stood;

    // An extra attack.
    void AddToNorMalAtk()
    {
        if (IsOnBoard)
            PlayerNextStep();
    }

    // An extra attack in somebody else's action costs no turn.
    Deed Strike(int skillid, PlayerInfo target, bool closeUp = false)
    {
        battle.Casts.UseSkill(target.PlayerFloorManager, skillid, this, closeUp);
        AtkAngryAdd();
        if (battle.Referee.Actor == this)
            FinishAction();
        return Deed.Struck;
    }

    void CastOnItself(SkillName skill) => battle.Casts.UseSkill(PlayerFloorManager, (int)skill, this);

    readonly record struct SkillSortInfo(int skillid, PlayerInfo enemy);
}
