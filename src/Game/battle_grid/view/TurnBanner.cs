namespace Halvex;

/// <summary>The band across the field that names the phase, with a rider who gallops along it.</summary>
public class TurnBanner : ManageBase
{
    public const float turntime = 2;
    const float FramePeriod = 0.1f, UnrollSeconds = 0.18f, Gallop = 420;

    // Bound by name from the document in assets/scenes.
    public SceneObject TurnImage;
    public Flipbook TurnIcon;
    public Text TurnText;
    public Box cloth;

    public Color own, hostile;

    Since shown;
    bool isEnemy;

    public void Show(string text, bool enemy)
    {
        (TurnText.text, isEnemy, shown, cloth.color) = (text, enemy, Since.Now, enemy ? hostile : own);
        var riders = Game.gameresource.Skill.Frames("run_");
        TurnIcon.Play(enemy ? riders[..4] : riders[4..], FramePeriod);
        World.Audio.Play(enemy ? "skill-11-drum" : "march-horn");
        Show();
    }

    protected override void Arrange()
    {
        var open = Math.Clamp(Math.Min(shown.Seconds, turntime - shown.Seconds) / UnrollSeconds, 0, 1);
        (TurnImage.scale.Y, sceneObject.alpha) = (Ease.Out.At(open), Math.Min(1, 2 * open));
        TurnIcon.sceneObject.position.X = float.Lerp(-Gallop, Gallop, shown.Left(turntime)) * (isEnemy ? -1 : 1);
    }
}
