using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Halvex.Net;

namespace Halvex.Bench;

/// <summary>The backend's HTTP on the loopback interface, while callers ask for a large save and never read it, or never finish theirs.</summary>
static class WebFigures
{
    const int Callers = 60, Waves = 5;

    static readonly string Save = """{"clientinfolist":[]}""".PadRight(1_000_000);
    static readonly HttpClient Http = new(new SocketsHttpHandler { UseProxy = false });

    public static void Measure()
    {
        var folder = Directory.CreateTempSubdirectory("halvex").FullName;
        File.WriteAllText(Path.Combine(folder, "servers.json"), """{"webPort":0,"endlessPort":0,"testPort":0,"gamePort":0}""");
        string[] arguments = [Path.Combine(AppContext.BaseDirectory, "Halvex.Backend.dll"), folder, Assets.PathOf("package")];
        using var backend = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        try
        {
            Besiege(new() { WebPort = int.Parse(Regex.Match(backend.StandardOutput.ReadLine()!, @"web (\d+)").Groups[1].Value) });
            Figure.Print("most memory of the backend", backend.PeakWorkingSet64 / 1e6, "MB", "below 200");
        }
        finally
        {
            backend.Kill();
            backend.WaitForExit();
            Directory.Delete(folder, recursive: true);
        }
    }

    static void Besiege(ServerAddresses server)
    {
        var secret = DeviceSecret.Create();
        var form = $"uuid={Upload(server, secret)}";
        List<TcpClient> callers = [];
        List<double> waits = [];
        for (var wave = 0; wave < Waves; wave++)
        {
            for (var caller = 0; caller < Callers; caller++)
            {
                callers.Add(Call(server, WebCall.SaveDownload, secret, form.Length, form));
                callers.Add(Call(server, WebCall.SaveUpload, secret, 3 * Save.Length, "content="));
            }
            waits.Add(Figure.Milliseconds(() => Upload(server, DeviceSecret.Create())));
        }
        Figure.Print($"slowest honest upload among {callers.Count} such callers", waits.Max(), "ms", "below 2000");
        callers.ForEach(caller => caller.Dispose());
    }

    static string Upload(ServerAddresses server, string secret)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, server.Of(WebCall.SaveUpload));
        request.Content = new FormUrlEncodedContent([new("content", Save)]);
        DeviceSecret.Sign(request, secret);
        using var reply = Http.Send(request).EnsureSuccessStatusCode();
        return (string)JsonNode.Parse(reply.Content.ReadAsStream())!["uuid"]!;
    }

    static TcpClient Call(ServerAddresses server, WebCall call, string secret, int length, string body)
    {
        var caller = new TcpClient(server.Host, server.WebPort);
        caller.GetStream().Write(Encoding.ASCII.GetBytes(
            $"POST {server.PathOf(call)} HTTP/1.1\r\nHost: halvex\r\nAuthorization: Bearer {secret}\r\nContent-Length: {length}\r\n\r\n{body}"));
        return caller;
    }
}
