namespace Halvex.Tests;

static class GuideMoments
{
    [Moment]
    public static void FirstMinutes(Playtest game)
    {
        game.EnterMenu(guided: true);
        Follow(game);
        foreach (var door in new[] { "info_btn", "build_btn", "talent_btn", "task_btn", "shop_btn" })
        {
            game.Click(door);
            Follow(game);
            game.Press(Key.Escape);
        }
        game.StartRun();
        Follow(game);
        game.ReachNextLevel();
        Follow(game);
        game.TakeCard();
        game.Check(!World.Clock.IsHeld, "the battle goes on");
    }

    /// <summary>Taps through a guide. The name of each row lists the widgets that its hole must fit.</summary>
    public static void Follow(Playtest game)
    {
        var guide = game.Manager.Menu.guideManager;
        game.RunUntil(() => guide.sceneObject.visible, seconds: 1);
        while (guide.sceneObject.visible)
        {
            var row = game.Manager.gamedata.getGuideInfo(guide.playerGuideInfo.playerguideid);
            game.Picture($"{row.idx}", settle: 0.8f);

            var (hole, wanted) = (GuideManager.HoleOf(row.postion), Around(row.name.Split(' ')));
            var fitting = $"{wanted.Min.X:0},{wanted.Max.Y:0},{wanted.Size.X:0},{wanted.Size.Y:0}";
            var astray = Vector2.Distance(hole.Min, wanted.Min) + Vector2.Distance(hole.Max, wanted.Max);
            game.Check(astray < 12, $"row {row.idx} has the postion {fitting}");
            game.Check(hole.Intersect(guide.GuideRolePlane.WorldRect).IsEmpty, $"the speaker of row {row.idx} leaves the hole free");
            game.Click("click_btn");
        }
    }

    static Rect Around(string[] names)
    {
        var areas = names.Select(name => World.Root.VisibleTree().First(it => it.name == name).WorldRect).ToList();
        var air = new Vector2(4);
        return new(areas.Select(area => area.Min).Aggregate(Vector2.Min) - air, areas.Select(area => area.Max).Aggregate(Vector2.Max) + air);
    }
}
