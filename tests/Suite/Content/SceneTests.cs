/*
 * Builds the game's documents in a running game and searches the resulting tree for fields,
 * buttons and texts that do not fit. The constructor does the work for each test anew: it enters
 * the menu, adds the documents that only code would create, builds the whole tree and lets one
 * frame pass. The tests then only read World.Root, mostly through Components, and hand their
 * complaints to NoneOf, which fails with the full list.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Halvex.Tests;

/// <summary>Documents and classes must agree. Whatever is wrong inside a document is logged when it is built, and that fails these too.</summary>
public sealed partial class SceneTests : IDisposable
{
    readonly Playtest game = new();

    public SceneTests()
    {
        game.EnterMenu();
        // Templates hang inactive under the root, so the searches of the tree find them beside
        // what the menu made.
        foreach (var template in Templates())
            Documents.Create(template, World.Root).active = false;
        BuildAll(World.Root);
        game.Frame();
    }

    /// <summary>
    /// Walks the tree again at each use, so it shows the state of that moment.
    /// </summary>
    static IEnumerable<Component> Components => World.Root.Tree().SelectMany(it => it.Components);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_field_is_filled() =>
        NoneOf(Components.SelectMany(component => Members.Unbound(component).Select(field => $"No document fills {field}.")));

    [Fact]
    public void Every_button_that_a_class_knows_is_in_its_document()
    {
        // The key is the file name up to its first dot, so Shop.cs and Shop.Market.cs would both
        // count as sources of Shop.
        var sources = Directory.EnumerateFiles(Assets.PathOf("../src/Game"), "*.cs", SearchOption.AllDirectories)
            .ToLookup(file => Path.GetFileName(file).Split('.')[0], File.ReadAllText);
        // Panels of one class are taken together: a button is missing only if none of their
        // documents has it. Names are found by how they are used, so case "buy_btn": counts and
        // Find("buy_btn") does not.
        NoneOf(
            from panels in Components.GroupBy(component => component.GetType().Name)
            let widgets = panels.SelectMany(panel => panel.sceneObject.Tree()).Select(widget => widget.name).ToHashSet()
            from source in sources[panels.Key]
            from button in ButtonName().Matches(source).Select(match => match.Groups[1].Value)
            where !widgets.Contains(button)
            select $"{panels.Key} knows \"{button}\", and its document has none.");
    }

    /// <summary>
    /// Either an onClick or an EventTriggerListener will do, and buttons whose name does not end in
    /// _btn are passed over.
    /// </summary>
    [Fact]
    public void Every_button_has_a_handler() => NoneOf(
        from button in Components.OfType<Button>()
        where button.onClick == null && button.sceneObject.Find<EventTriggerListener>() == null
        where button.sceneObject.name.EndsWith("_btn")
        select $"{button.sceneObject} does nothing.");

    /// <summary>The invisible button around a drawer may have the name of the visible one, and then the lesson takes it for that.</summary>
    [Fact]
    public void No_lesson_lights_the_whole_screen() => NoneOf(
        from name in game.Manager.gamedata.guidelist.Rows.SelectMany(row => row.name.Split(' ')).Distinct()
        from widget in World.Root.Tree().Where(it => it.name == name)
        where widget.WorldRect.Intersect(World.Canvas) == World.Canvas
        select $"{widget} is as large as the screen.");

    /// <summary>
    /// TransformNormal leaves the position out, so the length is the vertical scale alone: size 20
    /// under a scale of 0.5 counts as 10. The 0.01 allows for rounding.
    /// </summary>
    [Fact]
    public void No_text_is_too_small_for_a_laptop() => NoneOf(
        from text in Components.OfType<Text>()
        let size = text.fontSize * Vector2.TransformNormal(Vector2.UnitY, text.sceneObject.ToWorld).Length()
        where size < Text.SmallestSize - 0.01f
        select $"{text.sceneObject} is set in {size:0.#} units.");

    /// <summary>The game's documents that no other one uses: only code makes them.</summary>
    static IEnumerable<string> Templates()
    {
        var scenes = Assets.PathOf("scenes");
        var files = Directory.GetDirectories(scenes).Where(area => Path.GetFileName(area) != "workshop")
            .SelectMany(area => Directory.GetFiles(area, "*.xml", SearchOption.AllDirectories)).ToList();
        // The files directly in scenes are searched for uses but are not templates themselves.
        // What the workshop uses does not count.
        var used = files.Concat(Directory.GetFiles(scenes, "*.xml")).SelectMany(file => XElement.Load(file).DescendantsAndSelf("Use").Attributes("document"));
        return files.Select(file => Path.GetFileNameWithoutExtension(file)).Except(used.Select(name => name.Value));
    }

    static void BuildAll(SceneObject it)
    {
        it.Build();
        // Children are read after Build, so those it adds are built too, and from a copy, so the
        // walk survives a change of the list.
        it.Children.ToList().ForEach(BuildAll);
    }

    /// <summary>
    /// The queries are lazy and run here; joining them shows the faults of a run at once.
    /// </summary>
    static void NoneOf(IEnumerable<string> complaints)
    {
        var all = string.Join("\n", complaints.Distinct());
        Assert.True(all == "", all);
    }

    // A name in a case label or before a switch arm.
    [GeneratedRegex("\"(\\w+_btn\\w*)\"(?=:| =>| or | when )")]
    private static partial Regex ButtonName();
}
