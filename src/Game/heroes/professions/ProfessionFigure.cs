namespace Halvex;

/// <summary>A profession as one of its soldiers, with its name and the sign of its kind.</summary>
public class ProfessionFigure : Component
{
    // Bound by name from the document in assets/scenes.
    public Flipbook IdleIcon;
    public Image Picon;
    public Text caption;

    public ProfessionInfo Profession { get; private set; }

    public void Show(int proid)
    {
        Profession = HalvexManager.instance.gamedata.getProfessionInfo(proid);
        (caption.text, Picon.sprite, IdleIcon.sceneObject.active) = (Profession.name, Look.Kind(Profession), Profession.id != 0);
        IdleIcon.Play(Look.Idle(Profession), IdleIcon.period);
    }
}
