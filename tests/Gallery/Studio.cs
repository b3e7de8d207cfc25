using Halvex.Desktop;
using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Tests;

/// <summary>Plays moments and saves their pictures: each alone, and eight to a contact sheet. A film is a sheet of its own.</summary>
sealed class Studio(GraphicsDevice device)
{
    const string Folder = "pictures";
    const int Columns = 4, Rows = 2, Gap = 6, FilmColumns = 10;
    const float SizeOnSheet = 0.7f, SizeOnFilm = 0.3f;

    readonly Painter painter = new(device, waitsForPages: true);
    readonly RenderTarget2D single = Target(device, World.Canvas.Size);
    readonly RenderTarget2D sheet = Sheet(device, SizeOnSheet, Columns, Rows);
    readonly HashSet<string> shown = [];
    RenderTarget2D? film;
    int taken;

    /// <summary>
    /// Returns the number of moments that went wrong; those leave a picture named "failed".
    /// After all moments, each document that is in no picture is named, and counts too.
    /// </summary>
    public static int Shoot(List<Moment> moments)
    {
        using var window = new Xna.Game();
        using var graphics = new Xna.GraphicsDeviceManager(window) { GraphicsProfile = GraphicsProfile.HiDef };
        graphics.ApplyChanges();
        Directory.CreateDirectory(Folder);

        var studio = new Studio(graphics.GraphicsDevice);
        var failures = moments.Count(moment => !studio.Play(moment));
        if (studio.taken % (Columns * Rows) != 0)
            studio.SaveSheet();
        studio.painter.Finish();
        return failures + (moments.SequenceEqual(Moment.All) ? studio.NameUnseen() : 0);
    }

    int NameUnseen()
    {
        var unseen = Documents.Names.Except(shown).ToList();
        unseen.ForEach(name => Console.Error.WriteLine($"No moment shows the document {name}."));
        return unseen.Count;
    }

    bool Play(Moment moment)
    {
        using var game = new Playtest();
        game.Camera = name => Take($"{moment.Name}.{name}");
        game.FilmCamera = (name, frame, frames) => Film($"{moment.Name}.{name}", frame, frames);
        try
        {
            moment.Steps(game);
            return true;
        }
        catch (Exception error)
        {
            Console.Error.WriteLine($"{moment.Name} failed: {error}");
            game.Camera("failed");
            return false;
        }
    }

    void Take(string name)
    {
        device.SetRenderTarget(single);
        device.Clear(Xna.Color.Black);
        painter.Paint(new(default, World.Canvas.Size));
        Save(single, name);
        shown.UnionWith(World.Root.Tree().Where(it => it.visible).SelectMany(Documents.RootedAt));

        var place = taken++ % (Columns * Rows);
        PaintOn(sheet, SizeOnSheet, Columns, place);
        if (place == Columns * Rows - 1)
            SaveSheet();
    }

    void Film(string name, int frame, int frames)
    {
        if (frame == 0)
            film = Sheet(device, SizeOnFilm, Math.Min(FilmColumns, frames), (frames - 1) / FilmColumns + 1);
        PaintOn(film!, SizeOnFilm, FilmColumns, frame);
        if (frame < frames - 1)
            return;
        Save(film!, name);
        film!.Dispose();
    }

    void PaintOn(RenderTarget2D target, float scale, int columns, int place)
    {
        device.SetRenderTarget(target);
        if (place == 0)
            device.Clear(Xna.Color.Black);
        var size = World.Canvas.Size * scale;
        painter.Paint(Rect.From((size + new Vector2(Gap)) * new Vector2(place % columns, place / columns), size));
    }

    void SaveSheet() => Save(sheet, $"sheet_{(taken - 1) / (Columns * Rows) + 1}");

    void Save(Texture2D picture, string name)
    {
        device.SetRenderTarget(null);
        device.Present();   // frees what has been disposed of
        using var file = File.Create(Path.Combine(Folder, name + ".png"));
        picture.SaveAsPng(file, picture.Width, picture.Height);
        Console.WriteLine(Path.Combine(Folder, name + ".png"));
    }

    static RenderTarget2D Sheet(GraphicsDevice device, float scale, int columns, int rows) =>
        Target(device, (World.Canvas.Size * scale + new Vector2(Gap)) * new Vector2(columns, rows));

    static RenderTarget2D Target(GraphicsDevice device, Vector2 size) =>
        new(device, (int)size.X, (int)size.Y, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);
}
