using Line = Halvex.HalvexStruct.ArrowLevelUpType;

namespace Halvex.Tests;

public class CardEffectScenarios : SkirmishTest
{
    int Attack => (int)Run.Arrowatk;

    [Fact]
    public void A_rain_strikes_the_nearest_and_one_more_than_its_count()
    {
        var fight = Unarmed();
        var dummies = Enumerable.Range(0, 5).Select(i => fight.Dummy(440 - 80 * i, 0)).ToList();
        Run.CardSkillSwordAllEnemy(100, count: 2, 0);
        Assert.Equal([0, 0, 2 * Attack, 2 * Attack, 2 * Attack], dummies.Select(Lost));
    }

    [Fact]
    public void Fallen_swords_fly_again_once_each_when_they_are_called()
    {
        var fight = Unarmed();
        var dummy = fight.Dummy(200, 0);
        Run.CardSkillSwordAllEnemy(0, 0, 0);
        dummy.DamageUpdateDamageUI(0, arrowcrit: false, pausetime: 1e6f);
        fight.RunAlone(3);
        var lost = Lost(dummy);
        Run.AddSkillBuff(21023);
        fight.RunAlone(3);
        Assert.InRange(Lost(dummy) - lost, Attack, 1.2f * Attack);
    }

    [Fact]
    public void Thunder_swords_strike_at_once_and_burst_after_two_seconds()
    {
        var fight = Unarmed();
        ArrowEnemyPrefabManager[] dummies = [fight.Dummy(100, 0), fight.Dummy(0, 100), fight.Dummy(-110, -20)];
        Run.CardSkillBoomAllEnemy(0, count: 5, 6);
        fight.RunAlone(1.9f);
        Assert.Equal([Attack, Attack, Attack], dummies.Select(Lost));
        fight.RunAlone(0.2f);
        Assert.Equal([3 * Attack, 4 * Attack, 3 * Attack], dummies.Select(Lost));
    }

    [Fact]
    public void A_thunder_sword_also_bursts_on_a_victim_who_walks_on()
    {
        var fight = Unarmed();
        var walker = fight.Put(new(560, 0));
        walker.Stats.Init(new() { hp = 1_000_000, speed = 128 }, ProGroup.Gongji, boss: false);
        Run.CardSkillBoomAllEnemy(0, count: 1, 6);
        fight.RunAlone(2.1f);
        Assert.Equal((true, 2 * Attack), (walker.Place.X < 360, 1_000_000 - walker.Stats.HeroHp));
    }

    [Fact]
    public void A_thunder_sword_is_not_called_away_before_it_bursts()
    {
        var fight = Unarmed();
        var dummy = fight.Dummy(200, 0);
        Run.AddSkillBuff(21023);
        Run.CardSkillBoomAllEnemy(100, count: 1, 6);
        fight.RunAlone(2.1f);
        Assert.Equal(4 * Attack, Lost(dummy));
    }

    [Fact]
    public void What_a_heavy_sword_has_left_over_goes_on_until_it_is_spent()
    {
        var fight = Unarmed();
        fight.Dummy(300, 0, life: 30);
        Run.CardSkillLinkAllEnemy(0, count: 1, 9);
        ArrowEnemyPrefabManager[] around = [fight.Dummy(200, 0, life: 20), fight.Dummy(300, 100), fight.Dummy(400, 0)];
        fight.RunAlone(2.1f);
        Assert.Equal([Attack - 30, Attack - 50, 0], around.Select(Lost));
    }

    [Fact]
    public void Wind_moves_neither_bosses_nor_defenders()
    {
        var fight = Unarmed();
        ArrowEnemyPrefabManager[] all =
            [fight.Dummy(100, 0), fight.Dummy(300, 0), fight.Dummy(-100, 0, group: ProGroup.Fangyu), fight.Put(new(-200, 0), ProGroup.Tuji, boss: true)];
        Run.CardSkillPushEnemy(4, 100);
        Assert.Equal([456, 300, -100, -200], all.Select(enemy => enemy.Place.X));
        Assert.Equal((Attack, true), (Lost(all[0]), all[0].IsFrozen));
    }

    [Fact]
    public void The_spell_of_frost_costs_everybody_one_life_and_holds_him_for_two_seconds_of_his_clock()
    {
        const int Frost = 31012;
        var fight = Unarmed();
        ArrowEnemyPrefabManager[] all = [fight.Put(new(300, 0)), fight.Put(new(-250, 900))];
        var places = all.Select(enemy => enemy.Place).ToList();

        CardCaster.CastSpell(Frost);
        fight.RunAlone(0.8f);   // with their two turns a frame, the enemies are through two seconds after 50
        Assert.Equal(places, all.Select(enemy => enemy.Place));
        Assert.All(all, enemy => Assert.Equal(enemy.Stats.HeroHpMax - 1, enemy.Stats.HeroHp));

        fight.RunAlone(0.2f);
        Assert.DoesNotContain(all, enemy => enemy.IsFrozen || places.Contains(enemy.Place));
    }

    [Fact]
    public void Swords_in_all_directions_are_whole_degrees_apart()
    {
        Unarmed();
        Run.CardSkillSwordAllOutEnemy(100, count: 7, 0);
        var degrees = Run.listarrow.All.Select(sword => (int)MathF.Round(Field.Degrees(sword.sensor.velocity) + 360) % 360);
        Assert.Equal([0, 51, 102, 153, 204, 255, 306], degrees);
    }

