/*
 * Follows tasks from progress to reward, and the season pass from its first level past its last.
 * Progress and points are added straight to the managers before a panel is opened, so the panel
 * draws them at once. Achievements builds its own panel and fills it with task rows by hand.
 */
using static Halvex.HalvexTaskManager;

namespace Halvex.Tests;

/// <summary>The tasks, and the season pass that their points fill.</summary>
public static class TaskMoments
{
    [Moment]
    public static void ADayOfWork(Playtest game)
    {
        game.EnterMenu();
        var tasks = game.Manager.Menu.taskManager;
        tasks.AddTaskValue(TaskType.PlayCount, 1);
        tasks.AddTaskValue(TaskType.KillEnemy, 4321);
        tasks.AddTaskValue(TaskType.AllPower, 24);
        game.Picture("dots");

        game.Click("task_btn");
        game.Picture("daily");
        game.Click("reward_btn");
        game.Picture("claimed", settle: 1);
        game.Press(Key.Escape, Key.Enter);
        game.Press(Key.Escape);
        game.Picture("done");
        game.Click("login_btn");
        game.Picture("login");
        game.Click("lv_btn");
        // The kills added above count towards a tier of 6000, and a goal tied to a stage must not
        // show the stage's id as if it were an amount.
        game.Check(game.Sees("4321/6000") && !game.Sees("0/38"), "a tier shows its goal, and no stage shows its id");
        game.Picture("growth");
    }

    [Moment]
    public static void Achievements(Playtest game)
    {
        game.EnterMenu();
        var panel = Documents.Create<HalvexAchievementManager>(nameof(HalvexAchievementManager), game.Manager.Menu.sceneObject);
        // Init comes before Show, as this panel is created here and not by the menu.
        panel.Init();
        panel.Show();
        game.Picture("empty");

        // The rows are added after the empty picture, and the click on login_btn then draws them
        // under type 2.
        panel.listtaskinfo.AddRange(game.Manager.gamedata.getTaskInfoList().Take(3));
        game.Click("login_btn");
        game.Check(panel.tasktype == 2 && game.Sees("0/200"), "a bare row shows no progress");
        game.Picture("rows");
    }

    [Moment]
    public static void SeasonPass(Playtest game)
    {
        game.EnterMenu();
        game.Click("song_btn");
        game.Picture("new");
        game.Click("addpoint_btn");
        game.Picture("daily-level");
        game.Click("confirm_btn");
        game.Press(Key.Escape);

        game.Manager.Menu.songManager.AddPoint(4165);
        game.Manager.Role.AddDiamond(300);
        game.Click("song_btn");
        // The points added, together with the level bought before, must bring the pass to 42. The
        // bare number is looked for too, since it shows that the list has scrolled to that level.
        game.Check(game.Sees("LV:42") && game.Texts.Contains("42"), "the list opens at the level reached");
        game.Click("battlepass_btn");
        game.Picture("offer");
        game.Click("confirm_btn");
        game.Picture("bought");
        game.Click("autoreward_btn");
        game.Picture("claimed", settle: 3);
        game.Press(Key.Escape, Key.Escape);

        // Enough further points to pass the last level of the list.
        game.Manager.Menu.songManager.AddPoint(8000);
        game.Click("song_btn");
        game.Picture("past-the-end");
        game.Manager.Menu.songManager.HideIdle();
        // The figure fades out over time, so the moment runs until its alpha has reached exactly
        // 0.
        game.RunUntil(() => game.Manager.Menu.songManager.SongSkin.sceneObject.alpha == 0);
    }
}
