using Halvex.Net.DavirEROVI;
using static Halvex.NetCallbackDef;

namespace Halvex;

/// <summary>The hand-over between the two threads: messages are read and queued on the socket's, and acted on in the game's.</summary>
/// <param name="commands">Has a reply method for each message.</param>
/// <param name="reply">Is given a command, the name of its reply method and the message.</param>
public sealed class NetCallbackMgr(Type commands, Action<int, string, object[]> reply)
{
    readonly NetCallBack game = new(commands);
    volatile CallbacPhase phase = CallbacPhase.GAME;

    /// <summary>On the socket's thread.</summary>
    public void ParseMessage(OutStream frame)
    {
        if (phase == CallbacPhase.GAME)
            game.parseMessage(frame);
    }

    /// <summary>On the game's thread.</summary>
    public void CheckParamQueue()
    {
        if (phase == CallbacPhase.GAME)
            game.CheckParamQueue(reply);
    }

    // Nothing in the game calls this.
    /// <summary>From now on no message reaches the game, not even one that waits already.</summary>
    public void Clear()
    {
        phase = CallbacPhase.NULL;
        game.Clear();
    }
}

public static class NetCallbackDef
{
    /// <summary>Only in the last are messages heard.</summary>
    public enum CallbacPhase { NULL, LOGIN, GAME }
}
