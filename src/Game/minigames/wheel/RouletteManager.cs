/*
 * Leads a run from spin to spin. Run settles the outcome first and hands back a report; the storm
 * then turns the wheel, and Tell plays the effect that fits. AfterStrike or AfterSafeSpin follows
 * and leads to Check, which ends in success, in leaving or in readiness for the next spin.
 * showanimation bars a new spin in the meantime, and stays set while a dead player is offered the
 * revive. RouletteInit replaces Run as a whole, so code elsewhere should read it afresh and not
 * keep it.
 */
namespace Halvex;

/// <summary>渡天劫: shows a run, and books it when it is won.</summary>
public partial class RouletteManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Storm storm;
    public SceneObject ShieldIcon, DoubleRewardIcon, RouletteTip, RouletteResult, spin, armHint;
    public RedDot bagDot, talentDot;
    public HeroEquipPrefab[] EquipItems;
    public RouletteSkillCell[] SkillItems;
    public RouletteSelectManager rouletteSelectManager;
    public RouletteTalentManager rouletteTalentManager;
    public RouletteBagManager rouletteBagManager;
    public RouletteHardManager rouletteHardManager;

    public int roulettelevelid = RouletteRun.FirstRow, roulettebet;

    /// <summary>From a spin until its outcome is settled, and for as long as the revive is offered.</summary>
    public bool showanimation;

    // The player asked to leave while a spin was shown.
    bool wantsToLeave;

    int? winnings;  // silver, once it is paid

    public RouletteRun Run { get; private set; }

    public void Init() => Game.adRewards[AdType.RouletteRestart] = RouletteRestart;

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        EquipItems.Select(cell => cell.sceneObject).OnClick(OnEquipClick);
        foreach (var (place, cell) in SkillItems.Index())
            cell.Init(Key.One + place, OnSkillClick);
        RouletteInit();
        // Both questions look up Run when they are asked, so they follow it when RouletteInit puts
        // a new one in its place.
        bagDot.Ask(() => Run.Bag.RouletteCheckTips());
        talentDot.Ask(() => Run.RouletteCheckTips());
    }

    public override void Show()
    {
        base.Show();
        // A fresh run stands behind the choice of level. Confirming that choice calls SetLevelId,
        // which builds another with the chosen level.
        RouletteInit();
        rouletteHardManager.Show();
    }

    protected override void OnHidden() => storm.Calm();

    public void SetLevelId(int levelid)
    {
        roulettelevelid = levelid;
        RouletteInit();
    }

    public void RouletteInit()
    {
        (Run, winnings) = (new(Game.gamedata, roulettelevelid, Chance.Rules), null);
        showanimation = wantsToLeave = RouletteResult.active = false;
        // Stops what is left of an earlier spin, whose callbacks would otherwise work on the new
        // run.
        storm.Calm();
        storm.wheel.Arm([]);
        rouletteSelectManager.Hide();
        rouletteBagManager.Hide();
        rouletteTalentManager.Hide();
        Refresh();
    }

    /// <summary>The revive.</summary>
    public void RouletteRestart()
    {
        // The reward counts only while the revive is on offer in an open window. At other times it
        // changes nothing.
        if (!sceneObject.visible || !RouletteResult.active)
            return;
        showanimation = wantsToLeave = RouletteResult.active = false;
        Run.Refill();
        World.Audio.Play("heal");
        Refresh();
    }

    public void UpdateEquipItem()
    {
        Run.UpdateEquipSkillBuff();
        Refresh();
    }

    void OnButtonClick(SceneObject widget)
    {
        // Ends the turn of the wheel before the button acts. Pressing spin during a turn thus only
        // shortens it, as showanimation still holds.
        storm.Hurry();
        switch (widget.name)
        {
            case "roulette_btn": Spin(); break;
            // The pointer is lifted first because Show remembers the run's list and then clears
            // it. What it remembers are the fields that the player sees.
            case "select_btn": LiftPointer(); rouletteSelectManager.Show(); break;
            case "restart_btn": LiftPointer(); rouletteSelectManager.Restart(); break;
            case "adrestart_btn": Game.Menu.shopManager.OpenAd(AdType.RouletteRestart); break;
            case "bag_btn" or "shop_btn": rouletteBagManager.Show(); break;
            case "talent_btn": rouletteTalentManager.Show(); break;
            case "close_btn": Leave(); break;
            // Asks at once, even while showanimation is set, when Leave would only note the wish.
            // That matters while the revive is offered.
            case "selfclose": AskToLeave(); break;
        }
    }

    void OnEquipClick(SceneObject cell)
    {
        storm.Hurry();
        rouletteBagManager.ShowWorn(cell.Get<HeroEquipPrefab>().equipPartType);
    }

    void OnSkillClick(int skillid)
    {
        storm.Hurry();
        if (skillid <= 0 || Game.alertManager.Refuses(Run.Cast(skillid)))
            return;
        storm.ShowSkill(skillid == RouletteRun.Foresight && !Run.IsWarned ? "吉凶难说" : Game.gamedata.getRouletteSkillInfo(skillid).name);
        Refresh();
    }

    // Which lightning has struck stays a secret, so the wheel goes on with those that the player sees.
    void LiftPointer()
    {
        (Run.rouletteidx, rouletteSelectManager.finish) = (-1, SelectFinish);
        // From here until SelectFinish the run has no pointer, which is what the index -1 stands
        // for.
        Run.selectlist.Clear();
        Run.selectlist.AddRange(storm.wheel.Fields);
    }

    void SelectFinish()
    {
        Run.PlacePointer();
        // The wheel takes its own copy, so a field that it discharges on screen is not removed
        // from the run's list.
        storm.wheel.Arm(Run.selectlist);
        Refresh();
    }

    void Spin()
    {
        if (showanimation)
            return;
        // This only tells the player. Whether the spin takes place is up to Run.Spin, and a null
        // from it ends the method below.
        if (Run.HasTooFewArmed)
            Game.alertManager.ShowAlertContent(string.Format(ChineseConfig.Roulette[1], Run.Turn.name, Run.Turn.limitmin));
        if (Run.Spin() is not { } report)
            return;

        showanimation = true;
        // The last spin can also kill, and then nothing is paid yet. If a heal saves the player
        // before AfterStrike looks, Succeed pays instead.
        if (Run.IsWon && Run.roulettehp > 0)
            Pay();
        storm.Turn(ontoThunder: report is ThunderStrike, () => Tell(report));
    }

    void Tell(SpinReport report)
    {
        if (report is ThunderStrike strike)
            storm.ShowLight(strike, AfterStrike);
        else
            storm.ShowNormalLight((SafeSpin)report, AfterSafeSpin);
        // Spin does not refresh by itself, so the new figures do not give the outcome away while
        // the wheel still turns.
        Refresh();
    }

    // Life is looked at only now, so a quick heal saves it.
    void AfterStrike()
    {
        if (Run.roulettehp > 0)
        {
            Check();
        }
        else if (Run.restart >= 1)
        {
            // The revive is used up when it is offered, not when it is taken.
            Run.restart--;
            RouletteResult.active = true;
        }
        else
        {
            Hide();
            Game.alertManager.ShowAlertType(RtAlertInfo.RouletteHpZero);
            Game.alertManager.Linger();
        }
    }

    void AfterSafeSpin()
    {
        if (Run.LevelUp())
            storm.ShowLevelUp(Check);
        else
            Check();
        Refresh();
    }

    /// <summary>The end of every spin that the player has lived through.</summary>
    void Check()
    {
        // Must be cleared before Leave, which would otherwise take the spin as still running and
        // only note the wish again.
        showanimation = false;
        if (Run.IsWon)
            Succeed();
        else if (wantsToLeave)
            Leave();
    }

    // With the spin that wins, as the player may close the game before the storm has told him.
    int Pay()
    {
        // A win comes here twice, from Spin and from Succeed. The second call returns the same sum
        // and books nothing.
        if (winnings is { } paid)
            return paid;
        var silver = Run.Reward(roulettebet);
        winnings = silver;
        Game.Role.SetRouletteTurn(Run.rouletteturn);
        Game.Role.AddRoulettePoint(silver);
        Game.Role.AddSilver(silver);
        return silver;
    }

    void Succeed()
    {
        var silver = Pay();
        Hide();
        Game.alertManager.ShowWinnings($"{Game.gamedata.getAlertInfo((int)RtAlertInfo.RouletteSucess).desc}\n\n" +
            $"金钱 {Run.Bag.roulettegold} × 问天筹 {roulettebet}\n<size=36><color=cinnabar>银币 +{silver}</color></size>");
        Game.alertManager.Linger();
        World.Audio.Play("wheel-prize");
    }

    void Leave()
    {
        // During a spin only the wish is kept, and Check calls Leave again once the spin is over.
        wantsToLeave = showanimation;
        if (wantsToLeave)
            return;
        // Before the first spin there is nothing to lose, so no question is asked.
        if (Run.Spins == 0)
        {
            Hide();
            return;
        }
        AskToLeave();
    }

    void AskToLeave() => Game.alertManager.ShowWarning("就此下山，不渡了？", "这一趟的金钱、装备和天赋都带不走。", Hide);
}
