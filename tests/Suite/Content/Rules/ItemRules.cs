/*
 * Checks the plain items, then the recipes that turn one into a better one, then the pools that
 * hand them out. The column value means different things for different item types, so most checks
 * first pick their rows with Of and then test value against the table or range that suits the
 * type. Pools are followed in two stages: a share names a subpool by subID, and the rows of that
 * subpool name the prizes.
 */
using static Halvex.AItem.ItemValueType;

namespace Halvex.Tests.Content;

/// <summary>Plain items, recipes, and the pools from which they are drawn.</summary>
public class ItemRules : Rules
{
    /// <summary>
    /// The scrolls fill one unbroken block of ids, 13 sets for each of five qualities, from 30016
    /// to 30080. Changing either number moves the id that CheckScrolls expects of a scroll.
    /// </summary>
    const int FirstScroll = 30016, SetCount = 13;

    /// <summary>What the game asks for by number. Item 1 stands in for every unknown id, and single panels know the others.</summary>
    static readonly int[] Fixed =
    [
        1, 10007, 10008, 20054, 20055, 20061, 20062, 31091,
        .. typeof(ItemConfig).GetFields().Select(item => (int)item.GetRawConstantValue()!),
    ];

    protected override void Check()
    {
        CheckItems();
        // The second argument is the first and most valuable of five successive ids: 30001 to
        // 30005 here, 30011 to 30015 in the next call.
        CheckExperience(Of(HeroEXP), 30001);
        CheckExperience(Of(BrokenEXP), 30011);
        CheckScrolls();
        CheckPools();
    }

    void CheckItems()
    {
        // Fixed reads the public fields of ItemConfig by reflection, so a constant added there is
        // demanded here without further work. A public field that is not an int constant would
        // make the reading throw.
        Items.Needs(Fixed).Written(item => [item.name, item.desc, item.icon]).Within(item => item.quality, 0, 5);
        Of(Power).Needs(30010).Positive(item => [item.value]);
        Of(GroupRestart).Needs(20057);
        Of(DoubleGold, DoubleExp).Positive(boost => [boost.value]);
        Of(EnchantBox, EnchantRandomBox, EquipBox).Refers(box => box.value, Pools);
        Of(WenGuanRestart, ZhanShiRestart).Refers(order => order.value, Professions);

        var usable = Of(
            DoubleGold, DoubleExp, EnchantBox, EnchantRandomBox, EquipBox, GroupRestart, EnchantSelectBox, UseItemSilver, UseItemGold);
        // The comparison works in both directions: usetype 1 on a type outside the list fails, and
        // so does a listed type with another usetype.
        Items.Each(item => item.usetype == 1 == usable.Has(item.id), "usetype 1 is for the types that the bag can use, and for all of them");
    }

    // An amount is paid out from the first of the five on, and the last is the change.
    static void CheckExperience(Sheet<ItemInfo> items, int first) =>
        items.Needs(Ids.From(first, first + 4))
            .Each(item => item.value > items[item.id + 1].value, "it must be worth more than the experience item after it");

    void CheckScrolls()
    {
        // Quality 2 of set 5 must have the id 30016 + 13 * 2 + 5 - 1 = 30046 and the icon "5".
        // Quality counts from 0 but sets from 1, hence the - 1.
        Of(Enchant).Needs(Ids.From(FirstScroll, FirstScroll + 5 * SetCount - 1))
            .Refers(scroll => scroll.value, Sets)
            .Each(scroll => scroll.quality is >= 0 and <= 4, "its quality must be 0 to 4: in \"enchantbaseinfo\" the rows of a quality 5 are the line counts")
            .Each(scroll => scroll.id == FirstScroll + SetCount * scroll.quality + scroll.value - 1 && scroll.icon == $"{scroll.value}",
                "its id and its icon must follow from its quality and its set");

        // Quality 4 is the top, so only items below it need a recipe, which is found under the
        // item's own id.
        Recipes.Needs([.. Of(Enchant, WeaponBrokenItem).Those(item => item.quality < 4).Keys])
            .Refers(recipe => [recipe.idx, recipe.changeitem, recipe.itemid], Items)
            .Positive(recipe => [recipe.silver, recipe.num])
            .Each(recipe => Items[recipe.changeitem].quality == Items[recipe.idx].quality + 1, "changeitem must be one quality better");
    }

    void CheckPools()
    {
        Pools.Needs(1001, 1004, 2001, 4002).Positive(share => [share.mainID, share.weight]).Refers(share => share.subID, SubPools);
        // Prizes may come from several tables, so the keys of all item tables and of the spells
        // are joined into one set to look them up in. The checks below narrow this for single
        // pools.
        SubPools.Needs(100601, 401201)
            .Positive(prize => [prize.itemNum, prize.weight])
            .Refers(prize => prize.itemID, new("any table of items or spells", [.. AnyItem.Keys, .. Spells.Keys]))
            .Refers(prize => prize.needitemid, Goods.OrNone);

        SubPools.Those(wish => wish.subID == 100601).Refers(wish => wish.itemID, Heroes);
        SubPools.Those(prize => prize.subID == 401201).Refers(prize => prize.itemID, Fragments);
        Prizes(1001).Refers(ware => ware.itemID, Items.Those(item => item is { moneytype: 1 or 2, price: > 0 }, "items with a price"));
        Prizes(2001).Refers(ware => ware.itemID, Equipment);
        // Either way of gaining a star counts: a prize that is the fragment itself, or one that is
        // its hero.
        Fragments.Each(fragment => SubPools.Any(prize => prize.itemID == fragment.id || prize.itemID == fragment.targetid),
            "no pool yields it or its hero, so he can never gain a star");
    }

    /// <summary>
    /// Keeps the items whose type is among the given ones. The title lists the types as numbers, as
    /// they stand in the table.
    /// </summary>
    Sheet<ItemInfo> Of(params AItem.ItemValueType[] uses) =>
        Items.Those(item => uses.Contains((AItem.ItemValueType)item.type), $"items of type {string.Join(" or ", uses.Select(use => (int)use))}");
}
