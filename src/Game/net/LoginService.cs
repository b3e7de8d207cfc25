using Halvex.Net.DavirEROVI;
using static Halvex.NetService;

namespace Halvex;

/// <summary>One session with the game server: its socket, and the way of a received frame to the handlers.</summary>
public sealed class LoginService(string host, int port, NetCallbackMgr handlers) : IAnalysisData
{
    // Between two frames of the game. They bound the queue, the log, and the work of the next frame.
    const int MostFramesAtOnce = 1000, MostBytesAtOnce = 128 << 10;

    int framesAtOnce, bytesAtOnce;

    public ClientSocket LoginSocket { get; } = new(host, port);

    /// <summary>Null while there is no session.</summary>
    public static LoginService? CurrentService() => NetMgr.Current.Service;

    public void StartService()
    {
        LoginSocket.IANA = this;
        LoginSocket.ConnectToServer();
    }

    public void StopSocket() => LoginSocket.DownConnect();

    public bool GetServiceState() => LoginSocket.IsConnectionSuccessful;

    public bool SendCmd(byte[] frame) => LoginSocket.Send(frame);

    public bool SendCmd(Message request) => SendCmd(request.ToBytes());

    /// <summary>The game has dealt with all that has come.</summary>
    public void CaughtUp()
    {
        Volatile.Write(ref framesAtOnce, 0);
        Volatile.Write(ref bytesAtOnce, 0);
    }

    public void AnalySisData(byte[] data)
    {
        if (Interlocked.Increment(ref framesAtOnce) > MostFramesAtOnce || Interlocked.Add(ref bytesAtOnce, data.Length) > MostBytesAtOnce)
            throw new InvalidDataException("the server floods the game");
        try
        {
            var frame = new OutStream(data);
            handlers.ParseMessage(frame);
            if (frame.getRemain() > 0)
                tools.DebugLog($"parse data error,remains: {frame.getRemain()}");
        }
        catch (Exception error)
        {
            tools.DebugLog("parse login data errer: " + error.Message);
        }
    }

    // Nothing in the game calls this.
    /// <summary>Nothing more is sent, though the socket stays open.</summary>
    public void SetServiceStateFalse() => LoginSocket.IsConnectionSuccessful = false;
}
