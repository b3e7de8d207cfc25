namespace Halvex.Workshop;

/// <summary>A row that holds a text.</summary>
public class ScheduleInfoItem : Component
{
    public Text text;
}
