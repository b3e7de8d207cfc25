namespace Halvex;

/// <summary>A time of day on the field. What it brings are its children.</summary>
public class Hour : Component
{
    public string title = "";

    /// <summary>In this land alone it takes the place of the ordinary hour of that number.</summary>
    public int land = -1, number;

    /// <summary>Dyes the ground and what grows on it, but nobody who fights there.</summary>
    public Color light = Color.White;

    /// <summary>Veils the colour of the ground itself: a dye makes green darker, but never rose or blue.</summary>
    public Color air = Color.White.Faded(0);

    /// <summary>Dyes the mountains beside the canvas.</summary>
    public Color distance = Color.White;

    /// <summary>How brightly the lanterns burn; without light none stands there.</summary>
    public float lanterns;

    /// <summary>The edges that warn the hero. Cinnabar would hardly show on red ground.</summary>
    public Color danger = Palette.Get("cinnabar");
}
