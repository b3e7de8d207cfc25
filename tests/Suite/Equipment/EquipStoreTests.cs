/*
 * Checks how the store creates, wears, lists, saves and removes pieces. Who wears what is recorded
 * twice, as the wearer's number on the piece and as an entry in the hero's list, and the tests
 * look at both sides. Tests of loading write the saved "playerequiplist" first and then restart up
 * to the title, where the store reads it. Pieces are told apart by their index, since several can
 * share a model.
 */
namespace Halvex.Tests;

public class EquipStoreTests : GearTest
{
    const int Cap = 50214, Knife = 50234;

    /// <summary>
    /// The third hero, so never the same as Companion, who is the second.
    /// </summary>
    int Other => Roster.GetPlayerUUIDList()[2];

    [Fact]
    public void A_new_piece_keeps_part_and_star_and_draws_its_model()
    {
        var first = Store.AddEquip(Knife);

        // Silver is no piece, so nothing is added and the latest index comes back again.
        Assert.Equal(first, Store.AddEquip(ItemConfig.silverid));
        Assert.True(Store.GetPlayerEquip(first) is { id: not Knife, part: 3, level: 1, star: 1, levelMax: 10, equipplayerid: 0 });
        Assert.Null(Store.GetPlayerEquipAItem(0));

        // With empty roll lists the model is no longer swapped, and the piece is the knife that
        // was asked for.
        game.Manager.mainCityManager.rollInfoManager.Init([], []);
        Assert.Equal(Knife, Store.GetPlayerEquip(Store.AddEquip(Knife)).id);
    }

    [Fact]
    public void A_start_melts_the_plain_free_pieces_and_completes_the_others()
    {
        var wearer = Companion;
        game.Saved.SetString("playerequiplist", $$"""
            {"euiqpindex":1001,"list":[{"equipindex":1001,"itemid":{{Sword}},"star":3,"equipplayerid":{{wearer}}},
            {"equipindex":1002,"itemid":{{Hoe}},"star":1},{"equipindex":1003,"itemid":{{Hoe}},"star":1},{"itemid":{{Hoe}}},
            {"equipindex":1004,"itemid":{{Sword}},"star":1},{"equipindex":1005,"itemid":{{Hoe}},"star":2},
            {"equipindex":1006,"itemid":{{Hoe}},"star":1,"exp":9},{"equipindex":1007,"itemid":{{Hoe}},"star":1,"enchantid":3},
            {"equipindex":1009,"itemid":{{Hoe}},"star":1,"equipplayerid":9999}]}
            """);
        game.Restart();
        game.EnterTitle();

        // Only 1002 and 1003 melt, for one iron each. The others are spared for their model, star,
        // experience, enchantment or recorded wearer, and the entry without an index yields
        // nothing.
        Assert.Equal(2, game.Manager.Items.GetPlayerItemCount(ItemConfig.ForgeMaterial));
        // The saved entry had neither a cap nor a skill; loading derives a cap of 30 from its 3
        // stars and fills in the skill.
        Assert.True(Store.GetPlayerEquip(1001) is { levelMax: 30, equipskillid: not 0 });
        Assert.Equal([1004, 1005, 1006, 1007, 1009], Free().Order());   // the wearer of the last one is gone
        // The saved counter says 1001 though entries run up to 1009. A new index must pass the
        // highest one in use, or two pieces would share it.
        Assert.True(Store.AddEquip(Knife) > 1009);
    }

    [Fact]
    public void A_piece_has_one_wearer_and_a_hero_one_piece_of_a_part()
    {
        var (sword, axe, cap) = (Store.AddEquip(Knife), Store.AddEquip(Knife), Store.AddEquip(Cap));
        Store.EquipUp(Cap, cap, Companion);
        Store.EquipUp(Knife, axe, Companion);
        Store.EquipUp(Knife, sword, Other);

        // This moves the sword from the other hero and pushes the axe out of the same hand.
        // Repeating it, or naming a hero who doesn't exist, must change nothing.
        Store.EquipUp(Knife, sword, Companion);
        Store.EquipUp(Knife, sword, Companion);
        Store.EquipUp(Knife, sword, 9999);

        Assert.Equal([sword, cap], Worn(Companion));
        Assert.Empty(Worn(Other));
        Assert.Equal([axe], Free());
    }

    [Fact]
    public void Taking_off_makes_a_piece_only_of_an_entry_that_the_store_lacks()
    {
        Store.EquipUnload(Knife, 4711, Companion);
        Assert.Empty(Free());

        // Goes past the store and leaves the hero with an entry that has no piece behind it. The
        // first unload turns it into a piece; the second finds no entry and must not make another.
        Roster.EquipUp(Knife, 0, Companion);
        Store.EquipUnload(Knife, 0, Companion);
        Store.EquipUnload(Knife, 0, Companion);
        Assert.Single(Free());
    }

