namespace Halvex;

public partial class HalvexData
{
    public TeamLinkManager teamLinkManager =>
        field ??= new(this, heroid => HalvexManager.instance.playermanager.getPlayerInfoForHeroID(heroid).selectlinkid);
}
