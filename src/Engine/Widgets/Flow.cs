namespace Halvex.Engine;

/// <summary>Places the shown children one after another, and sizes its object to them along the axes that fit.</summary>
public abstract class Flow : Component
{
    public float gap;
    public Edges padding;

    /// <summary>Where the children stand across the flow, and where they stand together along it when there is room to spare.</summary>
    public Align align = Align.Center, justify = Align.Center;

    /// <summary>Where in the flow's cell a child stands, with y downward from the top left.</summary>
    protected void Place(SceneObject child, Vector2 corner)
    {
        var place = new Vector2(padding.Left + corner.X, -padding.Top - corner.Y) + (child.pivot - Vector2.UnitY) * child.size;
        child.anchor = Vector2.UnitY;
        child.position = new((child.stretch & Axes.X) != 0 ? 0 : place.X, (child.stretch & Axes.Y) != 0 ? 0 : place.Y);
    }

    protected static bool Flows(SceneObject child) => child.active && !child.floats;

    /// <summary>Lines the children up along an axis: (1, 0) or (0, 1).</summary>
    protected void LineUp(Vector2 along)
    {
        var (children, across) = (sceneObject.Children, Vector2.One - along);
        var (length, breadth) = (-gap, Vector2.Zero);
        for (var i = 0; i < children.Count; i++)
        {
            if (Flows(children[i]))
                (length, breadth) = (length + Vector2.Dot(children[i].size, along) + gap, Vector2.Max(breadth, children[i].size * across));
        }
        sceneObject.Fit(along * Math.Max(0, length) + breadth + padding.Size);

        var room = sceneObject.size - padding.Size;
        var next = (room - new Vector2(length)) * along * (int)justify / 2;
        for (var i = 0; i < children.Count; i++)
        {
            if (!Flows(children[i]))
                continue;
            Place(children[i], next + (room - children[i].size) * across * (int)align / 2);
            next += (children[i].size + new Vector2(gap)) * along;
        }
    }
}

public sealed class Row : Flow
{
    protected internal override void Arrange() => LineUp(Vector2.UnitX);
}

public sealed class Column : Flow
{
    protected internal override void Arrange() => LineUp(Vector2.UnitY);
}

/// <summary>Rows of equal cells, each child in the middle of its own.</summary>
public sealed class Grid : Flow
{
    public int columns = 4;
    public Vector2 cell = new(100);

    protected internal override void Arrange()
    {
        var (children, pitch, count) = (sceneObject.Children, cell + new Vector2(gap), 0);
        for (var i = 0; i < children.Count; i++)
        {
            if (!Flows(children[i]))
                continue;
            Place(children[i], pitch * new Vector2(count % columns, count / columns) + (cell - children[i].size) / 2);
            count++;
        }
        var cells = new Vector2(Math.Min(count, columns), (count + columns - 1) / columns);
        sceneObject.Fit(Vector2.Max(Vector2.Zero, pitch * cells - new Vector2(gap)) + padding.Size);
    }
}
