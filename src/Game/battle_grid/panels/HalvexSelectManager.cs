namespace Halvex;

/// <summary>The commands beside the unit that was tapped, and the list of its skills.</summary>
public class HalvexSelectManager : ManageBase
{
    const int NobodyInRange = 2;
    const float Air = 8, Useless = 0.45f, RollSeconds = 0.24f, PlateHeight = 72;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;          // move, attack, skill, rest, details
    public SkillEntry[] skillbtns;
    public SceneObject SelectMask, Select, SkillSelectMask, SkillSelectBG, ground;
    public SceneObject[] highlights;    // of the commands, of the skills

    PlayerInfo unit;
    List<SceneObject> entries = [];
    Tween rolling;
    float hight;    // the share of the open list that shows
    int chosen;
    bool aimsSkill;
    Vector2 openedAt;   // where the pointer was then

    public bool IsOpen => sceneObject.active;

    static GridView View => Game.gridView;
    static ManualControl Control => View.Battle.Control;

    /// <summary>An opponent, or a hero who has acted, offers his details alone.</summary>
    public void OpenSelect(PlayerInfo tapped)
    {
        (unit, aimsSkill) = (tapped, false);
        var obeys = Control.CanCommand(unit);
        List<FloorManager> reach = obeys ? [.. new Reach(View.Battle.Board, unit).listopen.Distinct()] : [];
        var canStrike = View.Battle.Search.SearchEnemy(unit.PlayerFloorManager, unit).Count > 0;
        foreach (var button in btns)
            button.active = obeys || button.name == "Info";
        foreach (var (command, works) in new[] { reach.Count > 0, canStrike, unit.KnownSkills().Count > 0 }.Index())
            btns[command].alpha = works ? 1 : Useless;
        Offer(btns, first: obeys && canStrike ? 1 : 0);
        View.field.ShowReach(reach);
        ShowSelect();
    }

    public void OpenSkill()
    {
        skillbtns.Fill(unit.KnownSkills(), (entry, skill) => entry.Show(skill));
        Offer(skillbtns.Select(entry => entry.sceneObject), first: 0);
        View.field.ShowReach([]);
        ShowSkillSelect();
    }

    /// <summary>Closes the commands, or the skills.</summary>
    public void CloseSelect()
    {
        CloseSkill();
        if (IsOpen)
            HideSelect();
    }

    public override void Hide()
    {
        rolling.Kill();
        sceneObject.lingers = false;
        View.field.ShowReach([]);
        base.Hide();
    }

    /// <summary>Moves the highlight so many lines down, and round.</summary>
    public void Move(int lines) => chosen = (chosen + lines + entries.Count) % entries.Count;

    public void Confirm()
    {
        World.Audio.Play("button");
        OnClick(entries[chosen]);
    }

    /// <summary>From the marks to the list that lit them, from the skills to the commands, from those to the field. False when nothing was open.</summary>
    public bool StepBack()
    {
        if (Control.HasMarks && View.Battle.Loop.WaitsForPlayer)
            LeaveMarks();
        else if (IsOpen && SkillSelectBG.active)
            OpenSelect(unit);
        else if (IsOpen)
            CloseSelect();
        else
            return false;
        return true;
    }

    protected override void OnCreate()
    {
        foreach (var entry in btns.Concat(skillbtns.Select(skill => skill.sceneObject)))
        {
            entry.OnClick(OnClick);
            EventTriggerListener.Get(entry).onEnter = Highlight;
        }
    }

