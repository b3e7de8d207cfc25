namespace Halvex.Forge.Art.Drawing;

/// <summary>Paper grain, ink wash and other surfaces that are not flat.</summary>
static class Texture
{
    /// <summary>Uneven tone over the area; it joins at the edges when the area is a whole tile.</summary>
    public static void Grain(SKCanvas canvas, int width, int height, float strength, int seed, float scale = .012f)
    {
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(scale, scale * 1.6f, 4, seed, new SKSizeI(width, height));
        using var grey = SKColorFilter.CreateColorMatrix(
            [.8f, 0, 0, 0, .1f, .8f, 0, 0, 0, .1f, .8f, 0, 0, 0, .1f, 0, 0, 0, 0, strength]);
        canvas.DrawRect(0, 0, width, height, new SKPaint { Shader = noise, ColorFilter = grey, BlendMode = SKBlendMode.SoftLight });
    }

    public static void Fibres(SKCanvas canvas, int width, int height, int count, SKColor colour, int seed)
    {
        var chance = new Random(seed);
        for (var i = 0; i < count; i++)
        {
            float x = chance.Next(width), y = chance.Next(height), turn = chance.NextSingle() * 6.3f, length = 6 + chance.NextSingle() * 16;
            var pen = Paints.Line(.6f + chance.NextSingle() * .7f, colour);
            Everywhere(canvas, width, height, x, y, 24, () =>
            {
                using var fibre = Paths.Svg(
                    $"M0 0 Q{MathF.Cos(turn + .4f) * length * .5f} {MathF.Sin(turn + .4f) * length * .5f} " +
                    $"{MathF.Cos(turn) * length} {MathF.Sin(turn) * length}");
                canvas.DrawPath(fibre, pen);
            });
        }
    }

    /// <summary>Draws a thing at its place, and again beyond each edge that it crosses, so that a tile continues.</summary>
    public static void Everywhere(SKCanvas canvas, float width, float height, float x, float y, float reach, Action draw)
    {
        for (var dx = -1; dx <= 1; dx++)
            for (var dy = -1; dy <= 1; dy++)
            {
                float atX = x + dx * width, atY = y + dy * height;
                if (atX < -reach || atX > width + reach || atY < -reach || atY > height + reach) continue;
                canvas.Save();
                canvas.Translate(atX, atY);
                draw();
                canvas.Restore();
            }
    }

    /// <summary>A blot of thin ink: many soft spots around a centre, with darker drying edges.</summary>
    public static void Wash(SKCanvas canvas, float x, float y, float radius, SKColor colour, int seed, float strength = .2f)
    {
        var chance = new Random(seed);
        for (var i = 0; i < 26; i++)
        {
            float angle = chance.NextSingle() * MathF.Tau;
            float away = radius * (.25f + .6f * chance.NextSingle()), size = radius * (.14f + .26f * chance.NextSingle());
            float atX = x + MathF.Cos(angle) * away, atY = y + MathF.Sin(angle) * away * .92f;
            canvas.DrawCircle(atX, atY, size, Paints.Soft(colour.Fade(strength * (.35f + chance.NextSingle() * .5f)), radius * .045f));
            if (i % 4 == 0) canvas.DrawCircle(atX, atY, size, new SKPaint
            {
                Color = colour.Fade(strength * .5f),
                IsAntialias = true,
                Style = SKPaintStyle.Stroke,
                StrokeWidth = radius * .02f,
                MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, radius * .012f),
            });
        }
    }
}
