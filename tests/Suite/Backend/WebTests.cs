/*
 * Tests the backend's web calls from outside: accounts, uploaded saves, package files and
 * refusals. Each test has its own TestBackend and signs its posts with the secret of one of two
 * devices, ann or bob. Raw_requests goes a level lower and writes its request by hand to a socket.
 * Disposing the backend also checks its log, so even a refused request must leave no fault there.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Halvex.Net;

namespace Halvex.Tests;

public sealed class WebTests : IDisposable
{
    /// <summary>
    /// Holds a space, &amp;, =, + and Chinese letters, which form encoding has to carry through
    /// unchanged.
    /// </summary>
    const string Save = """{"clientinfolist":[{"key":"nickname","value":"赵云 & co=1+1"}]}""";

    readonly TestBackend backend = new();
    readonly string ann = DeviceSecret.Create(), bob = DeviceSecret.Create();

    public void Dispose() => backend.Dispose();

    [Fact]
    public async Task A_device_keeps_its_account_across_restarts_and_its_secret_is_not_stored()
    {
        var first = await backend.Post(WebCall.AccountOpen, ann);
        var other = await backend.Post(WebCall.AccountOpen, bob);
        backend.Restart();
        var again = await backend.Post(WebCall.AccountOpen, ann);

        Assert.Equal((100001, 100002, 100001), ((int)first["accountid"]!, (int)other["accountid"]!, (int)again["accountid"]!));
        // The time is the midnight before servertime in UTC+8, 12 hours back from noon.
        Assert.Equal((TestBackend.Noon - 12 * 3600, TestBackend.Noon), ((long)first["time"]!, (long)first["servertime"]!));
        // Stopped first, so that the backend no longer holds its files open when they are read.
        backend.Stop();
        Assert.All(Directory.GetFiles(backend.Folder), file => Assert.DoesNotContain(ann, File.ReadAllText(file)));
    }

    [Fact]
    public async Task The_code_of_the_last_upload_fetches_it_on_any_device()
    {
        var old = (string)(await backend.Post(WebCall.SaveUpload, ann, ("content", """{"clientinfolist":[]}""")))["uuid"]!;
        var code = (string)(await backend.Post(WebCall.SaveUpload, ann, ("content", Save)))["uuid"]!;
        // Bob names ann's account number in his form, yet her save must stay as it was.
        await backend.Post(WebCall.SaveUpload, bob, ("accountid", 100001), ("content", """{"clientinfolist":[]}"""));

        // A space in front and capitals do no harm to a code. One that is replaced or unknown
        // gives empty content, not an error.
        Assert.Equal(Save, await Download($" {code.ToUpperInvariant()}"));
        Assert.Equal("", await Download(old));
        Assert.Equal("", await Download("' OR 1=1 --"));

        async Task<string?> Download(string uuid) => (string?)(await backend.Post(WebCall.SaveDownload, bob, ("uuid", uuid)))["content"];
    }

    [Theory]
    [InlineData("GET /hxvz_config/loose.txt", "", 200, "beside")]
    [InlineData("GET /hxvz_config/packed", "", 200, "inside")]
    [InlineData("GET /hxvz_config/absent", "", 404)]
    [InlineData("GET /hxvz_config/../backend.db", "", 404)]
    [InlineData("GET /hxvz_config/..%2Fbackend.db", "", 404)]
    [InlineData("POST /get_gameresource/houtai/vkzmtpbrlen", "", 200, """{"resourceslist":[]}""")]
    [InlineData("POST /get_gameresource/houtai/vkzmtpbrlenj", "", 404)]
    [InlineData("POST /account_open/houtai/vkzmtpbrlen", "", 401)]
    [InlineData("POST /account_open/houtai/vkzmtpbrlen", "Authorization: Bearer short\r\n", 401)]
    [InlineData("POST /account_open/houtai/vkzmtpbrlen", "Content-Length: 999999999\r\n", 413)]
    [InlineData("POST /account_open/houtai/vkzmtpbrlen", "Content-Length: -1\r\n", 411)]
    [InlineData("what is this", "", 400)]
    public async Task Raw_requests(string line, string headers, int status, string body = "")
    {
        await backend.Post(WebCall.AccountOpen, ann);
        File.WriteAllText(Path.Combine(backend.Package, "resources.json"), """{"resourceslist":[]}""");
        File.WriteAllText(Path.Combine(backend.Package, "loose.txt"), "beside");
        // The zip must be closed before the request, as its directory is written only then.
        using (var archive = ZipFile.Open(Path.Combine(backend.Package, "vzconfigs.zip"), ZipArchiveMode.Create))
        using (var entry = archive.CreateEntry("packed").Open())
            entry.Write("inside"u8);

        // HttpClient would tidy up paths such as /../ and refuse a bad Content-Length, so the
        // bytes go out by socket as written.
        using var client = new TcpClient(backend.Addresses.Host, backend.Addresses.WebPort);
        client.GetStream().Write(Encoding.ASCII.GetBytes($"{line} HTTP/1.1\r\n{headers}\r\n"));
        // Returns only when the server closes the connection.
        var reply = await new StreamReader(client.GetStream()).ReadToEndAsync();

        Assert.StartsWith($"HTTP/1.1 {status} ", reply);
        // With an empty body, nothing may follow the blank line after the headers.
        Assert.EndsWith($"\r\n\r\n{body}", reply);
    }

    /// <summary>
    /// A wrong field name, a text that is not JSON, and a key that is a number must each be
    /// answered with 400.
    /// </summary>
    [Theory]
    [InlineData("client_updateplayerinfo", "other", "")]
    [InlineData("client_updateplayerinfo", "content", "not json")]
    [InlineData("client_updateplayerinfo", "content", """{"clientinfolist":[{"key":1,"value":""}]}""")]
    public async Task A_bad_form_is_refused(string verb, string field, string value)
    {
        var call = new WebCall(verb, verb.StartsWith("client") ? AccessSegment.Short : AccessSegment.Long);
        var error = await Assert.ThrowsAsync<HttpRequestException>(() => backend.Post(call, ann, (field, value)));
        Assert.Equal(HttpStatusCode.BadRequest, error.StatusCode);
    }
}
