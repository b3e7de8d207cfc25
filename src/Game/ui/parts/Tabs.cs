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

    /// <summary>Turns to the first tab whose dot calls, or else to the usual one.</summary>
    public void OpenAtDot(int usual = 0) =>
        Index = Array.FindIndex(Leaves, leaf => leaf.dot?.Calls == true) is >= 0 and var calling ? calling : usual;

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

    // Moves the mark.
    void OnButtonSelect(int chosen)
    {
        foreach (var (index, leaf) in Leaves.Index())
            leaf.chosen.active = index == chosen;
    }
}
