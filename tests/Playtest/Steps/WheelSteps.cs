namespace Halvex.Tests;

/// <summary>What a player does under the storm.</summary>
public static class WheelSteps
{
    extension(Playtest game)
    {
        public RouletteManager Wheel => game.Manager.Menu.rouletteManager;

        public void OpenWheel() => game.EnterByDrawer("roulette_btn");

        /// <summary>From the menu, with the tallies that he holds.</summary>
        public RouletteRun BeginRun(int level = RouletteRun.FirstRow)
        {
            game.OpenWheel();
            game.Click($"select_{level}");
            game.Click("confirm_btn");
            return game.Wheel.Run;
        }

        /// <summary>The first so many fields.</summary>
        public void Arm(int fields)
        {
            game.Click("select_btn");
            for (var wedge = 1; wedge <= fields; wedge++)
                game.Click($"wedge_{wedge}");
            game.Press(Key.Escape);
            game.RunUntil(() => game.CanClick("roulette_btn"));
        }

        /// <summary>Starts a spin with a pointer that is no secret to the test.</summary>
        public void SpinOnto(bool thunder)
        {
            game.Wheel.Run.rouletteidx = Enumerable.Range(0, RouletteRun.Fields).First(field => game.Wheel.Run.CheckIndex(field) == thunder);
            game.Click("roulette_btn");
        }

        public void AwaitSpin() => game.RunUntil(() => !game.Wheel.showanimation || !game.Wheel.sceneObject.active || game.Wheel.RouletteResult.active);
    }
}
