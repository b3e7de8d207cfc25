namespace Halvex;

/// <summary>
/// The content of a scroll view that shows any number of rows with the few cells that are its children.
/// A cell that leaves the view at one end is filled anew and comes in at the other.
/// </summary>
public class LumoWrapContent : Component
{
    public delegate void UpdateChildrenCallbackDelegate(int index, SceneObject cell);

    /// <summary>Fills a cell with a row.</summary>
    public UpdateChildrenCallbackDelegate? updateChildrenCallback;

    /// <summary>The way from one cell to the next: to the right, or downward.</summary>
    public Vector2 pitch;

    /// <summary>How many rows are kept ready before the view, so that the keys can walk back into them.</summary>
    public int lead;

    bool m_hasInit;
    int m_dataChildCnt;
    int m_realIndex = -1;   // the row of the last cell

    // The cells are in the order of their rows, and so Tab goes through them as one reads.
    IReadOnlyList<SceneObject> Cells => sceneObject.Children;

    int m_realChildObjCnt => Cells.Count;

    int FirstRow => m_realIndex + 1 - m_realChildObjCnt;

    Scroll? m_scrollRect => sceneObject.parent?.Find<Scroll>();

    /// <summary>Takes effect in the next frame. A list too long for its cells stays where it is; a shorter one is drawn anew.</summary>
    public async void SetAmount(int count)
    {
        await World.NextFrame();
        InitChildren(count);
    }

    /// <summary>Shows the list at once, drawn anew, with that row first as far as it can be.</summary>
    public void Show(int count, int firstRow)
    {
        InitChildren(count);
        m_scrollRect?.offset = pitch * firstRow;
        ScrollCallback();
        ReDrawChildren();
    }

    /// <summary>Fills every cell again, where it is.</summary>
    public void ReDrawChildren()
    {
        for (var i = 0; i < m_realChildObjCnt; i++)
            UpdateChildrenCallback(FirstRow + i, Cells[i]);
    }

    void InitChildren(int count)
    {
        m_dataChildCnt = count;
        sceneObject.size = pitch.X > 0 ? sceneObject.size with { X = pitch.X * count } : sceneObject.size with { Y = pitch.Y * count };
        if (m_hasInit && m_realChildObjCnt < m_dataChildCnt && Cells.All(cell => cell.active))
        {
            ScrollCallback();
            return;
        }
        if (!m_hasInit)
            FirstTimeInit();
        ResetChildrenPos();
        ReDrawChildren();
    }

    // Without a view around it, the list only shows its beginning.
    void FirstTimeInit()
    {
        m_hasInit = true;
        if (m_scrollRect == null)
            Log.Error($"{sceneObject} is in no scroll view.");
        m_scrollRect?.onValueChanged = _ => ScrollCallback();
    }

    void ResetChildrenPos()
    {
        m_scrollRect?.offset = Vector2.Zero;
        m_realIndex = m_realChildObjCnt - 1;
    }

    void ScrollCallback()
    {
        var scrolledPast = (int)(Vector2.Dot(m_scrollRect?.offset ?? Vector2.Zero, pitch) / pitch.LengthSquared());
        var first = Math.Clamp(scrolledPast - lead, 0, Math.Max(0, m_dataChildCnt - m_realChildObjCnt));
        while (FirstRow < first)
            Recycle(Cells[0], ++m_realIndex);
        while (FirstRow > first)
            Recycle(Cells[^1], --m_realIndex + 1 - m_realChildObjCnt);
    }

    void Recycle(SceneObject cell, int index)
    {
        UpdateChildrenCallback(index, cell);
        RetTagChildren();
    }

    void UpdateChildrenCallback(int index, SceneObject cell)
    {
        (cell.position, cell.active) = (pitch * new Vector2(index, -index), index < m_dataChildCnt);
        if (cell.active)
            updateChildrenCallback?.Invoke(index, cell);
    }

    void RetTagChildren() => sceneObject.SortChildren((a, b) => Vector2.Dot(a.position - b.position, pitch * new Vector2(1, -1)).CompareTo(0));
}
