namespace Halvex;

/// <summary>The warning of a boss: a band that crosses the field.</summary>
public class ArrowStoneUIManager : ManagerBase
{
    const float Offstage = 700, SlideSeconds = 0.25f, StaySeconds = 2;

    // Bound by name from the document in assets/scenes.
    public SceneObject band;

    public override void Show()
    {
        Hide();
        base.Show();
        World.Audio.Play("boss-warning");
        band.position.X = Offstage;
        band.MoveXTo(0, SlideSeconds);
        band.MoveXTo(-Offstage, SlideSeconds).Eased(Ease.In).Delayed(StaySeconds).Then(Hide);
    }

    protected override void OnHidden() => band.KillTweens();
}
