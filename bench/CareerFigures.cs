/*
 * Plays several accounts side by side, each in a process of its own, and prints their figures next
 * to the designed ones. Measure starts the processes through Play, which turns the output of
 * CareerDiary into an array of pages whose index is the day. The Print methods then only read
 * those pages, picking figures by name or adding them up by prefix. Account 1 is played a second
 * time as a follower of red dots, for PrintDots to compare. PrintRow lays out the tables, and
 * Figure.Print the single figures.
 */
using System.Text.Json;
using Page = System.Collections.Generic.Dictionary<string, double>;

namespace Halvex.Bench;

/// <summary>The careers of a new account in each faction, beside the pace that docs/world tells of.</summary>
static class CareerFigures
{
    /// <summary>So many days hold a hundred runs.</summary>
    const int UsualDays = 33;

    const int Month = 30, CloudStone = 20069, StarIron = 20070, MoonSand = 20071, SunStone = 20072;

    static readonly string[] Factions = ["蜀", "魏", "吴", "群"];

    // Day 0 is the first sitting. The aims of a figure stand in the order of these days.
    static readonly int[] Days = [0, 1, 3, 7, 12, Month, 180];

    /// <summary>
    /// A figure must be spelt as the diary writes it, or the lookup in Measure throws. A dash, an
    /// empty text or a list that ends early means that there is no aim for that day.
    /// </summary>
    static readonly (string Figure, string Aims)[] Progress =
    [
        ("leader", "10 12 18 24 30 50 120"), ("heroes", "18 18 35 62 81 92 95"), ("国士", "- - 1 4 5 10"),
        ("菜鸟", "7 10 16 19 19 19"), ("熟练", "- - - 7 18 19"), ("高手", "- - - - - 19"), ("极难", ""), ("噩梦", "- - - - - - 19"), ("stages won", "7 10 16 90 145 255 380"),
        ("floor", "10 11 20 35 53 92 200"), ("abyss damage", "- - 12000 - - 60000 300000"), ("cities", "- 4 7 15 20 28"), ("city level", ""),
        ("hero star", "1 1 2 3 5 9 13"), ("hero's lowest piece", "- - 10"), ("hero's weapon", ""),
        ("team level", "10 12 18 24 30 49 120"), ("team rank", ""), ("team star", ""), ("team fight value", ""), ("pieces", "- - - - 25"), ("piece level", ""),
        ("talent levels", ""), ("pass level", ""), ("全部办妥", "- 1"), ("first rungs", "- - - 3 - 5"),
    ];

    // A day's worth on the first day, after a week and after a month.
    static readonly (int Item, string Aims)[] Income =
    [
        (ItemConfig.silverid, "120000 190000 360000"), (ItemConfig.goldid, "3200 3900 12000"), (ItemConfig.jwewlid, "510 390 460"), (ItemConfig.powerid, "650 680 680"),
        (ItemConfig.RecruitTicket, "23 12 13"), (ItemConfig.TalentTicket, ""), (HeroSteps.LeaderFragment, "14 8 9"), (ItemConfig.ForgeMaterial, "110 97 79"),
        (ItemConfig.Merit, "- 28 37"), (ItemConfig.MarketTally, "14 8 9"), (CloudStone, "590 2200 7000"), (StarIron, "110 920 2900"), (MoonSand, "5 78 810"),
        (SunStone, "2 2 9"), (ItemConfig.expid, ""),
    ];

    static readonly (int Stage, string Runs)[] Bosses = [(50, "25 to 45"), (75, "55 to 75"), (100, "85 to 100")];

    /// <summary>
    /// First and Last are run numbers from 1, both included. A stretch is printed only once account
    /// 1 has played its last run.
    /// </summary>
    static readonly (int First, int Last, string Minutes)[] Stretches = [(1, 2, "3"), (3, 12, "3 at least"), (27, 33, "4 to 5"), (56, 64, "6"), (94, 100, "8")];

    // An account keeps a processor busy.
    static readonly SemaphoreSlim Seats = new(Environment.ProcessorCount);

    static HalvexData Tables => ShippedTables.Data;

