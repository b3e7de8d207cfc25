namespace Halvex;

/// <summary>Draws the lines of an enchantment.</summary>
/// <param name="tables">The design tables.</param>
/// <param name="chance">Decides types and values.</param>
/// <param name="best">The draw is owed: every number comes at its highest.</param>
public sealed class EnchantDraw(HalvexData tables, Chance chance, bool best = false)
{
    const int FirstLineCount = 61;

    /// <summary>The silver for one draw with a scroll of this quality.</summary>
    public static int PriceOf(HalvexData tables, int quality) => tables.getEnchantBaseInfo(RowOf(quality, type: 1)).price;

    /// <summary>The most that a line of this type can be on a part.</summary>
    public static int GetMaxValue(HalvexData tables, int equippart, int enchanttype)
    {
        var row = tables.getEnchantMaxInfo(equippart);
        int[] caps = [row.hp, row.atk, row.intell, row.def, row.res, row.technique, row.hpp, row.atkp, row.intp, row.defp, row.resp, row.techniquep];
        return caps.ElementAtOrDefault(enchanttype - 1);
    }

    /// <summary>Locked lines stay in their places; the drawn types go to the others in turn, as far as they last.</summary>
    public EnchantLine[] Lines(EquipInfo piece, int quality, IReadOnlyList<bool> locks)
    {
        var lines = EnchantLine.Of(piece);
        var candidates = RandomType(piece.part, [.. lines.Where((_, place) => locks[place]).Select(line => line.Type)]);
        var drawn = new Queue<int>(candidates.Take(SimpleLottery(FirstLineCount + quality)));
        for (var place = 0; place < lines.Length; place++)
        {
            if (!locks[place])
                lines[place] = drawn.TryDequeue(out var type) && type != 0 ? Line(type) : default;
        }
        return lines;

        EnchantLine Line(int type) => new(type, Math.Min(SimpleLottery(RowOf(quality, type)), GetMaxValue(tables, piece.part, type)));
    }

    /// <summary>A value of the row's range, at least 1; 0 when there is no such row.</summary>
    public int SimpleLottery(int enchantid)
    {
        var row = tables.getEnchantBaseInfo(enchantid);
        return row.id == 0 ? 0 : Math.Max(1, best ? row.valuemax : chance.Range(row.valuemin, row.valuemax + 1));
    }

    /// <summary>A band of values.</summary>
    readonly record struct _Item(int weight, int start, int end);

    static int RowOf(int quality, int type) => quality * EnchantLine.Types + type;

    static int GetInt(string text) => text == "" ? 0 : int.Parse(text);

    List<int> RandomType(int equippart, List<int> listenchanttype)
    {
        List<int> enchanttypes =
            [.. tables.getEnchantMaxInfo(equippart).randomtype.Split(',').Select(GetInt).Where(type => !listenchanttype.Contains(type))];
        chance.Shuffle(enchanttypes);
        return enchanttypes;
    }

    // Nothing in the game calls this.
    /// <summary>Another way to draw a value: the range is cut into bands, of which the lowest is the likeliest.</summary>
    public int Lottery(int enchantid)
    {
        const int LeastWeight = 400;
        var row = tables.getEnchantBaseInfo(enchantid);
        var bands = row.valuesplit;
        if (row.id == 0 || bands <= 0)
            return 0;

        var step = bands > 1 ? Percent.Up((200f - 8 * bands) / (bands * (bands - 1)) * 1000) / 10 : 0;
        var width = (float)(row.valuemax - row.valuemin) / bands;
        var items = Enumerable.Range(0, bands).Select(Band).ToList();
        var roll = chance.Range(0, items.Sum(item => item.weight) + 1);
        foreach (var (weight, start, end) in items)
        {
            if (roll <= weight)
                return chance.Range(start, end + 1);
            roll -= weight;
        }
        return 0;

        _Item Band(int place) => new(
            LeastWeight + (bands - 1 - place) * step, Percent.Up(row.valuemin + width * place), Percent.Up(row.valuemin + width * (place + 1)));
    }
}
