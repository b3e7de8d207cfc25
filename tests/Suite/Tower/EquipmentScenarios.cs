using static Halvex.HalvexStruct.ClimbEquipType;
using static Halvex.RtAlertInfo;

namespace Halvex.Tests;

public class EquipmentScenarios : TowerTest
{
    PlayerClimbTowerEquipInfo Weapon => game.TowerGear.PieceOf(0, EquipPartType.Weapon);
    TowerSmith Smith => new(Manager.gamedata);

    [Theory]
    [InlineData(Strength, 0, 0, 0, NoEquip, "")]
    [InlineData(Strength, 1, 9, 0, null, "20001x360")]
    [InlineData(Strength, 1, 10, 0, PlayeClimbEquipQualityLimit, "20001x396")]
    [InlineData(Strength, 3, 20, 0, PlayeClimbEquipPlayerLevelLimit, "20001x756")]
    [InlineData(Strength, 10, 100, 0, LevelLimit, "")]
    [InlineData(MakeQuality, 0, 0, 0, null, "20001x500 20069x10")]
    [InlineData(MakeQuality, 4, 0, 0, null, "20001x20000 20070x70 20071x5")]
    [InlineData(MakeQuality, 10, 0, 0, LevelLimit, "")]
    [InlineData(Refine, 0, 0, 0, NoEquip, "20069x10")]
    [InlineData(Refine, 1, 2, 0, PlayeClimbEquipQualityLimit, "20069x20")]
    [InlineData(Refine, 10, 10, 5, LevelLimit, "")]
    [InlineData(Inscriptions, 2, 0, 2, null, "20071x1")]
    [InlineData(Inscriptions, 2, 0, 3, null, "20071x1 20070x10")]
    [InlineData(Inscriptions, 10, 8, 4, LevelLimit, "")]
    [InlineData(Awake, 3, 0, 0, null, "20072x1 20071x10")]
    [InlineData(Awake, 3, 1, 0, PlayeClimbEquipQualityLimit, "20072x2 20071x20")]
    [InlineData(Awake, 10, 6, 0, LevelLimit, "")]
    public void An_offer_names_the_gate_and_price_of_the_next_step(ClimbEquipType work, int grade, int level, int steps, RtAlertInfo? gate, string cost)
    {
        var piece = Weapon with { makelv = grade, strengthlv = level, refinelv = level, inscriptionlv = level, awakelv = level };
        var offer = Smith.OfferFor(piece with { refinecount = steps, inscriptioncount = steps }, work, leaderLevel: 20);

        Assert.Equal((gate, cost), (offer.Gate, string.Join(' ', offer.Cost.Select(price => $"{price.Item}x{price.Amount}"))));
    }

    [Theory]
    [InlineData(0, 4, 25, 10, 1, 0)]
    [InlineData(1, 0, 25, 20, 1, 2)]
    [InlineData(1, 0, 999, 50, 2, 0)]
    [InlineData(1, 0, 9, 10, 1, 1)]     // more than he has
    public void Refining_all_takes_whole_steps_to_the_end_of_the_level(int level, int steps, int stones, int price, int newLevel, int newSteps)
    {
        var offer = Smith.RefineEquip(Weapon with { makelv = 1, refinelv = level, refinecount = steps }, stones);

        Assert.Equal((price, newLevel, newSteps), (offer.Cost.Single().Amount, offer.After.refinelv, offer.After.refinecount));
    }

    [Fact]
    public void A_piece_is_saved_with_its_price_and_strengthens_whoever_stands_there()
    {
        game.Receive("20001x500 20069x19");
        var (before, bare, spare) = (Purse, game.HeroOf(3).fightvalue, Manager.Heroes.Rate(game.Leader.uuid).FightValue);
        game.Follow("more_btn", "climbequip_btn", "make_btn", "makelevelup_btn", "refine_btn", "refinelevelauto_btn");
        Assert.True(game.SeesAlert(NoItem) && game.HeroOf(3).fightvalue > bare);
        Restart();
        Assert.Equal([-500, -10, 0, 0, 0], GainSince(before));
        Assert.Equal((1, 1, 0), (Weapon.makelv, Weapon.strengthlv, Weapon.refinecount));

        game.Tower.SetPlayerClimbTowerHeroInfoList(new([new() { herouuid = game.Leader.uuid }]));
        Assert.True(game.HeroOf(3).fightvalue == bare && game.Leader.fightvalue > spare);
    }

