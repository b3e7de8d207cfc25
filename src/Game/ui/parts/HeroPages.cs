using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>Cards of owned heroes, by faction and by page.</summary>
public class HeroPages : Component
{
    const float CardGap = 6;

    // Bound by name from the document in assets/scenes.
    public FactionFilter filter;
    public Grid cards;
    public Pager pager;
    public Text empty;
    public int rows = 3;
    public float cardHeight = 176;

    /// <summary>Told after each change of who is listed.</summary>
    public Action? refreshed;

    Pool<PlayerCardManager> pool;
    Func<IEnumerable<Hero>> source;
    Action<PlayerCardManager, Hero>? dress;

    /// <summary>Those whom the filter admits, on all pages.</summary>
    public List<Hero> Listed { get; private set; } = [];

    /// <param name="heroes">Who is listed, in which order.</param>
    /// <param name="tapped">Is given the hero's uuid.</param>
    /// <param name="marks">Adds to a card what this list shows on it, such as the tick of the chosen.</param>
    public void Init(Func<IEnumerable<Hero>> heroes, Action<int> tapped, Action<PlayerCardManager, Hero>? marks = null)
    {
        (source, dress, pager.countlimit) = (heroes, marks, rows * cards.columns);
        cards.cell = cards.cell with { Y = cardHeight + CardGap };
        pool = new(() =>
        {
            var card = Documents.Create<PlayerCardManager>("Prefab/PlayerCardInfo", cards.sceneObject);
            card.sceneObject.size = card.sceneObject.size with { Y = cardHeight };
            card.sceneObject.OnClick(_ => tapped(card.herouuid));
            return card;
        });
        filter.Init(ShowFirstPage);
        pager.Init(Redraw);
    }

    /// <summary>The first page of all factions.</summary>
    public void Open()
    {
        filter.Group = HeroSelectPlayer.GroupType.All;
        ShowFirstPage();
    }

    public void ShowFirstPage()
    {
        pager.Page = 0;
        Refresh();
    }

    public void Refresh()
    {
        Listed = [.. source().Where(hero => filter.Admits(hero.InfoId))];
        empty.sceneObject.active = Listed.Count == 0;
        Redraw();
        refreshed?.Invoke();
    }

    /// <summary>Draws each card in its place, so that none moves under the pointer.</summary>
    public void Redraw() => pool.Fill(pager.PageOf(Listed), (card, hero) =>
    {
        card.UpdateUI(hero);
        dress?.Invoke(card, hero);
    });
}
