namespace Halvex;

/// <summary>A card on which a hero stands and breathes: in a skin that is for sale, or in his own.</summary>
public class SkinGiftPrefab : Component
{
    const int FinestQuality = 5;

    // Bound by name from the document in assets/scenes.
    public Image BGoutline, IdleIcon, BGoutFlash;
    public Graphic namebg;
    public Text name, wearer;
    public OfferPrice Price;
    public SceneObject PriceBG;

    /// <summary>The offer; on a hero's card, the hero.</summary>
    public int shopid;

    Sprite[] idle = [];
    int count;

    static HalvexData Tables => HalvexManager.instance.gamedata;

    public void UpdateUI(int shopid)
    {
        var offer = Tables.getShopInfo(shopid);
        var skin = Tables.getSkinInfo(offer.itemid1);
        this.shopid = shopid;
        (PriceBG.active, wearer.text) = (true, Tables.getPlayerBaseInfo(skin.heroid).name);
        Price.Show(offer);
        Show(new(null, skin.quality, skin.name), Look.Idle(skin.heroid, skin.id));
    }

    public void UpdateHeroUI(int heroid)
    {
        var hero = Tables.getPlayerBaseInfo(heroid);
        shopid = heroid;
        (PriceBG.active, wearer.text) = (false, "");
        Show(Look.Of(hero), Look.Idle(heroid));
        if (hero.quality == FinestQuality)
            UpdateBgOutLight();
    }

    /// <summary>Stops whatever moves on the card.</summary>
    public void Hide()
    {
        CancelAll();
        BGoutFlash.sceneObject.active = false;
    }

    protected override void OnShown()
    {
        if (idle.Length > 0)
            Repeat(1, ShowIdle, realTime: true);
    }

    protected override void OnHidden() => CancelAll();

    void Show(Look look, Sprite[] frames)
    {
        Hide();
        sceneObject.active = true;
        (idle, count) = (frames, 0);
        IdleIcon.sprite = frames[0];
        (BGoutline.sprite, namebg.color, BGoutFlash.color, name.text) = (look.Card, look.Color, Look.NameColor(look.Quality), look.Name);
        if (sceneObject.visible)
            OnShown();
    }

    // A light sweeps over the card.
    void UpdateBgOutLight() => BGoutFlash.sceneObject.active = true;

    void ShowIdle() => IdleIcon.sprite = idle[count++ % idle.Length];
}
