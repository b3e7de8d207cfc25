/*
 * Checks which team links TeamLinkManager reports for the first hero of a team. FirstLink turns
 * the four-digit heroes into small tables, asks the manager and puts the answer into a word and a
 * value: "on", "off", or "none" when the hero has no entry. The theories feed it teams that differ
 * in a hero or so, numbers of linked heroes, and the player's choice.
 */
namespace Halvex.Tests;

public class TeamLinkTests
{
    // A hero is written in four digits: faction, role, 1 for a woman, and quality. The first of a team has the link in question.
    [Theory]
    [InlineData(1, "1305 2305 3305", "1305 2305 3405")]
    [InlineData(2, "3105 3205 3305", "3105 3205 1305")]
    [InlineData(3, "1405 2405 3405", "1405 2405 3305")]
    [InlineData(4, "3105 3205 1105 1205", "3105 3205 3305 1205")]
    [InlineData(5, "1105 2105 3105", "1105 2105 2205")]
    [InlineData(6, "1205 2205 3205", "1205 2205 3105")]
    [InlineData(7, "1105 1205 1305", "1105 1205 2305")]
    [InlineData(8, "1105 2105 5105", "1105 5105 5205")]
    [InlineData(9, "1115 2115 3115", "1115 2115 3105")]
    [InlineData(12, "2105 2205 2305", "2105 2205 4305")]
    [InlineData(13, "1105 2105 3105 4105", "1105 2105 3105 3205")]
    [InlineData(14, "4105 4205 4305", "4105 4205 3305")]
    [InlineData(15, "1105 2105 3105", "1105 2105 3115")]
    [InlineData(16, "1105 1205 1305", "1105 1205 2205")]
    [InlineData(0, "1105 2202 3303", "1105 2202")]
    [InlineData(11, "1105 3303 2202", "1105 3303")]
    public void A_link_holds_in_one_team_and_not_in_the_other(int type, string holds, string fails)
    {
        // Types 0 and 11 need both heroes of this list. The other types hold here without either
        // of them.
        Assert.Equal("on 0", FirstLink(holds, new HeroLinkInfo { teamlinktype = type, teamlinklist = "2202,3303" }));
        Assert.Equal("none", FirstLink(fails, new HeroLinkInfo { teamlinktype = type, teamlinklist = "2202,3303" }));
    }

    [Theory]
    [InlineData(17, 0, "on 3")]     // counts the heroes of quality 2 and 3
    [InlineData(18, 0, "none")]
    [InlineData(10, 2, "on 2")]     // five, less two who are linked and himself
    [InlineData(10, 3, "off 0")]
    public void Links_that_count(int type, int othersLinked, string expected)
    {
        // Each further link falls to the next hero of the team. With two, 5 - 2 - 1 leaves 2 and
        // the link is on; with three, 1 is left and it is off.
        HeroLinkInfo[] links = [new() { teamlinktype = type }, .. Enumerable.Range(0, othersLinked).Select(_ => new HeroLinkInfo())];

        Assert.Equal(expected, FirstLink("1105 1202 1302 1403 2104", links));
    }

    [Theory]
    [InlineData(0, "none")]
    [InlineData(1, "on 0")]
    public void A_soul_link_is_the_players_choice(int chosen, string expected)
    {
        // Type 13 fails above even with three factions, so a lone hero can owe this link to the
        // choice alone.
        Assert.Equal(expected, FirstLink("1105", [new() { soulteamlinktype = 1, teamlinktype = 13 }], chosen));
    }

    static string FirstLink(string team, HeroLinkInfo link) => FirstLink(team, [link]);

    static string FirstLink(string team, HeroLinkInfo[] links, int chosen = 0)
    {
        var ids = team.Split(' ').Select(int.Parse).ToList();
        // Zip stops at the shorter list, so a single link goes to the first hero. The ids are set
        // on the link objects themselves, before the table is made of them.
        foreach (var (link, id) in links.Zip(ids))
            link.id = id;
        var tables = SmallTables.Of(
            ("playerlink", links),
            ("zhiye", [.. Enumerable.Range(1, 4).Select(role => new ProfessionInfo { id = role, protype = role })]),
            ("playerinfo", [.. ids.Select(id => new PlayerBaseInfo { id = id, group = id / 1000, female = id / 10 % 10, quality = id % 10 })]));

        // The hundreds digit is the role: 1305 / 100 % 10 is 3, which finds the profession with id
        // 3 above.
        var heroes = ids.Select(id => new HalvexStruct.PlayerInfo { InfoId = id, ProfessionID = id / 100 % 10 });
        var result = new TeamLinkManager(tables, _ => chosen).getPlayerTeamLinkInfo(heroes);
        return result.TryGetValue(ids[0], out var first) ? $"{(first.linkon == 1 ? "on" : "off")} {first.linkvalue}" : "none";
    }
}
