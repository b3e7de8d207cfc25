namespace Halvex;

/// <summary>The one popup for messages, questions, descriptions and rewards. What it shows replaces what it showed.</summary>
public class AlertManager : Component
{
    public const float LingerSeconds = 0.8f;
    const float HandSize = 20;
    const string Gained = "获得", GainedLate = "迟来的附件";
    const int TipPlane = 0, DialogPlane = 1, RewardPlane = 2;
    const int Close = 0, Outside = 1, SetUp = 2, Unload = 3, Use = 5, Sell = 6, Confirm = 7, Decline = 8, Lose = 9, Keep = 10;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, Planes;
    public SceneObject[] glory;     // what shines around the window when it holds rewards
    public Text title, tip, ItemName, ItemDesc, Aside;
    public EnchantPrefabInfo described;
    public RewardGrid rewards;

    /// <summary>What the button of that name does, once.</summary>
    public Action? setup, unload, itemUSE, confirm, itemsell, upadteVersion;

    string goodsHeading = Gained;
    bool updateversion;
    bool selfclick;     // the description was opened from a reward, and closing it leads back to the rewards
    double deafUntil;   // in real time
    (Vector2 Pointer, int Keystrokes)? hand;    // as the rewards found it: while it goes on tapping there, it hasn't seen them

