using Halvex.Net;

namespace Halvex;

/// <summary>The root of the scene: it starts the game, and everything reaches everything else through it.</summary>
public partial class HalvexManager : Component
{
    public static HalvexManager instance;

    static ServerAddresses servers;

    // Bound by name from the document in assets/scenes.
    public SceneObject NetNotify;
    public LoadingManager loadingManager;
    public MainCityManager mainCityManager;
    public GridView gridView;
    public ADManager aDManager;
    public GuideManager guideManager;
    public SelectPlayerManager selectplayermanager;
    public ProfessionIntroduceManager professionIntroduceManager;
    public AlertManager alertManager;
    public PriviteManager priviteManager;
    public TraceMgr traceMgr;

    public readonly Holdings Holdings = new();
    public readonly HalvexResources gameresource = new();
    public readonly DataMgr dataMgr;
    public readonly SceneMgr sceneMgr;
    public readonly Phone phone;
    public readonly AdPayout adPayout;
    public ResourcesMgr resourcesMgr;
    public LoadingMgr loadingMgr;
    public WebBackend web;

    /// <summary>The program's version code, which must reach the one in the table "version".</summary>
    public int version = 1736;
    public Channel channeltype;

    // The grid battle that is being fought, or comes next.
    public GameType gameType;
    public int mapid = 1, hardtype = 2, turn, mapexp;

    /// <summary>The leader's level when the grid battle began.</summary>
    public int levelBefore;

    int storyid;

    public HalvexManager()
    {
        instance = this;
        dataMgr = new(Holdings);
        sceneMgr = new(Holdings);
        phone = new(this);
        adPayout = new(this);
        cloud = new(this);
        stages = new(this);
        cmd = new(this);
        netCallback = new(typeof(CommandGame), cmd.Analytical);
        netMgr = new(servers, netCallback, cmd.game.SessionOpen);
    }

    // Short ways to what nearly everybody needs.
    public HalvexData gamedata => Holdings.gamedata;
    public HXDataRole Role => Holdings.Role;
    public PlayerItemManager Items => Holdings.Items;
    public HalvexPlayerManager playermanager => Holdings.playermanager;
    public PlayerMoneyManager playerMoneyManager => Holdings.playerMoneyManager;
    public Collections Collections => Holdings.Collections;
    public HeroTrainer Heroes => Holdings.Heroes;
    public MainUIManager Menu => mainCityManager.mainUIManager;
    public FactionChoice Factions => Holdings.Factions;

    /// <summary>The tables are loaded, and the menu and its features are initialised.</summary>
    public bool IsReady { get; private set; }

    Music MainMusic => sceneObject.Get<Music>();

    /// <summary>Builds the game's one scene, which then starts itself and talks to these servers.</summary>
    public static void Build(SceneObject root, ServerAddresses addresses)
    {
        servers = addresses;
        (Util.timenow, Util.timetoday) = (0, 0);
        HalvexGameSettingInfo.Reset();
        Documents.UseScriptsOf(typeof(HalvexManager).Assembly);
        Documents.Create(nameof(HalvexManager), root);
    }

    /// <summary>Plays the piece that belongs to where the player is, or none, as the setting says.</summary>
    public void UpdateMusic()
    {
        if (!HalvexGameSettingInfo.music)
            World.Audio.Music = null;
        else if (IsBattleShown)
            gridView.sceneObject.Get<Music>().Play();
        else if (Menu.arrowManager.sceneObject.active)
            Menu.arrowManager.fightmusic.Play();
        else
            MainMusic.Play();
    }

    public void CloseMainMusic() => MainMusic.Stop();

    public void AddMapExp(int exp) => mapexp += exp;
}
