using static Halvex.HalvexStruct.PlayerCityReportType;

namespace Halvex;

/// <summary>Sends a rider along the roads for every report that travels. He is only for the eye: the report keeps its own time.</summary>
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

        var (skin, pace) = MountOf(report);
        var route = Map.worldCityPath.GetCityPath(report.fromcityid, report.targetcityid, isEnemy ? Map.Cities.GetEnemyCityListId() : Map.Cities.GetPlayerCityListId());
        var cities = route ?? [report.fromcityid, report.targetcityid];
        rider.UpdateSkin(skin);
        rider.Walk(PlaceOf(report.fromcityid) + Departure, [.. cities.Zip(cities.Skip(1), Leg).SelectMany(leg => leg)], pace * (route?.Count - 1 ?? 2));
    }

    protected override void OnCreate() => riderlist = new(() => Documents.Create<CityRiderPrefabManager>("Prefab/Rider", sceneObject));

    static Vector2 PlaceOf(int cityid) => Tables.getWorldMapCityInfo(cityid).Place;

    static IEnumerable<Vector2> Leg(int from, int to) => CityLineManager.GetListInt(Tables.getCityLinePathInfo(from, to).path).Append(PlaceOf(to) + Gate);

    static (int Skin, int SecondsOfStep) MountOf(CityReportInfo report)
    {
        if (report.carriageInfo.carriageid != 0)
            return (Tables.getCityCarriageInfo(report.carriageInfo.carriageid).icon, ReportQueue.UsualSeconds);
        var mount = Tables.getCityRiderInfo(report.riderid);
        var isDressed = Game.playermanager.getPlayerInfoForHeroID(MaChao).useskin == RidersSkin;
        return (isDressed ? RidersSkin : mount.skin, mount.idx != 0 ? mount.time : ReportQueue.UsualSeconds);
    }
}
