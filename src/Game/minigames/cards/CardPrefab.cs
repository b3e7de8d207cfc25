namespace Halvex;

/// <summary>One card of the powder-keg game.</summary>
public class CardPrefab : CardRoomPanel, IDragHandler
{
    // Bound by name from the document in assets/scenes.
    public Text Name;
    public Image Icon, TitleBg;

    public Action<SceneObject>? onDrag, onEndDrag;

    /// <summary>0 = no card.</summary>
    public int _cardid { get; private set; }

    public bool CanDrag => onDrag != null;

    public void UpdateUI(int cardid)
    {
        _cardid = cardid;
        Name.text = "";
        Icon.sceneObject.active = TitleBg.sceneObject.active = cardid != 0;
        if (cardid == 0)
            return;
        var card = Room.gamedata.getCardInfo(cardid);
        (Icon.sprite, Name.text, TitleBg.color) = (Room.Kapai.LoadImage(card.icon), card.name, GameConfig.cardcolor[card.color]);
    }

    public void OnDrag(Vector2 by) => onDrag?.Invoke(sceneObject);

    public void OnDragEnd() => onEndDrag?.Invoke(sceneObject);
}
