namespace Halvex;

/// <summary>Turns iron into copper and silver or into the level of sublimation, and lesser scrolls and souls into finer ones.</summary>
public sealed class Furnace(Holdings holdings)
{
    public const int TopLevel = 100;

    const int CopperPerIron = 5, SilverPerIron = 500, ExpPerIron = 20, Qualities = 5;

    SublimationStore Sublimation => holdings.Collections.Sublimation;

    public int Level => LevelOf(Sublimation.playercomposeInfo.exp);

    /// <summary>How far sublimation has come within its level.</summary>
    public (int Gained, int Whole) Progress
    {
        get
        {
            var row = holdings.gamedata.Levels.RowOf(Level);
            return (Math.Min(Sublimation.playercomposeInfo.exp + row.playernext - row.playertotal, row.playernext), row.playernext);
        }
    }

    /// <summary>The iron for the next level of sublimation.</summary>
    public Price NextLevel => new(ItemConfig.ForgeMaterial, Level < TopLevel ? Percent.Up((float)(Progress.Whole - Progress.Gained) / ExpPerIron) : 0);

    /// <summary>What so much iron is hammered into.</summary>
    public static List<PlayerItemInfo> YieldOf(long iron) =>
        [new(ItemConfig.Copper, int.CreateSaturating(CopperPerIron * iron)), new(ItemConfig.silverid, int.CreateSaturating(SilverPerIron * iron))];

    /// <summary>Null when it is done; so for the other two.</summary>
    public RtAlertInfo? DecomposeEquiplist(int iron)
    {
        if (iron < 1 || !holdings.Items.ConsumeItem(ItemConfig.ForgeMaterial, iron))
            return RtAlertInfo.NoItem;
        holdings.Report(ActivityFinishType.Decompose, iron, iron % Qualities + 1);
        holdings.Items.AddItem(YieldOf(iron));
        return null;
    }

    public RtAlertInfo? SublimationEquiplist()
    {
        var price = NextLevel;
        if (Level >= TopLevel)
            return RtAlertInfo.LevelLimit;
        if (!holdings.Take(price))
            return RtAlertInfo.NoItem;
        var exp = Sublimation.playercomposeInfo.exp + ExpPerIron * price.Amount;
        Sublimation.Reach(LevelOf(exp), exp);
        ReportLevel();
        return null;
    }

    public Elevation Plan(IEnumerable<int> itemids) => Elevation.Of(holdings.gamedata, itemids, holdings.Items.GetPlayerItemCount, holdings.Role.silver);

    public RtAlertInfo? ElevationItemlist(IReadOnlyList<int> itemids)
    {
        var plan = Plan(itemids);
        if (plan.Gain.Count == 0)
            return itemids.Any(LacksOnlySilver) ? RtAlertInfo.NoSilver : RtAlertInfo.NoItem;
        holdings.Role.ConsumeSliver(plan.Silver);
        holdings.Items.UseItem(plan.Cost);
        holdings.Grant(plan.Gain);
        return null;
    }

    /// <summary>Melts free pieces, as the next start would.</summary>
    /// <returns>The iron that they paid.</returns>
    public int Melt(IReadOnlyList<int> equipindexes)
    {
        var iron = equipindexes.Sum(index => holdings.Collections.Equipment.GetPlayerEquip(index).changenum);
        holdings.Collections.Equipment.RemoveEquipList(equipindexes);
        holdings.Items.AddItem(ItemConfig.ForgeMaterial, iron);
        return iron;
    }

    public void ReportLevel() => holdings.Report(ActivityFinishType.Sublimation, Sublimation.playercomposeInfo.lv);

    int LevelOf(int exp) => Math.Min(holdings.gamedata.Levels.LevelOf(exp, MainUIManager.ExpType.Hero), TopLevel);

    bool LacksOnlySilver(int itemid) =>
        Elevation.Of(holdings.gamedata, [itemid], holdings.Items.GetPlayerItemCount, holdings.gamedata.getItemComposeInfo(itemid).silver).Gain.Count > 0;
}
