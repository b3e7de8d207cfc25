/*
 * Checks who can go where and who is struck, on boards drawn as text. Capitals and digits are
 * heroes, small letters enemies, # a barred tile, and / begins the next row. Each test builds a
 * Drill from such a field, asks the paths, the control, the search or the shapes, and compares the
 * answer as text: tiles as x,y, lit tiles as m, units by their signs. Tiles count from the left
 * and from the bottom row up, so A in "..a/.../A.." stands on 0,0.
 */
namespace Halvex.Tests;

public class BoardTests
{
    /// <summary>
    /// A way leaves out its first tile and ends on the target's. Units in between are walked
    /// around, or passed if throughUnits is set; a barred tile is never passed, and null means that
    /// there is no way.
    /// </summary>
    [Theory]
    [InlineData("..a/.../A..", false, "0,1 0,2 1,2 2,2")]
    [InlineData("..A/.../a..", false, "1,2 0,2 0,1 0,0")]
    [InlineData("...../A.B.a/.....", false, "1,1 1,0 2,0 3,0 3,1 4,1")]
    [InlineData("A.B.a", false, null)]
    [InlineData("A.B.a", true, "1,0 2,0 3,0 4,0")]
    [InlineData("A.#.a", true, null)]
    public void The_way_from_one_unit_to_another(string field, bool throughUnits, string? expected)
    {
        var drill = new Drill(field);
        var (paths, from, to) = (drill.Battle.halvexpathmanager, drill['A'].PlayerFloorManager, drill['a'].PlayerFloorManager);

        var way = throughUnits ? paths.FindingPathIgnorePlayer(from, to) : paths.FindingPath(from, to);

        Assert.Equal(expected, way == null ? null : string.Join(' ', way));
        // From a tile to itself the way is empty and not null.
        Assert.Empty(paths.FindingPath(from, from)!);
        HalvexPathManager.updatePath(way ?? []);
        Assert.Equal(way?.Count ?? 0, drill.Lights.Count('m'));
        Assert.All((way ?? []).Index(), step => Assert.Equal($"{step.Index + 1}", step.Item.StateText));
    }

    /// <summary>
    /// The range is a diamond, across plus up or down, and each tile of the way must lie inside it.
    /// In the fourth case the tile right of the barred one is only two away, but the way there
    /// passes one that is three away, so it stays dark at 2 and is lit at 4.
    /// </summary>
    [Theory]
    [InlineData("A...a", 2, ".mm..")]
    [InlineData("A...a", 0, ".....")]                      // his own tile is no way
    [InlineData("AB..a", 2, ".....")]                      // comrades bar the way too
    [InlineData("..../A#../###a", 2, "mm../..../....")]    // the way round would leave the diamond
    [InlineData("..../A#../###a", 4, "mmmm/..mm/....")]    // five steps, but inside it
    [InlineData("...a/A#.#", 3, "mmm./....")]              // from the rim no way leads on
    public void Where_a_hero_can_walk(string field, int range, string expected)
    {
        var drill = new Drill(field);
        drill['A'].PlayerAction = range;
        // Play comes before the tap, and the tap before LookMovePath, which lights the tiles of
        // the chosen hero.
        drill.Play();

        drill.Tap('A');
        drill.Control.LookMovePath();

        Assert.Equal(expected, drill.Lights);
    }

    /// <summary>
    /// A unit walks two tiles here and stops beside its target. An enemy in mode 0 comes from three
    /// tiles away but not from six; in mode 1 he sets out anyway.
    /// </summary>
    [Theory]
    [InlineData("A..a", 'A', 0, "..Aa")]
    [InlineData("A.....a", 'A', 0, "..A...a")]
    [InlineData("A.....a", 'a', 0, "A.....a")]       // he waits until somebody is within reach
    [InlineData("A.....a", 'a', 1, "A...a..")]
    [InlineData("A..a", 'a', 0, "Aa..")]
    [InlineData("A.B...a", 'A', 0, ".AB...a")]       // no free way: up to whoever bars it
    [InlineData("a#A....b", 'A', 0, "a#..A..b")]     // to the first enemy who can be reached
    [InlineData("1....a/A#####", '1', 0, "..1..a/A#####")]
    public void Where_automatic_play_walks(string field, char unit, int mode, string expected)
    {
        var drill = new Drill(field);
        drill[unit].PlayerMoveMode = mode;

        drill.Act(unit);

        Assert.Equal(expected, drill.Field);
    }

