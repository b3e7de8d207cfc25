namespace Halvex;

/// <summary>The card room: its one table, the choice of a difficulty, and the ways to the waiting room and to a game.</summary>
public class MainCityGamePlayerManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject SelectPlane;
    public BoomCardResultMgr bcResultMgr;
    public BoomCardWaitMgr bcWaitMgr;
    public BoomCardGameMgr bcGameMgr;

    Action join;

    public HalvexData gamedata { get; private set; }
    public SpriteVaultable Kapai { get; private set; }

    /// <param name="tables">Hold the cards.</param>
    /// <param name="pictures">Of the cards.</param>
    /// <param name="onJoin">The answer to a player who is ready.</param>
    public void Init(HalvexData tables, SpriteVaultable pictures, Action onJoin) => (gamedata, Kapai, join) = (tables, pictures, onJoin);

    public override void Show()
    {
        base.Show();
        bcResultMgr.Close();
        bcWaitMgr.Close();
        bcGameMgr.Close();
        SelectPlane.active = false;
    }

    public void Close() => Hide();

    public void WaitJoinRoom(int hardtype)
    {
        SelectPlane.active = false;
        bcWaitMgr.HardType = hardtype;
        bcWaitMgr.Show();
    }

    public void GameStart()
    {
        base.Show();
        bcWaitMgr.Close();
        bcGameMgr.Show();
    }

    public void QuitWaitRoom()
    {
        SelectPlane.active = true;
        bcWaitMgr.Close();
    }

    public void AgainGame()
    {
        Show();
        SelectPlane.active = true;
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        bcResultMgr.Init();
        bcWaitMgr.Init(join);
        bcGameMgr.Init();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "back_btn": Close(); break;
            case "btn_room1": SelectPlane.active = true; break;
            case "selectback_btn": SelectPlane.active = false; break;
            case "btn_hard1" or "btn_hard2" or "btn_hard3" or "btn_hard4": WaitJoinRoom(widget.name[^1] - '1'); break;
        }
    }
}
