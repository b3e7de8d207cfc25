namespace Halvex;

/// <summary>A cell of the sample list, which knows the row that it shows.</summary>
public class UC_ScrollItem : ManagerBase
{
    int index;

    public void SetIndex(int row) => index = row;

    public int GetIndex() => index;
}
