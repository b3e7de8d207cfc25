namespace Halvex;

/// <summary>One thing that jumps up, hangs and fades.</summary>
public class PopPrefabManager : Component
{
    const float JumpSeconds = 0.2f, FadeSeconds = 0.25f;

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

    public void UpdateUI(int value)
    {
        Span<char> figures = stackalloc char[12];
        value.TryFormat(figures, out var length, "+0;-0");
        EnemyDamge.SetText(figures[..length]);
    }

    public void UpdateSkillUI(string text) => EnemyDamge.text = text;

    protected override void OnFrame() => sceneObject.active = shown.Seconds < seconds;

    protected override void Arrange()
    {
        var jumped = Ease.Out.At(1 - shown.Left(JumpSeconds));
        sceneObject.position = start + new Vector2(0, rise * (0.8f * jumped + 0.2f * shown.Seconds / seconds));
        sceneObject.scale = new(float.Lerp(punch, 1, jumped));
        sceneObject.alpha = Math.Clamp((seconds - shown.Seconds) / FadeSeconds, 0, 1);
    }
}
