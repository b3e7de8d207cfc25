/*
 * Visits the roster, the hero panel and its pages, the choice of a team and the tree of
 * professions, with pictures and checks on the way. Each moment prepares the player's holdings or
 * the leader before it opens the panel, so that the page shows the finished state. OpenVeteran
 * does this for Veteran with very high figures. Where no button leads to a state, a moment calls
 * the page's own methods and then goes on by clicks.
 */
namespace Halvex.Tests;

/// <summary>The roster, the hero panel with its pages, and the choice of a team.</summary>
public static class HeroMoments
{
    const int GuanYu = 4, HuangZhong = 6;

    [Moment]
    public static void FirstVisit(Playtest game)
    {
        game.EnterMenu();
        game.Manager.Role.level = 12;
        game.Receive("30003x7 30004x12 30005x20 40149x26");
        game.Click("hero_btn");
        game.Picture("roster");
        game.Click("wei_btn");
        // Nobody in the roster passes this filter, so the page must show its text for an empty
        // list.
        game.Check(game.Sees("这里还没有武将"), "an empty filter says so");
        game.Click("all_btn");
        game.Click("hero_149");
        game.Picture("panel");

        game.Click("expadd_btn");
        game.Click("levelupmax_btn");
        game.Picture("books", settle: 1);
        game.Press(Key.Escape);
        game.Click("broken_btn");
        game.Film("star", seconds: 3);
        game.Picture("breakthrough", settle: 7);
        game.Click("professclose_btn");

        game.Click("weapon_slot");
        game.Picture("piece");
        game.Click("equipdown_btn");
        // The same slot leads elsewhere now: with a piece in it the click showed the piece, and
        // once that is taken off it opens the picker.
        game.Click("weapon_slot");
        game.Picture("picker");
        game.Press(Key.Escape);
        // Twenty-three pieces of one kind go into the bag, so that the picker has a long list to
        // show.
        game.Manager.Collections.Equipment.AddEquip([.. Enumerable.Repeat(new PlayerItemInfo(53012, 1), 23)]);
        game.Click("weapon_slot");
        game.Picture("plenty");
        game.Click(game.Shown<EnchantPrefabInfo>().First().Select);
        game.Picture("free");
        game.Click("equip_btn");
        game.Click("profess_btn");
        game.Picture("profession");
        game.Click("practised_btn");
        game.Picture("mastery");
    }

    [Moment]
    public static void Veteran(Playtest game)
    {
        OpenVeteran(game);
        game.Picture("panel");
        // Pairs a button with the name of its picture. Escape closes what the button has opened,
        // so each pass starts from the panel again.
        foreach (var (button, picture) in new[] { ("detail_btn", "details"), ("protype_btn", "orders"), ("armor_slot", "forged") })
        {
            game.Click(button);
            game.Picture(picture);
            game.Press(Key.Escape);
        }
        // One word serves twice, as the start of the button's name and as the name of the picture.
        foreach (var tab in new[] { "talent", "profess", "reborn", "exclusive" })
        {
            game.Click($"{tab}_btn");
            game.Picture(tab);
        }
        game.Click("levelup_btn");
        game.Picture("weapon");

        game.PointAt(game.HeroPanel.heroInfoManager.presss);
        // Pressed and held over the picture, as a click would let go of the ribbon before the
        // description could be taken.
        World.Input.Press();
        game.Picture("kind");
        World.Input.Release();
        game.Check(!game.Sees("攻击型"), "the description shows only while the ribbon is held");
    }

    [Moment]
    public static void Rebirth(Playtest game)
    {
        game.EnterMenu();
        // The leader is reborn twice before the panel opens, so the coming rebirth is his third
        // and his name must end in +3.
        game.ShapeLeader(hero => hero with { star = 13, quality = 5, reborn = 2 });
        game.OpenLeader();
        game.Picture("old");
        // More than one widget bears this name, and nth tells which of them is meant.
        game.Click("reborn_btn", nth: 1);
        game.Picture("asked");
        game.Click("confirm_btn");
        game.Film("wheel", seconds: 3);
        game.Picture("reborn");
        game.Press(Key.Enter);
        game.Check(game.Sees("主公+3") && game.CanClick("broken_btn"), "one key leads back to his page");
        game.Picture("young", settle: 1);
    }

    [Moment]
    public static void Wardrobe(Playtest game)
    {
        game.EnterMenu();
        game.Receive("96298x1 96299x1");
        game.OpenLeader();
        game.Click("skin_btn");
        game.Picture("looks");
        game.Click(game.Shown<HeroSkinPrefab>().Last().sceneObject);
        game.Picture("preview", settle: 1.5f);
        // The preview has to play before the look can be worn, so the moment waits for the button,
        // for four seconds at most.
        game.RunUntil(() => game.CanClick("wear"), seconds: 4);
        game.Click(game.Shown<HeroSkinPrefab>().ElementAt(2).selectbtn);
        game.Press(Key.Escape);
        game.Picture("costume", settle: 1);
        game.Click("skin_btn");
        game.Click("wear");
        game.Press(Key.Escape);
        game.Picture("uniform", settle: 1);
    }

    [Moment]
    public static void Bonds(Playtest game)
    {
        game.EnterMenu();
        game.Receive($"{HuangZhong}x1 19x1");
        game.OpenLeader();
        game.Click("linkinfo_btn");
        game.Picture("choice");
        game.Click("desc_1");
        game.Picture("tiers");
        game.Press(Key.Escape);
        game.Click("select_btn_1");
        game.Check(game.Sees("老将传弓 初识"), "the link line names the chosen friend");

        // Fills the panel directly for a companion, whose page is not reached by clicks in this
        // moment.
        game.HeroPanel.linkPanel.UpdateLinkUI(GuanYu, quality: 5);
        game.Picture("companion");
    }

