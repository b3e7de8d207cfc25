namespace Halvex.Tests;

/// <summary>The ways of clicking that all areas share.</summary>
public static class Clicks
{
    extension(Playtest game)
    {
        /// <summary>A click of its own, and not the second half of a double one.</summary>
        public void Decide(string button, int nth = 0)
        {
            game.Run(0.35f);
            game.Click(button, nth);
        }

        /// <summary>Clicks these one after the other, never so fast that it is a double click.</summary>
        public void Follow(params string[] buttons)
        {
            foreach (var button in buttons)
            {
                game.Run(0.5f);
                game.Click(button);
            }
        }

        /// <summary>Waits until a panel that has just come up listens, and clicks.</summary>
        public void Answer(string button)
        {
            game.RunUntil(() => game.CanClick(button), seconds: 1);
            game.Click(button);
        }

        /// <summary>Clicks the one of several buttons of a name that lies on top. A wary one never takes it for half a double click.</summary>
        public void ClickTop(string name)
        {
            var named = Targets.Reachable().FindAll(it => it.name == name);
            if (named.Exists(it => it.Find<Control>() is { wary: true }))
                game.Decide(name, named.Count - 1);
            else
                game.Click(name, Math.Max(0, named.Count - 1));
        }

        /// <summary>Clicks a button, and at once again on whatever has come under the pointer.</summary>
        public void DoubleClick(string name)
        {
            game.ClickTop(name);
            game.Run(0.15f);
            World.Input.Press();
            World.Input.Release();
            game.Frame();
        }

        /// <summary>Closes what the game has to say, and tells whether there was anything.</summary>
        public bool DismissAlert()
        {
            var alert = game.Manager.alertManager.sceneObject;
            var isShown = alert.active;
            while (alert.active)
                game.Press(Key.Escape);
            return isShown;
        }

        /// <summary>Goes through a door of the menu's drawer.</summary>
        public void EnterByDrawer(string door)
        {
            game.Click("more_btn");
            game.Click(door);
        }

        /// <summary>Goes through a card of the stage hub.</summary>
        public void EnterByHub(string card)
        {
            game.Click("stage_btn");
            game.Click(card);
        }
    }
}
