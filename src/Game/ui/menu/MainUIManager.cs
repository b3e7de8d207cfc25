namespace Halvex;

/// <summary>The main menu: it holds every feature, starts them all and opens them.</summary>
public partial class MainUIManager : ManagerBase
{
    static readonly Dictionary<string, int> LevelGates = new() { ["picturescroll_btn"] = 30, ["record_btn"] = RecordTrainer.OpeningLevel };

    const float CrossfadeSeconds = 0.2f;

    /// <summary>The first rows of the lessons about the city's doors. The last leads to the first stage.</summary>
    static readonly int[] Lessons = [41, 141, 142];

    // Bound by name from the document in assets/scenes.
    public Door[] btns;
    public SceneObject Home;    // the city and its doors
    public MenuQueue visitors;
    public CitySquare square;
    public ManagerBase drawer;  // the doors for which the city has no room
    public MainUIPlayerInfo mainUIPlayerInfo;
    public StageManager stageManager;
    public WorldMapManager worldMapManager;
    public ClimbTowerManager climbTowerManager;
    public AbyssManager abyssManager;
    public SignManager signManager;
    public RankManager rankManager;
    public MailManager mailManager;
    public HalvexTaskManager taskManager;
    public ActivityManager activityManager;
    public SongManager songManager;
    public OffLineRewardManager offLineRewardManager;
    public HeroManager heroManager;
    public PictureScrollManager pictureScrollManager;
    public RecordManager recordManager;
    public EquipManager equipManager;
    public ForgeManager forgeManager;
    public DictionaryManager dictionaryManager;
    public ComposeManager composeManager;
    public ArrowManager arrowManager;
    public ResearchManager researchManager;
    public LeaderSkillManager leaderSkillManager;
    public ArrowUnlockManager arrowUnlockManager;
    public RecruitManager recruitManager;
    public GameShopManager shopManager;
    public ExchangeManager exchangeManager;
    public GiftRewardManager giftRewardManager;
    public BiddingManager biddingManager;
    public LongBoatManager longBoatManager;
    public RouletteManager rouletteManager;
    public ItemBuyPlaneManager itemBuyPlaneManager;

    /// <summary>The panels that close when the player returns to the menu.</summary>
    public ManagerBase[] features;

    // Through which the player left. The ring is there again when he comes back.
    SceneObject? door;

    public ADManager aDManager => Game.aDManager;
    public GuideManager guideManager => Game.guideManager;

    /// <summary>The order is fixed: a feature may rely on those before it.</summary>
    public void Init()
    {
        btns.Select(door => door.sceneObject).OnClick(OnButtonClick);

        Game.Collections.Init();
        equipManager.Init();
        heroManager.Init();
        recruitManager.Init();
        shopManager.Init();
        aDManager.Init();
        signManager.Init();
        mailManager.Init();
        taskManager.Init();
        mainUIPlayerInfo.Init();
        stageManager.Init();
        dictionaryManager.Init();
        worldMapManager.Init();
        composeManager.Init();
        activityManager.Init();
        exchangeManager.Init();
        pictureScrollManager.Init();
        recordManager.Init();
        giftRewardManager.Init();
        songManager.Init();
        abyssManager.Init();
        longBoatManager.Init();
        biddingManager.Init();
        guideManager.Init();
        offLineRewardManager.Init();
        arrowManager.Init();
        researchManager.Init();
        Dot("build_btn").Ask(() => Game.Collections.Research.AnyAffordable(Game.Role.gold));
        leaderSkillManager.Init();
        rouletteManager.Init();
        arrowUnlockManager.Init();
    }

    public override void Show()
    {
        Game.ShowScreen(Screen.Menu);
        OpenMainUI();
    }

    /// <summary>Returns to the menu from wherever the player is.</summary>
    public void OpenMainUI()
    {
        Cancel(LeaveHome);
        Home.active = true;
        mainUIPlayerInfo.Show();
        foreach (var feature in features)
            feature.Hide();
        Game.professionIntroduceManager.Hide();
        square.Refresh();
        visitors.Add(offLineRewardManager.Check);
        guideManager.Show();

        // Before the pot, which calls a new player to it, also if his first run was cut off.
        if (!guideManager.HasRun(Lessons[0]))
            visitors.Add(Teach);
        giftRewardManager.CheckTip();
        Game.UpdateMusic();
        if (World.Input.ByKeys && door is { visible: true })
            World.Input.Focus = door;
    }

    /// <summary>A few doors more, when he comes home from a run with gold to spend.</summary>
    public void Teach()
    {
        var lessons = Game.GetStoryid() > 0 ? Lessons[..^1] : Lessons;
        if (Game.Collections.Research.AnyAffordable(Game.Role.gold))
            guideManager.SetGuideStep(lessons.FirstOrDefault(lesson => !guideManager.HasRun(lesson)));

        // The pot would stand before the door that the lesson lights, so it calls on a way home without one.
        if (guideManager.sceneObject.active)
            visitors.Remove(giftRewardManager.Visit);
    }

    /// <summary>The red dot on a door.</summary>
    public RedDot Dot(string door) => btns.First(it => it.sceneObject.name == door).dot ?? throw new ArgumentException($"{door} has no dot.");

    public bool HasLevelFor(string door) => Game.Role.level >= LevelGates.GetValueOrDefault(door);

    /// <summary>Goes through the door of that name, or tells the player why not.</summary>
    public void Enter(string door) => Door.Pass(LevelGates.GetValueOrDefault(door), Behind(door));

    void OnButtonClick(SceneObject widget)
    {
        door = widget;
        Enter(widget.name);
    }

    /// <summary>What a door opens.</summary>
    Action? Behind(string door) => door switch
    {
        "fight_btn" => Fight,
        "build_btn" => researchManager.Show,
        "talent_btn" => leaderSkillManager.Show,
        "stage_btn" => stageManager.Show,
        "climbequip_btn" => climbTowerManager.ShowEquipment,
        "sign_btn" => signManager.Show,
        "mail_btn" => mailManager.Show,
        "mission_btn" or "task_btn" => taskManager.Show,
        "activity_btn" => activityManager.Show,
        "song_btn" => songManager.Show,
        "rank_btn" => rankManager.Show,
        "hero_btn" => heroManager.Show,
        "seal_btn" or "picturescroll_btn" => pictureScrollManager.Show,
        "record_btn" => recordManager.Show,
        "pro_btn" => Game.professionIntroduceManager.Show,
        "bag_btn" => () => equipManager.Open(BagType.Item),
        "equip_btn" => () => equipManager.Open(BagType.Equip),
        "dictionary_btn" => dictionaryManager.Show,
        "decompose_btn" => composeManager.Show,
        "city_btn" => Game.mainCityManager.Open,
        "recruit_btn" => recruitManager.Show,
        "shop_btn" => shopManager.Show,
        "exchange_btn" => exchangeManager.Show,
        "gift_btn" => giftRewardManager.Show,
        "roulette_btn" => rouletteManager.Show,
        "pet_btn" or "pvp_btn" => () => Game.alertManager.ShowAlertType(RtAlertInfo.UnlockLimit),
        "more_btn" => drawer.Show,
        "main_btn" or "mainui_btn" => OpenMainUI,
        _ => null,
    };

    // The city stays until the battle has faded in over it.
    void Fight()
    {
        arrowManager.Fight();
        After(CrossfadeSeconds, LeaveHome, realTime: true);
    }

    void LeaveHome() => Home.active = false;
}
