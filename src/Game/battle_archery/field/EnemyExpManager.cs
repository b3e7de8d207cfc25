namespace Halvex;

/// <summary>The orbs of experience that the dead leave on the field. Hundreds may lie about, so they are no scene objects.</summary>
public class EnemyExpManager : FieldPiece
{
    public Sprite orb;

    /// <summary>Those that wait to be picked up.</summary>
    public readonly List<EnemyExpPrefab> listexp = new(512);

    // They have counted already; their flight to the hero is for the eye.
    readonly List<EnemyExpPrefab> flying = new(64);

    public void CreateExp(Vector2 place) => listexp.Add(new(Field.Clamp(place), Since.Now));

    public void HideAll() => listexp.Clear();

    /// <summary>Picks up those within the hero's reach.</summary>
    public void Collect(Vector2 hero, float radius)
    {
        for (var i = listexp.Count - 1; i >= 0; i--)
        {
            if (Vector2.DistanceSquared(listexp[i].Place, hero) > radius * radius)
                continue;
            flying.Add(listexp[i] with { Taken = Since.Now });
            listexp.RemoveAt(i);
            Run.AddExp();
        }
    }

    protected override void OnFrame()
    {
        if (flying.RemoveAll(static it => it.HasArrived) == 0)
            return;
        Run.sparks.Glint(Run.HeroPosition);
        Hear("coin", Run.HeroPosition, gap: 0.1f);
    }

    protected override void OnHidden() => flying.Clear();

    protected override void Draw(in Pen pen)
    {
        foreach (var orbs in (ReadOnlySpan<List<EnemyExpPrefab>>)[listexp, flying])
        {
            foreach (var it in orbs)
                pen.Sprite(orb, Rect.Around(it.SeenAt(Run.HeroPosition), orb.size * it.Size), Color.White);
        }
    }
}
