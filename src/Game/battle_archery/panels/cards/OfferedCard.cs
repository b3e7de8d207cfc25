namespace Halvex;

/// <summary>One of the large cards of the choice. It is dealt face down, turns over, and rises under the pointer.</summary>
public class OfferedCard : ManagerBase
{
    const float Pitch = 208, RisenScale = 1.05f, TakenScale = 1.08f, RiseSeconds = 0.1f, DealSeconds = 0.2f, DealGap = 0.06f;
    const float DropSeconds = 0.25f, FlashSeconds = 0.15f, HoldSeconds = 0.35f, FlightSeconds = 0.25f;

    static readonly Vector2 Pile = new(0, -520);

    // Bound by name from the document in assets/scenes.
    public SceneObject card, back, NewTips, chosen, splendour, flash;
    public Image front, stain, playericon;
    public StarBar stars;
    public Text playername, kind, PlayerCardText, figures, partners;

    public int SkillId, SkillLevel;

    public void Show(ArrowSkillCardInfo row, int level, bool isNew)
    {
        Rise(false);
        (SkillId, SkillLevel) = (row.id, level);
        (NewTips.active, splendour.active) = (isNew, !row.IsOrdinary);
        (front.sprite, playername.text, PlayerCardText.text) = (Look.Of(row).Card, row.name, row.desc);
        stain.color = GameConfig.colorlist[Look.Of(row).Quality];
        figures.text = row.FiguresAt(level);
        kind.text = !row.IsOrdinary ? "突破" : row.IsActive ? "主动" : "被动";
        partners.text = Game.gamedata.RecipeOf(row.id) is { } recipe
            ? $"{NameOf(recipe.composeid1)}\n+ {NameOf(recipe.composeid2)}"
            : Game.gamedata.ComposeDesc(row).Replace("：", "：\n").Replace(",", ",\n");
        playericon.sprite = Look.Emblem(row.icon);
        stars.ShowLevel(level);
    }

    /// <summary>Flies from the pile to its place among so many cards.</summary>
    public void Deal(Sequence dealing, int place, int among)
    {
        var (aside, start) = (place - (among - 1) / 2f, place * DealGap);
        sceneObject.scale = Vector2.One;
        dealing.Add(sceneObject, start, DealSeconds, share =>
        {
            sceneObject.position = Vector2.Lerp(Pile, new(aside * Pitch, 0), share);
            (sceneObject.rotation, sceneObject.alpha) = ((share - 1) * aside * 24, Math.Min(1, 3 * share));
        });
        dealing.TurnOver(sceneObject, start + DealSeconds, back, front.sceneObject);
    }

    /// <summary>Another one was chosen.</summary>
    public void Drop(Sequence leaving)
    {
        var start = sceneObject.position;
        leaving.Add(sceneObject, 0, DropSeconds, share =>
            (sceneObject.position, sceneObject.alpha) = (Vector2.Lerp(start, start + Pile, share), 1 - share)).Eased(Ease.In);
    }

    /// <summary>Rises, flashes, and flies into the hero.</summary>
    public void FlyTo(Vector2 hero, Sequence leaving)
    {
        var start = sceneObject.position;
        chosen.active = false;
        Grow(TakenScale);
        leaving.Add(flash, RiseSeconds, FlashSeconds, share => flash.alpha = 0.7f * MathF.Sin(MathF.PI * share)).Eased(Ease.Linear);
        leaving.Add(sceneObject, HoldSeconds, FlightSeconds, share =>
            (sceneObject.position, sceneObject.scale) = (Vector2.Lerp(start, hero, share), new(1 - 0.9f * share))).Eased(Ease.In);
    }

    protected override void OnCreate()
    {
        var listener = EventTriggerListener.Get(sceneObject);
        (listener.onEnter, listener.onExit) = (_ => Rise(true), _ => Rise(false));
    }

    void Rise(bool risen)
    {
        chosen.active = risen;
        if (sceneObject.visible)
            Grow(risen ? RisenScale : 1);
    }

    void Grow(float scale)
    {
        card.KillTweens();
        card.ScaleTo(scale, RiseSeconds).InRealTime();
    }

    static string NameOf(int cardid) => Game.gamedata.getArrowSkillCardInfo(cardid).name;
}
