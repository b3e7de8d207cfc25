namespace Halvex.Workshop;

/// <summary>The knight: he walks as the stick says, and his weapon keeps pointing at the enemy.</summary>
public class KnightPlayerManager : Component
{
    const float AimSeconds = 0.2f, ShotSpeed = 150;

    // Bound by name from the document in assets/scenes.
    public SceneObject PlayerIcon, Weapon, Postion;
    public SceneObject? Enemy;

    public Vector2 MovePostion;
    public float speed = 1, playerspeed = 0.7f;
    public int BulletId = 1;

    bool _move;
    float checktime;

    public Body rigidbody2D => sceneObject.Get<Body>();

    public void PlayerMove(float x, float y)
    {
        (_move, MovePostion) = (true, new Vector2(x, y) * playerspeed);
        if (x != 0)
            PlayerIcon.scale.X = -Math.Sign(x);
    }

    public void PlayerMoveEnd() => (_move, MovePostion) = (false, Vector2.Zero);

    public void CheckEnemy()
    {
        if (Enemy != null)
            Weapon.rotation = AngleFrom(Weapon, Enemy);
    }

    /// <summary>Without an enemy he shoots along his weapon.</summary>
    public void CreateBullet()
    {
        var bullet = ObjectPool.GetInstance().GetObj("Bullet").Get<BulletManager>();
        bullet.sceneObject.SetParent(sceneObject.FindAbove<KnightManager>()!.sceneObject);
        bullet.sceneObject.rotation = (Enemy == null ? Weapon.rotation : AngleFrom(sceneObject, Enemy)) - 90;
        bullet.sceneObject.worldPosition = Postion.worldPosition;
        (bullet.BulletId, bullet.BulletSpeed) = (BulletId, ShotSpeed);
    }

    protected override void OnStep() => rigidbody2D.velocity = _move ? MovePostion * speed : Vector2.Zero;

    protected override void OnFrame()
    {
        // The object follows its body only when it is arranged.
        sceneObject.Arrange();
        checktime += World.Clock.Delta;
        if (checktime <= AimSeconds)
            return;
        CheckEnemy();
        checktime = 0;
    }

    static float AngleFrom(SceneObject from, SceneObject to) => Field.Degrees(to.worldPosition - from.worldPosition);
}
