using static Halvex.HalvexStruct.PlayerCityTypeGroup;

namespace Halvex;

/// <summary>The idle teams of one of the player's cities, or the groups in one of the enemy's.</summary>
public class CityTeamList : CityView
{
    // Bound by name from the document in assets/scenes.
    public Text title, empty, terms;
    public Scroll list;
    public SceneObject createButton, unescortedButton, places;

    Pool<CityEnemyPrefabManager> listteamprefab;

    static bool IsTransport => Map.Orders.playerCityTypeGroup == Transport;

    /// <summary>He is asked first if he couldn't form the team again here and now.</summary>
    public static void OnDeleteClick(CityEnemyPrefabManager row)
    {
        // While he thinks about it, another team may come into this row.
        var teamidx = row.PlayerTeamIdx;
        if (Map.Teams.CanBeFormedIn(CityId) && !Map.Commander.IsAtWar)
        {
            Dissolve();
            return;
        }
        Game.alertManager.ShowWarning($"解散{row.TeamName.text}？", $"队伍只能太平时在都城{NameOf(Map.Commander.MainCity)}组建。", Dissolve);

        void Dissolve() => Map.Teams.RemovePlayerCityInfo(teamidx);
    }

    public static void OnFightClick(CityEnemyPrefabManager row)
    {
        if (Refuses(Map.Teams.IsResting(row.PlayerTeamIdx) ? RtAlertInfo.TeamRecoverLimit : null))
            return;
        Send(IsTransport ? Transport : Fight, row.PlayerTeamIdx);
        if (!Map.Commander.HasMainCity)
            WorldMap.cityFightPlaneManager.UpadteCityFightUI(CityId, row.PlayerTeamIdx, City.citylv);
    }

    public override void Show()
    {
        base.Show();
        list.offset = default;
    }

    public override void Refresh() => UpdateTeamItem(City);

    protected override void OnCreate()
    {
        base.OnCreate();
        listteamprefab = new(() => Documents.Create<CityEnemyPrefabManager>("Prefab/CityEnemyListPrefab", list.Content));
    }

    protected override void OnButtonClick(string button)
    {
        switch (button)
        {
            case "enemyclose_btn": Map.Orders.Disarm(); Hide(); break;
            case "createteam_btn" when !Refuses(Map.Commander.PeaceRefusal): Panel.SelectPlayerPlane.Show(); break;
            case "transportnohero_btn" when !Refuses(Map.Commander.PeaceRefusal): Send(Transport, ReportQueue.NoTeam); break;
        }
        Panel.Refresh();
    }

    static void Send(PlayerCityTypeGroup action, int teamidx)
    {
        Map.Orders.Arm(action, CityId, teamidx);
        Panel.CloseViews();
        Panel.Refresh();
        WorldMap.LookAround();
    }

    void UpdateTeamItem(PlayerCityInfo city)
    {
        var listsTeams = city.IsOwn || !Map.Commander.HasMainCity;
        (createButton.active, unescortedButton.active) = (listsTeams, listsTeams && IsTransport);
        var teams = Map.Teams.GetPlayerCityTeamInfoList(city.cityid);
        terms.text = !city.IsOwn ? "" : IsTransport ? "护送的人越多，越少遇劫"
            : Map.Commander.IsAtWar && teams.Count == 1 && CityId != Map.Commander.MainCity ? "只有这一队守城，它一走，敌军来了便失城"
            : "出兵耗1道军令，攻打敌城须在战时";
        if (listsTeams)
            ListTeams(teams);
        else
            ListGroups(Map.Reports.DefendersOf(city));
        empty.sceneObject.active = empty.text != "";
        places.ShowBehind(listteamprefab.All.Count(row => row.sceneObject.active));
    }

    void ListTeams(List<PlayerCityTeamInfo> teams)
    {
        listteamprefab.Fill(teams, (row, team) => row.UpdateUI(team, IsTransport ? "护送" : "出兵"));
        title.text = IsTransport ? "护送队伍" : Map.Commander.HasMainCity ? $"{NameOf(CityId)}队伍" : "我方队伍";
        empty.text = teams.Count > 0 ? ""
            : !Map.Teams.CanBeFormedIn(CityId) ? $"此城没有空闲的队伍\n队伍在都城{NameOf(Map.Commander.MainCity)}组建，再调过来"
            : Map.Commander.IsAtWar ? "此城没有空闲的队伍\n太平时才能组建"
            : "此城没有空闲的队伍\n先组建一支";
    }

    void ListGroups(EnemyCityInfo[] selectenemylist)
    {
        listteamprefab.Fill(selectenemylist, (row, group) => row.UpdateUI(group));
        (title.text, empty.text) = ($"{NameOf(CityId)}守军", selectenemylist.Length > 0 ? "" : "守军不在城中");
    }
}
