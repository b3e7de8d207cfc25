namespace Halvex;

/// <summary>Scenery that moves by itself. What drifts out on one side of the screen comes in again on the other.</summary>
public class Drift : Component
{
    /// <summary>Units a second to the right.</summary>
    public float speed;

    /// <summary>Degrees a second against the clock.</summary>
    public float spin;

    protected override void OnFrame()
    {
        var round = World.Canvas.Size.X + sceneObject.size.X * Math.Abs(sceneObject.scale.X);
        sceneObject.position.X = MathF.IEEERemainder(sceneObject.position.X + speed * Clock.FrameLength, round);
        sceneObject.rotation = (sceneObject.rotation + spin * Clock.FrameLength) % 360;
    }
}
