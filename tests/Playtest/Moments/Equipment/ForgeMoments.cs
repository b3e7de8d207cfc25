/*
 * Takes pieces of equipment through strengthening, star-raising, enchanting and reforging, and
 * melts goods in the furnace. The forge moments give the materials before opening the forge on a
 * piece, because the jobs consume them. A button inside a job can bear the same name as the button
 * that opens the job, so Click chooses the job and ClickTop presses the one inside. Pictures with
 * short settle times catch animations under way, and longer ones show how they end.
 */
namespace Halvex.Tests;

/// <summary>The smith's four jobs, and the furnace.</summary>
public static class ForgeMoments
{
    [Moment]
    public static void LevelAndStar(Playtest game)
    {
        game.EnterMenu();
        // Sound effects are turned on before the work begins, as the star is later looked for
        // among the sounds heard.
        HalvexGameSettingInfo.soundeffects = true;
        game.Give("30014x2 30015x30 20111x1 31092x32 20001x30000");
        game.OpenForge(game.GivePiece(53012));
        game.Picture("open");
        game.Click("fastadd_btn");
        game.Picture("preview");
        game.TapCell(30014);
        game.Picture("stock");
        game.Press(Key.Escape);
        // fastadd_btn has already put the materials in, and this press spends them. The two
        // pictures show the bar at a quarter of a second and after it has filled.
        game.ClickTop("strengthen_btn");
        game.Picture("running", settle: 0.25f);
        game.Picture("full", settle: 1);

        game.Click("break_btn");
        game.Picture("break");
        // The Click above opens the star job, and this press of the same name carries it out.
        game.ClickTop("break_btn");
        game.Check(game.Heard.Contains("star-up") && game.Sees("细工"), "the star is heard, and the piece has a finer name");
        game.Picture("star", settle: 0.25f);
        game.Picture("short");

        game.Press(Key.Escape);
        // Strengthening brought the piece to level 10, and the new star raises the limit to 20
        // without touching the level.
        game.Check(game.Sees("LV:10/20") && game.Manager.Menu.equipManager.kinds.Index == 3, "the bag shows the new values on its own tab");
    }

    [Moment]
    public static void Enchanting(Playtest game)
    {
        game.EnterMenu();
        game.Give("30068x5 30018x2 30031x7 30044x1 30060x12 31091x12 20001x900000");
        var (store, hero) = (game.Manager.Collections.Equipment, game.Manager.playermanager.GetPlayerUUIDList()[1]);
        // The hero already wears one piece of enchantment set 1. The sword goes to the same hero,
        // so saving a matching enchantment on it must make the count 2/5 below.
        store.EquipUp(51001, game.GivePiece(51001, piece => piece with { enchantid = 1 }), hero);
        var sword = game.GivePiece(53011);
        store.EquipUp(53011, sword, hero);
        game.OpenForge(sword, "enchant_btn");
        game.Picture("open");
        game.Click("tips_btn");
        // Going back from the first page wraps round to the last, which is 13 of 13.
        game.Click("tippro_btn");
        game.Check(game.Sees("13/13") && game.Sees("水晶"), "before the first set comes the last");
        game.Picture("sets");
        game.Press(Key.Escape);

        game.Click("enchantselect_btn");
        game.Picture("scrolls");
        game.Click("filter");
        game.Picture("filter");
        game.Press(Key.Escape);
        // This scroll is among the goods given above, and its draw must fall in the set the hero
        // already wears for the check on 2/5 to hold.
        game.TapCell(30068);
        game.ClickTop("enchant_btn");
        game.Picture("drawn", settle: 1);
        game.Click("enchantsave_btn");
        game.Check(game.Sees("2/5"), "the piece has joined its wearer's set");
        game.Picture("kept", settle: 1);

        game.Click("enchanthigh_btn");
        // The lock is set before drawing again, so the picture shows a draw made with one line
        // locked.
        game.Click("lock_1");
        game.Click("enchantagain_btn");
        game.Picture("high", settle: 1);
    }

