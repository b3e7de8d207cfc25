/*
 * Bar keeps its share in the fill image itself, while Slider holds its own value, which pointer
 * and keys set through one clamping setter and Arrange copies to the fill and the knob's anchor.
 */
namespace Halvex.Engine;

/// <summary>Shows a share from 0 to 1 by filling an image.</summary>
public sealed class Bar : Component
{
    public Image fill;

    public float value
    {
        get => fill.fillAmount;
        set => fill.fillAmount = float.IsNaN(value) ? 1 : Math.Clamp(value, 0, 1);  // 0 of 0 is all of it
    }
}

/// <summary>A share from 0 to 1 that the player sets.</summary>
public sealed class Slider : Control, IDragHandler
{
    const float KeyStep = 0.1f;

    public Image fill;
    public SceneObject knob;
    public Action<float>? onValueChanged;

    public float value
    {
        get;
        set
        {
            var old = field;
            field = Math.Clamp(value, 0, 1);
            // Compared after clamping, so a further push at either end tells nobody.
            if (field != old)
                onValueChanged?.Invoke(field);
        }
    }

    public override void OnPointer(PointerEvent what)
    {
        if (what == PointerEvent.Down && !World.Input.ByKeys)
            OnDrag(default);
    }

    /// <summary>
    /// Goes by where the pointer stands, not by the distance dragged, so a mere press can pass
    /// default.
    /// </summary>
    public void OnDrag(Vector2 by) => value = sceneObject.WorldRect.SharesOf(World.Input.Pointer).X;

    protected internal override bool OnKey(Key key)
    {
        value += key.Direction.X * KeyStep;
        return key.Direction.X != 0;
    }

    protected internal override void Arrange() => fill.fillAmount = knob.anchor.X = value;
}
