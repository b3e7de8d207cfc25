/*
 * Drives a MapFight by a repeating timer and copies its state to bars, texts and figures. OnCreate
 * makes the fight before it starts the timer, as FightStep needs it on every tick. The tick after
 * the deciding step calls FightEnd, which stops the timer and so ends the fight once.
 */
namespace Halvex.Workshop;

/// <summary>Runs the <see cref="MapFight"/> at ten steps a second, and shows it.</summary>
public class FightManager : Component
{
    const float StepSeconds = 0.1f;

    // Bound by name from the document in assets/scenes.
    public Bar fighterBar, mapBar;
    public Text fighterFigure, mapFigure, outcome;
    public SceneObject[] figures;
    public FightSelectItem row;
    public Button update;

    public MapFight Fight { get; private set; }

    protected override void OnCreate()
    {
        row.Init();
        update.onClick = row.UpdateUi;
        Fight = new(GameManager.instance.gamedata);
        FightStart();
    }

    void FightStart() => Repeat(StepSeconds, FightStep);

    void FightStep()
    {
        if (Fight.IsDecided)
            FightEnd();
        else
            Fight.Step();
        Refresh();
    }

    void FightEnd()
    {
        CancelAll();
        Fight.End();
        outcome.text = Fight.IsWon ? "胜" : "败";
    }

    /// <summary>
    /// The casts keep the division from dropping its fraction. Only the map's figure is held at 0
    /// when hp falls below it.
    /// </summary>
    void Refresh()
    {
        (fighterBar.value, fighterFigure.text) = (Fight.fighterHp / (float)(MapFight.Fighters * MapFight.FighterHealth), $"{Fight.fighterHp}");
        (mapBar.value, mapFigure.text) = (Fight.map.hp / (float)MapFight.MapHealth, $"{Math.Max(0, Fight.map.hp)}");
        foreach (var (index, figure) in figures.Index())
            figure.active = index < Fight.fithers.Count;
    }
}