    /// <summary>The panel is written for any hero, though the roster lists only the leader.</summary>
    [Moment]
    public static void Companion(Playtest game)
    {
        const int SunShangxiang = 52;
        game.EnterMenu();
        game.Shape(SunShangxiang, hero => hero with { useskin = game.Manager.gamedata.getPlayerBaseInfo(SunShangxiang).skin, star = 13 });
        game.OpenLeader();
        var roster = game.Manager.Menu.heroManager.heroSelectPlayer;
        // The type is set before the update, because the list that the arrows step through is made
        // from it and must hold the companion too.
        roster.planeType = HeroSelectPlayer.PlaneType.ClimbTower;
        roster.UpdatePlayerinfo();
        game.Click("info_btn");

        game.Click("hero_pre");
        game.Click("hero_next");
        game.Check(roster.HeroSelectId == game.Leader.uuid, "one step back and one on is the leader again");
        // Steps on by uuid, as her place in the list is not fixed. She has to be in the list for
        // the loop to end.
        while (roster.HeroSelectId != game.HeroOf(SunShangxiang).uuid)
            game.Click("hero_next");
        game.Picture("panel");
        game.Click("exclusive_btn");
        game.Picture("weapon");
    }

    [Moment]
    public static void Soldiers(Playtest game)
    {
        game.EnterMenu();
        game.OpenLeader();
        var page = game.HeroPanel.heroSoldierManager;
        // Eleven calls: the ids 40003 to 40011, then 0 and a second 40003, so an empty id and a
        // repeated one are tried as well. The check at the end counts on one card being left for
        // the second page.
        foreach (var id in Enumerable.Range(40003, 9).Concat([0, 40003]))
            page.AddProfessionSoldierInfo(id);
        page.soldierunlocklist.AddRange([40003, 40004, 40006]);
        page.Show();
        game.Click("soldier_2");
        game.Picture("page");
        game.Click("change_btn");
        game.Click("next_btn");
        // The second soldier was chosen on the first page, and turning the page must not lose him.
        game.Check(page.selectsoldierid == 40004 && game.Shown<HeroSoldierCardManager>().Count() == 1, "the choice holds on the second page");
    }

    [Moment]
    public static void Team(Playtest game)
    {
        game.EnterMenu();
        game.Manager.CheckPlayerCount(restart: false);
        game.Picture("nobody");

        var choice = game.Manager.selectplayermanager;
        // Every hero of the album joins, so that there are plenty of cards to choose from.
        game.Manager.gamedata.getPictureScrollList().ForEach(row => game.Manager.playermanager.AddPlayerInfo(row.heroid));
        choice.playermax = 7;
        choice.Show();
        // Six of the seven places are filled. The shown cards are read anew on each pass, and the
        // index into them runs 0, 2, 4 and so on to 10.
        for (var place = 0; place < 6; place++)
            game.Click(game.Shown<PlayerCardManager>().ElementAt(2 * place).sceneObject);
        game.Picture("army");
    }

    [Moment]
    public static void Tree(Playtest game)
    {
        game.EnterTitle();
        game.Click("open");
        game.Picture("root");
        // The order is a way down the tree: a click unfolds a profession, and only then can the
        // next one be clicked.
        foreach (var profession in new[] { 1, 2, 7, 16 })
            game.Click($"pro_{profession}");
        game.Picture("soldiers");
        var node = game.Shown<ProfessionIntroducePrefab>().First(it => it.Tip.active);
        game.Click(node.Tip);
        game.Check(game.Sees(node.Profession.proadvantage), "the question mark tells what the rank is good at");
        game.Press(Key.Escape);
        game.Click("btn_change");
        // 44 and 43 are both reached from 41, so the last click swaps one open branch for the
        // other. That is why 50 must be gone and 49 be there.
        foreach (var profession in new[] { 40, 41, 44, 43 })
            game.Click($"pro_{profession}");
        game.Check(!game.CanClick("pro_50") && game.CanClick("pro_49"), "another branch folds the old one away");
        game.Picture("scholars");
        game.Press(Key.Escape);
        game.Check(game.CanClick("Start"), "closing returns to the title");
    }

    // The largest figures that the panel has to hold.
    static void OpenVeteran(Playtest game)
    {
        game.EnterMenu();
        game.Manager.Role.level = 120;
        game.Receive("96300x1 96301x1 6x1 19x1 63x1 30111x1234 30112x4 10007x2 40149x12345 30130x3");
        game.ShapeLeader(hero => hero with
        {
            heroexp = 425_000,
            level = 120,
            star = 12,
            quality = 5,
            reborn = 3,
            ProfessionID = 14,
            useskin = 96300,
            exclusiveweaponid = 14910,
            exclusiveweaponmaxlevel = 100,
            exclusiveweaponlv = 100,
            exclusivebroken = 1,
        });
        // The gear must be on before the loop, which goes through the pieces the leader wears.
        new StarterGear(game.Manager.Holdings).Dress(game.Leader.uuid);
        foreach (var (index, entry) in game.Leader.equiplist.Index())
        {
            // Each piece is a step weaker than the one before. The first gets 10 stars, level 100
            // and enchantid 1; the fifth, with index 4, gets 6 stars, level 60 and, by whole
            // division, enchantid 2.
            game.Manager.Collections.Equipment.Change(entry.equipidx, piece =>
                piece with { star = 10 - index, level = 100 - 10 * index, enchantid = 1 + index / 4, enchanttype1 = 8, enchantvalue1 = 12 });
        }
        game.OpenLeader();
    }
}
