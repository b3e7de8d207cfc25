/*
 * Checks that the world map can be travelled: cities with sound garrisons, neighbour lists that
 * agree in both directions, and a drawn road for each pair of neighbours. Check goes through
 * cities and roads first, then the commands, seats, carriages and riders that depend on them. For
 * the roads, Near reads a city's neighbours and Reach follows them from the first city, so the
 * neighbour lists decide which roads must exist.
 */
namespace Halvex.Tests.Content;

/// <summary>Cities, the roads between them, and what travels on those.</summary>
public class WorldMapRules : Rules
{
    protected override void Check()
    {
        CheckCities();
        CheckRoads();
        // The wanted ids follow the number of cities, so a new city can call for a further row
        // here.
        Commands.Needs(Ids.From(0, Cities.Keys.Count)).Positive(row => [row.commandermax, row.recovernum, row.quickcount, row.automax]);
        Seats.Needs(1)
            .Refers(seat => seat.nextlevel, Seats.OrNone)
            .Refers(seat => seat.carriageid, Carriages)
            .Refers(seat => seat.riderid, Riders)
            .Pays(seat => [(seat.itemid, seat.itemcount)], Goods);

        // A new city starts with carriage 1001 and rider 2001; rider 0 is the enemy's.
        Carriages.Needs(1001).Refers(carriage => carriage.icon, Skins).Positive(carriage => [carriage.max])
            .Each(carriage => 100 - 6 * carriage.value <= carriage.randommin, "six escorts make it as safe as it can be");
        Riders.Needs(0, 2001).Refers(rider => rider.skin, Skins).Positive(rider => [rider.time]);
        Items.Needs(Ids.From(20077, 20080));  // the boxes of a victory
    }

    /// <summary>
    /// The six hero and profession columns are matched by number. A slot is either (0, 0) or filled
    /// on both sides, so a profession without a hero fails as well.
    /// </summary>
    void CheckCities() =>
        Cities.Written(city => [city.name])
            .Unique(city => (city.posx, city.posy))
            .Positive(city => [city.heroid1])
            .Refers(city => [city.heroid1, city.heroid2, city.heroid3, city.heroid4, city.heroid5, city.heroid6], Heroes.OrNone)
            .Refers(city => [city.proid1, city.proid2, city.proid3, city.proid4, city.proid5, city.proid6], Professions.OrNone)
            .Each(city => new[]
            {
                (city.heroid1, city.proid1), (city.heroid2, city.proid2), (city.heroid3, city.proid3),
                (city.heroid4, city.proid4), (city.heroid5, city.proid5), (city.heroid6, city.proid6),
            }.All(guard => guard is (0, 0) or ( > 0, > 0)), "each hero of the garrison needs a profession");

    void CheckRoads()
    {
        var reached = Reach();
        Neighbours.Needs([.. Cities.Keys])
            .Lists(city => city.path, Cities)
            .Each(city => Near(city.idx).All(next => Near(next).Contains(city.idx)), "a neighbour does not name it in return")
            .Each(city => reached.Contains(city.idx), "no road leads there from the first city");

        // A lookup gives an empty group for an unknown pair, so a road without a way back ends as
        // a complaint below and not as an exception.
        var byEnds = Roads.ToLookup(road => (road.fromcity, road.targetid), road => road.path.Split(';'));
        // The way there as "1,2;3,4" needs "3,4;1,2" as its way back. Points are compared as text,
        // so a stray space counts as a difference.
        Roads.Covers(road => (road.fromcity, road.targetid), Neighbours.Keys.SelectMany(Near, (city, next) => (city, next)))
            .Each(road => road.path.Split(';') is { Length: >= 2 } points && points.All(point => Ids.In(point).Length == 2),
                "path is at least two points \"x,y\" with \";\" between them")
            .Each(road => byEnds[(road.targetid, road.fromcity)].Any(back => back.Reverse().SequenceEqual(road.path.Split(';'))),
                "the way back must pass the same points");
    }

    int[] Near(int city) => Ids.In(Neighbours[city].path);

    /// <summary>
    /// The list is result and queue in one: the loop reads Count anew, so cities added on the way
    /// are visited too. Except drops those already known, which lets it end on a map full of
    /// circles.
    /// </summary>
    List<int> Reach()
    {
        List<int> reached = [Cities.FirstOrDefault().idx];
        for (var i = 0; i < reached.Count; i++)
            reached.AddRange([.. Near(reached[i]).Except(reached)]);
        return reached;
    }
}
