/*
 * Lists the looks of a hero as cards, previews them and puts them on. HeroSkinUpdate gathers the
 * ids and UpdateUI fills pooled cards; a tap on a card opens the preview, its select button
 * changes the dress. The preview fades in and out by itself in real time, and a tap on it ends it
 * at once.
 */
namespace Halvex;

/// <summary>The hero's wardrobe: the dress of his profession, and his skins.</summary>
public class HeroInfoSkinlManager : HeroPart
{
    const float FadeSeconds = 1, PreviewSeconds = 4;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject Content, SkinBg;
    public Scroll view;
    public Flipbook Skin;
    public Text skinName, skinDesc;

    /// <summary>
    /// Made in OnCreate, which must run before the first fill. The handlers are tied once per card
    /// and read its skinid at the click, so a reused card acts for its new look.
    /// </summary>
    Pool<HeroSkinPrefab> listselect;

    /// <summary>A costume that he owns is listed twice: among his own, and among all.</summary>
    public void HeroSkinUpdate()
    {
        var row = Tables.getPlayerBaseInfo(Hero.InfoId);
        int[] costumes = [row.skin1, row.skin2, row.skin3];
        int[] looks = [Hero.ProfessionID, row.skin, .. costumes.Where(Owns), .. costumes];
        // Zero marks an unused place. Profession 11, skin 5 and costumes 7, 8, 0 with 7 owned give
        // 11, 5, 7, 7, 8.
        UpdateUI([.. looks.Where(id => id != 0)]);
    }

    public void UpdateUI(List<int> looks)
    {
        Show();
        (SkinBg.active, view.offset) = (false, Vector2.Zero);
        listselect.Fill(looks, (card, id) => card.UpdateUI(id, Owns(id), Hero.useskin));
    }

    protected override void OnCreate()
    {
        btns.OnClick(_ => Hide());
        SkinBg.OnClick(_ => SkinBg.active = false);
        listselect = new(() =>
        {
            var card = Documents.Create<HeroSkinPrefab>("Prefab/HeroSkinPrefab", Content);
            card.sceneObject.OnClick(_ => OnSkinShowClick(card));
            card.selectbtn.OnClick(_ => OnSkinClick(card));
            return card;
        });
    }

    static bool Owns(int skinid) => Game.playermanager.CheckSkinId(skinid, Hero.uuid);

    void OnSkinShowClick(HeroSkinPrefab card)
    {
        // A look whose idle is 0 has no preview, and the tap does nothing.
        if (Tables.getSkinInfo(card.skinid) is { idle: not 0 } skin)
            ShowSkin(skin);
    }

    void ShowSkin(SkinInfo skin)
    {
        // A fade still running would go on changing alpha, and its end would hide the new preview.
        SkinBg.KillTweens();
        (SkinBg.active, SkinBg.alpha, skinName.text, skinDesc.text) = (true, 0, skin.name, skin.desc);
        ShowIdle(skin);
        SkinBg.FadeTo(1, FadeSeconds).InRealTime();
        // Counted from the start of the fade-in: one second to appear, three in full, then the
        // fade-out.
        After(PreviewSeconds, HideIdle, realTime: true);
    }

    void ShowIdle(SkinInfo skin) => Skin.Play(Look.Actor(skin.heroid, skin.id), Skin.period);

    void HideIdle() => SkinBg.FadeTo(0, FadeSeconds).InRealTime().Then(() => SkinBg.active = false);

    void OnSkinClick(HeroSkinPrefab card)
    {
        // Any other card is the profession's dress: it needs no ownership and is worn as skin 0.
        var isSkin = card.itemType == AItem.ItemType.Skin;
        if (isSkin && !Owns(card.skinid))
        {
            Game.alertManager.ShowAlertType(RtAlertInfo.NoSkinBuyLimit);
            return;
        }
        Game.playermanager.UsePlayerSkin(isSkin ? card.skinid : 0, Hero.uuid);
        Hide();
        HeroScreen.UpdateUI(equipinit: false);
        Game.alertManager.ShowAlertType(RtAlertInfo.UseSkinSucess);
    }
}