    [Fact]
    public void What_holds_a_piece_back_has_the_name_that_the_player_will_see()
    {
        game.TowerGear.UpdatePlayerClimbTowerEquip(Weapon with { makelv = 1, strengthlv = 10 });
        game.Receive("20001x2000 20070x10");
        game.Follow("more_btn", "climbequip_btn");
        var needed = game.Find<ClimbTowerEquipManager>().LimitTipText.text;
        game.Follow("make_btn", "makelevelup_btn");
        Assert.Equal($"需要装备达到{game.Find<ClimbTowerEquipManager>().SelectEquip.EquipName!.text}", needed);
    }

    [Theory]
    [InlineData("strengthlevelupauto_btn")]
    [InlineData("make_btn")]
    [InlineData("close_btn")]
    [InlineData("fight_btn")]
    [InlineData("armor_btn")]
    [InlineData("hero_2")]
    [InlineData("enchantprefab")]   // the price, which a popup explains
    public void Strengthening_by_itself_stops(string button)
    {
        foreach (var piece in game.TowerGear.playerClimbTowerEquipInfoList.ToList())
            game.TowerGear.UpdatePlayerClimbTowerEquip(piece with { makelv = 2, strengthlv = 1 });
        game.Receive("20001x90000");
        game.Follow("more_btn", "climbequip_btn", "strengthlevelupauto_btn");
        game.Run(1);
        game.Follow(button);
        var silver = Manager.Role.silver;
        game.Run(3);

        Assert.True(Weapon.strengthlv > 2 && Manager.Role.silver == silver);
    }

    [Fact]
    public void Strengthening_by_itself_waits_behind_the_dialog_of_a_new_mastery()
    {
        game.TowerGear.UpdatePlayerClimbTowerEquip(Weapon with { makelv = 2, strengthlv = 8 });
        foreach (var piece in game.TowerGear.GetPlayerClimbTowerEquipInfos(0).Where(piece => piece.makelv == 0))
            game.TowerGear.UpdatePlayerClimbTowerEquip(piece with { makelv = 2, strengthlv = 10, strengthmasterlv = 1 });
        game.Receive("20001x90000");
        game.Follow("more_btn", "climbequip_btn", "strengthlevelupauto_btn");
        game.Run(5);
        Assert.True(Weapon.strengthlv == 10 && game.Sees("强化大师二重"));

        game.Press(Key.Escape);
        game.Run(2);
        Assert.True(Weapon.strengthlv > 10);
    }

    [Fact]
    public void Dots_lead_to_the_one_step_that_can_be_paid_and_each_opening_closes_its_own_way()
    {
        var (door, shoes) = (Manager.Menu.Dot("climbequip_btn"), game.TowerGear.PieceOf(2, EquipPartType.Shoes));
        game.TowerGear.UpdatePlayerClimbTowerEquip(shoes with { makelv = 1, strengthlv = 10 });
        Manager.Holdings.Take(Price.Silver(Manager.Role.silver));
        game.Receive("20069x10");
        game.Follow("more_btn");
        Assert.False(door.IsLit);

        game.Follow("climbequip_btn", "tipopen_btn", "close_btn");
        Assert.True(door.IsLit);
        game.Press(Key.Escape);
        game.OpenFloor();
        game.Follow("equip_btn", "hero_3", "shoes_btn");
        var lit = game.Tower.climbTowerEquipManager.sceneObject.Tree().Where(it => it.Find<RedDot>() is { IsLit: true });
        Assert.Equal(["hero_3", "shoes_btn", "refine_btn"], lit.Select(dot => dot.parent!.name));
        game.Press(Key.Escape);
        Assert.True(game.CanClick("team_btn"));
    }

    [Fact]
    public void Missing_pieces_are_added_and_the_others_count_for_the_activities()
    {
        var kept = Weapon with { makelv = 10, strengthlv = 100 };
        game.Saved.SetDocument("playerclimbtowerequip", new PlayerClimbTowerEquipList { equiplist = [kept, kept, new() { idx = 9 }] });
        Restart();

        var goal = Manager.gamedata.getLimitActivityInfoList().First(row => row.finishtype == (int)ActivityFinishType.Make);
        Assert.Equal(Enumerable.Range(101, 30), game.TowerGear.playerClimbTowerEquipInfoList.Select(piece => piece.uuid));
        Assert.Equal((kept, 1), (Weapon, Manager.Menu.activityManager.Goals[goal.idx].finishcount));
    }
}
