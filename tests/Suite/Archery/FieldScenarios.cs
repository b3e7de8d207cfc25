using Line = Halvex.HalvexStruct.ArrowLevelUpType;

namespace Halvex.Tests;

public class FieldScenarios : SkirmishTest
{
    [Theory]
    [InlineData(0, 160)]
    [InlineData(1800, 80)]  // along the edge
    public void The_hero_answers_to_the_stick_at_once(float y, float unitsPerSecond)
    {
        Unarmed();
        Run.arrowPlayerMove.Place = new(0, y);
        game.Steer(Vector2.UnitX);
        game.Frame();
        Assert.Equal(unitsPerSecond / 60, Run.HeroPosition.X, 0.01f);
        Assert.True(Run.Player.FacesRight);

        Run.arrowPlayerMove.Place = new(2070, y);
        game.Run(1);
        Assert.Equal(2080, Run.HeroPosition.X);
    }

    [Theory]
    [InlineData(ProGroup.Gongji, 128)]
    [InlineData(ProGroup.Tuji, 256)]
    public void An_enemy_walks_up_to_the_hero_and_keeps_moving_his_limbs(ProGroup group, float unitsPerSecond)
    {
        var fight = Unarmed();
        var enemy = fight.Put(new(600, 0), group);
        var frames = Enumerable.Range(0, 4).Select(_ =>
        {
            fight.RunAlone(0.25f);
            return enemy.look.Enemyicon.Sprite;
        }).ToHashSet();
        Assert.Equal(600 - unitsPerSecond, enemy.Place.X, 8f);
        Assert.Equal(4, frames.Count);

        fight.RunAlone(4);
        Assert.InRange(enemy.Place.X, 120, 128);
    }

