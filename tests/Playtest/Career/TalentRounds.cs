namespace Halvex.Tests;

/// <summary>He opens every slot, draws with the tickets that he has, wears his best cards, gives them his pages, and trades those of lesser cards for rarer ones.</summary>
public sealed class TalentRounds : ICareerStep
{
    // From the plainest pages that are traded to the rarest.
    static readonly (int Pages, int Trade)[] Copies = [(30121, 1015), (30122, 1016), (30123, 1017)];

    static HalvexManager Game => HalvexManager.instance;
    static LeaderSkillManager Screen => Game.Menu.leaderSkillManager;
    static TalentStore Talents => Game.Collections.Talents;

    public string[] Doors => ["talent_btn"];

    public void Take(Playtest game)
    {
        game.Click("talent_btn");
        while (Talents.playercardunlocknum < TalentStore.playercardmax)
        {
            game.Click(Screen.SelectCards[Talents.playercardunlocknum].Select);
            game.Decide("confirm_btn");
            game.Run(0.35f);
        }
        Draw(game);

        var best = Best();
        Array.ForEach([.. Talents.playerequipcardlist.Except(best)], card => Work(game, card, "unload_btn"));
        Array.ForEach([.. best.Except(Talents.playerequipcardlist)], card => Work(game, card, "equip_btn"));

        // The rank of honour comes first.
        bool CanRise(int card) => Screen.Trainer.HasPiecesToRise(card) && Talents.NextLevel(card).price <= (Game.Role.viplevel == 0 ? 0 : Game.Role.diamond);
        while (best.Concat(Rarer(best)).OrderBy(LevelOf).FirstOrDefault(CanRise) is not 0 and var card)
            Work(game, card, "levelup_btn");
        game.Press(Key.Escape);

        foreach (var (pages, trade) in Copies)
        {
            if (!best.Exists(card => Talents.NextLevel(card).next != 0 && Game.gamedata.getArrowSkillCardInfo(card).brokenid == pages))
                game.Exchange(trade, "add_btnmax");
        }
    }

    static void Draw(Playtest game)
    {
        while (game.Held(ItemConfig.TalentTicket) >= 10)
        {
            game.Decide("lottery10_btn");
            game.Run(2.5f);
            while (Screen.drawResult.sceneObject.active)
                game.Press(Key.Escape);
        }
    }

    // He stays with what he has raised; among equals he trusts the rarer card.
    static List<int> Best()
    {
        var active = 0;
        return
        [
            .. Game.gamedata.getArrowSkillCardInfoList().Where(card => LevelOf(card.id) > 0)
                .OrderByDescending(card => (LevelOf(card.id), card.quality))
                .Where(card => !card.IsActive || ++active <= TalentStore.MostActive)
                .Take(TalentStore.playercardmax).Select(card => card.id),
        ];
    }

    // What is rarer than all that he wears will earn its place.
    static IEnumerable<int> Rarer(List<int> worn) => Game.gamedata.getArrowSkillCardInfoList()
        .Where(card => LevelOf(card.id) > 0 && card.quality > worn.Max(id => Game.gamedata.getArrowSkillCardInfo(id).quality)).Select(card => card.id);

    static int LevelOf(int card) => Talents.getPlayerArrowSkillCardInfo(card).level;

    static void Work(Playtest game, int card, string button)
    {
        game.Click(game.Shown<PlayerCardManager>().First(cell => cell.SkillId == card).sceneObject);
        game.Decide(button);
        game.Press(Key.Escape);
    }
}
