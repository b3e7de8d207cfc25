/*
 * Checks the rules of the keg card game without a scene. Two tests let computer players play
 * thousands of games through KegTable and look at card counts and wins; the others take a prepared
 * game from Deal, feed it answers and read its question, turn, hands, pile and reports. An answer
 * returns whether the game accepted it, and the game then names the next question and the seat
 * that is asked. Seats count from 0, and place 0 is the top of the pile.
 */
namespace Halvex.Tests;

public class KegRuleTests
{
    static readonly CardPlayerInfo careful = KegTable.Tempers.MaxBy(player => player.fear);

    [Fact]
    public void Ten_thousand_games_end_with_every_card_and_every_temper_wins_its_share()
    {
        const int Games = 10_000;
        // Both sides are sorted before they are compared, so that only which cards there are
        // counts, not where they lie.
        var deck = ShippedTables.Data.getCardDeck().Order().ToList();
        var ranks = KegTable.With(careful, attention: 1, among: 1).Play(Games, game =>
        {
            List<KegCard> cards = [.. game.Pile.Cards, .. game.Discards, .. Enumerable.Range(0, KegGame.Seats).SelectMany(game.Hand)];
            // While the game asks where to put a drawn keg, that keg lies in no pile, discard or
            // hand, so it is added here to keep the count whole.
            if (game.Question == KegQuestion.Place)
                cards.Add(KegCard.Keg);
            Assert.Equal(deck.Count, cards.Count);
            // The number of cards is checked at every question, their exact kinds just once, when
            // the game is over.
            if (game.Question != KegQuestion.Over)
                return;

            // Each card of the pile, each keg that was put back and each yawn makes one turn at most.
            Assert.Equal(deck, cards.Order());
            Assert.InRange(game.Reports.Count(report => report is KegTurn), 4, 26 + 6 + 5);
        });
        // Index 1 holds the games won. Five even shares would be 2000 each; a temper may lie
        // between 1000 and 3333.
        Assert.All(ranks, player => Assert.InRange(player[1], Games / 10, Games / 3));
    }

    [Fact]
    public void Cards_help_and_each_difficulty_is_harder()
    {
        const int Games = 1500;
        int Wins(float attention, float among) => KegTable.With(careful, attention, among).Play(Games)[^1][1];
        var wins = KegPlayer.Attention.Select(among => Wins(1, among)).ToList();
        // Attention must run from the easiest opponents to the hardest. Equal neighbours pass,
        // since sorting leaves them in place.
        Assert.Equal(wins.OrderDescending(), wins);
        Assert.All(KegPlayer.Attention, among => Assert.True(Wins(1, among) > 1.5 * Wins(0, among)));
    }

    [Fact]
    public void A_yawn_saves_one_draw_and_a_hurried_player_owes_one_more()
    {
        var game = Deal(KegCard.Hurry, KegCard.Yawn);
        Assert.True(game.Answer(new(KegCard.Hurry, 1)) && game.Answer(new(KegCard.Yawn)));
        // The pile still holds 26 cards, so neither answer drew one: the yawn ended seat 1's first
        // draw, and two remain.
        Assert.Equal((1, 2, 26), (game.Turn, game.DrawsLeft, game.Pile.Count));
    }

    [Fact]
    public void The_way_back_begins_with_the_next_turn()
    {
        var game = Deal(KegCard.Reverse, KegCard.Yawn);
        game.Answer(new(KegCard.Reverse));
        // The turn is still seat 0's after the card. Once the yawn ends it, play goes to seat 4
        // instead of seat 1.
        Assert.Equal(0, game.Turn);
        game.Answer(new(KegCard.Yawn));
        Assert.Equal(4, game.Turn);
    }

    [Fact]
    public void Water_saves_once_and_who_is_pulled_down_falls_by_the_one_who_pulled()
    {
        var game = Deal(KegCard.Rebury, KegCard.PullDown);
        // A keg on top starts a chain: each seat draws it, spends its water and puts it back on
        // top for the next one. After the loop all five are without water, and a keg lies on top
        // again.
        game.Answer(new(KegCard.Rebury, Place: 0));
        for (var seat = 0; seat < KegGame.Seats; seat++)
        {
            game.Answer(default);
            Assert.Equal((KegQuestion.Place, seat), (game.Question, game.Asked));
            game.Answer(new(Place: 0));
        }

        // Nobody can pull himself down; the refused answer leaves the card in hand for the next
        // line.
        Assert.False(game.Answer(new(KegCard.PullDown, 0)));
        game.Answer(new(KegCard.PullDown, 2));
        Assert.Contains(new KegFell(2, 0, 4), game.Reports);
        // Seat 2 fell first and so ranks fifth, and its keg leaves the pile with three of its
        // four.
        Assert.Equal((5, 1, 3), (game.RankOf(2), game.Turn, game.Pile.Kegs));
    }

