using Halvex.Net;
using Halvex.Net.GameProtocolClient;

namespace Halvex;

/// <summary>The long-boat race. The server rows it; the panel shows it, and passes on what the player does.</summary>
public partial class LongBoatManager : ManagerBase
{
    const float SecondsOverboard = 10, SmallestFailPlane = 0.6f;
    const int Volley = 10;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, targets;     // the targets by group
    public SceneObject TipTitle, UseItemPlane, FailPlane, Content;
    public LongBoatPrefabManager[] Riders;  // by group
    public EnchantPrefabInfo[] UseItem;     // by LongBoatUseItemType
    public Toggle ArrowMinSelect;
    public Text throwTitle;
    public Text[] targetNames;

    public readonly Rower Rower = new(Game.Holdings, HalvexManager.cmd.game);

    Pool<LongBoatDamagePrefabManager> damagelist;
    LongBoatUseItemType longBoatUseItemType;

    // The boat whose figures are shown.
    int playerGroup;

    // This connection has told the whole race since the panel opened.
    bool isTold;
    bool wasToldOfNoTeam;

    // By the game clock, when the full list was last asked for.
    long askedRace;

    public PlayerLongBoatInfo playerLongBoatInfo => Rower.playerLongBoatInfo;

    static long RaceOnTheClock => RaceTimetable.NumberAt(Util.GetTimeStampSecond());

