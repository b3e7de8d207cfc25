using static Halvex.HalvexTaskManager;

namespace Halvex;

/// <summary>
/// The smith's four jobs: each takes its price and changes the piece in one go, or answers with its refusal and changes nothing.
/// A draw is paid when it is made, and reaches the piece only when it is kept.
/// </summary>
public sealed class Smith(Holdings holdings)
{
    public const int PityDraws = 50, PityQuality = 4;

    public static readonly Price ReforgePrice = new(ItemConfig.ForgeMaterial, 16);

    const string PityKey = "EnchanentMinimum";

    public Strengthening Levels => new(holdings);
    public Breaking Stars => new(holdings.gamedata);

    /// <summary>The draws with the finest scrolls since the last one that was owed.</summary>
    public int _enchentmax => World.Preferences.GetInt(PityKey, 0);

    EquipStore Store => holdings.Collections.Equipment;

    public RtAlertInfo? Strengthen(StrengtheningPlan plan)
    {
        if (plan.needitemlist.Count == 0)
            return Levels.IsFull(plan.Result) ? RtAlertInfo.PieceFull : RtAlertInfo.NoItem;
        var materials = plan.needitemlist.Select(material => new Price(material.itemid, material.itemcount));
        if (holdings.Pay([.. materials, Price.Silver(plan.Silver)]) is { } refusal)
            return refusal;
        holdings.Items.AddItem(plan.Change);
        EnahantEquipSave(plan.Result);
        return null;
    }

    public RtAlertInfo? Break(EquipInfo piece)
    {
        var (brokenitemlist, brokenprice) = Stars.CostOf(piece);
        if (piece.level < piece.levelMax)
            return RtAlertInfo.EquipNoBrokenLV;
        if (!CheckItem(piece) || !holdings.Take(Price.Silver(brokenprice)))
            return RtAlertInfo.NoItem;
        holdings.Items.UseItem(brokenitemlist);
        BrokenEquipSave(Breaking.Broken(piece));
        return null;
    }

    /// <summary>Whether the soul and the metals for the next star are there.</summary>
    public bool CheckItem(EquipInfo piece) => holdings.Items.CheckPlayerItemList(Stars.CostOf(piece).Items);

    /// <summary>Draws another model of the piece's part.</summary>
    public RtAlertInfo? DrawModel(EquipInfo piece, out int model)
    {
        model = piece.id;
        if (holdings.Pay(ReforgePrice) is { } refusal)
            return refusal;
        if (holdings.Lottery.LotteryEquipSkillId(piece.part) is not 0 and var drawn)
            model = drawn;
        return null;
    }

    /// <summary>The same piece as another model. It keeps its level, and the first point of experience tells it from one that nobody has worked on.</summary>
    public EquipInfo Recast(EquipInfo piece, int model)
    {
        var now = Levels.Fed(piece, 0);
        return holdings.gamedata.getEquipItemInfo(model) with { equipindex = now.equipindex, level = now.level, levelMax = now.levelMax, exp = Math.Max(1, now.exp) };
    }

    /// <summary>What the wearer would gain and lose with another model.</summary>
    public OutfitChange Weigh(int equipindex, int model) => Weigh(equipindex, piece => piece with { itemid = model });

    /// <summary>The same with other lines.</summary>
    public OutfitChange Weigh(int equipindex, int scroll, EnchantLine[] lines) => Weigh(equipindex, piece => Enchanted(piece, scroll, lines));

    /// <summary>Keeps the model, the level and the experience of this record.</summary>
    public void EnahantEquipSave(EquipInfo worked) =>
        Store.Change(worked.equipindex, piece => piece with { itemid = worked.id, level = worked.level, exp = worked.exp });

    /// <summary>The scroll, what the locks ask, and the silver.</summary>
    public Price[] EnchantPrices(int scroll, int locknum)
    {
        var equipLockInfo = holdings.gamedata.getEquipLockInfo(locknum);
        var silver = EnchantDraw.PriceOf(holdings.gamedata, holdings.gamedata.getItemInfo(scroll).quality);
        return [new(scroll, 1), new(equipLockInfo.itemid, equipLockInfo.itemcount), Price.Silver(silver)];
    }

    public RtAlertInfo? DrawLines(EquipInfo piece, int scroll, bool[] locks, out EnchantLine[] lines)
    {
        lines = [];
        if (holdings.Pay(EnchantPrices(scroll, locks.Count(locked => locked))) is { } refusal)
            return refusal;
        var quality = holdings.gamedata.getItemInfo(scroll).quality;
        var counter = _enchentmax + (quality >= PityQuality ? 1 : 0);
        lines = new EnchantDraw(holdings.gamedata, Chance.Rules, best: counter >= PityDraws).Lines(piece, quality, locks);
        SaveEnchanentMinimum(counter >= PityDraws ? 0 : counter);
        holdings.Report(TaskType.Enchant, 1);
        return null;
    }

    /// <summary>The piece takes these lines, and the set of the scroll.</summary>
    public void KeepLines(int equipindex, int scroll, EnchantLine[] lines)
    {
        Store.Change(equipindex, piece => Enchanted(piece, scroll, lines));
        holdings.playermanager.UpdatePlayerEnchantActivity();
    }

    PlayerEquipItemInfo Enchanted(PlayerEquipItemInfo piece, int scroll, EnchantLine[] lines) => piece with
    {
        enchantid = holdings.gamedata.getItemInfo(scroll).value,
        enchantquality = holdings.gamedata.getItemInfo(scroll).quality,
        enchanttype1 = lines[0].Type,
        enchantvalue1 = lines[0].Value,
        enchanttype2 = lines[1].Type,
        enchantvalue2 = lines[1].Value,
        enchanttype3 = lines[2].Type,
        enchantvalue3 = lines[2].Value,
    };

    // What nobody wears, the leader tries on.
    OutfitChange Weigh(int equipindex, Func<PlayerEquipItemInfo, PlayerEquipItemInfo> change)
    {
        var piece = Store.GetPlayerEquip(equipindex);
        var wearer = piece.equipplayerid != 0 ? piece.equipplayerid : holdings.playermanager.getPlayerInfoForHeroID(Collections.LeaderHeroId).uuid;
        return new Wardrobe(holdings, wearer).Compare(Store.Changed(equipindex, change), than: piece);
    }

    void BrokenEquipSave(EquipInfo broken) => Store.Change(broken.equipindex, piece => piece with { star = broken.star, levelmax = broken.levelMax });

    void SaveEnchanentMinimum(int counter) => World.Preferences.SetInt(PityKey, counter);
}
