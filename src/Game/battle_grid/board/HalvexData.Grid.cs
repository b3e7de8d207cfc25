using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

// The fields of the stages, and who stands on them.
public partial class HalvexData
{
    /// <summary>The field of all fights that are no stage.</summary>
    public const int FixedMap = 99999;

    public const int StageColumns = 16;

    const int FixedMapSide = 8;

    /// <summary>The columns and rows of the map loaded last.</summary>
    public int line, row;

    /// <summary>Cells are numbered column by column from the top left; Y counts from 0 at the bottom.</summary>
    public static (int X, int Y) PlaceOfCell(int key, int row) => (key / row, row - 1 - key % row);

    public MapTileBase getMapTileBaseInfo(int mapid) => maptilelist[mapid];

    /// <summary>Null for a map without any line-up.</summary>
    public List<MapEnemyPlayerInfo>? getMapEnemyInfo(int mapid, int hardtype) =>
        mapenemylist.GetValueOrDefault(mapid)?.FindAll(enemy => enemy.hardtype == hardtype);

    /// <summary>The cells of a map by number; null when there is no such map.</summary>
    /// <exception cref="InvalidDataException">Its pictures are no numbers, or don't fill its rows.</exception>
    public OrderedDictionary<int, MapInfo>? LoadMap(int mapid)
    {
        if (mapid == FixedMap)
            return Lay(FixedMapSide, [.. Enumerable.Range(0, FixedMapSide * FixedMapSide)]);
        var map = getMapTileBaseInfo(mapid);
        if (map.mapid == 0)
            return null;

        List<int> pictures = [.. map.path.Split(',').Select(entry => entry == "" ? 0 : CellNumber(entry))];
        return pictures.Count == map.rule / StageColumns * StageColumns
            ? Lay(StageColumns, pictures)
            : throw new InvalidDataException($"It has {pictures.Count} pictures for {map.rule} cells.");
    }

    /// <summary>The line-up and the heroes by their cells; null when there is no such map. The heroes' records learn their places.</summary>
    /// <exception cref="InvalidDataException">It has no line-up, too few places, or two units on one cell.</exception>
    public OrderedDictionary<int, Hero>? LoadPlayer(int mapid, List<Hero> playerhaslist, int hardtype)
    {
        var map = getMapTileBaseInfo(mapid);
        if (map.mapid == 0)
            return null;
        List<int> places = [.. map.playerpos.Split(',').Select(CellNumber)];
        if (places.Count < playerhaslist.Count)
            throw new InvalidDataException($"It has {places.Count} places for {playerhaslist.Count} heroes.");
        for (var i = 0; i < playerhaslist.Count; i++)
            playerhaslist[i] = playerhaslist[i] with { Postion = places[i], master = i == 0 ? 1 : playerhaslist[i].master };

        var lineUp = getMapEnemyInfo(mapid, hardtype) ?? throw new InvalidDataException("It has no enemies.");
        OrderedDictionary<int, Hero> listplayer = [];
        foreach (var unit in lineUp.Where(enemy => enemy.type != (int)PlayerType.Player).Select(RecordOf).Concat(playerhaslist))
        {
            if (unit.Postion >= map.rule / StageColumns * StageColumns || unit.Postion < 0 || !listplayer.TryAdd(unit.Postion, unit))
                throw new InvalidDataException($"Nobody can be put on cell {unit.Postion}.");
        }
        return listplayer;
    }

    OrderedDictionary<int, MapInfo> Lay(int columns, List<int> pictures)
    {
        (line, row) = (columns, pictures.Count / columns);
        return new(pictures.Select((picture, key) =>
            KeyValuePair.Create(key, new MapInfo { key = key, X = PlaceOfCell(key, row).X, Y = PlaceOfCell(key, row).Y, index = picture })));
    }

    static int CellNumber(string entry) =>
        int.TryParse(entry, out var number) ? number : throw new InvalidDataException($"\"{entry}\" is no number.");

    static Hero RecordOf(MapEnemyPlayerInfo enemy) => new()
    {
        Postion = enemy.postion,
        ProfessionID = enemy.proid,
        Type = enemy.type,
        InfoId = enemy.infoid,
        proexp = enemy.exp,
        star = enemy.star,
        quality = enemy.quality,
        mode = enemy.mode,
        level = enemy.lv,
        addatk = enemy.addatk,
        addint = enemy.addint,
        adddef = enemy.adddef,
        addtechnique = enemy.addtechnique,
        deftechnique = enemy.deftechnique,
        techniquedamage = enemy.techniquedamage,
        damageadd = enemy.damageadd,
        damageremit = enemy.damageremit,
        hit = enemy.hit,
        miss = enemy.miss,
    };
}
