namespace Halvex;

/// <summary>The screen of the world map: the land with its cities, finds and riders, and the views that lie over it.</summary>
public class WorldMapManager : ManagerBase
{
    const int FirstCity = 1;
    const float nexttime = 1;   // seconds from tick to tick

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Scroll view;
    public SceneObject Content, Mark;
    public BonusPrefab[] Bonus;
    public BonusView BonusPlane;
    public Button reportButton;
    public SceneObject TitleTips;
    public MapNews news;
    public CityRiders riders;
    public CityLineManager cityLineManager;
    public WorldCityInfo worldCityInfo;
    public CityReportManager cityReportManager;
    public CityFightPlaneManager cityFightPlaneManager;

    readonly List<CityPrefabManager> listselect = [];
    SaveWatch save;
    List<int> cutOff = [];  // cities that the last convoy could not reach

    public Conquest Map { get; private set; }

    public WorldFinds Finds { get; private set; }

    public void Init()
    {
        (Map, Finds) = (new(Game.gamedata, new Conqueror(Game)), new(Game.gamedata));
        Map.Load();
        Finds.LoadWorldInfo();
        Game.adRewards[AdType.CommanderReward] = Map.Commander.AddCommanderPoint;
        Game.adRewards[AdType.AutoTransport] = AutoTransport;
        Game.Menu.activityManager.AddScan(UpdateCityActivity);
    }

    public override void Show()
    {
        base.Show();
        Map.Commander.NameFlag(Game.Menu.mainUIPlayerInfo.Nickname);
        Map.Commander.UpdateCommanderMax();
        Visit(Map.Commander.HasMainCity ? Map.Commander.MainCity : FirstCity);
        UpdateCityInfo();
    }

    /// <summary>Scrolls a city into the middle, as far as the land goes.</summary>
    public void Centre(int cityid)
    {
        sceneObject.Arrange();
        var place = Game.gamedata.getWorldMapCityInfo(cityid).Place;
        view.offset = place with { Y = view.Content.size.Y - place.Y } - view.sceneObject.size / 2;
    }

    /// <summary>Chooses a city and goes there.</summary>
    public void Visit(int cityid)
    {
        Map.Orders.Disarm();
        Choose(cityid);
        Centre(cityid);
    }

    /// <summary>The target is looked for around the chosen city. Below it, the land would lie under the city's plate.</summary>
    public void LookAround()
    {
        Centre(worldCityInfo._selectcityid);
        if (World.Input.ByKeys)
            World.Input.Focus = MarkerOf(worldCityInfo._selectcityid);
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        foreach (var find in Bonus)
            find.sceneObject.OnClick(OnBonusClick);

        // From the north, so that the nearer roof lies on top.
        foreach (var row in Map.Cities.showcitylist.OrderByDescending(row => row.posy))
        {
            var marker = Documents.Create<CityPrefabManager>("Prefab/City", Content);
            (marker.CityID, marker.sceneObject.name, marker.sceneObject.position) = (row.idx, $"city_{row.idx}", row.Place);
            marker.sceneObject.OnClick(_ => CityClick(row.idx));
            listselect.Add(marker);
        }

        // The view is the free middle, into which the keys scroll a city; the land runs on under the bars.
        (view.sceneObject.clips, view.thumbSprite) = (false, null);
        Map.Reports.Created += SeeOff;
        Map.Resolution.Fought += news.Tell;
        Map.Resolution.ChangedHands += Celebrate;
    }

    protected override void OnShown() => Repeat(nexttime, Tick, delay: nexttime, realTime: true);

    protected override void OnFrame()
    {
        if (save.HasChanged())
            UpdateCityInfo();

        // The popup holds one thing at a time, so the word about the roads waits for the boxes' contents to be read.
        if (cutOff.Count > 0 && !Game.alertManager.sceneObject.active)
        {
            TellOfCutOff();
            cutOff = [];
        }
    }

