using static Halvex.Tests.SmallDeck;

namespace Halvex.Tests;

public class CardTests
{
    const string SixActive = "3:10 4:10 5:10 6:10 7:10 8:10 ", FiveActive = "3:10 4:10 5:10 6:10 7:10 ";
    const string SixPassive = "11:10 12:10 13:10 14:10 15:10 16:10 ";

    [Theory]
    [InlineData("", "1:3 11:1", "1:3 11:1")]
    [InlineData("1:2", "1:9", "1:3")]                           // a held card rises by one, whatever was offered
    [InlineData(SixActive, "1:1 11:1", SixActive + "11:1")]     // no seventh
    [InlineData("1:5 2:1 11:1", "21:1", "2:1 21:6 11:1")]       // the passive ingredient stays
    [InlineData("1:9 11:8", "21:1", "21:8 11:8")]
    [InlineData("1:12 11:11", "21:1", "21:10 11:11")]
    [InlineData("1:5 11:1 12:1", "21:6 22:6", "21:6 11:1 12:1")]    // one ingredient makes one card
    [InlineData("1:5 11:1", "21:6 1:6", "21:6 11:1")]               // and does not come back
    public void Taking_cards(string held, string taken, string expected)
    {
        var hand = Hand(held);
        Cards(taken).ForEach(card => hand.Take(card.cardid, card.level));
        Assert.Equal(Cards(expected), [.. hand.skilllist.Values, .. hand.passivelist.Values]);
    }

    [Theory]
    [InlineData("", 1, 0, 1)]
    [InlineData("", 1, 4, 4)]
    [InlineData("1:6", 1, 4, 7)]
    [InlineData("1:7 11:9", 21, 0, 7)]
    public void Level_on_offer(string held, int card, int talent, int level) => Assert.Equal(level, Hand(held).LevelOnOffer(card, talent));

    [Theory]
    [InlineData("", "1 2 3 11 12 13", "")]
    [InlineData("1:10 11:4", "2 3 4 11 12 13 14 21", "21")]
    [InlineData("1:4 11:9", "1 2 3 4 11 12 13 14", "")]                 // too low to compose
    [InlineData("21:6 11:10", "2 3 4 12 13 14", "")]                    // neither the composed card nor its ingredient
    [InlineData(SixActive + SixPassive, "", "")]
    [InlineData(FiveActive + "1:10 " + SixPassive, "21 22", "21 22")]
    [InlineData(FiveActive + "1:9 " + SixPassive, "1 21", "1 21")]      // beside few cards, the first recipe
    [InlineData(FiveActive + SixPassive, "1 2 8", "1 2 8")]
    [InlineData("21:6 23:6 3:10 4:10 5:10 " + SixPassive, "6 7 8", "6 7 8")]
    public void Cards_on_offer(string held, string possible, string always)
    {
        var offers = Enumerable.Range(0, 200).Select(_ => Dealer(held).Offer()).ToList();
        Assert.Equal(possible, string.Join(' ', offers.SelectMany(offer => offer).Distinct().Order()));
        Assert.Equal(always, string.Join(' ', offers.Aggregate((a, b) => [.. a.Intersect(b)]).Order()));
        Assert.All(offers, offer => Assert.Equal(offer.Distinct().Take(3), offer));
    }

    [Fact]
    public void A_pool_that_is_empty_offers_no_blank_cards() => Assert.Empty(new CardDealer(Tables, Hand("1:10"), (_, _) => 0).Offer());

    [Theory]
    [InlineData("", "1 2 3 11 12 13")]
    [InlineData("1:4 2:9 3:10 11:8", "1 1 1 1 1 1 2 11 11 12 13")]
    [InlineData("21:6 11:10 12:10 13:10", "2 3")]
    public void Prizes_of_a_boss(string held, string prizes) => Assert.Equal(prizes, string.Join(' ', Dealer(held).BossPrizes()));

    [Theory]
    [InlineData(11, "突破组合：card1,card2")]
    [InlineData(13, "突破组合：无")]
    [InlineData(1, "")]
    public void Partners_of_a_card(int card, string text) => Assert.Equal(text, Tables.ComposeDesc(Tables.getArrowSkillCardInfo(card)));

    [Theory]
    [InlineData(1, 10, 0, "13|5.5")]    // active: the value and the second value
    [InlineData(1, 10, 2, "13|3.5")]    // the value and the seconds
    [InlineData(0, 10, 2, "13|5.5")]    // a passive card never tells its seconds
    public void Effect_at_level_three(int skilltype, float value, float seconds, string text)
    {
        var card = new ArrowSkillCardInfo { desc1 = "{0}|{1}", skilltype = skilltype, basevalue = value, timebase = seconds };
        Assert.Equal(text, (card with { addvalue = 1.2f, basevalue2 = 4, addvalue2 = 0.5f, timeadd = 0.5f }).EffectAt(3));
    }

    [Fact]
    public void Figures_are_the_clauses_that_have_one() =>
        Assert.Equal("重7%，0秒", new ArrowSkillCardInfo { desc1 = "剑雨，重{0}%；{1}秒，并定身。", basevalue = 7 }.FiguresAt(1));

    // The pools give their lowest card that is not excluded.
    static CardDealer Dealer(string held) =>
        new(Tables, Hand(held), (pool, excluded) => Enumerable.Range(pool == 5045 ? 1 : 11, 9).FirstOrDefault(id => !excluded.Contains(id)));
}
