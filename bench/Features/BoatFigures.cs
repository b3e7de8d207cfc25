/*
 * Prints the odds and times of simulated boat races, then the cost of the race's panel in a
 * running game. Measure gets the first part from Rowing alone; MeasurePanel needs a whole
 * Playtest, which it brings online, gives heroes and a crew, and takes through race after race.
 * Frames, fights and memory are gathered on the way and judged by their extremes at the end.
 */
using Halvex.Net;

namespace Halvex.Bench;

/// <summary>Who wins the long-boat race, and what its panel costs while a fight runs under it.</summary>
static class BoatFigures
{
    const int Races = 2000, WatchedRaces = 10;

    public static void Measure()
    {
        Figure.Print("wins of one who cheers and leaves", Rowing.Row(Races, 0, false).Wins, "%", "a third");
        Figure.Print("who stays and fights", Rowing.Row(Races, 2, false).Wins, "%", "over a half");
        var (wins, times) = Rowing.Row(Races, 2, true);
        Figure.Print("who also uses two whips and a shield", wins, "%", "more still");
        Figure.Print("the first boat is in after", times.Select(race => race.First).Median(), "s");
        Figure.Print("the last", times.Select(race => race.Last).Median(), "s", "about 380");
        Figure.Print("the last, at the latest", times.Max(race => race.Last), "s", $"below {RaceTimetable.Every - RaceTimetable.Boarding}");
        MeasurePanel();
    }

    static void MeasurePanel()
    {
        using var game = new Playtest().Ready();
        game.GoOnline();
        // Turns the group's list into orders of one each: "1,2" becomes "1x1 2x1 29x1 34x1".
        game.Receive(string.Join(' ', game.Manager.gamedata.getGroupSelectInfo(1).herolist.Split(',').Concat(["29", "34"]).Select(hero => $"{hero}x1")));
        game.FormCrew();
        game.OpenRace();

        var (frames, fights, memory) = (new List<double>(), new List<double>(), new List<long>());
        // Eleven races are rowed: race 0 warms up the frames and gives the memory its starting
        // point, so ten lie between the first reading and the last.
        for (var race = 0; race <= WatchedRaces; race++)
        {
            game.RowToPirate();
            game.Await(() => game.Manager.IsFightingPirate);
            var began = World.Clock.RealTime;
            while (game.Manager.IsFightingPirate)
            {
                var took = Figure.Milliseconds(FrameTimer.Drawn);
                frames.Add(race > 0 ? took : 0);    // the first warms up
            }
            fights.Add(World.Clock.RealTime - began);
            // Stops 5 before the limit and runs on for 10, so that the race's end is passed before
            // memory is read.
            game.RowTo(RaceTimetable.Every - RaceTimetable.Boarding - 5);
            game.Run(10);
            // What the bench itself has recorded is dropped first, or it would pass for a leak.
            game.Logged.Clear();
            game.Heard.Clear();
            memory.Add(GC.GetTotalMemory(forceFullCollection: true));
        }
        Figure.Print("the longest fight, of six heroes", fights.Max(), "s", "below 2");
        Figure.Print("the slowest frame with a fight under it", frames.Max(), "ms", "below 16");
        Figure.Print($"memory gained in {WatchedRaces} races", (memory[^1] - memory[0]) / 1024.0, "KB", "none to speak of");
    }
}
