namespace Halvex;

/// <summary>
/// The controller of the archery battle, through which all its pieces reach each other.
/// This file is the life of a run; the others hold its waves, tower, values, gains, swords and cards.
/// </summary>
public partial class AutoRotation : FieldPiece
{
    public const int TopSpeed = 2;

    const int FirstRunGuide = 45;
    const float RunSeconds = 720, IntroSeconds = 2, IntroScale = 0.6f;

    public static AutoRotation instance;

    // Bound by name from the document in assets/scenes.
    public SceneObject Content, Figures, JianContent;
    public Scenery scenery;
    public Daylight daylight;
    public ArrowPlayerMove arrowPlayerMove;
    public HeroLook Player;
    public EnemyExpManager enemyExpManager;
    public POPManager pOPManager;
    public ArrowSkillAnimationManager arrowSkillAnimationManager;
    public Sparks sparks;
    public ScreenShake screenShake;
    public Drama drama;
    public RunOpening opening;
    public Spoils spoils;
    public ArrowUIManager arrowUIManager;
    public ArrowStageUIManager arrowStageUIManager;
    public FightSkillManager fightSkillManager;
    public ArrowLotteryManager arrowLottery;

    /// <summary>The run is not being played: before the intro has ended, and after a fall.</summary>
    public bool finish = true;

    /// <summary>Seconds left of the run.</summary>
    public float _fighttime;

    readonly Space space = new();
    int adrecover;  // revives used or declined
    Tween intro;

    public AutoRotation()
    {
        instance = this;
        listenemy = new(() => Embodied<ArrowEnemyPrefabManager>("Prefab/EnemyPrefab", Figures!));
        listarrow = new(() => Embodied<ArrowPrefabManager>("Prefab/ArrowPrefab", JianContent!));
        listautoarrow = new(() => Embodied<ArrowPrefabManager>("Prefab/ArrowPrefab", JianContent!));
        listskilljian = new(() => Documents.Create<SkillPrefabManager>("Prefab/SkillJian", Figures!));
    }

    /// <summary>The saved speed is the grid battle's too, which goes faster and asks for no nobility.</summary>
    public static int Speed => Math.Min(HalvexGameSettingInfo.speed, Game.Role.viplevel > 0 ? TopSpeed : 1);

    public Vector2 HeroPosition => arrowPlayerMove.Place;

    /// <summary>He may already walk during the intro.</summary>
    public bool HeroMayWalk => !finish || intro.IsRunning;

    public void Init()
    {
        arrowUIManager.Init();
        fightSkillManager.Init();
        arrowLottery.Init();
        Game.adRewards[AdType.RevoverGame] = RecoverGame;
    }

    /// <summary>Begins a run, from any state. Of the last one only the luck is kept.</summary>
    public void GameStart()
    {
        ClearField();
        (adrecover, _fighttime) = (0, RunSeconds);
        StartWaves();
        fightSkillManager.UpdateFightCardList();
        StartHero(Game.playermanager.getPlayerInfoForHeroID(Collections.LeaderHeroId));
        arrowUIManager.StartRun();

        Game.CloseMainMusic();
        UpdateMusic();
        World.Clock.Speed = Speed;
        World.Clock.RestartSteps();
        InitGmastartAnimation();
    }

    /// <summary>Offers the run's one revive or, after that, shows the result.</summary>
    public void FinishGame()
    {
        finish = true;
        if (adrecover == 0)
        {
            arrowUIManager.arrowRecoverUIManager.Show();
            return;
        }
        LeaveField();
        arrowUIManager.arrowResultUIManager.Show();
    }

    /// <summary>Ends the run without a revive.</summary>
    public void GiveUp()
    {
        adrecover++;
        arrowUIManager.arrowRecoverUIManager.Hide();
        FinishGame();
    }

    /// <summary>The clock is not set back: a run that it has ended ends again at once.</summary>
    public void RecoverGame()
    {
        adrecover++;
        finish = false;
        World.Clock.Speed = Speed;
        ReviveTower();
        arrowUIManager.arrowRecoverUIManager.Hide();
    }

    /// <summary>Nothing of the run goes on, and time and music are the menu's again.</summary>
    public void LeaveField()
    {
        ClearField();
        World.Clock.Speed = 1;
        Game.UpdateMusic();
    }

    /// <summary>Shows a text over the hero's head.</summary>
    public void Announce(string text) => pOPManager.CreateSkillPrefab(HeroPosition, text);

    public static bool CheckRandom(float value) => value >= 100 || (value > 0 && Chance.Rules.Range(0, 100) <= value);

    protected override void OnFrame()
    {
        if (finish || World.Clock.IsHeld)
            return;

        var seconds = World.Clock.Delta;
        Regenerate(seconds);
        queue.Arrowreload -= seconds;
        enemyreloadtime -= seconds;
        if (!bosscreate && HalvexGameSettingInfo.endless == 0)
            _fighttime = Math.Max(0, _fighttime - seconds);
        if (_fighttime <= 0)
        {
            Downfall = "时辰已到。想走得更远，“设置”里时间选“无尽”。";
            FinishGame();
        }
    }

    protected override void OnStep()
    {
        if (finish)
        {
            space.Rest();
            FadeFallenBosses();
            return;
        }

        StepSwords();
        space.Step();
        StepEnemies();
        arrowPlayerMove.UpdateExpCollider();
        enemyExpManager.Collect(HeroPosition, arrowPlayerMove.PlayerExpCollider);
        StepTower();
        RefreshExp();
        SkillBuffTurn();
        Fire();
        Spawn();
    }

    T Embodied<T>(string document, SceneObject layer) where T : Component
    {
        var made = Documents.Create(document, layer);
        space.Add(made.Get<Body>());
        return made.Get<T>();
    }

    void ClearField()
    {
        finish = true;
        intro.Kill();
        Cancel(FinishGame);
        foreach (var enemy in listenemy)
            enemy.OnFinish();
        PutSwordsAway();
        pOPManager.HideAll();
    }

    void StartHero(HalvexStruct.PlayerInfo record)
    {
        var playerinfo = new PlayerInfo(Game.Holdings);
        playerinfo.UpdateUI(record);
        Player.Dress(record.useskin != 0 ? record.useskin : Game.gamedata.getPlayerBaseInfo(record.InfoId).skin);
        arrowPlayerMove.Place = Vector2.Zero;

        InitArrowInfo(playerinfo);
        UpdateArrowBaseInfo(record.exclusivebroken);
    }

    void UpdateArrowBaseInfo(int limitBreaks)
    {
        StartTower();
        StartGains();
        StartSwords(limitBreaks);
    }

    // A boss brings a piece of his own.
    void UpdateMusic()
    {
        var panel = Game.Menu.arrowManager;
        panel.fightmusic.piece = panel.pieces[bosscreate ? 1 : 0];
        Game.UpdateMusic();
    }

    void InitGmastartAnimation()
    {
        opening.Begin();
        arrowUIManager.line.Say(FirstRunGuide);
        screenShake.sceneObject.scale = new(IntroScale);
        intro = screenShake.sceneObject.ScaleTo(1, IntroSeconds).Eased(Ease.InOut).Then(() =>
        {
            finish = false;
            UpdateJianzhenPos();
            CreateEnemy(NearSpawn);
        });
    }
}
