namespace Halvex;

/// <summary>The orbs of experience that the dead leave on the field.</summary>
public class EnemyExpManager : FieldPiece
{
    const float UnitsPerStep = 60;

    public readonly Pool<EnemyExpPrefab> listexp;

    public EnemyExpManager() => listexp = new(() => Documents.Create<EnemyExpPrefab>("Prefab/ExpPrefab", sceneObject));

    public void CreateExp(Vector2 place) => listexp.Take().Drop(Field.Clamp(place));

    public void HideAll() => listexp.HideAll();

    /// <summary>Picks up those within the hero's reach.</summary>
    public void Collect(Vector2 hero, float steps)
    {
        var radius = steps * UnitsPerStep;
        foreach (var orb in listexp)
        {
            if (orb.IsTaken || Vector2.DistanceSquared(orb.Place, hero) > radius * radius)
                continue;
            orb.Take();
            Run.AddExp();
        }
    }
}
