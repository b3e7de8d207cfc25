namespace Halvex;

/// <summary>A card of a draw. A rare one glows through its back, and bursts into light as it turns.</summary>
public class RecruitCard : ManagerBase
{
    const int Back = 0, Front = 1;
    const float FlightSeconds = 0.3f, BurstSeconds = 0.6f;

    // Bound by name from the document in assets/scenes.
    public EquipEffectManager card;
    public SceneObject marks, NewTips, splendour;
    public Image omen, burst, faction;
    public Text caption;
    public Sprite back;

    /// <summary>Told when the card has come to rest, face up.</summary>
    public Action<Prize> Opened;

    public Prize Prize { get; private set; }

    public bool IsClosed { get; private set; }

    protected override void OnCreate() => card.Planes[Back].Get<Image>().sprite = back;

    public void Lay(Prize prize)
    {
        Show();
        (Prize, IsClosed) = (prize, true);
        card.UpdateUIInfo(prize.Item, hideplayer: false);
        card.RecruitResult();

        // The template is shared, and the hero is in the roster by now: only the prize knows what has come.
        var look = Look.Of(prize.Item) with { Quality = prize.Quality };
        (card.bgout.sprite, card.equipiconbg.sprite, card.namebg.color, card.equipLevel.text) = (look.Card, look.Slot, look.Color, "");
        caption.text = prize.IsNewHero ? HeroEntrance.Ranks[prize.Quality] : prize.Item is HeroTemplate ? $"残卷 +{prize.Count}" : $"+{prize.Count}";
        caption.color = prize.IsNewHero ? Palette.Get("cinnabar") : Palette.Get("ink-soft");
        faction.sprite = prize.Item is HeroTemplate ? SpriteBank.At($"seal_{Game.gamedata.getPlayerBaseInfo(prize.Item.GetItemID()).group}") : null;
        (NewTips.active, omen.sceneObject.active) = (prize.IsNewHero, prize.IsRare);
        marks.active = splendour.active = burst.sceneObject.active = false;
    }

    /// <summary>Spins from the deck to its place.</summary>
    public void Fly(Sequence dealing, float start, Vector2 from, Vector2 to) => dealing.Add(sceneObject, start, FlightSeconds, share =>
    {
        (sceneObject.position, sceneObject.scale) = (Vector2.Lerp(from, to, share), new(float.Lerp(0.4f, 1, share)));
        (sceneObject.alpha, sceneObject.rotation) = (Math.Min(1, 3 * share), (1 - share) * (to.X < 0 ? 50 : -50));
    });

    public void Open() => card.OpenRecruit();

    protected override void OnFrame()
    {
        if (IsClosed && !marks.active && card.Planes[Front].active)
            Reveal();
        if (IsClosed && !card.recruitopen)
        {
            IsClosed = false;
            Opened(Prize);
        }
    }

    protected override void OnHidden() => card.Hide();

    void Reveal()
    {
        marks.active = true;
        World.Audio.Play(Prize.IsRare ? "star-up" : "card-pick");
        if (!Prize.IsRare)
            return;

        splendour.Pop();
        var flash = burst.sceneObject;
        flash.active = true;
        flash.Animate(BurstSeconds, share => (flash.scale, flash.alpha) = (new(0.5f + 2 * share), 1 - share)).InRealTime();
    }
}
