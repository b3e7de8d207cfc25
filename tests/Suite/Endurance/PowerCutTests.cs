namespace Halvex.Tests;

public class PowerCutTests
{
    [Fact]
    public void A_day_that_is_cut_off_at_any_frame_goes_on_with_all_that_the_player_had()
    {
        using var game = new Playtest();
        game.BecomeVeteran();
        var cuts = new Cuts(game, Effort.IsThorough ? 200 : 40);
        game.Witness = cuts.Watch;
        new Career(game).Visit();
        game.Witness = null;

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

    /// <summary>Draws evenly from the frames in which the player did or saved something: in the others there is nothing to lose.</summary>
    sealed class Cuts(Playtest game, int count)
    {
        readonly Chance chance = new(1);
        (long Revision, int Lines) seen;
        int candidates;

        public List<Cut> Drawn { get; } = [];

        public void Watch()
        {
            if (seen == (seen = (game.Saved.Revision, game.Logged.Count)))
                return;
            var place = chance.Range(0, ++candidates);
            if (Drawn.Count < count)
                Drawn.Add(Now());
            else if (place < count)
                Drawn[place] = Now();
        }

        Cut Now() => new(game.Calendar.GetLocalNow(), game.Snapshot(), Belongings.Of(game), game.Logged.Last());
    }
}
