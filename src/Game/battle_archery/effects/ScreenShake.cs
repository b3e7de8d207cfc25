namespace Halvex;

/// <summary>Shakes the field under a heavy blow; the display stays still.</summary>
public class ScreenShake : Component
{
    public float shakeTime = 0.35f;

    Since shaken;
    float strength;

    float Swing => strength * Ease.In.At(shaken.Left(shakeTime));

    /// <summary>By so many units at first. A lighter shake does not cut a heavier one short.</summary>
    public void Shake(float units)
    {
        if (units < Swing)
            return;
        strength = units;
        shaken = Since.Now;
    }

    protected override void Arrange() =>
        sceneObject.position = Swing * new Vector2(MathF.Sin(shaken.Seconds * 71), MathF.Cos(shaken.Seconds * 53));
}
