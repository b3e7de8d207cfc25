/*
 * Builds a board of tiles and paints on it the results of PathSearch and MovementRange. Crate
 * fills GameFloor and nodelist, which share their indices: the node holds what a search needs, the
 * tile shows it. Buttons choose the action, and a click on a tile moves the target. Path and costs
 * use originpos and targetpos, while range and selection start from startposx and startposy.
 * FindRange must run before ShowFast or ShowSlow, since both read the listopen that it leaves.
 */
namespace Halvex.Workshop;

/// <summary>A board that shows distances, the path to a target, and how far a unit can move and strike.</summary>
public class AStarManager : Component
{
    const int Pitch = 40;

    public sealed class NodeItem(int x, int y, int movestep, bool wall) : PathNode(x, y, wall)
    {
        /// <summary>
        /// What is left of the distance at this node; MovementRange sets it and ShowInRange prints
        /// it.
        /// </summary>
        public int movestep = movestep;
    }

    // Bound by name from the document in assets/scenes.
    public APathFloor prefab;
    public SceneObject prefabpostion;
    public SceneObject[] walllist, btns;

    public Vector2 startpostion, originpos, targetpos;
    public int line, row, startposx, startposy, distance;
    public float showspeed = 0.1f;

    APathFloor[,] GameFloor;
    NodeItem[,] nodelist;
    List<NodeItem> listopen = [];
    int showcount;

    /// <summary>
    /// The casts cut off fractions, and the position must lie on the board or the index throws.
    /// </summary>
    NodeItem Origin => nodelist[(int)originpos.X, (int)originpos.Y];
    NodeItem Target => nodelist[(int)targetpos.X, (int)targetpos.Y];

    public APathFloor this[int x, int y] => GameFloor[x, y];

