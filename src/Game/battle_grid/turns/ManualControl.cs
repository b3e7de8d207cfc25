namespace Halvex;

/// <summary>What a tap on a tile has meant.</summary>
public enum Tap
{
    /// <summary>The battle takes no commands just now: the unit there may show its badge, no more.</summary>
    Looked,

    /// <summary>The unit there is now the selected one, and its menu opens.</summary>
    Selected,

    /// <summary>The selected hero walks or strikes there.</summary>
    Commanded,

    /// <summary>Nothing is there: marks, menu and badges go.</summary>
    Cleared,
}

/// <summary>The player's hand on the board. Commands that come at the wrong time, or for the wrong unit, do nothing.</summary>
public sealed class ManualControl(Battle battle)
{
    int selectSkill;        // 0 = the normal attack
    PlayerInfo? picker;     // the hero who has several targets to pick from

    public PlayerInfo? SelectPlayerinfo { get; private set; }

    public bool HasMarks { get; private set; }

    /// <summary>A hero has walked up to several enemies. If he picks none of them now, his turn is over.</summary>
    public bool MustPick => picker is { PlayerMoved: true };

    PlayerInfo? Commanded => SelectPlayerinfo is { } hero && CanCommand(hero) ? hero : null;

    /// <summary>Whether the unit's menu offers more than its details.</summary>
    public bool CanCommand(PlayerInfo unit) =>
        battle.Loop.WaitsForPlayer && unit is { PlayerMoveType: PlayerType.Player, PlayerHP: > 0, PlayerActionState: not PlayerState.End };

    public Tap OnClickPlayer(FloorManager tile)
    {
        if (!battle.Loop.WaitsForPlayer)
            return Tap.Looked;
        if (Obey(tile))
            return Tap.Commanded;

        Decline();
        if (tile.playerinfo == null)
            return Tap.Cleared;
        SelectPlayerinfo = tile.playerinfo;
        return battle.Loop.WaitsForPlayer ? Tap.Selected : Tap.Looked;
    }

    /// <summary>Lights where the selected hero can walk. False when he is hemmed in.</summary>
    public bool LookMovePath()
    {
        if (Unmoved() is not { } hero || new Reach(battle.Board, hero).listopen is not [_, ..] tiles)
            return false;
        ShowPath(tiles, atkrange: 0);
        return true;
    }

    /// <summary>The selected hero attacks the one opponent in his range, or lights the several. False when there is none.</summary>
    public bool Attack()
    {
        if (Unmoved() is not { } hero || battle.Search.SearchEnemy(hero.PlayerFloorManager, hero).Count == 0)
            return false;
        Act(hero, () => hero.PlayerNextStep(byHand: true));
        return true;
    }

    /// <summary>
    /// Lights the reach of one of the selected hero's skills, by its place in <see cref="PlayerInfo.GetSkillNameList"/>.
    /// False when nobody is there to aim it at.
    /// </summary>
    public bool SelectSkill(int index) =>
        Unmoved() is { } hero && hero.KnownSkills().ElementAtOrDefault(index) is { id: not 0 } skill && LookSkillPath(hero, skill);

    public void Rest()
    {
        if (Unmoved() is { } hero)
            Act(hero, hero.Rest);
    }

    /// <summary>All heroes who have not acted rest, one after the other.</summary>
    public void PlayerRest()
    {
        if (!battle.Loop.WaitsForPlayer)
            return;
        Decline();
        battle.Loop.RestAll();
    }

    /// <summary>Takes the marks away. A hero who has walked up to his targets and picks none has spent his turn.</summary>
    public void Decline()
    {
        if (!battle.Loop.WaitsForPlayer)
            return;
        if (HandOver() is { } hero)
            Act(hero, () => Deed.Stood);
    }

    /// <summary>The skills that one of the player's heroes may use in automatic play: all when none is named. Saved at once.</summary>
    public void SetAutoSkills(PlayerInfo hero, IEnumerable<int> skills) => SetAutoPlay(hero, 0, [.. skills]);

