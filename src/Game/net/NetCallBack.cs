using System.Collections.Concurrent;
using Halvex.Net;

namespace Halvex;

/// <summary>Queues the messages for which <see cref="CommandGame"/> has a reply method, and rejects the rest.</summary>
public sealed class NetCallBack
{
    static readonly Dictionary<Type, string> ReplyMethods = typeof(CommandGame).GetMethods()
        .Where(method => method.Name.StartsWith("Rt"))
        .ToDictionary(method => method.GetParameters()[0].ParameterType, method => method.Name);

    readonly ConcurrentQueue<(string Method, Packet Message)> _paramQueue = [];

    /// <exception cref="NotImplementedException">The game has no use for this message.</exception>
    public void parseMessage(OutStream frame)
    {
        var message = Catalogue.ReadFromServer(frame);
        if (message != null && ReplyMethods.TryGetValue(message.GetType(), out var method))
            _paramQueue.Enqueue((method, message));
        else if (message is not (null or SC_Login or SC_PlayerStageList or SC_ApplyCDK))
            throw new NotImplementedException($"{message} is not implemented.");
    }

    /// <summary>What arrives meanwhile waits for the next frame. A reply method that fails holds up no other.</summary>
    public void CheckParamQueue(CommandMgr commands)
    {
        for (var left = _paramQueue.Count; left > 0 && _paramQueue.TryDequeue(out var entry); left--)
        {
            try
            {
                commands.Analytical(CommandDefGame.COMMAND, entry.Method, entry.Message);
            }
            catch (Exception error)
            {
                Log.Error(error);
            }
        }
    }
}
