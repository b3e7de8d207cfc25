namespace Halvex;

public partial class HalvexData
{
    public readonly Table<AlertInfo> alertlist = new();
    public readonly Table<HelpInfo> helplist = new();
    public readonly Table<MailDescInfo> maildescinfolist = new();
    public readonly Table<GuideInfo> guidelist = new();
    public readonly Table<LoadingAnimationInfo> loadinganimationinfolist = new();
    public readonly Table<CardInfo> cardlist = new();
    public readonly Table<VersionInfo> versionlist = new();

    public HelpInfo getHelpInfo(int id) => helplist[id];
    public MailDescInfo getMailDescInfo(int id) => maildescinfolist[id];
    public GuideInfo getGuideInfo(int idx) => guidelist[idx];
    public LoadingAnimationInfo getLoadingAnimationInfo(int id) => loadinganimationinfolist[id];
    public CardInfo getCardInfo(int id) => cardlist[id];
    public VersionInfo getVersionInfo(int id) => versionlist[id];
    public List<int> getVersionInfoIds() => [.. versionlist.Keys];

    public AlertInfo getAlertInfo(int id)
    {
        var alert = alertlist[id];
        if (alertlist.Contains(id))
            Log.Info($"{alert.idx} {id}");
        return alert;
    }
}
