namespace Halvex.Workshop;

/// <summary>The rows of a long list that exist: as many as fit the view, and one more.</summary>
public sealed class RowWindow(int m_listMaxLength, int m_fixedColCount)
{
    public int m_curShowStartIndex { get; private set; }

    public int m_curShowEndIndex => m_curShowStartIndex + m_fixedColCount;

    /// <summary>How many rows the view can move down.</summary>
    public int Reach => Math.Max(0, m_listMaxLength - m_fixedColCount);

    public bool CanMove(bool downward) => downward ? m_curShowEndIndex < m_listMaxLength - 1 : m_curShowStartIndex > 0;

    /// <summary>Moves on until it covers a view that begins at this row, and gives each row that comes in.</summary>
    public IEnumerable<int> Follow(float top, bool downward)
    {
        while (CanMove(downward) && (downward ? top > m_curShowStartIndex + 1 : top < m_curShowStartIndex))
        {
            m_curShowStartIndex += downward ? 1 : -1;
            yield return downward ? m_curShowEndIndex : m_curShowStartIndex;
        }
    }
}
