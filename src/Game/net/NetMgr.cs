using Halvex.Net;

namespace Halvex;

/// <summary>Watches the session once a frame: opens it, hands on its replies, and after a loss tries again every ten seconds.</summary>
public sealed class NetMgr
{
    const float SecondsBetweenAttempts = 10;

    // Real seconds without a new heartbeat, until the game clock follows the device again, and until the server counts as gone.
    const double ClockPatience = 5, SessionPatience = 30;

    readonly ServerAddresses servers;
    readonly NetCallbackMgr replies;
    readonly Func<bool> open;

    float servertime;   // game time of the last attempt
    bool lost;
    (long Time, double At) lastHeartbeat;

    // The session opens with its first request.
    public NetMgr(ServerAddresses servers, NetCallbackMgr replies, Func<bool> open)
    {
        Current = this;
        (this.servers, this.replies, this.open) = (servers, replies, open);
    }

    /// <summary>That of the running game.</summary>
    public static NetMgr Current { get; private set; }

    public LoginService? Service { get; private set; }

    public bool isConnect { get; private set; }

    double Silence => World.Clock.RealTime - lastHeartbeat.At;

    public void Connect()
    {
        Close();
        if (servers.GamePort == 0)
            return;
        (servertime, lastHeartbeat) = ((float)World.Clock.Time, (0, World.Clock.RealTime));
        Service = new(servers.Host, servers.GamePort, replies);
        Service.StartService();
    }

    public void Close()
    {
        Service?.StopSocket();
        (Service, isConnect, lost) = (null, false, false);
    }

    /// <param name="time">Game time: while the game stands, nothing is tried.</param>
    public void Run(float time)
    {
        if (!isConnect && Service?.GetServiceState() == true)
            ConnectSuccess();

        replies.CheckParamQueue();
        Service?.CaughtUp();
        WatchSession();
        WatchClock();

        if (lost && time > servertime + SecondsBetweenAttempts)
        {
            Connect();
            Log.Info($"ReConnect {time}");
        }
    }

    void ConnectSuccess()
    {
        isConnect = true;
        Log.Info(nameof(ConnectSuccess));
        open();
    }

    void WatchSession()
    {
        if (Util.timenow != 0 && Util.timenow != lastHeartbeat.Time)
            lastHeartbeat = (Util.timenow, World.Clock.RealTime);

        if (Service?.LoginSocket.SocketError is [_, ..] error)
            Lose(error);
        else if (Service != null && Silence > SessionPatience)
            Lose("The game server is silent");
    }

    void Lose(string why)
    {
        Log.Warning(why);
        Close();
        ReleaseClock();
        lost = true;
    }

    // The game clock stays close behind the last heartbeat, so without heartbeats every countdown would stand.
    void WatchClock()
    {
        if (Util.timenow != 0 && (Service == null || Silence > ClockPatience))
            ReleaseClock();
    }

    static void ReleaseClock() => (Util.timenow, Util.timetoday) = (0, 0);
}
