namespace Halvex.Tests;

/// <summary>A world with nothing in it but saves, for tests of what is kept there.</summary>
public abstract class SmallWorld : IDisposable
{
    protected readonly Preferences saves = new();

    protected SmallWorld() => World.Start(new() { DataFolder = "" }, saves, _ => { });

    public virtual void Dispose() => World.Stop();
}
