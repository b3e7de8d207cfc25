/*
 * Drives the campaign screens as a player would and takes named pictures along the way. FirstStage
 * goes through one stage from the hub to its reward, while Veteran, Stories and Endless start from
 * prepared progress or chosen stages. OtherResults and Unsupplied call managers directly, to reach
 * screens without playing up to them. The methods share nothing but the Playtest they are given,
 * so each one first brings the game to a known state with EnterMenu or BeginAs.
 */
namespace Halvex.Tests;

static class CampaignMoments
{
    [Moment]
    public static void FirstStage(Playtest game)
    {
        game.EnterMenu();
        game.Click("stage_btn");
        game.Picture("hub");
        game.Click("story_btn");
        game.Picture("factions");
        game.Click("faction_1");
        game.Picture("picker");
        game.Click("stage_1");
        game.Picture("difficulties");
        game.Click("hard1");
        game.Picture("narrator", settle: 2);
        // Waits for a spoken line instead of a fixed time, so the picture shows this dialogue
        // however long the narrator before it takes.
        game.RunUntil(() => game.Sees("酒管够！"));
        game.Picture("dialogue");
        game.RunUntil(() => game.Sees("吃席了。"));
        game.Picture("find");
        game.MarchOut();
        game.Check(game.FightOut(), "the first stage is won");
        // Two settle times for one result: 0.85 catches the rewards in flight, and the longer one
        // below shows the screen at rest.
        game.Picture("flying", settle: 0.85f);
        game.Picture("won", settle: 2);
        game.Click("double_btn");
        game.Click("continue");
        game.Picture("doubled", settle: 7);
        game.Click("continue_btn");
        game.Picture("onward");
    }

    [Moment]
    public static void Veteran(Playtest game)
    {
        game.BeginAs(3);
        // The experience is written straight into the role, so the menu's player panel is
        // refreshed by hand on the next line.
        game.Manager.Role.exp = 60_000;
        game.Manager.Menu.mainUIPlayerInfo.UpdateUI();
        game.Manager.loadingManager.groupSelectManager.AddSaveGroup(2);
        // Index() pairs each value with its position, so the position is the difficulty: 37 is
        // passed at difficulty 0, 26 at 1, and so on down to 21 at 4.
        foreach (var (difficulty, last) in new[] { 37, 26, 24, 23, 21 }.Index())
            game.Pass(last, difficulty);
        game.Click("stage_btn");
        game.Picture("hub");
        game.Click("story_btn");
        // The figures agree with a chapter of stages 20 to 38 at five difficulties: 19 × 5 = 95
        // stars, of which 18 + 7 + 5 + 4 + 2 = 36 are won by the passes above. Changing those
        // passes changes this text.
        game.Check(game.Sees("36/95"), "a chapter counts the stars of its stages");
        game.Picture("factions");
        game.Click("tips_btn_4");
        game.Picture("tips");
        game.Press(Key.Escape);
        game.Click("faction_2");
        game.Picture("marks");
        // Stage 25 lies beyond the last stages passed at difficulties 3 and 4, which are 23 and
        // 21.
        game.ClickStage(25);
        game.Click("hard4");
        game.Picture("locked");
        game.Press(Key.Escape);
        // Stage 38 is the one after the last passed, 37. Escape closes what the click opened, so
        // that the map itself is in the picture.
        game.ClickStage(38);
        game.Press(Key.Escape);
        game.Picture("capital");
        game.Receive("30003x9");
        // Brings up the result of a lost stage without a fight. The items are received first, so
        // they are already there when the remedy is opened.
        game.Settle(38, won: false);
        game.Picture("lost");
        game.Click("remedy_btn");
        game.Picture("remedy");
    }

    [Moment]
    public static void Stories(Playtest game)
    {
        game.EnterMenu();
        game.OpenPicker();
        foreach (var stage in new[] { 4, 33, 50, 64, 13 })
        {
            // The picker is set to the stage before loading begins, which stands in for the clicks
            // a player would make.
            game.Picker.UpdateDifficulty(stage, 1);
            game.Manager.loadingManager.LoadingGame(stage, 0);
            // A scene may open with a speaker's icon or with a hero's name plane, so either one
            // ends the wait.
            game.RunUntil(() => game.Story.cast.PlayerIcon1.sceneObject.active || game.Story.HeroNamePlane.active);
            game.Picture($"{stage}", settle: 1.5f);
        }
    }

    [Moment]
    public static void OtherResults(Playtest game)
    {
        game.EnterMenu();
        game.Manager.aDManager.ShowAdReward();
        game.Picture("box", settle: 2);
        game.Click("continue_btn");

        game.Manager.Role.viplevel = 501;
        // The floor is set before the result is shown, because the tower's result is opened here
        // without a climb.
        game.Manager.Menu.stageManager.climbTowerManager.Progress.SetFloor(14);
        // The callback for the next floor does nothing, and the moment leaves through
        // climbquit_btn. The lost result below passes a description from the tables and no
        // callback.
        game.Manager.aDManager.ShowClimbTowerReward(PlayerGameResultManager.Wintype.Win, "", nextFloor: () => { });
        game.Picture("tower", settle: 3);
        game.Click("climbquit_btn");
        game.Manager.aDManager.ShowClimbTowerReward(PlayerGameResultManager.Wintype.Lose, game.Manager.gamedata.getClimbTowerLimitInfo(2).desc);
        game.Picture("towerlost");
    }

