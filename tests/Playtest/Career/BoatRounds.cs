namespace Halvex.Tests;

/// <summary>From level 20 on he boards his boat if there is a race, cheers, cracks a whip or two, and leaves the rowing to the others.</summary>
public sealed class BoatRounds : ICareerStep
{
    const int Whips = 2, SecondsOfAWhip = 10;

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
                game.Decide(button);
        }
        for (var whip = 1; whip <= Whips && game.Held(ItemConfig.BoatWhip) > 0; whip++)
        {
            game.RowTo(whip * SecondsOfAWhip);
            game.Click("item_2");
        }
        game.AskForRace();
        game.BackToMenu();
    }
}
