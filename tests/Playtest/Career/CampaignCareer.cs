namespace Halvex.Tests;

/// <summary>Spends the stamina on the chapter: on the next stage to win while that goes well, and then on the furthest one that he has won.</summary>
public sealed class CampaignCareer : ICareerStep
{
    const int LossesOfAVisit = 2;

    /// <summary>Every fight so far.</summary>
    public List<(Bout Bout, bool Won, int Turns)> Fights { get; } = [];

    public void Take(Playtest game)
    {
        var (chapter, losses) = (Chapter.Current, 0);
        game.OpenPicker(chapter.Group);
        while (Choose(game, chapter, dares: losses < LossesOfAVisit) is { Price.IsAffordable: true } bout)
        {
            game.StartStage(bout.Stage, bout.Difficulty);
            game.MarchOut();
            var won = game.FightOut();
            Fights.Add((bout, won, game.Manager.turn));
            losses += won ? 0 : 1;
            if (won && game.Manager.Menu.shopManager.stagecount < game.Manager.Menu.shopManager.getStageTotal())
                game.Click("double_btn");
            game.Press(Key.Escape);
        }
        game.Click("MainCity");
    }

    Bout Choose(Playtest game, Chapter chapter, bool dares)
    {
        var next = game.Picker.HardList.NextToWin(chapter);
        if (dares && next != 0)
            return new(next, game.Picker.GetDifficultyType(next).hardtype);

        // A stage that was lost after its last win is left alone.
        return Fights.Where(fight => Chapter.Of(fight.Bout.Stage) == chapter).GroupBy(fight => fight.Bout).Where(tries => tries.Last().Won)
            .Select(tries => tries.Key).DefaultIfEmpty(new(chapter.First, 0)).MaxBy(bout => (bout.Difficulty, bout.Stage));
    }
}