    [Fact]
    public void A_reused_enemy_looks_like_his_new_hero_at_once()
    {
        var fight = Unarmed();
        for (var i = 0; i < 10; i++)
        {
            var enemy = fight.Put(new(300, 0));
            var tables = game.Manager.gamedata;
            Assert.StartsWith($"skin_{tables.getSkinInfo(tables.getPlayerBaseInfo(enemy.HeroId).skin).idle}_", enemy.look.Enemyicon.Sprite!.name);
            enemy.sceneObject.active = false;
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Enemies_strike_by_game_time_and_never_in_a_pause(int speed)
    {
        var fight = Unarmed();
        fight.Train(Line.TowerHpReq, -(int)(Run.GetArrowInfo((int)Line.TowerHpReq) / game.Manager.gamedata.getArrowInfo(8).addvalue));
        var (regained, blow) = (Run.GetArrowInfo((int)Line.TowerHpReq), 91 - Run.TowerDef);
        fight.Put(new(100, 0), ProGroup.Gongji);
        World.Clock.Speed = speed;
        fight.RunAlone(10f / speed);
        Assert.Equal(24, (Run.TowerHpMax - Run.TowerHp + 9.5f * regained) / blow, 1.1f);

        var life = Run.TowerHp;
        game.Click("pause_btn");
        game.Run(5);
        Assert.Equal(life, Run.TowerHp);
    }

    [Fact]
    public void The_more_of_a_crowd_are_hit_at_once_the_paler_they_flash()
    {
        var fight = Unarmed();
        var crowd = fight.Surround(50);
        Assert.Equal(1, Glare(crowd[0]));
        Assert.InRange(crowd.Min(Glare), 0.1f, 0.2f);
        fight.RunAlone(5);
        Assert.Equal(1, Glare(crowd[0]));

        static float Glare(ArrowEnemyPrefabManager enemy)
        {
            enemy.DamageUpdateDamageUI(1, arrowcrit: false, pausetime: 0);
            return enemy.look.Enemyicon.glare;
        }
    }

    [Fact]
    public void Life_and_mana_come_back_up_to_their_own_caps()
    {
        var fight = Unarmed();
        (Run.TowerHp, Run.Mana) = (Run.TowerHpMax - 1, Run.ManaMax - 1);
        fight.RunAlone(2.1f);
        Assert.Equal((Run.TowerHpMax, Run.ManaMax), (Run.TowerHp, Run.Mana));
    }

    [Fact]
    public void Only_about_ten_of_a_crowd_get_at_him()
    {
        var fight = Unarmed();
        fight.Train(Line.TowerHp, 1000);
        var crowd = fight.Surround(60, nearest: 400);
        fight.RunAlone(15);
        Assert.InRange(crowd.Count(enemy => enemy.HeroDistance < 2), 8, 12);
    }

    [Fact]
    public void The_sword_goes_to_the_nearest_in_range_and_always_comes_back()
    {
        var fight = new Skirmish(game);
        fight.Train(Line.ArrowCrit, -1000);
        fight.Train(Line.ArrowSpeed, 25);   // to 1.25
        var (outside, far, near) = (fight.Dummy(0, -230), fight.Dummy(-200, 0), fight.Dummy(160, 0));
        fight.RunAlone(0.5f);
        Assert.InRange(Lost(near), Run.Values.ShotOver(2.5f) * 0.95f, Run.Values.ShotOver(2.5f) * 1.06f);
        Assert.Equal(0, Lost(far));

        // Neither a miss nor a hit loses the sword or doubles it.
        near.sceneObject.active = false;
        for (var shots = 0; shots < 20; shots++)
        {
            game.RunUntil(() => Run.queue.IsReady(0) || Run.listarrow.All.Any(sword => sword.sceneObject.active), seconds: 2);
            far.body.PutAt(new(shots % 6 < 3 ? 200 : -200, 0));
            fight.RunAlone(0.7f);
        }
        Assert.Single(Run.listarrow.All);
        Assert.Equal((true, 0), (Lost(far) > 0, Lost(outside)));
    }

    [Fact]
    public void A_chaining_sword_grows_by_half_with_each_hit()
    {
        var fight = Unarmed();
        var line = Enumerable.Range(1, 4).Select(i => fight.Dummy(100 * i, 0)).ToList();
        var sword = Run.listarrow.Take().Launch(default, 0, damage: 100, seconds: 1);
        (sword.type, sword.ArrowCount, sword.sensor.velocity) = (SwordMode.Chaining, 2, new(9000, 0));
        fight.RunAlone(0.2f);
        Assert.Equal([100, 150, 225, 0], line.Select(Lost));
    }

    [Fact]
    public void A_death_pays_when_the_dead_has_faded_and_the_frozen_fall_only_when_they_thaw()
    {
        var fight = Unarmed();
        var enemy = fight.Put(new(600, 0));
        enemy.DamageUpdateDamageUI(9999, arrowcrit: false, pausetime: 2.4f);
        fight.RunAlone(0.95f);
        Assert.True(enemy.IsLive);
        fight.RunAlone(0.5f);
        Assert.Equal((false, 0), (enemy.IsLive, Run.KillEnemy));
        fight.RunAlone(0.1f);
        Assert.Equal((1, 1, 2), (Run.KillEnemy, Run.ArrowExp, Run.LuckValue - (Run.stage - 1) * Run.GetArrowInfo((int)Line.LuckPass)));

        // His orb lies where he fell, until the hero comes within four steps of 60.
        Run.arrowPlayerMove.Place = new(355, 0);
        fight.RunAlone(1);
        Assert.Equal(1, Run.ArrowExp);
        Run.arrowPlayerMove.Place = new(365, 0);
        fight.RunAlone(1);
        Assert.Equal(21, Run.ArrowExp);
    }

    [Fact]
    public void A_stage_pays_its_stones_rounded_up_and_owes_the_rest()
    {
        var fight = Unarmed();
        game.RunUntil(() => Run.Waves.remainenemy <= 0);
        var gold = game.Manager.Role.gold;
        Run.LuckStoneValue = 2.3f - Run.GetArrowInfo((int)Line.LuckStonePass);
        Kill(fight.Put(new(600, 0)));
        game.RunUntil(() => Run.stage == 2);
        Assert.Equal(gold + 3, game.Manager.Role.gold);
        Assert.Equal(-0.7f + 2 * Run.GetArrowInfo((int)Line.LuckStoneBase), Run.LuckStoneValue, 1e-4f);
    }

    [Fact]
    public void While_the_boss_lives_nobody_comes_and_the_clock_stands()
    {
        var fight = Unarmed(stage: 50);
        fight.Train(Line.TowerHp, 10_000);
        var boss = fight.AwaitBoss();
        var (time, alive) = (Run._fighttime, Run.HeroActicve());
        Kill(Run.listenemy.All[0]);
        game.Run(5);
        Assert.Equal((time, alive - 1, 50), (Run._fighttime, Run.HeroActicve(), Run.stage));

        Kill(boss);
        game.RunUntil(() => Run.arrowLottery.sceneObject.active);
        Assert.Equal((51, 1), (Run.stage, Run.bosscount));
    }

    [Fact]
    public void For_a_second_after_his_last_blow_the_field_belongs_to_the_boss()
    {
        var fight = Unarmed();
        fight.Train(Line.TowerHp, 1000);
        var (boss, soldier) = (fight.Put(new(200, 0), boss: true), fight.Put(new(400, 0)));
        Run.fightSkillManager.select = false;
        Kill(boss);
        Assert.True(soldier.Place.X > 600);

        // A level is reached meanwhile, and its choice waits for the chest.
        for (var orbs = 0; orbs < 30; orbs++)
            Run.AddExp();
        game.Run(0.9f);
        Assert.Equal((false, false, 1), (Run.arrowLottery.sceneObject.active, Run.fightSkillManager.select, Run.ArrowLevel));
        game.Run(0.2f);
        Assert.Equal((true, AutoRotation.Speed), (Run.arrowLottery.sceneObject.active, World.Clock.Speed));
    }

    [Fact]
    public void A_boss_s_spell_reaches_those_near_him_for_a_while()
    {
        var fight = Unarmed();
        fight.Train(Line.TowerHp, 1000);
        fight.Put(new(0, 120), ProGroup.Fangyu, boss: true);
        var (near, far) = (fight.Put(new(120, 0), ProGroup.Tuji), fight.Put(new(0, -120), ProGroup.Tuji));
        fight.RunAlone(2.2f);
        Assert.Equal((99, 66), (near.Stats.HeroDef, far.Stats.HeroDef));
        fight.RunAlone(2.5f);
        Assert.Equal(66, near.Stats.HeroDef);
    }

    [Fact]
    public void Blows_that_follow_each_other_closely_make_one_number()
    {
        var fight = Unarmed();
        var enemy = fight.Put(new(200, 0));
        enemy.Reflect(25);
        enemy.Reflect(12);
        Run.RecoverValue(30);
        Run.RecoverValue(31);   // too soon after the other
        Assert.Equal(["-37", "+30"], game.Shown<PopPrefabManager>().Select(pop => pop.EnemyDamge!.text));
        fight.RunAlone(0.35f);
        enemy.Reflect(5);
        Assert.Contains("-5", game.Texts);
    }

    [Fact]
    public void Of_numbers_in_one_place_only_the_weightiest_is_seen()
    {
        var fight = Unarmed();
        fight.Put(new(200, 0)).DamageUpdateDamageUI(0, arrowcrit: false, pausetime: 1);
        fight.Put(new(210, 0)).DamageUpdateDamageUI(0, arrowcrit: true, pausetime: 1);
        fight.Put(new(220, 0)).DamageUpdateDamageUI(0, arrowcrit: false, pausetime: 1);
        Assert.Equal(Run.pOPManager.critPrefab.rank, game.Shown<PopPrefabManager>().Single(pop => !pop.IsMuted).rank);
    }
}
