namespace Halvex;

/// <summary>A light that crosses its parent from left to right, over and over, while it is shown.</summary>
public class Sweep : Component
{
    const float Reach = 240, Seconds = 2;

    protected override void OnFrame() => sceneObject.position.X = float.Lerp(-Reach, Reach, (float)(World.Clock.RealTime % Seconds) / Seconds);
}
