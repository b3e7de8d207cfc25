namespace Halvex.Workshop;

/// <summary>One tile of the knight's map.</summary>
public class KnightFloorManager : Component
{
    public Image Floor;
}
