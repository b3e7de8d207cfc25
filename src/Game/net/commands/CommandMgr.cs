namespace Halvex;

/// <summary>Owns the game's commands, and passes on the replies that bear their number.</summary>
[KnowsPanels]
public sealed class CommandMgr(HalvexManager owner)
{
    public readonly CommandGame game = new(owner);

    public void Analytical(int command, string name, params object[] arguments)
    {
        if (command == CommandDefGame.COMMAND)
            game.Analytical(name, arguments);
    }
}
