namespace Halvex.Engine;

public enum EntranceKind { Fade, Pop, Slide }

/// <summary>
/// Lets a panel arrive and leave. Only the picture takes time: for the game it is shown or hidden at once.
/// What pops up is heard, too.
/// </summary>
public sealed class Entrance : Component
{
    const float ArriveSeconds = 0.18f, LeaveSeconds = 0.12f, SlideUnits = 24;

    public EntranceKind enters;

    /// <summary>What pops or slides, when not the whole object; the whole object fades.</summary>
    public SceneObject? moving;

    Tween tween;
    float slid;

    static long lastArrival;

    /// <summary>Some panel has just come into view, so its pictures are worth a short wait.</summary>
    public static bool IsFresh => Environment.TickCount64 - lastArrival < 1000 * ArriveSeconds;

    protected internal override void OnShown()
    {
        tween.Kill();
        sceneObject.lingers = false;
        lastArrival = Environment.TickCount64;
        Arrive(0);
        Sound("popup");
        tween = sceneObject.Animate(ArriveSeconds, Arrive).Eased(Ease.Linear).InRealTime();
    }

    protected internal override void OnHidden()
    {
        tween.Finish();
        if (sceneObject.opaque)
            lastArrival = Environment.TickCount64;      // of what lay hidden under it
        if (sceneObject.active || enters == EntranceKind.Slide)
            return;     // it leaves with an ancestor, or another page takes its place
        Sound("popdown");
        sceneObject.lingers = true;
        tween = sceneObject.FadeTo(0, LeaveSeconds).InRealTime().Then(() => sceneObject.lingers = false);
    }

    void Sound(string effect)
    {
        if (enters == EntranceKind.Pop)
            World.Audio.Play(effect);
    }

    void Arrive(float share)
    {
        var target = moving ?? sceneObject;
        sceneObject.alpha = Ease.Out.At(share);
        if (enters == EntranceKind.Pop)
            target.scale = new(float.Lerp(0.92f, 1, Ease.Overshoot.At(share)));
        if (enters == EntranceKind.Slide)
        {
            var offset = SlideUnits * (1 - Ease.Out.At(share));
            (target.position.X, slid) = (target.position.X + offset - slid, offset);
        }
    }
}
