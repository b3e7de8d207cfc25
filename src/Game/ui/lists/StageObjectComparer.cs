namespace Halvex;

/// <summary>The order of drawing on a stage: higher first, then further right, then by name.</summary>
[KnowsPanels]
public static class StageObjectComparer
{
    public static int Compare(SceneObject a, SceneObject b) =>
        a.position.Y != b.position.Y ? b.position.Y.CompareTo(a.position.Y)
        : a.position.X != b.position.X ? b.position.X.CompareTo(a.position.X)
        : string.CompareOrdinal(a.name, b.name);
}
