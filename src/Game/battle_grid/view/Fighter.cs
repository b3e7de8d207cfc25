namespace Halvex;

/// <summary>
/// One of the two in a close-up: the body and weapon of his profession, in his own colours and under his own head.
/// The object's middle is where he stands.
/// </summary>
public class Fighter : Component
{
    /// <summary>What the pictures leave free below the ground.</summary>
    const float Margin = 7;

    Sprite[] body = [];
    Sprite[][] dyes = [];
    Sprite? hair, face;

    public int FrameCount => body.Length;

    /// <summary>The last one stays.</summary>
    public int Frame { get; set; }

    /// <summary>He bends forward by this share of his height, and his feet stay where they are.</summary>
    public float Lean { get; set; }

    /// <summary>Shows him as a white shape.</summary>
    public bool Flashes { get; set; }

    /// <param name="unit">Who he is.</param>
    /// <param name="kind">"attack" or "def".</param>
    public void Enter(PlayerInfo unit, string kind)
    {
        (body, dyes) = (UnitLook.Frames(kind, unit.PlayerProfession), UnitLook.Dyes(kind, unit.PlayerProfession));
        (hair, face) = (unit.Head("hair"), unit.Head("face"));
    }

    protected override void Draw(in Pen pen)
    {
        if (body.Length == 0)
            return;
        var (frame, top) = (Math.Clamp(Frame, 0, body.Length - 1), body[0].size.Y - Margin);
        var posed = pen with { ToWorld = new Matrix3x2(1, 0, Lean, 1, 0, 0) * pen.ToWorld };
        Lay(posed, hair, top);
        Lay(posed, body[frame], top);
        for (var i = 0; i < face?.Colours.Length && !Flashes; i++)
        {
            if (dyes[i].ElementAtOrDefault(frame) is { } dyed)
                posed.Sprite(dyed, Area(dyed, top), face.Colours[i], Blend.Light);
        }
        Lay(posed, face, top);
    }

    void Lay(in Pen pen, Sprite? piece, float top)
    {
        if (piece != null)
            pen.Sprite(piece, Area(piece, top), Color.White, Flashes ? Blend.Flat : Blend.Normal);
    }

    // A rider's pictures go further down than those of his head.
    static Rect Area(Sprite piece, float top) => Rect.From(new(-piece.size.X / 2, top - piece.size.Y), piece.size);
}
