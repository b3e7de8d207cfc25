/*
 * Plays one account day by day and prints a flat JSON object of figures for each page, one to a
 * line. Write sets up the game and the career, then alternates between playing a day and writing
 * its page; the page of day 0 comes from an event of the career. WritePage joins the sections,
 * from Heroes to Goods, which read the live game and the career's own records at that moment.
 * CareerFigures starts this in processes of its own and looks the figures up by name, so a renamed
 * figure must be renamed there too.
 */
using System.Text.Json;

namespace Halvex.Bench;

/// <summary>One account's career as lines of JSON: a page of named figures after the first sitting, and after every day.</summary>
/// <remarks>A process holds one world, so each account is played by a process of its own.</remarks>
sealed class CareerDiary(Playtest game, Career career)
{
    public const string Command = "diary", FollowingDots = "dots";

    const int TeamSize = 5, AllDailyDone = 1107;

    HalvexManager Game => game.Manager;

    /// <summary>The accounts count from 1, and join the four factions in turn. Every second one begins at the end of a month.</summary>
    public static void Write(int account, int days, bool followsDots)
    {
        using var game = new Playtest(seed: account);
        // Odd accounts start on the 1st and even ones on the 28th, so that a month's turn falls at
        // different points of their careers.
        game.Calendar.Set(new(new DateTime(2027, 3, account % 2 == 1 ? 1 : 28, 11, 0, 0), TimeSpan.FromHours(8)));
        game.Restart();
        // Accounts 1 to 4 get groups 1 to 4, and account 5 is back at group 1.
        game.BeginAs(group: (account - 1) % 4 + 1);
        var career = new Career(game, seed: account, followsDots);
        var diary = new CareerDiary(game, career);
        // Subscribed before the first day is played, so that the page of day 0 can go out ahead of
        // that of day 1.
        career.FirstSittingEnded += () => diary.WritePage(day: 0);
        while (career.Day < days)
        {
            career.PlayDay();
            diary.WritePage(career.Day);
        }
    }

    /// <summary>
    /// ToDictionary throws on a repeated name, so names must be unique across the sections. The
    /// serializer refuses NaN and infinity, which is why averages over lists that may be empty go
    /// through DefaultIfEmpty. It escapes the Chinese names too, so the console's encoding can't
    /// spoil them.
    /// </summary>
    void WritePage(int day) => Console.WriteLine(JsonSerializer.Serialize(
        Heroes().Concat(Attack()).Concat(Stages()).Concat(Modes()).Concat(Runs()).Concat(Goods()).Prepend(("day", day)).ToDictionary(it => it.Item1, it => it.Item2)));

    IEnumerable<(string, double)> Heroes()
    {
        var heroes = Game.playermanager.GetPlayerList();
        // True sorts above false, so the leader comes first whatever his fight value, and the four
        // strongest others follow.
        var team = heroes.OrderByDescending(hero => (hero.uuid == game.Leader.uuid, hero.fightvalue)).Take(TeamSize).ToList();
        // Slots whose piece has index 0 are dropped here, so they don't lower the piece level. The
        // leader's lowest piece, below, does look at all his slots.
        var gear = team.SelectMany(hero => hero.equiplist).Select(Game.Collections.Equipment.PieceOf).Where(piece => piece.equipindex != 0).ToList();
        return
        [
            ("leader", Game.Role.level),
            ("heroes", heroes.Count),
            ("国士", heroes.Count(hero => Game.gamedata.getPlayerBaseInfo(hero.InfoId).quality == Breakthrough.TopQuality)),
            ("hero star", game.Leader.star),
            ("fight value", game.Leader.fightvalue),
            ("hero's weapon", game.Leader.exclusiveweaponlv),
            ("hero's lowest piece", game.Leader.equiplist.Min(slot => Game.Collections.Equipment.PieceOf(slot).level)),
            ("team level", team.Average(hero => hero.level)),
            ("team star", team.Average(hero => hero.star)),
            ("team rank", team.Average(hero => Game.gamedata.getProfessionInfo(hero.ProfessionID).level)),
            ("team fight value", team.Average(hero => hero.fightvalue)),
            ("pieces", gear.Count),
            ("piece level", gear.Select(piece => piece.level).DefaultIfEmpty().Average()),
            ("scroll stars", Game.Collections.Album.Scrolls.Sum(scroll => Game.Collections.Album.StageOf(scroll.heroid).star)),
            ("books", Game.Menu.GetItemExp(Game.Items.ChoiceItemList(AItem.ItemValueType.HeroEXP))),
            ("talent levels", Game.Collections.Talents.LevelSum),
        ];
    }

