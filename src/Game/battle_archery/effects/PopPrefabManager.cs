namespace Halvex;

/// <summary>One thing that jumps up, hangs and dwindles.</summary>
public class PopPrefabManager : Component
{
    const float JumpSeconds = 0.2f, FadeSeconds = 0.14f;

    public EnchantPrefabInfo? cell;

    public float seconds = 0.7f, rise = 40;

    /// <summary>Its size at first.</summary>
    public float punch = 1.2f;

    Since shown;
    Vector2 start;

    Text EnemyDamge => sceneObject.Get<Text>();

    public PopPrefabManager Begin(Vector2 position)
    {
        start = position;
        shown.Restart();
        return this;
    }

    public void UpdateUI(long value)
    {
        Span<char> figures = stackalloc char[20];
        value.TryFormat(figures, out var length, "+0;-0");
        EnemyDamge.SetText(figures[..length]);
    }

    public void UpdateSkillUI(string text) => EnemyDamge.text = text;

    protected override void OnFrame() => sceneObject.active = shown.Seconds < seconds;

    protected override void Arrange()
    {
        var jumped = Ease.Out.At(1 - shown.Left(JumpSeconds));
        sceneObject.position = start + new Vector2(0, rise * (0.8f * jumped + 0.2f * shown.Seconds / seconds));

        // It shrinks more than it fades: through a pale figure its ink edge would show.
        var remains = Math.Clamp((seconds - shown.Seconds) / FadeSeconds, 0, 1);
        sceneObject.scale = new(float.Lerp(punch, 1, jumped) * float.Lerp(0.4f, 1, remains));
        sceneObject.alpha = Ease.Out.At(remains);
    }
}