    protected override void OnHidden()
    {
        // A fight that ran on unseen would make the player's next battle a quick one. It is fought again when he is back.
        if (!Game.finish && Game.Battle?.Mode is CityFight)
            Game.DropBattle();
        Cancel(Tick);
        UpdateCityActivity();
        Map.Orders.Disarm();
        worldCityInfo.CloseViews();
        Array.ForEach<ManagerBase>([cityReportManager, cityFightPlaneManager, BonusPlane], panel => panel.Hide());
        news.lines.Hide();
    }

    SceneObject? MarkerOf(int cityid) => listselect.Find(marker => marker.CityID == cityid)?.sceneObject;

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Hide(); break;
            case "reporttip_btn": cityReportManager.Show(); break;
        }
    }

    void OnBonusClick(SceneObject widget) => BonusPlane.ShowImage(widget.Get<BonusPrefab>().bonusid);

    void CityClick(int cityid)
    {
        var refusal = Map.Orders.AimAt(cityid);
        Choose(cityid);
        if (!Game.alertManager.Refuses(refusal) && World.Input.ByKeys)
            World.Input.Focus = worldCityInfo.MainButton;
    }

    void Choose(int cityid)
    {
        cityLineManager.GetCityPath(cityid);
        worldCityInfo.UpdateCityUI(cityid);
        Mark.position = Game.gamedata.getWorldMapCityInfo(cityid).Place;
        Mark.Bump();

        // The arrows begin at the button that Enter works.
        listselect.ForEach(marker => marker.sceneObject.Get<Button>().keys = marker.CityID == cityid ? [Key.Enter] : []);
    }

    void Tick()
    {
        // While he has the list of reports open, what is due waits for his hand.
        if (cityReportManager.sceneObject.active)
            Map.Tick.CheckCityAction();
        else
            Map.Tick.Pass();
        UpdateViews();
    }

    void UpdateCityInfo()
    {
        listselect.ForEach(marker => marker.UpdateUI(marker.CityID));
        foreach (var find in Bonus)
            (find.sceneObject.active, find.Tip.active) = (Finds.worldlist.ContainsKey(find.bonusid), Finds.Waits(find.bonusid));
        UpdateViews();
    }

    void UpdateViews()
    {
        ShowTip();
        worldCityInfo.Refresh();
        cityReportManager.Refresh();
        news.Refresh();
        riders.Refresh();
    }

    void ShowTip() => (TitleTips.active, reportButton.interactable) = (Map.Reports.CheckTip(), Map.Reports.Count > 0);

    void SeeOff(CityReportInfo report)
    {
        riders.CreateRider(report);
        if (report is { fromcityid: not 0, teamidx: >= 1, type: PlayerCityReportType.PlayerFight or PlayerCityReportType.TeamTransfer })
            World.Audio.Play("march-horn");
    }

    void Celebrate(PlayerCityInfo city)
    {
        MarkerOf(city.cityid)?.Bump();
        if (city.IsOwn)
            World.Audio.Play("star-up");
        else if (city.cityid == worldCityInfo._selectcityid)
        {
            worldCityInfo.CloseViews();
            Map.Orders.Disarm();    // nobody marches from here any more
        }
    }

    void AutoTransport()
    {
        (var opened, cutOff) = Map.Carriages.AutoTranssport();
        Game.alertManager.ShowStored(opened);
    }

    void TellOfCutOff()
    {
        var names = Game.gamedata.getWorldMapCityInfo(cutOff[0]).name + (cutOff.Count > 1 ? $"等{cutOff.Count}城" : "");
        Game.alertManager.ShowContent($"{names}与都城隔断，物资留在城中。\n其余各城的都已上路。");
    }

    void UpdateCityActivity()
    {
        AddActivityStageInfo(ActivityFinishType.CityLevel, city => city.citylv);
        AddActivityStageInfo(ActivityFinishType.CityMainLevel, city => city.maincitylevel);
    }

    void AddActivityStageInfo(ActivityFinishType kind, Func<PlayerCityInfo, int> level) =>
        Game.Holdings.Report(kind, goal => Map.Cities.Own.Count(city => level(city) >= goal.star));
}
