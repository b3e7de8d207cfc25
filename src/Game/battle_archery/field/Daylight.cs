namespace Halvex;

/// <summary>
/// The ground of the field in the light of the hour. Every ten stages it is an hour later; with a new morning comes a new land.
/// </summary>
public class Daylight : FieldPiece
{
    const int StagesALand = 100, StagesAnHour = 10, Lands = 9;
    const float TurnSeconds = 2.5f;

    // Bound by name from the document in assets/scenes.
    public Box air;
    public Image GroundImage;
    public Season season;
    public Hour[] hours;

    Hour now, before;
    Since turned;

    public string Title => now.title;
    public Color Light => Color.Lerp(before.light, now.light, Share);
    public Color Danger => Color.Lerp(before.danger, now.danger, Share);
    public float Lanterns => float.Lerp(before.lanterns, now.lanterns, Share);

    float Share => 1 - turned.Left(TurnSeconds);

    /// <summary>Each hundred stages have their own land, and after nine they begin again.</summary>
    public static string FloorOf(int stage) => $"floor_{LandOf(stage) + 10}";

    /// <summary>The last hour ends with the boss of the hundredth stage.</summary>
    public static int HourOf(int stage) => (stage - 1) % StagesALand / StagesAnHour;

    /// <summary>Shows land and hour at once.</summary>
    public void Show(int stage)
    {
        (GroundImage.sprite, season.Land) = (Game.gameresource.Floor.LoadImage(FloorOf(stage)), LandOf(stage));
        if (now != HourAt(stage))
            (before, now, turned) = (HourAt(stage), HourAt(stage), default);
    }

    /// <summary>Passes on to the hour of the next stage.</summary>
    /// <returns>Whether one has begun.</returns>
    public bool Follow(int stage)
    {
        var next = HourAt(stage);
        if (next == now)
            return false;
        (before, now, turned) = (now, next, Since.Now);
        return true;
    }

    protected override void Arrange()
    {
        var haze = Color.Lerp(before.air, now.air, Share);
        (air.color, air.sceneObject.active) = (haze with { A = 1 }, haze.A > 0);
        (GroundImage.color, season.Tint) = (Light.Faded(1 - haze.A), Color.Lerp(before.distance, now.distance, Share));
        foreach (var hour in hours)
        {
            var seen = hour == now ? Share : hour == before ? 1 - Share : 0;
            (hour.sceneObject.active, hour.sceneObject.alpha) = (seen > 0, seen);
        }
    }

    Hour HourAt(int stage) =>
        Array.Find(hours, hour => (hour.land, hour.number) == (LandOf(stage), HourOf(stage))) ?? hours[HourOf(stage)];

    static int LandOf(int stage) => stage / StagesALand % Lands;
}
