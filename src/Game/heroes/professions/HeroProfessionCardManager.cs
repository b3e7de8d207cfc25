namespace Halvex;

/// <summary>A profession on a card in the colour of its rank.</summary>
public class HeroProfessionCardManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public ProfessionFigure figure;
    public Image bgout;
    public SceneObject mark;

    public int ProfessionID => figure.Profession.id;

    public void UpdateUI(int proid)
    {
        figure.Show(proid);
        bgout.sprite = new Look(null, figure.Profession.level, "").Card;
    }
}
