namespace Halvex;

/// <summary>An item that something costs, with held against needed below it.</summary>
public class CostCell : Component
{
    // Bound by name from the document in assets/scenes.
    public EnchantPrefabInfo cell;
    public PriceTag tag;

    /// <summary>A price of no item leaves the cell empty.</summary>
    public void Show(Price cost)
    {
        cell.UpdateUI(cost.Item, 0);
        tag.sceneObject.active = cost.Item != 0;
        if (cost.Item != 0)
            tag.Show(cost);
    }

    public void Describe()
    {
        if (cell.Itemid != 0)
            HalvexManager.instance.alertManager.ShowAitemDesc(cell.Itemid, tag.Price.Amount);
    }
}
