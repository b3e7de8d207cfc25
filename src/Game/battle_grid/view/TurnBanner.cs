namespace Halvex;

/// <summary>
/// The band across the field that names the phase, with a rider who gallops along it. The battle waits for it,
/// unless it comes as a strip above the field: then the units act already.
/// </summary>
public class TurnBanner : ManageBase
{
    public const float turntime = 2;
    const float FramePeriod = 0.1f, UnrollSeconds = 0.18f, Gallop = 420, StripScale = 0.4f;

    // Bound by name from the document in assets/scenes.
    public SceneObject TurnImage;
    public Flipbook TurnIcon;
    public Text TurnText;
    public Box cloth;
    public SceneObject automatic;

    public Color own, hostile;

    Since shown;
    int heading;
    bool isStrip;

    /// <summary>The battle waits for it.</summary>
    public bool Holds => sceneObject.active && !isStrip;

    static Sprite[] Riders => Game.gameresource.Skill.Frames("run_");

    /// <summary>The next one begins in the middle of the field, or as a strip at this height.</summary>
    public void Place(float? stripHeight, bool isAutomatic)
    {
        isStrip = stripHeight != null;
        (sceneObject.position, sceneObject.scale) = (new(0, stripHeight ?? 30), new(isStrip ? StripScale : 1));
        automatic.active = isAutomatic && !isStrip;
    }

    public void ShowTurnAnimatorPlayer(int turn) => Unroll($"玩家回合:{turn}", own, Riders[4..], "march-horn", towards: +1);

    public void ShowTurnAnimatorEnemy(int turn) => Unroll($"敌人回合:{turn}", hostile, Riders[..4], "skill-11-drum", towards: -1);

    protected override void OnFrame()
    {
        if (shown.Seconds >= turntime)
            Hide();
    }

    protected override void Arrange()
    {
        var open = Math.Clamp(Math.Min(shown.Seconds, turntime - shown.Seconds) / UnrollSeconds, 0, 1);
        (TurnImage.scale.Y, sceneObject.alpha) = (Ease.Out.At(open), Math.Min(1, 2 * open));
        TurnIcon.sceneObject.position.X = float.Lerp(-Gallop, Gallop, shown.Left(turntime)) * heading;
    }

    void Unroll(string text, Color color, Sprite[] rider, string sound, int towards)
    {
        (TurnText.text, cloth.color) = (text, color);
        (heading, shown) = (towards, Since.Now);
        TurnIcon.Play(rider, FramePeriod);
        World.Audio.Play(sound);
        Show();
    }
}
