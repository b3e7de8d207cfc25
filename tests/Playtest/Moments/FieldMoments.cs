namespace Halvex.Tests;

/// <summary>The field of the archery battle.</summary>
public static class FieldMoments
{
    [Moment]
    public static void FirstMinute(Playtest game)
    {
        game.EnterMenu();
        game.Manager.Menu.arrowManager.Fight();
        game.Picture("intro");
        game.Picture("first", settle: 4);
        game.Picture("crowd", settle: 10);
    }
}