    public void Init() => Rower.LoadPlayerLongBoatInfo();

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        UseItem.Select(cell => cell.Select).OnClick(OnUseItemClick);
        foreach (var (place, boat) in Riders.Index())
            boat.Init(place + 1, OnLongBoatClick);
        damagelist = new(() => Documents.Create<LongBoatDamagePrefabManager>("Prefab/LongboatDamagePrefab", Content));
        countdown.Run(TimeLeft);
    }

    protected override void OnShown()
    {
        isTold = wasToldOfNoTeam = UseItemPlane.active = TipTitle.active = false;
        wasConnected = Game.netMgr.isConnect;
        AskForRace();
        UpdateLongBoatUI();
        Repeat(DrumSeconds, Drum, realTime: true);
    }

    protected override void OnHidden() => Cancel(Drum);

    /// <summary>A new session doesn't know that the panel is open.</summary>
    public void OnLogin()
    {
        Rower.ForgetItemsOnTheWire();
        if (sceneObject.visible || Rower.HasJoined)
            AskForRace();
    }

    public void OnList(int state, int joined)
    {
        var (isNewRace, wasRowing) = (state < playerLongBoatInfo.longboattype, Rower.IsRowing);
        Rower.Told(state, joined);
        NoteArrival(wasRowing, isNewRace);
        if (!isTold && sceneObject.visible)
        {
            (isTold, playerGroup) = (true, Rower.OwnBoat);

            // A restart or a broken line may have left him in the water, as far as the server knows.
            if (Rower is { HasJoined: true, State: LongBoatStatue.Move, IsOverboard: false })
                Rower.RunAfterBoat();
        }
        UpdateLongBoatUI();
    }

    /// <summary>A pushed list doesn't tell who has joined, so a new race is asked for in full.</summary>
    public void OnNews(int state)
    {
        var (isNewRace, wasRowing) = (state < playerLongBoatInfo.longboattype, Rower.IsRowing);
        if (state != playerLongBoatInfo.longboattype)
            Rower.Told(state, isNewRace ? 0 : playerLongBoatInfo.group);
        NoteArrival(wasRowing, isNewRace);
        if (isNewRace && sceneObject.visible)
        {
            playerGroup = Rower.OwnBoat;
            AskForRace();
        }
        UpdateLongBoatUI();
    }

    /// <summary>Anybody's use of an item.</summary>
    public void NotifyLongBoatFight(SC_NotifyLongBoatFight notice)
    {
        if (!Rower.IsBoat(notice.group))
            return;
        Rower.SeeItem(notice.group, notice.itemid);
        if (!sceneObject.visible)
            return;
        switch (notice.itemid)
        {
            case ItemConfig.BoatArrow or ItemConfig.BoatFire: CreateDamageItem(notice.group, notice.itemid, notice.itemnum); break;
            case ItemConfig.BoatWhip: ShowWhip(notice.group); break;
            case ItemConfig.BoatShield: OpenShield(notice.group); break;
        }
    }

    public void LongBoatDamage(long damage) => HalvexManager.cmd.game.LongBoatDamage(Rower.OwnBoat, damage);

    public void OnBlowLanded()
    {
        Rower.Board();
        if (sceneObject.visible && Rower.IsBoat(Rower.OwnBoat))
            Riders[Rower.OwnBoat - 1].ExpectBlow();
    }

    /// <summary>A player who lost against a pirate is out of the race for a while, and then runs after the boat.</summary>
    public void PlayerFailLongBoat()
    {
        sceneObject.Build();
        FailPlane.KillTweens();
        (Rower.IsOverboard, FailPlane.active, FailPlane.scale) = (true, true, new(SmallestFailPlane));
        FailPlane.ScaleTo(1, SecondsOverboard).Eased(Ease.Linear).InRealTime().Then(() =>
        {
            FailPlane.active = false;
            Rower.RunAfterBoat();
        });
    }

    void AskForRace()
    {
        askedRace = RaceOnTheClock;
        HalvexManager.cmd.game.LongBoatList();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "shu_btn" or "wei_btn" or "wu_btn" or "qun_btn": Throw(Array.IndexOf(targets, widget) + 1); break;
            case "useclose_btn": (UseItemPlane.active, World.Input.Focus) = (false, UseItem[(int)longBoatUseItemType].Select); break;
            case "tips_btn": TipTitle.active = true; break;
            case "tipsclose_btn": TipTitle.active = false; break;
            case "encourage_btn" when Rower.State == LongBoatStatue.Wait && playerGroup != Rower.OwnBoat:
                Game.alertManager.ShowAlertType(RtAlertInfo.LongBoatGroupLimit);
                break;
            case "join_btn" or "run_btn": OnLongBoatClick(Rower.OwnBoat); Ask(Rower.Join); break;
            case "encourage_btn": Ask(Rower.Cheer); break;
            case "close_btn": Hide(); break;
        }
    }

    void OnLongBoatClick(int group)
    {
        playerGroup = group;
        UpdateBasicUI();
        if (UseItemPlane.active && group != Rower.OwnBoat)
            Throw(group);   // which boat was the question
    }

    void OnUseItemClick(SceneObject cell)
    {
        UseItemPlane.active = false;
        if (!CheckRacing())
            return;
        var kind = (LongBoatUseItemType)Array.FindIndex(UseItem, it => it.Select == cell);
        if (kind is LongBoatUseItemType.Whip or LongBoatUseItemType.Shield)
        {
            LongBoatFight(Rower.OwnBoat, ItemOf(kind), 1);
            return;
        }
        longBoatUseItemType = kind;
        ShowUseItemGroup();
    }

    void ShowUseItemGroup()
    {
        foreach (var (place, target) in targets.Index())
            target.active = place + 1 != Rower.OwnBoat;
        UpdateTargets();
        throwTitle.text = $"{Game.gamedata.getAItemInfo(ItemOf(longBoatUseItemType)).GetItemName()}招呼哪一家？";
        (UseItemPlane.active, ArrowMinSelect.sceneObject.active) = (true, longBoatUseItemType == LongBoatUseItemType.Arrow);
        World.Input.Focus = Array.Find(targets, target => target.active);
    }

    void UpdateTargets()
    {
        foreach (var (place, name) in targetNames.Index())
        {
            var seconds = Rower.WorksFor(place + 1, ItemOf(longBoatUseItemType));
            name.text = LongBoatRankRow.NameOf(place + 1) + (seconds > 0 ? $" {seconds}秒" : "");
        }
    }

    void Throw(int group)
    {
        if (CheckRacing())
            LongBoatFight(group, ItemOf(longBoatUseItemType), 1);
    }

    void LongBoatFight(int group, int itemid, int itemnum)
    {
        var target = longBoatInfos.Find(boat => boat.group == group);
        if (Game.alertManager.Refuses(target.distance >= dismax ? RtAlertInfo.BoatAshore : target.enemyhp > 0 ? RtAlertInfo.NoRace : null))
            return;
        if (Rower.WorksFor(group, itemid) is > 0 and var seconds)
        {
            Game.alertManager.ShowAlertType(itemid == ItemConfig.BoatFire ? RtAlertInfo.BoatAfire : RtAlertInfo.BoatItemWorks, seconds);
            return;
        }
        if (itemid == ItemConfig.BoatArrow && ArrowMinSelect.isOn)
            itemnum = Math.Min(Volley, Game.Items.GetPlayerItemCount(itemid));
        if (!Rower.Use(group, itemid, itemnum))
            Game.alertManager.ShowAlertType(RtAlertInfo.NoItem);
    }

    bool CheckRacing()
    {
        if (isTold && Rower.MayUseItems)
            return true;
        Game.alertManager.ShowAlertType(Game.netMgr.isConnect ? RtAlertInfo.NoRace : RtAlertInfo.NoConnection);
        return false;
    }

    /// <summary>His team fights while he watches, and once he is aboard also while he is elsewhere, but for a battle of his own.</summary>
    void FightPirate()
    {
        var isAtHand = sceneObject.visible ? isTold : Rower.HasJoined && !Game.IsBattleShown && !Game.Menu.arrowManager.sceneObject.active;
        if (!isAtHand || Game.IsFightingPirate || !Rower.MayFight)
            return;
        if (Rower.CreateLongBoatFightMap() is { } fight)
        {
            Game.OpenLongBoatFightPlane(fight, outcome => LongBoatDamage(outcome.Damage));
        }
        else if (!wasToldOfNoTeam && sceneObject.visible && !Game.alertManager.sceneObject.active)
        {
            wasToldOfNoTeam = true;
            Game.alertManager.ShowAlertType(RtAlertInfo.EmpeyTeamLimit);
        }
    }

    // Who is elsewhere hears how his boat did as soon as he stands before the city's gate.
    void NoteArrival(bool wasRowing, bool isNewRace)
    {
        if (!wasRowing || !isNewRace && (Rower is not { HasJoined: true, State: LongBoatStatue.Finish } || sceneObject.visible))
            return;
        var place = ToldBoats.FindIndex(boat => boat.group == Rower.OwnBoat);
        var news = isNewRace ? "上一场龙舟早已靠岸，名次没赶上看。"
            : $"龙舟靠岸了，{LongBoatRankRow.NameOf(Rower.OwnBoat)}的船得了第{GameConfig.bignum[Math.Max(0, place)]}。\n{PrizeNews}";
        Game.Menu.visitors.Add(() => Game.alertManager.ShowContent(news));
    }

    void CreateDamageItem(int group, int itemid, int itemnum) =>
        damagelist.Take().Fly(itemid, itemnum, Content.ToLocal(Riders[group - 1].RiderPlayer.WorldRect.Centre));

    void ShowWhip(int group) => Riders[group - 1].ShowWhip();

    void OpenShield(int group) => Riders[group - 1].ShowShield();

    static void Ask(Func<bool> request)
    {
        if (request())
            World.Audio.Play("boat-drum");
        else
            Game.alertManager.ShowAlertType(RtAlertInfo.NoConnection);
    }

    static int ItemOf(LongBoatUseItemType kind) => ItemConfig.BoatArrow + (int)kind;
}
