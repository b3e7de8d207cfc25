using static Halvex.HalvexStruct.PlayerCityTypeGroup;

namespace Halvex;

/// <summary>What lies on the map about the chosen city: who holds it, what it yields, and the ways into its views.</summary>
public class WorldCityInfo : MapView
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public EnchantPrefabInfo PlayerIcon;
    public Text CityName, PlayerName, PlayerLv, CommanderText, CommanderTime, TurnTime;
    public StarBar HeroIconStar;
    public Text Holders, Vacant, lookLabel;
    public EnchantPrefabInfo[] heads;
    public Text[] ValueDescText;
    public Toggle[] WorldTypes;     // peace, war
    public SceneObject infoButton, marchButton, attackButton, lookButton, BoxTip;
    public MapHint HintPlate;
    public CityPolitics PoliticsPlane;
    public CityTeamList EnemyInfoPlane;
    public CityHeroSelection SelectPlayerPlane;
    public CityBoxes RewardPlane;
    public CityView[] views;

    /// <summary>The city that is shown.</summary>
    public int _selectcityid { get; private set; }

    /// <summary>Where the keys go on when they have chosen a city.</summary>
    public SceneObject MainButton => marchButton.active ? marchButton : attackButton.active ? attackButton : lookButton;

    /// <summary>"59:07"</summary>
    public static string TimeUntil(long time) => TimeSpan.FromSeconds(Math.Max(0, time - Map.Now)).ToString(time - Map.Now >= Util.Hour ? @"h\:mm\:ss" : @"mm\:ss");

    public void UpdateCityUI(int cityid)
    {
        _selectcityid = cityid;
        Refresh();
    }

    public void CloseViews() => Array.ForEach(views, view => view.Hide());

    public void Refresh()
    {
        var city = Map.Cities.GetPlayerCityInfo(_selectcityid);
        CityName.text = $"{NameOf(city.cityid)}<size=22> LV:{city.citylv}</size>";
        if (city.IsOwn)
            ShowOwn(city);
        else
            ShowEnemy(city);
        ShowIncome(Map.Boxes.RowOf(city.citylv));
        ShowButtons(city);
        ShowCommand();
        HintPlate.Refresh(city, EnemyInfoPlane.sceneObject.active);
        foreach (var view in views.Where(view => view.sceneObject.active))
            view.Refresh();
    }

    /// <summary>Arms an action from the shown city, and lets the player pick its team.</summary>
    public void ChooseTeamFor(PlayerCityTypeGroup action)
    {
        Map.Orders.Arm(action, _selectcityid);
        EnemyInfoPlane.Show();
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        foreach (var toggle in WorldTypes)
            toggle.onValueChanged = _ => OnToggleClick(toggle);
    }

    void OnButtonClick(SceneObject widget)
    {
        Map.Orders.Disarm();
        switch (widget.name)
        {
            case "info_btn": PoliticsPlane.Show(); break;
            case "fight_btn": ChooseTeamFor(Fight); break;
            case "look_btn": EnemyInfoPlane.Show(); break;
        }
        Refresh();
    }

    void OnToggleClick(Toggle toggle)
    {
        var war = toggle == WorldTypes[1];
        if (war && !Map.Commander.IsAtWar && MapHint.OpenCities is > 0 and var open)
        {
            ShowCommand();
            Game.alertManager.ShowWarning($"边境有{open}座空城，现在就开战？", "敌军一来就丢。先各派一队去守。", () => Declare(war));
        }
        else
            Declare(war);
    }

    void Declare(bool war)
    {
        Map.Commander.Declare(war);
        Refresh();
    }

    // The first hero of its first team speaks for it; without a team, the player himself.
    void ShowOwn(PlayerCityInfo city)
    {
        var team = Map.Teams.GetPlayerCityAllTeamInfoList(city.cityid).FirstOrDefault(new PlayerCityTeamInfo());
        var heroes = Conqueror.HeroesOf(team.herolist);
        if (heroes is [var leader, ..])
            ShowLeader(leader.useicon != 0 ? leader.useicon : leader.InfoId, Tables.getPlayerBaseInfo(leader.InfoId).name, leader.level, leader.star);
        else
            ShowLeader(Game.Menu.mainUIPlayerInfo._playericon, "", Game.Role.level, 1);

        heads.Fill(heroes, (cell, hero) => cell.UpdateHeadUI(hero.InfoId, showskin: true));
        var isOut = heroes.Count > 0 && !Map.Teams.IsIdleIn(team.teamidx, city.cityid);
        (Holders.text, Vacant.text) = (isOut ? "在外" : "我军", heroes.Count > 0 ? "" : "此城没有队伍驻守");
    }

    void ShowEnemy(PlayerCityInfo city)
    {
        var (row, groups) = (Tables.getWorldMapCityInfo(city.cityid), Map.Reports.DefendersOf(city));
        var rank = groups is [var first, ..] ? Map.Garrisons.GetCityEnemyAddInfo(first.entmylv) : new() { level = 1, star = 1 };
        var faction = ChineseConfig.PlayerGroupType[Map.Garrisons.FactionOf(city.cityid)];
        ShowLeader(row.heroid1, $"{faction} · {Look.Face(row.heroid1).Name}", rank.level, rank.star);

        var posts = Garrisons.PostsOf(Tables.getWorldMapCityInfo(groups.FirstOrDefault().cityid)).ToList();
        heads.Fill(posts, (cell, post) => cell.UpdateHeadUI(post.Hero, showskin: false));
        (Holders.text, Vacant.text) = ("守军", posts.Count > 0 ? "" : "守军不在城中");
    }

    void ShowLeader(int icon, string name, int level, int star)
    {
        PlayerIcon.UpdateHeadUI(icon, showskin: false);
        (PlayerName.text, PlayerName.sceneObject.active, PlayerLv.text) = (name, name != "", $"LV:{level}");
        UpdateHeroStar(star);
    }

    void UpdateHeroStar(int star) => HeroIconStar.ShowHero(star);

    void ShowIncome(ClimbTowerRewardInfo income)
    {
        foreach (var (text, amount) in ValueDescText.Zip([income.minslilver, income.minitem1, income.minitem2]))
            text.text = $"+{amount}/2小时";
    }

    void ShowButtons(PlayerCityInfo city)
    {
        infoButton.active = marchButton.active = city.IsOwn;
        attackButton.active = !Map.Commander.HasMainCity;
        BoxTip.active = city.cityRewardBoxInfos.Length > 0 || (city.cityid == Map.Commander.MainCity && (city.HoldsGoods || Map.Carriages.ConvoyWaits));
        lookLabel.text = city.IsOwn || !Map.Commander.HasMainCity ? "队伍" : "守军";
    }

    void ShowCommand()
    {
        Map.Commander.CheckCommanderPoint();
        var (commander, saved) = (Map.Commander, Map.Commander.playerCommanderInfo);
        CommanderText.text = commander.HasMainCity ? $"军令 {saved.commanderpoint}/{saved.commandermax}" : "";
        CommanderTime.text = commander.NextPoint is { } time ? $"{TimeUntil(time)} 后 {commander.NextChange:+0;-0}" : "";
        TurnTime.text = $"战报处理中：{Map.Reports.Count}";
        WorldTypes[0].SetWithoutNotify(!commander.IsAtWar);
        WorldTypes[1].SetWithoutNotify(commander.IsAtWar);
    }
}