    /// <summary>Where the leader's attack comes from, which is most of what he has in a run.</summary>
    IEnumerable<(string, double)> Attack()
    {
        var (owned, sheet) = (Game.Collections, Game.Heroes.Rate(game.Leader.uuid));
        // These parts are kept in a list because their sum is needed again: what the sheet's
        // equipment attack holds beyond them is put down to percentages. If the sheet says 1300
        // and the parts add up to 1000, attack/percents is 300.
        List<(string, double)> parts =
        [
            ("attack/gear", game.Leader.equiplist.Sum(slot => PieceDescription.StatsOf(owned.Equipment.PieceOf(slot)).Stats.Atk)),
            ("attack/weapon", ExclusiveWeapon.StatsOf(game.Leader, Game.gamedata).Atk),
            ("attack/album", owned.Album.playerPictureScrollAddInfo.atk),
            ("attack/records", owned.Records.playerRecordAddInfo.atk),
            ("attack/tower", (game.TowerGear.GetPlayerClimbMasterEquipAdd().atk
                + game.TowerGear.GetPlayerClimbTowerEquipAddInfo(game.Tower.Progress.Team.SlotOf(game.Leader.uuid) ?? -1).atk) / 10),
        ];
        return
        [
            ("attack/research", Game.gamedata.getArrowInfo(1).ValueAt(owned.Research.GetPlayerArrowInfo(1).level)),
            ("attack/himself", sheet.heroBaseInfo.atk),
            .. parts,
            ("attack/percents", sheet.equipinfo.atk - parts.Sum(part => part.Item2)),
        ];
    }

    IEnumerable<(string, double)> Stages()
    {
        var fights = career.Campaign.Fights;
        // A stage won several times at one difficulty counts once.
        var beaten = fights.Where(fight => fight.Won).Select(fight => fight.Bout).Distinct().ToList();
        // The figure is the best single chapter, not the sum: 7 stages beaten in one chapter and 3
        // in another give 7, and none at all gives 0.
        foreach (var (difficulty, name) in Bout.DifficultyNames.Index())
            yield return (name, beaten.Where(bout => bout.Difficulty == difficulty).CountBy(bout => Chapter.Of(bout.Stage)).Select(it => it.Value).DefaultIfEmpty().Max());
        yield return ("stages won", beaten.Count);
        foreach (var tries in fights.GroupBy(fight => fight.Bout))
        {
            // Counts the losses before the first win, plus one: two losses and a win make 3. A
            // bout that was never won gives one more than its fights.
            yield return ($"tries/{tries.Key.Stage}/{tries.Key.Difficulty}", tries.TakeWhile(fight => !fight.Won).Count() + 1);
            yield return ($"turns/{tries.Key.Stage}/{tries.Key.Difficulty}", tries.FirstOrDefault(fight => fight.Won).Turns);
        }
    }

    IEnumerable<(string, double)> Modes() =>
    [
        ("floor", game.Tower.Progress.Cleared),
        .. career.Tower.Fights.GroupBy(fight => Game.gamedata.getClimbTowerLimitInfo(Game.gamedata.getClimbTowerInfo(fight.Floor).limit).desc)
            .Select(trial => ($"trial/{trial.Key}", trial.Average(fight => fight.Won ? 100 : 0))),
        ("abyss damage", game.Abyss.playerAbyssInfo.abyssdamage),
        ("pass level", Game.Menu.songManager.Pass.Level),
        ("全部办妥", Game.Menu.taskManager.Book[AllDailyDone].tasklevel),
        ("first rungs", Game.Menu.activityManager.Ladder.Rows.Count(row => row.totalidx == 1 && Game.Menu.activityManager.Ladder[row.idx].finishtype == ActivityStatus.Claimed)),
        ("cities", game.Conquest.Cities.Own.Count()),
        ("city level", game.Conquest.Cities.Own.Select(city => city.citylv).DefaultIfEmpty().Average()),
    ];

    IEnumerable<(string, double)> Runs()
    {
        yield return ("runs", career.Runs.Count);
        yield return ("best run", Game.Role.maxstageid);
        yield return ("research", Game.gamedata.arrowinfolist.Keys.Sum(line => Game.Collections.Research.GetPlayerArrowInfo(line).level));
        // Index comes before TakeLast, so a run keeps its number in the whole career: after nine
        // runs the page holds run/6 to run/9. CareerFigures looks for a run on the first page that
        // counts it, so a day may add four runs at most.
        foreach (var (index, run) in career.Runs.Index().TakeLast(4))
        {
            yield return ($"run/{index + 1}/stage", run.Stage);
            yield return ($"run/{index + 1}/minutes", run.Seconds / 60);
            yield return ($"run/{index + 1}/gold", run.Gold);
            yield return ($"run/{index + 1}/experience", run.Experience);
            yield return ($"run/{index + 1}/choices", run.Choices);
            yield return ($"run/{index + 1}/attack", run.Attack);
            yield return ($"run/{index + 1}/life", run.Life);
        }
    }

    // All of these are sums since the first day.
    IEnumerable<(string, double)> Goods() =>
    [
        .. career.Ledger.Gained.Select(it => ($"gained/{it.Key.Item}/{it.Key.Place}", (double)it.Value)),
        .. career.Ledger.Spent.Select(it => ($"spent/{it.Key.Item}/{it.Key.Place}", (double)it.Value)),
        .. career.Time.Select(it => ($"minutes/{it.Key}", it.Value.TotalMinutes)),
        ("processor", Environment.CpuUsage.TotalTime.TotalSeconds),
    ];
}
