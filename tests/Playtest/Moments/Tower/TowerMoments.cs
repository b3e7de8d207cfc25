namespace Halvex.Tests;

/// <summary>The tower, its equipment and the abyss.</summary>
public static class TowerMoments
{
    [Moment]
    public static void FirstFloor(Playtest game)
    {
        game.EnterMenu();
        game.Manager.Role.level = 5;
        Array.ForEach([3, 4, 5], hero => game.Shape(hero, it => it with { level = 7 }));
        game.Follow("stage_btn", "climbtower_btn");
        game.Picture("foot");
        game.Follow("fight_btn");
        game.Picture("nobody");
        game.Follow("add_btn", "hero_3", "hero_4", "hero_5", "hero_149");
        game.Picture("editor");
        game.Follow("confirm_btn", "fight_btn");
        game.Picture("fight", settle: 2);
        game.Check(game.FightOut(), "the first floor is won");
        game.Picture("won", settle: 2);
        game.Follow("nextclimb_btn");
        game.Check(game.Sees("通关条件") && game.Tower.Progress.Next == 2, "the second floor waits");
        game.Press(Key.Escape);
        game.Picture("descending", settle: 0.25f);
    }

    [Moment]
    public static void HighUp(Playtest game)
    {
        game.EnterMenu();
        game.MusterForTower(level: 120, cleared: 50);
        game.Calendar.Advance(TimeSpan.FromHours(7));
        game.Follow("stage_btn", "climbtower_btn");
        game.Picture("floors", settle: 1);
        game.Tower.Progress.Saved.quickcount = 3;   // the dearest in gold
        game.Follow("quick_btn");
        game.Picture("quick-reward");
        game.Follow("close_btn", "fight_btn", "quickfight_btn");
        game.RunUntil(() => game.Tower.Progress.Cleared == 53);
        game.Picture("run");
        game.Manager.Menu.Show();
        game.Tower.Progress.SetFloor(194);
        game.OpenFloor();
        game.Picture("captain");
        game.Receive(string.Join(' ', game.Manager.gamedata.brokenlist.Rows.Take(40).Select(fragment => $"{fragment.targetid}x1")));
        game.Follow("team_btn");
        game.Picture("editor");
        game.Press(Key.Escape);
        game.Press(Key.Escape);
        game.Tower.Progress.SetFloor(199);
        game.Picture("last", settle: 1);
        game.Tower.Progress.SetFloor(200);
        game.Picture("top", settle: 1);
        game.Follow("fight_btn");
        game.Picture("top-dialog");
    }

    [Moment]
    public static void Armoury(Playtest game)
    {
        game.EnterMenu();
        game.Follow("more_btn", "climbequip_btn");
        game.Picture("unmade");
        game.BackToMenu();
        game.MusterForTower(level: 20);
        game.Receive("20001x900000 20069x800 20070x900 20071x60 20072x1");
        game.Follow("more_btn", "climbequip_btn", "tipopen_btn", "make_btn");
        foreach (var piece in new[] { "helmet_btn", "armor_btn", "shoes_btn", "jewelry_btn", "weapon_btn" })
            game.Follow(piece, "makelevelup_btn");
        game.Picture("master");
        game.Follow("close_btn", "makelevelup_btn", "makelevelup_btn", "makelevelup_btn");
        game.Picture("make", settle: 0.1f);
        game.Follow("strength_btn", "strengthlevelupauto_btn");
        game.Picture("strengthen", settle: 3.4f);
        game.Follow("refine_btn", "refinelevelauto_btn", "refinelevelup_btn");
        game.Picture("refine");
        game.Follow("inscription_btn", "inscriptionlevelup_btn", "inscriptionlevelup_btn", "inscriptionlevelup_btn");
        game.Picture("inscribe");
        game.Follow("awake_btn", "awakelevelup_btn");
        game.Picture("awaken");
        game.Follow("awaketips_btn");
        game.Picture("awakenings");

        var (store, best) = (game.Manager.Collections.TowerEquipment, game.Manager.gamedata.climbtowerequipmakeiteminfolist.Rows.Max(row => row.makelv));
        store.UpdatePlayerClimbTowerEquip(store.PieceOf(0, EquipPartType.Weapon) with { makelv = best });
        game.Press(Key.Escape);
        game.Follow("make_btn");
        game.Check(game.Sees("兑换"), "who needs no more material reads who takes the rest");
        game.Picture("finished");
    }

    [Moment]
    public static void ADayInTheAbyss(Playtest game)
    {
        game.EnterMenu();
        game.MusterForTower(level: 20, cleared: 22);
        game.Follow("stage_btn", "abyss_btn");
        game.Picture("lord");
        game.Follow("tips_btn");
        game.Picture("rules");
        game.Follow("tipsclose_btn", "rank_btn");
        game.Picture("no-ranks");
        game.Press(Key.Escape);
        game.FightInAbyss();
        game.Follow("cat_btn");
        game.Picture("best", settle: 1.2f);
        game.Follow("rank_btn");
        game.Picture("ranks");
        game.Follow("close_btn", "reward_btn");
        game.Picture("prizes");
        game.Follow("daypoint_btn");
        game.Picture("damage");
    }
}
