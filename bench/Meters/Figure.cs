namespace Halvex.Bench;

/// <summary>Measures, and prints beside the aim. Nothing here ever fails on a figure.</summary>
static class Figure
{
    public static void Print(string what, double value, string unit, string aim = "") =>
        Console.WriteLine($"  {what,-52}{value,10:0.##} {unit,-8}{(aim == "" ? "" : $"aim: {aim}")}");

    public static double Milliseconds(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>The value below which this share of the values lies.</summary>
    public static double Quantile(this IEnumerable<double> values, double share)
    {
        var sorted = values.Order().ToList();
        return sorted[(int)Math.Round((sorted.Count - 1) * share)];
    }

    public static double Median(this IEnumerable<double> values) => values.Quantile(0.5);
}