    [Fact]
    public void Covered_ears_undo_a_card_and_leave_the_turn_where_it_was()
    {
        var game = Deal(KegCard.Steal, target: KegCard.Ears);
        game.Answer(new(KegCard.Steal, 1));
        Assert.Equal((KegQuestion.Ears, 1, (0, KegCard.Steal)), (game.Question, game.Asked, game.Threat));
        game.Answer(new(KegCard.Ears));
        // Five cards less the one each has played makes four. A theft that went through would have
        // moved a card from seat 1 to seat 0.
        Assert.Equal((KegQuestion.Turn, 0, 4, 4), (game.Question, game.Asked, game.Hand(0).Count, game.Hand(1).Count));
    }

    [Fact]
    public void Only_who_looked_knows_the_pile_and_a_keg_that_others_bury_ends_that()
    {
        var game = Deal(KegCard.Shuffle, KegCard.Rebury);
        game.Answer(new(KegCard.Shuffle));
        var seen = game.Reports.OfType<KegGlimpsed>().Single().Cards;
        Assert.Equal(game.Pile.Cards.Take(3), seen);
        var (mine, other) = (new KegView(game, 0), new KegView(game, 1));
        // Who has seen the top card knows its risk as 0 or 1; the others can only reckon with 4
        // kegs among 26 cards.
        Assert.Equal((seen[0] == KegCard.Keg ? 1f : 0f, 4f / 26), (mine.Risk(), other.Risk()));

        game.Answer(new(KegCard.Rebury, Place: 1));
        // The views read the game as it now stands. Seat 0 buried the keg in place 1 itself and is
        // certain of it, while for seat 1 the odds are unchanged and -1 means that it knows of no
        // keg.
        Assert.Equal((1f, 4f / 26, -1), (mine.Risk(1), other.Risk(1), other.KnownKeg));
    }

    [Fact]
    public void A_gift_must_be_held_besides_the_card_that_gives_it()
    {
        var game = Deal(KegCard.Gift);
        // Deal gives seat 0 exactly one gift card, and the one being played can't also be the
        // present.
        Assert.False(game.Answer(new(KegCard.Gift, 1, KegCard.Gift)));
        Assert.True(game.Answer(new(KegCard.Gift, 1, KegCard.Water)));
        Assert.Equal(2, game.Hand(1).Count(card => card == KegCard.Water));
    }

    [Fact]
    public void A_gift_ends_a_grudge()
    {
        var game = Deal(KegCard.Steal, KegCard.Gift);
        game.Answer(new(KegCard.Steal, 1));
        Assert.Equal(0, game.OffenderOf(1));
        game.Answer(new(KegCard.Gift, 1, KegCard.Water));
        // The offender is kept as a seat number, with -1 for nobody.
        Assert.Equal(-1, game.OffenderOf(1));
    }

    /// <summary>A game in which the first seat begins and holds one each of these, and the next one can cover its ears only if that is asked for.</summary>
    static KegGame Deal(KegCard card, KegCard second = KegCard.None, KegCard target = KegCard.None)
    {
        // Seeds are tried from 0 upwards, so a test meets the same deal on each run as long as the
        // deck stays the same. There is no upper limit: a combination that can't be dealt would
        // search without end.
        for (var seed = 0; ; seed++)
        {
            var game = new KegGame(ShippedTables.Data.getCardDeck(), new(seed));
            // Seats 1 to 4 are checked. Without ears among them, a card aimed at them takes effect
            // at once and no extra question comes between.
            bool Fits(int seat) => game.Hand(seat).Contains(KegCard.Ears) == (seat == 1 && target == KegCard.Ears);
            if (game.Hand(0).Count(it => it == card) == 1 && (second == KegCard.None || game.Hand(0).Contains(second)) && Enumerable.Range(1, 4).All(Fits))
            {
                game.Begin(0);
                return game;
            }
        }
    }
}
