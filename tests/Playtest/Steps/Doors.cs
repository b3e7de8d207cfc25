namespace Halvex.Tests;

/// <summary>Every door of the menu, of its drawer and of the stage hub.</summary>
public static class Doors
{
    const int DeepestPanel = 12;

    // A run is no room to look into, and the others lead back.
    static readonly string[] Passed = ["fight_btn", "main_btn", "mainui_btn"];

    extension(Playtest game)
    {
        /// <summary>Whether a red dot is lit on that door, or on that card of the stage hub.</summary>
        public bool IsCalledTo(string door)
        {
            var menu = game.Manager.Menu;
            var dot = menu.btns.FirstOrDefault(it => it.sceneObject.name == door)?.dot;
            var entrance = dot ?? menu.Dot("stage_btn");
            entrance.Refresh();
            if (dot != null || !entrance.IsLit)
                return entrance.IsLit;
            game.Click("stage_btn");
            var isLit = menu.stageManager.modes.First(card => card.sceneObject.name == door).dot.IsLit;
            game.BackToMenu();
            return isLit;
        }

        /// <summary>For each door, the clicks that lead through it from the menu.</summary>
        public List<string[]> Ways()
        {
            var menu = game.Manager.Menu;
            menu.stageManager.sceneObject.Build();
            return
            [
                .. from door in menu.btns.Select(door => door.sceneObject)
                   where !Passed.Contains(door.name)
                   select menu.drawer.sceneObject.Tree().Contains(door) ? new[] { "more_btn", door.name } : [door.name],
                .. menu.stageManager.modes.Select(card => new[] { "stage_btn", card.sceneObject.name }),
            ];
        }

        /// <summary>Looks into every room, and finds nothing amiss there.</summary>
        public void OpenEveryDoor(float settle = 0.05f)
        {
            foreach (var way in game.Ways())
            {
                foreach (var door in way)
                    game.Click(door);
                game.Picture(string.Join(".", way), settle);
                game.BackToMenu();
            }
        }

        /// <summary>By Escape alone.</summary>
        public void BackToMenu()
        {
            game.Frame();
            for (var presses = 0; !game.CanClick("more_btn"); presses++)
            {
                game.Check(presses < DeepestPanel, "Escape leads back to the menu");
                game.Press(Key.Escape);
                game.Run(0.05f);
            }
        }
    }
}
