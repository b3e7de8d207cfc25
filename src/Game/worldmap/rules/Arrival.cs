using static Halvex.HalvexStruct.PlayerCityReportType;

namespace Halvex;

/// <summary>One report at its target. The city is read once and stored once; the report's group and team each end up in exactly one place.</summary>
sealed class Arrival(Conquest map, CityReportInfo report)
{
    // A group this far below its city catches up by as many levels at once.
    const int Leap = 10;

    readonly PlayerCityInfo city = map.Cities.GetPlayerCityInfo(report.targetcityid);

    int From => report.fromcityid;
    int Target => report.targetcityid;
    EnemyCityInfo Group => report.enemyInfo;

    /// <summary>Whatever happens at a city raises it to this level.</summary>
    int Level => city.citylv + 1;

    PlayerCityInfo Raised => city with { citylv = Level };

    EnemyCityInfo Resting => Group with { fighttime = Group.fighttime + map.Commander.getRecoverTime() };

    EnemyCityInfo Drilled => Resting with { entmylv = Group.entmylv + (Group.entmylv >= Level ? 0 : Group.entmylv >= Level - Leap ? 1 : Leap) };

    EnemyCityInfo Victorious => Group with { entmylv = Group.entmylv + (Group.entmylv < Level ? 1 : 0) };

    public void Resolve(bool won)
    {
        switch (report.type)
        {
            case PlayerFight when won: WinAttack(); break;
            case PlayerFight: LoseAttack(); break;
            case EnemyFight when won: Hold(boxAt: Target); break;
            case EnemyFight: LoseDefence(); break;
            case TransportDamage: MeetRobbers(won); break;
            case TransportFinish or Citycollect: Unload([.. report.carriageInfo.itemList, .. report.transforlist]); break;
            case PlayerBack: Enter(With(city, Group)); break;
            case PlayerFightReward: Store(city with { cityRewardBoxInfos = RewardBoxes.GetCityRewardBoxInfoList(city, report) }); break;
            case PlayerConquerCity: Occupy(Raised); break;
            case TeamTransfer when report.teamidx >= 1: TransferTeam(); break;
            case TeamTransfer when city.IsOwn: SendAway(Group, map.Cities.GetEnemyNextCity(Target)); break;
            case TeamTransfer: Store(With(Raised, Drilled)); break;
            case EnemyConquerCity: Surrender(); break;
        }
    }

    static PlayerCityInfo With(PlayerCityInfo place, EnemyCityInfo group) => place with { entmyCityInfo = Cities.GetEnemyCityInfoList(place, group) };

    void WinAttack()
    {
        // The last city of the enemy can't be taken, and the group that was beaten there is gone until the next start.
        if (map.Cities.GetEnemyCityCount() <= 1)
        {
            SendHome(report.teamidx, From, seconds: 0);
            LeaveBox(Target, From);
        }
        else if (city.entmyCityInfo.Length == 0)
        {
            Occupy(Raised);
            LeaveBox(From, Target);
            SendAway(Group, map.Cities.GetEnemyNextCity(Target));
        }
        else if (Array.Exists(city.entmyCityInfo, group => group.fighttime <= report.starttime))
        {
            Store(With(Raised, Resting));
            SendHome(report.teamidx, From);
            LeaveBox(From, From);
        }
        else
        {
            foreach (var group in Cities.GetEnemyCityInfoList(city, Resting))
                SendAway(group, map.Cities.GetEnemyNextCity(Target));
            var boxes = RewardBoxes.GetCityRewardBoxInfoList(city, report);
            Occupy(Raised with { entmyCityInfo = [], cityRewardBoxInfos = boxes.Length >= 2 ? boxes[1..] : boxes });
            LeaveBox(Target, Target);
        }
    }

    // Who has just held the city can hold it again at once.
    void LoseAttack()
    {
        Store(With(Raised, Drilled with { fighttime = map.Now }));
        SendHome(report.teamidx, map.Cities.GetPlayerNextCity(Target));
    }

