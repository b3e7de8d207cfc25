namespace Halvex;

/// <summary>Sells levels of the researched lines for the luck of a run. They last until the run ends.</summary>
public sealed class RunShop(HalvexData tables, ResearchStore research, AutoRotation battle)
{
    public LevelOffer Offer(ArrowInfo row)
    {
        var (bought, value) = (battle.GetFightPlayerArrowInfo(row.id).level, battle.GetArrowInfo(row.id));
        var (price, capped) = (tables.LuckPrice(bought), row.IsCapped(value));
        var unaided = row.ValueAt(research.GetPlayerArrowInfo(row.id).level + bought);

        // Luck that only equals the price is not enough.
        return new(bought, value, capped ? null : price, Affordable: !capped && battle.LuckValue > price, Raised: value > unaided);
    }

    public bool Buy(ArrowInfo row)
    {
        if (Offer(row) is not { Affordable: true, Price: { } price })
            return false;
        battle.LuckValue -= price;
        battle.SetFightPlayerArrowLevel(row.id, 1);
        battle.RefreshArrowInfo(row.type);
        return true;
    }
}
