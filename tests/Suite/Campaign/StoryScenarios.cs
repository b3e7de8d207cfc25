/*
 * Plays short stories made up by the tests and checks their typing, speakers, reveals and endings,
 * and what skipping does. Tell writes the lines into the game's tables and then starts the stage
 * from the title, so a test controls each line and its speaker. The story counts as over when the
 * battle screen appears with the choice of the team.
 */
namespace Halvex.Tests;

public class StoryScenarios : CampaignTest
{
    const int Made = 2, Ending = 200;

    HalvexGameStoryInfo Story => game.Story;

    bool IsOver => Manager.CurrentScreen == Screen.Battle;

    /// <summary>
    /// The click completes the line at once but doesn't move on. It can still be read after 1.5
    /// seconds, and the next line is there after 2.1.
    /// </summary>
    [Fact]
    public void A_line_is_typed_and_stays_for_reading()
    {
        HalvexGameSettingInfo.music = true;
        Tell(Made, (0, "一二三四五六七八九十"), (3, "下一句"));
        game.Run(0.3f);
        Assert.True(game.Sees("一二") && !game.Sees("九十"));
        Assert.Equal("story", World.Audio.Music);

        game.Click("next_btn");
        game.Run(1.5f);
        Assert.True(game.Sees("九十"));
        game.Run(0.6f);
        Assert.True(game.Sees("下一句") && game.Sees("刘备"));
    }

    [Fact]
    public void Speakers_take_turns_from_the_right_and_the_narrator_clears_the_stage()
    {
        Tell(Made, (3, "甲"), (4, "乙"), (4, "丙"), (5, "丁"), (0, "戊"), (9999, "己"), (4, "庚"));
        var sides = "";
        while (!IsOver)
        {
            sides += !Story.cast.Plate.active ? "-" : Story.cast.Plate.position.X < 0 ? "L" : "R";
            // The first Enter completes the line and the second goes on to the next.
            game.Press(Key.Enter, Key.Enter);
        }

        // A new speaker changes sides and the same one stays. Talkers 0 and 9999 show no plate,
        // and whoever follows them starts from the right again.
        Assert.Equal("RLLR--R", sides);
    }

    /// <summary>
    /// The words of talker -1 are a hero's number. A text that is no number takes no time, so hero
    /// 22 is still shown at 1.9 seconds.
    /// </summary>
    [Fact]
    public void A_reveal_lasts_two_seconds_or_until_a_tap_and_an_unknown_hero_none()
    {
        Tell(Made, (-1, "无名"), (-1, "22"), (-1, "138"), (0, "完"));
        game.Run(1.9f);
        Assert.True(game.Sees("赵云"));
        game.Run(0.2f);
        Assert.True(game.Sees("诸葛亮"));

        game.Click("next_btn");
        Assert.True(Story.StoryBG.visible && !game.Sees("诸葛亮"));
    }

    /// <summary>
    /// Escape does nothing before the stage was won. After a win it skips the story but records no
    /// find; only hearing the story to its end does, and the find is still there after a restart.
    /// </summary>
    [Fact]
    public void Skipping_comes_with_a_win_and_leaves_the_find_for_a_later_time()
    {
        var finds = Manager.Menu.worldMapManager.Finds.worldlist;
        Title.OpenPanel();
        game.StartStage(1);
        game.Press(Key.Escape);
        Assert.False(IsOver || game.CanClick("ship_btn"));

        game.Pass(1);
        Story.ShowStory(restart: false);
        game.Press(Key.Escape);
        Assert.Equal((true, 0), (IsOver, finds.Count));

        for (var time = 0; time < 2; time++)
        {
            game.ChooseTeam();
            Manager.QuitBattle();
            game.StartStage(1);
            game.RunUntil(() => IsOver, seconds: 40);
        }
        game.StartAgain();
        Assert.Equal([1], Manager.Menu.worldMapManager.Finds.worldlist.Keys);
    }

    [Theory]
    [InlineData(Made)]
    [InlineData(Ending)]
    public void Nothing_of_a_skipped_story_starts_the_battle_again(int stage)
    {
        game.ExpectError("can't be played");
        game.Picker.UpdateDifficulty(stage, 1);
        Tell(stage, (3, "甲乙丙"));
        game.Press(Key.Escape);
        // Finishes the skipped story a second time and then lets five seconds pass, so anything
        // still waiting in it would get its chance to open the battle.
        Story.Finish();
        Title.OpenPanel();
        Manager.alertManager.sceneObject.active = false;
        game.Run(5);

        Assert.True(Manager.CurrentScreen == Screen.Title && !Manager.alertManager.sceneObject.active);
    }

    /// <summary>
    /// In an ending, talker -1 shows a picture instead of a hero, and the next picture comes with
    /// the following line without a tap.
    /// </summary>
    [Fact]
    public void A_picture_of_an_ending_moves_on_by_itself()
    {
        Tell(Ending, (-1, ""), (3, "回家"));
        Assert.Equal("end_1", Story.EndingPicture.sprite!.name);
        game.Run(2.8f);

        Assert.True(Story.EndingPicture.sprite.name == "end_2" && game.Sees("刘备:回家"));
    }

    /// <summary>
    /// Replaces the stage's whole story and numbers the lines from 1 without gaps, since a missing
    /// number would end it. The table must be filled before LoadingGame starts the stage.
    /// </summary>
    void Tell(int stage, params (int Talker, string Words)[] lines)
    {
        Manager.gamedata.storylist[stage] = lines.Index()
            .ToDictionary(line => line.Index + 1, line => new StoryBaseInfo { mapid = line.Index + 1, talker = line.Item.Talker, info = line.Item.Words });
        Title.OpenPanel();
        Title.LoadingGame(stage, 0);
    }
}
