namespace Halvex.Tests;

public class InputTests
{
    const string ThreeButtons = """
        <Button name="left" size="100" at="-200 0" keys="escape"/>
        <Button name="right" size="100" at="200 0"/>
        <Button name="below" size="100" at="-200 -200"/>
        <Panel name="popup" blocks="true" active="false"><Button name="close" size="50" keys="escape"/></Panel>
        """;

    const string List = "<Scroll size='200 300'><Column anchor='top-left'><Button name='row{n}' count='10' size='200 100'/></Column></Scroll>";

    readonly List<string> clicked = [];

    Playtest Open(string elements)
    {
        var game = Stage.With(elements);
        World.Root.Tree().Where(it => it.Find<Button>() != null).ToList().OnClick(widget => clicked.Add(widget.name));
        return game;
    }

    [Fact]
    public void A_click_is_a_press_and_a_release_on_one_widget_and_the_last_handler_gets_it()
    {
        using var game = Open(ThreeButtons);
        var listener = EventTriggerListener.Get(game.Named("left"));
        (listener.onDown, listener.onUp, listener.onClick) = (_ => clicked.Add("down"), _ => clicked.Add("up"), _ => clicked.Add("click"));
        game.Click("left");
        game.Drag(new(-200, 0), new(200, 0));
        Assert.Equal(["down", "up", "click", "down", "up"], clicked);
    }

    [Theory]
    [InlineData("again again", "<Button name='again' size='100'/>")]
    [InlineData("pay", "<Button name='pay' size='100' wary='true'/>")]
    [InlineData("popup", "<Button name='room' size='100'/><Button name='popup' size='100'/>")]
    [InlineData("popup room", "<Button name='room' size='100' wayOut='true'/><Button name='popup' size='100' wayOut='true'/>")]
    [InlineData("card", "<Button name='card' size='100'/><Group size='100' blocks='true'/>")]  // the first half worked nothing
    public void A_double_click_works_one_button_twice_or_goes_back_twice_but_never_reaches_what_it_has_uncovered(string expected, string layers)
    {
        using var game = Open(layers);
        for (var half = 1; half <= 2; half++)
        {
            game.Drag(default, default, frames: 0);
            if (World.Root.Children[0].Children is [_, var above])
                above.active = false;
        }
        Assert.Equal(expected, string.Join(" ", clicked));
    }

    [Fact]
    public void A_listener_hears_of_a_drag_only_when_it_is_told()
    {
        using var game = Open(ThreeButtons);
        var listener = EventTriggerListener.Get(game.Named("left"));
        (listener.onBeginDrag, listener.OnEndDragClick) = (_ => clicked.Add("begin"), _ => clicked.Add("end"));
        listener.OnDragClick = (widget, position, delta) => clicked.Add($"{widget.name} at {position.X} by {delta.X}");
        (listener.select, listener.onValueChanged) = (true, (_, select) => clicked.Add($"{select}"));
        game.Drag(new(-200, 0), new(200, 0));
        Assert.Empty(clicked);

        listener.OnBeginDrag();
        listener.OnDrag(new(5, 0), new(2, 0));
        listener.OnEndDrag();
        listener.OnSubmit();
        Assert.Equal(["begin", "left at 5 by 2", "end", "True"], clicked);
    }

    [Fact]
    public void The_name_below_a_sign_is_part_of_it()
    {
        using var game = Open("""<Panel><Button name="sign" size="60"><Text text="Market" anchor="bottom" pivot="top" size="90 20"/></Button></Panel>""");
        game.Drag(new(40, -40), new(40, -40));
        game.Drag(new(40, -60), new(40, -60));
        game.Drag(new(40, 0), new(40, 0));
        Assert.Equal(["sign"], clicked);
    }

    [Fact]
    public void A_button_that_shrinks_under_the_finger_answers_up_to_its_edge()
    {
        using var game = Open("<Button name='tab' size='100'/>");
        game.Drag(new(49, 49), new(49, 49));
        Assert.Equal(["tab"], clicked);
    }

    [Fact]
    public void Neither_a_covered_nor_a_disabled_button_answers()
    {
        using var game = Open(ThreeButtons);
        game.Named("right").Get<Button>().interactable = false;
        game.Drag(new(200, 0), new(200, 0));
        game.Named("popup").active = true;
        game.Drag(new(-200, 0), new(-200, 0));
        Assert.Empty(clicked);
    }

