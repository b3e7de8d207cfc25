namespace Halvex.Workshop;

/// <summary>Points half a metre apart on a ground with walls, seen from above, and the markers that show a search on them.</summary>
public class Grid : Component
{
    const float Spacing = 0.5f;

    public sealed class NodeItem(bool isWall, Vector2 pos, int x, int y) : PathNode(x, y, isWall)
    {
        public readonly Vector2 pos = pos;
    }

    // Bound by name from the document in assets/scenes.
    public Image NodeWall, Node, NodePath;
    public SceneObject WallRange, PathRange, OpenRange, player, destPos;
    public Arena WhatLayer;

    public int w, h;
    public float NodeRadius = 0.5f, unitsPerMetre;

    Pool<Image> pathObj, openObj;

    public NodeItem[,] grid { get; private set; }

    /// <summary>The node at a position in metres. The last column and row, and all beyond, give one that no path reaches.</summary>
    public NodeItem getItem(Vector2 position)
    {
        var (a, b) = ((int)MathF.Round(position.X / Spacing), (int)MathF.Round(position.Y / Spacing));
        return a < w - 1 && b < h - 1 ? grid[Math.Max(a, 0), Math.Max(b, 0)] : new(false, Vector2.Zero, 100, 1000);
    }

    public void updatePath(List<NodeItem> path, List<NodeItem> open)
    {
        Mark(pathObj, path);
        updatePath2(open);
    }

    void updatePath2(List<NodeItem> open) => Mark(openObj, open);

    protected override void OnCreate()
    {
        (pathObj, openObj) = (Markers(Node, PathRange), Markers(NodePath, OpenRange));
        grid = new NodeItem[w, h];
        for (var i = 0; i < w; i++)
        {
            for (var j = 0; j < h; j++)
            {
                var pos = new Vector2(i, j) * Spacing;
                grid[i, j] = new(WhatLayer.Colliders.Exists(wall => wall.Touches(pos * unitsPerMetre, NodeRadius * unitsPerMetre)), pos, i, j);
            }
        }
        Mark(Markers(NodeWall, WallRange), grid.Each.Where(node => node.isWall));
    }

    static Pool<Image> Markers(Image template, SceneObject holder) => new(() => Documents.Copy(template, holder));

    void Mark(Pool<Image> markers, IEnumerable<NodeItem> nodes)
    {
        markers.HideAll();
        foreach (var node in nodes)
            markers.Take().sceneObject.position = node.pos * unitsPerMetre;
    }
}
