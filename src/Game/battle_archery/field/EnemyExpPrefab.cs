namespace Halvex;

/// <summary>An orb of experience: it hops out of the dead and shimmers. Once taken, it backs away a little and darts to the hero.</summary>
public readonly record struct EnemyExpPrefab(Vector2 Place, Since Dropped, Since? Taken = null)
{
    const float HopSeconds = 0.35f, FlightSeconds = 0.55f;

    public bool HasArrived => Taken?.Seconds >= FlightSeconds;
    public float Size => 1.3f + 0.1f * MathF.Sin(Dropped.Seconds * 4);

    public Vector2 SeenAt(Vector2 hero)
    {
        var hop = MathF.Sin(MathF.PI * Dropped.Left(HopSeconds)) * 36;
        var flown = 1 - Ease.Overshoot.At(Taken?.Left(FlightSeconds) ?? 1);
        return Vector2.Lerp(Place + new Vector2(0, hop - 20), hero, flown);
    }
}
