namespace Halvex.Tests;

/// <summary>A new account that does nothing but archery runs, research and talents. It has only what it has earned there.</summary>
public sealed class ArcheryCareer(Playtest game, ArcheryBot bot)
{
    public int ResearchLevels => Game.gamedata.arrowinfolist.Keys.Sum(line => Research.GetPlayerArrowInfo(line).level);

    HalvexManager Game => game.Manager;
    ResearchStore Research => Game.Collections.Research;
    TalentStore Talents => Game.Collections.Talents;

    /// <summary>One run from the menu, and all that he does before the next.</summary>
    public RunReport Next()
    {
        var report = bot.Play();
        game.GoHome();
        game.BackToMenu();
        UnlockAll();
        bot.SpendGold();
        TrainTalents();
        return report;
    }

    // Lines and slots cost nothing but a click.
    void UnlockAll()
    {
        foreach (var tab in new[] { UIPlaneType.Arrow, UIPlaneType.Tower, UIPlaneType.Luck })
        {
            while (Research.Locked(tab).Count > 0)
                Research.UnlockArrowInfo(tab);
        }
        while (Talents.playercardunlocknum < TalentStore.playercardmax)
            Talents.AddCardUnlock();
    }

    // He wears the cards of the highest levels, and their pieces go to them.
    void TrainTalents()
    {
        var trainer = new TalentTrainer(Game);
        trainer.Welcome();
        if (Game.Items.GetPlayerItemCount(ItemIds.TalentTicket) is > 0 and var tickets)
            trainer.Draw(tickets);

        Talents.playerequipcardlist.ToList().ForEach(Talents.Unload);
        var cards = Game.gamedata.arrowskillcardinfolist.Keys.Select(Talents.getPlayerArrowSkillCardInfo).Where(card => card.level > 0).ToList();
        Chance.Rules.Shuffle(cards);
        foreach (var card in cards.OrderByDescending(card => card.level))
            Talents.Equip(card.cardid);
        foreach (var card in Talents.playerequipcardlist)
            trainer.LevelUp(card);
    }
}
