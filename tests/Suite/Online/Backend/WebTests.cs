/*
 * Tests the web side of the backend: accounts, saves, gift codes, bids, rankings and the refusal
 * of bad requests. Most tests send signed forms through TestBackend.Post and read the JSON that
 * comes back, where "list" is often JSON text inside the JSON and must be parsed again. Board
 * turns such a list into short lines to compare. What an HttpClient would tidy up or not send at
 * all goes through Send, which writes the request to a socket as it is.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;
using Halvex.Backend;
using Halvex.Net;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Tests;

public sealed class WebTests : IDisposable
{
    /// <summary>
    /// Has Chinese characters, spaces, an ampersand, a plus and an equals sign, which a form must
    /// encode and the server decode without loss.
    /// </summary>
    const string Save = """{"clientinfolist":[{"key":"nickname","value":"赵云 & co=1+1"}]}""";
    /// <summary>
    /// Ends with a line break, so that further headers can follow directly.
    /// </summary>
    const string Secret = "0123456789abcdef0123456789abcdef", Signed = $"Authorization: Bearer {Secret}\r\n";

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

        // Numbers are given out in the order in which accounts first appear: Ann gets 100001, Bob
        // 100002, and Ann's is the same after the restart.
        Assert.Equal((100001, 100002, 100001), ((int)first["accountid"]!, (int)other["accountid"]!, (int)again["accountid"]!));
        // The clock stands at noon, so "time" is the midnight twelve hours before, and
        // "servertime" the clock itself.
        Assert.Equal((TestBackend.Noon - 12 * 3600, TestBackend.Noon), ((long)first["time"]!, (long)first["servertime"]!));
        // Stopped first, so that the server has finished with its files when they are read.
        backend.Stop();
        Assert.All(Directory.GetFiles(backend.Folder), file => Assert.DoesNotContain(ann, File.ReadAllText(file)));
    }

    [Fact]
    public async Task An_account_keeps_its_code_which_fetches_its_last_upload_on_any_device()
    {
        // Ann's first upload tells the code and her second replaces the content under it. Bob's
        // upload names Ann's account number, but goes to his own account and must not touch hers.
        var told = (string)(await backend.Post(WebCall.SaveUpload, ann, ("content", """{"clientinfolist":[]}""")))["uuid"]!;
        await backend.Post(WebCall.SaveUpload, ann, ("content", Save));     // and the answer is lost
        await backend.Post(WebCall.SaveUpload, bob, ("accountid", 100001), ("content", """{"clientinfolist":[]}"""));

        // Spaces around the code and capital letters make no difference, as a player may type it
        // by hand.
        Assert.Equal(Save, await Download($" {told.ToUpperInvariant()}"));
        // Text that looks like part of a query is just an unknown code, answered with empty
        // content and not with an error.
        Assert.Equal("", await Download("' OR 1=1 --"));

        async Task<string?> Download(string uuid) => (string?)(await backend.Post(WebCall.SaveDownload, bob, ("uuid", uuid)))["content"];
    }

    [Fact]
    public async Task A_valid_gift_code_is_answered_every_time()
    {
        var first = await Redeem(ann, " 鸡肋 ");
        Assert.Equal((0, 7, """[{"itemid":20001,"count":8888}]"""), ((int)first["result"]!, (int)first["keyid"]!, (string?)first["list"]));
        // Compares the whole answer as text, so a repeated code gives the same gift again and not
        // a message that it was used. Spaces around the code do not count.
        Assert.Equal($"{first}", $"{await Redeem(ann, "鸡肋")}");
        Assert.Equal(0, (int)(await Redeem(bob, "鸡肋"))["result"]!);
        Assert.Equal(10, (int)(await Redeem(bob, ""))["result"]!);

        Task<JsonNode> Redeem(string secret, string code) => backend.Post(WebCall.GiftCode, secret, ("cdk", code));
    }

    [Fact]
    public async Task A_bid_over_the_web_is_the_callers_own_and_its_refund_is_in_their_mail()
    {
        // Ann logs in first and is 100001. Bob sends her number with his bid, but the lot must
        // name him, 100002.
        var watcher = backend.LogIn(ann);
        var lot = watcher.Ask<SC_BidList>(new CS_BidList()).bidingInfolist[0];
        var reply = await backend.Post(WebCall.BidOffer, bob, ("accountid", 100001), ("price", lot.biddingmin), ("bididx", lot.idx));
        var listed = RecordJson.Read<HalvexStruct.BidingInfo>(JsonNode.Parse((string)reply["list"]!)!["bidingInfolist"]![0]!.ToJsonString());

        Assert.Equal((0, lot.idx, 100002), ((int)reply["result"]!, listed.idx, listed.accountid));
        Assert.Equal(lot with { accountid = 100002, price = lot.biddingmin }, watcher.Expect<SC_NotifyBidList>().bidingInfolist[0]);

        // Ann bids the maximum and Bob is outbid. His mail, which he again asks for with Ann's
        // number, must hold exactly what he had bid.
        watcher.Ask<SC_BidOfferInfo>(new CS_BidOfferInfo(lot.idx, 0, lot.biddingmax));
        var mails = JsonNode.Parse((string)(await backend.Post(WebCall.MailList, bob, ("accountid", 100001)))["list"]!)!;
        Assert.Equal(lot.biddingmin, (int)Assert.Single(mails.AsArray())!["itemList"]![0]!["num"]!);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("""{"welcome":[],"raceWon":[],"raceLost":[],"lots":[],"giftCodes":[]}""")]     // an operator's, without these prizes
    public async Task A_day_in_the_abyss_is_paid_once_by_its_final_places(string? rewards)
    {
        // The file is written while the server is stopped, so that the next start finds it.
        backend.Stop();
        if (rewards != null)
            File.WriteAllText(Path.Combine(backend.Folder, "Rewards.json"), rewards);
        backend.Restart();
        await Report(bob, 400);
        await Report(ann, 500);
        // The day is not over yet, so nobody has a prize.
        Assert.Empty(await Prizes(ann));

        // Ann's next score replaces her old one, and Bob must not move up for that.
        backend.Stop();
        // Three days pass without a running server. The day must still be paid at the next start,
        // and the restart after that must not pay it again.
        backend.Pass(3 * 86400);
        backend.Restart();
        await Report(ann, 1);
        backend.Restart();

        // Ann was first with 500 and Bob second with 400. Her later score of 1 belongs to a new
        // day and changes nothing about that.
        Assert.Equal(["20059x5", "20003x20"], await Prizes(ann));
        Assert.Equal(["20059x3", "20003x10"], await Prizes(bob));

        Task Report(string secret, int damage) => backend.Post(WebCall.AbyssRankUpdate, secret, ("list", $$"""{"fightvalue":{{damage}}}"""));

        // Joins the first two values of each item with an x, as in "20059x5", and lists those of
        // all mails in order.
        async Task<IEnumerable<string>> Prizes(string secret) => JsonNode.Parse($"{(await backend.Post(WebCall.MailList, secret))["list"]}")!
            .AsArray().SelectMany(mail => mail!["itemList"]!.AsArray()).Select(item => string.Join('x', item!.AsObject().Take(2).Select(it => it.Value)));
    }

    [Fact]
    public async Task The_abyss_ranks_the_best_damage_of_the_day()
    {
        await Report(ann, """{"fightvalue":500,"heroelv":10,"nickname":"<size=999>Ann"}""");
        // Equal damage puts the later report behind, so Bob is second. The account number in his
        // entry is Ann's, but is not used.
        Assert.Equal(2, await Report(bob, """{"accountid":100001,"fightvalue":500,"heroelv":20,"nickname":"Bob"}"""));
        // Ann stays first with 7, because her 500 from the same day still counts.
        Assert.Equal(1, await Report(ann, """{"fightvalue":7,"heroelv":10,"nickname":"<size=999>Ann"}"""));
        var today = await backend.Post(WebCall.AbyssRankList, bob);
        // Twelve hours after noon a new day begins.
        backend.Pass(12 * 3600);
        var tomorrow = await backend.Post(WebCall.AbyssRankList, bob);

        Assert.Equal(["1 size=999Ann 500", "2 Bob 500"], Board(today, type: 5));
        // Board 1 ranks by heroelv and outlasts the day, while board 5 starts empty. That is why
        // Bob, who has the higher level, leads here.
        Assert.Equal(["1 Bob 20", "2 size=999Ann 10"], Board(tomorrow, type: 1));
        Assert.Empty(Board(tomorrow, type: 5));
        // Bob had place 2 today. Tomorrow 0 says that he has none.
        Assert.Equal((2, 0), ((int)today["playeridx"]!, (int)tomorrow["playeridx"]!));

        async Task<int> Report(string secret, string entry) =>
            (int)(await backend.Post(WebCall.AbyssRankUpdate, secret, ("list", entry)))["playeridx"]!;
    }

    [Fact]
    public async Task A_server_whose_date_was_ahead_shows_and_pays_nothing_from_the_future()
    {
        backend.Pass(365 * 86400);
        await Report(ann, 900);
        // The clock goes back by the same year, so Ann's 900 now lies on a day that is still to
        // come.
        backend.Pass(-365 * 86400);
        await Report(bob, 5);
        Assert.Equal(["1 Bob 5"], Board(await backend.Post(WebCall.AbyssRankList, bob), type: 5));

        // The 900 must not stand in the way of a lower score on the real day, so Ann is listed
        // with 7.
        await Report(ann, 7);
        Assert.Equal(["1 Ann 7", "2 Bob 5"], Board(await backend.Post(WebCall.AbyssRankList, bob), type: 5));

        Task Report(string secret, int damage) => backend.Post(
            WebCall.AbyssRankUpdate, secret, ("list", $$"""{"fightvalue":{{damage}},"nickname":"{{(secret == ann ? "Ann" : "Bob")}}"}"""));
    }

    /// <summary>
    /// The cases are brackets and a line break, marks that turn or hide text, characters that look
    /// blank, and stacked accents with a control and a private character. The last name has
    /// accents, a hyphen and an emoji, and must come through unchanged.
    /// </summary>
    [Theory]
    [InlineData("<size=9>赵\n云", "size=9赵云")]
    [InlineData("\u202E云赵\u2066\u200B\uFEFF", "云赵")]
    [InlineData("\u3164 \u2800", "")]
    [InlineData("赵̵̶̷云\u0085\uE000", "赵云")]
    [InlineData("諸葛亮 👑 Ünal-3", "諸葛亮 👑 Ünal-3")]
    public async Task A_name_on_a_board_neither_turns_nor_hides_text(string chosen, string shown)
    {
        await backend.Post(WebCall.EndlessRankUpdate, ann, ("name", chosen), ("point", 1));

        var list = JsonNode.Parse((string)(await backend.Post(WebCall.EndlessRankList, bob))["list"]!)!;
        Assert.Equal(shown, (string?)list["PlayerRankInfolist"]![0]!["name"]);
    }

    [Fact]
    public async Task The_wheel_ranks_by_turn_and_then_by_points_with_medals_counted_from_0()
    {
        // Sent out of order on purpose. The turn decides first, so "a" leads with 3 turns and 1
        // point, and "d" is last with 900 points. "b" and "c" both have 2 turns, so 50 comes
        // before 40.
        foreach (var (name, turn, points) in new[] { ("d", 1, 900), ("b", 2, 50), ("a", 3, 1), ("c", 2, 40) })
            await backend.Post(WebCall.RouletteRankUpdate, DeviceSecret.Create(),
                ("list", $$"""{"nickname":"{{name}}","leadexp":{{turn}},"leadlv":{{points}}}"""));

        // The first three places are numbered 0, 1 and 2 for the medals. After them the plain
        // place follows, so the fourth is 4 and there is no 3.
        Assert.Equal(["0 a 0", "1 b 0", "2 c 0", "4 d 0"], Board(await backend.Post(WebCall.RouletteRankList, ann), type: 2));
    }

    [Fact]
    public async Task Nobody_gets_a_medal_for_nothing()
    {
        await backend.Post(WebCall.RouletteRankUpdate, ann, ("list", """{"nickname":"Ann","herocount":5}"""));
        await backend.Post(WebCall.EndlessRankUpdate, ann, ("name", "Ann"), ("point", 0));

        var boards = await backend.Post(WebCall.RouletteRankList, ann);
        // Only herocount was reported, so only board 3 has an entry. Values that are missing put
        // nobody on the other boards.
        Assert.Equal([0, 0, 1, 0], new[] { 1, 2, 3, 5 }.Select(type => Board(boards, type).Count()));
        Assert.Equal("""{"PlayerRankInfolist":[]}""", (string?)(await backend.Post(WebCall.EndlessRankList, ann))["list"]);
    }

    [Fact]
    public async Task A_new_name_on_the_endless_board_keeps_the_best_score()
    {
        await backend.Post(WebCall.EndlessRankUpdate, ann, ("name", "old"), ("point", 80));
        // A score of 0 changes the name but not the 80 points, although 0 alone would give no
        // place on this board.
        await backend.Post(WebCall.EndlessRankUpdate, ann, ("name", "new"), ("point", 0));

        var reply = await backend.Post(WebCall.EndlessRankList, bob);
        Assert.Equal("""{"PlayerRankInfolist":[{"rank":1,"name":"new","point":80}]}""", (string?)reply["list"]);
    }

    /// <summary>
    /// The values are the request line, extra headers, the expected status and, if it matters, the
    /// body. Lengths are announced without sending a body, so 401 and 413 must come from the
    /// headers alone. A missing signature is noticed before the size, and account_open allows less
    /// than the upload of a save.
    /// </summary>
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
    [InlineData("POST /client_updateplayerinfo/houtai/vkzmtpbrlen", "Content-Length: 1000000\r\n", 401)]     // at once, without the body
    [InlineData("POST /client_updateplayerinfo/houtai/vkzmtpbrlen", Signed + "Content-Length: 8000000\r\n", 413)]
    [InlineData("POST /account_open/houtai/vkzmtpbrlen", Signed + "Content-Length: 100000\r\n", 413)]
    [InlineData("POST /account_open/houtai/vkzmtpbrlen", "Content-Length: -1\r\n", 400)]
    [InlineData("what is this", "", 400)]
    public async Task Raw_requests(string line, string headers, int status, string body = "")
    {
        await backend.Post(WebCall.AccountOpen, ann);
        File.WriteAllText(Path.Combine(backend.Package, "resources.json"), """{"resourceslist":[]}""");
        File.WriteAllText(Path.Combine(backend.Package, "loose.txt"), "beside");
        // The entry closes before the archive, and the archive is complete only after that. Both
        // must happen before the request is sent.
        using (var archive = ZipFile.Open(Path.Combine(backend.Package, "vzconfigs.zip"), ZipArchiveMode.Create))
        using (var entry = archive.CreateEntry("packed").Open())
            entry.Write("inside"u8);

        using var client = Send(line, headers);
        var reply = new StreamReader(client.GetStream());

        Assert.StartsWith($"HTTP/1.1 {status} ", await reply.ReadLineAsync());
        // Reads until the server closes the connection, so it is done only where a body is
        // expected. The blank line in front makes sure that this is the whole body.
        if (body != "")
            Assert.EndsWith($"\r\n\r\n{body}", await reply.ReadToEndAsync());
    }

    [Theory]
    [InlineData("client_updateplayerinfo", "other", "")]
    [InlineData("client_updateplayerinfo", "content", "not json")]
    [InlineData("client_updateplayerinfo", "content", """{"clientinfolist":[{"key":1,"value":""}]}""")]
    [InlineData("abyssrankupdate", "list", "[]")]
    [InlineData("abyssrankupdate", "list", """{"fightvalue":-1}""")]
    [InlineData("bidingoffer", "bididx", "1e99")]
    public async Task A_bad_form_is_refused(string verb, string field, string value)
    {
        // An attribute cannot hold a WebCall, so it is put together from the verb. Verbs that
        // start with "client" take the short segment, the others here the long one.
        var call = new WebCall(verb, verb.StartsWith("client") ? AccessSegment.Short : AccessSegment.Long);
        var error = await Assert.ThrowsAsync<HttpRequestException>(() => backend.Post(call, ann, (field, value)));
        Assert.Equal(HttpStatusCode.BadRequest, error.StatusCode);
    }

    [Fact]
    public async Task A_form_of_countless_fields_is_refused()
    {
        (string, object)[] fields = [.. Enumerable.Range(0, 1000).Select(number => ($"{number}", ""))];
        var error = await Assert.ThrowsAsync<HttpRequestException>(() => backend.Post(WebCall.AccountOpen, ann, fields));
        Assert.Equal(HttpStatusCode.BadRequest, error.StatusCode);
    }

    [Fact]
    public async Task A_save_beyond_all_real_ones_is_refused()
    {
        // One character more than the longest save. The next test uploads one of exactly that
        // length and needs it to be accepted.
        var error = await Assert.ThrowsAsync<HttpRequestException>(() => Upload(ann, CloudSaves.LongestSave + 1));
        Assert.Equal(HttpStatusCode.BadRequest, error.StatusCode);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Callers_who_never_read_or_never_finish_are_cut_off_and_hold_up_no_upload(bool download)
    {
        var form = $"uuid={(await Upload(bob, CloudSaves.LongestSave))["uuid"]}";
        // ToList opens all 60 connections now and just once. The callers either ask for the
        // longest save and do not read it, or announce 3000000 bytes and send none.
        var callers = Enumerable.Range(0, 60).Select(_ => download
            ? Send($"POST {backend.Addresses.PathOf(WebCall.SaveDownload)}", $"{Signed}Content-Length: {form.Length}\r\n", form)
            : Send($"POST {backend.Addresses.PathOf(WebCall.SaveUpload)}", $"{Signed}Content-Length: 3000000\r\n")).ToList();

        // Must be answered while all of those connections are still waiting.
        Assert.NotNull((await Upload(ann, 500_000))["uuid"]);

        // Whatever is still on its way to the first of them, his connection has ended.
        await callers[0].GetStream().CopyToAsync(Stream.Null).ContinueWith(_ => { }).WaitAsync(TimeSpan.FromSeconds(30));
        // Reached only if the first connection ended within 30 seconds. Whether it closed normally
        // or with an error makes no difference, since the continuation above swallows the error.
        callers.ForEach(caller => caller.Dispose());
    }

    /// <summary>
    /// Fills up with spaces after the JSON, which keeps it valid, so that only the length can be a
    /// reason to refuse it.
    /// </summary>
    Task<JsonNode> Upload(string secret, int length) => backend.Post(WebCall.SaveUpload, secret, ("content", Save.PadRight(length)));

    TcpClient Send(string line, string headers, string body = "")
    {
        var client = new TcpClient(backend.Addresses.Host, backend.Addresses.WebPort);
        // Each header brings its own line break, and the one after them makes the blank line
        // before the body. The caller must announce the length of the body himself.
        client.GetStream().Write(Encoding.ASCII.GetBytes($"{line} HTTP/1.1\r\nHost: halvex\r\n{headers}\r\n{body}"));
        return client;
    }

    /// <summary>
    /// Gives lines of rank, name and value for one board, such as "1 Bob 5", in the order in which
    /// the server sent them.
    /// </summary>
    static IEnumerable<string> Board(JsonNode reply, int type) => JsonNode.Parse((string)reply["list"]!)!["accountRankInfolist"]!.AsArray()
        .Where(entry => (int)entry!["ranktype"]! == type).Select(entry => $"{entry!["rankidx"]} {entry["nickname"]} {entry["fightvalue"]}");
}