    /// <summary>In automatic play this hero of the player's will use no skill. Saved at once.</summary>
    public void ForbidSkills(PlayerInfo hero) => SetAutoPlay(hero, PlayerInfo.NoSkills, hero.PlayerAutoSkillList);

    internal void ClearMarks()
    {
        selectSkill = 0;
        if (!HasMarks)
            return;
        foreach (var tile in battle.Board.Tiles)
            tile.GetType(FloorManager.Unmarked);
        HasMarks = false;
        battle.Report(new BattleReport.Marked());
    }

    /// <summary>Drops what the player has begun, and gives the hero who has walked but not yet struck.</summary>
    internal PlayerInfo? HandOver()
    {
        var halfDone = picker is { PlayerMoved: true } ? picker : null;
        picker?.PlayerMoved = false;
        picker = null;
        ClearMarks();
        return halfDone;
    }

    internal void OfferTargets(PlayerInfo hero, List<PlayerInfo> targets, bool hasWalked)
    {
        (picker, hero.PlayerMoved) = (hero, hasWalked);
        Mark(targets.Select(target => target.PlayerFloorManager), FloorManager.TargetMark);
    }

    // The commands of the menu begin afresh, and so are not for a hero who has walked already.
    PlayerInfo? Unmoved()
    {
        if (Commanded is not { PlayerMoved: false } hero)
            return null;
        HandOver();
        return hero;
    }

    // Whoever stands within reach but is not lit is no target: a slip of the hand must not cost the turn.
    bool Obey(FloorManager tile)
    {
        if (Commanded is not { } hero || !tile.LightingShow)
            return false;
        var skill = selectSkill;
        if (tile.playerinfo is not { } target)
            Act(hero, () => hero.WalkAndAttack(tile, byHand: true));
        else
            Act(hero, () => skill != 0 ? hero.UseSkill(skill, target) : hero.AttackPicked(target));
        return true;
    }

    void Act(PlayerInfo hero, Func<Deed> action)
    {
        HandOver();
        battle.Loop.Lock();
        battle.Referee.Act(hero, action);
    }

    bool LookSkillPath(PlayerInfo hero, Skill skill)
    {
        if (skill.dismax == 0)
        {
            Act(hero, () => hero.UseSkill(skill.id, hero));
            return true;
        }
        Mark(SelectAtk(hero.PlayerFloorManager, skill.dismax), FloorManager.TargetMark, toHelp: skill.target == (int)SkillTargetType.Player);
        if (battle.Board.Tiles.Any(tile => tile.LightingShow))
        {
            selectSkill = skill.id;
            return true;
        }
        ClearMarks();
        return false;
    }

    void ShowPath(List<FloorManager> listopen, int atkrange)
    {
        Mark(listopen, FloorManager.MoveMark);
        if (atkrange > 0)
            Mark(listopen.SelectMany(tile => SelectAtk(tile, atkrange)).Except(listopen), FloorManager.TargetMark);
    }

    IEnumerable<FloorManager> SelectAtk(FloorManager from, int range) => battle.Board.Diamond(from, range).Where(tile => !tile.Wall);

    void Mark(IEnumerable<FloorManager> tiles, int mark, bool toHelp = false)
    {
        foreach (var tile in tiles)
            tile.GetType(mark, toHelp);
        HasMarks = true;
        battle.Report(new BattleReport.Marked());
    }

    void SetAutoPlay(PlayerInfo hero, int type, List<int> skills)
    {
        if (hero.PlayerMoveType != PlayerType.Player)
            return;
        (hero.PlayerAutoATKType, hero.PlayerAutoSkillList) = (type, skills);
        battle.Leader.Keep(hero);
    }

    // Nothing in the game calls this.
    /// <summary>A tap without the menu: it lights at once where a hero can walk, and whom he could strike from there.</summary>
    public Tap OnButtonClick(FloorManager tile)
    {
        var tap = OnClickPlayer(tile);
        if (tap == Tap.Selected && Commanded is { } hero)
            ShowPath([tile, .. new Reach(battle.Board, hero).listopen], hero.PlayerAtkAction);
        return tap;
    }
}
