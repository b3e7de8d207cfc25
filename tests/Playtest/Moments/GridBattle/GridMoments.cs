/*
 * Plays the grid battle through its real controls and checks what the screen says against the
 * state of the units. A moment sets up its battle with FaceToFace, ShowStage or ShowBattle, bends
 * units or settings by direct writes where play would take too long, gives a command and then
 * waits by AwaitTurn, Run or RunUntil before the next picture. The values in HalvexGameSettingInfo
 * are static, so they are written before the command or battle that depends on them. TestBoard
 * stands apart: it taps on a bare board with no battle around it.
 */
namespace Halvex.Tests;

static class GridMoments
{
    [Moment]
    public static void ByHand(Playtest game)
    {
        game.EnterMenu();
        var battle = game.ShowStage(5, level: 12, rank: 3);
        game.Picture("banner", settle: 1.9f);
        game.AwaitTurn();
        game.Press(Key.T);
        game.Picture("whole field", settle: 1);

        game.Press(Key.T);
        game.Click("Option");
        game.Run(1);
        game.Click("Scale");
        game.Picture("twice as large", settle: 1);
        game.Click("Scale");
        game.Press(Key.Escape);
        var hero = battle.Playerlist[1];
        game.TapTile(hero.PlayerFloorManager);
        game.Picture("commands", settle: 1);
        game.Click("Move");
        game.Picture("reach");

        game.Press(Key.Escape);
        game.BringBeside(hero, battle.EnemyList[0]);
        game.BringBeside(hero, battle.EnemyList[1]);
        game.Run(0.25f);
        game.Click("Skill");
        game.Picture("skills");
        // Down goes one entry further in the list of skills and Enter takes it, which leads to
        // aiming; the later Enter strikes.
        game.Press(Key.Down, Key.Enter);
        game.Picture("aim");
        game.Press(Key.Enter);
        game.Picture("blow", settle: 0.35f);
        game.AwaitTurn();
        // Written directly, so that one last picture holds three states together: a hero who is
        // done after his rest, a frozen enemy and a hero with full anger.
        battle.EnemyList[0].PlayerActionState = PlayerState.Frozen;
        battle.Playerlist[2].PlayerAngry = battle.Playerlist[2].PlayerAngryMax;
        game.Command(battle.Playerlist[0], "Rest");
        game.Picture("rest", settle: 0.2f);
        game.Picture("done, frozen and furious", settle: 1.5f);
    }

    [Moment]
    public static void Burst(Playtest game)
    {
        var (hero, _) = game.FaceToFace();
        hero.PlayerAngry = hero.PlayerAngryMax;
        // The anger was written to the unit behind the figure's back, so the figure is told to
        // show it.
        game.View.field.FigureOf(hero)!.SetTemper();
        game.Command(hero, "Atk");
        // Checked straight after the command, before a picture lets time pass: the text must still
        // give the full anger and not what the burst leaves of it.
        game.Check(game.Sees("怒气 1500/1500"), "the anger is there until the burst is over");
        game.Picture("portrait", settle: 0.2f);
        game.Picture("skill", settle: 0.55f);
    }

    [Moment]
    public static void CloseUp(Playtest game)
    {
        var (hero, enemy) = game.FaceToFace();
        HalvexGameSettingInfo.fight = true;
        // Assignments run from right to left: the maximum is multiplied by nine, life takes the
        // same value, and the figure gets it too. With a maximum of 100 all three become 900. As
        // life starts full, the maximum less the life is later just the damage taken.
        game.View.field.FigureOf(enemy)!.SetLife(enemy.PlayerHP = enemy.PlayerHPMax *= 9);
        game.Command(hero, "Atk");
        game.Picture("swing");
        game.Picture("flight", settle: 0.7f);
        game.Picture("damage", settle: 1.5f);
        game.Check(game.Sees($"-{enemy.PlayerHPMax - enemy.PlayerHP}"), "the close-up tells the real damage");
        game.AwaitTurn();
        game.Press(Key.Q);
        // Both conditions are needed: the close-up must be open and the enemies' turn announced,
        // or the picture could show a hero's blow.
        game.RunUntil(() => game.View.fightManager.sceneObject.visible && game.Sees("敌方行动"), seconds: 90);
        game.Picture("from the enemy", settle: 3);
    }

