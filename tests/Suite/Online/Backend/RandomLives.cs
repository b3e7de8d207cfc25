/*
 * Plays games at random against one backend and checks that each payment ends in one mail, claimed
 * or still in the box. A Machine holds what its game remembers, the pass for its next login and
 * its older files, and an Account is what machines with the same secret share. Act picks one deed
 * per step and first runs Start if the machine has no session. Offer and Claim note in Memory what
 * they are about to send, so that a lost message or answer can be settled at the next Start. Check
 * lets an hour pass, starts all machines and compares the counts.
 */
using Halvex.Backend;
using Halvex.Net;
using Halvex.Net.GameProtocolClient;
using static Halvex.Net.QNDLL;

namespace Halvex.Tests;

/// <summary>Games at the auction that are killed, cut off, copied and restored at random, on one machine and on several.</summary>
public sealed class RandomLives : IDisposable
{
    /// <summary>What a saved game remembers.</summary>
    sealed record Memory(int Paid, (int Lot, int Price)? UnderWay, HashSet<int> Asked, HashSet<int> Claimed)
    {
        /// <summary>
        /// The sets are changed in place, and a plain "with" would share them between the copy and
        /// the running game.
        /// </summary>
        public Memory Copy() => this with { Asked = [.. Asked], Claimed = [.. Claimed] };
    }

    sealed class Account
    {
        public readonly string Secret = DeviceSecret.Create();
        /// <summary>
        /// Null until the first upload, and until then no machine can restore from this account.
        /// </summary>
        public Memory? Uploaded;
        public string? Shown;   // at its latest login
    }

    sealed class Machine(Account account)
    {
        public readonly Account Account = account;
        public Memory Game = new(0, null, [], []);
        public readonly List<(Memory Game, string Pass)> Files = [];    // as it was at each start, and before each restored copy
        public string Pass = CS_SESSION_OPEN.None;
        public TestPeer? Session;
    }

    readonly TestBackend backend = new();
    /// <summary>
    /// The deeds since the seed began, printed when a check fails. The backend lives on through all
    /// seeds of a case, but each seed has new accounts.
    /// </summary>
    readonly List<string> deeds = [];

