namespace Halvex;

/// <summary>Scenery that moves by itself. What drifts out on one side of its parent comes in again on the other.</summary>
public class Drift : Component
{
    /// <summary>Units a second to the right.</summary>
    public float speed;

    /// <summary>Degrees a second against the clock.</summary>
    public float spin;

    protected override void OnFrame()
    {
        if (speed != 0)
            Carry(sceneObject, speed * Clock.FrameLength);
        sceneObject.rotation = (sceneObject.rotation + spin * Clock.FrameLength) % 360;
    }

    /// <summary>Moves it to the right, and round to the left again.</summary>
    public static void Carry(SceneObject it, float way)
    {
        var round = it.parent!.size.X + it.size.X * Math.Abs(it.scale.X);
        it.position.X = MathF.IEEERemainder(it.position.X + way, round);
    }
}
