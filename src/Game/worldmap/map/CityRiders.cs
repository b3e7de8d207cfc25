using static Halvex.HalvexStruct.PlayerCityReportType;

namespace Halvex;

/// <summary>Sends a rider along the roads for every report that travels. He is on the road as long as it is.</summary>
public class CityRiders : MapView
{
    // Whoever has dressed this hero in this skin sees it on all riders.
    const int MaChao = 16, RidersSkin = 90213;

    static readonly Vector2 Departure = new(0, -32), Gate = new(16, -32);

    Pool<CityRiderPrefabManager> riderlist;

    public void CreateRider(CityReportInfo report)
    {
        if (report.fromcityid == 0 || report.type is not (PlayerFight or EnemyFight or TransportDamage or TransportFinish or PlayerBack or TeamTransfer))
            return;

        var (rider, isEnemy) = (riderlist.Take(), report.type is EnemyFight or TeamTransfer && report.enemyInfo.cityid != 0);
        if (isEnemy)
            rider.UpdateEnemyUI(report.enemyInfo.cityid);
        else
            rider.UpdatePlayerFlag(Map.Commander.playerCommanderInfo.flagname);
        if (report.type == TransportDamage)
            rider.SetFlagBGolor(rider.enemyInk);

        var route = Map.worldCityPath.GetCityPath(report.fromcityid, report.targetcityid, isEnemy ? Map.Cities.GetEnemyCityListId() : Map.Cities.GetPlayerCityListId());
        var cities = route ?? [report.fromcityid, report.targetcityid];
        rider.UpdateSkin(MountOf(report));
        rider.reportidx = report.reportidx;
        rider.Walk(PlaceOf(report.fromcityid) + Departure, [.. cities.Zip(cities.Skip(1), Leg).SelectMany(leg => leg)], Math.Max(1, report.starttime - Map.Now));
    }

    /// <summary>Takes off the road whose report has been settled early.</summary>
    public void Refresh()
    {
        foreach (var rider in riderlist)
        {
            if (Map.Reports.GetReportInfo(rider.reportidx).reportidx == 0)
                rider.Leave();
        }
    }

    protected override void OnCreate() => riderlist = new(() => Documents.Create<CityRiderPrefabManager>("Prefab/Rider", sceneObject));

    static Vector2 PlaceOf(int cityid) => Tables.getWorldMapCityInfo(cityid).Place;

    static IEnumerable<Vector2> Leg(int from, int to) => CityLineManager.GetListInt(Tables.getCityLinePathInfo(from, to).path).Append(PlaceOf(to) + Gate);

    static int MountOf(CityReportInfo report) =>
        report.carriageInfo.carriageid != 0 ? Tables.getCityCarriageInfo(report.carriageInfo.carriageid).icon
        : Game.playermanager.getPlayerInfoForHeroID(MaChao).useskin == RidersSkin ? RidersSkin
        : Tables.getCityRiderInfo(report.riderid).skin;
}
