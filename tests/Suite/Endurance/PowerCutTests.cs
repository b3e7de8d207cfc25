namespace Halvex.Tests;

public class PowerCutTests
{
    [Fact]
    public void A_day_that_is_cut_off_at_any_frame_goes_on_with_all_that_the_player_had()
    {
        using var game = new Playtest();
        game.BecomeVeteran();
        var (cuts, till) = (new Cuts(game, Effort.IsThorough ? 200 : 40), new Till(game));

        // In the frames in which the player neither did nor saved anything, there is nothing to lose.
        (long Revision, int Lines) seen = default;
        game.Witness = () =>
        {
            var now = (game.Saved.Revision, game.Logged.Count);
            if (now == seen)
                return;
            seen = now;
            cuts.Watch();
            till.Watch();
        };
        new Career(game).Visit();
        game.Witness = null;

        Assert.True(till.PaidForNothing.Count == 0, string.Join("\n", till.PaidForNothing.Distinct()));
        foreach (var cut in cuts.Drawn)
        {
            game.Calendar.Set(cut.Time);
            game.Restart(Setups.SavedGame(cut.Saved));
            game.EnterMenu();
            Assert.Empty(game.Saved.SetAside);
            Belongings.AssertOwned(cut.Owned, game, $"Cut off after \"{cut.LastLogged}\".");
            game.BackToMenu();
        }
    }

    sealed record Cut(DateTimeOffset Time, List<(string Key, object Value)> Saved, List<string> Owned, string LastLogged);

    /// <summary>Draws evenly from the frames that it watches, however many they will be.</summary>
    sealed class Cuts(Playtest game, int count)
    {
        readonly Chance chance = new(1);
        int candidates;

        public List<Cut> Drawn { get; } = [];

        public void Watch()
        {
            var place = chance.Range(0, ++candidates);
            if (Drawn.Count < count)
                Drawn.Add(Now());
            else if (place < count)
                Drawn[place] = Now();
        }

        Cut Now() => new(game.Calendar.GetLocalNow(), game.Snapshot(), Belongings.Of(game), game.Logged.Last());
    }
}
