namespace Halvex;

/// <summary>A piece of the archery battle, with its short ways to the game and to the run.</summary>
public abstract class FieldPiece : Component
{
    protected static HalvexManager Game => HalvexManager.instance;
    protected static AutoRotation Run => AutoRotation.instance;
}
