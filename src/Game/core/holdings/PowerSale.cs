namespace Halvex;

/// <summary>Stamina for gold: each portion of a day is dearer, and the last price stays.</summary>
public readonly struct PowerSale(HXDataRole role)
{
    public const int Portion = 120;

    static readonly int[] powerprice = [40, 60, 100, 150, 200];

    public int Price => powerprice[Math.Clamp(role.powercount, 0, powerprice.Length - 1)];

    /// <summary>A new day begins with the first price.</summary>
    public void TurnDay()
    {
        if (!Util.TurnDay(ref role.powerbuytime))
            return;
        role.powercount = 0;
        role.Save();
    }

    /// <summary>Takes today's price, and says whether a portion is due for it.</summary>
    public bool Buy()
    {
        TurnDay();
        if (!role.ConsumeGold(Price))
            return false;
        role.powercount++;
        return true;
    }
}
