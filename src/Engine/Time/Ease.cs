namespace Halvex.Engine;

/// <summary>How a tween spends its time. <see cref="Out"/> starts fast and slows down; <see cref="Overshoot"/> goes a little too far first.</summary>
public enum Ease { Out, Linear, In, InOut, Overshoot, InOutBack }

public static class Easing
{
    /// <summary>The share of the way that is done after a share of the time.</summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Out => t * (2 - t),
        Ease.In => t * t,
        Ease.InOut => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Ease.Overshoot => 1 + (t - 1) * (t - 1) * (2.70158f * (t - 1) + 1.70158f),
        Ease.InOutBack => t < 0.5f ? (1 - Ease.Overshoot.At(1 - 2 * t)) / 2 : (1 + Ease.Overshoot.At(2 * t - 1)) / 2,
        _ => t,
    };
}
