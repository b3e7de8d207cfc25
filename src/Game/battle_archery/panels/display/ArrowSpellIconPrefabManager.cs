namespace Halvex;

/// <summary>The badge of a card or a spell that is at work. It darkens as the time runs out, and then goes.</summary>
public class ArrowSpellIconPrefabManager : Component
{
    // Bound by name from the document in assets/scenes.
    public Image Icon, IconMask;

    public int ArrowInfoIdx;

    double endsAt;
    float duration;

    public void Show(int id, int icon, float seconds)
    {
        (ArrowInfoIdx, endsAt, duration) = (id, World.Clock.Time + seconds, seconds);
        Icon.sprite = Look.Emblem(icon);
        sceneObject.Bump();
    }

    protected override void OnFrame()
    {
        var left = (float)(endsAt - World.Clock.Time);
        sceneObject.active = left > 0;
        IconMask.fillAmount = 1 - left / duration;
    }
}
