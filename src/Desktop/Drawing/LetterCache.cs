using System.Text;
using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Desktop;

/// <summary>Letters drawn at the very size in which they are shown, row by row on one texture. When that is full it grows, and at last starts again.</summary>
sealed class LetterCache(GraphicsDevice device, Action beforeReuse)
{
    const int Width = 2048, LeastHeight = 256, MostHeight = 1024;

    readonly Dictionary<(Typeface, Rune, float, float), (Rect Pixels, Vector2 Offset)> known = [];
    int x, y, rowHeight;

    public Texture2D Texture { get; private set; } = new(device, Width, LeastHeight);

    /// <summary>Where the letter is on the texture, and the way from the start of its baseline to its top left corner.</summary>
    public (Rect Pixels, Vector2 Offset) Get(Typeface face, Rune letter, float pixels, float edge)
    {
        if (known.TryGetValue((face, letter, pixels, edge), out var found))
            return found;

        var shape = face.Shape(letter, pixels, rim: (int)edge + 2);
        var place = Reserve(shape.Width, shape.Height);
        var white = Array.ConvertAll(edge > 0 ? Swell(shape, edge) : shape.Coverage, coverage => coverage * 0x01010101u);
        Texture.SetData(0, place, white, 0, white.Length);

        // The outermost pixels stay behind. A scaled letter would blend them with what lies beside them, which may be an older round's.
        return known[(face, letter, pixels, edge)] =
            (Rect.From(new(place.X + 1, place.Y + 1), new(place.Width - 2, place.Height - 2)), new(shape.Left + 1, shape.Top + 1));
    }

    Xna.Rectangle Reserve(int width, int height)
    {
        if (x + width > Width)
            (x, y, rowHeight) = (0, y + rowHeight, 0);
        if (y + height > Texture.Height)
            beforeReuse();
        if (y + height > Texture.Height && Texture.Height < MostHeight)
            Grow();
        if (y + height > Texture.Height)
        {
            known.Clear();
            (x, y, rowHeight) = (0, 0, 0);
        }
        (x, rowHeight) = (x + width, Math.Max(rowHeight, height));
        return new(x - width, y, width, height);
    }

    void Grow()
    {
        var (small, letters) = (Texture, new uint[Width * Texture.Height]);
        small.GetData(letters);
        Texture = new(device, Width, MostHeight);
        Texture.SetData(0, small.Bounds, letters, 0, letters.Length);
        small.Dispose();
        device.Textures[0] = null;      // making a texture binds it behind the device's back
    }

    // Every inked pixel leaves a disc with a soft rim.
    static byte[] Swell(LetterShape shape, float radius)
    {
        var (from, width, reach) = (shape.Coverage, shape.Width, (int)radius + 1);
        var swollen = new byte[from.Length];
        for (var dy = -reach; dy <= reach; dy++)
        {
            for (var dx = -reach; dx <= reach; dx++)
            {
                var (shift, bonus) = (dy * width + dx, (int)(255 * (radius - MathF.Sqrt(dx * dx + dy * dy))));
                for (var i = 0; bonus > -255 && i < from.Length; i++)
                {
                    if (from[i] > 24)
                        swollen[i + shift] = (byte)Math.Clamp(from[i] + bonus, swollen[i + shift], 255);
                }
            }
        }
        return swollen;
    }
}
