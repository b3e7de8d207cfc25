using static Halvex.HalvexStruct.ArrowLevelUpType;

namespace Halvex.Tests;

/// <summary>The field of the archery battle.</summary>
public static class FieldMoments
{
    [Moment]
    public static void FirstSeconds(Playtest game)
    {
        game.EnterMenu();
        game.Click("fight_btn");
        game.Film("intro", seconds: 2.5f);
        game.RunUntil(() => game.Battle.listarrow.All.Count > 0);
        game.Picture("sword", settle: 0.27f);
        game.Steer(new(1, 0.3f));
        game.RunUntil(() => game.Battle.KillEnemy > 0);
        game.Picture("orb", settle: 0.2f);
    }

    [Moment]
    public static void OneKill(Playtest game)
    {
        var fight = Veteran(game, stage: 1);
        fight.Put(new(260, 150), ProGroup.Gongji);
        game.Run(0.7f);
        Film(game, "frame", 0.1f, 0.1f, 0.05f, 0.05f, 0.1f, 0.2f, 0.3f, 0.25f);
    }

    [Moment]
    public static void Rain(Playtest game) => Cast(game, 21033, 0.06f, 0.2f);

    [Moment]
    public static void IceRain(Playtest game) => Cast(game, 21035, 0.35f);

    [Moment]
    public static void SwordFromTheSky(Playtest game) => Cast(game, 21032, 0.1f, 0.15f);

    [Moment]
    public static void Thunder(Playtest game) => Cast(game, 21003, 0.07f, 2.1f);

    [Moment]
    public static void Wind(Playtest game) => Cast(game, 21009, 0.2f);

    [Moment]
    public static void Volley(Playtest game) => Cast(game, 21040, 0.16f);

    [Moment]
    public static void BigSword(Playtest game) => Cast(game, 21042, 0.9f);

    [Moment]
    public static void Tornadoes(Playtest game) => Cast(game, 21027, 0.15f);

    [Moment]
    public static void Fires(Playtest game) => Cast(game, 21025, 1.5f);

    [Moment]
    public static void Armed(Playtest game)
    {
        var fight = Veteran(game, stage: 20, limitBreaks: 2);
        game.GiveCards(10, 21013, 21020, 21004, 21019);
        game.Picture("ready");

        fight.Surround(16, nearest: 260);
        Array.ForEach([21011, 21015, 21010], fight.Run.AddSkillBuff);
        game.Steer(new(1, 0.5f));
        Film(game, "buffed", 0.25f, 0.8f);
    }

    [Moment]
    public static void Buffs(Playtest game)
    {
        var fight = Veteran(game, stage: 20);
        Array.ForEach([21005, 21006, 21012, 21016], fight.Run.AddSkillBuff);
        game.Picture("all_rings", settle: 0.3f);

        fight.Run.Values.skillValueInfos.Add(buffid: 11017, level: 50, seconds: 9);
        fight.Run.Values.UpdateArrowSkillBuff();
        var victim = fight.Put(new(200, -100), ProGroup.Fuzhu);
        game.RunUntil(() => !victim.IsLive);
        game.Picture("cut_down", settle: 0.1f);
    }

    [Moment]
    public static void Boss(Playtest game)
    {
        var fight = Veteran(game, stage: 50);
        var boss = fight.AwaitBoss();
        boss.body.PutAt(new(190, -230));
        Film(game, "enters", 0.15f, 0.6f);
        game.Picture("spell", settle: 1.5f);
        boss.Reflect(boss.Stats.HeroHp);
        game.Film("falls", seconds: 1.5f);
        game.Film("ring", seconds: 4);
    }

    [Moment]
    public static void Throng(Playtest game)
    {
        var fight = Veteran(game, stage: 160, limitBreaks: 2);
        fight.Train(ArrowAtk, 600);
        fight.Surround(200, spacing: 46);
        game.GiveCards(10, 21013, 21018, 21014, 21024);
        game.Picture("two_hundred", settle: 1.7f);
        fight.Run.TowerHp = fight.Run.TowerHpMax / 10;
        game.Picture("peril", settle: 0.3f);
    }

    [Moment]
    public static void Hours(Playtest game)
    {
        game.EnterMenu();
        for (var stage = 5; stage < 100; stage += 10)
        {
            var fight = new Skirmish(game, stage);
            fight.Train(TowerHp, 400);
            fight.Surround(Math.Min(50, stage));
            game.Picture($"{stage:00}", settle: 1.2f);
            game.QuitRun();
            game.GoHome();
        }
    }

    [Moment]
    public static void NextHour(Playtest game)
    {
        var fight = Veteran(game, stage: 10);
        fight.Train(ArrowAtk, 600);
        game.RunUntil(() => fight.Run.stage == 11, seconds: 60);
        game.Film("turns", seconds: 2.5f);
    }

    [Moment]
    public static void FallAndRevive(Playtest game)
    {
        var fight = Veteran(game, stage: 60);
        fight.Surround(20);
        game.Run(2);
        fight.Run.TowerHp = 1;
        game.RunUntil(() => fight.Run.finish);
        Film(game, "falls", 0.1f, 0.35f);
        game.Answer("recover_btn");
        game.RunUntil(() => !fight.Run.finish);
        game.Picture("rises", settle: 0.3f);
    }

    [Moment]
    public static void Edge(Playtest game)
    {
        var fight = Veteran(game, stage: 1);
        fight.Run.arrowPlayerMove.Place = Field.Corner;
        game.Picture("north_east");
        fight.Run.arrowPlayerMove.Place = -Field.Corner;
        game.Picture("south_west");
    }

    static Skirmish Veteran(Playtest game, int stage, int limitBreaks = 0)
    {
        game.EnterMenu();
        var roster = game.Manager.playermanager;
        roster.UpdatePlayerInfo(roster.getPlayerInfoForHeroID(Collections.LeaderHeroId) with { exclusivebroken = limitBreaks });

        var fight = new Skirmish(game, stage);
        fight.Train(ArrowAtk, 90);
        fight.Train(ArrowCrit, 30);
        fight.Train(TowerHp, 400);
        return fight;
    }

    static void Cast(Playtest game, int card, params float[] pauses)
    {
        Veteran(game, stage: 30).Surround(30);
        game.Run(0.5f);
        CardCaster.Cast(game.Manager.gamedata.getArrowSkillCardInfo(card), level: 6);
        Film(game, "cast", pauses);
    }

    static void Film(Playtest game, string name, params float[] pauses)
    {
        foreach (var (index, pause) in pauses.Index())
            game.Picture($"{name}_{index + 1}", pause);
    }
}
