namespace Halvex;

/// <summary>Lets a bow flicker. Nothing in the game uses it.</summary>
public class BowMove : Component
{
    const float Period = 0.15f;

    public SceneObject? bow;
    public bool change;

    protected override void OnCreate() => Repeat(Period, Change);

    void Change()
    {
        change = !change;
        bow?.active = change;
    }
}
