namespace Halvex;

/// <summary>A recycling list that fills itself with the numbers 1 to 10, to try a layout on.</summary>
public class UC_ScrollVertical : LumoWrapContent
{
    static readonly int[] listinfo = [.. Enumerable.Range(1, 10)];

    /// <summary>With fewer rows than cells, the list ends there.</summary>
    public int showcount;

    protected override void OnCreate()
    {
        updateChildrenCallback = (index, cell) =>
            cell.Children.First(child => child.name == "Text").Get<Text>().text = $" Item： {cell.name} 数据：{listinfo[index]}";
        Reset(showcount);
    }

    public void Reset(int _showCount) => SetAmount(_showCount < sceneObject.Children.Count ? Math.Min(_showCount, listinfo.Length) : listinfo.Length);
}
