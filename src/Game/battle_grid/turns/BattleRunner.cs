namespace Halvex;

/// <summary>Runs one battle frame by frame, at the pace of its view. A quick fight has none.</summary>
public sealed class BattleRunner(Battle battle, IBattleView? view)
{
    // Enough to be through a long fight within a second, and too few to be felt in a frame.
    const int StepsAFrame = 8;

    public void Advance()
    {
        if (view != null && World.Clock.IsHeld)
            return;
        for (var steps = 0; steps < StepsAFrame && ShowReports() && battle.Loop.CanStep; steps++)
            battle.Loop.TakeStep();
    }

    /// <summary>True when all is shown.</summary>
    bool ShowReports()
    {
        while (view?.IsBusy != true)
        {
            if (!battle.Reports.TryDequeue(out var report))
                return true;
            view?.Play(report);
        }
        return false;
    }
}
