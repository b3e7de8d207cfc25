namespace Halvex;

/// <summary>A layer in which what stands lower is drawn on top.</summary>
public class ZSortObject : Component
{
    protected override void Arrange() => sceneObject.SortChildren(StageObjectComparer.Compare);
}
