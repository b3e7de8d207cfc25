using Halvex.Desktop;
using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Tests;

/// <summary>Plays moments and saves their pictures: each alone, and eight to a contact sheet.</summary>
sealed class Studio(GraphicsDevice device)
{
    const string Folder = "pictures";
    const int Columns = 4, Rows = 2, Gap = 6;

    static readonly Vector2 Thumbnail = World.Canvas.Size * 0.7f;

    readonly Painter painter = new(device, waitsForPages: true);
    readonly RenderTarget2D single = Target(device, World.Canvas.Size);
    readonly RenderTarget2D sheet = Target(device, (Thumbnail + new Vector2(Gap)) * new Vector2(Columns, Rows));
    readonly HashSet<string> shown = [];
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
        device.SetRenderTarget(sheet);
        if (place == 0)
            device.Clear(Xna.Color.Black);
        painter.Paint(Rect.From((Thumbnail + new Vector2(Gap)) * new Vector2(place % Columns, place / Columns), Thumbnail));
        if (place == Columns * Rows - 1)
            SaveSheet();
    }

    void SaveSheet() => Save(sheet, $"sheet_{(taken - 1) / (Columns * Rows) + 1}");

    void Save(Texture2D picture, string name)
    {
        device.SetRenderTarget(null);
        using var file = File.Create(Path.Combine(Folder, name + ".png"));
        picture.SaveAsPng(file, picture.Width, picture.Height);
        Console.WriteLine(Path.Combine(Folder, name + ".png"));
    }

    static RenderTarget2D Target(GraphicsDevice device, Vector2 size) =>
        new(device, (int)size.X, (int)size.Y, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);
}