    [Theory]
    [InlineData(false, "left", Key.Escape)]
    [InlineData(true, "close", Key.Escape)]
    [InlineData(false, "right", Key.Tab, Key.Right, Key.Enter)]
    [InlineData(false, "below", Key.Down, Key.Down, Key.Space)]
    [InlineData(false, "right", Key.Tab, Key.Enter)]    // not the one that closes
    [InlineData(false, "right", Key.Enter, Key.Enter)]  // the first one only brings the ring
    [InlineData(false, "left", Key.Tab, Key.BackTab, Key.Enter)]
    [InlineData(true, "close", Key.Tab, Key.Left, Key.Tab, Key.Enter)]
    public void Keys_reach_what_the_pointer_reaches(bool popup, string expected, params Key[] keys)
    {
        using var game = Open(ThreeButtons);
        game.Named("popup").active = popup;
        game.Press(keys);
        Assert.Equal([expected], clicked);
    }

    [Fact]
    public void The_ring_stays_on_a_button_that_is_used_up_but_does_not_shine_through_a_popup()
    {
        using var game = Open(ThreeButtons + "<FocusRing name='ring'/>");
        game.Press(Key.Tab, Key.Right);
        game.Named("right").Get<Button>().interactable = false;
        game.Press(Key.Enter);
        Assert.Equal(("right", 1, 0), (World.Input.Focus?.name, game.Named("ring").alpha, clicked.Count));

        game.Named("popup").active = true;
        World.Root.Arrange();
        Assert.Equal(0, game.Named("ring").alpha);
    }

    [Theory]
    [InlineData("goods", "<Button name='help' size='50' aside='true'/><Button name='goods' size='50' at='0 100'/>")]
    [InlineData("goods", "<Button name='pay' size='50' wary='true'/><Button name='goods' size='50' at='0 100' keys='enter'/>")]
    [InlineData("tab", "<Button name='drop' size='50' aside='true' wary='true'/><Button name='tab' size='50' at='0 100' aside='true'/>")]
    [InlineData("close", "<Button name='drop' size='50' aside='true' wary='true'/>")]   // Enter does no harm there
    [InlineData("close", "")]
    public void A_window_begins_at_what_the_player_came_for_also_when_it_opens_again_and_at_Home(string expected, string inside)
    {
        using var game = Open($"{ThreeButtons}<Panel name='window' blocks='true' active='false'><Button name='close' size='50' at='0 200' keys='escape'/>{inside}</Panel>");
        game.Press(Key.Tab);
        for (var time = 0; time < 2; time++)
        {
            game.Named("window").active = true;
            game.Frame();
            Assert.Equal(expected, World.Input.Focus?.name);
            game.Press(Key.Tab, Key.Home);
            Assert.Equal(expected, World.Input.Focus?.name);

            game.Press(Key.Tab);
            game.Named("window").active = false;
            game.Frame();
        }
    }

    [Theory]
    [InlineData(0.2f, "pay other")]
    [InlineData(0.4f, "pay other pay pay pay")]
    public void Neither_a_double_Enter_nor_drumming_on_it_works_a_wary_button(float pause, string expected)
    {
        using var game = Open("<Button name='pay' size='100' wary='true' keys='enter'/><Button name='other' size='100' at='200 0' keys='q'/>");
        game.Press(Key.Enter, Key.Q);
        for (var press = 0; press < 3; press++)
        {
            game.Run(pause);
            game.Press(Key.Enter);
        }
        Assert.Equal(expected, string.Join(" ", clicked));
    }

    [Fact]
    public void The_ring_passes_to_what_takes_a_buttons_place_and_else_to_the_nearest_that_loses_nothing()
    {
        using var game = Open(ThreeButtons + "<Button name='heir' size='100' at='200 0' active='false'/><Button name='pay' size='50' at='90 0' wary='true'/>");
        game.Press(Key.Tab, Key.Right);
        (game.Named("right").active, game.Named("heir").active) = (false, true);
        game.Frame();
        Assert.Equal("heir", World.Input.Focus?.name);

        game.Named("heir").active = false;
        game.Frame();
        Assert.Equal("left", World.Input.Focus?.name);
    }