    [Fact]
    public void A_piece_is_written_back_without_its_skill_and_an_unknown_one_is_added()
    {
        var piece = Store.GetPlayerEquipAItem(Store.AddEquip(Knife))!.GetPlayerEquipItemInfo();

        Store.UpdateEquipItemInfo(piece with { level = 7, skillid = 5 });
        // An unknown index isn't kept: the piece gets the next free one. Its star is taken over,
        // but its enchantment and wearer are dropped.
        Store.UpdateEquipItemInfo(piece with { equipindex = 5, enchantid = 3, equipplayerid = Companion, star = 4 });
        Assert.True(Store.GetPlayerEquip(piece.equipindex) is { level: 7, equipskillid: 0 });
        Assert.True(Store.GetPlayerEquip(piece.equipindex + 1) is { star: 4, enchantid: 0, equipplayerid: 0 });

        var copy = new EquipTemplate(Store.GetPlayerEquip(piece.equipindex) with { equipskillid = 5 });
        // Unlike the update above, this one does carry the skill over.
        Store.UpdateEquipAItemInfo(copy);
        Assert.Equal(5, Store.GetPlayerEquip(piece.equipindex).equipskillid);
        Assert.Equal([true, false], [Store.UseEquipItem(piece.equipindex), Store.UseEquipItem(piece.equipindex)]);
    }

    [Fact]
    public void Lists_put_the_finest_first_and_the_worn_before_the_free()
    {
        // Adds nothing and only returns the latest index, from which the later pieces are counted.
        var last = Store.AddEquip(0);
        // Each entry makes one piece whatever its amount, so the 9 doesn't shift the numbers: axe
        // 1, swords 2 to 4, cap 5. Silver makes none.
        Store.AddEquip([new(Axe, 1), new(Sword, 9), new(Sword, 1), new(Sword, 1), new(Cap, 1), new(ItemConfig.silverid, 1)]);
        Store.Change(last + 4, piece => piece with { star = 2 });
        Store.EquipUp(Sword, last + 3, Companion);
        game.Give("20115x2 20111x1");

        Assert.Equal([4, 3, 2, 1], Uids(Store.ChoiceEquipList(EquipPartType.Weapon, true)).Select(uid => uid - last));
        Assert.Equal([4, 2, 1, 5], Free().Select(uid => uid - last));
        Assert.Equal([Sword, 20115], Store.ChoiceWeaponBrokenList(Sword, last + 2, 4).Select(item => item.GetItemID()));
        // The unknown index 7 is skipped without failing the call.
        Assert.Equal([last + 5], Uids(Store.GetEquipList([7, last + 5])));
        Assert.Equal([true, false], [Store.CheckHasEquip(Axe), Store.CheckHasEquip(Knife)]);
    }

    [Fact]
    public void A_hero_is_offered_what_is_free_and_then_what_others_wear_the_best_first()
    {
        var (own, theirs) = (game.GivePiece(Axe), game.GivePiece(Sword, piece => piece with { star = 10, level = 100 }));
        Store.EquipUp(Axe, own, Companion);
        Store.EquipUp(Sword, theirs, Other);
        var (hoes, sword) = (new[] { game.GivePiece(Hoe), game.GivePiece(Hoe), game.GivePiece(Hoe) }, game.GivePiece(Sword));
        game.GivePiece(51001);

        var offers = new Wardrobe(game.Manager.Holdings, Companion).OffersFor(EquipPartType.Weapon);

        // Equal hoes are stacked under the index of the first. The piece worn by another hero
        // comes last although it is the strongest, and neither the hero's own axe nor the piece of
        // another part is offered.
        Assert.Equal([(sword, 1, true), (hoes[0], 3, false), (theirs, 1, true)], offers.Select(offer => (offer.Piece.equipindex, offer.Count, offer.IsBetter)));
        Assert.Equal("攻击:449", new PieceDescription(Tables, offers[2].Piece).MainLine);
    }

    [Fact]
    public void A_damaged_document_is_set_aside()
    {
        game.Saved.SetString("playerequiplist", "{");
        game.Restart();
        game.EnterTitle();

        // The unreadable text must survive under another key, while the store starts afresh from
        // 1001.
        Assert.Contains(game.Saved.All, saved => saved.Key != "playerequiplist" && saved.Value is "{");
        Assert.Equal(1001, Store.AddEquip(Knife));
    }

    [Fact]
    public void Wearing_reports_fine_pieces_and_sets_to_the_activities()
    {
        var goals = game.Manager.Menu.activityManager.Goals;
        var activities = Tables.getLimitActivityInfoList();
        foreach (var model in new[] { Sword, 51010, 52011, 54010, 55010 })
            Store.EquipUp(model, game.GivePiece(model, piece => piece with { star = 10, enchantid = 3 }), Companion);
        Roster.UpdatePlayerEnchantActivity();

        Assert.All([ActivityFinishType.EquipUp, ActivityFinishType.EnchantPart],
            kind => Assert.Contains(activities, row => row.finishtype == (int)kind && goals.IsClaimable(row)));

        // What has been reached is not lost with the pieces.
        var progress = activities.ConvertAll(row => goals[row.idx].finishcount);
        // ConvertAll makes a separate list of indexes, so removing pieces doesn't disturb the list
        // being walked.
        Store.RemoveEquipList(Store.GetEquipList().ConvertAll(piece => piece.equipindex));
        Store.EquipAcitivtyUpdate();
        Roster.UpdatePlayerEnchantActivity();
        Assert.Equal(progress, activities.Select(row => goals[row.idx].finishcount));
    }

    int[] Free() => Uids(Store.ChoiceEquipList(EquipPartType.All, false));

    int[] Worn(int uuid) => [.. Roster.GetPlayerInfo(uuid).equiplist.Select(entry => entry.equipidx)];

    /// <summary>
    /// The cast throws if a list holds anything but pieces, so it also checks what the store
    /// returns.
    /// </summary>
    static int[] Uids(List<AItem> pieces) => [.. pieces.Cast<EquipTemplate>().Select(piece => piece.GetEquipIdx())];
}
