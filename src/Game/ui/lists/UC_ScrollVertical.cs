namespace Halvex;

/// <summary>A recycling list that fills itself with the numbers 1 to 10, to try a layout on. Its content is as long as the rows that have had a cell.</summary>
public class UC_ScrollVertical : Component
{
    static readonly int[] listinfo = [.. Enumerable.Range(1, 10)];

    // Bound by name from the document in assets/scenes.
    public SceneObject content;
    public SceneObject[] itemArray;

    /// <summary>With fewer rows than cells, the list ends there.</summary>
    public int showcount;

    readonly List<SceneObject> itemList = [];   // from the top
    float itemHeight, space;
    int minIndex;   // the row of the top cell

    int maxIndex => minIndex + itemList.Count - 1;

    float Pitch => itemHeight + space;

    bool IsCut => showcount < itemList.Count;

    public void Init(int _showCount, float _space)
    {
        itemHeight = itemArray[0].size.Y;
        foreach (var item in itemArray)
            item.Add<UC_ScrollItem>();
        itemList.AddRange(itemArray);
        Reset(_showCount, _space);
    }

    /// <summary>Back to the first row, with so many rows and such gaps between them.</summary>
    public void Reset(int _showCount, float _space)
    {
        (showcount, space) = (_showCount, _space);
        ResetMaxIndex(itemList.Count - 1);
        foreach (var item in itemList.Select(item => item.Get<UC_ScrollItem>()))
        {
            if (item.GetIndex() < showcount)
                item.Show();
            else
                item.Hide();
        }
    }

    /// <summary>Leaps to where the lowest cell shows that row.</summary>
    public void ResetMaxIndex(int _maxIndex)
    {
        minIndex = IsCut ? 0 : Math.Clamp(_maxIndex, itemList.Count - 1, listinfo.Length - 1) - itemList.Count + 1;
        foreach (var (place, item) in GetItemList().Index())
            Label(item, minIndex + place);
        FitContent();
        content.position = content.position with { Y = Pitch * minIndex };
    }

    public List<SceneObject> GetItemList()
    {
        SortList();
        return itemList;
    }

    public int GetItemListCount() => itemList.Count;

    public int GetShowCount() => showcount;

    /// <summary>The row of the lowest cell.</summary>
    public int GetMaxIndex() => maxIndex;

    protected override void OnCreate() => Init(showcount, 0);

    protected override void OnFrame()
    {
        if (IsCut)
            return;
        while (content.position.Y >= Pitch * (minIndex + 1) && isCanNext2(maxIndex))
            Next(itemList[0]);
        while (content.position.Y < Pitch * minIndex && isCanPrevious2(minIndex - 1))
            Previous(itemList[^1]);
    }

    static bool isCanNext2(int index) => index < listinfo.Length - 1;

    static bool isCanPrevious2(int index) => index >= 0;

    void Next(SceneObject _item)
    {
        minIndex++;
        Recycle(_item, maxIndex);
    }

    void Previous(SceneObject _item)
    {
        minIndex--;
        Recycle(_item, minIndex);
    }

    void Recycle(SceneObject item, int index)
    {
        Label(item, index);
        SortList();
        FitContent();
    }

    void SortList() => itemList.Sort((a, b) => b.position.Y.CompareTo(a.position.Y));

    void FitContent() => content.size = content.size with { Y = Pitch * (IsCut ? showcount : maxIndex + 1) };

    void Label(SceneObject item, int index)
    {
        item.position = item.position with { Y = -Pitch * index };
        item.Get<UC_ScrollItem>().SetIndex(index);
        item.Children.First(child => child.name == "Text").Get<Text>().text = $" Item： {item.name} 数据：{listinfo[index]}";
    }
}
