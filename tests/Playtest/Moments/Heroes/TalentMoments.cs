/*
 * Shows the leader's talent cards twice, once for a beginner who draws, equips and unloads a card
 * by clicks, and once for a player who owns the whole table. Master fills the collection through
 * the talents object before the page opens, so the page is full from the start. Both use Open to
 * find a card among those on screen.
 */
namespace Halvex.Tests;

/// <summary>The leader's talent cards.</summary>
public static class TalentMoments
{
    [Moment]
    public static void FirstDraw(Playtest game)
    {
        game.EnterMenu();
        game.Click("talent_btn");
        game.Picture("new");
        game.Click("tips_btn");
        game.Picture("help");
        game.Press(Key.Escape);

        game.Click("lottery10_btn");
        game.Picture("turning", settle: 1.2f);
        game.Picture("ten", settle: 2);
        game.Click("confirm_btn");

        Open(game, 21013);
        game.Click("equip_btn");
        game.Picture("equipped");
        game.Press(Key.Escape);
        game.Check(game.Sees("当前装备天赋1/1"), "the card is in the one slot");
        game.Picture("collection");
        Open(game, 21013);
        game.Click("unload_btn");
        game.Press(Key.Escape);
        game.Check(game.Sees("当前装备天赋0/1"), "the slot is free again");

        // The ticket is handed over just before the single draw that needs it.
        game.Manager.Items.AddItem(ItemConfig.TalentTicket, 1);
        game.Click("lottery1_btn");
        game.Picture("one", settle: 2);
    }

    [Moment]
    public static void Master(Playtest game)
    {
        game.EnterMenu();
        var (talents, cards) = (game.Manager.Collections.Talents, game.Manager.gamedata.getArrowSkillCardInfoList());
        talents.LotteryCard(1, () => new(0, 1));
        game.Manager.Role.diamond = 5000;
        foreach (var (index, card) in cards.Index())
        {
            // The function takes the place of chance and names the card, so that each card of the
            // table is surely drawn once.
            talents.LotteryCard(1, () => new(card.id, 1));
            // The number of raises goes round from 0 to 9: the first card gets none, the tenth
            // nine and the eleventh none again, so the levels are well mixed.
            for (var level = 0; level < index % 10; level++)
                talents.Raise(card.id);
            talents.AddCardUnlock();
            talents.Equip(card.id);
            game.Manager.Items.AddItem(card.brokenid, 10);
        }
        game.Click("talent_btn");
        game.Picture("full");

        Open(game, 21001);
        game.Picture("active");
        game.Press(Key.Escape);
        Open(game, CardRules.SpellCard);
        game.Check(!game.Sees("下一级"), "a card without figures announces none");
        game.Picture("spellcard");
        game.Click("skilltips_btn");
        game.Click("tippro_btn");
        // One step back from the first page must wrap round to page 11.
        game.Check(game.Sees("11/11"), "the page before the first is the last");
        game.Picture("spell");
    }

    /// <summary>
    /// Finds the card by its SkillId and not by its place. The collection has to be on screen,
    /// since First throws when no shown card fits.
    /// </summary>
    public static void Open(Playtest game, int card) =>
        game.Click(game.Shown<PlayerCardManager>().First(cell => cell.SkillId == card).sceneObject);
}