    /// <param name="args">The first number among them is the days, a second one the accounts.</param>
    public static void Measure(string[] args)
    {
        // Arguments that aren't all digits are passed over, so "60 2" among other words means 60
        // days of 2 accounts, and "60" alone leaves the accounts at four.
        List<int> numbers = [.. args.Where(arg => arg.All(char.IsAsciiDigit)).Select(int.Parse)];
        var (days, count) = (numbers.FirstOrDefault(UsualDays), numbers.Skip(1).FirstOrDefault(Factions.Length));
        List<Page[]> accounts = [];
        // The follower is account 1 with the same seed, so that it differs from accounts[0] only
        // in following the dots. It is started first and takes a seat beside the others, so it
        // weighs on the time measured below.
        var follower = Play(1, days, followsDots: true);
        // WhenAll keeps the order of the tasks, so accounts[0] is account 1, whichever finishes
        // first.
        var milliseconds = Figure.Milliseconds(() => accounts.AddRange(Task.WhenAll(Enumerable.Range(1, count).Select(account => Play(account, days))).Result));

        // Index comes before Where, so column stays the place in Days and picks the right aim: day
        // 7 is column 3, and the leader's aim there is 24.
        foreach (var (column, day) in Days.Index().Where(it => it.Item <= days))
        {
            // The names must stand in the order of the diary's groups: position 0 is account 1,
            // which joins group 1.
            PrintRow(day == 0 ? "first sitting" : $"day {day}", "designed", accounts.Select((_, account) => Factions[account % Factions.Length]));
            foreach (var (figure, aims) in Progress)
                PrintRow($"  {figure}", AimOf(aims, column), accounts.Select(pages => $"{pages[day][figure]:0.#}"));
        }
        // Income has its own columns, and three aims at most, so day 180 is printed without one.
        foreach (var (column, day) in new[] { 1, 7, Month, 180 }.Index().Where(it => it.Item <= days))
            PrintIncome(accounts, day, column);
        PrintArchery(accounts);
        PrintAttack(accounts);
        PrintTrials(accounts);
        PrintWalls(accounts);
        PrintDots(accounts[0], follower.Result);
        Figure.Print($"{days} days of {count} accounts side by side", milliseconds / 1000, "s", "300 for a month");
        Figure.Print("  processor time of one", accounts.Average(pages => pages[^1]["processor"]), "s");
    }

    /// <returns>A page for each day.</returns>
    static async Task<Page[]> Play(int account, int days, bool followsDots = false)
    {
        // The program starts itself again. A null extension takes the .dll off the path, which
        // leaves the name of the executable outside Windows.
        var bench = Path.ChangeExtension(typeof(CareerFigures).Assembly.Location, OperatingSystem.IsWindows() ? "exe" : null);
        await Seats.WaitAsync();
        using var player = Process.Start(new ProcessStartInfo(bench, [CareerDiary.Command, $"{account}", $"{days}", .. followsDots ? [CareerDiary.FollowingDots] : Array.Empty<string>()]) { RedirectStandardOutput = true })!;
        // Reading to the end also waits for the player to close its output, so the seat is held as
        // long as it writes.
        var lines = (await player.StandardOutput.ReadToEndAsync()).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        Seats.Release();
        // A full career has days + 1 lines, as day 0 has one too. With 5 lines, days 0 to 4 were
        // written, so the message names day 5.
        return lines.Length > days
            ? Array.ConvertAll(lines, line => JsonSerializer.Deserialize<Page>(line)!)
            : throw new InvalidOperationException($"Account {account} got stuck on day {lines.Length}.");
    }

