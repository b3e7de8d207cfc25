namespace Halvex;

/// <summary>A cell of the sample list, which knows the row that it shows.</summary>
public class UC_ScrollItem : ManagerBase
{
    public int index;
}
