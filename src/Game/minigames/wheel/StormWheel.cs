namespace Halvex;

/// <summary>
/// The wheel over the immortal, with lightning on as many fields as are armed. It stops on any field that fits the outcome:
/// the pointer moves on by one each time, so whoever saw its own field would know all that is to come.
/// </summary>
public class StormWheel : Component
{
    const int WholeTurns = 2;
    const float FieldDegrees = 360f / RouletteRun.Fields, OffCentre = 16, TickSeconds = 0.05f;

    // Bound by name from the document in assets/scenes.
    public SceneObject face, needle, landed;
    public SceneObject[] armed;

    int stopped;
    Tween spent;

    /// <summary>Those on which the player sees lightning.</summary>
    public List<int> Fields { get; private set; } = [];

    public void Arm(IEnumerable<int> fields)
    {
        Fields = [.. fields];
        spent.Finish();
        landed.alpha = 0;
        foreach (var (field, lightning) in armed.Index())
            (lightning.active, lightning.alpha, lightning.rotation) = (Fields.Contains(field), 1, -FieldDegrees * field);
    }

    /// <summary>Fast, and then slower and slower.</summary>
    public Tween Turn(float seconds, bool ontoThunder)
    {
        spent.Finish();
        stopped = Chance.Looks.OneOf([.. Enumerable.Range(0, armed.Length).Where(field => Fields.Contains(field) == ontoThunder)]);
        var goal = 180 + FieldDegrees * stopped + Chance.Looks.Range(-OffCentre, OffCentre);
        var (from, passed) = (face.rotation % 360, 0);
        var way = 360 * WholeTurns + (from - goal + 3 * 360) % 360;
        landed.rotation = -FieldDegrees * stopped;
        return face.Animate(seconds, share =>
        {
            var gone = way * (1 - MathF.Pow(1 - share, 2.3f));
            (face.rotation, landed.alpha) = (from - gone, share == 1 ? 1 : 0);
            if (passed != (passed = (int)(gone / FieldDegrees)))
                Tick();
        }).Eased(Ease.Linear);
    }

    /// <summary>The field over the immortal spends its lightning.</summary>
    public void Discharge(float seconds)
    {
        Fields.Remove(stopped);
        var lightning = armed[stopped];
        spent = lightning.FadeTo(0, seconds).Eased(Ease.In).Then(() => lightning.active = false);
    }

    void Tick()
    {
        World.Audio.Play("thunder-tick", TickSeconds);
        needle.KillTweens();
        needle.rotation = 24;
        needle.TurnTo(0, 0.15f);
    }
}
