namespace Halvex.Tests;

/// <summary>Five computer players, each with a place in the results however they are seated.</summary>
public sealed class KegTable(params (CardPlayerInfo Temper, float Attention)[] players)
{
    readonly List<KegCard> deck = ShippedTables.Data.getCardDeck();
    readonly Chance chance = new(1);

    public static CardPlayerInfo[] Tempers { get; } = [.. ShippedTables.Data.cardplayerlist.Rows];

    /// <summary>The four regulars with so much attention, and a fifth.</summary>
    public static KegTable With(CardPlayerInfo fifth, float attention, float among) =>
        new([.. Tempers.Select(temper => (temper, among)), (fifth, attention)]);

    /// <summary>How often each player came in at each rank. After every move, somebody may look at the game.</summary>
    public int[][] Play(int games, Action<KegGame>? after = null)
    {
        int[][] ranks = [.. players.Select(_ => new int[KegGame.Seats + 1])];
        for (; games > 0; games--)
        {
            int[] seated = [.. Enumerable.Range(0, KegGame.Seats)];
            chance.Shuffle(seated);
            var game = PlayOne([.. seated.Select(player => new KegPlayer(players[player].Temper, players[player].Attention, chance))], after);
            foreach (var (seat, player) in seated.Index())
                ranks[player][game.RankOf(seat)]++;
        }
        return ranks;
    }

    KegGame PlayOne(KegPlayer[] seats, Action<KegGame>? after)
    {
        var game = new KegGame(deck, chance);
        foreach (var seat in Enumerable.Range(0, KegGame.Seats).Where(seat => KegPlayer.WantsChange(new(game, seat))))
            game.ChangeHand(seat);
        game.Begin(chance.Range(0, KegGame.Seats));
        while (game.Question != KegQuestion.Over)
        {
            if (!game.Answer(seats[game.Asked].Choose(new(game, game.Asked))))
                throw new PlaytestException($"Seat {game.Asked} was refused.");
            after?.Invoke(game);
        }
        return game;
    }
}
