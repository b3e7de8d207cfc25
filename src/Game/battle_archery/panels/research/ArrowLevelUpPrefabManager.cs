namespace Halvex;

/// <summary>A line of research as it stands, and its next level.</summary>
/// <param name="Level">Researched, or bought in this run.</param>
/// <param name="Value">What the line is worth now.</param>
/// <param name="Gain">What the next level adds.</param>
/// <param name="Price">Null when it rises no further.</param>
/// <param name="Affordable">It rises, and the player can pay.</param>
/// <param name="Raised">Cards or the hero add to its value.</param>
public readonly record struct LevelOffer(int Level, float Value, float Gain, int? Price, bool Affordable, bool Raised = false);

/// <summary>The cell that sells a line's next level: for gold on the research screen, for luck in a run.</summary>
public class ArrowLevelUpPrefabManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Button Button;
    public Image picture;
    public SceneObject Icon;
    public Text NameText, ValueText, PriceText, next;
    public Text? level, desc;           // only on the research screen
    public SceneObject? affordable;     // only in a run

    public Color plainColor, raisedColor;

    LevelOffer shown;

    public int ArrowInfoIdx { get; private set; }

    public static Sprite? PictureOf(ArrowInfo row) => Game.gameresource.Item.LoadImage($"research_{row.id}");

    /// <summary>May be told every frame: it redraws only after a change.</summary>
    public void UpdateUI(ArrowInfo row, LevelOffer offer)
    {
        if (row.id == ArrowInfoIdx && offer == shown)
            return;
        (ArrowInfoIdx, shown) = (row.id, offer);

        picture.sprite = PictureOf(row);
        (NameText.text, ValueText.text, ValueText.color) = (row.name, row.Format(offer.Value), offer.Raised ? raisedColor : plainColor);
        (PriceText.text, next.text) = offer.Price is { } price ? (Util.GetArrowValue(price), row.FormatGain(offer.Gain)) : ("MAX", "");
        (Icon.active, Button.interactable) = (offer.Price != null, offer.Affordable);
        affordable?.active = offer.Affordable;
    }

    /// <summary>On the research screen, where it tells more and costs gold.</summary>
    public void UpdateLucktoneUI(ArrowInfo row, LevelOffer offer)
    {
        UpdateIcon(ItemConfig.goldid);
        UpdateUI(row, offer);
        level?.text = $"LV:{offer.Level}";
        desc?.text = row.desc;
    }

    public void UpdateIcon(int itemid) => Icon.Get<Image>().sprite = new Price(itemid, 0).Icon;

    public void Celebrate()
    {
        World.Audio.Play("coin");
        picture.sceneObject.Bump();
        ValueText.sceneObject.Bump();
    }
}
