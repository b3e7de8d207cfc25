namespace Halvex;

/// <summary>One thing that jumps up, hangs and dwindles.</summary>
public class PopPrefabManager : Component
{
    const float JumpSeconds = 0.2f, FadeSeconds = 0.14f, ReadSeconds = 0.3f;

    public Text? EnemyDamge;
    public EnchantPrefabInfo? cell;

    public float seconds = 0.7f, rise = 40;

    /// <summary>Its size at first.</summary>
    public float punch = 1.2f;

    /// <summary>Of two numbers in one place the higher rank is seen; 0 = it is no number.</summary>
    public int rank;

    Since shown;

    public Vector2 Start { get; private set; }

    /// <summary>It has given way to another.</summary>
    public bool IsMuted { get; set; }

    public PopPrefabManager Begin(Vector2 position)
    {
        (Start, shown, IsMuted) = (position, Since.Now, false);
        return this;
    }

    /// <summary>Once there was time to read it, it gives way to any newcomer.</summary>
    public bool Outranks(PopPrefabManager newcomer) => rank >= newcomer.rank && shown.Seconds < ReadSeconds;

    public void UpdateUI(long value) => EnemyDamge!.SetText(Util.Write(value, stackalloc char[20], "+0;-0"));

    public void UpdateSkillUI(string text) => EnemyDamge!.text = text;

    protected override void OnFrame() => sceneObject.active = shown.Seconds < seconds;

    protected override void Arrange()
    {
        var jumped = Ease.Out.At(1 - shown.Left(JumpSeconds));
        sceneObject.position = Start + new Vector2(0, rise * (0.8f * jumped + 0.2f * shown.Seconds / seconds));

        // It shrinks more than it fades: through a pale figure its ink edge would show.
        var remains = Math.Clamp((seconds - shown.Seconds) / FadeSeconds, 0, 1);
        sceneObject.scale = new(float.Lerp(punch, 1, jumped) * float.Lerp(0.4f, 1, remains));
        sceneObject.alpha = IsMuted ? 0 : Ease.Out.At(remains);
    }
}
