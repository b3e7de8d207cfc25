namespace Halvex.Tests;

/// <summary>A leader of level 20 in the main menu, whose team wins every early floor.</summary>
public abstract class TowerTest : IDisposable
{
    protected readonly Playtest game = new();

    protected TowerTest()
    {
        game.EnterMenu();
        game.MusterForTower(level: 60);
    }

    protected HalvexManager Manager => game.Manager;
    protected TowerProgress Progress => game.Tower.Progress;

    protected int[] Purse => [.. new[] { ItemConfig.silverid, ItemConfig.CloudStone, ItemConfig.StarIron, ItemConfig.MoonSand, ItemConfig.SunStone }.Select(game.Held)];

    public void Dispose() => game.Dispose();

    protected void Restart()
    {
        game.Restart();
        game.EnterMenu();
        game.BackToMenu();
    }

    protected int[] GainSince(int[] before) => [.. Purse.Zip(before, (now, then) => now - then)];
}
