namespace Halvex;

/// <summary>Lights that run round a ring of cells, until each has made its rounds and stands on the cell that chance chose for it.</summary>
public sealed class WheelSpin
{
    const int FewestRounds = 2, MostRounds = 3;

    readonly int cells, width;
    readonly ArrowLotteryInfo[] lotterylist;

    WheelSpin(int cells, int width, params ArrowLotteryInfo[] lights) => (this.cells, this.width, lotterylist) = (cells, width, lights);

    /// <summary>The cells under the lights.</summary>
    public int[] Lit => CellsOf(static light => light.start);

    /// <summary>Those on which the lights will stop.</summary>
    public int[] Won => CellsOf(static light => light.finish);

    public int StepsLeft => lotterylist.Max(light => light.StepsLeft(cells));

    public bool HasStopped => StepsLeft == 0;

    /// <summary>The round that darkens the ring before the spin.</summary>
    public static WheelSpin RaceOpen(int cells) => new(cells, 1, Anywhere(cells, FewestRounds));

    /// <summary>Mode 0 has one light, mode 1 three that run apart, mode 2 five in a row.</summary>
    public static WheelSpin Lottery(int cells, int mode) => mode switch
    {
        0 => RaceCreate1(cells),
        1 => RaceCreate3(cells),
        _ => RaceCreate5(cells),
    };

    public void Step()
    {
        foreach (ref var light in lotterylist.AsSpan())
        {
            if (light.StepsLeft(cells) > 0 && ++light.start == cells)
                (light.start, light.turn) = (0, light.turn + 1);
        }
    }

    // Each light has a cell of its own, or the one light leads a row.
    int[] CellsOf(Func<ArrowLotteryInfo, int> place) =>
        [.. lotterylist.SelectMany(light => Enumerable.Range(place(light), width)).Select(cell => cell % cells)];

    static WheelSpin RaceCreate1(int cells) => new(cells, width: 1, Anywhere(cells, Rounds()));

    static WheelSpin RaceCreate5(int cells) => new(cells, width: 5, Anywhere(cells, Rounds()));

    static WheelSpin RaceCreate3(int cells)
    {
        int[] order = [.. Enumerable.Range(0, cells)];
        Chance.Rules.Shuffle(order);
        return new(cells, 1, Light(0), Light(1), Light(2));

        ArrowLotteryInfo Light(int i) => new() { start = order[i], finish = order[i + 6], turnmax = Rounds() };
    }

    static ArrowLotteryInfo Anywhere(int cells, int rounds) =>
        new() { start = Chance.Rules.Range(0, cells), finish = Chance.Rules.Range(0, cells), turnmax = rounds };

    static int Rounds() => Chance.Rules.Range(FewestRounds, MostRounds + 1);
}

public static partial class HalvexStruct
{
    /// <summary>A light of the boss wheel.</summary>
    public struct ArrowLotteryInfo
    {
        public int start, finish;   // the cell where it is, and where it will stop
        public int turnmax, turn;   // the rounds that it must make, and has made

        public readonly int StepsLeft(int cells) => (turnmax - turn) * cells + finish - start;
    }
}
