using static Halvex.HXDataRank;

namespace Halvex;

/// <summary>A window with a tab for each of four rank boards. One reply brings them all.</summary>
public abstract class RankBoards(params RankType[] boards) : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject close, vacancies;
    public Tabs tabs;
    public Pager pager;
    public RankPrefab[] listselectprefab;
    public ListNotice notice;
    public OwnBest own;
    public Champion champion;

    // Why a board has no rows, when it has none.
    protected ListState fetch;

    RankInfo[] listrank = [];

    RankType rankType => boards[tabs.Index];

    /// <summary>What every board is told of the player.</summary>
    public static RankInfo OwnEntry() => new()
    {
        accountid = Game.Role.accountid,
        herocount = Game.playermanager.GetPlayerCount(),
        heroid = Game.playermanager.getFightHeroid(),
        heroelv = Game.playermanager.getFightValue(),
        nickname = Game.Menu.mainUIPlayerInfo.Nickname,
        time = Game.Role.powerTime,
    };

    public override void Show()
    {
        base.Show();
        tabs.Index = 0;
    }

    public List<RankInfo> GetRankList(RankType type) => [.. listrank.Where(entry => entry.ranktype == type)];

    /// <summary>A broken reply leaves the boards as they were.</summary>
    public void AnsysRankJson(string? text)
    {
        var read = WebReply.Read(text, reply => RecordJson.Read<AccountRankInfolist>(reply.Word("list")));
        (listrank, fetch) = (read?.accountRankInfolist ?? listrank, read == null ? ListState.Offline : ListState.Empty);
        if (read != null)
            OnRead(text!);
        UpdateSelectItem();
    }

    protected override void OnCreate()
    {
        close.OnClick(_ => Hide());
        notice.fetch = Fetch;
        pager.Init(UpdateSelectItem);
        tabs.Init(() =>
        {
            pager.Page = 0;
            UpdateSelectItem();
        });
    }

    /// <summary>Asks the backend, and hands its reply to <see cref="AnsysRankJson"/>.</summary>
    protected abstract void Fetch();

    protected virtual void OnRead(string reply) { }

    protected abstract void ShowEntry(RankPrefab row, RankInfo entry);

    protected abstract RankFeat FeatOf(RankInfo entry);

    protected void UpdateSelectItem()
    {
        var listselectrank = GetRankList(rankType);
        listselectprefab.Fill(pager.PageOf(listselectrank), ShowEntry);
        vacancies.ShowBehind(listselectrank.Count);
        champion.Show(listselectrank.FirstOrDefault()?.heroid ?? 0, listselectrank.Count);
        if (fetch == ListState.Empty || listrank.Length > 0)
            own.Show([.. listselectrank.Select(entry => (entry.nickname, FeatOf(entry)))], listselectrank.FindIndex(entry => entry.accountid == Game.Role.accountid));
        notice.Show(listselectrank.Count > 0 ? ListState.Filled : fetch);
    }
}