    [Moment]
    public static void FromTheHeroScreen(Playtest game)
    {
        game.EnterMenu();
        game.Give("30015x15 20001x9000");
        game.Click("hero_btn");
        game.Click("warehouse_btn");
        // Escape leaves the warehouse for the hero screen, where the cards clicked next are found.
        game.Press(Key.Escape);
        game.Click(game.Shown<PlayerCardManager>().First().sceneObject);
        game.Click(game.Shown<HeroEquipPrefab>().First().sceneObject);
        game.Click("equipenchant_btn");
        game.Check(game.CanClick("enchanthigh_btn"), "the forge opens on enchanting");
        // The order matters: the first strengthen_btn opens the job, fastadd_btn puts in
        // materials, the second strengthen_btn uses them, and close_btn leaves the forge.
        Array.ForEach(["strengthen_btn", "fastadd_btn", "strengthen_btn", "close_btn"], game.ClickTop);
        // The forge must close to the screen it was opened from, so the bag has to be hidden as
        // well as the level shown.
        game.Check(!game.Manager.Menu.equipManager.sceneObject.active && game.Texts.Any(text => text.EndsWith("10")), "the hero screen shows the new level");
        game.Picture("back");

        game.Click(game.Shown<HeroEquipPrefab>().First().sceneObject);
        game.Click("equipdown_btn");
        game.Picture("bare");
    }

    [Moment]
    public static void Reforging(Playtest game)
    {
        game.EnterMenu();
        game.Give("20090x40");
        game.OpenForge(game.GivePiece(53012, piece => piece with { star = 10, level = 100, levelmax = 100, exp = 570125 }), "chose_btn");
        game.Picture("open");
        game.ClickTop("chose_btn");
        game.Picture("drawn", settle: 1);
        game.Click("tips_btn");
        game.Click("tippro_btn");
        game.Picture("candidates");
        game.Press(Key.Escape);
        // The same piece is taken to the star job, to show what that job looks like for one that
        // has ten stars.
        game.Click("break_btn");
        game.Picture("ten-stars");

        // The comparison has room for every model, with its hint and with its largest figures.
        var comparison = game.Find<ForgeSelectManager>().comparison;
        // The comparison must be on screen before it is measured. Each model is shown with its
        // table figures beside a preview at level 100.
        game.Click("chose_btn");
        foreach (var model in game.Manager.gamedata.getEquipInfoList())
        {
            comparison.now.Show(model);
            // The with expression makes a changed copy, so the model in the tables keeps its own
            // figures for later moments.
            comparison.Preview(model with { level = 100, levelMax = 100 });
            game.Run(0.3f);
            // The lower edge of the description must lie more than 8 units above the lower edge of
            // its panel: with the panel's edge at 100, anything above 108 passes. The short run
            // before this lets the layout settle.
            game.Check(comparison.now.SkillDesc!.sceneObject.WorldRect.Min.Y > comparison.now.sceneObject.WorldRect.Min.Y + 8, $"{model.name} fits");
        }
    }

    [Moment]
    public static void Furnace(Playtest game)
    {
        game.EnterMenu();
        game.EnterByDrawer("decompose_btn");
        game.Picture("bare");
        game.Press(Key.Escape);

        game.Give("20090x260 20111x9 20112x4 20114x1 20061x12 30016x5 30031x2 20001x30000");
        game.Manager.Role.AddExp(50_000);
        game.Manager.Menu.mainUIPlayerInfo.UpdateUI();
        // Spreads ten pieces over five series, two in each: model 1 gives 52001, 4 gives 55004, 5
        // gives 51005 and 10 gives 51010.
        for (var model = 1; model <= 10; model++)
            game.GivePiece(51000 + model % 5 * 1000 + model);
        game.Click("decompose_btn");
        game.Click("add_btn10");
        game.Click("auto_btn");
        game.Picture("auto");
        game.Click("confirm_btn");
        game.Picture("hammering");
        // Pressed while the hammering goes on, which makes the game ask first. The next
        // confirm_btn answers that question, whereas the earlier one started the work.
        game.Click("sublimation_btn");
        game.Picture("asked");
        game.Click("confirm_btn");
        game.Picture("hammered", settle: 1);
        game.Press(Key.Escape);

        game.Click("change_btn");
        game.Click("sublimation_btn");
        game.Picture("sublimation", settle: 1);
        game.Click("tips_btn");
        // Nine clicks, from the first page to the tenth.
        for (var page = 1; page < 10; page++)
            game.Click("tip_next_btn");
        game.Picture("levels");
        game.Press(Key.Escape);

        game.Find<ComposeManager>().ComposeDropdown.value = 1;
        // These three goods must be in the stock given above, or there would be no cells to tap.
        Array.ForEach([20111, 20114, 30016], game.TapCell);
        game.Picture("elevation");
        game.Click("tips_btn");
        game.Picture("recipes");
    }
}
