/*
 * Keeps one race in memory and its players' deeds in the database, from which the same race can be
 * rebuilt. Watching, deeds and battles pass through CatchUp, which rows the race on to the present
 * second, tells the watchers and gives the prizes once it is over. When the timetable comes to
 * another number, TakeOver first finishes and rewards the races left in the table, then replays
 * the new one.
 */
using Halvex.Net;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Backend;

/// <summary>Holds the races of the timetable: records the players' deeds, tells those who watch, and mails the prizes.</summary>
sealed class Regatta(Realm realm)
{
    const int BattlesRemembered = 5, UsualBattle = 25, WeakestBattle = 10, StrongestBattle = 50;

    Race? running;

    Database Database => realm.Database;

    public SC_LongBoatList Watch(Session session)
    {
        var race = CatchUp();
        session.WatchesRace = true;
        return new(Result.Done, (int)race.State, race.Describe(), race.BoatOf(session.Account)?.Group ?? 0);
    }

    /// <summary>The race as it stands at this second.</summary>
    public Race CatchUp()
    {
        var now = realm.Clock.Now;
        var isNew = running?.Number != RaceTimetable.NumberAt(now);
        var race = running = isNew ? TakeOver(RaceTimetable.NumberAt(now)) : running!;

        var before = race.Second;
        if (race.RunTo(RaceTimetable.SecondAt(now)) is { } thrown)
            Show(thrown, name: "");
        // A finished race no longer advances its second, so later calls don't come to the prizes
        // again. During boarding only a player's deed changes the boats, and Do announces that
        // itself.
        if (isNew || race.Second != before && race.State != RaceState.Wait)
        {
            Announce(race);
            if (race.State == RaceState.Finish)
                Reward(race);
        }
        return race;
    }

    public int Do(Session player, DeedKind kind, int group, int amount = 0)
    {
        var (race, deed) = (CatchUp(), new Deed(player.Account, kind, group, amount));
        if (!race.Allows(deed))
            return Result.Refused;

        // The second is stored because Replay must apply the deed at the same point. The
        // villagers' throws need no row: the race's number brings them back.
        Database.Run($"INSERT INTO deed VALUES (NULL, {race.Number}, {race.Second}, {deed.Account}, {kind}, {group}, {amount})");
        race.Apply(deed);
        if (kind >= DeedKind.Arrow)
            Show(deed, player.Name);
        else if (kind == DeedKind.Fall)
            realm.Players.Tell(player, new SC_NotifyPlayerFailBoatInfo(Result.Done, player.Account));
        else if (race.State == RaceState.Wait)
            Announce(race);
        return Result.Done;
    }

    /// <summary>
    /// Without the range check, an item with id 2 would be cast to a Battle with the count as its
    /// damage.
    /// </summary>
    public int UseItem(Session player, int group, int item, int count) =>
        (DeedKind)item is >= DeedKind.Arrow and <= DeedKind.Shield ? Do(player, (DeedKind)item, group, count) : Result.Refused;

    /// <summary>A battle counts against the player's own last ones, so that it is fair at any strength. Without damage it is lost.</summary>
    public int Battle(Session player, int group, long damage)
    {
        if (damage <= 0)
            return Do(player, DeedKind.Fall, group);

        var earlier = Database.Rows($"SELECT damage FROM battle WHERE account = {player.Account}", row => row.GetDouble(0));
        // With an average of 1000, damage of 1200 is worth 30, while 3000 gives 75 and is cut to
        // 50. A first battle is measured against itself and gives 25.
        var worth = UsualBattle * (damage / earlier.DefaultIfEmpty(damage).Average());
        var result = Do(player, DeedKind.Battle, group, (int)Math.Clamp(worth, WeakestBattle, StrongestBattle));
        if (result == Result.Done)
            Remember(player.Account, damage);
        return result;
    }

    /// <summary>
    /// In SQLite, LIMIT -1 is no limit, so all rows behind the newest five go.
    /// </summary>
    void Remember(int account, long damage) => Database.Run($"""
        INSERT INTO battle (account, damage) VALUES ({account}, {damage});
        DELETE FROM battle WHERE id IN (SELECT id FROM battle WHERE account = {account} ORDER BY id DESC LIMIT -1 OFFSET {BattlesRemembered})
        """);

    /// <summary>Rows the races to their end that the server didn't see finish, and picks this one up where it was left.</summary>
    Race TakeOver(long number)
    {
        foreach (var past in Database.Rows($"SELECT DISTINCT race FROM deed WHERE race <> {number}", row => row.GetInt64(0)).Select(Replay))
        {
            past.RunTo(int.MaxValue);
            Reward(past);
        }
        // Only after the rewards: if the server stops before this, the deeds are still there to
        // replay.
        Database.Run($"DELETE FROM deed WHERE race <> {number}");
        return Replay(number);
    }

    Race Replay(long number)
    {
        var race = new Race(number);
        var deeds = Database.Rows($"SELECT second, account, kind, boat, amount FROM deed WHERE race = {number} ORDER BY id",
            row => (row.GetInt32(0), new Deed(row.GetInt32(1), (DeedKind)row.GetInt32(2), row.GetInt32(3), row.GetInt32(4))));
        foreach (var (second, deed) in deeds)
        {
            // The boats must first come to where the deed met them. Throws on the way are not
            // shown again.
            race.RunTo(second);
            race.Apply(deed);
        }
        return race;
    }

    // One prize a day, however many races a player rows.
    void Reward(Race race)
    {
        // Named after the day of the race, not of the mailing, so one that is finished late counts
        // for its own day.
        var occasion = $"race {ServerClock.DayStart(race.Number * RaceTimetable.Every)}";
        foreach (var boat in race.Boats)
        {
            var (letter, prize) = boat == race.Winner ? (Letter.RaceWon, realm.Rewards.RaceWon) : (Letter.RaceLost, realm.Rewards.RaceLost);
            foreach (var account in boat.Players.Where(account => realm.Accounts.IsFirstTime(account, occasion)))
                realm.Mail.Give(account, letter, prize);
        }
    }

    void Announce(Race race) => TellWatchers(new SC_NotifyBoatInfoList(Result.Done, race.Describe(), (int)race.State));

    void Show(Deed use, string name) =>
        TellWatchers(new SC_NotifyLongBoatFight(Result.Done, use.Group, use.Account, (int)use.Kind, name, use.Amount));

    void TellWatchers(Reply news) => realm.Players.TellAll(session => session.WatchesRace, news);
}
