using Halvex.Net;
using static Halvex.HXDataRank;

namespace Halvex;

/// <summary>The four boards of those who fight in the abyss. One reply brings them all.</summary>
public class AbyssRankManager : ManagerBase
{
    static readonly RankType[] Boards = [RankType.AbyssPoint, RankType.HeroFight, RankType.PlayerLV, RankType.HeroCount];

    // Bound by name from the document in assets/scenes.
    public SceneObject close, localNote;
    public Tabs tabs;
    public Pager pager;
    public RankPrefab[] listselectprefab;
    public ListNotice notice;

    RankInfo[] listrank = [];

    // Why a board has no rows, when it has none.
    ListState fetch;

    public override void Show()
    {
        base.Show();
        Game.Menu.abyssManager.TurnDay();
        (tabs.Index, pager.Page, fetch, localNote.active) = (0, 0, ListState.Waiting, Game.web.Servers.AreLocal);
        UpdateSelectItem();
        Fetch();
    }

    public List<RankInfo> GetRankList(RankType type) => [.. listrank.Where(entry => entry.ranktype == type)];

    /// <summary>A broken reply leaves the boards as they were.</summary>
    public void AnsysRankJson(string? text)
    {
        var read = WebReply.Read(text, reply => RecordJson.Read<AccountRankInfolist>(reply.Word("list")));
        (listrank, fetch) = (read?.accountRankInfolist ?? listrank, read == null ? ListState.Offline : ListState.Empty);
        if (read != null)
            Game.Menu.abyssManager.TakePlace(text);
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

    static RankLine LineOf(RankInfo entry)
    {
        var hero = Game.gamedata.getPlayerBaseInfo(entry.heroid);
        var line = new RankLine(entry.rankidx, entry.rankidx, entry.nickname, FaceOf(entry.leadicon), $"LV:{entry.leadlv}");
        return entry.ranktype switch
        {
            RankType.HeroFight when hero.id != 0 => line with { Face = Look.Of(hero).Picture, Label = hero.name, Value = $"{entry.fightvalue}" },
            RankType.HeroFight => line with { Value = $"{entry.fightvalue}" },
            RankType.PlayerLV => line with { Label = "主公等级", Value = $"{entry.leadlv}" },
            RankType.HeroCount => line with { Label = "帐下武将", Value = $"{entry.herocount}" },
            _ => line with { Label = "伤害", Value = Util.GetCountValue(entry.fightvalue) },
        };
    }

    // The id of a hero or a skin, or else the number of a head.
    static Sprite? FaceOf(int icon) =>
        Game.gamedata.getAItemInfo(icon) is HeroTemplate or SkinTemplate && Game.gamedata.getAItemInfo(icon).GetItemID() == icon
            ? Look.Face(icon).Picture
            : Game.gameresource.Head.nameSpriteDir.GetValueOrDefault($"head_{icon}");

    async void Fetch() => AnsysRankJson(await Game.web.Post(WebCall.AbyssRankList, ("accountid", Game.Role.accountid)));

    void UpdateSelectItem()
    {
        var listselectrank = GetRankList(Boards[tabs.Index]);
        listselectprefab.Fill(pager.PageOf(listselectrank), (row, entry) => row.Show(LineOf(entry)));
        notice.Show(listselectrank.Count > 0 ? ListState.Filled : fetch);
    }
}
