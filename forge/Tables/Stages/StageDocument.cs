/*
 * Builds stage.xml: a list of players with just the leading hero, marked as master, and after it a
 * map for each stage with its cells, pictures, heroes and enemies. File makes the hero once, Map
 * copies him for each hero cell, and both turn units into elements through Unit.
 */
using System.Xml.Linq;

namespace Halvex.Forge.Tables;

/// <summary>The stages in the form of the map editor, with the units of the easiest difficulty.</summary>
static class StageDocument
{
    public static TableFile File(IEnumerable<Stage> stages)
    {
        var leader = Source.Hero("主公");
        var hero = new MapEnemyPlayerInfo { infoid = leader.id, proid = leader.basicpro };
        var roster = new XElement("players", new XAttribute("PlayerListId", "base1"), Unit(hero with { master = 1 }));
        var document = new XElement("objects", roster, stages.Select(stage => Map(stage, hero)));
        // XElement breaks lines as the system does, so without this the text would differ between
        // Windows and Linux.
        return new("stage.xml", document.ToString().ReplaceLineEndings("\n") + "\n");
    }

    static XElement Map(Stage stage, MapEnemyPlayerInfo hero)
    {
        // The same deployment at difficulty 0 fills enemylist and playerpos in StageTables, so
        // both forms of a stage agree.
        var deployment = new Deployment(stage, 0);
        return new("map",
            new XAttribute("mapid", stage.Id),
            new XAttribute("rule", stage.Field.CellCount),
            new XAttribute("path", string.Join(',', stage.Field.Pictures)),
            new XElement("playerpos", new XAttribute("playerpos", string.Join(',', deployment.HeroCells))),
            deployment.HeroCells.Select(cell => Unit(hero with { postion = cell })),
            deployment.Enemies.Select(Unit));
    }

    static XElement Unit(MapEnemyPlayerInfo unit) => new("playerinfo",
        new XAttribute("key", unit.postion),
        new XAttribute("ID", unit.proid),
        new XAttribute("Type", unit.type),
        new XAttribute("hp", 0),
        new XAttribute("exp", unit.exp),
        new XAttribute("InfoId", unit.infoid),
        new XAttribute("mode", unit.mode),
        new XAttribute("master", unit.master),
        new XAttribute("equiplist", ""));
}
