/*
 * Opens the activities panel, walks through its tabs and claims rewards. Banners looks for missing
 * goals and layout flaws, while Claims first adds progress straight to the manager, since rewards
 * can only be collected for goals already met.
 */
namespace Halvex.Tests;

/// <summary>The five activities.</summary>
public static class ActivityMoments
{
    [Moment]
    public static void Banners(Playtest game)
    {
        game.EnterMenu();
        game.Click("activity_btn");
        var panel = game.Manager.Menu.activityManager;
        foreach (var (place, tabs) in panel.ActivityBtnSelect.Index())
        {
            // Place 0 is key 1 and place 4 is key 5, which relies on the digit keys having
            // consecutive values.
            game.Press(Key.One + place);
            foreach (var tab in tabs.Leaves)
            {
                game.Click(tab.sceneObject);
                game.Check(game.Shown<ActivityProfabInfo>().Any() && !Flaws.OnScreen().Any(), $"{tab.sceneObject.name} shows its goals");
            }
            game.Picture($"{place + 1}");
        }
        game.Click("tips_btn");
        game.Picture("help");
    }

    [Moment]
    public static void Claims(Playtest game)
    {
        game.EnterMenu();
        var panel = game.Manager.Menu.activityManager;
        panel.AddActivityType(ActivityFinishType.Sublimation, 24);
        // Progress is added before the panel opens, so its rows are drawn with it.
        panel.AddActivityType(ActivityFinishType.Decompose, 120, quality: 1);
        game.Click("activity_btn");
        game.Click("activity_btn_2");
        game.Click("sublimation_btn");
        game.Picture("forge");

        game.Click("decompose_btn");
        game.Click("reward_btn");
        game.Press(Key.Escape);
        // A quarter of a second catches the rows while they slide up.
        game.Picture("sliding", settle: 0.25f);
        game.Click("autoreward_btn");
        game.Picture("collected", settle: 1.5f);
        game.Press(Key.Escape);
        game.Picture("rung");
        game.Click("up_btn");
        game.Picture("rolling", settle: 0.3f);
        game.Picture("second-rung", settle: 1);
        game.Click("tips_btn");
        game.Picture("help");
    }
}
