namespace Halvex.Workshop;

/// <summary>The knight's stick and buttons. However little the stick is tilted, he walks at his full pace.</summary>
public class RockManager : Component
{
    // Bound by name from the document in assets/scenes.
    public Stick stick;
    public SceneObject[] btns;
    public KnightManager knightManager;

    Vector2 tilt;

    KnightPlayerManager Player => knightManager.playerManager;

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    protected override void OnFrame()
    {
        if (stick.value == tilt)
            return;

        tilt = stick.value;
        if (tilt == Vector2.Zero)
        {
            Player.PlayerMoveEnd();
            return;
        }
        if (World.Input.IsPressed)
            Log.Info($"{World.Canvas.SharesOf(World.Input.Pointer):0.00}");
        var dir = Vector2.Normalize(tilt);
        Player.PlayerMove(dir.X, dir.Y);
    }

    void OnButtonClick(SceneObject button)
    {
        if (button.name == "atk_btn")
            Player.CreateBullet();
    }
}
