namespace Halvex;

/// <summary>A recycling list that fills itself with the numbers 1 to 10, to try a layout on.</summary>
public class UC_ScrollVertical : LumoWrapContent
{
    static readonly int[] listinfo = [.. Enumerable.Range(1, 10)];

    /// <summary>With fewer rows than cells, the list ends there.</summary>
    public int showcount;

    public void Reset(int _showCount)
    {
        showcount = _showCount;
        SetAmount(showcount < GetItemListCount() ? Math.Min(showcount, listinfo.Length) : listinfo.Length);
    }

    /// <summary>The cells, from the top.</summary>
    public List<SceneObject> GetItemList() => [.. sceneObject.Children.OrderByDescending(cell => cell.position.Y)];

    public int GetItemListCount() => sceneObject.Children.Count;

    public int GetShowCount() => showcount;

    /// <summary>The row of the lowest cell.</summary>
    public int GetMaxIndex() => sceneObject.Children.Max(cell => cell.Get<UC_ScrollItem>().GetIndex());

    /// <summary>Leaps to where the lowest cell shows that row.</summary>
    public void ResetMaxIndex(int _maxIndex) => m_scrollRect.offset += pitch * (_maxIndex - GetMaxIndex());

    protected override void OnCreate()
    {
        foreach (var cell in sceneObject.Children)
            cell.Add<UC_ScrollItem>();
        updateChildrenCallback = Label;
        Reset(showcount);
    }

    static void Label(int index, SceneObject cell)
    {
        cell.Get<UC_ScrollItem>().SetIndex(index);
        cell.Children.First(child => child.name == "Text").Get<Text>().text = $" Item： {cell.name} 数据：{listinfo[index]}";
    }
}
