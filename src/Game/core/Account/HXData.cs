namespace Halvex;

/// <summary>The root of the player's data: the account values, and what the game server has told in this run.</summary>
public class HXData(HalvexManager game)
{
    public readonly HXDataRole hXDataRole = new(game);

    public void Init() => hXDataRole.Init();
}
