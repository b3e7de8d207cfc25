namespace Halvex.Engine;

/// <summary>One of several named options; a click unfolds them all.</summary>
public sealed class Dropdown : Control
{
    public Text caption;

    /// <summary>Covers the canvas while the options are shown; a click on it folds them away.</summary>
    public Button sheet;

    /// <summary>Lies in the sheet and holds a copy of its first child for each option.</summary>
    public SceneObject list;

    public List<string> options = [];
    public Action<int>? onValueChanged;

    int chosen;

    public int value
    {
        get => chosen;
        set
        {
            if (value == chosen)
                return;
            chosen = value;
            onValueChanged?.Invoke(value);
        }
    }

    public void SetWithoutNotify(int index) => chosen = index;

    protected override void OnCreate() => sheet.onClick = Fold;

    protected internal override void OnHidden() => Fold();

    protected internal override void Arrange() => caption.text = options.ElementAtOrDefault(chosen) ?? "";

    protected override void OnClick()
    {
        while (list.Children.Count < options.Count)
            Documents.Copy(list.Children[0]);
        foreach (var (index, row) in list.Children.Index())
        {
            row.active = index < options.Count;
            row.Tree().Select(part => part.Find<Text>()).First(label => label != null)!.text = options.ElementAtOrDefault(index) ?? "";
            row.Get<Button>().onClick = () => Choose(index);
        }

        // On top of everything, below the drop-down as far as the canvas allows.
        sheet.sceneObject.SetParent(World.Root);
        sheet.sceneObject.active = true;
        list.Arrange();
        var below = sceneObject.WorldRect.At(new(0.5f, 0));
        list.worldPosition = below with { Y = Math.Max(below.Y, World.Canvas.Min.Y + list.size.Y) };
    }

    void Choose(int index)
    {
        Fold();
        value = index;
    }

    void Fold() => sheet.sceneObject.active = false;
}
