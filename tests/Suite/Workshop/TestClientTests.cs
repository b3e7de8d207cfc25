using System.Net;
using System.Net.Sockets;
using Halvex.Net.GameProtocolClient;
using Halvex.Workshop;

namespace Halvex.Tests;

public sealed class TestClientTests : IDisposable
{
    const string FullQueue = "It counts on a full queue that leaves the caller waiting.";

    static readonly TimeSpan Briefly = TimeSpan.FromSeconds(1);

    // The request for the mail, with a length of 32 bits.
    static readonly byte[] OlderFrame = [0, 0, 0, 6, 1, 20];

    // It takes no call by itself, and so never reads.
    readonly TcpListener deaf = new(IPAddress.Loopback, 0);
    readonly Playtest game = new();

    public TestClientTests() => deaf.Start(backlog: 0);

    public static bool IsLinux => OperatingSystem.IsLinux();

    int Port => ((IPEndPoint)deaf.LocalEndpoint).Port;

    public void Dispose()
    {
        SocketHelper.Dismiss();
        deaf.Dispose();
        game.Dispose();
    }

    static SocketHelper Connect(int port, TimeSpan? patience = null) => SocketHelper.GetInstance($"{IPAddress.Loopback}", port, patience);

    void AwaitLine(string line) => game.Await(() => game.Logged.Contains(line));

    [Fact]
    public void A_frame_holds_what_fits_sixteen_bits()
    {
        Assert.Equal([255, 255, 0, 7, 255, 249], SocketHelper.send(7, new('x', 65529))[..6]);
        Assert.Throws<ArgumentException>(() => SocketHelper.send(7, new('x', 65530)));
        Assert.Equal(-2, SocketHelper.byte2Short([255, 254]));
    }

    [Fact]
    public void A_refused_connection_is_no_success()
    {
        var port = Port;
        deaf.Stop();
        Connect(port);
        AwaitLine("Failed to clientSocket server.");
        Assert.DoesNotContain("connect success", game.Logged);
    }

    [Fact(Skip = FullQueue, SkipUnless = nameof(IsLinux))]
    public void A_host_that_does_not_answer_is_given_up()
    {
        using var queued = new TcpClient($"{IPAddress.Loopback}", Port);
        Connect(Port, Briefly).SendMessage([1]);
        AwaitLine("connect Time Out");
        AwaitLine("Failed to clientSocket error.");
        Assert.DoesNotContain("connect success", game.Logged);
    }

    [Fact(Skip = FullQueue, SkipUnless = nameof(IsLinux))]
    public void A_send_that_nobody_takes_closes_the_socket()
    {
        var client = Connect(Port, Briefly);
        client.SendMessage(new byte[32 << 20]);
        client.SendMessage([1]);
        AwaitLine("Failed to SendMessage server.");
        AwaitLine("Failed to clientSocket error.");
        Assert.DoesNotContain("send success", game.Logged);
    }

    [Fact]
    public void A_request_also_goes_to_the_server_of_a_running_game()
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        game.Servers = game.Servers with { GamePort = ((IPEndPoint)server.LocalEndpoint).Port };
        game.Restart();
        game.Await(() => game.Manager.IsReady && game.Manager.netMgr.isConnect);

        Connect(Port).SendCmd(new CS_MailList());
        foreach (var listener in new[] { deaf, server })
        {
            using var peer = listener.AcceptSocket();
            var heard = new byte[256];
            game.Await(() => peer.Available > 0 && heard.AsSpan(0, peer.Receive(heard, SocketFlags.Peek)).IndexOf(OlderFrame) >= 0);
        }
    }
}
