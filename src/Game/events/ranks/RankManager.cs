using Halvex.Net;
using static Halvex.HXDataRank;

namespace Halvex;

/// <summary>The four rank boards. One reply brings them all.</summary>
public class RankManager : ManagerBase
{
    static readonly RankType[] Boards = [RankType.HeroFight, RankType.PlayerLV, RankType.HeroCount, RankType.AbyssPoint];

    // Bound by name from the document in assets/scenes.
    public SceneObject close, localNote;
    public Tabs tabs;
    public Pager pager;
    public RankPrefab[] listselectprefab;
    public ListNotice notice;

    RankInfo[] listrank = [];

    // Why a board has no rows, when it has none.
    ListState fetch;

    RankType rankType => Boards[tabs.Index];

    public override void Show()
    {
        base.Show();
        (tabs.Index, localNote.active) = (0, Game.web.Servers.AreLocal);
        if (fetch != ListState.Waiting)
            PostAndFetch();
        UpdateSelectItem();
    }

    public List<RankInfo> GetRankList(RankType type) => [.. listrank.Where(entry => entry.ranktype == type)];

    /// <summary>A broken reply leaves the boards as they were.</summary>
    public void AnsysRankJson(string? text)
    {
        var read = WebReply.Read(text, reply => RecordJson.Read<AccountRankInfolist>(reply.Word("list")));
        (listrank, fetch) = (read?.accountRankInfolist ?? listrank, read == null ? ListState.Offline : ListState.Empty);
        UpdateSelectItem();
    }

    protected override void OnCreate()
    {
        close.OnClick(_ => Hide());
        notice.fetch = PostAndFetch;
        pager.Init(UpdateSelectItem);
        tabs.Init(() =>
        {
            pager.Page = 0;
            UpdateSelectItem();
        });
    }

    static Task UpdateRank()
    {
        var (role, roster) = (Game.Role, Game.playermanager);
        var entry = new RankInfo
        {
            accountid = role.accountid,
            fightvalue = role.maxstageid,
            herocount = roster.GetPlayerCount(),
            heroid = roster.getFightHeroid(),
            heroelv = roster.getFightValue(),
            leadlv = role.roulettepoint,
            leadexp = role.rouletteturn,
            nickname = Game.Menu.mainUIPlayerInfo.Nickname,
            time = role.powerTime,
        };
        return Game.web.Post(WebCall.RouletteRankUpdate, ("accountid", role.accountid), ("list", RecordJson.Write(entry)));
    }

    // One after the other, so that the player finds himself on the boards.
    async void PostAndFetch()
    {
        fetch = ListState.Waiting;
        await UpdateRank();
        AnsysRankJson(await Game.web.Post(WebCall.RouletteRankList, ("accountid", Game.Role.accountid)));
    }

    void UpdateSelectItem()
    {
        var listselectrank = GetRankList(rankType);
        listselectprefab.Fill(pager.PageOf(listselectrank), (row, entry) => row.UpdateUI(entry));
        notice.Show(listselectrank.Count > 0 ? ListState.Filled : fetch);
    }
}
