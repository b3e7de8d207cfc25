namespace Halvex;

/// <summary>The cards of a draw. They are dealt face down, and the player turns them one by one or in a wave.</summary>
public class RecruitResultManager : ManagerBase
{
    const int Ten = 0, One = 1;
    const float DealGap = 0.05f, TurnGap = 0.1f, RarePause = 0.55f, RestSeconds = 0.4f;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, Planes;
    public RecruitCard[] tenlotteryresults;
    public RecruitCard onelotteryresults;
    public SceneObject openall, ResultBtns, deck, thanks;
    public EnchantPrefabInfo bonus;
    public Text ContinueText;
    public PriceTag againPrice;
    public HeroEntrance entrance;

    readonly Sequence dealing = new(), wave = new();
    RecruitCard[] dealt = [];
    Vector2[] places;
    PlayerItemInfo? unshownBonus;
    double movedWhen;

    /// <summary>All cards lie open, and nobody is making his entrance.</summary>
    public bool IsAtRest => CheckOpen() && !entrance.sceneObject.active;

    static RecruitManager Hall => Game.Menu.recruitManager;

    protected override void OnCreate()
    {
        btns.OnClick(Hall.OnButtonClick);
        bonus.DescribeOnClick();
        places = [.. tenlotteryresults.Select(card => card.sceneObject.position)];
        foreach (var card in tenlotteryresults.Append(onelotteryresults))
        {
            card.sceneObject.OnClick(_ => LotteryButton(card));
            card.Opened = OnOpened;
        }
    }

    /// <summary>Draws from a lottery that has been paid for, and deals the cards.</summary>
    public void UpdateUIPostion(int poolid)
    {
        var lottery = Game.gamedata.getLotteryBasicInfo(poolid);
        var haul = new RecruitDraw(Game.Holdings).Draw(lottery);
        Clear();
        Planes.ShowOnly(haul.Prizes.Count == 1 ? One : Ten);
        dealt = haul.Prizes.Count == 1 ? [onelotteryresults] : tenlotteryresults[..haul.Prizes.Count];
        foreach (var (index, card) in dealt.Index())
        {
            card.Lay(haul.Prizes[index]);
            card.Fly(dealing, index * DealGap, from: deck.position, to: dealt.Length == 1 ? Vector2.Zero : places[index]);
        }

        // The light of a rare card stays behind its neighbours.
        foreach (var card in dealt.OrderBy(card => !card.Prize.IsRare))
            card.sceneObject.BringToFront();

        unshownBonus = haul.Bonus;
        againPrice.Show(RecruitDraw.PriceOf(lottery));
        World.Audio.Play("page-turn");
        HideResultBtnManager();
    }

    public bool CheckOpen() => Array.TrueForAll(dealt, static card => !card.IsClosed);

    /// <summary>Turns the cards in a wave, and the rare ones last. Asked again, it turns the rest at once.</summary>
    public void OpenAll()
    {
        dealing.Finish();
        if (wave.Finish())
            return;

        var second = 0f;
        foreach (var card in dealt.Where(card => card.IsClosed).OrderBy(card => card.Prize.IsRare ? card.Prize.Quality : 0))
        {
            second += card.Prize.IsRare && second > 0 ? RarePause : 0;
            wave.At(card.sceneObject, second, card.Open);
            second += TurnGap;
        }
    }

    // The automatic mode needs no button, with the cards open or closed.
    public void ShowResultBtnManager() => (ResultBtns.active, openall.active) = (!Hall.IsAutomatic, false);

    public void HideResultBtnManager() => (ResultBtns.active, openall.active) = (false, !Hall.IsAutomatic);

    protected override void OnFrame()
    {
        ContinueText.sceneObject.active = Hall.IsAutomatic;
        if (!IsAtRest || openall.active && World.Input.IsPressed)
            movedWhen = World.Clock.RealTime;

        // A tap that was to hurry the cards, or a hero, must not pay for the next draw.
        if (World.Clock.RealTime - movedWhen > (dealt.Length > 1 ? RestSeconds : 0))
            ShowResultBtnManager();
        else
            HideResultBtnManager();
    }

    void LotteryButton(RecruitCard card)
    {
        dealing.Finish();
        card.Open();
    }

    void OnOpened(Prize prize)
    {
        if (prize is { IsNewHero: true, IsRare: true })
            entrance.Announce(prize.Item.GetItemID());
        if (CheckOpen() && unshownBonus is { } gift)
        {
            unshownBonus = null;
            bonus.UpdateUI(gift.itemid, gift.itemcount);
            thanks.Pop();
            World.Audio.Play("reward");
        }
    }

    void Clear()
    {
        Show();
        dealing.Finish();
        wave.Finish();
        entrance.Hide();
        dealt = [];
        thanks.active = false;
        foreach (var card in tenlotteryresults)
            card.Hide();
    }

    // Nothing in the game calls these.

    public void LotteryUpdateEquipPostion(PlayerItemInfo[] items) => LotteryUpdateUIPostion(items);

    public void LotteryUpdateUIPostion(PlayerItemInfo[] items)
    {
        Clear();
        Spread(items.Length);
    }

    /// <summary>It neither shows the panel nor takes a card away.</summary>
    public void UpdateSoulBoxInfo(List<PlayerItemInfo> list) => Spread(list.Count);

    /// <summary>Lays out smaller cards for one, four or seven things. Whoever asks for it fills them.</summary>
    void Spread(int count)
    {
        Planes.ShowOnly(Ten);
        IEnumerable<Vector2> spots = count switch
        {
            1 => [new(0, 25)],
            4 => Enumerable.Range(0, 4).Select(i => new Vector2(-90 + 180 * (i % 2), 90 - 180 * (i / 2))),
            7 => Enumerable.Range(0, 7).Select(i => new Vector2(-175 + 175 * (i % 3), 25 - 175 * (i / 3))).Prepend(new(0, 215)),
            _ => [],
        };
        foreach (var (card, spot) in tenlotteryresults.Zip(spots))
            (card.sceneObject.active, card.sceneObject.position, card.sceneObject.scale) = (true, spot, new(0.7f));
    }
}
