using System.Collections.Concurrent;
using Halvex.Net.GameProtocolClient;

namespace Halvex;

/// <summary>Queues the messages whose reply method <see cref="CommandDefGame"/> names, and rejects the rest.</summary>
public sealed class NetCallBack(Type commands) : MessageHandler
{
    readonly Dictionary<Type, string> ReplyMethods = typeof(CommandDefGame).GetFields()
        .Select(constant => constant.GetValue(null)).OfType<string>()
        .ToDictionary(name => commands.GetMethod(name)!.GetParameters()[0].ParameterType);

    readonly ConcurrentQueue<(int Command, string Method, Packet Message)> _paramQueue = [];

    /// <summary>What arrives meanwhile waits for the next frame. A reply method that fails holds up no other.</summary>
    public void CheckParamQueue(Action<int, string, object[]> reply)
    {
        for (var left = _paramQueue.Count; left > 0 && _paramQueue.TryDequeue(out var entry); left--)
        {
            try
            {
                reply(entry.Command, entry.Method, [entry.Message]);
            }
            catch (Exception error)
            {
                Log.Error(error);
            }
        }
    }

    /// <exception cref="NotImplementedException">The game has no use for this message.</exception>
    protected override void OnMessage(Packet message)
    {
        if (ReplyMethods.TryGetValue(message.GetType(), out var method))
            MethodViewResponse(CommandDefGame.COMMAND, method, message);
        else if (message is not (SC_Login or SC_PlayerStageList or SC_ApplyCDK))
            throw new NotImplementedException($"{message} is not implemented.");
    }

    void MethodViewResponse(int command, string method, Packet message) => _paramQueue.Enqueue((command, method, message));

    // Nothing in the game calls this.
    public void Clear() => _paramQueue.Clear();
}