    [Moment]
    public static void Endless(Playtest game)
    {
        game.EnterMenu();
        game.Pass(5);
        game.OpenPicker();
        game.Click("endless_btn");
        game.Picture("picker");
        game.Click("stage_2");
        game.Picture("difficulties");
        game.Click("hard1");
        game.ChooseTeam();
        // The return value is not checked here, unlike in FirstStage: this run is meant to end in
        // defeat, and the steps below work on the lost screen.
        game.FightOut();
        game.Picture("fallen");
        game.Click("loseconfirm_btn");
        game.Click("ranklist");
        game.Picture("ranks", settle: 1);
    }

    /// <summary>What the tables have no rows for, with rows made up.</summary>
    [Moment]
    public static void Unsupplied(Playtest game)
    {
        game.EnterMenu();
        var (hub, title, tables) = (game.Manager.Menu.stageManager, game.Manager.loadingManager, game.Manager.gamedata);
        game.Click("stage_btn");
        game.Click("story_btn");
        var map = hub.stageMainStoryManager;
        map.Planes.ShowOnly(1);
        // Nodes are numbered from 1 and the array from 0, so StagePrefabInfos[2], tapped below,
        // must choose stage 3.
        foreach (var (place, node) in map.StagePrefabInfos.Index())
            node.UpdateUI(place + 1);
        game.Picture("map");
        game.Click(map.StagePrefabInfos[2].sceneObject);
        game.Check(map.SelectStageid == 3, "a tap chooses the stage");
        // Both reply handlers are called by hand, as if the server had answered. Afterwards no
        // stage node may be left on show.
        map.RtPlayerStage();
        map.RtPlayerInstanceStage();
        game.Check(!game.Shown<StagePrefabInfo>().Any(), "a reply clears the map");
        // Seven rewards over four neighbouring item ids: i = 0 gives silverid with 5 and i = 3
        // gives silverid + 3 with 35, then i = 4 returns to silverid with 45. The first cell is
        // thus silver, which the loop below relies on.
        map.listrewardid.AddRange(Enumerable.Range(0, 7).Select(i => new PlayerItemInfo(ItemConfig.silverid + i % 4, 10 * i + 5)));
        map.CleanInfo.active = true;
        map.UpdateSelectItem();
        game.Picture("sweep", settle: 2);
        // Three routes to the same answer: a real click on the cell, and two static handlers
        // called with it. Escape closes the description after each, or the next check could pass
        // on the text left by the one before.
        foreach (var tell in new Action<EnchantPrefabInfo>[] { cell => game.Click(cell.Select), StageMainStoryManager.OnStarRewardClick, StageActivityManager.OnRewardClick })
        {
            tell(game.Shown<EnchantPrefabInfo>().First());
            game.Check(game.Sees(game.Manager.gamedata.getItemInfo(ItemConfig.silverid).desc), "a cell tells its item");
            game.Press(Key.Escape);
        }
        game.Click("cancel_btn");

        hub.Show();
        hub.Enter("activity_btn");
        var zones = hub.stageActivityManager;
        // Five made-up zones named 青州1号营 to 青州5号营, with level limits 5, 10, 15, 20 and 25. The
        // first name serves below to tell whether the list has been put away.
        zones.list.AddRange(Enumerable.Range(1, 5).Select(id =>
            new ZoneBaseInfo { name = $"青州{id}号营", desc = $"第{StageActivityManager.TrainType()}周的黄巾余部。", type = 1, levellimit = 5 * id, power = 6 }));
        zones.HideAllSelectBtn();
        zones.ShowAllSelectBtn();
        zones.Planes.ShowOnly(0);
        zones.SelectZoneListUpdate(0, StageActivityManager.SelectType.Qingzhou);
        zones.TipsShow(0);
        game.Picture("zones");
        game.Click("zone_3");
        // zone_3 counts from 1, so its button is at index 2.
        game.Check(zones.btnselect.parent == zones.SelectZoneBtns[2], "the mark is on the chosen province");
        game.Click(zones.btns[0]);
        game.Check(!game.Sees("青州1号营"), "closing puts the list away");

        title.OpenPanel();
        game.Picker.UpdateDifficulty(101, 2);
        // The handler is given an object with only a name, which is enough to choose the branch
        // without a real button.
        game.Picker.OnProgessClick(new("btn_extra", null));
        game.Picker.UpdateExtraSelectGame();
        game.Picture("extra");

        game.Click("endless_btn");
        var endless = title.halvexEndLessManager;
        endless.onClick(new("open", null));
        endless.treasureManager.listbase.AddRange(tables.equiplist.Rows.Take(8));
        endless.treasureManager.CreateEquip();
        endless.treasureManager.RefreshEquipUI();
        game.Click("treasure", 2);
        game.Picture("treasures");
        game.Click("closeequip_btn");

        // The made-up story must be in the table before LoadingGame asks for stage 200. Its first
        // entry has no text and talker -1, and the second has a talker and a line to say.
        tables.storylist[200] = new() { [1] = new() { mapid = 1, talker = -1 }, [2] = new() { mapid = 2, talker = 3, info = "天下已定，回去卖草鞋吧。" } };
        title.LoadingGame(200, 0);
        game.Picture("ending", settle: 3.5f);
        // The story is hidden first, so that it does not cover the restart question.
        game.Story.Hide();

        game.Manager.OnReStartClick();
        game.Picture("restart");
    }
}
