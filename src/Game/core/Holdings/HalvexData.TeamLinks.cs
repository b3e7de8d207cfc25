namespace Halvex;

public partial class HalvexData
{
    public readonly TeamLinkManager teamLinkManager = new();
}
