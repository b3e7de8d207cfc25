namespace Halvex.Forge.Art.Atlas;

/// <summary>Lays pictures on pages in the order in which they come, so that what is shown together is loaded together.</summary>
sealed class Packer
{
    const int PageSize = 1024;

    /// <summary>Places and page sizes are multiples of this, so that the first two mip-maps keep pictures apart.</summary>
    const int Step = 4;

    /// <summary>The room on each side of a picture.</summary>
    public const int Gutter = 4;

    public readonly record struct Place(int Page, int X, int Y);

    /// <summary>How far down each column of the open page is taken, in steps.</summary>
    readonly int[] skyline = new int[PageSize / Step];
    int open = -1;

    public List<SKSizeI> Pages { get; } = [];

    public Place Add(SKSizeI picture)
    {
        int wide = Steps(picture.Width), high = Steps(picture.Height);
        if (wide > skyline.Length || high > skyline.Length)
            return Take(NewPage(), 0, 0, wide, high);

        var (x, y) = HighestRoom(wide);
        if (open < 0 || y + high > skyline.Length)
        {
            open = NewPage();
            Array.Clear(skyline);
            x = y = 0;
        }
        Array.Fill(skyline, y + high, x, wide);
        return Take(open, x, y, wide, high);
    }

    /// <summary>What follows lies on new pages.</summary>
    public void TurnPage() => open = -1;

    static int Steps(int pixels) => (pixels + 2 * Gutter + Step - 1) / Step;

    (int X, int Y) HighestRoom(int wide) =>
        Enumerable.Range(0, skyline.Length - wide + 1).Select(x => (x, y: skyline[x..(x + wide)].Max())).MinBy(room => room.y);

    int NewPage()
    {
        Pages.Add(default);
        return Pages.Count - 1;
    }

    Place Take(int page, int x, int y, int wide, int high)
    {
        Pages[page] = new(Math.Max(Pages[page].Width, (x + wide) * Step), Math.Max(Pages[page].Height, (y + high) * Step));
        return new(page, x * Step + Gutter, y * Step + Gutter);
    }
}
