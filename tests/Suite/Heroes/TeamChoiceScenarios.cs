/*
 * Plays the choice of a team for a stage through the whole game: opening the screen, tapping hero
 * cards, using buttons and keys, and marching out to battle. Open enters the menu, lets a test
 * prepare the heroes or the choice, and then brings up the screen; Tap clicks the card of one
 * hero. The screen and the battle are read through game.Manager. Cards and units go by hero id but
 * the choice is kept by uuid, so the tests translate with HeroOf.
 */
namespace Halvex.Tests;

public sealed class TeamChoiceScenarios : IDisposable
{
    const int GuanYu = 4, ZhangFei = 5, LiaoHua = 19;

    readonly Playtest game = new();

    SelectPlayerManager Choice => game.Manager.selectplayermanager;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_chosen_fight_and_are_still_chosen_after_a_restart()
    {
        Open();
        // With nobody chosen the player can't march out.
        Assert.False(game.CanClick("close_btn"));

        int[] team = [LiaoHua, Collections.LeaderHeroId, ZhangFei];
        Array.ForEach(team, Tap);
        // A fourth hero is refused with an alert, which has to be dismissed before close_btn can
        // start the battle.
        game.Click(game.Shown<PlayerCardManager>().Last().sceneObject);
        Assert.True(game.SeesAlert(RtAlertInfo.StageTeamLimit));
        game.Press(Key.Escape);
        game.Click("close_btn");
        Assert.Equal(team, game.Manager.Battle!.Units.Where(unit => unit.PlayerMoveType == PlayerType.Player).Select(unit => unit.PlayerId));

        game.Restart();
        Open();
        Assert.Equal(team.Select(id => game.HeroOf(id).uuid), Choice.SelectList());
    }

    /// <summary>
    /// The saved uuid 7777 belongs to no hero and must not take up a place, hence 0/3. The recruit
    /// is shaped before the screen opens, so that he is already there when the list is sorted.
    /// </summary>
    [Fact]
    public void A_stranger_is_dropped_and_a_recruit_stands_by_his_strength()
    {
        game.Ready().Saved.SetString("stageselectlist", """{"grouptype":0,"heroid":[7777]}""");
        game.Restart();
        Open(() => game.Shape(GuanYu, hero => hero with { proexp = 50 }));

        Assert.True(game.Sees("0/3"));
        Assert.Equal(GuanYu, Choice.pages.Listed[0].InfoId);
        game.Click("pro_btn");
        Assert.Equal(GuanYu, Choice.pages.Listed[^1].InfoId);

        // No card moves under the pointer; another tab has the chosen in front, and then the strongest.
        int[] before = [.. game.Shown<PlayerCardManager>().Select(card => card.heroid)];
        Tap(LiaoHua);
        Assert.Equal(before, game.Shown<PlayerCardManager>().Select(card => card.heroid));
        game.Click("shu_btn");
        Assert.Equal([LiaoHua, GuanYu], Choice.pages.Listed.Take(2).Select(hero => hero.InfoId));
    }

    [Fact]
    public void Enter_fills_the_free_places_and_then_marches_out()
    {
        Open();
        Tap(LiaoHua);
        Assert.True(game.Sees("1/3"));

        // The first Enter keeps the hero who was tapped in front and adds two others behind him.
        // The second comes in the same moment and is ignored; after 0.4 seconds the same key
        // starts the battle.
        game.Press(Key.Enter);
        Assert.True(game.Sees("3/3") && Choice.SelectList()[0] == game.HeroOf(LiaoHua).uuid);
        game.Press(Key.Enter);
        Assert.Null(game.Manager.Battle);   // nobody has seen the team yet
        game.Run(0.4f);
        game.Press(Key.Enter);
        Assert.NotNull(game.Manager.Battle);
    }

    [Fact]
    public void A_team_that_is_too_large_for_the_stage_must_shrink_first()
    {
        // The list is filled directly because tapping stops at three. Escape then dismisses the
        // alert, and Enter cuts the four down to three instead of starting the battle.
        Open(() => Choice.listselectuuid.AddRange(game.Manager.playermanager.GetPlayerUUIDList().Take(4)));

        game.Click("close_btn");

        Assert.True(game.SeesAlert(RtAlertInfo.StageTeamLimit) && game.Manager.Battle == null);
        game.Press(Key.Escape, Key.Enter);
        Assert.True(game.Sees("3/3"));
    }

    void Open(Action? before = null)
    {
        game.EnterMenu();
        before?.Invoke();
        game.Manager.PlayerQuit();
    }

    /// <summary>
    /// Single makes the test fail if the hero has no card on the screen or more than one.
    /// </summary>
    void Tap(int heroid) => game.Click(game.Shown<PlayerCardManager>().Single(card => card.heroid == heroid).sceneObject);
}
