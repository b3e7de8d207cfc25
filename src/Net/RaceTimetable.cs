namespace Halvex.Net;

/// <summary>When the long boats race. Server and game both reckon it from the clock, in Unix seconds.</summary>
public static class RaceTimetable
{
    public const int Every = 600, Boarding = 120;

    /// <summary>The race that this time belongs to, from its boarding to the next.</summary>
    public static long NumberAt(long time) => time / Every;

    /// <summary>Since the starting signal of the race that this time belongs to; negative during its boarding.</summary>
    public static int SecondAt(long time) => (int)(time % Every) - Boarding;
}
