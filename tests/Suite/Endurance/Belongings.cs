namespace Halvex.Tests;

/// <summary>All that the running game says the player owns, a line for each thing, whatever it may have saved of it.</summary>
static class Belongings
{
    public static List<string> Of(Playtest game)
    {
        var (manager, role) = (game.Manager, game.Manager.Role);
        var pieces = manager.Collections.Equipment.GetEquipList().ToLookup(piece => piece.equipplayerid != 0 || PieceDescription.IsForged(piece));
        return
        [
            $"{role.exp} experience, best stage {role.maxstageid}, rank {role.viplevel}",
            $"{role.silver} silver, {role.gold} gold, {role.diamond} diamonds",

            // A start melts the plain pieces that nobody wears.
            $"{game.Held(ItemConfig.ForgeMaterial) + pieces[false].Sum(piece => piece.changenum)} forge material",
            .. manager.Items.GetPlayerItemList().Where(item => item.itemid != ItemConfig.ForgeMaterial).Select(RecordJson.Write).Order(),
            .. manager.playermanager.GetPlayerList().Select(hero => RecordJson.Write(hero with { fightvalue = 0 })),
            .. pieces[true].Select(piece => RecordJson.Write(new EquipTemplate(piece).GetItemInfo())),
            .. manager.gamedata.arrowinfolist.Keys.Select(manager.Collections.Research.GetPlayerArrowInfo).Select(RecordJson.Write),
            .. manager.gamedata.arrowskillcardinfolist.Keys.Select(manager.Collections.Talents.getPlayerArrowSkillCardInfo).Select(RecordJson.Write),
            .. manager.Menu.stageManager.climbTowerManager.Progress.Team.Places.Select(place => $"hero {place.herouuid} in slot {place.idx} of the tower"),
            .. OnTheMap(game.Conquest),
            .. game.MapScreen.Finds.worldlist.Values.Select(RecordJson.Write),
        ];
    }

    /// <summary>The game must own just these, no more and no fewer.</summary>
    public static void AssertOwned(List<string> expected, Playtest game, string when)
    {
        var owned = Of(game);
        Assert.True(expected.SequenceEqual(owned), $"{when}\nGone: {expected.Except(owned).FirstOrDefault()}\nNew: {owned.Except(expected).FirstOrDefault()}");
    }

    // Without times, which a start rounds and pulls forward, and without the city that a team has marched out of, which may have fallen.
    static IEnumerable<string> OnTheMap(Conquest map) =>
    [
        $"capital {map.Commander.MainCity}, {map.Commander.playerCommanderInfo.commanderpoint} commander points",
        .. from team in map.Teams.All
           select $"team {team.teamidx} of {string.Join(' ', team.herolist)} {(team.type == 0 ? $"in city {team.cityid}" : "on the move")}",
        .. from city in map.Cities.Own
           select $"city {city.cityid} of level {city.citylv}, seat {city.maincitylevel}",
        .. from city in map.Cities.All
           select $"in city {city.cityid}: goods {city.itemList.AsText()}, boxes {string.Join(' ', city.cityRewardBoxInfos.Select(box => box.reboxidx))}, "
               + $"groups {string.Join(' ', city.entmyCityInfo.Select(it => (it.cityid, it.entmylv)))}",
        .. from report in map.Reports.All
           select $"{report.type} to city {report.targetcityid}: team {report.teamidx}, cargo {report.transforlist.AsText()}, "
               + $"box {report.cityRewardBoxInfo.reboxidx}, group {report.enemyInfo.cityid}",
    ];
}
