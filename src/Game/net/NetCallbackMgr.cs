using Halvex.Net.DavirEROVI;
using static Halvex.NetCallbackDef;

namespace Halvex;

/// <summary>The hand-over between the two threads: messages are read and queued on the socket's, and acted on in the game's.</summary>
public sealed class NetCallbackMgr
{
    readonly NetCallBack game = new();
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
            game.CheckParamQueue(HalvexManager.cmd);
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
