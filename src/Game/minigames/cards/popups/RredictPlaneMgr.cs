namespace Halvex;

/// <summary>Tells where in the pile the bomb lies.</summary>
public class RredictPlaneMgr : Glimpse
{
    const int Card = 10003;
    const string content = "第{0}张是惊喜";

    // Bound by name from the document in assets/scenes.
    public CardPrefab OutCard;
    public Text Tip;

    public void UpdateUI(int idx)
    {
        ShowBriefly();
        Tip.text = string.Format(content, idx + 1);
        OutCard.UpdateUI(Card);
    }
}