    [Theory]
    [InlineData("again", 5, 6, true)]   // dearer each time, as a level is
    [InlineData("tab", 0, 5, true)]
    [InlineData("tab", 0, 5, false)]    // the price alone has changed: the next key finds out
    public void The_ring_leaves_a_button_that_was_free_and_now_takes_a_price(string expected, int before, int after, bool brings)
    {
        using var game = Open("<Button name='tab' size='100' at='0 200'/><Button name='again' size='100' wary='true'><Group script='Tag'/></Button><Group name='stock' active='false'/>");
        game.Find<Tag>().amount = before;
        game.Press(Key.Tab);
        World.Input.Focus = game.Named("again");
        game.Frame();

        (game.Find<Tag>().amount, game.Named("stock").active) = (after, brings);
        game.Press(Key.Enter);
        Assert.Equal(expected, World.Input.Focus?.name);
    }

    [Fact]
    public void Without_the_button_that_Enter_always_clicks_the_window_begins_anew()
    {
        using var game = Open("<Button name='unlock' size='100' keys='enter'/><Button name='pay' size='100' active='false'/><Button name='tab' size='100' at='0 200' keys='one'/>");
        game.Press(Key.Tab);
        (game.Named("unlock").active, game.Named("pay").active) = (false, true);
        game.Frame();
        Assert.Equal("tab", World.Input.Focus?.name);
    }

    [Fact]
    public void The_ring_goes_with_the_key_of_the_button_that_it_is_on()
    {
        using var game = Open("<Button name='turn' size='100' keys='enter'/><Button name='page' size='100' at='200 0'/><Button name='other' size='100' at='-200 0'/>");
        game.Press(Key.Right, Key.Left, Key.Left);
        Assert.Equal("other", World.Input.Focus?.name);

        game.Press(Key.Right);
        (game.Named("turn").Get<Button>().keys, game.Named("page").Get<Button>().keys) = ([], [Key.Enter]);
        game.Frame();
        Assert.Equal("page", World.Input.Focus?.name);
    }

    [Fact]
    public void A_window_takes_the_ring_and_gives_it_back()
    {
        using var game = Open(ThreeButtons + "<Panel name='window' blocks='true' active='false'><Button name='yes' size='50' at='-200 0'/><Button size='50' at='0 200' keys='escape'/></Panel>");
        game.Press(Key.Tab, Key.Down);
        game.Named("window").active = true;
        game.Frame();
        Assert.Equal("yes", World.Input.Focus?.name);
        game.Named("window").active = false;
        game.Frame();
        Assert.Equal("below", World.Input.Focus?.name);

        // Or to its place, when the button that has opened it is used up.
        (game.Named("below").active, game.Named("window").active) = (false, true);
        game.Frame();
        game.Named("window").active = false;
        game.Frame();
        game.Frame();
        Assert.Equal("left", World.Input.Focus?.name);
    }

    [Theory]
    [InlineData("pay", false)]
    [InlineData("cancel", true)]    // another thing has moved up, and lies under the ring now
    public void The_ring_leads_on_to_paying_only_from_where_the_player_went(string expected, bool isDearer)
    {
        using var game = Open("""
            <Button name="help" size="100" at="-200 0"/><Button name="goods" size="100" at="200 0"><Group script="Tag"/></Button>
            <Panel name="question" blocks="true" active="false">
              <Group script="Tag"/><Button name="cancel" size="50" keys="escape"/><Button name="pay" size="50" at="100 0" keys="enter" wary="true"/>
            </Panel>
            """);
        game.Press(Key.Tab, Key.Right);
        Ask(true);
        game.Find<Tag>().amount += isDearer ? 1 : 0;
        Ask(false);
        Ask(true);
        Assert.Equal(expected, World.Input.Focus?.name);

        void Ask(bool asks)
        {
            game.Named("question").active = asks;
            game.Frame();
        }
    }

    [Fact]
    public void Enter_pays_once_where_the_player_has_only_opened_the_page()
    {
        using var game = Open("<Group script='Tag'/><Button name='tab' size='50' at='0 200'/><Button name='draw' size='50' keys='enter' wary='true'/><Button name='leave' size='50' keys='enter' wary='true' active='false'/>");
        game.Click("tab");
        for (var press = 0; press < 4; press++)
        {
            game.Run(0.5f);
            game.Press(Key.Enter);
            (game.Named("draw").active, game.Named("leave").active) = (clicked[^1] != "draw", clicked[^1] == "draw");
        }
        Assert.Equal("tab draw leave tab tab", string.Join(" ", clicked));
    }