    // After the first day, the mean of the week around it.
    static void PrintIncome(List<Page[]> accounts, int day, int column)
    {
        // Day 7 takes what came between pages 3 and 10. Near the end the span is cut short: in a
        // career of 30 days, day 30 takes pages 26 to 30 and divides by 4.
        var (from, to) = day == 1 ? (0, 1) : (day - 4, Math.Min(day + 3, accounts[0].Length - 1));
        // The goods are running totals, so a span is the difference of two pages. For day 1
        // nothing is subtracted, which counts the first sitting as part of that day.
        double Daily(Page[] pages, string prefix) => (Sum(pages[to], prefix) - (from == 0 ? 0 : Sum(pages[from], prefix))) / (to - from);
        // Lists the six largest places by their mean over the accounts, and leaves out what would
        // round to nothing.
        string Shares(string prefix) => string.Join(", ", accounts.SelectMany(pages => pages[to].Keys).Where(key => key.StartsWith(prefix)).Distinct()
            .Select(key => (Place: key[prefix.Length..], Amount: accounts.Average(pages => Daily(pages, key))))
            .Where(it => it.Amount >= 0.5).OrderByDescending(it => it.Amount).Take(6).Select(it => $"{it.Place} {it.Amount:0}"));

        PrintRow($"a day, on day {day}", "designed", []);
        PrintRow("  minutes", day == 1 ? "90" : "45", accounts.Select(pages => $"{Daily(pages, "minutes/"):0}"), Shares("minutes/"));
        foreach (var (item, aims) in Income)
            PrintRow($"  {NameOf(item)}", AimOf(aims, column), accounts.Select(pages => $"{Daily(pages, $"gained/{item}/"):0.#}"), Shares($"gained/{item}/"));
    }

    static void PrintArchery(List<Page[]> accounts)
    {
        string[] ofRun = ["stage", "minutes", "gold", "experience", "choices", "attack"];
        string[] ofDay = ["research", "leader", "hero star", "fight value", "scroll stars", "books"];
        PrintRow("run", "", [.. ofRun, .. ofDay]);
        // Account 1 decides which rows are printed, and First below needs the other accounts to
        // have come as far.
        foreach (var run in new[] { 1, 2, 5, 10, 20, 30, 60, 100, 300 }.Where(run => accounts[0][^1]["runs"] >= run))
        {
            // The figures of ofDay are those at the end of the day on which the run was played,
            // not at the moment of the run.
            var pages = accounts.ConvertAll(pages => pages.First(page => page["runs"] >= run));
            PrintRow($"  {run}", "", ofRun.Select(name => $"run/{run}/{name}").Concat(ofDay).Select(key => $"{pages.Average(page => page[key]):0.#}"));
        }
        foreach (var (first, last, minutes) in Stretches.Where(it => it.Last <= accounts[0][^1]["runs"]))
        {
            var runs = accounts.SelectMany(pages => Enumerable.Range(first, last - first + 1)
                .Select(run => (Minutes: OfRun(pages, run, "minutes"), Choices: OfRun(pages, run, "choices")))).ToList();
            Figure.Print($"half of the runs {first} to {last} last longer than", runs.Select(run => run.Minutes).Median(), "min", minutes);
            // A run of 6 minutes with 15 choices gives 24 s. Max keeps a run without choices from
            // dividing by zero.
            Figure.Print("  between two choices of cards", runs.Select(run => 60 * run.Minutes / Math.Max(1, run.Choices)).Median(), "s", "20 to 30");
        }
        foreach (var (stage, aim) in Bosses)
        {
            // A boss falls in the first run that gets beyond his stage: after 40, 48 and 53, boss
            // 50 falls in run 3. Who never gets there is given one more than his runs, which is
            // printed as a dash but still counts in the median.
            var runs = accounts.Select(pages => Stages(pages).TakeWhile(reached => reached <= stage).Count() + 1.0).Order().ToList();
            Figure.Print($"boss {stage} falls in run {string.Join(' ', runs.Select(run => run > accounts[0][^1]["runs"] ? "-" : $"{run}"))}; the median", runs.Median(), "", aim);
        }

        static IEnumerable<double> Stages(Page[] pages) => Enumerable.Range(1, (int)pages[^1]["runs"]).Select(run => OfRun(pages, run, "stage"));
    }

    /// <summary>
    /// The diary keeps a run for a few pages only, so it is read from the first page that counts
    /// it.
    /// </summary>
    static double OfRun(Page[] pages, int run, string name) => pages.First(page => page["runs"] >= run)[$"run/{run}/{name}"];

    // By its sources; what a run adds is not among them.
    static void PrintAttack(List<Page[]> accounts)
    {
        string[] sources = [.. accounts[0][0].Keys.Where(key => key.StartsWith("attack/"))];
        PrintRow("the leader's attack", "", sources.Select(source => source["attack/".Length..]));
        foreach (var day in Days.Where(day => day > 0 && day < accounts[0].Length))
            PrintRow($"  day {day}", "", sources.Select(source => $"{accounts.Average(pages => pages[day][source]):0}"));
    }

