using System.Text;
using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Desktop;

/// <summary>Draws the world with the graphics card.</summary>
public sealed class Painter : ICanvas
{
    // What is about to come into view has its page read already.
    static readonly Edges Foresight = new(-160, -160, -160, -160);

    // What moves by less than so many pixels a frame is painted in every second one. What stands still is painted four times a second,
    // as something may have lain over the window.
    const float Creeping = 0.5f;
    const int FramesToCreep = 2, FramesToStand = 15;

    readonly GraphicsDevice device;
    readonly QuadBatch batch;
    readonly PageCache pages;
    readonly LetterCache letters;
    View view;
    Rect clip;
    bool lacksBackdrop, wasWhole;

    public Painter(GraphicsDevice device, bool waitsForPages = false)
    {
        (this.device, batch, pages) = (device, new(device), new(device) { Waits = waitsForPages });
        letters = new(device, batch.Draw);
    }

    /// <summary>Video memory of the atlas pages.</summary>
    public long PageBytes => pages.Bytes;

    /// <summary>The last picture is of a new screen or panel, some of whose pages are still on their way.</summary>
    public bool IsHalfPainted { get; private set; }

    /// <summary>Goes on reading what a half painted picture lacks, and tells whether all of it is there.</summary>
    public bool FetchPages()
    {
        pages.Fetch();
        return !pages.IsReading;
    }

    /// <summary>Like <see cref="Paint"/>, but it waits for pictures that are still on their way.</summary>
    public void PaintWhole(Rect pixels)
    {
        (var waited, pages.Waits) = (pages.Waits, true);
        Paint(pixels);
        pages.Waits = waited;
    }

    /// <summary>Fills an area of the current target: the canvas in its middle, and mountains on what is left over.</summary>
    public void Paint(Rect pixels)
    {
        Gather(pixels);
        batch.Draw();
    }

    /// <summary>Like <see cref="Paint"/>, but it leaves out a picture that looks like the last one. Tells whether it has painted.</summary>
    public bool PaintNews(Rect pixels)
    {
        var isAwaited = IsHalfPainted;
        Gather(pixels);
        var pace = batch.Way switch { 0 => FramesToStand, < Creeping => FramesToCreep, _ => 1 };
        if (!isAwaited && World.Clock.Frame % pace != 0)
        {
            batch.Drop();
            return false;
        }
        batch.Draw();
        return true;
    }

    /// <summary>Waits until all is painted, by reading a pixel. Mesa's software renderer may hang for good when it is ended at work.</summary>
    public void Finish() => device.GetBackBufferData(new Xna.Rectangle(0, 0, 1, 1), new Xna.Color[1], 0, 1);

    void Gather(Rect pixels)
    {
        view = View.Into(pixels);
        Surround(Rect.Around(Vector2.Zero, pixels.Size / view.Scale));
        Clip(World.Canvas);
        batch.BeginOnBlack();
        World.Draw(this);
        IsHalfPainted = lacksBackdrop &= pages.IsReading;
        wasWhole |= !IsHalfPainted;
        pages.NextFrame();
    }

    public void Expect(AtlasPage page)
    {
        if (!pages.Waits)
            pages.Get(page);
    }

    public void Clip(Rect area) => (clip, batch.Clip) = (area, view.PixelsOf(area));

    public void Quad(AtlasPage? page, ReadOnlySpan<Corner> corners, Color color, Blend blend)
    {
        var bounds = new Rect(corners[0].Place, corners[0].Place);
        foreach (var corner in corners)
            bounds = new(Vector2.Min(bounds.Min, corner.Place), Vector2.Max(bounds.Max, corner.Place));
        if (color.A <= 0 || bounds.Intersect(clip.Inset(Foresight)).IsEmpty)
            return;

        var (texture, seen) = (page == null ? null : pages.Get(page), bounds.Intersect(clip));
        if (seen.IsEmpty)
            return;
        if (page != null && texture == null)
        {
            // The very first picture is shown with all that belongs to it; there is no older one to excuse a gap.
            lacksBackdrop |= !wasWhole || Entrance.IsFresh || seen.Area > World.Canvas.Area / 2;
            return;
        }

        ReadOnlySpan<Corner> pixels = [InPixels(corners[0]), InPixels(corners[1]), InPixels(corners[2]), InPixels(corners[3])];
        batch.Add(texture, pixels, color, blend);
        if (page == null)
            Feather(pixels, color, blend);
    }

