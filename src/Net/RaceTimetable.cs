namespace Halvex.Net;

/// <summary>When the long boats race. Server and game both reckon it from the clock, in Unix seconds.</summary>
public static class RaceTimetable
{
    public const int Every = 600, Boarding = 120;

    /// <summary>Since the starting signal of the race that this time belongs to; negative during its boarding.</summary>
    public static int SecondAt(long time) => (int)(time % Every) - Boarding;
}