    // The skill is aimed at e. Life falls and attack rises from a to j.
    [Theory]
    [InlineData(0, 1, "e")]
    [InlineData(0, 4, "dhbf")]
    [InlineData(0, 5, "dhebf")]
    [InlineData(0, 8, "gdahbifc")]
    [InlineData(0, 2, "gdahebifc")]
    [InlineData(1, 9, "e")]
    [InlineData(2, 9, "def")]
    [InlineData(3, 9, "defabc")]
    [InlineData(4, 9, "dhb")]
    [InlineData(5, 9, "gdaAhbifcj")]
    [InlineData(6, 9, "dhbf")]
    [InlineData(7, 9, "j")]
    [InlineData(8, 9, "ji")]
    [InlineData(9, 9, "h")]
    [InlineData(11, 9, "hge")]
    [InlineData(12, 9, "ab")]
    [InlineData(13, 9, "i")]
    [InlineData(14, 9, "iA")]
    [InlineData(15, 9, "i")]
    [InlineData(17, 9, "jih")]
    [InlineData(18, 9, "")]
    public void The_shape_of_a_skill(int shape, int place, string expected)
    {
        var drill = new Drill("abc./defj/ghi./.A..");
        // Each enemy gets a life and an attack of his own, so shapes that choose by either have no
        // ties.
        foreach (var enemy in drill.Battle.EnemyList)
            (enemy.PlayerHP, enemy.PlayerATK) = (500 - enemy.KeyID, enemy.KeyID);

        // The order counts too. Shapes around the aim go column by column from the left and
        // upwards in each: place 8 gives gda, then hb, then ifc, leaving out e. Those that choose
        // by strength name the best match first, up to maxcount.
        Assert.Equal(expected, Struck(drill, new() { specialplace = shape, place = place, dismax = 2, maxcount = 3 }, 'A', 'e'));
    }

    /// <summary>
    /// Shape 16 draws three times and may draw the same unit again, so a lone enemy is struck three
    /// times.
    /// </summary>
    [Theory]
    [InlineData(16, 'A', 'a', "aaa")]
    [InlineData(7, 'a', 'A', "")]
    public void Shapes_that_draw_lots_or_are_for_heroes_only(int shape, char caster, char aim, string expected) =>
        Assert.Equal(expected, Struck(new("Aa"), new() { specialplace = shape, dismax = 2, maxcount = 3 }, caster, aim));

    [Fact]
    public void Automatic_play_aims_at_the_wounded_first_and_helps_only_the_dying()
    {
        // The line for help runs between 200 and 201: C is cured and B is not.
        var drill = new Drill("CBAab");
        (drill['B'].PlayerHP, drill['C'].PlayerHP, drill['b'].PlayerHP) = (201, 200, 900);
        var (search, tables) = (drill.Battle.Search, drill.Battle.Tables);

        Assert.Equal("ba", Drill.Signs(search.SearchSkillEnemys(drill['A'], tables.getskill(Drill.Spell))));
        Assert.Equal("C", Drill.Signs(search.SearchSkillEnemys(drill['A'], tables.getskill(Drill.Cure))));
        // Two enemies at 7 each make 14.
        Assert.Equal(14, search.SearchSkillEnemyDamage(drill['A'], tables.getskill(Drill.Spell) with { damage = 7 }));
    }

    /// <summary>
    /// Target 1 means the giver's own side, himself included, and 0 the other side. B stands two
    /// tiles from A and gets nothing.
    /// </summary>
    [Theory]
    [InlineData('A', 1, "A1")]
    [InlineData('A', 0, "a")]
    [InlineData('a', 1, "ab")]
    [InlineData('a', 0, "A")]
    public void Who_gets_a_buff_of_an_area(char giver, int target, string expected)
    {
        var drill = new Drill("B1Aab", new FightBuffInfo { id = 1, random = 100, target = target, max = 1 });

        drill.Battle.Search.GiveBuffAround(drill[giver], 1);

        Assert.Equal(expected, Drill.Signs(drill.Battle.Units.Where(unit => unit.CheckBuffId(1))));
    }

    /// <summary>
    /// Empty tiles drop out here, while a tile named twice is kept twice.
    /// </summary>
    static string Struck(Drill drill, Skill skill, char caster, char aim) => Drill.Signs(
        drill.Battle.Shapes.TilesOf(skill, drill[aim].PlayerFloorManager, drill[caster]).Select(tile => tile.playerinfo).OfType<PlayerInfo>());
}
