namespace Halvex;

/// <summary>So many units of one trade. It begins at one, even for a player who is short, so that he sees the price.</summary>
/// <param name="row">The trade.</param>
/// <param name="left">How many units its limit still allows.</param>
/// <param name="units">How many to begin with.</param>
public class ExchangeOrder(ExchangeItemInfo row, int left, int units = 1)
{
    public ExchangeItemInfo exchangeItemInfo => row;

    public int _buycount { get; private set; } = Math.Clamp(units, 0, left);

    public Price _price => UnitPrice(row) with { Amount = Times(row.neednum) };

    public PlayerItemInfo Goods => new(row.echangeitemid, Times(row.echangenum));

    /// <summary>A trade of an unknown kind asks for the item 0, which nobody has.</summary>
    public static Price UnitPrice(ExchangeItemInfo row) =>
        new(row.pricetype switch { 0 => ItemConfig.silverid, 1 => ItemConfig.goldid, 2 => ItemConfig.jwewlid, 3 => row.needitemid, _ => 0 }, row.neednum);

    /// <summary>As near to that many as the balance and the limit allow.</summary>
    public void Choose(int wanted, int balance)
    {
        var affordable = row.neednum > 0 ? Math.Max(0, balance) / row.neednum : 0;
        _buycount = Math.Clamp(wanted, 0, Math.Min(affordable, left));
    }

    int Times(int each) => int.CreateSaturating((long)each * _buycount);
}
