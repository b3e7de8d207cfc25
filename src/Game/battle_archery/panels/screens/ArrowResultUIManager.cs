namespace Halvex;

/// <summary>The end of a run: how far it came, and what it has brought, one thing after another.</summary>
public class ArrowResultUIManager : BattlePanel
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject BestStage, shelf, nothing;
    public Figure ArrowStageText, best, kills, goldEarned, ItemCountText, BoxCountText, experience, ExpText;
    public Text LevelText, downfall;
    public Bar ExpSlider;
    public RewardGrid rewards;

    readonly Sequence telling = new();
    int shownLevel;

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        rewards.Init(reward => Game.alertManager.ShowAitemDesc(reward.itemid, 1));
        if (RunTally.Left() is { } run)
            PayLate(run);
    }

    public override void Show()
    {
        if (sceneObject.active)
            return;
        Battle.fightSkillManager.Close();
        base.Show();
        UpdateResultUI();
    }

    void OnButtonClick(SceneObject widget)
    {
        telling.Finish();
        rewards.RevealAll();
        if (widget.name != "continue_btn")
            return;

        Hide();
        Game.Menu.visitors.Add(Game.Menu.Teach);
        Game.Menu.OpenMainUI();
        Game.Menu.arrowUnlockManager.UnlockUI();
    }

    static void PayLate(RunTally run)
    {
        var result = RunResult.Settle(Game.Holdings, Game.Menu.giftRewardManager.Pot, run);
        if (result.Experience > 0)
            Game.Menu.visitors.Add(() => Game.alertManager.ShowContent($"上回出征断在第{result.Stage}阶。\n主公经验{result.Experience}，连同战利品，都已带回城。"));
    }

    void UpdateResultUI()
    {
        var (earned, expBefore) = (Battle.arrowStageUIManager.GoldEarned, Game.Role.exp);
        shownLevel = Game.Menu.GetLevel(expBefore, MainUIManager.ExpType.Lead);
        var pot = Game.Menu.giftRewardManager.Pot;
        var result = RunResult.Settle(Game.Holdings, pot, Battle.Tally);
        Game.mapexp = result.Experience;
        Game.Menu.mainUIPlayerInfo.UpdateUI();
        World.Audio.Music = null;
        World.Audio.Play(result.IsBest ? "victory" : "defeat");

        ShowStage(result);
        (downfall.text, downfall.sceneObject.active) = (Battle.Downfall, Battle.Downfall != "");
        ItemCountText.Show(Game.Role.gold);
        telling.Count(kills, 0.5f, Battle.KillEnemy);
        telling.Count(goldEarned, 0.65f, earned).Then(() => World.Audio.Play("coin"));
        telling.Count(BoxCountText, 0.8f, result.addvalue);
        telling.Count(experience, 1, Game.Role.exp - expBefore);
        telling.Add(ExpSlider.sceneObject, 1, 0.7f, share => ShowLeader((int)double.Lerp(expBefore, Game.Role.exp, share)));
        CreateItem(result.Rewards);
    }

    void ShowStage(RunResult result)
    {
        (BestStage.active, best.sceneObject.active) = (result.IsBest, !result.IsBest);
        best.Show(Game.Role.maxstageid);
        telling.Count(ArrowStageText, 0.1f, result.Stage).Then(() => ArrowStageText.sceneObject.Bump());
        if (result.IsBest)
            telling.Pop(BestStage, 0.6f, from: 3).Then(() => World.Audio.Play("star-up"));
    }

    void ShowLeader(int exp)
    {
        var level = Game.Menu.GetLevel(exp, MainUIManager.ExpType.Lead);
        var row = Game.Menu.RowOfLevel(level);
        var reached = exp + row.leadnext - row.leadtotal;
        if (level > shownLevel)
        {
            shownLevel = level;
            LevelText.sceneObject.Bump();
            World.Audio.Play("level-up", gap: 1);
        }
        LevelText.text = string.Format(ChineseConfig.PlayerInfo[0], level);
        ExpText.Show(reached, of: row.leadnext);
        ExpSlider.value = (float)reached / row.leadnext;
    }

    void CreateItem(List<PlayerItemInfo> additemlist)
    {
        (rewards.sceneObject.active, nothing.active) = (additemlist.Count > 0, additemlist.Count == 0);
        if (additemlist.Count > 0)
            rewards.Show(additemlist, delay: 1.4f);
        shelf.size = additemlist.Count > 0 ? rewards.view.sceneObject.size : rewards.Content.cell;
    }
}
