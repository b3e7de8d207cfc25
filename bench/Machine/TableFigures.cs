namespace Halvex.Bench;

static class TableFigures
{
    public static void Measure()
    {
        Figure.Print("both loading passes, from the files, cold", Figure.Milliseconds(Load), "ms", "below 150");
        Figure.Print("the same, warm", Enumerable.Range(0, 9).Select(_ => Figure.Milliseconds(Load)).Median(), "ms");
    }

    static void Load() => HalvexData.Of(ShippedTables.Texts);
}
