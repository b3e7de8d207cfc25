namespace Halvex.Tests;

public class CardRotaTests
{
    [Theory]
    [InlineData("1:4", 0, "1@0.5 1@4.5 1@8.5")]
    [InlineData("2:9 1:9", 0, "1@0.5 2@2")]                                 // together: the lower id, then a gap
    [InlineData("1:1 2:1 3:9", 0, "1@0.5 2@2 3@3.5 1@5 2@6.5 1@8")]         // the one that has waited longest
    [InlineData("1:4 2:9", 1, "1@0.5 2@0.5 1@4.5 1@8.5")]                   // one that passes leaves its turn to the next
    public void Turns_within_nine_seconds(string cooldowns, int passing, string expected)
    {
        var (turns, now) = (new List<string>(), 0f);
        var rota = new CardRota(card =>
        {
            turns.Add($"{card.skillid}@{now}");
            return card.skillid != passing;
        });
        rota.Refill(SmallDeck.Cards(cooldowns).Select(card => new PlayerUseSkillInfo { skillid = card.cardid, skilltime = card.level }));

        for (now = 0.5f; now <= 9; now += 0.5f)
            rota.Advance(0.5f);
        Assert.Equal(expected, string.Join(' ', turns));
    }
}
