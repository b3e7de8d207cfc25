namespace Halvex;

/// <summary>A new name for gold.</summary>
public readonly struct NameSale(HXDataRole role)
{
    public const int Price = 100;

    /// <summary>Takes the price and the name, or tells why not.</summary>
    public RtAlertInfo? Buy(string name)
    {
        if (name == "")
            return RtAlertInfo.SameName;
        if (!role.ConsumeGold(Price))
            return RtAlertInfo.NoGold;
        role.nickname = name;
        role.Save();
        return null;
    }
}
