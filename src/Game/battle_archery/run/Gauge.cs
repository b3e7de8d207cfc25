namespace Halvex;

/// <summary>Life or mana: it comes back in one lump a second.</summary>
public sealed class Gauge(float value)
{
    public float Value = value;

    float wait = 1;

    public void Regenerate(float lump, float most, float seconds)
    {
        if (Value < most && wait <= 0)
        {
            wait += 1;
            Add(lump, most);
        }
        if (wait > 0)
            wait -= seconds;
    }

    public void Add(float amount, float most) => Value = Math.Min(most, Value + amount);
}
