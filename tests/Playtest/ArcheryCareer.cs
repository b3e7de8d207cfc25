namespace Halvex.Tests;

/// <summary>
/// An account that does nothing but archery runs and what strengthens them. Gold and experience are earned; what other
/// corners of the game bring (unlocked lines, slots, tickets, the first rank of honour) is handed over at the designed pace.
/// </summary>
public sealed class ArcheryCareer(Playtest game, ArcheryBot bot)
{
    const int FirstRankOfHonour = 501, RunsToHonour = 20;

    int runs;

    public int ResearchLevels => Game.gamedata.arrowinfolist.Keys.Sum(line => Game.Collections.Research.GetPlayerArrowInfo(line).level);

    HalvexManager Game => game.Manager;
    TalentStore Talents => Game.Collections.Talents;

    /// <summary>One run from the menu, and all that he does before the next.</summary>
    public RunReport Next()
    {
        var report = bot.Play();
        game.GoHome();
        runs++;

        if (runs % 2 == 0)
            Array.ForEach([UIPlaneType.Arrow, UIPlaneType.Tower, UIPlaneType.Luck], Game.Collections.Research.UnlockArrowInfo);
        if (runs % 3 == 0)
            Talents.AddCardUnlock();
        if (runs == RunsToHonour)
            Game.Role.viplevel = FirstRankOfHonour;
        bot.SpendGold();
        DrawTalents(runs == 1 ? 10 : 1 + runs % 2);
        FeedHero(report.Experience);
        return report;
    }

    // He wears the cards of the highest levels, and their pieces go to them.
    void DrawTalents(int tickets)
    {
        var trainer = new TalentTrainer(Game);
        Game.Items.AddItem(ItemIds.TalentTicket, tickets);
        trainer.Draw(tickets);

        Talents.playerequipcardlist.ToList().ForEach(Talents.Unload);
        var cards = Game.gamedata.arrowskillcardinfolist.Keys.Select(Talents.getPlayerArrowSkillCardInfo).Where(card => card.level > 0).ToList();
        Chance.Rules.Shuffle(cards);
        foreach (var card in cards.OrderByDescending(card => card.level))
            Talents.Equip(card.cardid);
        foreach (var card in Talents.playerequipcardlist.Where(trainer.HasPiecesToRise))
        {
            Game.Role.AddDiamond(Talents.NextLevel(card).price);
            trainer.LevelUp(card);
        }
    }

    void FeedHero(int experience)
    {
        var hero = Game.playermanager.getPlayerInfoForHeroID(Collections.LeaderHeroId);
        hero.heroexp += experience;
        hero.level = Game.Menu.GetLevel(hero.heroexp, MainUIManager.ExpType.Hero);
        Game.playermanager.UpdatePlayerInfo(hero);
    }
}
