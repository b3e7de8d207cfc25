/*
 * Puts widgets of one kind after another on a sheet of paper and takes one picture of them
 * together. Sheet enters the title screen, lays a grid over it and, in its generic form, gives
 * back a function; each call of that function creates one more widget in the grid. With runs
 * several steps on the same widget, in their order. The game's own tables supply the data, and
 * where a look depends on what the player owns, the roster or bag is filled before the widget is
 * updated.
 */
using System.Xml.Linq;

namespace Halvex.Tests;

/// <summary>Cells and cards of every kind, side by side on a sheet of paper.</summary>
static class CellMoments
{
    const int LiuBei = 3, GuanYu = 4, ZhangFei = 5, SwordRain = 21001, Helmet = 50214;

    [Moment]
    public static void Cells(Playtest game)
    {
        // Each call of next makes a new cell, so calls that belong to one cell have to go through
        // With.
        var next = Sheet<EnchantPrefabInfo>(game, "enchantprefab", columns: 5, "120 140");
        var tables = game.Manager.gamedata;
        var (hero, helmet) = (tables.getPlayerBaseInfo(GuanYu), tables.getEquipItemInfo(Helmet));

        next().UpdateUI(0, 0);
        next().ShowAddTip();
        next().UpdateUI(ItemConfig.goldid, 123_456);
        next().UpdateUI(ItemConfig.jwewlid, 5, 10, false);
        next().UpdateUI(ItemConfig.CloudSave, 9999, 9999, false);
        // One id for each sort of thing, all with the count 12, to show that the cell finds icon
        // and name from the id alone.
        foreach (var id in new[] { GuanYu, hero.brokenid, hero.skin, hero.skin + 1, Helmet, 30016, 30001, ItemConfig.silverid, 1, 30010 })
            With(next(), cell => cell.UpdateUI(id, 12), cell => cell.ShowName());
        // Steps through the cards by five: 21001 at level 1, 21006 at level 3, up to 21021 at
        // level 10.
        foreach (var (index, level) in new[] { 1, 3, 5, 6, 10 }.Index())
            next().UpdateArrowSKillUI(new(SwordRain + 5 * index, level));
        // The star sets the rest: 1, 5 and 10 stars give the levels 10, 50 and 100 and the wearers
        // 0, 4 and 9, so the first piece has wearer 0 and the others do not.
        foreach (var star in new[] { 1, 5, 10 })
            next().UpdateEquipUI(new EquipTemplate(helmet with { star = star, level = 10 * star, equipplayerid = star - 1 }));
        With(next(), cell => cell.UpdateHeadUI(ZhangFei, false), cell => cell.ShowSelect(true));
        With(next(), cell => cell.UpdateSkillUI(tables.skilllist.Keys.First()), cell => cell.ShowTip());
        next().UpdateTalentUI(tables.rouletetalentlist.Keys.First());
        next().UpdateRouletteEquipUI(tables.rouleteequiplist.Keys.First());
        game.Picture("all");
    }

    [Moment]
    public static void Cards(Playtest game)
    {
        var next = Sheet<PlayerCardManager>(game, "PlayerCardInfo", columns: 4, "150 200");
        // The longest names come first, as they are the ones that may not fit on a card.
        var heroes = game.Manager.gamedata.playerbaselist.Rows.OrderByDescending(row => row.name.Length).ToList();

        foreach (var (index, star) in new[] { 1, 3, 5, 7, 8, 9, 11, 13 }.Index())
        {
            // Takes every seventh hero, from 0 to 49, so the table must have at least fifty rows.
            var row = heroes[index * 7];
            // Whole division gives two cards to each quality: 2, 2, 3, 3 and so on to 5, 5.
            var hero = new HalvexStruct.PlayerInfo { InfoId = row.id, ProfessionID = row.basicpro, quality = 2 + index / 2, fightvalue = 123456 };
            // Level is nine times the star, 9 to 117, and only the cards with 11 and 13 stars
            // count as reborn once.
            hero = hero with { star = star, level = star * 9, reborn = star / 11 };
            With(next(), card => card.UpdateUI(hero), card => card.UpdatePlayerFight(star == 7));
        }
        foreach (var (index, level) in new[] { 0, 1, 4, 6, 10 }.Index())
            next().UpdateArrowSkillCardInfoUI(new(SwordRain + 6 * index, level));
        With(next(), card => card.UpdateArrowSkillCardInfoUI(SwordRain, 1, 0), card => card.ShowNewTips());
        // The last row has the shortest name, the other end of the sorting.
        With(next(), card => card.UpdateBaseUI(heroes[^1]), card => card.UpdatePlayerSelect(true), card => card.Tips.active = true);
        next().UpdateArrowSkillCardInfoUI(default);
        game.Picture("all", settle: 1);
    }

