namespace Halvex;

/// <summary>A layer in which what stands lower is drawn on top.</summary>
public class ZSortObject : Component
{
    protected override void Arrange() => SortEnemy();

    void SortEnemy() => sceneObject.SortChildren(StageObjectComparer.Compare);
}