    // The commands stand beside the tile and the skills above or below it, on the side that has the room, and clear of the plates at the bottom.
    protected override void Arrange()
    {
        var (tile, window) = (View.field.AreaOf(unit.PlayerFloorManager), View.camera.sceneObject.WorldRect);
        var (mask, list) = Select.active ? (SelectMask, Select) : (SkillSelectMask, SkillSelectBG);
        var (half, spare) = (list.size / 2 + new Vector2(Air), tile.Size / 2);
        var aside = list == Select
            ? new Vector2(tile.Max.X + 2 * half.X < window.Max.X ? 1 : -1, 0) * (half + spare)
            : new Vector2(0, tile.Centre.Y > window.Centre.Y ? -half.Y - spare.Y : half.Y + 2 * spare.Y);
        mask.size = list.size * new Vector2(1, hight);
        mask.position = Vector2.Clamp(tile.Centre + aside, window.Min + half + new Vector2(0, PlateHeight), window.Max - half) + new Vector2(0, list.size.Y / 2);
        (ground.size, ground.position) = (list.size, mask.position);
        highlights[list == Select ? 0 : 1].worldPosition = entries[chosen].WorldRect.Centre;
    }

    void Offer(IEnumerable<SceneObject> lines, int first)
    {
        (entries, chosen, openedAt) = ([.. lines.Where(line => line.active)], first, World.Input.Pointer);
        View.hand.Go(unit.PlayerFloorManager);
    }

    // A list that opens under the pointer, or has yet to leave its last place, chooses nothing: a hand that hasn't moved may press Enter.
    void Highlight(SceneObject hovered)
    {
        if (World.Input.Pointer != openedAt)
            chosen = Math.Max(0, entries.IndexOf(hovered));
    }

    void ShowSelect() => RollOpen(Select);

    void ShowSkillSelect() => RollOpen(SkillSelectBG);

    void HideSelect() => RollShut(SelectMask, Select);

    void HideSkillSelect() => RollShut(SkillSelectMask, SkillSelectBG);

    void RollOpen(SceneObject list)
    {
        (Select.active, SkillSelectBG.active) = (list == Select, list == SkillSelectBG);
        Show();
        rolling.Kill();
        hight = 0;
        rolling = sceneObject.Animate(RollSeconds, share => hight = share).InRealTime();
    }

    // For the game it is gone at once; only the picture takes time.
    void RollShut(SceneObject mask, SceneObject list)
    {
        Hide();
        sceneObject.lingers = true;
        rolling = sceneObject.Animate(RollSeconds, share => mask.size = list.size * new Vector2(1, (1 - share) * hight)).InRealTime().Then(Hide);
    }

    // A hero who has walked up to his targets can't walk back, and a key must not cost him his blow.
    void LeaveMarks()
    {
        if (Control.MustPick)
        {
            View.Light();
            return;
        }
        Control.Decline();
        if (aimsSkill)
            OpenSkill();
        else
            OpenSelect(unit);
    }

    void OnClick(SceneObject entry)
    {
        aimsSkill = SkillSelectBG.active;
        if (aimsSkill)
            OnSkillClick(entry);
        else
            OnSelectClick(entry);
    }

    void ClearSelect() => Hide();

    void CloseSkill()
    {
        if (IsOpen && SkillSelectBG.active)
            HideSkillSelect();
    }

    void OnSelectClick(SceneObject command)
    {
        Log.Info(command.name);
        switch (command.name)
        {
            case "Move" when !Control.LookMovePath(): View.tipManager.Set("眼下一步也挪不动"); Refuse(); return;
            case "Rest": Control.Rest(); break;
            case "Info": View.gamesetting.ShowInfo(unit); break;
            case "Atk" when !Control.Attack(): TellNobodyIsInRange(); return;
            case "Skill" when unit.KnownSkills().Count == 0: View.tipManager.SetSkill(unit.PlayerName); Refuse(); return;
            case "Skill": OpenSkill(); return;
        }
        ClearSelect();
    }

    void OnSkillClick(SceneObject entry)
    {
        if (Control.SelectSkill(entries.IndexOf(entry)))
            CloseSkill();
        else
            TellNobodyIsInRange();
    }

    static void TellNobodyIsInRange()
    {
        View.tipManager.SetType(NobodyInRange);
        Refuse();
    }

    static void Refuse()
    {
        View.tipManager.OpenTip();
        World.Audio.Play("error");
    }
}
