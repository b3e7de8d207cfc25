using Halvex.Workshop;

namespace Halvex.Tests;

public class SceneListTests
{
    public static TheoryData<string> Names => [.. WorkshopScene.All.Select(scene => scene.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_scene_is_whole_and_keeps_to_its_folder(string name)
    {
        using var game = new Playtest();
        var before = Directory.GetFileSystemEntries(game.DataFolder);
        game.OpenScene(name);
        game.Picture(name);
        BuildAll(World.Root);
        game.Frame();

        var components = World.Root.Tree().SelectMany(it => it.Components).ToList();
        Assert.Empty(components.SelectMany(Members.Unbound).Distinct());
        Assert.Empty(
            from button in components.OfType<Button>()
            where button.sceneObject.name.EndsWith("_btn") && button.onClick == null && button.sceneObject.Find<EventTriggerListener>() == null
            select button.sceneObject.Path);
        Assert.Equal([game.WorkshopFolder], Directory.GetFileSystemEntries(game.DataFolder).Except(before));
    }

    [Fact]
    public void A_component_cannot_take_the_name_of_another() =>
        Assert.Throws<InvalidOperationException>(() => Documents.UseScriptsOf(typeof(Column).Assembly));

    static void BuildAll(SceneObject it)
    {
        it.Build();
        it.Children.ToList().ForEach(BuildAll);
    }

    public class Column : Component;
}
