namespace Halvex;

/// <summary>Gives the active cards their turns: one at a time, and first the one that has been ready for longest.</summary>
/// <param name="attempt">Tries a card; false leaves the turn to the next one.</param>
public sealed class CardRota(Predicate<PlayerUseSkillInfo> attempt)
{
    const float SecondsBetweenTurns = 1.5f;

    readonly List<PlayerUseSkillInfo> playerUseSkillInfos = [];
    float skilltime;

    public void Reset() => skilltime = 0;

    /// <summary>Every one of them is ready at once.</summary>
    public void Refill(IEnumerable<PlayerUseSkillInfo> cards)
    {
        playerUseSkillInfos.Clear();
        playerUseSkillInfos.AddRange(cards);
    }

    public void Advance(float seconds)
    {
        skilltime -= seconds;
        foreach (var card in playerUseSkillInfos)
            card.remaintime -= seconds;
        if (skilltime > 0)
            return;

        playerUseSkillInfos.Sort(static (a, b) => (a.remaintime, a.skillid).CompareTo((b.remaintime, b.skillid)));
        for (var i = 0; i < playerUseSkillInfos.Count && skilltime <= 0; i++)
        {
            if (playerUseSkillInfos[i] is not { remaintime: <= 0 } card)
                return;

            // Also a card that fails begins its cooldown anew.
            card.remaintime = card.skilltime;
            if (attempt(card))
                skilltime = SecondsBetweenTurns;
        }
    }
}
