namespace Halvex;

/// <summary>A price behind its icon. It turns red while the player is short.</summary>
public class PriceTag : LiveDisplay, IPriced
{
    // Bound by name from the document in assets/scenes.
    public Image PriceIcon;
    public Text amount;
    public Color plainColor, shortColor;

    /// <summary>It reads "held/needed".</summary>
    public bool showsBalance;

    /// <summary>The price keeps all its digits, however many.</summary>
    public bool exact;

    public Price Price { get; private set; }

    // Stamina is there to be played with, and comes back.
    (int, long) IPriced.Price => Price.Item == ItemConfig.powerid ? default : (Price.Item, Price.Amount);

    public void Show(Price price)
    {
        Price = price;
        PriceIcon.sprite = price.Icon;
        Refresh();
    }

    public override void Refresh()
    {
        if (Price.Item == 0)
            return;
        var holdings = HalvexManager.instance.Holdings;
        var needed = exact ? $"{Price.Amount}" : Util.GetCountValue(Price.Amount);
        amount.text = showsBalance ? $"{Util.GetCountValue(holdings.BalanceOf(Price.Item))}/{needed}" : needed;
        amount.color = holdings.Affords(Price) ? plainColor : shortColor;
    }
}
