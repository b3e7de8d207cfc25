namespace Halvex;

/// <summary>What items do when they are used. Amounts come from the inventory, and nothing is granted before it is paid.</summary>
public sealed class ItemUse(Holdings holdings)
{
    // Boxes, and money that is still wrapped up.
    static readonly AItem.ItemValueType[] Packages =
    [
        AItem.ItemValueType.UseItemSilver, AItem.ItemValueType.UseItemGold, AItem.ItemValueType.EnchantBox, AItem.ItemValueType.EnchantRandomBox,
        AItem.ItemValueType.EnchantSelectBox, AItem.ItemValueType.EquipBox,
    ];

    // Each is drawn by itself, and the game stands still meanwhile.
    const int MostBoxesAtOnce = 10_000;

    HalvexData Tables => holdings.gamedata;

    public bool CanOpenAnything => holdings.Items.GetPlayerItemList().Exists(held => CanOpen(held.itemid));

    public bool CanOpen(int item) => Packages.Contains((AItem.ItemValueType)Tables.getItemInfo(item).type);

    /// <summary>Lights incense or a lamp.</summary>
    /// <returns>What to tell the player.</returns>
    public RtAlertInfo Boost(ItemInfo item)
    {
        if (!holdings.Items.ConsumeItem(item.id, 1))
            return RtAlertInfo.NoItem;
        if (item.type == (int)AItem.ItemValueType.DoubleGold)
        {
            holdings.Role.AddMoneyTime(item.value);
            return RtAlertInfo.MoneyUseSucess;
        }
        holdings.Role.AddEXPTime(item.value);
        return RtAlertInfo.EXPUseSucess;
    }

    /// <summary>Opens so many boxes, as far as there are any. A huge heap takes several times.</summary>
    /// <returns>What has come.</returns>
    public List<PlayerItemInfo> OpenBoxes(ItemInfo box, int count)
    {
        var opened = Math.Clamp(count, 0, Math.Min(holdings.Items.GetPlayerItemCount(box.id), MostBoxesAtOnce));
        holdings.Items.UseItem(box.id, opened);
        var draws = Enumerable.Range(0, opened).Select(_ => holdings.Lottery.LotteryItem(box.value)).Where(drawn => drawn.itemid != 0);
        var rewards = Tables.PlayerItemListChange([.. draws.Select(drawn => Unpacked(drawn, box))]);
        return holdings.Grant(rewards);
    }

    /// <summary>Trades selection boxes for as many of the chosen item. False when there are too few.</summary>
    public bool Choose(int box, int itemid, int count)
    {
        if (count < 1 || !holdings.Items.ConsumeItem(box, count))
            return false;
        holdings.Grant(itemid, count);
        return true;
    }

    /// <summary>Pays the whole heap into the account.</summary>
    /// <returns>How much that was.</returns>
    public int Redeem(int itemid)
    {
        var held = holdings.Items.GetPlayerItemCount(itemid);
        holdings.Items.UseItem(itemid, held);
        holdings.Grant(itemid, held);
        return held;
    }

    /// <summary>The faction has to be chosen again, also after a restart.</summary>
    public void LowerFlag(int order)
    {
        holdings.Items.UseItem(order, 1);
        holdings.Factions.opentype = 0;
        holdings.Factions.SaveGroupList();
    }

    public bool CanSummon(int fragment) => Tables.getBrokenInfo(fragment) is { targetcount: > 0 } row
        && holdings.Items.CheckPlayerItemInfo(fragment, row.targetcount) && !holdings.playermanager.CheckHeroId(row.targetid);

    public bool CanSummonAnybody() => Tables.brokenlist.Keys.Any(CanSummon);

    /// <summary>The hero joins, and the fragments stay. Null when he has come.</summary>
    public RtAlertInfo? Summon(int fragment)
    {
        var heroid = Tables.getBrokenInfo(fragment).targetid;
        if (!CanSummon(fragment))
            return holdings.playermanager.CheckHeroId(heroid) ? RtAlertInfo.HeroHaveExist : RtAlertInfo.NoItem;
        holdings.playermanager.AddPlayerListInfo(new() { InfoId = heroid });
        holdings.Heroes.UpdatePlayerActivity();
        return null;
    }

    // Equipment melts draw by draw: summed first, a model drawn twice would pay once.
    PlayerItemInfo Unpacked(PlayerItemInfo drawn, ItemInfo box) => Tables.getAItemInfo(drawn.itemid) switch
    {
        EquipTemplate equipment => new(ItemConfig.ForgeMaterial, equipment.GetItemInfo().changenum),
        _ when box.type == (int)AItem.ItemValueType.EquipBox => new(drawn.itemid, 1),
        HeroTemplate hero when holdings.playermanager.CheckHeroId(drawn.itemid) =>
            new(hero.GetHeroInfo().brokenid, Tables.getBrokenInfo(hero.GetHeroInfo().brokenid).targetcount),
        _ => drawn,
    };
}
