using Halvex.Net.DavirEROVI;

namespace Halvex;

/// <summary>The hand-over between the two threads: messages are read and queued on the socket's, and acted on in the game's.</summary>
public sealed class NetCallbackMgr
{
    readonly NetCallBack game = new();

    /// <summary>On the socket's thread.</summary>
    public void ParseMessage(OutStream frame) => game.parseMessage(frame);

    /// <summary>On the game's thread.</summary>
    public void CheckParamQueue() => game.CheckParamQueue(HalvexManager.cmd);
}
