namespace Halvex.Engine;

/// <summary>Steers. Its ring comes to wherever its area is pressed; keys and a pad move it too.</summary>
public sealed class Stick : Component, IPointerHandler
{
    public SceneObject background, handle;

    /// <summary>The distance of a full tilt.</summary>
    public float radius = 60;

    /// <summary>How far its ring makes way upwards while it rests.</summary>
    public float lift;

    Vector2 home;
    bool held;

    /// <summary>The tilt, at most 1 long.</summary>
    public Vector2 value
    {
        get
        {
            var tilt = held ? (World.Input.Pointer - background.worldPosition) / radius : World.Input.Steering;
            return tilt.LengthSquared() > 1 ? Vector2.Normalize(tilt) : tilt;
        }
    }

    public void OnPointer(PointerEvent what)
    {
        if (what == PointerEvent.Down)
            (held, background.worldPosition) = (true, World.Input.Pointer);
        else if (what == PointerEvent.Up)
            LetGo();
    }

    protected override void OnCreate() => home = background.position;

    // Who changes to another window lets go there, unseen.
    protected internal override void OnFrame() => held &= !World.Device.IsPlayerAway;

    protected internal override void OnHidden() => LetGo();

    protected internal override void Arrange()
    {
        if (!held)
            background.position = home + new Vector2(0, lift);
        sceneObject.alpha = held ? 0.5f : 1;    // whoever presses near his figure still sees it
        handle.position = World.Clock.IsHeld ? Vector2.Zero : value * radius * 0.7f;
    }

    void LetGo() => held = false;
}
