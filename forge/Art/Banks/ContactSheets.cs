using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;

namespace Halvex.Forge.Art.Banks;

/// <summary>All pictures of a bank side by side with their names, to be looked at by people.</summary>
static class ContactSheets
{
    const int Width = 1848, Caption = 14;

    /// <summary>A choice of sprites, by the beginnings of their names or by their bank, is shown larger.</summary>
    public static void Write(Kit kit, string folder, string[] choice)
    {
        Directory.CreateDirectory(folder);
        var columns = choice.Length > 0 ? 8 : 14;
        foreach (var bank in Shelf.All(kit))
        {
            var chosen = bank.Sprites.Where(sprite =>
                choice.Length == 0 || choice.Contains(bank.Name) || choice.Any(sprite.Name.StartsWith));
            Parallel.ForEach(chosen.Chunk(columns * columns), (sprites, _, number) =>
                Write(kit.Letters, sprites, columns, Path.Combine(folder, $"{bank.Name}_{number:00}.png")));
        }
    }

    static void Write(Lettering letters, Sprite[] sprites, int columns, string file)
    {
        int cell = Width / columns, rows = (sprites.Length + columns - 1) / columns;
        using var sheet = new SKBitmap(Width, rows * (cell + Caption));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(Palette.PaperDark);
        for (var i = 0; i < sprites.Length; i++)
            Show(canvas, letters, sprites[i], SKRect.Create(i % columns * cell, i / columns * (cell + Caption), cell, cell));
        using var png = sheet.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(file, png.ToArray());
    }

    static void Show(SKCanvas canvas, Lettering letters, Sprite sprite, SKRect cell)
    {
        using var pixels = sprite.Render();
        var scale = Math.Min(sprite.Density, (cell.Width - 8) / Math.Max(sprite.Width, sprite.Height));
        var box = SKRect.Inflate(SKRect.Create(cell.MidX, cell.MidY, 0, 0), sprite.Width * scale / 2, sprite.Height * scale / 2);
        canvas.DrawBitmap(pixels, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        letters.Write(canvas, sprite.Name, cell.MidX, cell.Bottom + 8, 12, Palette.Ink, SKTextAlign.Center);
    }
}
