namespace Halvex;

/// <summary>Tells a display when the saved game has changed, so that nobody has to remember to redraw it.</summary>
public struct SaveWatch
{
    long seen;

    /// <summary>Since it was last asked.</summary>
    public bool HasChanged()
    {
        var before = seen;
        seen = World.Preferences.Revision;
        return seen != before;
    }
}
