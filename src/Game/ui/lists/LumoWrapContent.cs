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

    int m_dataChildCnt;

    // The row that each cell shows; -1 for none.
    int[] rows = [];

    protected Scroll m_scrollRect => sceneObject.parent!.Get<Scroll>();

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
        m_scrollRect.offset = pitch * firstRow;
        ReDrawChildren();
    }

    public void ReDrawChildren()
    {
        Array.Fill(rows, -1);
        ScrollCallback();
    }

    void InitChildren(int count)
    {
        m_dataChildCnt = count;
        sceneObject.size = pitch.X > 0 ? sceneObject.size with { X = pitch.X * count } : sceneObject.size with { Y = pitch.Y * count };
        if (rows.Length == 0 || count <= rows.Length)
            (rows, m_scrollRect.offset) = ([.. sceneObject.Children.Select(_ => -1)], Vector2.Zero);

        m_scrollRect.onValueChanged = _ => ScrollCallback();
        ScrollCallback();
    }

    // Row r always lies in cell r modulo the number of cells.
    void ScrollCallback()
    {
        var scrolledPast = (int)(Vector2.Dot(m_scrollRect.offset, pitch) / pitch.LengthSquared());
        var first = Math.Clamp(scrolledPast - lead, 0, Math.Max(0, m_dataChildCnt - rows.Length));
        for (var row = first; row < first + rows.Length; row++)
        {
            var cell = sceneObject.Children[row % rows.Length];
            cell.active = row < m_dataChildCnt;
            if (!cell.active || rows[row % rows.Length] == row)
                continue;
            rows[row % rows.Length] = row;
            cell.position = pitch * new Vector2(row, -row);
            updateChildrenCallback?.Invoke(row, cell);
        }
    }
}
