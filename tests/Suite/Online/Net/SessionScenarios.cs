using System.Net;
using System.Net.Sockets;
using Halvex.Net;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Tests;

/// <summary>The game against a server that the test plays: slow, silent, gone or wrong.</summary>
public sealed partial class SessionScenarios : IDisposable
{
    readonly TcpListener port = new(IPAddress.Loopback, 0);
    readonly Playtest game = new();
    TestPeer server;

    public SessionScenarios()
    {
        port.Start();
        game.Servers = game.Servers with { GamePort = ((IPEndPoint)port.LocalEndpoint).Port };
        game.Restart();
        game.RunUntil(() => game.Manager.IsReady);
        Accept();
    }

    long DeviceTime => game.Calendar.GetUtcNow().ToUnixTimeSeconds();
    bool IsConnected => game.Manager.netMgr.isConnect;
    int Attempts => game.Logged.Count(line => line.StartsWith("ReConnect "));
    HXDataMail Mail => game.Manager.sceneMgr.hxdata.hXDataMail;

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
        port.Dispose();
    }

    [Fact]
    public void A_silent_server_lets_go_of_the_clock_and_is_then_given_up()
    {
        var told = DeviceTime - 1000;
        Deliver(new SC_SESSION_HEART(0, told), new SC_SESSION_HEART(1, 77), new SC_SESSION_HEART(0, long.MaxValue));
        Assert.Equal(told + 5, Util.GetTimeStampSecond());

        game.Run(6);
        Assert.InRange(Util.GetTimeStampSecond() - DeviceTime, 0, 1);
        game.Run(25);
        server.ExpectHangUp();
        Accept();
    }

    [Fact]
    public void A_session_lost_before_its_first_heartbeat_lets_go_of_the_day_that_the_web_told()
    {
        game.Calendar.Advance(TimeSpan.FromDays(-3));
        server.Dispose();
        game.Await(() => !IsConnected);
        Assert.InRange(Util.GetTimeStampSecond() - DeviceTime, 0, 1);
    }

    [Fact]
    public void A_server_whose_date_is_ahead_moves_the_clock_no_further_than_a_time_zone()
    {
        Deliver(new SC_SESSION_HEART(0, DeviceTime + 365 * Util.Day));
        Assert.Equal((DeviceTime, Util.DayStartOf(DeviceTime)), (Util.GetTimeStampSecond(), Util.GetTimeToday()));

        Deliver(new SC_SESSION_HEART(0, DeviceTime + 8 * Util.Hour));
        Assert.InRange(Util.GetTimeStampSecond() - DeviceTime, 8 * Util.Hour - 1, 8 * Util.Hour);
    }

    [Fact]
    public void A_long_pause_keeps_the_session_and_the_time_of_day()
    {
        World.Clock.Hold(this);
        for (var beat = 0; beat < 90; beat++)
        {
            Deliver(new SC_SESSION_HEART(0, DeviceTime));
            game.Run(2);
            Assert.InRange(Util.GetTimeStampSecond() - DeviceTime, 0, 1);
        }
        Assert.True(IsConnected);
    }

    [Fact]
    public void A_server_that_is_gone_is_tried_every_ten_seconds_until_it_is_back()
    {
        var address = (IPEndPoint)port.LocalEndpoint;
        Deliver(new SC_SESSION_HEART(0, DeviceTime));
        port.Stop();
        server.Dispose();
        game.Await(() => !IsConnected);
        Assert.Equal((0, 0, false), (Util.timenow, Util.timetoday, HalvexManager.cmd.game.MailList()));

        game.RunUntil(() => Attempts == 1, seconds: 10.1f);
        game.Await(() => game.Logged.Contains("Connection refused"));
        using var back = new TcpListener(address);
        back.Start();
        game.Run(6);
        Assert.Equal(1, Attempts);
        game.RunUntil(() => Attempts == 2, seconds: 4.1f);
        game.Await(() => IsConnected);
    }

    [Theory]
    [InlineData("0000")]
    [InlineData("0003 01")]
    [InlineData("FFFF 0114")]
    [InlineData("0004 01CC", 2000)]     // a flood
    public void Nonsense_ends_the_connection_and_leaves_nothing_for_the_next(string bytes, int times = 1)
    {
        server.Send(ProtocolTests.Hex(string.Concat(Enumerable.Repeat(bytes, times))));
        Assert.True(SpinWait.SpinUntil(() => LoginService.CurrentService()!.LoginSocket.SocketError == "Read failure", 60_000));

        game.RunUntil(() => Attempts == 1, seconds: 10.1f);
        server.ExpectHangUp();
        Accept();
        Deliver();
    }

    [Theory]
    [InlineData("0007 01C8 000000", "log:parse login data errer: Exceeds the size of the buf")]
    [InlineData("0007 0104 00 0000", "log:parse login data errer: SC_BillBoard is not implemented.")]
    [InlineData("0007 01CC 010203", "log:parse data error,remains: 3")]
    [InlineData("0007 0112 00 0000", null)]
    public void A_frame_that_is_of_no_use_is_dropped(string frame, string? logged)
    {
        server.Send(ProtocolTests.Hex(frame));
        Deliver();
        Assert.Equal(logged, game.Logged.SingleOrDefault(line => line.StartsWith("log:parse")));
    }

    [Theory]
    [InlineData("localhost", true)]
    [InlineData("halvex..example", false)]
    public void A_server_may_go_by_a_name_and_one_that_leads_nowhere_is_reported(string host, bool leads)
    {
        var observer = new Observer();
        var socket = new ClientSocket(host, ((IPEndPoint)port.LocalEndpoint).Port) { NetWorkException = observer };
        socket.ConnectToServer();
        Assert.True(SpinWait.SpinUntil(() => socket.IsConnectionSuccessful || socket.SocketError == "Connect failure", 60_000));
        socket.DownConnect();
        Assert.Equal((leads, leads), (socket.IsConnectionSuccessful, observer.Error == null));
    }

    [Fact]
    public async Task A_backend_that_hangs_up_at_once_counts_as_none()
    {
        var web = new WebBackend(game.Servers with { WebPort = game.Servers.GamePort }, "");
        for (var call = 0; call < 100; call++)
        {
            var reply = web.Post(WebCall.RouletteRankList);
            while (!port.Pending())
                continue;
            port.AcceptSocket().Close(timeout: 0);
            game.RunUntil(() => reply.IsCompleted);
            Assert.Null(await reply);
        }
    }

    [Fact]
    public void A_server_that_reads_nothing_never_holds_up_a_frame()
    {
        for (var sent = 0; HalvexManager.cmd.game.DeleteMail(new int[8000]); sent++)
            Assert.True(sent < 10_000);
        game.Frame();
        Assert.Contains("Write failure", game.Logged);
    }

    [Fact]
    public void A_few_huge_frames_are_a_flood_too()
    {
        server.Send([.. Enumerable.Repeat<byte[]>([0x7F, 0x00, 0x01, 0xCC, .. new byte[0x7F00 - 4]], 5).SelectMany(frame => frame)]);

        Assert.True(SpinWait.SpinUntil(() => LoginService.CurrentService()!.LoginSocket.SocketError == "Read failure", 60_000));
    }

    [Fact]
    public void A_game_whose_table_of_versions_is_empty_still_connects()
    {
        game.Rewrite("version");
        game.ExpectError("version");

        game.Restart();
        Accept();

        Assert.Equal((true, false), (IsConnected, game.Manager.IsReady));
    }

    [Fact]
    public void A_cleared_hand_over_passes_nothing_on_and_a_session_that_is_marked_down_sends_nothing()
    {
        var notice = new SC_NewMailNotify(new(7, 0, 0, "", "", 0, 0, [], ""));
        HalvexManager.netCallback.ParseMessage(new(new Message(notice).ToBytes()));
        HalvexManager.netCallback.Clear();
        game.Run(1);
        Assert.Null(Mail.GetMailHead(7));

        var service = game.Manager.netMgr.Service!;
        service.SetServiceStateFalse();
        Assert.Equal((false, false), (service.GetServiceState(), HalvexManager.cmd.game.MailList()));
    }

    [Fact]
    public void A_hundred_thousand_random_frames_cause_no_error()
    {
        var time = DeviceTime;
        foreach (var frames in RandomFrames.Of<Reply>(100_000).Chunk(900))
        {
            server.Send([.. frames.SelectMany(frame => frame)]);
            Deliver(new SC_SESSION_HEART(0, ++time));
        }
        Assert.Equal((true, 0), (IsConnected, Attempts));
    }

    void Accept()
    {
        game.Await(() => IsConnected);
        server?.Dispose();
        server = new(port.AcceptTcpClient());
        Assert.Equal(new(0, CS_SESSION_OPEN.None), server.Expect<CS_SESSION_OPEN>());
    }

    /// <summary>Sends the messages, and a last one by which to see that the game has dealt with them.</summary>
    void Deliver(params Reply[] messages)
    {
        const int Last = -12345;
        Array.ForEach([.. messages, new SC_NewMailNotify(new(Last, 0, 0, "", "", 0, 0, [], ""))], server.Send);
        game.Await(() => Mail.GetMailHead(Last) != null);
        Mail.RemoveMailList([Last]);
    }

    sealed class Observer : INetWorkSocketException
    {
        public string? Error { get; private set; }

        public void OnIPParseException(string error) => Error = error;
    }
}
