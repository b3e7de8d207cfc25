namespace Halvex;

/// <summary>A piece of the archery battle, with its short ways to the game and to the run.</summary>
public abstract class FieldPiece : Component
{
    protected static HalvexManager Game => HalvexManager.instance;
    protected static AutoRotation Run => AutoRotation.instance;

    /// <summary>One of the fight's many sounds, from its place on the field. What matters is played by <see cref="Audio.Play"/> itself.</summary>
    protected static void Hear(string? effect, Vector2 place, float gap = 0.05f)
    {
        if (effect != null)
            World.Audio.PlayAmong(effect, side: (place.X - Run.HeroPosition.X) / World.Canvas.Max.X, gap);
    }
}
