namespace Halvex.Bench;

/// <summary>Ten minutes at war on four days of a career, with all orders to spend. The cities are counted when the last enemy has arrived.</summary>
static class WarFigures
{
    const int Seconds = 10 * Util.Minute, Attackers = 2;

    static readonly int[] Days = [3, 7, 14, 30];

    public static void Measure(int account)
    {
        using var game = new Playtest(seed: account);
        game.BeginAs(group: (account - 1) % 4 + 1);
        var career = new Career(game, seed: account);
        foreach (var day in Days)
        {
            while (career.Day < day)
                career.PlayDay();
            var (saved, time, cities) = (game.Snapshot(), game.Calendar.GetLocalNow(), Cities(game));
            Figure.Print($"day {day}: cities before the war", cities, "");
            Try("with garrisons, and teams on the road", Attack, "more than before");
            Try("without garrisons", Sleep, "fewer, but some");

            void Try(string how, Action<Playtest> fight, string aim)
            {
                Return();
                game.BackToMenu();
                game.OpenMap();
                game.Conquest.Commander.RecoverCommanderInfo();
                fight(game);
                Figure.Print($"  {how}", Cities(game), "", aim);
                Return();
            }

            void Return()
            {
                game.Calendar.Set(time);
                game.Servers = game.Backend.Addresses with { GamePort = 0 };
                game.Restart(Setups.SavedGame(saved));
                game.EnterMenu();
            }
        }
    }

    // His two strongest teams are free to march, and his third stands in every border city at once.
    static void Attack(Playtest game)
    {
        var (map, strongest) = (game.Conquest, game.Conquest.Teams.All.OrderByDescending(MapRounds.Strength).ToList());
        foreach (var team in strongest.Skip(Attackers))
            map.Teams.RemovePlayerCityInfo(team.teamidx);
        foreach (var city in map.Cities.GetPlayerCityListId().Where(MapRounds.IsBorder))
            map.Teams.CreatePlayerCityTeamInfo(city, strongest[Math.Min(Attackers, strongest.Count - 1)].herolist);
        MapRounds.Conquer(game, spare: 0, Seconds);
    }

    // All teams sit in the capital.
    static void Sleep(Playtest game)
    {
        var map = game.Conquest;
        map.Teams.All.ToList().ForEach(team => map.Teams.UpdatePlayerCityTeamCityInfo(team.teamidx, map.Commander.MainCity));
        game.GoToWar();
        game.PassOnMap(Seconds);
        game.Click("peace_btn");
        game.PassOnMap(Seconds);
    }

    static int Cities(Playtest game) => game.Conquest.Cities.Own.Count();
}