    [Theory]
    [InlineData(Key.Left)]
    [InlineData(Key.W)]
    public void Who_steers_by_keys_finds_the_ring_in_the_next_window(Key key)
    {
        using var game = Open("<Stick/><Button name='pause' size='50' at='0 300'/><Panel name='popup' blocks='true' active='false'><Button name='card' size='100'/></Panel>");
        game.Press(key, Key.Home);
        Assert.Null(World.Input.Ring.Area);
        for (var time = 0; time < 2; time++)
        {
            game.Named("popup").active = true;
            game.Frame();
            Assert.NotNull(World.Input.Ring.Area);
            game.Named("popup").active = false;
            game.Frame();
            Assert.Null(World.Input.Ring.Area);
        }
    }

    [Fact]
    public void A_window_begins_at_what_it_is_about_even_if_that_comes_later()
    {
        using var game = Open(ThreeButtons + "<Panel name='window' blocks='true' active='false'><Button name='help' size='50' aside='true'/><Button name='goods' size='50' at='0 200' active='false'/></Panel>");
        game.Press(Key.Tab);
        game.Named("window").active = true;
        game.Frame();
        Assert.Equal("help", World.Input.Focus?.name);
        game.Named("goods").active = true;
        game.Frame();
        Assert.Equal("goods", World.Input.Focus?.name);
        game.Press(Key.Down);
        game.Frame();
        Assert.Equal("help", World.Input.Focus?.name);
    }

    [Fact]
    public void From_a_column_the_arrow_leads_into_what_lies_beside_it()
    {
        using var game = Open("<Column at='-200 0'><Button name='tab{n}' count='4' size='100'/></Column><Group at='100 0' size='200 400'><Button name='goods' size='100' at='0 -150'/></Group>");
        game.Press(Key.Tab, Key.Right);
        Assert.Equal("goods", World.Input.Focus?.name);
    }

    [Theory]
    [InlineData(Key.Right, "a c")]      // past its neighbour's end, it stays
    [InlineData(Key.Down, "a far low")]
    [InlineData(Key.Up, "a")]
    public void Arrows_keep_to_the_row_or_go_to_the_next_and_never_to_the_way_out(Key arrow, string expected)
    {
        using var game = Open("""
            <Button name='close' size='50' at='280 120' wayOut='true' keys='escape'/>
            <Button name='a' size='100 60' at='0 60' keys='enter'/><Button name='c' size='60' at='200 50'/>
            <Button name='far' size='60' at='-250 -30'/><Button name='low' size='60' at='0 -200'/>
            """);
        game.Press(Key.Tab);
        List<string?> way = [World.Input.Focus?.name];
        for (var press = 0; press < 3; press++)
        {
            game.Press(arrow);
            way.Add(World.Input.Focus?.name);
        }
        Assert.Equal(expected, string.Join(" ", way.Distinct()));
    }

    [Fact]
    public void What_a_list_cuts_off_stands_in_no_arrows_way()
    {
        using var game = Open(List + "<Button name='a' size='60' at='-60 190' keys='enter'/><Button name='b' size='60' at='60 190'/>");
        game.Find<Scroll>().Roll(40);
        game.Run(1);
        game.Press(Key.Tab, Key.Right);
        Assert.Equal("b", World.Input.Focus?.name);
    }

    [Fact]
    public void A_held_arrow_goes_on_by_itself_but_not_where_it_steers()
    {
        using var game = Open("<Stick active='false'/>" + List);
        game.Press(Key.Tab);
        game.Steer(-Vector2.UnitY);
        game.Press(Key.Down);
        game.Run(0.8f);
        game.Steer(default);
        game.Run(1);
        Assert.Equal("row8", World.Input.Focus?.name);

        game.Find<Stick>().sceneObject.active = true;
        game.Steer(Vector2.UnitY);
        game.Press(Key.Up);
        game.Run(1);
        Assert.Equal("row8", World.Input.Focus?.name);
    }

    [Fact]
    public void The_ring_begins_where_a_list_has_been_left()
    {
        using var game = Open(List);
        World.Root.Arrange();
        game.Find<Scroll>().Leaf(0.8f);
        game.Press(Key.Tab);
        Assert.Equal("row3", World.Input.Focus?.name);
    }

    [Fact]
    public void The_ring_leafs_through_a_list()
    {
        using var game = Open(List);
        List<(string?, float)> stops = [];
        foreach (var key in new[] { Key.End, Key.PageUp, Key.Home, Key.PageDown })
        {
            game.Press(key);
            stops.Add((World.Input.Focus?.name, game.Find<Scroll>().offset.Y));
        }
        Assert.Equal([("row10", 700), ("row7", 400), ("row1", 0), ("row4", 300)], stops);
    }

