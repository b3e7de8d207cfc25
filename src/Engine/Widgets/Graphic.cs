namespace Halvex.Engine;

/// <summary>A component that is seen: an image or a text.</summary>
public abstract class Graphic : Component
{
    public Color color = Color.White;
}
