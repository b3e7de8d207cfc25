namespace Halvex;

/// <summary>Shows the next cards of the pile.</summary>
public class XrayPlaneMgr : Glimpse
{
    // Bound by name from the document in assets/scenes.
    public CardPrefab[] OutCards;

    /// <summary>Views beyond the cards stay as they were.</summary>
    public void UpdateUI(int[] cards)
    {
        ShowBriefly();
        foreach (var (view, cardid) in OutCards.Zip(cards))
        {
            view.Show();
            view.UpdateUI(cardid);
        }
    }

    public void HideCard() => Array.ForEach(OutCards, view => view.Close());
}
