using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Halvex.Forge.Art.Atlas;

/// <summary>A named list of sprites. The order counts: a missing name shows the first one, and tiles are found by their number.</summary>
sealed record Bank(string Name, IReadOnlyList<Sprite> Sprites)
{
    /// <summary>Raise it when the same drawings shall give other files.</summary>
    const int Format = 1;

    /// <summary>How the names begin that have pages of their own, since they are shown where little else of the bank is.</summary>
    public string[] Apart { get; init; } = [];

    static readonly JsonSerializerOptions Plain = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>Paints the bank, unless the folder holds these very drawings.</summary>
    public void Update(string folder) => Fingerprint.Renew(Path.Combine(folder, Name + ".fingerprint"), Sketch(), [Name + ".json", Name + "_*.page"], () =>
    {
        Console.WriteLine($"Painting {Name}: {Sprites.Count} pictures");
        foreach (var page in Directory.GetFiles(folder, Name + "_*.page")) File.Delete(page);
        Write(folder);
    });

    /// <summary>The fingerprint of all names, sizes and strokes.</summary>
    public string Sketch() => Fingerprint.Of([.. Apart, .. Sprites.AsParallel().AsOrdered().Select(sprite =>
    {
        using var sketch = sprite.Sketch();
        using var strokes = sketch.Serialize();
        return $"{Format} {Line(sprite, default, default)} {sprite.Tiles} {Fingerprint.Of(strokes.AsSpan())}";
    })]);

    void Write(string folder)
    {
        var names = Sprites.SelectMany(sprite => sprite.Aliases.Prepend(sprite.Name));
        if (names.CountBy(name => name).FirstOrDefault(name => name.Value > 1).Key is { } twice)
            throw new InvalidOperationException($"{Name} has two pictures named {twice}.");

        var pictures = Sprites.AsParallel().AsOrdered().Select(Picture.Of).ToArray();
        var packer = new Packer();
        var places = new Packer.Place[pictures.Length];
        foreach (var company in Enumerable.Range(0, places.Length).GroupBy(i => Apart.Any(Sprites[i].Name.StartsWith)))
        {
            packer.TurnPage();
            foreach (var i in company) places[i] = packer.Add(pictures[i].Box.Size);
        }
        Parallel.For(0, packer.Pages.Count, number =>
        {
            var page = new Page(packer.Pages[number]);
            foreach (var (picture, place) in pictures.Zip(places).Where(pair => pair.Second.Page == number)) page.Put(picture, place);
            page.Save(Path.Combine(folder, $"{Name}_{number}.page"));
        });

        var lines = string.Join(",\n", Sprites.Select((sprite, i) => Line(sprite, pictures[i].Box, places[i])));
        File.WriteAllText(Path.Combine(folder, Name + ".json"), $"{{\"pages\":{packer.Pages.Count},\"sprites\":[\n{lines}\n]}}\n");
    }

    static string Line(Sprite sprite, SKRectI box, Packer.Place place) => JsonSerializer.Serialize(new
    {
        name = sprite.Name,
        page = place.Page,
        rect = new[] { place.X, place.Y, box.Width, box.Height },
        size = new[] { sprite.Width, sprite.Height },
        inner = Inner(sprite, box),
        border = sprite.Border,
        aliases = sprite.Aliases.Length > 0 ? sprite.Aliases : null,
        colours = sprite.Colours.Length > 0 ? Array.ConvertAll(sprite.Colours, colour => $"#{(uint)colour & 0xffffff:x6}") : null,
    }, Plain);

    /// <summary>Where the stored part lies in the whole picture, in units; nothing when it is all of it.</summary>
    static float[]? Inner(Sprite sprite, SKRectI box) => box.Width == sprite.PixelWidth && box.Height == sprite.PixelHeight
        ? null
        : [box.Left / sprite.Density, box.Top / sprite.Density, box.Width / sprite.Density, box.Height / sprite.Density];
}
