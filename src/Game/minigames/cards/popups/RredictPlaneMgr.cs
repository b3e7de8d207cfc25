namespace Halvex;

/// <summary>Tells where in the pile the next keg lies.</summary>
public class RredictPlaneMgr : Glimpse
{
    const string content = "第{0}张是惊喜";

    // Bound by name from the document in assets/scenes.
    public CardPrefab OutCard;
    public Text Tip;

    public void UpdateUI(int idx)
    {
        ShowBriefly();
        Tip.text = string.Format(content, idx + 1);
        OutCard.UpdateUI((int)KegCard.Foresee);
    }
}