    static void PrintTrials(List<Page[]> accounts)
    {
        var last = accounts.ConvertAll(pages => pages[^1]);
        Console.WriteLine("  菜鸟, stage by stage: the most tries to the first win (aim: five at most) / turns");
        foreach (var chapter in Chapter.All)
        {
            // The 0 in the keys is the easiest difficulty, the first of the names. A stage an
            // account hasn't fought counts as 0, which lowers the mean of the turns.
            Console.WriteLine($"  {chapter.First,3}:" + string.Concat(chapter.Stages.Select(stage =>
                $"{last.Max(page => page.GetValueOrDefault($"tries/{stage}/0")),3}/{last.Average(page => page.GetValueOrDefault($"turns/{stage}/0")),-3:0}")));
        }
        foreach (var trial in last[0].Keys.Where(key => key.StartsWith("trial/")).Order())
            Figure.Print($"floors won: {trial["trial/".Length..]}", last.Average(page => page.GetValueOrDefault(trial)), "%");
    }

    static void PrintWalls(List<Page[]> accounts)
    {
        string[] wins = ["stages won", "floor", "best run", "leader"], purchases = ["research", "piece level", "talent levels", "scroll stars"];
        PrintRow("days of the first month", "", []);
        PrintRow("  with nothing won", "0", accounts.Select(pages => $"{IdleDays(pages, wins)}"));
        PrintRow("  with nothing afforded", "0", accounts.Select(pages => $"{IdleDays(pages, purchases)}"));

        // With 120 gained and 50 spent an item is listed as "50 of 120", since 50 is below 60.
        // Items of which less than 50 came in are passed over.
        var piles = Tables.itemlist.Keys.Where(item => item != ItemConfig.expid)
            .Select(item => (Item: item, Gained: Total($"gained/{item}/"), Spent: Total($"spent/{item}/")))
            .Where(it => it.Gained >= 50 && it.Spent < it.Gained / 2).Select(it => $"{NameOf(it.Item)} {it.Spent:0} of {it.Gained:0}");
        Console.WriteLine($"  less than half is spent of: {string.Join(", ", piles)}");

        double Total(string prefix) => accounts.Average(pages => Sum(pages[^1], prefix));

        // Compares each page with the next one. A day is idle only if none of the figures rose, so
        // a single level of the leader is enough to clear it.
        static int IdleDays(Page[] pages, string[] figures) =>
            pages.Zip(pages.Skip(1)).Take(Month).Count(days => figures.All(figure => days.Second[figure] <= days.First[figure]));
    }

    // The red dots keep their word when he who does nothing else, besides his runs and stages, misses little.
    static void PrintDots(Page[] full, Page[] follower)
    {
        foreach (var day in Days.Where(day => day > 0 && day < full.Length))
        {
            var prefix = $"gained/{ItemConfig.silverid}/";
            Figure.Print($"银币 of who only follows red dots, by day {day}", 100 * Sum(follower[day], prefix) / Sum(full[day], prefix), "%", "80 of the full career");
        }
    }

    /// <summary>
    /// Prefixes end with a slash, so that "gained/1/" doesn't take in "gained/12/".
    /// </summary>
    static double Sum(Page page, string prefix) => page.Where(figure => figure.Key.StartsWith(prefix)).Sum(figure => figure.Value);

    static string AimOf(string aims, int column) => aims.Split(' ').ElementAtOrDefault(column) is { } aim and not "-" ? aim : "";

    static string NameOf(int item) => Tables.getAItemInfo(item).GetItemName();

    // A Chinese character is two columns wide.
    static void PrintRow(string name, string aim, IEnumerable<string> cells, string remark = "")
    {
        // Length counts a Chinese character once, so each is subtracted a second time: "菜鸟" in a
        // cell of 13 gets 9 blanks. At least one blank remains when a text is too long.
        static string Blanks(string text, int width) => new(' ', Math.Max(1, width - text.Length - text.Count(sign => !char.IsAscii(sign))));
        Console.WriteLine($"  {name}{Blanks(name, 26)}{string.Concat(cells.Prepend(aim).Select(cell => Blanks(cell, 13) + cell))}   {remark}".TrimEnd());
    }
}
