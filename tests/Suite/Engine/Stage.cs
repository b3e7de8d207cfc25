using System.Xml.Linq;

namespace Halvex.Tests;

/// <summary>A small scene of its own for a test of the engine.</summary>
static class Stage
{
    public static Playtest With(string elements = "")
    {
        Documents.UseScriptsOf(typeof(Stage).Assembly);
        return new(scene: root => Documents.Create(XElement.Parse($"<Panel script='Probe'>{elements}</Panel>"), root));
    }
}

/// <summary>Counts what the engine does to it.</summary>
public class Probe : Component
{
    public SceneObject[]? btns;
    public Text? label;
    public Probe? inner;
    public int speed, frames, steps, shown, hidden;

    protected override void OnFrame() => frames++;

    protected override void OnStep() => steps++;

    protected override void OnShown() => shown++;

    protected override void OnHidden() => hidden++;
}

/// <summary>Breaks when it is put down.</summary>
public class Glass : Component, IDragHandler
{
    public void OnDrag(Vector2 by) { }

    public void OnDragEnd() => throw new InvalidOperationException("broken");
}

/// <summary>Can be neither placed nor drawn.</summary>
public class Torn : Component
{
    protected override void Arrange() => throw new InvalidOperationException("torn");

    protected override void Draw(in Pen pen) => throw new InvalidOperationException("torn");
}

public class Needy : Component
{
    public Text title;
    public SceneObject[] places;
    public Image? optional;
}

/// <summary>A price.</summary>
public class Tag : Component, IPriced
{
    public int amount = 5;

    (int, long) IPriced.Price => (1, amount);
}
