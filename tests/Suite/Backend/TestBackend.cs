/*
 * Runs a LocalBackend in a temporary folder and posts signed forms to it. The object is itself the
 * backend's clock, which stands at Now until a test moves it. Restart starts a new backend on the
 * same folder, so stored data carries over, while the faults of them all gather in one queue that
 * Dispose checks.
 */
using System.Collections.Concurrent;
using System.Text.Json.Nodes;
using Halvex.Backend;
using Halvex.Net;

namespace Halvex.Tests;

/// <summary>A backend in a folder of its own, on a clock that the test sets. A fault in its log fails the test.</summary>
sealed class TestBackend : TimeProvider, IDisposable
{
    /// <summary>2026-03-02 12:00 in UTC+8.</summary>
    public const long Noon = 1_772_424_000;

    /// <summary>
    /// Without a proxy the requests go straight to the local backend, whatever the machine's
    /// settings are.
    /// </summary>
    static readonly HttpClient Http = new(new SocketsHttpHandler { UseProxy = false });

    readonly ConcurrentQueue<string> faults = [];
    LocalBackend? running;

    public TestBackend() => Restart();

    public string Folder { get; } = Directory.CreateTempSubdirectory("halvex").FullName;
    public string Package => Directory.CreateDirectory(Path.Combine(Folder, "package")).FullName;
    public ServerAddresses Addresses => running!.Addresses;
    public long Now { get; set; } = Noon;

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(Now);

    public void Restart()
    {
        Stop();
        running = LocalBackend.Start(Folder, Package, this, faults.Enqueue);
    }

    public void Stop()
    {
        running?.Dispose();
        running = null;
    }

    /// <summary>
    /// A status outside 200 to 299 throws HttpRequestException, which tests of refusals rely on.
    /// </summary>
    public async Task<JsonNode> Post(WebCall call, string secret, params (string Name, object Value)[] form)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, Addresses.Of(call));
        request.Content = new FormUrlEncodedContent(form.ToDictionary(field => field.Name, field => $"{field.Value}"));
        DeviceSecret.Sign(request, secret);
        using var reply = await Http.SendAsync(request);
        return JsonNode.Parse(await reply.EnsureSuccessStatusCode().Content.ReadAsStringAsync())!;
    }

    public void Dispose()
    {
        Stop();
        Directory.Delete(Folder, recursive: true);
        // Comes last, so that the folder is gone even when a fault fails the test.
        Assert.Empty(faults);
    }
}
