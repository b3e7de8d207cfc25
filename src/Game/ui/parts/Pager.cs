namespace Halvex;

/// <summary>Leafs through a list. After the last page comes the first again; before the first comes none, unless it loops.</summary>
public class Pager : Component, IKeyHandler
{
    // Bound by name from the document in assets/scenes.
    public Button previous, next;
    public Text PageText, PageSelectText;
    public int countlimit = 12;

    /// <summary>Before the first page comes the last, and the page is written "1/3".</summary>
    public bool loops;

    /// <summary>A full last page is followed by an empty one.</summary>
    public bool spareLast;

    /// <summary>The last page is the end.</summary>
    public bool stops;

    Action turned;

    /// <summary>From 0.</summary>
    public int Page { get; set; }

    public int Pages { get; private set; } = 1;

    public void Init(Action turned)
    {
        this.turned = turned;
        previous.onClick = () => TurnTo((Page + Pages - 1) % Pages);
        next.onClick = () => TurnTo((Page + 1) % Pages);
    }

    /// <summary>Where it can't turn any further, the key is free for others.</summary>
    public bool OnKey(Key key)
    {
        var page = key switch { Key.PageUp => Page - 1, Key.PageDown => Page + 1, Key.Home => 0, Key.End => Pages - 1, _ => Page };
        if (page == Page || page < 0 || page >= Pages)
            return false;
        World.Audio.Play("page-turn");
        TurnTo(page);
        return true;
    }

    /// <summary>The things on the present page. A page beyond a list that has become shorter becomes its last.</summary>
    public List<T> PageOf<T>(IReadOnlyList<T> things)
    {
        UpdatePage(things.Count);
        UpdateSelectPage();
        return [.. things.Skip(Page * countlimit).Take(countlimit)];
    }

    void TurnTo(int page)
    {
        Page = page;
        turned();
    }

    void UpdatePage(int count)
    {
        Pages = Math.Max(1, (count + countlimit - (spareLast ? 0 : 1)) / countlimit);
        Page = Math.Clamp(Page, 0, Pages - 1);
        (PageText.sceneObject.active, PageText.text) = (!loops, $"共{Pages}页");
    }

    void UpdateSelectPage()
    {
        PageSelectText.text = loops ? $"{Page + 1}/{Pages}" : $"第{Page + 1}页";
        (previous.interactable, next.interactable) = (loops ? Pages > 1 : Page > 0, stops ? Page < Pages - 1 : Pages > 1);
        previous.sceneObject.alpha = previous.interactable ? 1 : 0.35f;
        next.sceneObject.alpha = next.interactable ? 1 : 0.35f;
    }
}
