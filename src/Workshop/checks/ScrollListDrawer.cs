namespace Halvex.Workshop;

/// <summary>Numbers the rows of the game's own recycling list, and works the sample list beside it.</summary>
public class ScrollListDrawer : Component
{
    const int ShortList = 3, FullList = 10;

    // Bound by name from the document in assets/scenes.
    public LumoWrapContent infinityGridLayoutGroup;
    public UC_ScrollVertical sample;
    public Button add, reset, leap;

    public int amount = 100;

    protected override void OnCreate()
    {
        infinityGridLayoutGroup.SetAmount(amount);
        infinityGridLayoutGroup.updateChildrenCallback = UpdateChildrenCallback;
        add.onClick = () =>
        {
            infinityGridLayoutGroup.SetAmount(++amount);
            Log.Info("amount " + amount);
        };
        reset.onClick = () => sample.Reset(sample.GetShowCount() == ShortList ? FullList : ShortList, 0);
        leap.onClick = () =>
        {
            sample.ResetMaxIndex(sample.GetMaxIndex() + 1);
            Log.Info($"{sample.GetItemListCount()} cells, the last shows row {sample.GetMaxIndex()}");
        };
    }

    static void UpdateChildrenCallback(int index, SceneObject child) => OnDraw(index, child);

    static void OnDraw(int index, SceneObject child) => child.Get<ScheduleInfoItem>().text.text = $"{index}";
}
