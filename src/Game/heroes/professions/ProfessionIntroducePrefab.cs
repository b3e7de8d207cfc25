namespace Halvex;

/// <summary>One profession in the tree.</summary>
public class ProfessionIntroducePrefab : Component
{
    // Bound by name from the document in assets/scenes.
    public HeroProfessionCardManager card;
    public SceneObject LineUp, LineDown, Tip;

    /// <summary>Its row, from 0.</summary>
    public int index;

    public ProfessionInfo Profession => card.figure.Profession;

    public void UpdateUI(int proid)
    {
        card.UpdateUI(proid);
        (card.sceneObject.name, Tip.active) = ($"pro_{proid}", Profession.proadvantagebuffid != "");
        HideUp();
        HideDown();
    }

    public void ShowUp() => LineUp.active = true;
    public void HideUp() => LineUp.active = false;
    public void ShowDown() => LineDown.active = card.mark.active = true;
    public void HideDown() => LineDown.active = card.mark.active = false;
}
