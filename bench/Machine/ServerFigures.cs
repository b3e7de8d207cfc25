using System.Net.Sockets;
using Halvex.Backend;
using Halvex.Net;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Bench;

/// <summary>A backend with its database on disk, and a crowd of players in the same process, on the loopback interface.</summary>
static class ServerFigures
{
    const int Idle = 1000, Busy = 100, RequestsASecond = 20, Seconds = 10;

    public static void Measure()
    {
        var folder = Directory.CreateTempSubdirectory("halvex");
        LocalBackend? backend = null;
        var start = Figure.Milliseconds(() => backend = LocalBackend.Start(folder.FullName, folder.FullName, new RaceTime()));
        Figure.Print("starting it", start, "ms");
        using (backend)
            Crowd(backend!.Addresses).Wait();
        folder.Delete(recursive: true);
    }

    static async Task Crowd(ServerAddresses server)
    {
        var watch = Stopwatch.StartNew();
        var players = new List<Player>();
        while (players.Count < Idle + Busy)
            players.Add(await Player.LogIn(server));
        Figure.Print("a new player's login", watch.Elapsed.TotalMilliseconds / players.Count, "ms");

        var waits = (await Task.WhenAll(players.Take(Busy).Select(KeepBusy))).SelectMany(times => times).ToList();
        Figure.Print($"answers, {Busy} busy sessions beside {Idle} idle ones", waits.Count / (double)Seconds, "a second");
        Figure.Print("wait for an answer, median", waits.Median(), "ms");
        Figure.Print("wait for an answer, 99 of 100", waits.Quantile(0.99), "ms", "below 100");
        Figure.Print("longest time without a heartbeat", players.Max(player => player.LongestSilence), "s", "below 5");
        Figure.Print("memory of both ends", Environment.WorkingSet / 1e6, "MB");
        players.ForEach(player => player.Dispose());
    }

    /// <summary>Reads mail, bids and throws arrows. Each bid and each hit is announced to all the other busy players.</summary>
    static async Task<List<double>> KeepBusy(Player player, int number)
    {
        await Task.Delay(number * 1000 / RequestsASecond / Busy);
        var lot = (await player.Ask<SC_BidList>(new CS_BidList())).bidingInfolist[number % 7];
        var (waits, watch) = (new List<double>(), Stopwatch.StartNew());
        using var pace = new PeriodicTimer(TimeSpan.FromSeconds(1.0 / RequestsASecond));
        while (watch.Elapsed.TotalSeconds < Seconds && await pace.WaitForNextTickAsync())
        {
            var asked = watch.Elapsed;
            var answer = ((waits.Count + number) % RequestsASecond) switch
            {
                0 => player.Ask<SC_BidOfferInfo>(new CS_BidOfferInfo(lot.idx, 0, lot.biddingmin + waits.Count)),
                1 => player.Ask<SC_LongBoatFight>(new CS_LongBoatFight(1, 0, 20091, 1, "")),
                < 8 => player.Ask<SC_MailList>(new CS_MailList()),
                < 14 => player.Ask<SC_BidList>(new CS_BidList()),
                _ => (Task)player.Ask<SC_LongBoatList>(new CS_LongBoatList(0)),
            };
            await answer;
            waits.Add((watch.Elapsed - asked).TotalMilliseconds);
        }
        return waits;
    }

    /// <summary>Runs like the real time, from a moment at which the boats are under way.</summary>
    sealed class RaceTime : TimeProvider
    {
        readonly Stopwatch passed = Stopwatch.StartNew();

        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2027, 1, 11, 10, 3, 0, TimeSpan.Zero) + passed.Elapsed;
    }

    sealed class Player(NetworkStream connection) : IDisposable
    {
        readonly Stopwatch silence = Stopwatch.StartNew();
        Action<Packet?>? listener;
        double longestBefore;

        public double LongestSilence => Math.Max(longestBefore, silence.Elapsed.TotalSeconds);

        public static async Task<Player> LogIn(ServerAddresses server)
        {
            var player = new Player(new TcpClient(server.Host, server.GamePort) { NoDelay = true }.GetStream());
            _ = player.Listen();
            await player.Ask<SC_TapTapLogin>(new CS_TapTapLogin(DeviceSecret.Create(), 0, "bench"));
            return player;
        }

        public async Task<T> Ask<T>(Request request) where T : Reply
        {
            var answer = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
            listener = message => _ = message is T wanted && answer.TrySetResult(wanted);
            await connection.WriteAsync(new Message(request).ToBytes());
            return await answer.Task.WaitAsync(TimeSpan.FromSeconds(Seconds));
        }

        public void Dispose() => connection.Close();

        async Task Listen()
        {
            await foreach (var frame in new __Buffer().Frames(chunk => connection.ReadAsync(chunk)))
            {
                var message = Catalogue.ReadFromServer(new(frame));
                listener?.Invoke(message);
                if (message is not SC_SESSION_HEART)
                    continue;
                longestBefore = LongestSilence;
                silence.Restart();
            }
        }
    }
}
