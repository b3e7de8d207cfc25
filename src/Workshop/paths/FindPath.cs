namespace Halvex.Workshop;

/// <summary>Looks for the way from the start to the target on the <see cref="Grid"/> of its own object.</summary>
public class FindPath : Component
{
    public const int LongestPath = 99;

    public Button find;

    Grid grid => sceneObject.Get<Grid>();

    protected override void OnCreate() =>
        find.onClick = () => FindingPath(grid.player.position / grid.unitsPerMetre, grid.destPos.position / grid.unitsPerMetre);

    void FindingPath(Vector2 start, Vector2 end)
    {
        var (path, open) = new PathSearch<Grid.NodeItem>(grid.grid, LongestPath).FindingPath(grid.getItem(start), grid.getItem(end));
        grid.updatePath(path, open);
    }
}
