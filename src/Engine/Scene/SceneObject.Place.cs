namespace Halvex.Engine;

[Flags]
public enum Axes { None = 0, X = 1, Y = 2, Both = 3 }

// Where the object is, and how it gets onto the canvas.
public sealed partial class SceneObject
{
    /// <summary>From the anchor to the pivot, in the parent's units; y grows upward.</summary>
    public Vector2 position;

    /// <summary>The point of the parent that it hangs on, in shares of the parent's size from the bottom left.</summary>
    public Vector2 anchor = new(0.5f);

    /// <summary>The point of its own that it is placed, turned and scaled by, in shares of its size.</summary>
    public Vector2 pivot = new(0.5f);

    public Vector2 scale = Vector2.One;

    /// <summary>Degrees against the clock.</summary>
    public float rotation;

    /// <summary>Opacity of the object and of all below it.</summary>
    public float alpha = 1;

    /// <summary>Along these axes it fills its parent, but for the <see cref="margin"/>.</summary>
    public Axes stretch;

    public Edges margin;

    /// <summary>Along these axes a text or a flow sizes it to what it holds.</summary>
    public Axes fit;

    /// <summary>A flow leaves it where it is.</summary>
    public bool floats;

    /// <summary>Its children are cut off at its edges.</summary>
    public bool clips;

    /// <summary>The pointer and the keys reach nothing that lies under it.</summary>
    public bool blocks;

    /// <summary>Nothing shows through it: while it fills the canvas, what lies under it isn't drawn.</summary>
    public bool opaque;

    /// <summary>Hidden already, but still drawn while it leaves.</summary>
    public bool lingers;

    /// <summary>Hidden still, but about to be shown, like the face of a card: its pictures are read already.</summary>
    public bool awaited;

    public Vector2 size
    {
        get => stretch == Axes.None || parent == null ? field : Choose(stretch, parent.size - margin.Size, field);
        set;
    }

    /// <summary>Its rectangle in its own units, where the pivot is (0, 0).</summary>
    public Rect Rect => Rect.From(-pivot * size, size);

    /// <summary>Its rectangle on the canvas.</summary>
    public Rect WorldRect => Rect.Transform(ToWorld);

    /// <summary>Where its pivot is on the canvas.</summary>
    public Vector2 worldPosition
    {
        get => ToWorld.Translation;
        set => position = (parent?.ToLocal(value) ?? value) - Origin;
    }

    public Matrix3x2 ToWorld => parent == null ? ToParent : ToParent * parent.ToWorld;

    public Vector2 ToLocal(Vector2 worldPoint) => Matrix3x2.Invert(ToWorld, out var back) ? Vector2.Transform(worldPoint, back) : new(float.MaxValue);

    Vector2 Origin =>
        parent == null ? Vector2.Zero
        : stretch == Axes.None ? (anchor - parent.pivot) * parent.size
        : Choose(stretch, parent.Rect.Inset(margin).At(pivot), parent.Rect.At(anchor));

    Matrix3x2 ToParent
    {
        get
        {
            var (sin, cos) = rotation == 0 ? (0, 1) : MathF.SinCos(float.DegreesToRadians(rotation));
            var place = Origin + position;
            return new(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, place.X, place.Y);
        }
    }

    /// <summary>Takes the size of what it holds, along the axes that <see cref="fit"/>.</summary>
    public void Fit(Vector2 content) => size = Choose(fit, content, size);

    /// <summary>Brings texts and flows up to date. Drawing and pointing do it; call it to measure right after a change.</summary>
    public void Arrange()
    {
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].active)
                children[i].Arrange();
        }
        foreach (var component in components)
            World.Try(component, static it => it.Arrange());
    }

    internal void Draw(in Pen outer, Rect clip)
    {
        var isSeen = (active || lingers) && alpha > 0;
        if (!isSeen && !awaited)
            return;

        var pen = new Pen(isSeen ? outer.Canvas : Lookout.On(outer.Canvas), ToParent * outer.ToWorld, alpha * outer.Alpha);
        var cover = FillsCanvas && pen.Alpha >= 1 ? TopmostCover() : -1;
        for (var i = 0; cover < 0 && i < components.Count; i++)
            World.Try((component: components[i], pen), static it => it.component.Draw(it.pen));

        var inner = clips ? clip.Intersect(Rect.Transform(pen.ToWorld)) : clip;
        if (clips)
            pen.Canvas.Clip(inner);
        for (var i = Math.Max(cover, 0); i < children.Count; i++)
            children[i].Draw(pen, inner);
        if (clips)
            pen.Canvas.Clip(clip);
    }

    bool FillsCanvas => (parent == null || stretch == Axes.Both) && size == World.Canvas.Size && ToParent.IsIdentity;

    int TopmostCover() => children.FindLastIndex(static it => it is { active: true, alpha: >= 1, FillsCanvas: true } && (it.opaque || it.TopmostCover() >= 0));

    static Vector2 Choose(Axes axes, Vector2 along, Vector2 otherwise) =>
        new((axes & Axes.X) != 0 ? along.X : otherwise.X, (axes & Axes.Y) != 0 ? along.Y : otherwise.Y);
}
