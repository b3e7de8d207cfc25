namespace Halvex;

/// <summary>Sells levels of the researched lines for the luck of a run. They last until the run ends.</summary>
public readonly struct RunShop(HalvexData tables, ResearchStore research, HeroValues values)
{
    public LevelOffer Offer(ArrowInfo row, float luck)
    {
        var (gained, value) = (values.BattleLevelOf(row.id).level, values[(ArrowLevelUpType)row.id]);
        var (price, capped) = (tables.LuckPrice(values.PurchasesOf(row.id)), row.IsCapped(value));
        var unaided = row.ValueAt(research.GetPlayerArrowInfo(row.id).level + gained);

        // Luck that only equals the price is not enough.
        return new(gained, value, values.GainOf(row.id), capped ? null : price, Affordable: !capped && luck > price, Raised: value > unaided);
    }

    public bool Buy(ArrowInfo row, ref float luck)
    {
        if (Offer(row, luck) is not { Affordable: true, Price: { } price })
            return false;
        luck -= price;
        values.Buy(row.id);
        return true;
    }
}
