namespace Halvex.Tests;

/// <summary>He follows every red dot of mail, sign-in, tasks, activities and season pass, and takes the day's free perks.</summary>
public sealed class DailyRounds : ICareerStep
{
    public string[] Doors => ["mail_btn", "sign_btn", "task_btn", "activity_btn", "song_btn"];

    public void Take(Playtest game)
    {
        game.Frame();
        if (game.CanClick("adreward_btn"))
            Claim(game, "adreward_btn");
        ReadMail(game);
        SignIn(game);
        CollectActivities(game);
        ClaimTasks(game);
        ClimbPass(game);
    }

    static void ReadMail(Playtest game)
    {
        var mails = game.Manager.sceneMgr.hxdata.hXDataMail;
        if (!mails.GetMailList().Exists(mail => mail.HoldsGoods) || !game.Manager.netMgr.isConnect)
            return;
        game.Click("mail_btn");
        game.Click("getall_btn");
        game.Await(() => game.Manager.alertManager.sceneObject.active);
        game.Press(Key.Escape, Key.Escape);
    }

    static void SignIn(Playtest game)
    {
        if (!game.Manager.Menu.Dot("sign_btn").IsLit)
            return;
        game.Click("sign_btn");
        Claim(game, "signin_btn");
        if (game.CanClick("autoreward_btn"))
            Claim(game, "autoreward_btn");
        game.Press(Key.Escape);
    }

    // The stipend and the meals light no dot, so he always looks in.
    static void ClaimTasks(Playtest game)
    {
        game.Click("task_btn");
        foreach (var tab in game.Manager.Menu.taskManager.tabs.Leaves)
        {
            game.Click(tab.sceneObject);
            while (game.CanClick("reward_btn"))
                Claim(game, tab.dot!.IsLit ? "autoreward_btn" : "reward_btn");
        }
        game.Press(Key.Escape);
    }

    static void CollectActivities(Playtest game)
    {
        var panel = game.Manager.Menu.activityManager;
        game.Click("activity_btn");
        foreach (var (place, banner) in panel.ActivitySelect.Leaves.Index().Where(banner => banner.Item.dot!.IsLit))
        {
            game.Click(banner.sceneObject);
            foreach (var tab in panel.ActivityBtnSelect[place].Leaves.Where(tab => tab.dot!.IsLit))
            {
                game.Click(tab.sceneObject);
                while (tab.dot!.IsLit)
                    Claim(game, "reward_btn", wait: 1);
            }
            while (game.CanClick("totalreward_btn") || panel.strip.higherTip.IsLit)
                Claim(game, game.CanClick("totalreward_btn") ? "totalreward_btn" : "up_btn", wait: 1.1f);
        }
        game.Press(Key.Escape);
    }

    static void ClimbPass(Playtest game)
    {
        var pass = game.Manager.Menu.songManager.Pass;
        if (!pass.MayAdvance && !pass.AnyClaimable)
            return;
        game.Click("song_btn");
        if (pass.MayAdvance)
        {
            game.Click("addpoint_btn");
            game.Click("confirm_btn");
        }
        if (pass.AnyClaimable)
            Claim(game, "autoreward_btn");
        game.Press(Key.Escape);
    }

    static void Claim(Playtest game, string button, float wait = 0.05f)
    {
        game.Click(button);
        game.DismissAlert();
        game.Run(wait);
    }
}
