using System.Net;
using System.Text;
using Halvex.Net;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Halvex.Backend;

/// <summary>Answers one HTTP request on each connection: a download, or one of the calls that the game posts.</summary>
sealed class WebServer(ServerAddresses addresses, Package package, WebApi api, Action<Exception> report) : IHttpApplication<HttpContext>
{
    const string Downloads = $"/{ServerAddresses.FileFolder}/";

    readonly Dictionary<string, KeyValuePair<WebCall, Func<WebRequest, string>>> calls = api.Calls.ToDictionary(call => addresses.PathOf(call.Key));

    // A save takes megabytes for as long as a caller sends or reads it.
    readonly Places savesOnTheirWay = new(all: 128, ofOneAddress: 48);
    readonly PathString[] savePaths = [addresses.PathOf(WebCall.SaveUpload), addresses.PathOf(WebCall.SaveDownload)];

    // The database serves one at a time anyway. Waiting here costs no thread, and whoever is cut off meanwhile costs no answer.
    readonly SemaphoreSlim turn = new(1);

    public HttpContext CreateContext(IFeatureCollection features) => new DefaultHttpContext(features);

    public async Task ProcessRequestAsync(HttpContext context)
    {
        var response = context.Response;
        response.Headers.Connection = "close";
        using var place = savePaths.Contains(context.Request.Path) ? savesOnTheirWay.Take(context.Connection.RemoteIpAddress!, context.Abort) : null;
        try
        {
            var (type, body) = await Answer(context);
            (response.ContentType, response.ContentLength) = (type, body.Length);
            await response.BodyWriter.WriteAsync(body, context.RequestAborted);
        }
        catch (Refusal refusal)
        {
            response.StatusCode = (int)refusal.Status;
        }
    }

    // A caller who leaves, stalls or talks nonsense is no fault of ours.
    public void DisposeContext(HttpContext context, Exception? exception)
    {
        if (exception is not (null or IOException or OperationCanceledException))
            report(exception);
    }

    async Task<(string Type, byte[] Body)> Answer(HttpContext context)
    {
        var (method, path) = (context.Request.Method, context.Request.Path.Value ?? "");
        if (HttpMethods.IsPost(method) && calls.TryGetValue(path, out var call))
            return ("application/json; charset=utf-8", await InTurn(call.Value, await WebRequest.Read(context, call.Key), context.RequestAborted));
        if (HttpMethods.IsGet(method) && path.StartsWith(Downloads) && package.Read(path[Downloads.Length..]) is { } file)
            return ("application/octet-stream", file);
        throw new Refusal(HttpStatusCode.NotFound);
    }

    async Task<byte[]> InTurn(Func<WebRequest, string> call, WebRequest request, CancellationToken left)
    {
        await turn.WaitAsync(left);
        try
        {
            return Encoding.UTF8.GetBytes(call(request));
        }
        finally
        {
            turn.Release();
        }
    }
}