    [Fact]
    public void A_link_sword_goes_out_through_an_enemy_and_back_through_the_hero_until_its_time_is_up()
    {
        var fight = Unarmed();
        var (ahead, behind) = (fight.Dummy(0, 300), fight.Dummy(0, -200));
        fight.Train(Line.ArrowRange, -45);  // to 3.5 steps
        fight.Train(Line.ArrowSpeed, 40);   // to 1.4
        Run.CardLinkSwordEnemy(21038, 100, continuetime: 2.5f, 8);
        fight.RunAlone(2.6f);
        Assert.Equal((2 * Attack, Attack, true), (Lost(ahead), Lost(behind), behind.IsSlow));
        Assert.False(Run.listautoarrow.All[0].sceneObject.active);
    }

    [Fact]
    public void The_formation_cuts_once_with_each_sword_in_each_turn()
    {
        var fight = Unarmed();
        var dummy = fight.Dummy(64, 110);    // where an enemy stands to strike
        game.GiveCards(4, 21013);   // three swords at 48%: a turn takes 5.25 s
        fight.RunAlone(2 * 5.25f);
        Assert.Equal(6 * Percent.Up(0.48f * Attack), Lost(dummy));
    }

    [Fact]
    public void The_sword_in_his_hand_cuts_what_it_sweeps_past()
    {
        var fight = Unarmed();
        var (passed, spared) = (fight.Dummy(0, 140), fight.Dummy(0, -140));
        Run.AddSkillBuff(21011);
        fight.RunAlone(0.1f);
        game.Steer(new(-0.1f, 0.01f));
        fight.RunAlone(0.5f);
        Assert.Equal((Percent.Up(0.8f * Attack), 0), (Lost(passed), Lost(spared)));
    }

    [Fact]
    public void Every_few_shots_one_is_of_frost()
    {
        var fight = new Skirmish(game);
        fight.Dummy(200, 0);
        game.GiveCards(6, 21004);   // after three plain ones
        var frost = Enumerable.Range(0, 9).Select(_ =>
        {
            while (!Run.listarrow.All.Any(sword => sword.sceneObject.active))
                fight.RunAlone(0.01f);
            var cold = Run.listarrow.All[0].ArrowFrozen > 0;
            fight.RunAlone(0.6f);
            return cold ? '*' : '-';
        });
        Assert.Equal("*---*---*", string.Concat(frost));
    }

    [Fact]
    public void The_last_stand_turns_life_into_attack()
    {
        Unarmed();
        var attack = Attack;
        Run.TowerHp = 1001;
        Run.AddSkillBuff(21044);
        Assert.Equal((attack + 30, 1, true), (Attack, Run.TowerHp, Run.IsInvulnerable));
    }

    [Fact]
    public void A_death_is_averted_also_when_the_card_was_cast_twice()
    {
        var fight = Unarmed();
        Run.AddSkillBuff(21016);
        Run.AddSkillBuff(21016);
        Run.TowerHp = 1;
        fight.Put(new(100, 0), ProGroup.Gongji);
        fight.RunAlone(10);
        Assert.Equal((false, true), (Run.finish, Run.IsInvulnerable));
    }

    [Fact]
    public void A_passive_card_counts_at_once()
    {
        Unarmed();
        var life = Run.TowerHpMax;
        game.GiveCards(5, 21030);
        Assert.Equal(life + 0.3f * game.Manager.gamedata.getArrowInfo((int)Line.TowerHp).basevalue, Run.TowerHpMax, 0.1f);
    }

    // The same staged fight again and again: whatever differs from the fight without a card is the card's doing.
    [Fact]
    public void Every_card_and_spell_changes_a_fight()
    {
        var tables = game.Manager.gamedata;
        game.Manager.Role.viplevel = 501;
        var plain = Fight(() => { });
        Assert.Equal(plain, Fight(() => { }));

        var cards = tables.arrowskillcardinfolist.Rows.Where(card => Fight(() => Hold(card)) == plain).Select(card => card.name);
        var spells = tables.arrowspellcardinfolist.Rows.Where(spell => spell.bufflist != "" && Fight(() => Run.AddSpellBuff(spell.id)) == plain);
        Assert.Empty(cards.Concat(spells.Select(spell => spell.name)));
    }

    // A composed card too, without its ingredients.
    void Hold(ArrowSkillCardInfo card)
    {
        (card.IsActive ? game.Hand.skilllist : game.Hand.passivelist)[card.id] = new(card.id, 10);
        Run.arrowUIManager.RefreshFightSkill();
        Run.UpdatePassiveData();
        Run.UpdateJianzhenPos();
    }

    // Mana that is only spent is no effect, so its level is left out.
    string Fight(Action strengthen)
    {
        Chance.Seed(3);
        var fight = new Skirmish(game, stage: 40);
        fight.Train(Line.TowerHp, (int)(-1300 / game.Manager.gamedata.getArrowInfo((int)Line.TowerHp).addvalue));    // he falls towards the end
        fight.Train(Line.ArrowSpeed, 20);
        (Run.LuckValue, Run.LuckStoneValue) = (0, 0);
        fight.Train(Line.ArrowAtk, 20);
        fight.Train(Line.ArrowCrit, 50);
        fight.Surround(30);
        strengthen();
        game.RunUntil(() => Run._fighttime < 710 || Run.finish);

        var outcome = $"{Run._fighttime:0} {Run.TowerHp} {Run.TowerHpMax} {Run.ManaMax} {Run.LuckValue} {Run.KillEnemy} "
            + Run.listenemy.All.Where(enemy => enemy.IsLive).Sum(enemy => enemy.Stats.HeroHp);
        Run.GiveUp();
        game.GoHome();
        return outcome;
    }
}
