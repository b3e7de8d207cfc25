namespace Halvex.Engine;

/// <summary>A choice that is on or off.</summary>
public sealed class Toggle : Control
{
    public Image mark;
    public Sprite? onSprite, offSprite;

    /// <summary>Told of every real change, by the player or by code.</summary>
    public Action<bool>? onValueChanged;

    bool on;

    public bool isOn
    {
        get => on;
        set
        {
            if (value == on)
                return;
            on = value;
            onValueChanged?.Invoke(value);
        }
    }

    public void SetWithoutNotify(bool value) => on = value;

    protected override void OnClick() => isOn = !isOn;

    protected internal override void Arrange() => mark.sprite = on ? onSprite : offSprite;
}
