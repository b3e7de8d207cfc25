namespace Halvex.Workshop;

/// <summary>A list of any length under a scroll bar. A row that leaves the view at one end is filled anew and comes in at the other.</summary>
public class UIComUnList : Component
{
    public delegate void UpdateListItem(SceneObject row, int index);

    // Bound by name from the document in assets/scenes.
    public SceneObject m_itemParent, m_item;
    public Slider m_sb;

    public int m_itemWidth, m_itemHeight, m_fixedColumnCount = 1;

    /// <summary>The rows that fit the view.</summary>
    public int m_fixedColCount;

    readonly List<SceneObject> rows = [];
    UpdateListItem m_updateItem;
    float m_curSbVal;

    public RowWindow Window { get; private set; }

    public void Init(int count, UpdateListItem updateItem)
    {
        Window = new(count, m_fixedColCount);
        m_updateItem = updateItem;
        m_curSbVal = m_sb.value;
        m_item.active = false;
        m_sb.onValueChanged = OnDragSlider;
        for (var i = 0; i <= m_fixedColCount && i < count; i++)
            updateItem(CreateItem(i), i);
    }

    SceneObject CreateItem(int index)
    {
        var row = Documents.Copy(m_item, m_itemParent);
        (row.name, row.active) = ($"{index}", true);
        row.position = new(m_itemWidth * (index % m_fixedColumnCount), -m_itemHeight * (index / m_fixedColumnCount));
        rows.Add(row);
        return row;
    }

    void OnDragSlider(float value) => UpdateListByFloat(value * Window.Reach);

    /// <param name="top">The row at the top of the view.</param>
    void UpdateListByFloat(float top)
    {
        Log.Info($"{m_curSbVal} {top}");
        UpdateListPos(top);
        var downward = top > m_curSbVal;
        if (!Window.CanMove(downward))
            return;
        m_curSbVal = top;
        UpdateItemPos(downward);
    }

    void UpdateListPos(float top) => m_itemParent.position = new(0, m_itemHeight * top);

    // Only a single column is recycled.
    void UpdateItemPos(bool downward)
    {
        foreach (var index in Window.Follow(m_curSbVal, downward))
        {
            var row = rows[index % rows.Count];
            row.position = new(0, -m_itemHeight * index);
            m_updateItem(row, index);
        }
    }
}