    public void Letter(Typeface face, Rune letter, float size, float edge, in Matrix3x2 toWorld, Color color)
    {
        var zoom = new Vector2(toWorld.M21, toWorld.M22).Length();
        if (zoom < 0.05f || Rect.Around(toWorld.Translation, new(3 * size * zoom)).Intersect(clip).IsEmpty)
            return;

        // A text that grows or shrinks borrows the next larger of a few sizes; one at rest lies exactly on the pixels.
        var density = view.Scale * Math.Min(4, MathF.Pow(2, MathF.Ceiling(2 * MathF.Log2(zoom) - 0.25f) / 2));
        var toPixels = Matrix3x2.CreateScale(1 / density, -1 / density) * toWorld * view.ToPixels;
        if (Math.Abs(toPixels.M22 - 1) < 0.001f)
            toPixels.Translation = Vector2.Round(toPixels.Translation);

        var ((min, max), offset) = letters.Get(face, letter, MathF.Round(size * density * 2) / 2, MathF.Round(edge * density * 4) / 4);
        Corner At(float x, float y) => new(Vector2.Transform(new Vector2(x, y) - min + offset, toPixels), new(x, y));
        batch.Add(letters.Texture, [At(min.X, min.Y), At(max.X, min.Y), At(max.X, max.Y), At(min.X, max.Y)], color, Blend.Normal);
    }

    Corner InPixels(Corner corner) => corner with { Place = Vector2.Transform(corner.Place, view.ToPixels) };

    // A picture brings its own soft rim. A plain shape gets one along each slanted side.
    void Feather(ReadOnlySpan<Corner> corners, Color color, Blend blend)
    {
        var inside = (corners[0].Place + corners[2].Place) / 2;
        for (var i = 0; i < 4; i++)
        {
            var (from, to) = (corners[i].Place, corners[(i + 1) % 4].Place);
            if (Math.Abs(to.X - from.X) < 0.01f || Math.Abs(to.Y - from.Y) < 0.01f)
                continue;
            var outward = Vector2.Normalize(new(to.Y - from.Y, from.X - to.X)) * 1.2f;
            outward *= MathF.CopySign(1, Vector2.Dot(outward, from - inside));
            batch.Add(null, [new(from, default), new(to, default), new(to + outward, default), new(from + outward, default)], color, blend, lastAlpha: 0);
        }
    }

    // The canvas hangs like a scroll, in a mount with a gold line, before mountains in the colour of the season.
    void Surround(Rect all)
    {
        if (all.Area <= World.Canvas.Area * 1.01f)
            return;
        var (min, max) = World.Canvas;
        foreach (var side in (ReadOnlySpan<Rect>)
            [new(all.Min, all.Max with { X = min.X }), new(all.Min with { X = max.X }, all.Max),
             new(all.Min, all.Max with { Y = min.Y }), new(all.Min with { Y = max.Y }, all.Max)])
        {
            if (!side.IsEmpty)
                Surround(all, side);
        }
    }

    void Surround(Rect all, Rect side)
    {
        Clip(side);
        var pen = new Pen(this, Matrix3x2.Identity, 1);
        batch.BeginOnBlack();

        // They cover all that lies beside the canvas, but nothing above or below it.
        if (side.Size.Y >= all.Size.Y && World.Surround is ({ } picture, var dye))
            Mountains(pen, picture, dye, all);
        else
            pen.Fill(all, Palette.Get("lacquer-deep"));
        foreach (var (width, colour) in (ReadOnlySpan<(float, string)>)[(30, "lacquer"), (24, "lacquer-red"), (7, "gold"), (4, "ink")])
            pen.Fill(Rect.Around(Vector2.Zero, World.Canvas.Size + new Vector2(2 * width)), Palette.Get(colour));
    }

    // As high as the window. They begin at the mount, the same to both sides like the wings of a door, and repeat if they must.
    static void Mountains(in Pen pen, Sprite picture, Color dye, Rect all)
    {
        var size = picture.size * (all.Size.Y / picture.size.Y);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var wing = pen with { ToWorld = Matrix3x2.CreateScale(side, 1) };
            for (var x = World.Canvas.Max.X; x < all.Max.X; x += size.X)
                wing.Sprite(picture, Rect.From(new(x, all.Min.Y), size), dye);
        }
    }
}
