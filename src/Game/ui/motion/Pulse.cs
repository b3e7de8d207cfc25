namespace Halvex;

/// <summary>Swells and fades, over and over, to draw the eye.</summary>
public class Pulse : Component
{
    const float Period = 1.6f;

    public float faintest = 0.55f;

    protected override void OnFrame() =>
        sceneObject.alpha = float.Lerp(faintest, 1, 0.5f + 0.5f * float.CosPi((float)(World.Clock.RealTime % Period) * 2 / Period));
}
