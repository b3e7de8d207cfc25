namespace Halvex.Workshop;

/// <summary>Plays the frames of an effect, each at its own size.</summary>
public class EffectTest : Component
{
    const float FrameSeconds = 0.1f;

    public Image Effect;
    public Sprite[] sprites;

    int protype, idx;

    protected override void OnCreate() => Repeat(FrameSeconds, UpdateUI);

    void UpdateUI()
    {
        protype = Math.Max(1, (protype + 1) % 5);
        Log.Info($"{protype}");
        idx %= sprites.Length;
        Effect.sprite = sprites[idx++];
        Effect.SetNativeSize();
    }
}
