using Unit = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex.Workshop;

/// <summary>The map on the editor's table: its tiles column by column from the top left, and the units on them.</summary>
public sealed class EditedMap
{
    /// <summary>The columns of every map.</summary>
    public const int line = HalvexData.StageColumns;

    /// <summary>The palette: the first pictures of the bank Floor. The rest are no squares.</summary>
    public const int PaletteSize = 240;

    public readonly List<MapInfo> listmap;

    /// <summary>By their tiles, in the order in which they were placed.</summary>
    public readonly OrderedDictionary<int, Unit> listplayer = [];

    /// <exception cref="InvalidDataException">The pictures don't fill the columns, or one is not in the palette.</exception>
    public EditedMap(IReadOnlyList<int> pictures)
    {
        if (pictures.Count % line != 0)
            throw new InvalidDataException($"共{pictures.Count}格，不是{line}的倍数");
        row = pictures.Count / line;
        listmap = [.. pictures.Select((index, key) => IsInPalette(index)
            ? new MapInfo(key, PlaceOf(key, row).X, PlaceOf(key, row).Y) { index = index }
            : throw new InvalidDataException($"第{key}格的图块{index}不在图块表里"))];
    }

    /// <summary>The tiles of a column.</summary>
    public int row { get; }

    /// <summary>It holds work that is in no file.</summary>
    public bool IsUnsaved { get; set; }

    public static EditedMap Square() => new(new int[line * line]);

    /// <summary>Reads lines of "index;X;Y", one for each tile in the order of the keys.</summary>
    /// <exception cref="InvalidDataException"/>
    public static EditedMap Import(string text)
    {
        var lines = text.TrimEnd().Split('\n');
        if (lines is [""])
            throw new InvalidDataException("没有可导入的内容");
        if (lines.Length % line != 0)
            throw new InvalidDataException($"到第{lines.Length}行为止，行数不是{line}的倍数");
        return new([.. lines.Select(Picture)]) { IsUnsaved = true };

        int Picture(string words, int key)
        {
            var (place, name) = (PlaceOf(key, lines.Length / line), $"第{key + 1}行");
            if (words.Split(';').Select(word => int.TryParse(word, out var number) ? number : (int?)null).ToList() is not [{ } index, { } x, { } y])
                throw new InvalidDataException($"{name}不是三个整数");
            return !IsInPalette(index) ? throw new InvalidDataException($"{name}的图块{index}不在图块表里")
                : (x, y) != place ? throw new InvalidDataException($"{name}的坐标应为{place.X};{place.Y}")
                : index;
        }
    }

    public void Paint(int key, int index)
    {
        IsUnsaved |= listmap[key].index != index;
        listmap[key].index = index;
    }

    /// <summary>Stands the unit on the tile that it names, in place of one that is there.</summary>
    public void Put(Unit unit)
    {
        (unit.X, unit.Y) = PlaceOf(unit.Postion, row);
        IsUnsaved |= !(listplayer.TryGetValue(unit.Postion, out var before) && before.Equals(unit));
        listplayer[unit.Postion] = unit;
    }

    public bool Remove(int key)
    {
        IsUnsaved |= listplayer.ContainsKey(key);
        return listplayer.Remove(key);
    }

    static bool IsInPalette(int index) => index is >= 0 and < PaletteSize;

    // The editor counts its rows from 1, the battle from 0.
    static (int X, int Y) PlaceOf(int key, int row)
    {
        var (x, y) = HalvexData.PlaceOfCell(key, row);
        return (x, y + 1);
    }

    public sealed record MapInfo(int key, int X, int Y)
    {
        public int index;

        /// <summary>1 marks it, for the designer's eye only.</summary>
        public int road;
    }
}
