namespace Halvex;

/// <summary>
/// The smith's four jobs: each takes its price and changes the piece in one go, or says what is lacking and changes nothing.
/// A draw is paid when it is made, and reaches the piece only when it is kept.
/// </summary>
public sealed class Smith(HalvexManager game)
{
    public const int PityDraws = 50, PityQuality = 4;

    public static readonly Price ReforgePrice = new(ItemConfig.ForgeMaterial, 16);

    const string PityKey = "EnchanentMinimum";

    public Strengthening Levels => new(game.gamedata, game.Menu);
    public Breaking Stars => new(game.gamedata);

    /// <summary>The draws with the finest scrolls since the last one that was owed.</summary>
    public int _enchentmax => game.PlayerPrefsGetInt(PityKey, 0);

    EquipStore Store => game.Collections.Equipment;

    public bool Strengthen(StrengtheningPlan? plan)
    {
        if (plan is not { needitemlist.Count: > 0 })
            return Refuse(RtAlertInfo.NoItem);
        if (!Price.PayAll([.. plan.needitemlist.Select(material => new Price(material.itemid, material.itemcount)), Price.Silver(plan.Silver)]))
            return false;
        EnahantEquipSave(plan.Result);
        return true;
    }

    public bool Break(EquipInfo piece)
    {
        var (brokenitemlist, brokenprice) = Stars.CostOf(piece);
        if (piece.level < piece.levelMax)
            return Refuse(RtAlertInfo.EquipNoBrokenLV);
        if (!CheckItem(piece) || !Price.Silver(brokenprice).Take())
            return Refuse(RtAlertInfo.NoItem);
        game.Items.UseItem(brokenitemlist);
        BrokenEquipSave(Breaking.Broken(piece));
        return true;
    }

    /// <summary>Whether the soul and the metals for the next star are there.</summary>
    public bool CheckItem(EquipInfo piece) => game.Items.CheckPlayerItemList(Stars.CostOf(piece).Items);

    /// <summary>Another model of the piece's part; null when the draw can't be paid.</summary>
    public int? DrawModel(EquipInfo piece) => !ReforgePrice.Pay() ? null
        : game.mainCityManager.LotteryEquipSkillId(piece.part) is not 0 and var drawn ? drawn : piece.id;

    /// <summary>The same piece as another model. It keeps its level.</summary>
    public EquipInfo Recast(EquipInfo piece, int model)
    {
        var now = Levels.Fed(piece, 0);
        return game.gamedata.getEquipItemInfo(model) with { equipindex = now.equipindex, level = now.level, levelMax = now.levelMax, exp = now.exp };
    }

    /// <summary>Keeps the model, the level and the experience of this record.</summary>
    public void EnahantEquipSave(EquipInfo worked) =>
        Store.Change(worked.equipindex, piece => piece with { itemid = worked.id, level = worked.level, exp = worked.exp });

    /// <summary>The scroll, what the locks ask, and the silver.</summary>
    public Price[] EnchantPrices(int scroll, int locknum)
    {
        var equipLockInfo = game.gamedata.getEquipLockInfo(locknum);
        var silver = EnchantDraw.PriceOf(game.gamedata, game.gamedata.getItemInfo(scroll).quality);
        return [new(scroll, 1), new(equipLockInfo.itemid, equipLockInfo.itemcount), Price.Silver(silver)];
    }

    /// <summary>Null when the draw can't be paid.</summary>
    public EnchantLine[]? DrawLines(EquipInfo piece, int scroll, bool[] locks)
    {
        if (!Price.PayAll(EnchantPrices(scroll, locks.Count(locked => locked))))
            return null;
        var quality = game.gamedata.getItemInfo(scroll).quality;
        var counter = _enchentmax + (quality >= PityQuality ? 1 : 0);
        var lines = new EnchantDraw(game.gamedata, Chance.Rules, best: counter >= PityDraws).Lines(piece, quality, locks);
        SaveEnchanentMinimum(counter >= PityDraws ? 0 : counter);
        game.Menu.taskManager.AddTaskValue(HalvexTaskManager.TaskType.Enchant, 1);
        return lines;
    }

    /// <summary>The piece takes these lines, and the set of the scroll.</summary>
    public void KeepLines(int equipindex, int scroll, EnchantLine[] lines)
    {
        var row = game.gamedata.getItemInfo(scroll);
        Store.Change(equipindex, piece => piece with
        {
            enchantid = row.value,
            enchantquality = row.quality,
            enchanttype1 = lines[0].Type,
            enchantvalue1 = lines[0].Value,
            enchanttype2 = lines[1].Type,
            enchantvalue2 = lines[1].Value,
            enchanttype3 = lines[2].Type,
            enchantvalue3 = lines[2].Value,
        });
        game.playermanager.UpdatePlayerEnchantActivity();
    }

    void BrokenEquipSave(EquipInfo broken) => Store.Change(broken.equipindex, piece => piece with { star = broken.star, levelmax = broken.levelMax });

    void SaveEnchanentMinimum(int counter) => game.PlayerPrefsSetInt(PityKey, counter);

    bool Refuse(RtAlertInfo reason)
    {
        game.alertManager.ShowAlertType(reason);
        return false;
    }
}