    static HalvexManager Game => HalvexManager.instance;

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        rewards.Init(OnItemClick);
    }

    public void ShowAlertType(RtAlertInfo alert) => ShowAlertContent((int)alert);

    /// <summary>The number goes where the alert's text has a {0}.</summary>
    public void ShowAlertType(RtAlertInfo alert, int number) => ShowContent(string.Format(Game.gamedata.getAlertInfo((int)alert).desc, number));

    /// <summary>Shows a rule's refusal, and tells whether there was one.</summary>
    public bool Refuses(RtAlertInfo? refusal)
    {
        if (refusal is { } alert)
            ShowAlertType(alert);
        return refusal != null;
    }

    public void ShowAlertContent(int alert) => ShowContent(Game.gamedata.getAlertInfo(alert).desc);

    public void ShowAlertContent(string content) => ShowContent(content);

    public void ShowContent(string content)
    {
        tip.text = content;
        Open("提示", TipPlane, Close);
    }

    /// <summary>A message about something won, which shines as rewards do.</summary>
    public void ShowWinnings(string content)
    {
        tip.text = content;
        Open(Gained, TipPlane, Close);
    }

    /// <summary>The <paramref name="aside"/> stands under the question, in a softer ink.</summary>
    public void ShowConfirmContent(string content, string aside = "")
    {
        ShowDialog("确认操作", content, Decline, Confirm);
        ShowAside(aside);
    }

    /// <summary>Asks before something is lost. The red button, which Enter presses, keeps it.</summary>
    public void ShowWarning(string content, string aside, Action lose)
    {
        ShowConfirmContent(content, aside);
        btns.ShowOnly(Outside, Lose, Keep);
        confirm = lose;
    }

    public void ShowItemUse(int itemid, string consequence = "")
    {
        var item = Game.gamedata.getItemInfo(itemid);
        ShowDialog(item.name, item.desc, Decline, Use);
        described.UpdateUI(itemid, 0);
        ShowAside(consequence);
    }

    /// <summary>It offers to sell only while somebody has set <see cref="itemsell"/>.</summary>
    public void ShowEquipSetUp(EquipInfo piece)
    {
        ShowEquip(piece, itemsell != null ? [Decline, SetUp, Sell] : [Decline, SetUp]);
        if (piece.equipplayerid != 0)
            ShowAside($"{Look.Of(Game.playermanager.GetPlayerInfo(piece.equipplayerid)).Name}正穿着，换走后那里就空了。");
    }

    public void ShowEquipUnload(EquipInfo piece) => ShowEquip(piece, Decline, Unload);

    public void ShowUpdateSkillUI(int itemid)
    {
        var skill = Game.gamedata.getskill(itemid);
        ShowDialog(skill.name, skill.desc, Close);
    }

    /// <summary>An item that something asks for.</summary>
    public void ShowAitemDesc(int itemid, int itemcount) =>
        ShowItem(itemid, itemcount > 1 ? string.Format(ChineseConfig.Baseinfo[23], itemcount, Game.Holdings.BalanceOf(itemid)) : "");

    /// <summary>An item that the player has, or could get. Of heroes, skins and gear the bag knows no number.</summary>
    public void ShowAitemDesc(int itemid) =>
        ShowItem(itemid, Game.gamedata.getAItemInfo(itemid).GetItemType() <= AItem.ItemType.Broken ? $"当前拥有该道具{Game.Holdings.BalanceOf(itemid)}" : "");

    public void ShowAitemListDesc(int itemid, int itemcount) => ShowAitemListDesc([new(itemid, itemcount)]);

    public void ShowAitemListDesc(List<PlayerItemInfo>? listitem) => ShowGoods(listitem, Gained);

    /// <summary>Goods of a mail that was claimed some time ago. Only now have they arrived.</summary>
    public void ShowLateGoods(List<PlayerItemInfo> goods) => ShowGoods(goods, GainedLate);

    /// <summary>Goods that lie in a city now. They are the player's once he has collected them in his capital.</summary>
    public void ShowStored(List<PlayerItemInfo>? goods) => ShowGoods(goods, "存入城中");

    /// <summary>From now on, closing the popup runs <see cref="upadteVersion"/>.</summary>
    public void OpenUpdateVersion() => updateversion = true;

    /// <summary>Stops the game until the popup is closed, whichever way.</summary>
    public void HoldClock() => World.Clock.Hold(this);

    /// <summary>For news that breaks into a run of taps: for a moment, the next ones don't close it unread.</summary>
    public void Linger() => deafUntil = World.Clock.RealTime + LingerSeconds;

    protected override void OnHidden() => World.Clock.Release(this);

    bool HasMoved => hand is var (pointer, keystrokes) && (World.Input.Keystrokes != keystrokes || Vector2.Distance(World.Input.Pointer, pointer) > HandSize);

    void OnButtonClick(SceneObject widget)
    {
        if (World.Clock.RealTime < deafUntil && !HasMoved)
            return;
        switch (widget.name)
        {
            case "close_btn" or "cancel_btn" when selfclick: OpenRewards(); break;
            case "close_btn" or "cancel_btn" when updateversion: CloseAndRun(ref upadteVersion); break;
            case "setup_btn": CloseAndRun(ref setup); break;
            case "unload_btn": CloseAndRun(ref unload); break;
            case "use_btn": CloseAndRun(ref itemUSE); break;
            case "confirm_btn": CloseAndRun(ref confirm); break;
            case "sell_btn": CloseAndRun(ref itemsell); break;
            default: sceneObject.active = false; break;
        }
    }

    void OnItemClick(PlayerItemInfo reward)
    {
        ShowAitemDesc(reward.itemid);
        selfclick = true;
    }

    // Closed first, so that a message which the callback shows stays.
    void CloseAndRun(ref Action? field)
    {
        var callback = field;
        field = null;
        sceneObject.active = false;
        callback?.Invoke();
    }

    void ShowItem(int itemid, string amounts)
    {
        var item = Game.gamedata.getAItemInfo(itemid);
        ShowDialog(item.GetItemName(), $"{item.GetItemDesc()}\n{amounts}".TrimEnd(), Close);
        described.UpdateUI(itemid, 0);
    }

    void ShowEquip(EquipInfo piece, params ReadOnlySpan<int> buttons)
    {
        var words = new PieceDescription(Game.gamedata, piece);
        string[] lines =
        [
            ShopManager.GetEquipInfo(piece).TrimEnd(), piece.enchantid != 0 ? string.Join("  ", words.EnchantLines) : "", words.SkillHeading, words.SkillText,
        ];
        ShowDialog(piece.name, string.Join('\n', lines.Where(line => line != "")), buttons);
        described.UpdateEquipUI(new EquipTemplate(piece));
    }

    void ShowDialog(string name, string description, params ReadOnlySpan<int> buttons)
    {
        (ItemName.text, ItemDesc.text, Aside.sceneObject.active) = (name, description, false);
        described.HideBroken();
        Open(buttons.Contains(Confirm) ? "提示" : "详情", DialogPlane, buttons);
    }

    void ShowAside(string text) => (Aside.text, Aside.sceneObject.active) = (text, text != "");

    void ShowGoods(List<PlayerItemInfo>? goods, string heading)
    {
        if (goods is not { Count: > 0 })
            return;
        goodsHeading = heading;
        OpenRewards();
        Linger();
        hand = (World.Input.Pointer, World.Input.Keystrokes);
        rewards.Show(goods);
        Planes[RewardPlane].size = rewards.view.sceneObject.size;
        World.Audio.Play("reward");
    }

    void OpenRewards() => Open(goodsHeading, RewardPlane, Close);

    void Open(string heading, int plane, params ReadOnlySpan<int> buttons)
    {
        title.text = heading;
        (selfclick, deafUntil, hand) = (false, 0, null);
        Planes.ShowOnly(plane);
        foreach (var ornament in glory)
            ornament.active = heading is Gained or GainedLate;
        btns.ShowOnly([Outside, .. buttons]);
        sceneObject.active = true;
    }
}
