namespace Halvex.Tests;

public class DocumentTests
{
    [Fact]
    public void Fields_are_filled_on_the_nearest_script()
    {
        using var game = Stage.With("""
            <Group name="b{n}" count="2" field="btns"/>
            <Group name="b5" field="btns[4]"/>
            <Group script="Probe" field="inner" speed="3"><Text field="label" text="in"/></Group>
            """);
        var outer = game.Find<Probe>();
        Assert.Equal(["b1", "b2", null, null, "b5"], outer.btns!.Select(button => button?.name));
        Assert.Equal((null, "in", 3), (outer.label, outer.inner!.label!.text, outer.inner.speed));
    }

    [Fact]
    public void What_no_document_fills_is_named()
    {
        using var game = Stage.With("<Group script='Needy'><Group field='places[1]'/></Group>");
        Assert.Equal(["Needy.title", "Needy.places"], Members.Unbound(game.Find<Needy>()));
    }

    [Theory]
    [InlineData("<Group script='Nobody'/>", "no component Nobody")]
    [InlineData("<Group field='nothing'/>", "a field \"nothing\"")]
    [InlineData("<Group field='label'/>", "wants a Text")]
    [InlineData("<Text colour='ink'/>", "has a \"colour\"")]
    [InlineData("<Text fontSize='big'/>", "big")]
    [InlineData("<Image image='none'/>", "no sprite \"none\"")]
    [InlineData("<Button skin='mauve'/>", "no skin \"mauve\"")]
    [InlineData("<Use document='Lost'/>", "Lost can't be read")]
    public void A_mistake_is_logged_and_the_rest_is_built(string element, string complaint)
    {
        using var game = Stage.With(element + "<Text text='rest'/>");
        Assert.Contains(complaint, Assert.Single(game.Logged));
        Assert.True(game.Sees("rest"));
    }

    [Theory]
    [InlineData("size='100 40' at='10 20'", -40, 0, 60, 40)]
    [InlineData("size='100 40' anchor='top-left' at='6 -6'", -314, 524, -214, 564)]
    [InlineData("anchor='fill' margin='10 20 30 40'", -310, -530, 290, 550)]
    [InlineData("anchor='fill-bottom' size='100' margin='6'", -314, -570, 314, -470)]
    [InlineData("size='100 40' rotation='90' scale='2'", -40, -100, 40, 100)]
    public void An_object_is_placed_by_anchor_and_margin(string attributes, float left, float bottom, float right, float top)
    {
        using var game = Stage.With($"<Group name='it' {attributes}/>");
        var (min, max) = game.Named("it").WorldRect;
        Assert.Equal(new(new(left, bottom), new(right, top)), new Rect(Vector2.Round(min), Vector2.Round(max)));
    }

    [Theory]
    [InlineData("Row gap='10'", 320, 40, 110, 0)]
    [InlineData("Column gap='10' padding='5'", 110, 150, 0, -50)]
    [InlineData("Grid columns='2' cell='120 50'", 240, 100, -60, -25)]
    public void A_flow_places_what_is_shown_and_takes_its_size(string flow, float width, float height, float lastX, float lastY)
    {
        using var game = Stage.With($"<{flow} name='flow'><Group size='9' active='false'/><Group name='c{{n}}' count='3' size='100 40'/></{flow.Split()[0]}>");
        World.Root.Arrange();
        Assert.Equal((new(width, height), new(lastX, lastY)), (game.Named("flow").size, game.Named("c3").worldPosition));
    }

    [Fact]
    public void Hiding_a_parent_hides_its_children_and_stops_their_frames()
    {
        using var game = Stage.With("<Group name='parent'><Group script='Probe' field='inner'/></Group>");
        var child = game.Find<Probe>().inner!;
        game.Named("parent").active = false;
        game.Run(1);
        game.Named("parent").active = true;
        Assert.Equal((2, 1, 0, true), (child.shown, child.hidden, child.frames, child.sceneObject.active));
    }

    [Fact]
    public void A_copy_keeps_the_name_and_has_fields_of_its_own()
    {
        using var game = Stage.With("<Group name='Enemy' script='Probe' field='inner'><Text field='label'/></Group>");
        var template = game.Find<Probe>().inner!;
        var copy = Documents.Copy(template);
        Assert.Equal("Enemy", copy.sceneObject.name);
        Assert.Same(copy.sceneObject, copy.label!.sceneObject.parent);
        Assert.Same(template, game.Find<Probe>().inner);
    }
}
