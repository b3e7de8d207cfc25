namespace Halvex.Bench;

/// <summary>Who wins at the card table, and what that pays.</summary>
static class CardFigures
{
    const int Games = 10_000, GamesAnHour = 25;

    public static void Measure()
    {
        var careful = KegTable.Tempers.MaxBy(player => player.fear);
        foreach (var (difficulty, among) in KegPlayer.Attention.Index())
        {
            var stake = KegStake.Of(difficulty);
            var ranks = KegTable.With(careful, attention: 1, among).Play(Games);
            Figure.Print($"difficulty {difficulty}: a careful player wins", Share(ranks[^1][1]), "%");
            Figure.Print("  one who only draws", Share(KegTable.With(careful, attention: 0, among).Play(Games)[^1][1]), "%");
            foreach (var (player, row) in KegTable.Tempers.Zip(ranks))
                Figure.Print($"  {ShippedTables.Data.getPlayerBaseInfo(player.id).name}", Share(row[1]), "%");
            var won = Enumerable.Range(1, KegGame.Seats).Sum(rank => (double)stake.Pays(rank) * ranks[^1][rank]) / Games - stake.Silver;
            Figure.Print("  silver an hour for the careful", won * GamesAnHour, "");
        }
    }

    static double Share(int wins) => 100.0 * wins / Games;
}
