/*
 * Fills a recycling list with numbered sample rows and lets two buttons scroll it.
 */
namespace Halvex.Workshop;

/// <summary>A thousand rows in a <see cref="UIComUnList"/>.</summary>
public class UIFirst : Component
{
    // Bound by name from the document in assets/scenes.
    public UIComUnList m_list;
    public Button before, after;

    readonly List<string> m_listdata = [.. Enumerable.Range(0, 1000).Select(number => number.ToString("D5"))];

    protected override void OnCreate()
    {
        m_list.Init(m_listdata.Count, UpdateItem);
        // The list multiplies the slider's value by Reach to get the top row, so this step is one
        // row.
        before.onClick = () => m_list.m_sb.value -= 1f / m_list.Window.Reach;
        after.onClick = () => m_list.m_sb.value += 1f / m_list.Window.Reach;
    }

    void UpdateItem(SceneObject row, int index)
    {
        // A recycled row keeps its name while index changes.
        row.Get<ScheduleInfoItem>().text.text = $" Item： {row.name} 数据：{m_listdata[index]}";
        row.OnClick(ButtonClick);
    }

    static void ButtonClick(SceneObject row) => Log.Info(row.name);
}
