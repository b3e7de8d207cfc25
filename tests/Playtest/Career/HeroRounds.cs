namespace Halvex.Tests;

/// <summary>He feeds, dresses and breaks through the leader, lets him be reborn, sharpens his weapon, and follows the red dots of album and records.</summary>
public sealed class HeroRounds : ICareerStep
{
    public string[] Doors => ["hero_btn", "seal_btn", "record_btn"];

    public void Take(Playtest game)
    {
        RaiseLeader(game);

        // Only now, with what goes beyond the next star, can the records be fed.
        FillRecords(game);
        FillAlbum(game);
    }

    static void RaiseLeader(Playtest game)
    {
        game.OpenLeader();
        Try(game, "levelupmax_btn");
        BeginAnew(game);
        while (game.HeroPanel.heroInfoManager.CheckBrokenItem())
        {
            game.Decide("broken_btn");
            Watch(game, game.HeroPanel.changeDialog);
        }

        foreach (var option in Enumerable.Range(1, 2).Where(_ => game.Leader.selectlinkid == 0))
        {
            game.Click("linkinfo_btn");
            Try(game, $"select_btn_{option}");
        }

        game.Click("exclusive_btn");
        game.Click("levelup_btn");
        while (Try(game, game.CanClick("level_btn") ? "level_btn" : "broken_btn"))
            game.Frame();
        game.Press(Key.Escape, Key.Escape);
    }

    // Only with the price of the whole road back in hand.
    static void BeginAnew(Playtest game)
    {
        var (leader, stars) = (game.Leader, game.Manager.Heroes.Stars);
        if (Breakthrough.RebirthRefusal(leader) != null)
            return;
        var first = stars.Reborn(leader).star;
        var road = Enumerable.Range(first, Breakthrough.TopStar - first).SelectMany(star => stars.CostOf(leader.InfoId, star)).ToList();
        if (!game.Manager.Items.CheckPlayerItemList(game.Manager.gamedata.PlayerItemListChange(road)))
            return;
        game.Click(game.HeroPanel.heroInfoManager.rebornButton);
        game.Decide("confirm_btn");
        Watch(game, game.HeroPanel.rebirth);
    }

    static void Watch(Playtest game, ManagerBase show)
    {
        while (show.sceneObject.active)
        {
            game.Press(Key.Enter);
            game.Run(0.5f);
        }
    }

    static void FillAlbum(Playtest game)
    {
        var album = game.Manager.Heroes.Album;
        if (!album.ChcekPictureScroll())
            return;
        game.Click("seal_btn");
        foreach (var row in game.Manager.gamedata.getPictureScrollList().Where(row => album.Waits(row.heroid)))
        {
            game.OpenScroll(row.heroid);
            while (game.CanClick("levelup_btn"))
                Try(game, "levelup_btn");
        }
        game.Press(Key.Escape);
    }

    static void FillRecords(Playtest game)
    {
        if (!game.Manager.Menu.HasLevelFor("record_btn"))
            return;
        game.Click("more_btn");
        game.Click("record_btn");
        foreach (var record in game.Shown<RecordPrefabManager>().ToList())
        {
            game.Click(record.sceneObject);
            if (game.CanClick("auto_btn"))
                Try(game, "auto_btn");
            Try(game, "recordskill_btn");
            game.Press(Key.Escape);
        }
        game.Press(Key.Escape, Key.Escape);
    }

    // False when the game had something to say, which he dismisses.
    static bool Try(Playtest game, string button)
    {
        game.Click(button);
        return !game.DismissAlert();
    }
}
