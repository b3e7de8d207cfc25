namespace Halvex;

/// <summary>An orb of experience. It counts as soon as it is taken; its flight to the hero is for the eye.</summary>
public class EnemyExpPrefab : FieldPiece
{
    const float HopSeconds = 0.35f, FlightSeconds = 0.55f;

    Since dropped, taken;

    public Vector2 Place { get; private set; }
    public bool IsTaken { get; private set; }

    public void Drop(Vector2 place)
    {
        (Place, IsTaken) = (place, false);
        dropped.Restart();
    }

    public void Take()
    {
        IsTaken = true;
        taken.Restart();
    }

    protected override void OnFrame()
    {
        if (!IsTaken || taken.Seconds < FlightSeconds)
            return;
        sceneObject.active = false;
        Run.sparks.Glint(Run.HeroPosition);
    }

    // It backs away a little before it darts in.
    protected override void Arrange()
    {
        var hop = MathF.Sin(MathF.PI * dropped.Left(HopSeconds)) * 36;
        var flown = IsTaken ? 1 - Ease.Overshoot.At(taken.Left(FlightSeconds)) : 0;
        sceneObject.position = Vector2.Lerp(Place + new Vector2(0, hop - 20), Run.HeroPosition, flown);
        sceneObject.scale = new(1.3f + 0.1f * MathF.Sin(dropped.Seconds * 4));
    }
}
