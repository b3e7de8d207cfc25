namespace Halvex.Workshop;

/// <summary>Something that spins, and hops from point to point up to the fifth. After thirty hops it stays for good.</summary>
public class Movetest : Component
{
    const int Points = 5, MostSteps = 31;
    const float HopSeconds = 0.25f, TurnSeconds = 1;

    // Bound by name from the document in assets/scenes.
    public SceneObject own;
    public SceneObject[] movepostion;
    public Button go;

    public float moveRotate;

    int timeadd, type;
    Tween hop, spin;

    protected override void OnCreate()
    {
        go.onClick = GotoStart;
        Move2();
    }

    void GotoStart() => Move(timeadd = (timeadd + 1) % Points);

    void Move(int point)
    {
        type++;
        if (Stands())
            return;
        hop.Kill();
        hop = own.MoveTo(movepostion[point].position, HopSeconds).Eased(Ease.InOut).InRealTime().Then(point == Points - 1 ? Move2 : GotoStart);
    }

    void Move2()
    {
        if (!Stands() && !spin.IsRunning)
            spin = own.TurnTo(moveRotate, TurnSeconds).Eased(Ease.Linear).InRealTime().Looped();
    }

    bool Stands()
    {
        if (type >= MostSteps)
            Log.Info("Player Stand");
        return type >= MostSteps;
    }
}
