/*
 * Checks how equipment and goods are listed, described, worn and grouped. The moments stock the
 * game first, with Give for goods written as id x count and GivePiece for single pieces of
 * equipment, and then open the panels by clicks and take pictures. Catalogue needs no stock, since
 * it walks through the models themselves. Panels are closed with Escape between steps, because the
 * next click is meant for the screen beneath.
 */
namespace Halvex.Tests;

/// <summary>The bag and the catalogue.</summary>
public static class BagMoments
{
    [Moment]
    public static void Items(Playtest game)
    {
        game.EnterMenu();
        // The list must hold 20126, 20120 and 40005, which are chosen below. The counts run from 1
        // to 1234567, so short and long numbers are both drawn.
        game.Give("20101x2 20104x1 20126x38 20118x5 20120x1 20127x3 20029x900 20090x1234567 31092x75 31091x22 30003x59 30014x6 20111x4 40004x20 40005x3");
        game.Click("bag_btn");
        game.ChooseInBag(20126);
        game.Picture("list");
        game.Click("use_btn");
        game.Click("add_btn10");
        game.Picture("amount");
        game.Click("buyconfirm_btn");
        game.Picture("opened");
        game.Press(Key.Escape);

        game.ChooseInBag(20120);
        game.Click("use_btn");
        game.Picture("selection");
        game.TapCell(30070);
        game.Picture("chosen");
        game.Click("enchantconfirm_btn");
        game.Picture("taken");
        // The same id is tapped twice in this moment: before confirming it picks the reward, and
        // here it opens the description of what was taken. That is why two Escapes follow, one for
        // the description and one for the panel under it.
        game.TapCell(30070);
        game.Check(game.Sees(game.Manager.gamedata.getItemInfo(30070).desc), "a tap tells what he has taken");
        game.Press(Key.Escape);
        game.Press(Key.Escape);

        game.Click("broke_btn");
        game.Picture("fragments");
        game.ChooseInBag(40005);
        game.Picture("roads");
    }

    [Moment]
    public static void Pieces(Playtest game)
    {
        game.EnterMenu();
        game.Click("equip_btn");
        game.Picture("none");
        game.Press(Key.Escape);

        var heroes = game.Manager.playermanager.GetPlayerUUIDList();
        for (var model = 1; model <= 12; model++)
        {
            // Models 1 to 3 get one star, and from there each model gets one more, up to ten for
            // model 12. Level and its limit are ten times the stars.
            var star = Math.Max(1, model - 2);
            var piece = game.GivePiece(53000 + model, piece => piece with { star = star, level = star * 10, levelmax = star * 10 });
            game.Manager.Collections.Equipment.Change(piece, it => it with { enchanttype1 = 2, enchantvalue1 = 60, enchanttype2 = 12, enchantvalue2 = 10 });
            // Every third piece is worn: models 3, 6, 9 and 12 go to heroes 0 to 3, so the player
            // needs at least four heroes. The other eight stay free.
            if (model % 3 == 0)
                game.Manager.Collections.Equipment.EquipUp(53000 + model, piece, heroes[model / 3 - 1]);
        }
        game.Click("equip_btn");
        game.Picture("worn");
        // Relies on the list placing a free piece last, after the worn ones.
        game.Click(game.Shown<EquipEffectManager>().Last().sceneObject);
        game.Check(game.Sees(PieceDescription.MeltingNotice), "a plain free piece says that it will melt");
        game.Picture("free");

        // The melting happens when the game starts, so only a restart brings the notice.
        game.Restart();
        game.EnterMenu();
        game.Check(game.Sees("熔得百炼铁"), "the menu tells what the start has melted");
        game.Picture("melted");
    }

    [Moment]
    public static void Wardrobe(Playtest game)
    {
        game.EnterMenu();
        var (store, heroes) = (game.Manager.Collections.Equipment, game.Manager.playermanager.GetPlayerUUIDList());
        // Each entry holds a model, its stars and the index of its wearer, so 53011 has ten stars
        // and level 100 on the second hero.
        foreach (var (model, star, hero) in new[] { (53009, 3, 0), (53011, 10, 1), (53010, 6, 2) })
            store.EquipUp(model, game.GivePiece(model, piece => piece with { star = star, level = star * 10, levelmax = star * 10 }), heroes[hero]);
        // Twenty-four identical pieces must become one heap marked ×24, while the six other models
        // stay apart from it.
        foreach (var model in Enumerable.Repeat(53002, 24).Concat([53001, 53003, 53005, 53008, 53010, 53012]))
            game.GivePiece(model);
        game.GivePiece(53006, piece => piece with { star = 4, level = 40, levelmax = 40 });
        game.OpenLeader();
        // Single fails unless exactly one weapon slot is on show, so no other hero's slots may be
        // visible.
        game.Click(game.Shown<HeroEquipPrefab>().Single(slot => slot.equipPartType == EquipPartType.Weapon).sceneObject);
        game.Picture("worn");
        game.Click("equipchange_btn");
        game.Check(game.Sees("×24"), "equal pieces lie in one heap");
        game.Picture("offers");
        // Nineteen pieces of one model, all at different levels, do not heap together and so
        // lengthen the list. The offers are closed and opened again below to take them in.
        for (var level = 2; level <= 20; level++)
            game.GivePiece(53003, piece => piece with { level = level });
        game.Press(Key.Escape);
        game.Click(game.Shown<HeroEquipPrefab>().Single(slot => slot.equipPartType == EquipPartType.Weapon).sceneObject);
        game.Click("equipchange_btn");
        game.Picture("full");
        game.Click("next_btn");
        game.Click(game.Shown<OfferMarks>().Last(mark => mark.head.active).sceneObject.parent!);
        game.Picture("theirs");
        // One Escape for each layer opened above, back to where the drawer can be reached.
        game.Press(Key.Escape, Key.Escape, Key.Escape);

        game.EnterByDrawer("city_btn");
        game.Click("warehouse_btn");
        game.TapHero(game.Leader.uuid);
        game.Picture("warehouse");
    }

    [Moment]
    public static void Catalogue(Playtest game)
    {
        game.EnterMenu();
        game.EnterByDrawer("dictionary_btn");
        game.Check(game.Sees("七星宝刀") && game.Sees("老锄头"), "the cards show their models");
        game.Picture("weapons");

        var catalogue = game.Manager.Menu.dictionaryManager;
        foreach (var part in catalogue.parts.Leaves)
        {
            game.Click(part.sceneObject);
            // The card list is read after the part is clicked, so it holds that part's cards.
            foreach (var card in catalogue.equipEffectManagerList)
            {
                game.Click(card.sceneObject);
                game.Check(!Flaws.OnScreen().Any(), $"all that is said of {card.equipname.text} fits");
            }
        }
        game.BackToMenu();
        game.EnterByDrawer("dictionary_btn");
        // The index counts from 0, so 4 is the fifth part. The loop above clicked it last, and the
        // catalogue must remember it after being closed.
        game.Check(catalogue.parts.Index == 4 && game.Sees("和氏璧"), "the catalogue opens on the last part, and marks it");
        game.Picture("jewels");
    }
}
