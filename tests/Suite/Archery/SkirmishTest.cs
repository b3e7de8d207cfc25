/*
 * Opens a game at its main menu for each archery test, closes it afterwards, and lends the tests
 * helpers for fights.
 */
namespace Halvex.Tests;

/// <summary>Begins at the main menu of a new account.</summary>
public abstract class SkirmishTest : IDisposable
{
    protected readonly Playtest game = new();

    protected SkirmishTest() => game.EnterMenu();

    protected AutoRotation Run => game.Battle;

    public void Dispose()
    {
        game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// A dummy counts as unhurt at one below its maximum, so 60 left of 100 is 39 lost.
    /// </summary>
    protected static int Lost(ArrowEnemyPrefabManager dummy) => dummy.Stats.HeroHpMax - 1 - dummy.Stats.HeroHp;

    protected static void Kill(ArrowEnemyPrefabManager enemy) => enemy.Reflect(enemy.Stats.HeroHp);

    protected Skirmish Unarmed(int stage = 1)
    {
        var fight = new Skirmish(game, stage);
        fight.Disarm();
        return fight;
    }
}