    public void Dispose() => backend.Dispose();

    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(3, 3, false)]
    [InlineData(4, 2, false)]   // two have the same save folder
    public async Task Each_payment_leads_to_one_mail(int machines, int accounts, bool deletes)
    {
        for (var seed = 0; seed < 30; seed++)
        {
            var (chance, owners) = (new Random(seed), Enumerable.Range(0, accounts).Select(_ => new Account()).ToArray());
            // With 4 machines and 2 accounts, machines 0 and 2 share one account, and 1 and 3 the
            // other.
            var players = Enumerable.Range(0, machines).Select(number => new Machine(owners[number % accounts])).ToArray();
            var rival = backend.LogIn(DeviceSecret.Create());
            deeds.Clear();
            for (var step = 0; step < 40; step++)
            {
                var player = players[chance.Next(machines)];
                try
                {
                    await Act(player, players[chance.Next(machines)].Account, rival, chance, deletes);
                }
                catch (Exception error) when (error is IOException && machines > accounts)
                {
                    // Without a session the next deed begins with Start. An offer that was cut off
                    // is still under way in Memory, so Start repeats it.
                    player.Session = null;  // the account has logged in elsewhere
                }
                if (chance.Next(4) == 0)
                    Check(players, $"seed {seed}");
            }
            Check(players, $"seed {seed} at its end");
        }
    }

    async Task Act(Machine player, Account other, TestPeer rival, Random chance, bool deletes)
    {
        var deed = chance.Next(13);
        deeds.Add($"{player.Account.Secret[..2]} {deed}");

        // Before its login. What the latest login has shown would pass for an upload that it has overtaken.
        if (player.Session == null && deed is 9 or 10 && player.Pass != player.Account.Shown)
        {
            // Uploads with a pass that no login has shown yet. After a return to the file of the
            // latest start, the pass equals Shown, so this branch is passed over and the machine
            // logs in first.
            await Upload(player);
            return;
        }
        if (player.Session == null)
            Start(player);
        var session = player.Session!;
        // Asked before any deed, so a session that has been cut off shows here, before the memory
        // is changed.
        var lots = session.Ask<SC_BidList>(new CS_BidList()).bidingInfolist.Where(lot => lot.type == 0 && lot.price < lot.biddingmax).ToArray();
        if (lots is [])
            return;
        var lot = lots[chance.Next(lots.Length)];
        switch (deed)
        {
            case 0 or 1 or 2 when player.Game.UnderWay == null:
                // Half of the offers are 1.2 times the maximum, the price at which the restore
                // tests buy. The others add 1 to 199 to the price, held between the lowest and the
                // highest bid.
                var price = chance.Next(2) == 0 ? (int)(lot.biddingmax * 1.2f) : Math.Clamp(lot.price + chance.Next(1, 200), lot.biddingmin, lot.biddingmax);
                // The payment and the offer are noted together before anything is sent. Whatever
                // gets lost afterwards, the memory has either both or neither.
                player.Game = player.Game with { Paid = player.Game.Paid + 1, UnderWay = (lot.idx, price) };
                Offer(player, arrives: chance.Next(4) > 0, isAnswered: chance.Next(4) > 0);
                break;
            case 3: rival.Send(new CS_BidOfferInfo(lot.idx, 0, Math.Min(lot.price + 100, lot.biddingmax))); rival.Expect<SC_BidOfferInfo>(); break;
            case 4 or 5: Claim(player, arrives: chance.Next(4) > 0, isAnswered: chance.Next(4) > 0); break;
            // The ids stay in Claimed, so Check still counts mails that are no longer in the box.
            case 6 when deletes: session.Ask<SC_DeleteMail>(new CS_DeleteMail([.. player.Game.Claimed])); break;
            case 7: backend.Pass(chance.Next(4000)); break;
            case 8: player.Session = null; break;
            case 9 or 10: await Upload(player); break;
            case 11 when other.Uploaded != null:
                var reply = await backend.Post(WebCall.SaveDownload, player.Account.Secret, ("uuid", CloudSaves.CodeOf(other.Secret)));
                // The server has handed out a pass, but the machine goes on with its old game and
                // session.
                if (chance.Next(4) == 0)
                    break;  // the answer is lost
                player.Files.Add((player.Game.Copy(), player.Pass));
                (player.Game, player.Pass, player.Session) = (other.Uploaded.Copy(), (string)reply["pass"]!, null);
                break;
            case 12:
                // Files has at least one entry here, since Start has added one. Half the time it
                // is the latest, otherwise any of them, and the copy keeps the file fit for
                // another return.
                var (game, pass) = player.Files[chance.Next(2) == 0 ? ^1 : chance.Next(player.Files.Count)];
                (player.Game, player.Pass, player.Session) = (game.Copy(), pass, null);
                break;
        }
    }

    async Task Upload(Machine player)
    {
        await backend.Post(WebCall.SaveUpload, player.Account.Secret, ("content", """{"clientinfolist":[]}"""), ("pass", player.Pass));
        player.Account.Uploaded = player.Game.Copy();
    }

    /// <summary>The program starts: it logs in, maybe twice, sends the offer that is under way again, and looks into its mail.</summary>
    void Start(Machine player)
    {
        // Saved with the pass from before the login, so whoever falls back to this file repeats
        // this very start.
        player.Files.Add((player.Game.Copy(), player.Pass));
        // The first character of the secret decides on the second login, not the seed, so a seed
        // alone does not repeat a run exactly.
        if (player.Account.Secret[0] < '8')
            backend.LogIn(player.Account.Secret, pass: player.Pass);
        player.Session = backend.LogIn(player.Account.Secret, pass: player.Pass);
        // Must come before the next line, which replaces the pass with the one for the login after
        // this.
        player.Account.Shown = player.Pass;
        player.Pass = player.Session.Expect<SC_SESSION_OPEN>().sessionId;
        Offer(player, arrives: true, isAnswered: true);
        // A mail with status 2 that is still in Asked was claimed, but the answer got lost. Remove
        // in the filter takes it out of Asked, and the loop counts it as claimed.
        foreach (var mail in Letters(player.Session).Where(mail => mail.status == 2 && player.Game.Asked.Remove(mail.mailId)))
            player.Game.Claimed.Add(mail.mailId);
    }

    static void Offer(Machine player, bool arrives, bool isAnswered)
    {
        if (player.Game.UnderWay is not { } offer || !arrives)
            return;
        var result = player.Session!.Ask<SC_BidOfferInfo>(new CS_BidOfferInfo(offer.Lot, 0, offer.Price)).result;
        // Result 139 takes the payment back: 3 payments with this offer become 2. After any other
        // result it counts. Without an answer the offer stays under way.
        if (isAnswered)
            player.Game = player.Game with { UnderWay = null, Paid = player.Game.Paid - (result == 139 ? 1 : 0) };
    }

    static void Claim(Machine player, bool arrives, bool isAnswered)
    {
        int[] ids = [.. Letters(player.Session!).Where(mail => mail.status < 2).Select(mail => mail.mailId)];
        // Noted before sending, so that Start can recognise the claim if its answer never comes.
        player.Game.Asked.UnionWith(ids);
        if (!arrives)
            return;
        var claimed = player.Session!.Ask<SC_GetMailAttachment>(new CS_GetMailAttachment(ids)).mailId;
        if (!isAnswered)
            return;
        // The answer settles all ids that were asked for, but only those it lists count as
        // claimed.
        player.Game.Asked.ExceptWith(ids);
        player.Game.Claimed.UnionWith(claimed);
    }

    void Check(Machine[] players, string when)
    {
        // After the hour, no bid stands.
        backend.Pass(3600);
        foreach (var player in players)
        {
            Start(player);
            // Claimed mails may still lie in the box, so they are left out here. With 4 payments,
            // 3 claimed mails and 1 other in the box the sum is right.
            var inBox = Letters(player.Session!).Select(mail => mail.mailId).Except(player.Game.Claimed).Count();
            Assert.True(player.Game.Paid == player.Game.Claimed.Count + inBox,
                $"{when}: {player.Account.Secret[..2]} paid {player.Game.Paid} times, claimed {player.Game.Claimed.Count} mails and finds {inBox}.\n{string.Join(", ", deeds)}");
        }
    }

    /// <summary>
    /// A paid offer ends in 1005 with the goods, or in 1007 if it was outbid. Other mail does not
    /// count.
    /// </summary>
    static IEnumerable<MailHead> Letters(TestPeer session) =>
        session.Ask<SC_MailList>(new CS_MailList()).list.Where(mail => mail.title is "1005" or "1007");
}
