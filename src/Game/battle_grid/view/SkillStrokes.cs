namespace Halvex;

/// <summary>The frames of skills on the tiles where they land, and the weapon that flies there from afar.</summary>
public class SkillStrokes : Component
{
    public const float skillspeed = 0.1f, FlightSeconds = 0.16f;
    const float Width = 112, Lift = 14;

    readonly List<Stroke> strokes = [];
    (Sprite? Weapon, Vector2 From, Vector2 To, Since Thrown) flight;

    public static float SecondsOf(Skill skill) => skill.count * Math.Max(1, skill.loopcount) * skillspeed;

    public void Add(Skill skill, Vector2 place, bool mirrored = false, float delay = 0)
    {
        strokes.RemoveAll(static stroke => stroke.Age >= stroke.Seconds);
        if (SkillLoadSprite(skill) is not [_, ..] frames)
            return;
        var size = new Vector2(mirrored ? -Width : Width, Width) * skill.scale;
        strokes.Add(new(frames, place + new Vector2(skill.offsetx, skill.offsety + Lift), size, SecondsOf(skill), delay, Since.Now));
    }

    public void Throw(Sprite? weapon, Vector2 from, Vector2 to) => flight = (weapon, from, to, Since.Now);

    public void Clear()
    {
        strokes.Clear();
        flight = default;
    }

    protected override void Draw(in Pen pen)
    {
        foreach (var stroke in strokes)
        {
            if (stroke.Age >= 0 && stroke.Age < stroke.Seconds)
                SkillShow(pen, stroke);
        }
        if (flight is ({ } weapon, var from, var to, var thrown) && thrown.Seconds < FlightSeconds)
        {
            var place = Vector2.Lerp(to, from, thrown.Left(FlightSeconds)) + new Vector2(0, Lift);
            var posed = pen with { ToWorld = Matrix3x2.CreateRotation(MathF.Atan2(to.Y - from.Y, to.X - from.X)) * pen.Moved(place).ToWorld };
            posed.Sprite(weapon, Rect.Around(Vector2.Zero, weapon.size * 0.7f), Color.White);
        }
    }

    static Sprite[] SkillLoadSprite(Skill skill) => HalvexManager.instance.gameresource.Skill.Frames(skill.iconname + "_");

    static void SkillShow(in Pen pen, Stroke stroke)
    {
        var posed = pen with { ToWorld = Matrix3x2.CreateScale(stroke.Size) * pen.Moved(stroke.Place).ToWorld };
        posed.Sprite(stroke.Frames[(int)(stroke.Age / skillspeed) % stroke.Frames.Length], Rect.Around(Vector2.Zero, Vector2.One), Color.White);
    }

    readonly record struct Stroke(Sprite[] Frames, Vector2 Place, Vector2 Size, float Seconds, float Delay, Since Begun)
    {
        public float Age => Begun.Seconds - Delay;
    }
}
