namespace Halvex;

/// <summary>What items do when they are used. Amounts come from the inventory, and nothing is granted before it is paid.</summary>
public sealed class ItemUse(HalvexManager game)
{
    HalvexData Tables => game.gamedata;

    /// <summary>Lights incense or a lamp.</summary>
    /// <returns>What to tell the player.</returns>
    public RtAlertInfo Boost(ItemInfo item)
    {
        if (!game.Items.ConsumeItem(item.id, 1))
            return RtAlertInfo.NoItem;
        if (item.type == (int)AItem.ItemValueType.DoubleGold)
        {
            game.Role.AddMoneyTime(item.value);
            return RtAlertInfo.MoneyUseSucess;
        }
        game.Role.AddEXPTime(item.value);
        return RtAlertInfo.EXPUseSucess;
    }

    /// <summary>Opens so many boxes, or as many as there are.</summary>
    /// <returns>What was granted, each item once.</returns>
    public List<PlayerItemInfo> OpenBoxes(ItemInfo box, int count)
    {
        var opened = Math.Clamp(count, 0, game.Items.GetPlayerItemCount(box.id));
        game.Items.UseItem(box.id, opened);
        var draws = Enumerable.Range(0, opened).Select(_ => game.mainCityManager.LotteryItem(box.value)).Where(drawn => drawn.itemid != 0);
        var rewards = Tables.PlayerItemListChange([.. draws.Select(drawn => Unpacked(drawn, box))]);
        game.Menu.AddAitem(rewards);
        return rewards;
    }

    /// <summary>Trades selection boxes for as many of the chosen item. False when there are too few.</summary>
    public bool Choose(int box, int itemid, int count)
    {
        if (count < 1 || !game.Items.ConsumeItem(box, count))
            return false;
        game.Menu.AddAitem(itemid, count);
        return true;
    }

    /// <summary>Pays the whole heap into the account.</summary>
    /// <returns>How much that was.</returns>
    public int Redeem(int itemid)
    {
        var held = game.Items.GetPlayerItemCount(itemid);
        game.Items.UseItem(itemid, held);
        game.Menu.AddAitem(itemid, held);
        game.Menu.mainUIPlayerInfo.UpdateUI();
        return held;
    }

    /// <summary>The faction has to be chosen again, also after a restart.</summary>
    public void LowerFlag(int order)
    {
        game.Items.UseItem(order, 1);
        game.Factions.opentype = 0;
        game.Factions.SaveGroupList();
    }

    public bool CanSummon(int fragment) => Tables.getBrokenInfo(fragment) is { targetcount: > 0 } row
        && game.Items.CheckPlayerItemInfo(fragment, row.targetcount) && !game.playermanager.CheckHeroId(row.targetid);

    public bool CanSummonAnybody() => Tables.brokenlist.Keys.Any(CanSummon);

    /// <summary>The hero joins, and the fragments stay. Null when he has come.</summary>
    public RtAlertInfo? Summon(int fragment)
    {
        var heroid = Tables.getBrokenInfo(fragment).targetid;
        if (!CanSummon(fragment))
            return game.playermanager.CheckHeroId(heroid) ? RtAlertInfo.HeroHaveExist : RtAlertInfo.NoItem;
        game.playermanager.AddPlayerListInfo(new() { InfoId = heroid });
        HeroSelectPlayer.UpdatePlayerActivity();
        return null;
    }

    // Equipment melts draw by draw: summed first, a model drawn twice would pay once.
    PlayerItemInfo Unpacked(PlayerItemInfo drawn, ItemInfo box) => Tables.getAItemInfo(drawn.itemid) switch
    {
        EquipTemplate equipment => new(ItemConfig.ForgeMaterial, equipment.GetItemInfo().changenum),
        _ when box.type == (int)AItem.ItemValueType.EquipBox => new(drawn.itemid, 1),
        HeroTemplate hero when game.playermanager.CheckHeroId(drawn.itemid) =>
            new(hero.GetHeroInfo().brokenid, Tables.getBrokenInfo(hero.GetHeroInfo().brokenid).targetcount),
        _ => drawn,
    };
}