    void LoseDefence()
    {
        var idle = map.Teams.GetPlayerCityTeamInfoList(Target);
        if (Target == map.Commander.MainCity)
            Hold(boxAt: From);
        else if (idle.Count > 0 && city.herouuidlist.Length > 0)
            Hold(boxAt: 0);
        else
            Fall(With(Raised, idle.Count > 0 ? Group : Victorious), report.teamidx);
    }

    void Hold(int boxAt)
    {
        Enter(Raised);
        SendAway(Group, From);
        LeaveBox(From, boxAt);
    }

    // Teams that have marched out of it keep their way.
    void Fall(PlayerCityInfo fallen, int defender)
    {
        Store(fallen with { cityowner = 0 });
        foreach (var teamidx in map.Teams.GetPlayerCityTeamInfoList(Target).Select(team => team.teamidx).Prepend(defender))
            SendHome(teamidx, map.Cities.GetPlayerNextCity(Target));
    }

    // The report's own team goes on to where the report came from.
    void Surrender()
    {
        var capital = map.Cities.GetPlayerCityInfo(map.Commander.MainCity);
        Fall(With(Raised, Victorious) with { herouuidlist = city.herouuidlist.Length > 0 ? [.. capital.herouuidlist, .. city.herouuidlist] : [] }, ReportQueue.NoTeam);
        if (report.teamidx >= 1)
            map.Reports.CreatePlayerReport(TeamTransfer, Target, From, report.teamidx, report.starttime);
    }

    // The first city becomes the capital, and all teams move there.
    void Occupy(PlayerCityInfo taken)
    {
        Store(taken with { cityowner = 1 });
        if (!map.Commander.HasMainCity)
        {
            map.Commander.MoveCapital(Target);
            map.Commander.UpdateCommanderMax();
            map.Commander.RecoverCommanderInfo();
            map.Teams.All.ToList().ForEach(team => map.Teams.UpdatePlayerCityTeamCityInfo(team.teamidx, Target));
        }
        map.Teams.UpdatePlayerCityTeamCityInfo(report.teamidx, Target);
    }

    // What has been saved lies on top of the city's goods.
    void MeetRobbers(bool won)
    {
        var saved = won ? report.transforlist : report.transforlist.Select(Carriages.Robbed);
        Enter(city with { itemList = map.Cities.GetPlayerCityItemInfo(city with { itemList = [.. saved, .. city.itemList] }) });
        map.Commander.EmboldenRobbers();
    }

    void Unload(IEnumerable<PlayerItemInfo> cargo) => Enter(city with { itemList = map.Cities.GetPlayerCityCollectItemInfo(city, cargo) });

    void TransferTeam()
    {
        if (city.IsOwn)
            Enter(Raised);
        else
            map.Reports.CreatePlayerReport(TeamTransfer, Target, map.Cities.GetPlayerNextCity(Target), report.teamidx, movespeed: ReportQueue.UsualSeconds);
    }

    void Enter(PlayerCityInfo changed)
    {
        Store(changed);
        map.Teams.UpdatePlayerCityTeamCityInfo(report.teamidx, Target);
    }

    void Store(PlayerCityInfo changed) => map.Cities.UpdatePlayerCityInfo(changed);

    void SendHome(int teamidx, int home, int seconds = ReportQueue.UsualSeconds)
    {
        if (teamidx >= 1)
            map.Reports.CreatePlayerReport(PlayerBack, Target, home, teamidx, report.starttime, seconds);
    }

    void SendAway(EnemyCityInfo group, int to)
    {
        if (group.cityid != 0)
            map.Reports.CreateEnemyReport(TeamTransfer, Target, to, group);
    }

    void LeaveBox(int from, int at) => map.Reports.CreatePlayerReport(PlayerFightReward, from, at, ReportQueue.NoTeam, report.starttime, boxlevel: Level);
}
