namespace Halvex;

/// <summary>What lies over a piece that a hero could put on: who wears it, or how many there are, and an arrow if it is better than his own.</summary>
public class OfferMarks : Component
{
    // Bound by name from the document in assets/scenes.
    public SceneObject head, heap, better;
    public Image face;
    public Text count;

    public void Show(WardrobeOffer offer)
    {
        var wearer = offer.Piece.equipplayerid;
        (head.active, heap.active, better.active) = (wearer != 0, offer.Count > 1, offer.IsBetter);
        count.text = $"×{offer.Count}";
        if (wearer != 0)
            face.sprite = Look.Of(HalvexManager.instance.playermanager.GetPlayerInfo(wearer)).Picture;
    }
}
