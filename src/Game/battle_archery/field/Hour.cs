namespace Halvex;

/// <summary>A time of day on the field. What it brings are its children.</summary>
public class Hour : Component
{
    public string title = "";

    /// <summary>Dyes the ground and what grows on it, but nobody who fights there.</summary>
    public Color light = Color.White;

    /// <summary>Dyes the mountains beside the canvas.</summary>
    public Color distance = Color.White;

    /// <summary>How brightly the lanterns burn; without light none stands there.</summary>
    public float lanterns;
}
