namespace Halvex.Tests;

public class TitleTests
{
    [Theory]
    [InlineData(1, 8, "12%")]   // a half goes to the even side
    [InlineData(3, 8, "38%")]
    [InlineData(2, 3, "67%")]
    [InlineData(0, 0, "100%")]
    public void Progress_in_percent(int done, int total, string expected)
    {
        using var game = new Playtest();
        game.Manager.loadingManager.LoadingProgressFun(done, total);
        Assert.Equal(expected, game.Manager.loadingManager.LoadingText.text);
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void The_consent_decides_whether_the_game_sounds(bool early, bool on)
    {
        using var game = new Playtest();
        game.RunUntil(() => early || game.Manager.IsReady);
        Assert.Null(World.Audio.Music);
        if (!on)
            game.Click(game.Manager.priviteManager.sound.sceneObject);
        game.Click("confirm_btn");
        Assert.Equal(on ? "main" : null, World.Audio.Music);

        game.Restart();
        game.EnterTitle();
        Assert.Equal((on ? "main" : null, on), (World.Audio.Music, HalvexGameSettingInfo.soundeffects));
    }

    [Fact]
    public void The_first_faction_brings_its_heroes_and_is_not_asked_for_again()
    {
        using var game = new Playtest();
        game.EnterTitle();
        game.Click("Start");
        game.Join(2);
        game.Restart();
        game.EnterTitle();
        game.Click("Start");

        Assert.True(game.Manager.Menu.sceneObject.active && game.Sees("曹魏"));
        Assert.Equal([Collections.LeaderHeroId, 29, 34, 43, 39], game.Manager.playermanager.GetPlayerList().Select(hero => hero.InfoId));
        Assert.Equal(1, game.Manager.Items.GetPlayerItemCount(ItemConfig.FactionChange));
        Assert.Equal(
            """{"grouptype":2,"selecttype":2,"opentype":1,"fristgrouptype":2,"playergroup":2,"groupselect":[2]}""",
            game.Saved.GetString("groupselectlist"));
    }

    [Fact]
    public void Drumming_on_Enter_joins_no_faction_but_shows_what_the_next_one_does()
    {
        using var game = new Playtest();
        game.EnterTitle();
        game.Press(Key.Enter, Key.Enter, Key.Enter);
        Assert.Equal((false, "confirm_btn"), (game.Manager.Factions.HasChosen, World.Input.Focus?.name));
        game.Run(0.5f);
        game.Press(Key.Enter);
        Assert.True(game.Manager.Factions.HasChosen);
    }

    [Fact]
    public void A_campaign_begun_again_tells_no_page_of_the_prologue_twice()
    {
        using var game = new Playtest();
        game.EnterTitle();
        var (prologue, begun) = (game.Manager.loadingManager.GameIntroduce, 0);
        prologue.PlayerGameAnimator(() => begun++);
        game.RunUntil(() => begun == 1, seconds: 90);

        prologue.PlayerGameAnimator(() => begun++);
        game.RunUntil(() => begun == 2 || prologue.Page.active);
        Assert.Equal((2, false), (begun, prologue.Page.active));
    }

    [Fact]
    public void The_arrow_keys_find_their_way_back_to_the_start()
    {
        using var game = new Playtest();
        game.EnterTitle();
        game.Press(Key.Up, Key.Up, Key.Down, Key.Down, Key.Left, Key.Enter);
        Assert.True(game.Manager.loadingManager.groupSelectManager.sceneObject.active);
    }

    [Theory]
    [InlineData(3, Key.Right, Key.Right)]
    [InlineData(4, Key.Left)]
    [InlineData(2, Key.Tab, Key.Right)]
    public void The_arrow_keys_choose_a_faction(int chosen, params Key[] keys)
    {
        using var game = new Playtest();
        game.EnterTitle();
        game.Click("Start");
        game.Run(0.5f);

        game.Press([.. keys, Key.Enter]);

        Assert.Equal(chosen, game.Manager.Factions.playergroup);
    }

    [Fact]
    public void A_later_faction_opens_its_campaign_and_brings_nobody()
    {
        using var game = new Playtest();
        game.EnterMenu();
        var (factions, heroes) = (game.Manager.Factions, game.Manager.playermanager.GetPlayerCount());

        factions.opentype = 0;
        game.Manager.loadingManager.groupSelectManager.Show();
        game.Join(3);

        Assert.Equal((3, 1, false), (factions.playergroup, factions.firstgrouptype, factions.CheckFirstHero()));
        Assert.Equal([1, 3], Enumerable.Range(1, 4).Where(factions.CheckGroup));
        Assert.Equal([1, 39], game.Saved.GetDocument<GameHardList>("hardlist")!.list.Select(stage => stage.gameid));
        Assert.Equal((heroes, 1), (game.Manager.playermanager.GetPlayerCount(), game.Manager.Items.GetPlayerItemCount(ItemConfig.FactionChange)));
    }

    [Fact]
    public void An_older_save_gets_its_own_faction_and_each_choice_once()
    {
        using var game = Setups.Started(("groupselectlist", """{"grouptype":3,"groupselect":[2,2,1]}"""));
        Assert.EndsWith("\"playergroup\":3,\"groupselect\":[2,1]}", game.Saved.GetString("groupselectlist"));
    }
}
