namespace Halvex;

/// <summary>Task cells, one below the other.</summary>
public class TaskList : Component
{
    const float Peek = 26;

    // Bound by name from the document in assets/scenes.
    public Scroll ScrollRect;
    public ListNotice notice;

    Pool<HalvexTaskProfabInfo> listselect;

    /// <param name="claim">Is given the id of the task whose button was pressed.</param>
    public void Init(Action<int> claim) => listselect = new(() =>
    {
        var cell = Documents.Create<HalvexTaskProfabInfo>("Prefab/Task", ScrollRect.Content);
        cell.claim = claim;
        return cell;
    });

    public void Show(List<TaskInfo> rows, Action<HalvexTaskProfabInfo, TaskInfo> draw)
    {
        listselect.Fill(rows, draw);
        notice.Show(rows.Count > 0 ? ListState.Filled : ListState.Empty);
    }

    public void ScrollToTop() => ScrollRect.offset = Vector2.Zero;

    /// <summary>Begins the view with this row, and with the end of the one above it.</summary>
    public void ScrollTo(int row)
    {
        ScrollRect.sceneObject.Arrange();
        ScrollRect.offset = new(0, PlaceOf(0) - PlaceOf(row) - Peek);

        float PlaceOf(int cell) => listselect.All[cell].sceneObject.position.Y;
    }
}
