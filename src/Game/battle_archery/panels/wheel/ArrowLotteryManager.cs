namespace Halvex;

/// <summary>The wheel of prizes after a boss. One, three and five lights take turns from boss to boss.</summary>
public class ArrowLotteryManager : BattlePanel
{
    const int Modes = 3, FirstHost = 91151, Hosts = 2;
    const float StepSeconds = 0.1f, IdleSeconds = 0.5f;

    // Bound by name from the document in assets/scenes. The cells are in the order of the ring.
    public SceneObject[] btns, Selects;
    public SceneObject waiting;
    public Text names;
    public EnchantPrefabInfo[] items;
    public Flipbook Idle;
    public RewardGrid Content;

    /// <summary>The dye of a cell that no light is on.</summary>
    public Color dark;

    int idx;    // the mode of the next spin
    List<PlayerItemInfo> prizes;
    WheelSpin spin;

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        Content.Init(prize => Describe(prize.itemid));
        foreach (var cell in items)
            cell.Select.OnClick(_ => OnCellClick(cell));
        idx = Chance.Rules.Range(0, Modes);
    }

    public override void Show()
    {
        // A choice that came in the same instant waits, and is dealt from the hand that the wheel leaves.
        Battle.fightSkillManager.Hide();
        base.Show();
        DestoryUnlock();
        ShowIdle();
        UpdateList();

        spin = WheelSpin.RaceOpen(items.Length);
        Repeat(StepSeconds, AnimationOpen, realTime: true);
    }

    public override void Hide()
    {
        base.Hide();
        CancelAll();
    }

    void OnButtonClick(SceneObject widget)
    {
        Log.Info("OnButtonClick " + widget.name);
        switch (widget.name)
        {
            case "lottery_btn": Hurry(); break;
            case "confirm_btn": Leave(); break;
        }
    }

    void OnCellClick(EnchantPrefabInfo cell)
    {
        if (waiting.active)
            Hurry();
        else
            Describe(cell.Itemid);
    }

    static void Describe(int itemid) => Game.alertManager.ShowAitemDesc(itemid, 1);

    void ShowIdle() => Idle.Play(Game.gameresource.Skin.Frames($"skin_{FirstHost + Chance.Looks.Range(0, Hosts)}_"), IdleSeconds);

    void UpdateList()
    {
        var cards = Battle.fightSkillManager.getBossLottery();
        prizes = WheelPrizes.Fill(items.Length, Battle.stage, cards, () => Game.mainCityManager.LotteryItem(WheelPrizes.Pool));
        foreach (var (cell, prize) in items.Zip(prizes))
        {
            cell.UpdateUI(prize.itemid, prize.itemcount, 0, false);
            Light(cell, true);
        }
        Selects.ShowOnly();
    }

    void AnimationOpen()
    {
        World.Audio.Play("wheel-tick");
        Light(items[spin.Lit[0]], false);
        StepUntil(Lottery);
    }

    void Lottery()
    {
        Cancel(AnimationOpen);
        (spin, idx) = (WheelSpin.Lottery(items.Length, idx), (idx + 1) % Modes);
        Repeat(StepSeconds, Animation, realTime: true);
    }

    void Animation()
    {
        ShowLights();
        StepUntil(FinishAnimaion);
    }

    void StepUntil(Action stopped)
    {
        if (spin.HasStopped)
            stopped();
        else
            spin.Step();
    }

    void ShowLights()
    {
        var lit = spin.Lit;
        World.Audio.Play("wheel-tick");
        foreach (var (index, cell) in items.Index())
            Light(cell, lit.Contains(index));
        foreach (var (index, cell) in lit.Index())
            (Selects[index].active, Selects[index].position) = (true, items[cell].sceneObject.position);
    }

    void Light(EnchantPrefabInfo cell, bool lit) => cell.EnchantIcon.color = cell.EnchantIconOutLine.color = lit ? Color.White : dark;

    void Hurry()
    {
        while (IsPending(AnimationOpen))
            AnimationOpen();
        while (IsPending(Animation))
            Animation();
    }

    void FinishAnimaion()
    {
        Cancel(Animation);
        List<PlayerItemInfo> listunlock = [.. spin.Lit.Select(cell => prizes[cell])];
        listunlock.ForEach(AddItemList);
        btns.ShowOnly(1);
        (Content.sceneObject.active, waiting.active) = (true, false);
        Content.Show(listunlock);
        names.text = string.Join("、", listunlock.Select(prize => Game.gamedata.getAItemInfo(prize.itemid).GetItemName()));
        World.Audio.Play("wheel-stop");
        World.Audio.Play("wheel-prize");
    }

    static void AddItemList(PlayerItemInfo prize)
    {
        if (Game.gamedata.getAItemInfo(prize.itemid) is ArrowSkillTemplate)
            Battle.fightSkillManager.AddCardInfo(prize.itemid, 1);
        else
            Game.Items.AddItem(prize.itemid, prize.itemcount);
    }

    // Takes the prizes of the last boss away.
    void DestoryUnlock()
    {
        btns.ShowOnly(0);
        (Content.sceneObject.active, waiting.active, names.text) = (false, true, "");
    }

    void Leave()
    {
        Battle.UpdateGroundImage();
        Hide();
        if (Battle.fightSkillManager.select)
            Battle.fightSkillManager.Refresh();
    }
}
