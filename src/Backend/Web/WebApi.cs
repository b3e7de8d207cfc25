using System.Net;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Halvex.Net;

namespace Halvex.Backend;

/// <summary>The calls of the web backend: each takes a form and gives a JSON text. A "list" in it is a text that holds JSON again.</summary>
sealed class WebApi(Package package, Realm realm)
{
    public Dictionary<WebCall, Func<WebRequest, string>> Calls => new()
    {
        [WebCall.ResourceList] = _ => Encoding.UTF8.GetString(package.Read("resources.json") ?? throw new Refusal(HttpStatusCode.NotFound)),
        [WebCall.ServerTime] = _ => new JsonObject { ["servertime"] = realm.Clock.Now }.ToJsonString(),
        [WebCall.AccountOpen] = OfPlayer((account, _) => Greet(account)),
        [WebCall.SaveUpload] = OfPlayer(Upload),
        [WebCall.SaveDownload] = OfPlayer((_, form) => Download(form.Text("uuid"))),
        [WebCall.MailList] = OfPlayer((account, _) => Listing(realm.Mail.List(account).list)),
        [WebCall.GiftCode] = OfPlayer((_, form) => Redeem(form)),
        [WebCall.BidOffer] = OfPlayer(Bid),
        [WebCall.AbyssRankUpdate] = OfPlayer((account, form) => WithAbyssPlace(account, Post(Contest.Abyss, account, Entry(form)))),
        [WebCall.AbyssRankList] = OfPlayer((account, _) => WithAbyssPlace(account, Boards(realm.Ranks.AbyssBoards()))),
        [WebCall.RouletteRankUpdate] = OfPlayer((account, form) => Post(Contest.Roulette, account, Entry(form))),
        [WebCall.RouletteRankList] = OfPlayer((_, _) => Boards(realm.Ranks.RouletteBoards())),
        [WebCall.EndlessRankUpdate] = OfPlayer(PostEndless),
        [WebCall.EndlessRankList] = OfPlayer((_, _) => EndlessBoard()),
    };

    /// <summary>All other calls are a player's, and need his device's secret.</summary>
    public static bool IsForAnybody(WebCall call) => call == WebCall.ResourceList || call == WebCall.ServerTime;

    Func<WebRequest, string> OfPlayer(Func<int, WebRequest, JsonObject> call) =>
        request => realm.Database.Transact(() =>
        {
            var account = realm.Accounts.Open(request.Secret);
            realm.AbyssPrizes.CatchUp();
            return call(account, request);
        }).ToJsonString();

    JsonObject Greet(int account) => new() { ["accountid"] = account, ["time"] = realm.Clock.Today, ["servertime"] = realm.Clock.Now };

    JsonObject Upload(int account, WebRequest form)
    {
        // A game that went back may send a copy before its first login, and must not be taken for the one before.
        if (form.Has("pass") && !realm.Players.HasShown(account, form.Text("pass")))
            realm.GoBack(account, form.Text("pass"));
        return new() { ["uuid"] = realm.Saves.Store(account, form.Secret, form.Text("content")) ?? throw Refusal.BadForm };
    }

    JsonObject Download(string code) =>
        realm.Saves.Fetch(code) is { } save ? new() { ["content"] = save.Content, ["pass"] = save.Pass } : new() { ["content"] = "" };

    // A valid code is answered every time, for a reply may be lost. The saved game knows which it has had.
    JsonObject Redeem(WebRequest form)
    {
        var typed = form.Has("cdk") ? form.Text("cdk").Trim() : "";
        if (realm.Rewards.GiftCodes.FirstOrDefault(gift => gift.code.Equals(typed, StringComparison.OrdinalIgnoreCase)) is not { } gift)
            return new() { ["result"] = Result.NoSuchCode };

        var reply = Listing(gift.list);
        reply["keyid"] = gift.keyid;
        return reply;
    }

    JsonObject Bid(int account, WebRequest form)
    {
        var result = realm.Auction.Offer(account, form.Number("bididx"), form.Number("price"));
        return Listing(new { bidingInfolist = realm.Auction.Current() }, result);
    }

    JsonObject Post(Contest contest, int account, RankInfo entry)
    {
        realm.Ranks.Post(contest, account, entry);
        return new() { ["result"] = Result.Done };
    }

    JsonObject PostEndless(int account, WebRequest form) =>
        Post(Contest.Endless, account, new(fightvalue: form.Number("point"), nickname: form.Text("name")));

    JsonObject EndlessBoard() => Listing(new
    {
        PlayerRankInfolist = realm.Ranks.EndlessBoard()
            .Select(entry => new { rank = entry.rankidx, name = entry.nickname, point = entry.fightvalue }),
    });

    JsonObject WithAbyssPlace(int account, JsonObject reply)
    {
        reply["playeridx"] = realm.Ranks.AbyssPlace(account);
        return reply;
    }

    static RankInfo Entry(WebRequest form) => RankInfo.Parse(form.Text("list")) ?? throw Refusal.BadForm;

    static JsonObject Boards(IEnumerable<RankInfo> entries) => Listing(new { accountRankInfolist = entries });

    static JsonObject Listing(object list, int result = Result.Done) => new() { ["result"] = result, ["list"] = JsonSerializer.Serialize(list) };
}
