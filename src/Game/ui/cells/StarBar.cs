namespace Halvex;

/// <summary>A rating of five places: first gold stars, and after the fifth, spirit flames.</summary>
public class StarBar : Component
{
    const int Places = 5, FirstFlameOfHero = 9, Hues = 8;
    const float FlickerPeriod = 0.1f;

    static readonly Vector2 StarSize = new(20, 20), FlameSize = new(16, 28);

    /// <summary>The marks that are earned and, where the bar has them, the empty places under those.</summary>
    public Image[] Starts;

    int colorindex;

    // The hues between which the flames flicker.
    Sprite?[] bgs => field ??= [.. Enumerable.Range(0, Hues).Select(hue => Load($"soul_{hue}"))];

    /// <summary>How many marks are earned, and of which kind.</summary>
    public (int Count, bool Flames) Marks { get; private set; }

    /// <summary>The level of a card or the stars of a piece: the sixth is the first flame.</summary>
    public void ShowLevel(int level) => Show(level > Places ? level - Places : level, flames: level > Places, flickering: level > Places);

    /// <summary>A hero keeps five stars up to the eighth, which opens the places for flames where the bar has places.</summary>
    public void ShowHero(int star)
    {
        var flames = star >= FirstFlameOfHero - (Starts.Length > 1 ? 1 : 0);
        Show(flames ? star - FirstFlameOfHero + 1 : star, flames, flickering: star >= FirstFlameOfHero);
    }

    public void Hide()
    {
        Cancel(ChangeImage);
        sceneObject.active = false;
        Marks = default;
    }

    void Show(int count, bool flames, bool flickering)
    {
        Cancel(ChangeImage);
        sceneObject.active = true;
        (Marks, colorindex) = ((Math.Clamp(count, 0, Places), flames), 0);

        var mark = flames ? FlameSize : StarSize;
        sceneObject.size = mark with { X = mark.X * (Starts.Length > 1 ? Places : Marks.Count) };
        foreach (var (index, row) in Starts.Index())
            (row.tileSize, row.sceneObject.size) = (mark, mark with { X = mark.X * (index == 0 ? Marks.Count : Places) });

        ShowSprite(flames ? bgs[0] : Load("jinengdengji"));
        if (flickering)
            Repeat(FlickerPeriod, ChangeImage, realTime: true);
    }

    void ChangeImage()
    {
        if (sceneObject.visible)
            ShowSprite(bgs[colorindex++ % Hues]);
    }

    void ShowSprite(Sprite? sprite)
    {
        foreach (var row in Starts)
            row.sprite = sprite;
    }

    static Sprite? Load(string name) => HalvexManager.instance.gameresource.Skill.LoadImage(name);
}
