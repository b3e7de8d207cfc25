/*
 * Runs a LocalBackend in a temporary folder and is its clock as well. Time stands still until Pass
 * moves it, which then calls the timer callback that the backend handed to CreateTimer. LogIn
 * opens game connections and Post sends signed web calls. Dispose stops the server, deletes the
 * folder and fails the test if faults were logged that nobody took.
 */
using System.Collections.Concurrent;
using System.Text.Json.Nodes;
using Halvex.Backend;
using Halvex.Net;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Tests;

/// <summary>A backend in a folder of its own, on a clock that the test sets. A fault in its log fails the test.</summary>
sealed class TestBackend : TimeProvider, IDisposable
{
    /// <summary>2026-03-02 12:00 in UTC+8.</summary>
    public const long Noon = 1_772_424_000;

    /// <summary>
    /// Shared by all tests. Requests go straight to the local server, even where the machine has a
    /// proxy set.
    /// </summary>
    static readonly HttpClient Http = new(new SocketsHttpHandler { UseProxy = false });

    /// <summary>
    /// The backend may report faults from other threads, hence a concurrent queue.
    /// </summary>
    readonly ConcurrentQueue<string> faults = [];
    readonly List<TestPeer> peers = [];
    LocalBackend? running;
    TimerCallback tick;

    public TestBackend() => Restart();

    public string Folder { get; } = Directory.CreateTempSubdirectory("halvex").FullName;
    public string Package => Directory.CreateDirectory(Path.Combine(Folder, "package")).FullName;
    public ServerAddresses Addresses => running!.Addresses;
    public long Now { get; private set; } = Noon;

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(Now);

    /// <summary>
    /// Keeps the callback for Pass. The real timer is made with an infinite delay and does not fire
    /// by itself, so nothing happens between two calls of Pass.
    /// </summary>
    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        tick = callback;
        return base.CreateTimer(callback, state, Timeout.InfiniteTimeSpan, period);
    }

    /// <summary>The server notices the time that has passed in one tick.</summary>
    public void Pass(int seconds)
    {
        // May go backwards with negative seconds. While the backend is stopped only the clock
        // moves, and the time is noticed after the next start.
        Now += seconds;
        if (running != null)
            tick(null);
    }

    public TestPeer Connect()
    {
        peers.Add(new(new(Addresses.Host, Addresses.GamePort)));
        return peers[^1];
    }

    public TestPeer LogIn(string secret, string name = "", int claimedAccount = 0, string pass = "")
    {
        var peer = Connect();
        // The session must be opened before the login. The answer to it is not read here, so a
        // test can still get the id with Expect.
        peer.Send(new CS_SESSION_OPEN(0, pass));
        Assert.Equal(0, peer.Ask<SC_TapTapLogin>(new CS_TapTapLogin(secret, claimedAccount, name)).result);
        return peer;
    }

    public void Restart()
    {
        // The old server must let go of the folder before a new one opens it.
        Stop();
        running = LocalBackend.Start(Folder, Package, this, faults.Enqueue);
    }

    /// <summary>The faults that were logged, which then no longer fail the test.</summary>
    public string[] TakeFaults()
    {
        var taken = faults.ToArray();
        faults.Clear();
        return taken;
    }

    public void Stop()
    {
        running?.Dispose();
        running = null;
    }

    public async Task<JsonNode> Post(WebCall call, string secret, params (string Name, object Value)[] form)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, Addresses.Of(call));
        request.Content = new FormUrlEncodedContent(form.ToDictionary(field => field.Name, field => $"{field.Value}"));
        DeviceSecret.Sign(request, secret);
        using var reply = await Http.SendAsync(request);
        // A refusal throws an HttpRequestException with the status code, which the tests of bad
        // forms look at.
        return JsonNode.Parse(await reply.EnsureSuccessStatusCode().Content.ReadAsStringAsync())!;
    }

    public void Dispose()
    {
        // The faults are checked last, so the folder is gone even if the test fails on them.
        Stop();
        peers.ForEach(peer => peer.Dispose());
        Directory.Delete(Folder, recursive: true);
        Assert.Empty(faults);
    }
}
