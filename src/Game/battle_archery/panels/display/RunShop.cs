namespace Halvex;

/// <summary>Sells levels of the researched lines for the luck of a run. They last until the run ends.</summary>
public readonly struct RunShop(HalvexData tables, ResearchStore research, HeroValues values)
{
    public LevelOffer Offer(ArrowInfo row, float luck)
    {
        var (bought, value) = (values.BattleLevelOf(row.id).level, values[(ArrowLevelUpType)row.id]);
        var (price, capped) = (tables.LuckPrice(bought), row.IsCapped(value));
        var unaided = row.ValueAt(research.GetPlayerArrowInfo(row.id).level + bought);

        // Luck that only equals the price is not enough.
        return new(bought, value, capped ? null : price, Affordable: !capped && luck > price, Raised: value > unaided);
    }

    public bool Buy(ArrowInfo row, ref float luck)
    {
        if (Offer(row, luck) is not { Affordable: true, Price: { } price })
            return false;
        luck -= price;
        values.AddBattleLevels(row.id, 1);
        values.Refresh(row.type);
        return true;
    }
}
