using System.Net;
using System.Text;
using System.Text.Json.Nodes;
using Halvex.Net;

namespace Halvex.Backend;

/// <summary>The calls of the web backend: each takes a form and gives a JSON text.</summary>
sealed class WebApi(Package package, Database database, ServerClock clock)
{
    readonly Accounts accounts = new(database);
    readonly CloudSaves saves = new(database);

    public Dictionary<WebCall, Func<WebRequest, string>> Calls => new()
    {
        [WebCall.ResourceList] = _ => Encoding.UTF8.GetString(package.Read("resources.json") ?? throw new Refusal(HttpStatusCode.NotFound)),
        [WebCall.ServerTime] = _ => new JsonObject { ["servertime"] = clock.Now }.ToJsonString(),
        [WebCall.AccountOpen] = OfPlayer((account, _) => new() { ["accountid"] = account, ["time"] = clock.Today, ["servertime"] = clock.Now }),
        [WebCall.SaveUpload] = OfPlayer(Upload),
        [WebCall.SaveDownload] = OfPlayer((_, form) => new() { ["content"] = saves.Find(form.Text("uuid")) ?? "" }),
    };

    Func<WebRequest, string> OfPlayer(Func<int, WebRequest, JsonObject> call) =>
        request => database.Transact(() => call(accounts.Open(request.Secret), request)).ToJsonString();

    JsonObject Upload(int account, WebRequest form) =>
        new() { ["uuid"] = saves.Store(account, form.Text("content")) ?? throw new Refusal(HttpStatusCode.BadRequest) };
}
