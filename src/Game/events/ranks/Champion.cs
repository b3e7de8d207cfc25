namespace Halvex;

/// <summary>Stands below a board of so few places that it would look empty.</summary>
public class Champion : Component
{
    const int Podium = 3;

    // Bound by name from the document in assets/scenes.
    public Flipbook figure;

    public void Show(int heroid, int entries)
    {
        sceneObject.active = entries is > 0 and <= Podium && heroid != 0;
        if (sceneObject.active)
            figure.Play(Look.Actor(heroid), figure.period);
    }
}