    [Fact]
    public void Dragging_a_list_moves_it_and_clicks_nothing()
    {
        using var game = Open(List);
        game.Drag(new(0, -100), new(0, 100));
        Assert.Equal(200, game.Find<Scroll>().offset.Y, 1f);
        World.Input.Wheel(5000);
        game.Run(2);
        Assert.Equal(new(0, 700), game.Find<Scroll>().offset);
        Assert.Empty(clicked);
    }

    [Fact]
    public void A_drag_whose_end_goes_wrong_is_over()
    {
        using var game = Stage.With("<Button size='100' script='Glass'/>");
        game.ExpectError("broken");
        game.Drag(new(0, 0), new(0, 100));
        Assert.False(World.Input.IsPressed);
    }

    [Fact]
    public void A_list_follows_the_focus()
    {
        using var game = Open(List);
        game.Press(Key.Down, Key.Down, Key.Down, Key.Down, Key.Down, Key.Enter);
        Assert.Equal(("row5", 200), (clicked.Single(), game.Find<Scroll>().offset.Y));
    }

    [Fact]
    public void From_outside_a_list_the_keys_choose_only_among_its_rows_in_view()
    {
        using var game = Open(List + "<Button name='below' size='100' at='0 -250' keys='enter'/>");
        game.Press(Key.Down, Key.Enter, Key.Up, Key.Enter);
        Assert.Equal(["below", "row3"], clicked);
    }

    [Fact]
    public void A_toggle_tells_of_real_changes_only()
    {
        using var game = Stage.With("<Toggle name='toggle' skin='check'/>");
        var (toggle, told) = (game.Find<Toggle>(), new List<bool>());
        toggle.onValueChanged = told.Add;
        game.Click("toggle");
        toggle.isOn = true;
        toggle.isOn = false;
        toggle.SetWithoutNotify(true);
        Assert.Equal([true, false], told);
    }

    [Theory]
    [InlineData("", "𬱖a起12")]
    [InlineData("digitsOnly='true'", "12")]
    [InlineData("maxLength='4'", "𬱖a起")]      // the rare 𬱖 takes two places
    [InlineData("size='92 60'", "𬱖a起")]
    public void A_field_takes_what_it_may_at_the_caret(string attributes, string expected)
    {
        using var game = Open($"<TextField name='field' {attributes}/><Button name='skill' size='9' at='0 99' keys='q'/>");
        game.Click("field");
        game.Type("𬱖<\u202E起\u200B\n😀123");
        game.Press(Key.Backspace, Key.Home, Key.Right, Key.Q);
        game.Type("a");
        Assert.Equal(expected, game.Find<TextField>().text);
        Assert.Empty(clicked);
    }

    [Fact]
    public void A_drop_down_and_a_slider_are_set_by_the_pointer()
    {
        using var game = Stage.With("<Dropdown name='choice' options='甲 乙 丙' at='0 200'/><Slider size='200 56' at='0 -300'/>");
        game.Click("choice");
        game.Click("Button", nth: 3);
        game.Drag(new(-100, -300), new(50, -250));
        Assert.Equal((2, 0.75f, false), (game.Find<Dropdown>().value, game.Find<Slider>().value, game.CanClick("Button")));
    }

    [Fact]
    public void The_keys_move_a_slider_by_tenths()
    {
        using var game = Stage.With("<Slider size='200 56'/>");
        game.Press(Key.Tab, Key.Right, Key.Right, Key.Right, Key.Left);
        Assert.Equal(0.2f, game.Find<Slider>().value, 0.001f);
    }

    [Fact]
    public void The_stick_follows_the_finger_and_otherwise_the_keys()
    {
        using var game = Stage.With("<Stick/>");
        World.Input.MoveTo(new(100, 100));
        World.Input.Press();
        World.Input.MoveTo(new(130, 100));
        Assert.Equal(new(0.5f, 0), game.Find<Stick>().value);
        World.Input.Release();
        game.Steer(new(0, 3));
        Assert.Equal(Vector2.UnitY, game.Find<Stick>().value);

        game.Steer(default);
        World.Input.Press();
        World.Device.IsPlayerAway = true;
        game.Frame();
        World.Device.IsPlayerAway = false;
        World.Input.MoveTo(new(100, 100));
        Assert.Equal(default, game.Find<Stick>().value);
    }
}
