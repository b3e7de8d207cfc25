namespace Halvex.Engine;

/// <summary>One sheet of pictures. It is read when it is first drawn; without a window, never.</summary>
public sealed class AtlasPage(string file)
{
    public string File => file;
}

/// <summary>A named picture on an atlas page.</summary>
public sealed class Sprite
{
    public required string name { get; init; }

    /// <summary>Its native size in units. It has more pixels than that, to stay sharp in a large window.</summary>
    public required Vector2 size { get; init; }

    public required AtlasPage Page { get; init; }

    /// <summary>Where it lies on the page, in pixels from the top left.</summary>
    public required Rect Pixels { get; init; }

    /// <summary>The part of the frame that is stored; the rest is empty.</summary>
    public required Rect Inner { get; init; }

    /// <summary>The rim that keeps its size when the picture is stretched.</summary>
    public Edges Border { get; init; }

    /// <summary>Colours in which other pictures are dyed to go with this one.</summary>
    public Color[] Colours { get; init; } = [];

    public Rect Frame => new(Vector2.Zero, size);

    public Vector2 PixelAt(Vector2 pointOfFrame)
    {
        var shares = Inner.SharesOf(pointOfFrame);
        return Pixels.At(shares with { Y = 1 - shares.Y });
    }

    public override string ToString() => name;
}
