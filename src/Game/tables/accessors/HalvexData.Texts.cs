/*
 * Keeps the tables of texts, guides, cards and versions, and reads them by id. Two methods build a
 * fresh list at each call, the card deck and the version ids, so a caller may reorder or empty the
 * result without touching the tables.
 */
namespace Halvex;

public partial class HalvexData
{
    public readonly Table<AlertInfo> alertlist = new();
    public readonly Table<HelpInfo> helplist = new();
    public readonly Table<MailDescInfo> maildescinfolist = new();
    public readonly Table<GuideInfo> guidelist = new();
    public readonly Table<LoadingAnimationInfo> loadinganimationinfolist = new();
    /// <summary>
    /// In the deck a row's id becomes the KegCard value and num its number of copies: id 3 with num
    /// 4 gives four equal cards in a row, unshuffled, and num 0 gives none.
    /// </summary>
    public readonly Table<CardInfo> cardlist = new();
    public readonly Table<CardPlayerInfo> cardplayerlist = new();
    public readonly Table<VersionInfo> versionlist = new();

    public HelpInfo getHelpInfo(int id) => helplist[id];
    public MailDescInfo getMailDescInfo(int id) => maildescinfolist[id];
    public GuideInfo getGuideInfo(int idx) => guidelist[idx];
    public LoadingAnimationInfo getLoadingAnimationInfo(int id) => loadinganimationinfolist[id];
    public CardInfo getCardInfo(int id) => cardlist[id];

    /// <summary>Every card of the powder-keg game, as often as it is in the game.</summary>
    public List<KegCard> getCardDeck() => [.. cardlist.Rows.SelectMany(row => Enumerable.Repeat((KegCard)row.id, row.num))];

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
