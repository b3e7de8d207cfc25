/*
 * Turns the player into a veteran, visits with a Career, then runs OpenEveryDoor.
 */
namespace Halvex.Tests;

public static class VeteranMoments
{
    [Moment]
    public static void EveryDoor(Playtest game)
    {
        game.BecomeVeteran();
        new Career(game).Visit();
        game.OpenEveryDoor(settle: 0.5f);
    }
}
