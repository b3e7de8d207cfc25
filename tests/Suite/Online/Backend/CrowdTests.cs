/*
 * Crowds a backend over loopback sockets, then checks that somebody else is still served. `Call`
 * binds a socket to a chosen 127.x address, so one machine can pose as many callers. The `Places`
 * theory needs no network: it drives the class that hands out places directly and records which
 * callers it hangs up on.
 */
using System.Net;
using System.Net.Sockets;
using Halvex.Backend;
using Halvex.Net;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Tests;

public sealed class CrowdTests : IDisposable
{
    readonly TestBackend backend = new();

    public void Dispose() => backend.Dispose();

    [Fact]
    public void Four_thousand_players_that_one_address_has_made_up_shut_nobody_out()
    {
        for (var crowd = 0; crowd < 4100; crowd++)
            backend.Connect().Send(new CS_TapTapLogin(DeviceSecret.Create(), 0, ""));

        using var neighbour = new TestPeer(Call("127.0.0.2", backend.Addresses.GamePort));
        Assert.Equal(0, neighbour.Ask<SC_TapTapLogin>(new CS_TapTapLogin(DeviceSecret.Create(), 0, "")).result);
    }

    [Fact]
    public async Task Twelve_addresses_that_take_all_places_of_the_web_shut_nobody_out()
    {
        var callers = Enumerable.Range(0, 12 * 90).Select(number => Call($"127.0.1.{number % 12}", backend.Addresses.WebPort)).ToList();
        Assert.NotNull((await backend.Post(WebCall.AccountOpen, DeviceSecret.Create()))["accountid"]);
        callers.ForEach(caller => caller.Dispose());
    }

    [Fact]
    public async Task Forty_players_behind_one_address_who_start_together_lose_no_download()
    {
        File.WriteAllBytes(Path.Combine(backend.Package, "table"), new byte[100_000]);
        using var web = new HttpClient(new SocketsHttpHandler { UseProxy = false });

        var players = Enumerable.Range(0, 40).Select(_ => Task.Run(async () =>
        {
            await Task.WhenAll(backend.Post(WebCall.AccountOpen, DeviceSecret.Create()), backend.Post(WebCall.ServerTime, ""));
            for (var file = 0; file < 100; file++)
                Assert.Equal(100_000, (await web.GetByteArrayAsync(backend.Addresses.OfFile("table"))).Length);
        }));
        await Task.WhenAll(players);
    }

    [Theory]
    [InlineData("1 1 1 1", "1")]            // beyond its share, an address loses its oldest
    [InlineData("1 2 1 2 1 3 4", "1")]      // all places are taken: whoever holds most gives one
    [InlineData("1 2 3 4 5 6", "")]
    [InlineData("2001:db8:0:1::1 2001:db8:0:1::2 2001:db8:0:1::3 2001:db8:0:1::4", "2001:db8:0:1::1")]
    [InlineData("2001:db8:0:1::1 2001:db8:0:2::1 2001:db8:0:3::1 2001:db8:0:4::1", "")]
    [InlineData("::ffff:1.2.3.4 1.2.3.4 ::ffff:1.2.3.4 1.2.3.4", "::ffff:1.2.3.4")]
    public void Places(string callers, string hungUp)
    {
        var (places, ended) = (new Places(all: 6, ofOneAddress: 3), new List<string>());
        // A bare number n becomes 10.0.0.n, while `ended` keeps the text as given. In "1 2 1 2 1 3
        // 4" the sixth caller fills the places; for the seventh, address 1 with three of them
        // loses its oldest. IPv6 callers that share their first 64 bits count as one address.
        foreach (var caller in callers.Split(' '))
            places.Take(IPAddress.Parse(caller.Contains(':') || caller.Contains('.') ? caller : $"10.0.0.{caller}"), () => ended.Add(caller));
        Assert.Equal(hungUp, string.Join(' ', ended));
    }

    TcpClient Call(string from, int port)
    {
        Assert.SkipWhen(OperatingSystem.IsMacOS(), "A Mac calls from 127.0.0.1 only.");
        // Port 0 lets the system choose a free one.
        var caller = new TcpClient(new IPEndPoint(IPAddress.Parse(from), 0));
        caller.Connect(backend.Addresses.Host, port);
        return caller;
    }
}
