namespace Halvex;

/// <summary>What the boats pass on their way. It follows the one in front, and stands still when that does.</summary>
public class River : Component
{
    const float UnitsPerMetre = 14, BankShare = 0.6f, BuoyStep = 88, StartLine = -164, FinishLine = 286;

    // A longer way than this between two lists was not rowed: the race is a new one, or has just come into view.
    const int LongestStep = 20;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] water, bank, buoys;
    public SceneObject start, finish;

    float metres;

    public void Flow(int distance, float seconds)
    {
        var from = metres;
        sceneObject.KillTweens();
        if (Math.Abs(distance - from) > LongestStep)
            Pass(distance);
        else
            sceneObject.Animate(seconds, share => Pass(float.Lerp(from, distance, share))).Eased(Ease.Linear).InRealTime();
    }

    protected override void OnCreate() => Pass(0);

    void Pass(float place)
    {
        var way = (metres - place) * UnitsPerMetre;
        metres = place;
        foreach (var thing in water)
            Drift.Carry(thing, way);
        foreach (var thing in bank)
            Drift.Carry(thing, way * BankShare);
        foreach (var line in buoys)
            line.position.X = MathF.IEEERemainder(line.position.X + way, BuoyStep);
        start.position.X = StartLine - metres * UnitsPerMetre;
        finish.position.X = FinishLine + (LongBoatManager.dismax - metres) * UnitsPerMetre;
    }
}
