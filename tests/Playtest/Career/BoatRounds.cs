namespace Halvex.Tests;

/// <summary>From level 20 on he boards his boat if there is a race, cheers, and leaves the rowing to the others.</summary>
public sealed class BoatRounds : ICareerStep
{
    public void Take(Playtest game)
    {
        if (game.Manager.Role.level < BoatSteps.OpeningLevel || !game.Manager.netMgr.isConnect)
            return;
        game.Click("stage_btn");
        game.Click("longboat_btn");
        game.AwaitRace();
        foreach (var button in new[] { "join_btn", "run_btn", "encourage_btn" })
        {
            if (game.CanClick(button))
                game.Click(button);
        }
        game.AskForRace();
        game.BackToMenu();
    }
}
