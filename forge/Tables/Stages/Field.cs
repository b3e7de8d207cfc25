namespace Halvex.Forge.Tables;

/// <summary>The looks of the floor, in the order of their pictures. A garden has the town's plants on the grass of the plain.</summary>
enum Land { Plain, Autumn, Snow, Town, Ash, Garden }

/// <summary>
/// The drawing of a battle field, sixteen signs wide. Cells are numbered column by column, each from the top.
/// <code>
/// open    . ground   = track   B bridge or deck
/// closed  ~ water    T Y W trees   t bush   o rock   O boulder   A tent   H house   + fence   # wall
/// </code>
/// Any other letter is a post (see <see cref="Deployment"/>) and stands on open floor.
/// </summary>
sealed class Field
{
    const int Width = 16;
    const string Things = "TYWtoOAH+#";

    // The pictures of a land, by their first number. Track and water add the sides on which they go on.
    const int Ground = 0, Track = 4, Water = 20, BridgeAcross = 36, BridgeDown = 37, FirstThing = 38, PicturesOfLand = 48;

    static readonly (int X, int Y)[] Sides = [(0, -1), (1, 0), (0, 1), (-1, 0)];

    readonly Land land;
    readonly string[] rows;

    public Field(string name, Land land, string[] rows)
    {
        if (rows.FirstOrDefault(row => row.Length != Width) is { } odd)
            throw new InvalidDataException($"{name}: the row \"{odd}\" is not {Width} signs wide.");
        (this.land, this.rows) = (land, rows);
    }

    public int CellCount => Width * rows.Length;

    /// <summary>The floor picture of every cell.</summary>
    public IEnumerable<int> Pictures =>
        from cell in Enumerable.Range(0, CellCount)
        let picture = Picture(Place(cell))
        let look = land != Land.Garden ? land : picture < FirstThing ? Land.Plain : Land.Town
        select (int)look * PicturesOfLand + picture;

    /// <summary>The cells that bear a letter, small or capital.</summary>
    public int[] Posts(char letter) => [.. Enumerable.Range(0, CellCount).Where(cell => char.ToLower(SignOf(cell)) == letter)];

    public char SignOf(int cell) => Sign(Place(cell));

    /// <summary>The cells that can be walked to from a cell, nearest first.</summary>
    public IEnumerable<int> Around(int start)
    {
        List<(int X, int Y)> found = [Place(start)];
        for (var i = 0; i < found.Count; i++)
        {
            yield return found[i].X * rows.Length + found[i].Y;
            found.AddRange([.. Neighbours(found[i]).Where(IsOpen).Except(found)]);
        }
    }

    int Picture((int X, int Y) at) => Floor(at) switch
    {
        '.' => Ground + (at.X * 5 + at.Y * 3 + at.X * at.Y / 3) % 4,
        '=' => Track + SidesWith(at, "=B"),
        '~' => Water + SidesWith(at, "~B"),
        'B' => EndsInWater(at, -1) && EndsInWater(at, 1) ? BridgeDown : BridgeAcross,
        var thing => FirstThing + Things.IndexOf(thing),
    };

    /// <summary>The sign of a cell's floor: a post between planks stands on planks, one between tracks on a track.</summary>
    char Floor((int X, int Y) at)
    {
        if (!IsPost(Sign(at)))
            return Sign(at);
        return "B=".FirstOrDefault(way => Neighbours(at).Count(next => Sign(next) == way) >= 2, '.');
    }

    // Ways and waters that touch the edge go on beyond it.
    int SidesWith((int X, int Y) at, string signs) =>
        Neighbours(at).Select((next, side) => !IsInside(next) || signs.Contains(Floor(next)) ? 1 << side : 0).Sum();

    bool EndsInWater((int X, int Y) at, int step) => Floor(at) == 'B' ? EndsInWater((at.X + step, at.Y), step) : Floor(at) == '~';

    bool IsOpen((int X, int Y) at) => Floor(at) is '.' or '=' or 'B';

    bool IsInside((int X, int Y) at) => at.X is >= 0 and < Width && at.Y >= 0 && at.Y < rows.Length;

    char Sign((int X, int Y) at) => IsInside(at) ? rows[at.Y][at.X] : '#';

    (int X, int Y) Place(int cell) => Math.DivRem(cell, rows.Length);

    static bool IsPost(char sign) => char.IsLetter(sign) && sign != 'B' && !Things.Contains(sign);

    static IEnumerable<(int X, int Y)> Neighbours((int X, int Y) at) => Sides.Select(side => (at.X + side.X, at.Y + side.Y));
}