    APathFloor this[NodeItem node] => GameFloor[node.x, node.y];

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        Crate();
        // Walls come before the start and the target, whose colours would otherwise be painted
        // over.
        CheckWall();
        this[Origin].StartState();
        this[Target].TargetState();
    }

    void Crate()
    {
        (GameFloor, nodelist) = (new APathFloor[line, row], new NodeItem[line, row]);
        // line counts the tiles along x and row those along y. The tile named 2_3 lies 80 by 120
        // units from startpostion, and OnClick reads its indices back from that name.
        for (var i = 0; i < line; i++)
        {
            for (var j = 0; j < row; j++)
            {
                (GameFloor[i, j], nodelist[i, j]) = (Documents.Copy(prefab, prefabpostion), new(i, j, 0, wall: false));
                var tile = GameFloor[i, j].sceneObject;
                (tile.name, tile.position, tile.active) = ($"{i}_{j}", startpostion + new Vector2(i, j) * Pitch, true);
                tile.OnClick(OnClick);
            }
        }
    }

    void OnButtonClick(SceneObject button)
    {
        switch (button.name)
        {
            case "find_btn": FindingPath(); break;
            case "clear_btn": Clear(); break;
            case "cost_btn": ShowCost(); break;
            case "Search": Search(); break;
            case "ShowSlow": FindRange(); Repeat(showspeed, ShowSlow); break;
            case "Select": Select(startposx, startposy); break;
        }
    }

    void OnClick(SceneObject tile)
    {
        Log.Info(tile.name);
        // The repaint has to come before the new target is dyed, as it would wipe that colour.
        Clear();
        var place = tile.name.Split('_');
        targetpos = new(int.Parse(place[0]), int.Parse(place[1]));
        this[Target].TargetState();
    }

    /// <summary>
    /// Only colours change here: labels keep their text, and nodes keep isWall for the next search.
    /// </summary>
    void Clear()
    {
        foreach (var tile in GameFloor)
            tile.SetStart();
        this[Origin].StartState();
    }

    void ShowCost()
    {
        // The cost is the Manhattan distance and takes no account of walls: with the target at 4,
        // 3 the tile 1, 1 shows 5.
        foreach (var node in nodelist)
            this[node].SetCost(PathNode.getDistanceNodes(node, Target));
        this[Origin].StartState();
    }

    void FindingPath()
    {
        // Without a way the search ends only when nothing is left open, so both lists are empty
        // and no tile changes colour.
        var (path, open) = new PathSearch<NodeItem>(nodelist).FindingPath(Origin, Target);
        updatePath(path, open);
    }

    void updatePath(List<NodeItem> path, List<NodeItem> open)
    {
        open.ForEach(node => this[node].Wall());
        updatePath2(path);
    }

    void updatePath2(List<NodeItem> nodes) => nodes.ForEach(node => this[node].Road());

    void Search()
    {
        FindRange();
        // Stops a slow show that may still be running, which would otherwise go on painting the
        // new listopen.
        CancelAll();
        ShowFast();
    }

    void FindRange()
    {
        CheckClear();
        // CheckClear has reset isWall on the whole board, so the walls must be marked again before
        // the range is measured.
        CheckWall();
        listopen = new MovementRange(nodelist, nodelist[startposx, startposy], distance).listopen;
    }

    void CheckClear()
    {
        (listopen, showcount) = ([], 0);
        foreach (var node in nodelist)
        {
            node.isWall = false;
            this[node].SetMove(0);
            this[node].SetStart();
        }
    }

    void CheckWall()
    {
        foreach (var wall in walllist)
        {
            // A wall at 100, 80 of size 80 by 40 gives x = 3 - 1 = 2, y = 2 - 1 = 1, 2 columns and
            // 1 + 1 = 2 rows, so it blocks x 2 to 3 and y 1 to 2. What falls outside the board
            // matches no node.
            var (x, y, columns, rows) = (Tiles(wall.position.X) - 1, Tiles(wall.position.Y) - 1, Tiles(wall.size.X), Tiles(wall.size.Y) + 1);
            foreach (var node in nodelist.Each.Where(node => node.x >= x && node.x < x + columns && node.y >= y && node.y < y + rows))
            {
                node.isWall = true;
                this[node].Wall();
            }
            Log.Info($"{x} posx {y} posy {columns} linex {rows} liney ");
        }

        static int Tiles(float units) => (int)MathF.Ceiling(units / Pitch);
    }

    void ShowFast()
    {
        foreach (var node in listopen)
        {
            ShowInRange(node);
            SelectAtk(node.x, node.y, 1);
        }
    }

    /// <summary>
    /// Paints one entry per tick of the Repeat. An edge tile is in listopen twice and so takes two
    /// ticks. The tick after the last entry resets the counter and stops the repeat.
    /// </summary>
    void ShowSlow()
    {
        if (showcount < listopen.Count)
        {
            ShowInRange(listopen[showcount++]);
            return;
        }
        showcount = 0;
        CancelAll();
    }

    void ShowInRange(NodeItem node)
    {
        this[node].SetMove(node.movestep);
        this[node].Setstate();
        this[node].SetPos(node.x, node.y);
    }

    void SelectAtk(int x, int y, int range)
    {
        Log.Info($"base{x}   {y}");
        // Tiles that the unit can enter are left out, so the strike colour lies only around the
        // range and never over it.
        foreach (var node in Around(x, y, range).Where(node => !node.isWall && !listopen.Contains(node)))
        {
            this[node].Atk();
            this[node].SetPos(node.x, node.y);
            Log.Info($"{node.x}   {node.y}");
        }
    }

    void Select(int x, int y)
    {
        foreach (var node in Around(x, y, distance))
            this[node].Selected();
    }

    /// <summary>
    /// A diamond without its centre: range 2 gives at most 4 + 8 = 12 tiles. Walls are included,
    /// which is why SelectAtk filters them itself.
    /// </summary>
    IEnumerable<NodeItem> Around(int x, int y, int range) =>
        nodelist.Each.Where(node => PathNode.getDistanceNodes(node, nodelist[x, y]) is > 0 and var far && far <= range);
}
