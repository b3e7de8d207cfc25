/*
 * Checks TalentStore: which cards a player owns, how many slots are open, what a draw yields and
 * what may be equipped. Load is the way in for each test: it can first write a saved record under
 * Key, then builds a new store and lets it read the record. Calling Load without members after a
 * change reads back what the store itself has saved, so many assertions check the result and its
 * persistence together.
 */
namespace Halvex.Tests;

public class TalentTests : SmallWorld
{
    const string Key = "playerarrowcardlist";

    /// <summary>
    /// Nothing is saved beforehand, so the JSON found under Key was written by loading alone. A
    /// number the store doesn't know, such as 21, yields an entry with cardid 0.
    /// </summary>
    [Fact]
    public void A_new_player_knows_the_ordinary_cards_and_has_one_slot()
    {
        var talents = Load();
        Assert.Equal(0, talents.OwnedCount);
        Assert.Equal((19, 0), (talents.getPlayerArrowSkillCardInfo(19).cardid, talents.getPlayerArrowSkillCardInfo(21).cardid));
        Assert.StartsWith(
            """{"cardmax":6,"unlockcardnum":1,"lottery":0,"playerArrowSkillCardInfos":[{"cardid":1,"level":0,"max":0},""", saves.GetString(Key));
        Assert.EndsWith("""],"equipcardlist":[]}""", saves.GetString(Key));
    }

    /// <summary>
    /// A saved 0 is raised to 1 and a saved 9 is cut to 6, and unlocking at 6 changes nothing. The
    /// saved cardmax of 3 does not act as the limit, since 5 open slots survive loading.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 2)]
    [InlineData(5, 5, 6)]
    [InlineData(9, 6, 6)]
    public void Open_slots_are_one_to_six(int saved, int loaded, int afterUnlock)
    {
        var talents = Load($"\"cardmax\":3,\"unlockcardnum\":{saved}");
        Assert.Equal(loaded, talents.playercardunlocknum);
        talents.AddCardUnlock();
        Assert.Equal(afterUnlock, talents.playercardunlocknum);
        Assert.Equal(afterUnlock, Load().playercardunlocknum);
    }

    // A star marks a card that pays pieces.
    [Theory]
    [InlineData(0, 1, 5, "21013")]
    [InlineData(0, 3, 5, "5 5* 21013")]
    [InlineData(1, 1, 5, "5")]
    [InlineData(1, 3, 5, "5 5* 19")]
    [InlineData(1, 3, 19, "19 19* 19*")]    // the promise is made before the others are drawn
    public void Drawing(int drawnBefore, int count, int pool, string expected)
    {
        var drawn = Load($"\"lottery\":{drawnBefore}").LotteryCard(count, () => new(pool, 1));
        var marked = drawn.Select(card => card.Pieces is { itemid: 500, itemcount: 10 } ? $"{card.Card}*" : $"{card.Card}");
        Assert.Equal(expected, string.Join(' ', marked));
        // Cards drawn twice or more are still at level 1 after reloading; a duplicate pays pieces
        // and does not raise the level.
        Assert.All(drawn, card => Assert.Equal(1, Load().getPlayerArrowSkillCardInfo(card.Card).level));
        // By now a draw has been saved, so a single draw takes the pool's card and the first-draw
        // card 21013 does not come again.
        Assert.Equal(7, Load().LotteryCard(1, () => new(7, 1))[0].Card);
    }

    [Fact]
    public void With_all_cards_owned_nothing_is_promised()
    {
        var talents = Load("\"lottery\":1");
        // The pool only ever offers card 1, so the other 17 cards must come from the promise, one
        // for each round: 1 + 17 = 18.
        for (var draws = 0; draws < 17; draws++)
            talents.LotteryCard(2, () => new(1, 1));
        Assert.Equal(18, talents.OwnedCount);
        Assert.Equal(5, talents.LotteryCard(2, () => new(5, 1))[^1].Card);
    }

    /// <summary>
    /// Equipping a card that is already in the list is accepted without adding it twice, even with
    /// no free slot. CardActiveMaxLimit comes from a second limit: with 1 to 4 equipped, card 5 is
    /// refused although two slots are free, while card 11 does not count towards it.
    /// </summary>
    [Theory]
    [InlineData(2, "1", 11, null, "1,11")]
    [InlineData(1, "1", 1, null, "1")]
    [InlineData(1, "1", 11, RtAlertInfo.CardMaxLimit, "1")]
    [InlineData(6, "1,2,3", 4, null, "1,2,3,4")]
    [InlineData(6, "1,2,3,4", 5, RtAlertInfo.CardActiveMaxLimit, "1,2,3,4")]
    [InlineData(6, "1,2,3,4", 11, null, "1,2,3,4,11")]
    public void Equipping(int slots, string equipped, int card, RtAlertInfo? refusal, string expected)
    {
        Assert.Equal(refusal, Load($"\"unlockcardnum\":{slots},\"equipcardlist\":[{equipped}]").Equip(card));
        Assert.Equal(expected, string.Join(',', Load().playerequipcardlist));
    }

    [Fact]
    public void Cards_close_up_behind_one_that_is_unloaded()
    {
        Load("\"unlockcardnum\":3,\"equipcardlist\":[3,1,2]").Unload(3);
        Assert.Equal([1, 2], Load().playerequipcardlist);
    }

    TalentStore Load(string? members = null)
    {
        // The doubled braces are literal ones, so callers pass only the members of the JSON
        // object.
        if (members != null)
            saves.SetString(Key, $"{{{members}}}");
        var talents = new TalentStore(SmallDeck.Tables);
        talents.LoadPlayerArrowCardInfo();
        return talents;
    }
}
