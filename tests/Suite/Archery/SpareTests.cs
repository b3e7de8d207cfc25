/*
 * Calls battle, display and sprite code directly with inputs of its own, such as a sword number of
 * -1 or an empty skin, and checks the outcome. The base class opens the game, and Unarmed gives
 * most tests a disarmed fight to act on. The sheet test needs no fight and builds its image from a
 * line of XML.
 */
using System.Xml.Linq;

namespace Halvex.Tests;

/// <summary>What the archery battle can do, though no card or document of ours asks for it.</summary>
public class SpareTests : SkirmishTest
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(100, 2)]
    public void The_close_strike_hits_so_many_of_the_near_with_the_luck_of_a_chain(int chance, int hit)
    {
        var fight = Unarmed();
        // The first dummy stands at 400, out of reach; the other three at 150 outnumber the count
        // of 2, so that limit shows too.
        ArrowEnemyPrefabManager[] dummies = [fight.Dummy(400, 0), fight.Dummy(150, 0), fight.Dummy(-150, 0), fight.Dummy(0, 150)];
        var chain = game.Manager.gamedata.arrowbuffinfolist.Rows.First(row => row.bufftype1 == (int)ArrowSkillBuffType.Max2ReflectChange);
        Run.Values.passiveValueInfos.Add(chain.id, level: 1, value: chance);
        Run.Values.UpdateArrowPassiveSkillBuff();

        Run.ReflectEnemy(count: 2, damagevalue: 50);

        Assert.Equal((0, hit), (Lost(dummies[0]), dummies.Count(dummy => Lost(dummy) > 0)));
        Assert.All(dummies, dummy => Assert.True(dummy.IsFrozen));      // and frees nobody
    }

    [Fact]
    public void A_sword_without_a_number_looks_like_any_of_the_plain_ones()
    {
        Unarmed().Dummy(200, 0);
        Run.CardSkillSwordAllOutEnemy(100, count: 1, swordid: -1);
        Run.CardSkillSwordAllEnemy(0, count: 0, swordid: -1);
        // The last two characters of a picture's name are its number, and -1 must have ended up at
        // one of 0 to 5.
        foreach (var picture in new[] { Run.listarrow.All[0].Icon.blade.sprite, Run.listskilljian.All[0].Icon.sprite })
            Assert.InRange(int.Parse(picture!.name[^2..]), 0, 5);
    }

    [Fact]
    public void The_display_shows_drawn_cards_a_card_in_a_spells_place_and_the_gold()
    {
        Unarmed();
        var (display, paper) = (Run.arrowUIManager, Documents.Create(XElement.Parse("<Text/>"), World.Root));
        display.ArrowRoulettSkillPrefabs = [Documents.Create<PlayerCardManager>("PlayerCardInfo", paper)];
        (display.arrowStoneUIManager.GoldValue, game.Manager.Role.gold) = (paper.Get<Text>(), 12_345);

        display.RefreshLotterySkill();
        var card = game.Manager.gamedata.getArrowSkillCardInfo(display.ArrowRoulettSkillPrefabs[0].SkillId);
        display.ArrowSpellPrefabs[0].UpdateArrowCardUI(card.id);
        display.arrowStoneUIManager.UpdateGoldValue();
        display.RemoveSkill(card.id);

        // An id of 0 would mean that no card was drawn, and the names compared below would then
        // prove nothing.
        Assert.NotEqual(0, card.id);
        Assert.Equal((card.name, "12.3K"), (display.ArrowSpellPrefabs[0].NameText!.text, paper.Get<Text>().text));
        Assert.Contains($"RemoveSkill{card.name} 0", game.Logged);
    }

    [Fact]
    public void A_sheet_plays_from_the_top_left_and_a_bow_flickers()
    {
        var sheet = SpriteBank.At("paper")!;
        var it = Documents.Create(XElement.Parse("""<Image image="paper" script="SkillFXManager BowMove" XlineNum="2" YlineNum="2"/>"""), World.Root);
        var (image, bow) = (it.Get<Image>(), it.Get<BowMove>());
        Assert.Equal((sheet.size, sheet.Pixels.Min, true), (it.size, image.sprite!.Pixels.Min, bow.change));

        // Of the 2 by 2 frames the last, at the bottom right, shows at 0.4 seconds; by 0.5 the
        // sheet has started over and the bow has flipped.
        game.Run(0.4f);
        Assert.Equal((sheet.Pixels.Max, true), (image.sprite.Pixels.Max, bow.change));
        game.Run(0.1f);
        Assert.Equal((sheet.Pixels.Min, false), (image.sprite.Pixels.Min, bow.change));
    }

    [Fact]
    public void An_enemy_without_a_skin_stands_in_the_frames_of_a_soldier()
    {
        var look = Unarmed().Dummy(200, 0).look;
        look.Enter(skin: 0, "", size: 1);
        Assert.StartsWith("idle_1_", look.Enemyicon.Sprite!.name);
    }
}