    [Moment]
    public static void Showcases(Playtest game)
    {
        var next = Sheet<EquipEffectManager>(game, "EquipEffectManager", columns: 3, "206 300");
        var tables = game.Manager.gamedata;
        game.Manager.playermanager.AddPlayerInfo(ZhangFei);
        // The uuid exists only once the hero is in the roster, so he is added first. The piece
        // below needs it to name its wearer.
        var wearer = game.Manager.playermanager.getPlayerInfoForHeroID(ZhangFei).uuid;

        // Only one of the two heroes shown here is in the roster, so the owned and the missing one
        // can be compared.
        foreach (var id in new[] { ItemConfig.jwewlid, GuanYu, ZhangFei, tables.getPlayerBaseInfo(GuanYu).brokenid })
            next().UpdateUIInfo(tables.getAItemInfo(id), false);
        With(next(), card => card.UpdateUIInfo(tables.getAItemInfo(Helmet), false), card => card.UpdateEquipType());
        next().UpdateUIInfo(new EquipTemplate(tables.getEquipItemInfo(Helmet) with { star = 8, level = 80, equipplayerid = wearer }), false);
        With(next(), card => card.UpdateArrowSKillUI(SwordRain, 1), card => card.RecruitResult());
        With(next(), card => card.UpdateArrowSKillUI(SwordRain, 10), card => card.RecruitResult(), card => card.OpenRecruit());
        With(next(), card => card.UpdateUIInfo(tables.getAItemInfo(Helmet), false), card => card.ShowMask(false));
        game.Picture("all", settle: 1.4f);
    }

    [Moment]
    public static void Album(Playtest game)
    {
        var next = Sheet<PictureScrollPrefabManager>(game, "PictureScrollPrefab", columns: 3, "196 328");
        var (tables, roster) = (game.Manager.gamedata, game.Manager.playermanager);
        roster.AddPlayerInfo(GuanYu);
        roster.AddPlayerInfo(ZhangFei);
        // Half of the fragments that the table names for the first step, so that this hero, who is
        // not in the roster, shows a bar on its way.
        game.Manager.Items.AddItem(tables.getPlayerBaseInfo(LiuBei).brokenid, tables.getBrokenStarInfo(1).quality5 / 2);

        // Pairs of hero and star: two heroes who have not joined, one with some fragments and one
        // without, and then two who have, with few and many stars.
        foreach (var (hero, star) in new[] { (LiuBei, 0), (22, 0), (ZhangFei, 0), (ZhangFei, 1), (GuanYu, 4), (GuanYu, 11) })
            next().UpdateUI(new() { heroid = hero, star = star });
        game.Picture("all");
    }

    [Moment]
    public static void Rows(Playtest game)
    {
        var sheet = Sheet(game, columns: 1, "600 190");
        // The rows are of different kinds, so the widget type and its document are given at each
        // call, while the sheet stays the same.
        T Next<T>(string document) where T : Component => Documents.Create<T>(document, sheet);
        game.Manager.playermanager.AddPlayerInfo(GuanYu);
        // Keeps the first piece of each quality, so the row shows every quality once.
        var pieces = game.Manager.gamedata.equiplist.Rows.DistinctBy(row => row.quality)
            .Select(row => new HalvexStruct.PlayerEquipInfo { equipid = row.id });
        // The with expression makes a copy, so the hero in the roster keeps his own experience and
        // gear.
        var hero = game.Manager.playermanager.getPlayerInfoForHeroID(GuanYu) with { proexp = 123456, equiplist = [.. pieces] };

        Next<PlayerEquipPrefabManager>("PlayerEquipPrefab").UpdateUI(hero);
        With(Next<PlayerSelectPrefab>("PlayerSelectPrefab"), cell => cell.UpdateUI(hero), cell => cell.Select());
        Next<ValueChangePrefabManager>("ValueChangePrefab").UpdateWeaponUI(1250, 1375, 3, pre: true);
        Next<BuyItemPrefab>("BuyItemPrefab").UpdateUI(new() { name = "一箱金币", pricetype = 2, price = 100, itemcount1 = 1000 });
        game.Picture("all");
    }

    /// <summary>Lays an empty sheet over the game.</summary>
    static SceneObject Sheet(Playtest game, int columns, string cell)
    {
        // The title screen comes first, as the sheet is laid over what is open at that time.
        game.EnterTitle();
        var document = XElement.Parse($"""<Panel image="paper" mode="tile" blocks="true"><Grid columns="{columns}" cell="{cell}"/></Panel>""");
        // The first child is the Grid inside the Panel; widgets have to go there to be set out in
        // columns.
        return Documents.Create(document, World.Root).Children[0];
    }

    /// <summary>The same, and gives the way to put another widget on it.</summary>
    static Func<T> Sheet<T>(Playtest game, string document, int columns, string cell) where T : Component
    {
        // The sheet is made once, here, and the returned function holds on to it. Creating it
        // inside the function would give each widget a sheet of its own.
        var sheet = Sheet(game, columns, cell);
        return () => Documents.Create<T>(document, sheet);
    }

    static void With<T>(T widget, params Action<T>[] steps) => Array.ForEach(steps, step => step(widget));
}
