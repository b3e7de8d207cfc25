namespace Halvex;

/// <summary>The wheel of prizes after a boss. One, three and five lights take turns from boss to boss.</summary>
public class ArrowLotteryManager : BattlePanel
{
    const int Modes = 3, FirstHost = 91151, Hosts = 2;
    const int SlowSteps = 8;
    const float StepSeconds = 0.045f, LastStepSeconds = 0.4f, IdleSeconds = 0.5f, LeapSeconds = 0.5f, LeapHeight = 26;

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
    List<PlayerItemInfo> won;
    WheelSpin spin, lottery;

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
        AnimationOpen();
    }

    public override void Hide()
    {
        base.Hide();
        CancelAll();
    }

    void OnButtonClick(SceneObject widget)
    {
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

    // Of a card, what it does in his hand.
    static void Describe(int itemid)
    {
        if (IsCard(new(itemid, 0)))
            CardHandView.Describe(new(itemid, Math.Max(1, Battle.fightSkillManager.Hand.LevelOf(itemid))));
        else
            Game.alertManager.ShowAitemDesc(itemid, 1);
    }

    void ShowIdle() => Idle.Play(Game.gameresource.Skin.Frames($"skin_{FirstHost + Chance.Looks.Range(0, Hosts)}_"), IdleSeconds);

    void UpdateList()
    {
        var cards = Battle.fightSkillManager.getBossLottery();
        var prizes = WheelPrizes.Fill(items.Length, Battle.stage, cards, () => Game.mainCityManager.LotteryItem(WheelPrizes.Pool));
        foreach (var (cell, prize) in items.Zip(prizes))
        {
            cell.UpdateUI(prize.itemid, prize.itemcount);
            Light(cell, true);
        }
        Selects.ShowOnly();

        // The goods are his before the lights run, as he may close the game under them. The cards wait: they are in sight, and end with the run.
        (lottery, idx) = (WheelSpin.Lottery(items.Length, idx), (idx + 1) % Modes);
        won = [.. lottery.Won.Select(cell => prizes[cell])];
        won.FindAll(static prize => !IsCard(prize)).ForEach(AddItemList);
    }

    // The first light leaves the ring dark behind it.
    void AnimationOpen()
    {
        if (Step())
            After(StepSeconds, AnimationOpen, realTime: true);
        else
            Lottery();
    }

    void Lottery()
    {
        Cancel(AnimationOpen);
        spin = lottery;
        Animation();
    }

    // The last steps take longer and longer.
    void Animation()
    {
        var slowness = Ease.In.At(Math.Max(0, 1 - (float)spin.StepsLeft / SlowSteps));
        if (Step())
            After(float.Lerp(StepSeconds, LastStepSeconds, slowness), Animation, realTime: true);
        else
            FinishAnimaion();
    }

    /// <returns>False if the lights had stopped already.</returns>
    bool Step()
    {
        if (spin.HasStopped)
            return false;
        foreach (var cell in spin.Lit)
            Light(items[cell], false);
        spin.Step();
        ShowLights();
        return true;
    }

    void ShowLights()
    {
        World.Audio.Play("wheel-tick");
        foreach (var (index, cell) in spin.Lit.Index())
        {
            Light(items[cell], true);
            (Selects[index].active, Selects[index].position) = (true, items[cell].sceneObject.position);
        }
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
        won.FindAll(IsCard).ForEach(AddItemList);
        btns.ShowOnly(1);
        (Content.sceneObject.active, waiting.active) = (true, false);
        Content.Show(won);
        names.text = string.Join("、", won.GroupBy(prize => prize.itemid).Select(NameOf));
        foreach (var cell in spin.Lit)
            Leap(items[cell].sceneObject);
        sceneObject.Get<Hush>().Begin();    // a second tap on "快些" must not put the prizes away unseen
        World.Audio.Play("wheel-stop");
        World.Audio.Play("wheel-won");
    }

    static void Leap(SceneObject cell)
    {
        var ground = cell.position.Y;
        cell.BringToFront();
        cell.Animate(LeapSeconds, share =>
        {
            var height = MathF.Sin(MathF.PI * share);
            (cell.position.Y, cell.scale) = (ground + LeapHeight * height, new(1 + 0.4f * height));
        }).InRealTime();
    }

    static void AddItemList(PlayerItemInfo prize)
    {
        if (IsCard(prize))
            Battle.fightSkillManager.AddCardInfo(prize.itemid, 1);
        else
            Game.Items.AddItem(prize.itemid, prize.itemcount);
    }

    static bool IsCard(PlayerItemInfo prize) => Game.gamedata.getAItemInfo(prize.itemid) is ArrowSkillTemplate;

    // A card's cell has no figure that could tell how often it was won.
    static string NameOf(IGrouping<int, PlayerItemInfo> equal)
    {
        var name = Game.gamedata.getAItemInfo(equal.Key).GetItemName();
        return IsCard(equal.First()) && equal.Count() > 1 ? $"{name}×{equal.Count()}" : name;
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
