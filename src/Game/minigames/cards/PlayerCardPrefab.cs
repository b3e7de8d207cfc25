namespace Halvex;

/// <summary>A seat at the card table, with the clock of its turn.</summary>
public class PlayerCardPrefab : Component
{
    const int scetime = 10;                 // steps of the clock in a second
    const float reptime = 1f / scetime;

    // Bound by name from the document in assets/scenes.
    public SceneObject ScalePlane, SelectPlane, BoomPlane;
    public Image OutPlane;

    /// <summary>The seat is out of the game.</summary>
    public bool finish;

    int count, max;
    float runvalue;     // the share of the turn that a step takes

    public bool select { get; private set; }

    public void Init()
    {
        BoomPlane.scale = new(3);
        BoomPlane.Throb(4);
    }

    public void ShowScale(int time, bool boom)
    {
        ScalePlane.scale = new(1.5f);
        SetDeductTime(time);
        ShowBoomScale(boom);
    }

    public void ShowBoomScale(bool boom)
    {
        Log.Info($"{boom}");
        BoomPlane.active |= boom;
    }

    public void SetDeductTime(int time)
    {
        (count, max) = (0, Math.Max(1, time * scetime));
        runvalue = 1f / max;
        Repeat(reptime, Deduct);
    }

    public void HideScale()
    {
        (ScalePlane.scale, OutPlane.fillAmount, BoomPlane.active) = (Vector2.One, 0, false);
        CancelAll();
    }

    public void ShowSelect(bool show) => SelectPlane.active = select = show && !finish;

    void Deduct()
    {
        OutPlane.fillAmount = 1 - ++count * runvalue;
        if (count < max)
            return;
        Cancel(Deduct);
        BoomPlane.scale = ScalePlane.scale = Vector2.One;
    }
}
