/*
 * Shows one tile by writing its two labels and dyeing its floor. It remembers no state besides, so
 * the last call that dyes decides what is seen, and AStarManager has to call in the right order.
 */
namespace Halvex.Workshop;

/// <summary>One tile of the A* board.</summary>
public class APathFloor : Component
{
    // Bound by name from the document in assets/scenes.
    public Text MoveStep, MovePos;
    public Image Floor;

    public void SetMove(int step) => MoveStep.text = $"{step}";

    /// <summary>
    /// Shares the label of SetMove, so either overwrites the other.
    /// </summary>
    public void SetCost(int cost) => SetMove(cost);

    public void SetPos(int x, int y) => MovePos.text = $"{x}{y}";

    public void SetStart() => Dye("white");

    public void StartState() => Dye("sky");

    public void TargetState() => Dye("flame");

    public void Wall() => Dye("gold");

    public void Road() => Dye("#6FB573");

    public void Setstate() => Dye("#47D65980");

    public void Atk() => Dye("#FF454580");

    public void Selected() => Dye("ash");

    void Dye(string colour) => Floor.color = Palette.Get(colour);
}
