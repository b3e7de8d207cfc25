namespace Halvex.Workshop;

/// <summary>Numbers the rows of the game's own recycling list.</summary>
public class ScrollListDrawer : Component
{
    // Bound by name from the document in assets/scenes.
    public LumoWrapContent infinityGridLayoutGroup;
    public Button add;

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
    }

    static void UpdateChildrenCallback(int index, SceneObject child) => OnDraw(index, child);

    static void OnDraw(int index, SceneObject child) => child.Get<ScheduleInfoItem>().text.text = $"{index}";
}
