/*
 * Walks through the album of heroes and the list of records by their buttons, with pictures and a
 * few checks. Both moments first hand out heroes or fragments through Receive, written as id, x
 * and count, because what the pages offer depends on what the player holds.
 */
namespace Halvex.Tests;

/// <summary>The album and the records.</summary>
public static class CollectionMoments
{
    const int ZhangFei = 5, ZhaoYun = 22;

    [Moment]
    public static void Album(Playtest game)
    {
        game.EnterMenu();
        game.Receive("40005x45 40022x80 40138x44");
        game.Click("seal_btn");
        game.Picture("unknown");
        game.OpenScroll(ZhaoYun);
        game.Picture("recruit");
        game.Click("levelup_btn");
        game.Check(game.HeroOf(ZhaoYun).star == 8, "he has joined");
        game.Picture("step");
        // Seven clicks, for the stars 2 to 8; the click above has already brought the hero in.
        for (var star = 2; star <= 8; star++)
            game.Click("levelup_btn");
        game.Picture("lit");
        game.Press(Key.Escape);
        game.OpenScroll(ZhangFei);
        game.Picture("star");
        game.Click("levelup_btn");
        game.Press(Key.Escape);
        game.Picture("shu");
        game.Click("tips_btn");
        game.Picture("help");
    }

    [Moment]
    public static void Records(Playtest game)
    {
        game.EnterMenu();
        game.Manager.Role.level = RecordTrainer.OpeningLevel;
        game.Receive("4x1 5x1 22x1 27x1 39x1 46x1 40004x90 40005x44 20990x3");
        game.Click("more_btn");
        game.Picture("door");
        game.Click("record_btn");
        game.Picture("list");
        game.Click("record_1");
        game.Click("member_1");
        game.Click("recordup_btn");
        game.Picture("step");
        game.Press(Key.Escape);
        game.Picture("record");
        // The fame checked below follows from the fragments received at the start, so a change to
        // that list changes the expected number too.
        game.Click("auto_btn");
        game.Check(game.Sees("扬名度：34"), "all spare fragments have become fame");
        game.Press(Key.Escape);
        game.Click("record_4");
        game.Picture("unknown");
    }
}
