namespace Halvex;

/// <summary>Tabs of which one is chosen. They count from 0, in the order of the document.</summary>
public class Tabs : Component
{
    public Tab[] Leaves;

    public IEnumerable<RedDot?> Dots => Leaves.Select(leaf => leaf.dot);

    /// <summary>Setting it moves the mark, and tells nobody.</summary>
    public int Index
    {
        get;
        set
        {
            field = value;
            OnButtonSelect(value);
        }
    }

    /// <summary><paramref name="chosen"/> is called when the player has chosen one.</summary>
    public void Init(Action chosen)
    {
        Index = Index;
        foreach (var (index, leaf) in Leaves.Index())
        {
            leaf.sceneObject.OnClick(_ =>
            {
                Index = index;
                chosen();
            });
        }
    }

    /// <summary>Turns to the first tab with a lit dot, unless the present one has work too. The door's own dot has called for it.</summary>
    public void TurnToCalling()
    {
        foreach (var dot in Dots)
            dot?.Refresh();
        if (Leaves[Index].dot is not { IsLit: true } && Array.FindIndex(Leaves, leaf => leaf.dot is { IsLit: true }) is >= 0 and var calling)
            Index = calling;
    }

    // Moves the mark.
    void OnButtonSelect(int chosen)
    {
        foreach (var (index, leaf) in Leaves.Index())
            leaf.chosen.active = index == chosen;
    }
}
