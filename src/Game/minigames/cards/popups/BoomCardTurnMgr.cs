namespace Halvex;

/// <summary>The arrows that circle the table in the direction of play.</summary>
public class BoomCardTurnMgr : CardRoomPanel
{
    const float TurnSeconds = 5;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] TurnOn;
    public SceneObject TurnOnPlane;

    /// <summary>The direction that its button starts.</summary>
    public int idx = 1;

    Tween tweener;

    public void HideAll() => TurnOn.ShowOnly();

    public void Show(int i)
    {
        TurnOn.ShowOnly(i);
        tweener.Kill();
    }

    /// <param name="turnon">0 turns right, all else left.</param>
    public void TurnOnShow(int turnon)
    {
        Show();
        if (turnon != 0)
            TurnLeft();
        else
            TurnRight();
    }

    public void TurnLeft() => Turn(0, 360);

    public void TurnRight() => Turn(1, -360);

    public void OnButtonClick() => TurnOnShow(idx);

    void Turn(int arrow, float degrees)
    {
        Show(arrow);
        tweener = TurnOnPlane.TurnTo(TurnOnPlane.rotation + degrees, TurnSeconds).Eased(Ease.Linear).Looped().InRealTime();
    }
}