    [Moment]
    public static void Promotion(Playtest game)
    {
        var (hero, _) = game.FaceToFace(rank: 1);
        // Experience stands right at the mark, so a single attack is enough to bring up the choice
        // of a profession.
        hero.PlayerEXP = hero.PlayerNextEXP;
        game.Command(hero, "Atk");
        game.AwaitTurn();
        game.Run(0.6f);
        // The button is named by the number of the profession, which is the number that the last
        // check expects.
        game.Click("3");
        game.Picture("choice");
        game.Click("confirm_btn");
        game.Picture("promoted", settle: 0.3f);
        game.Check(hero.PlayerProfession == 3, "he has the profession that was chosen");
    }

    [Moment]
    public static void UnitPanel(Playtest game)
    {
        var (hero, enemy) = game.FaceToFace();
        game.Manager.Role.AddEXPTime(90);
        game.Manager.Role.AddMoneyTime(30);
        game.Command(hero, "Info");
        game.Picture("hero");
        game.Click("detail_btn");
        game.Picture("details");
        game.Press(Key.Escape);
        game.Click("Auto");
        game.Picture("automatic");
        game.Click("useskill");
        game.Picture("skills");
        game.Click("confirmskill");
        game.Click("Music");
        game.Picture("music");
        game.Press(Key.Escape);
        game.Click("Quit");
        game.Picture("quit");
        game.Click("Cancel");
        game.View.gamesetting.OpenLoading();
        game.Picture("slots");
        game.View.gamesetting.ShowSaveIdle();
        game.Press(Key.Escape, Key.Escape);
        // Profession 16 has no rank above it, which brings up the text for a full rank that is
        // checked below.
        enemy.UpdateProInfo(PlayerType.Enemy, 16);
        game.Command(enemy, "Info");
        game.Picture("enemy");
        game.Check(game.Sees("职阶已满"), "the highest rank has no next one");
    }

    [Moment]
    public static void KillPoints(Playtest game)
    {
        var (hero, enemy) = game.FaceToFace();
        game.View.Battle.Points.AddPoint(5);
        // With one life left the enemy falls to the first blow.
        enemy.PlayerHP = 1;
        game.Command(hero, "Atk");
        game.Picture("fall", settle: 0.8f);
        // F opens the points, Two buys a level of attack, and Three is refused because the two
        // points left are too few for defence. The check reads all three results from the screen.
        game.Press(Key.F, Key.Two, Key.Three);
        game.Picture("too few");
        game.Check(game.Sees("战功 2") && game.Sees("攻击1") && game.Sees("防御0"), "the points bought one level");
    }

    [Moment]
    public static void LargestLineUp(Playtest game)
    {
        game.EnterAmongEquals();
        // Set before the stage is shown, so that the battle plays by itself from its first turn.
        HalvexGameSettingInfo.auto = HalvexGameSettingInfo.head = true;
        var battle = game.ShowStage(76, difficulty: 4, level: 110, rank: 4);
        // Waits for a moment in turn 3 with at least two pop-ups on screen together. The turn is
        // compared for equality, so a turn 3 without such a moment is not made up for by turn 4.
        game.RunUntil(() => battle.Loop.turn == 3 && game.Shown<PopPrefabManager>().Count() > 1, seconds: 200);
        game.Picture("melee", settle: 0.2f);
        game.View.SeeAll(true);
        game.Run(3);
        // The pop-ups of the first picture are gone after the three seconds, so the wait starts
        // anew for the wide view.
        game.RunUntil(() => game.Shown<PopPrefabManager>().Count() > 1);
        game.Picture("whole field", settle: 0.2f);
    }

