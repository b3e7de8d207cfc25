using Halvex.Workshop;

namespace Halvex.Tests;

public static class KnightMoments
{
    [Moment]
    public static void WalkAndShoot(Playtest game)
    {
        game.OpenScene("knight");
        var knight = game.Find<KnightPlayerManager>();
        game.Check(game.Named("45_wall").position == new Vector2(-300 + 2 * 40, -300 + 2 * 40), "a cell lies at its column and row");

        game.Steer(new(-1, 0));
        game.Run(3);
        game.Check(Math.Abs(knight.rigidbody2D.Place.X + 266) < 0.1f, "the tree in the first column stops him");
        var pad = game.Find<Stick>().background.worldPosition;
        game.Steer(default);
        game.Drag(pad, pad + new Vector2(12, 0), frames: 120);
        game.Run(0.1f);
        game.Check(Math.Abs(knight.rigidbody2D.Place.X + 266 - 280) < 6, "the least tilt gives the full pace");

        game.Press(Key.J);
        game.Run(0.4f);
        game.Click("atk_btn");
        game.Picture("shots");
        var aim = Field.Degrees(knight.Enemy!.position - knight.sceneObject.position);
        game.Check(Math.Abs(knight.Weapon.rotation - aim) < 2 && game.Shown<BulletManager>().Count() == 2, "weapon and shots point at the enemy");
        game.RunUntil(() => !game.Shown<BulletManager>().Any());
        game.Check(game.Logged.Count(line => line.StartsWith("Enemy : Bullet : ")) == 2, "both hit him");
        game.Click("skill_btn");
        game.Check(game.Sees("skill_btn"), "a button without an effect logs its name");
    }
}
