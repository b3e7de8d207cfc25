namespace Halvex;

/// <summary>What the player holds of one currency or item.</summary>
public class Purse : LiveDisplay
{
    // Bound by name from the document in assets/scenes.
    public Image icon;
    public Figure amount;
    public int item;

    /// <summary>The amount keeps all its digits, however many.</summary>
    public bool exact;

    public void Show(int itemid)
    {
        item = itemid;
        Refresh();
    }

    public override void Refresh()
    {
        if (item == 0)
            return;
        icon.sprite = new Price(item, 0).Icon;
        amount.style = exact ? FigureStyle.Plain : FigureStyle.Count;
        amount.Show(HalvexManager.instance.Holdings.BalanceOf(item));
    }
}