    [Moment]
    public static void FixedMap(Playtest game)
    {
        game.EnterMenu();
        game.Manager.OpenArenaFightPlane();
        game.AwaitTurn();
        game.Picture("arena");
        game.Check(!game.CanClick("RestAll"), "no plate covers a corner of the open field");

        HalvexGameSettingInfo.auto = true;
        var bonus = new MapEnemyAddInfo { level = 20, quality = 4, star = 5 };
        // The second band skips the five heroes that the first has taken, so that no hero stands
        // on both sides.
        var battle = game.ShowBattle(new TowerFight(12, game.Band(5, level: 20, rank: 2), game.Band(5, rank: 2, skip: 5), bonus));
        game.RunUntil(() => battle.Loop.turn == 2 && game.Shown<PopPrefabManager>().Any(), seconds: 90);
        game.Picture("tower", settle: 0.3f);
    }

    [Moment]
    public static void Endless(Playtest game)
    {
        game.EnterMenu();
        HalvexGameSettingInfo.auto = true;
        var battle = game.ShowBattle(new EndlessFight(9, 0, game.Band(4, level: 40, rank: 3)));
        game.RunUntil(() => game.Sees("敌人回合:4"), seconds: 200);
        game.Picture("reinforced", settle: 1);
        // One figure for each unit proves that the reinforcements were drawn as well as added to
        // the lists.
        game.Check(game.Shown<UnitFigure>().Count() == battle.Units.Count(), "every newcomer is seen");
        game.Check(battle.EnemyList.TrueForAll(enemy => enemy.PlayerLevel > 0), "and has a level");
    }

    [Moment]
    public static void TestBoard(Playtest game)
    {
        game.EnterMenu();
        // The board hangs directly under the game's own object and brings its own tiles and units.
        var test = Documents.Create<FloorCreateManager>(nameof(FloorCreateManager), game.Manager.sceneObject);
        var tiles = test.floors.Nodelist;
        // The first tap picks the unit on the tile and lights its reach; the tap on 3, 3 then
        // sends it there.
        Tap(5, 5);
        game.Picture("reach");
        Tap(3, 3);
        game.Check(test.listplayer[0] is { PostionX: 3, PlayerActionState: PlayerState.End }, "the unit has walked, and is done");
        // The unit stands on 3, 3 by now, so a tap on its old tile must find nobody and leave
        // every tile dark.
        Tap(5, 5);
        game.Check(test.floors.Tiles.All(tile => tile.Light == TileLight.None), "the tile that it has left lights nothing");
        // After these two taps the whole list is back in Wait, also the first unit, which was in
        // End a moment ago.
        Tap(5, 6);
        Tap(6, 6);
        game.Check(test.listplayer.TrueForAll(unit => unit.PlayerActionState == PlayerState.Wait), "both are ready again");

        // Three scans start from the same tile with nothing cleared between them, so one picture
        // shows them together.
        test.SelectRange(tiles[3, 3], FloorCreateManager.Type.Abandon);
        test.AtkRange(tiles[3, 3], FloorCreateManager.Type.Abandon);
        test.SelectMove(tiles[3, 3], FloorCreateManager.Type.Select);
        game.Picture("scans");

        var paths = new HalvexPathManager();
        // The finder needs the tiles before it can search. Clear then takes the light of the scans
        // away, so that only the way and its costs are left to see. The search must find a way
        // here, as its result is used without a test for null.
        paths.SetPath(test.floors);
        test.Clear();
        HalvexPathManager.updatePath(paths.FindingPath(tiles[3, 0], tiles[7, 7])!);
        game.Picture("a way and its costs");

        // A drag that starts and ends at the centre of the same tile, in no frames, is a tap.
        void Tap(int x, int y) => game.Drag(test.field.AreaOf(tiles[x, y]).Centre, test.field.AreaOf(tiles[x, y]).Centre, frames: 0);
    }
}
