using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>Before the first conquest: a team faces a city's garrison.</summary>
public class CityFightPlaneManager : MapView
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public FightPlayerPrefabManager[] Enemys, Players;
    public Text CityName, TeamName;

    int selectcity, _teamidx, reportidx;

    public void UpadteCityFightUI(int cityid, int teamidx, int enemylv)
    {
        Show();
        _teamidx = teamidx;
        UpadteUI(cityid, enemylv);

        var team = Map.Teams.GetPlayerCityTeamInfo(teamidx);
        TeamName.text = team.teamname;
        Line(Players, Conqueror.HeroesOf(team.herolist));
    }

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    static void Line(FightPlayerPrefabManager[] cards, List<Hero> heroes)
    {
        var links = Tables.teamLinkManager.getPlayerTeamLinkInfo(heroes);
        cards.Fill(heroes, (card, hero) => card.UpdateUI(hero with { herolinkon = links.GetValueOrDefault(hero.InfoId).linkon }, addshow: false));
    }

    void UpadteUI(int cityid, int enemylv)
    {
        selectcity = cityid;
        CityName.text = NameOf(cityid);
        Line(Enemys, Map.Garrisons.GetCityEnemyList(cityid, enemylv));
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "team_btn": Game.alertManager.ShowAlertType(RtAlertInfo.UnlockLimit); break;
            case "close_btn": Close(); break;
            case "fight_btn": Close(); Fight(); break;
        }
    }

    void Fight()
    {
        if (Map.Commander.HasMainCity)
            Map.Reports.FightReport(reportidx);
        else
            Refuses(Map.Orders.AttackFirst(selectcity, _teamidx));
    }

    void Close()
    {
        Hide();
        Map.Orders.Disarm();
    }

    // Nothing in the game calls this.
    /// <summary>Shows who meets whom in a report, and lets them fight.</summary>
    public void UpdateReport(CityReportInfo report)
    {
        reportidx = report.reportidx;
        var (cityid, level) = report.type switch
        {
            PlayerCityReportType.TransportDamage => (Map.Cities.GetEnemyNextCity(report.targetcityid), Map.Commander.playerCommanderInfo.robberlv),
            PlayerCityReportType.EnemyFight => (report.fromcityid, report.enemyInfo.entmylv),
            _ => (report.targetcityid, report.enemyInfo.entmylv),
        };
        UpadteCityFightUI(cityid, report.teamidx, level);
    }
}
