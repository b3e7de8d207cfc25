namespace Halvex.Engine;

/// <summary><see cref="Stretch"/> keeps the rim of a nine-slice; <see cref="Fit"/> keeps the proportions; <see cref="Tile"/> repeats.</summary>
public enum ImageMode { Stretch, Fit, Tile }

/// <summary>The way in which an image fills up; <see cref="Round"/> goes with the clock from the top.</summary>
public enum FillWay { Right, Up, Left, Down, Round }

/// <summary>Shows a sprite in the object's rectangle.</summary>
public sealed class Image : Graphic
{
    const float OutlineWidth = 2.5f;

    public Sprite? sprite;
    public ImageMode mode;
    public Blend blend;
    public FillWay fillWay;

    /// <summary>The share that is shown, 0 to 1.</summary>
    public float fillAmount = 1;

    /// <summary>A line around the picture's shape; clear for none.</summary>
    public Color outlineColor = Color.Clear;

    /// <summary>The size of one tile; zero for the sprite's own.</summary>
    public Vector2 tileSize;

    /// <summary>Moves the tiles under the rectangle.</summary>
    public Vector2 tileOffset;

    public void SetNativeSize() => sceneObject.size = sprite?.size ?? Vector2.Zero;

    protected internal override void Arrange()
    {
        if (sprite != null && sceneObject.fit != Axes.None)
            sceneObject.Fit(sprite.size);
    }

    protected internal override void Draw(in Pen pen)
    {
        if (sprite == null || !(fillAmount > 0))
            return;
        for (var i = 0; outlineColor.A > 0 && i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            Draw(pen.Moved(new Vector2(cos, sin) * OutlineWidth), sprite, outlineColor.Faded(color.A), Blend.Flat);
        }
        Draw(pen, sprite, color, blend);
    }

    /// <summary>Draws the picture once more, as light.</summary>
    internal void Shine(in Pen pen, float strength)
    {
        if (sprite != null)
            Draw(pen, sprite, color.Faded(strength), Blend.Light);
    }

    void Draw(in Pen pen, Sprite sprite, Color color, Blend blend)
    {
        var area = sceneObject.Rect;
        if (mode == ImageMode.Fit)
            area = Rect.Around(area.Centre, sprite.size * Math.Min(area.Size.X / sprite.size.X, area.Size.Y / sprite.size.Y));

        if (fillWay == FillWay.Round && fillAmount < 1)
            DrawSector(pen, sprite, area, color, blend);
        else if (mode == ImageMode.Tile)
            DrawTiles(pen, sprite, area, color, blend);
        else if (mode == ImageMode.Stretch && sprite.Border != default)
            DrawSlices(pen, sprite, area, color, blend);
        else
            pen.Sprite(sprite, sprite.Frame, area, Filled(area), color, blend);
    }

    Rect Filled(Rect area)
    {
        var empty = area.Size * Math.Max(0, 1 - fillAmount);
        return area.Inset(fillWay switch
        {
            FillWay.Right => new(0, 0, empty.X, 0),
            FillWay.Up => new(0, empty.Y, 0, 0),
            FillWay.Left => new(empty.X, 0, 0, 0),
            _ => new(0, 0, 0, empty.Y),
        });
    }

    void DrawSlices(in Pen pen, Sprite sprite, Rect area, Color color, Blend blend)
    {
        // In an area smaller than the rim, the rim shrinks as a whole.
        var (rim, room) = (sprite.Border, area.Size / sprite.Border.Size);
        var shrink = Math.Min(1, Math.Min(room.X, room.Y));
        var (from, to) = (sprite.Frame.Inset(rim), area.Inset(new(rim.Left * shrink, rim.Top * shrink, rim.Right * shrink, rim.Bottom * shrink)));
        ReadOnlySpan<Vector2> cuts = [Vector2.Zero, from.Min, from.Max, sprite.size], places = [area.Min, to.Min, to.Max, area.Max];

        var window = Filled(area);
        for (var x = 0; x < 3; x++)
        {
            for (var y = 0; y < 3; y++)
                pen.Sprite(sprite, Cell(cuts, x, y), Cell(places, x, y), window, color, blend);
        }

        static Rect Cell(ReadOnlySpan<Vector2> lines, int x, int y) => new(new(lines[x].X, lines[y].Y), new(lines[x + 1].X, lines[y + 1].Y));
    }

    void DrawTiles(in Pen pen, Sprite sprite, Rect area, Color color, Blend blend)
    {
        var (tile, window) = (tileSize == default ? sprite.size : tileSize, Filled(area));
        var start = area.Min + tileOffset - tile * Vector2.Round(tileOffset / tile, MidpointRounding.ToPositiveInfinity);
        for (var x = start.X; x < window.Max.X; x += tile.X)
        {
            for (var y = start.Y; y < window.Max.Y; y += tile.Y)
                pen.Sprite(sprite, sprite.Frame, Rect.From(new(x, y), tile), window, color, blend);
        }
    }

    // One triangle for each eighth of the turn, out to the edge of the stored picture.
    void DrawSector(in Pen pen, Sprite sprite, Rect area, Color color, Blend blend)
    {
        var centre = CornerAt(sprite.Inner.Centre);
        for (var turn = 0f; turn < fillAmount; turn += 0.125f)
            pen.Quad(sprite.Page, [centre, Rim(turn), Rim(Math.Min(turn + 0.125f, fillAmount)), centre], color, blend);

        Corner CornerAt(Vector2 point) => new(area.At(point / sprite.size), sprite.PixelAt(point));

        Corner Rim(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            return CornerAt(sprite.Inner.Centre + sprite.Inner.Size / 2 * new Vector2(sin, cos) / Math.Max(Math.Abs(sin), Math.Abs(cos)));
        }
    }
}

/// <summary>A rectangle of one colour.</summary>
public sealed class Box : Graphic
{
    protected internal override void Draw(in Pen pen) => pen.Fill(sceneObject.Rect, color);
}
