/*
 * Serves canned replies over HTTP on a free local port. Answer, Offer and List fill a table of
 * replies by path, and Serve looks each request up there, one after another, on a background task.
 * Tests may change replies while it runs, as both the table and the request log are concurrent
 * collections.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Halvex.Net;

namespace Halvex.Tests;

/// <summary>A web backend that says what a test tells it to, and "not found" to everything else.</summary>
public sealed class FakeWeb : IDisposable
{
    readonly HttpListener listener = new();
    readonly ConcurrentDictionary<string, byte[]> replies = [];

    public FakeWeb()
    {
        // The port comes first, because the prefix and the paths of the replies are built on the
        // addresses.
        var port = FreePort();
        Addresses = new() { WebPort = port, EndlessPort = port, GamePort = 0 };
        listener.Prefixes.Add($"http://127.0.0.1:{port}/");
        listener.Start();
        Answer(WebCall.ResourceList, ShippedList);
        Task.Run(Serve);
    }

    public static string ShippedList => File.ReadAllText(Assets.PathOf("package/resources.json"));

    public ServerAddresses Addresses { get; set; }

    /// <summary>Of each request: its path, the type of its content, and its form.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    /// <summary>
    /// Binds to port 0 so that the system chooses, and releases the port on return for the caller
    /// to use.
    /// </summary>
    public static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    public void Answer(WebCall call, string reply) => replies[Addresses.PathOf(call)] = Encoding.UTF8.GetBytes(reply);

    /// <summary>
    /// Stored under the path alone, without host or port, as that is how Serve looks it up.
    /// </summary>
    public void Offer(string file, byte[] content) => replies[Addresses.OfFile(file).AbsolutePath] = content;

    /// <summary>Lists a file after the shipped ones.</summary>
    public void List(string name, LoadingDef type, int version = 1)
    {
        // Starts from the list as it is now, so repeated calls add up. A row of the same name is
        // replaced, and a later Answer for the list discards them all. The content itself comes
        // from Offer.
        var list = RecordJson.Read<HalvexManager.Version<HalvexManager.Item>>(replies[Addresses.PathOf(WebCall.ResourceList)]);
        list.resourceslist.RemoveAll(row => row.name == name);
        list.resourceslist.Add(new() { name = name, type = type, ver = version });
        Answer(WebCall.ResourceList, RecordJson.Write(list));
    }

    /// <summary>Starts the game again, now with this backend.</summary>
    public void TakeOver(Playtest game)
    {
        // The addresses must be set before the restart, which is when the game starts over with
        // them.
        game.Servers = Addresses;
        game.Restart();
    }

    /// <summary>
    /// Closing also makes the waiting GetContextAsync fail, which ends Serve.
    /// </summary>
    public void Dispose() => listener.Close();

    async Task Serve()
    {
        while (listener.IsListening)
        {
            var exchange = await listener.GetContextAsync();
            var (request, response) = (exchange.Request, exchange.Response);
            // Logged before the reply is sent, so a test that has seen the answer finds its
            // request here.
            Requests.Enqueue($"{request.RawUrl} {request.ContentType} {await new StreamReader(request.InputStream).ReadToEndAsync()}");
            // RawUrl includes any query, so only an exact match is answered; the rest get 404 and
            // an empty body.
            response.StatusCode = replies.TryGetValue(request.RawUrl!, out var reply) ? 200 : 404;
            response.Close(reply ?? [], willBlock: true);
        }
    }
}
