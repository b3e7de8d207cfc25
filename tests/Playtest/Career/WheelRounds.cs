namespace Halvex.Tests;

/// <summary>With tallies in hand he takes one short run under the storm, and arms what he could survive twice.</summary>
public sealed class WheelRounds : ICareerStep
{
    const int SecondLevel = 3002;

    public void Take(Playtest game)
    {
        if (game.Held(ItemConfig.HeavenTally) == 0)
            return;
        var run = game.BeginRun(SecondLevel);
        while (game.Wheel.sceneObject.active)
        {
            if (game.CanClick("adrestart_btn"))
                game.Click("adrestart_btn");
            if (run.HasTooFewArmed)
                game.Arm(WheelBot.Plain.FieldsFor(run));
            game.Click("roulette_btn");
            game.AwaitSpin();
        }
        game.Run(AlertManager.LingerSeconds);
        game.BackToMenu();
    }
}
