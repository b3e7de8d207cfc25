namespace Halvex;

/// <summary>A sword that falls from the sky and sticks in the ground, until it bursts, is fired again or crumbles.</summary>
public class SkillPrefabManager : FieldPiece
{
    const float LiesFrom = 1, BurstsAt = 2, GoneAt = 16;

    // The blow is dealt at once, so the picture hurries after it.
    const float DropSeconds = 0.16f, DropHeight = 420, Flicker = 0.16f;

    // Bound by name from the document in assets/scenes.
    public SceneObject blade, trail, IconBg;
    public Image Icon;

    /// <summary>Either it bursts with so many per cent, or it passes an overkill on. Null for a sword that stays.</summary>
    public (int? Percent, int Overkill)? Burst;

    /// <summary>It sticks in him, and goes where he goes as long as he lives.</summary>
    public ArrowEnemyPrefabManager? Victim;

    int swordid;
    float age;
    Since fall;

    public Vector2 Place => sceneObject.position;

    /// <summary>1 while it falls, 0 once it lies.</summary>
    public int grounddown => age < LiesFrom ? 1 : 0;

    /// <summary>It may be fired again. One that has yet to burst stays for that.</summary>
    public bool Lies => grounddown == 0 && !WillBurst;

    bool WillBurst => Burst is ({ }, _) or (_, > 0);

    public SkillPrefabManager Show(Vector2 place, int look, float size)
    {
        (sceneObject.position, sceneObject.scale) = (place, new(size));
        (age, Burst, Victim) = (0, null, null);
        blade.rotation = Chance.Looks.Range(-12f, 12f);
        fall = Since.Now;
        UpdateUI(look);
        return this;
    }

    public void Close() => sceneObject.active = false;

    public void Step()
    {
        if (age < DropSeconds && age + Clock.StepLength >= DropSeconds)
            Run.drama.SkillSword(Place, swordid, sceneObject.scale.X);
        age += Clock.StepLength;
        if (Victim is { IsTarget: true })
            sceneObject.position = InFrontOf(Victim);
        else
            Victim = null;
        if (age < (Burst == null ? GoneAt : BurstsAt))
            return;

        Close();
        if (Burst is ({ } percent, _))
            Run.Blast(Place, percent);
        else if (Burst is (_, > 0 and var overkill))
            Run.PassOn(Place, overkill);
    }

    /// <summary>A hair lower than he stands, so that he does not hide the sword.</summary>
    public static Vector2 InFrontOf(ArrowEnemyPrefabManager enemy, float aside = 0) => enemy.Place + new Vector2(aside, -0.5f);

    void UpdateUI(int look)
    {
        swordid = SwordLook.NumberOf(look);
        Icon.sprite = SwordLook.PictureOf(swordid);
    }

    protected override void Arrange()
    {
        var left = fall.Left(DropSeconds);
        blade.position = Field.Direction(blade.rotation + 90) * DropHeight * left / sceneObject.scale.Y;
        (trail.alpha, IconBg.alpha) = (fall.Left(2.5f * DropSeconds), 1 - left);
        sceneObject.alpha = Math.Min(1, GoneAt - age);

        // It gleams while it is new, and flickers when it is about to burst.
        var gleams = grounddown == 1 || (WillBurst && age % Flicker < Flicker / 2);
        Icon.outlineColor = gleams ? Color.White : Color.Clear;
    }
}
