/*
 * Plays scenes of the archery battle and takes named pictures along the way. FirstMinute goes in
 * through the menu as a player does, while OneKill and Cards get a ready Skirmish from Veteran,
 * which enters the menu before it builds and trains the fight. Film and the card loop rely on each
 * picture moving the game on a little, so the order of the pictures is the order of time.
 */
using static Halvex.HalvexStruct.ArrowLevelUpType;

namespace Halvex.Tests;

/// <summary>The field of the archery battle.</summary>
public static class FieldMoments
{
    [Moment]
    public static void FirstMinute(Playtest game)
    {
        game.EnterMenu();
        game.Click("fight_btn");
        game.Picture("intro");
        game.Picture("first", settle: 4);
        game.Steer(new(1, 0.3f));
        game.Picture("walking", settle: 8);
    }

    [Moment]
    public static void OneKill(Playtest game)
    {
        var fight = Veteran(game, stage: 1);
        fight.Put(new(190, 110));
        // Sixteen pictures 0.05 apart follow the shot for about 0.8 of game time.
        Film(game, "frame", pictures: 16, apart: 0.05f);
    }

    [Moment]
    public static void Cards(Playtest game)
    {
        var fight = Veteran(game, stage: 30);
        var run = fight.Run;
        (string, Action)[] all = [
            ("rain", () => run.CardSkillSwordAllEnemy(50, 10, 0)),
            ("boom", () => run.CardSkillBoomAllEnemy(20, 3, 6)),
            ("wind", () => run.CardSkillPushEnemy(5, 50)),
            ("out", () => run.CardSkillSwordAllOutEnemy(150, 16, 10)),
            ("big", () => run.CardSkillSwordAllBigEnemy(700, 2)),
            ("tornado", () => run.CardSkillTornadoEnemy(150, 4, 3)),
            ("freeze", () => run.FrozenAllEnemy()),
            ("fire", () => run.CardSkillFireSwordAllEnemy(100))];
        foreach (var (name, cast) in all)
        {
            // What the card before has left is hidden first, so that the four pictures show the
            // new card alone among thirty fresh enemies.
            run.listenemy.HideAll(); run.listskilljian.HideAll();
            fight.Surround(30);
            game.Run(0.5f);
            cast();
            game.Picture(name + "1", 0.08f);
            game.Picture(name + "2", 0.14f);
            game.Picture(name + "3", 0.4f);
            game.Picture(name + "4", 1.5f);
        }
    }

    static Skirmish Veteran(Playtest game, int stage)
    {
        game.EnterMenu();
        var fight = new Skirmish(game, stage);
        fight.Train(ArrowAtk, 90);
        fight.Train(ArrowCrit, 30);
        fight.Train(TowerHp, 400);
        return fight;
    }

    static void Film(Playtest game, string name, int pictures, float apart)
    {
        // Two digits keep the names in order of time when sorted: frame01, frame02, up to frame16.
        for (var i = 1; i <= pictures; i++)
            game.Picture($"{name}{i:D2}", apart);
    }
}
