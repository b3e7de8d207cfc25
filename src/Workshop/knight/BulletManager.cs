/*
 * Moves a pooled shot straight ahead in each frame and, while it is under an Arena, looks for
 * contacts around it. Meeting the border, an enemy or a wall schedules its return to ObjectPool
 * for reuse.
 */
namespace Halvex.Workshop;

/// <summary>A shot of the knight. It flies along its own up axis until it meets something.</summary>
public class BulletManager : Component
{
    const float Radius = 4, SecondsBeyondBorder = 1;

    public int BulletId;
    public float BulletSpeed = 50;

    readonly Contacts contacts;

    public BulletManager() => contacts = new(OnContact);

    protected override void OnShown() => contacts.Forget();

    protected override void OnFrame()
    {
        // Rotation 0 gives the direction (0, 1), and rotation 90 gives (-1, 0).
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(sceneObject.rotation));
        sceneObject.position += new Vector2(-sin, cos) * BulletSpeed * World.Clock.Delta;
        if (sceneObject.FindAbove<Arena>() is { } arena)
            contacts.Update(arena, sceneObject, sceneObject.position, Radius);
    }

    void OnContact(ContactPhase phase, Collider other)
    {
        if (phase != ContactPhase.Begins)
            return;

        var name = other.sceneObject.name;
        // A return that is already pending is left alone, so touching the border again does not
        // schedule another.
        if (name == "Border" && !IsPending(Recycle))
        {
            After(SecondsBeyondBorder, Recycle);
        }
        else if (name.Contains("Enemy") || name.Contains("wall"))
        {
            After(Clock.FrameLength, Recycle);
            Log.Info($"{name} : {sceneObject.name} : {World.Clock.Time:0.00}");
        }
    }

    void Recycle() => ObjectPool.GetInstance().RecycleObj(sceneObject);
}
