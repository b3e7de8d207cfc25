using System.Text.Json.Nodes;
using Halvex.Net;

namespace Halvex;

/// <summary>The best scores of the endless mode, and the name under which the player's own is posted.</summary>
public class RankListManager : ManageBase
{
    public record RankItem(int rank, string name, int point);

    // Bound by name from the document in assets/scenes.
    public SceneObject[] Btns;
    public SceneObject Content, renaming, vacancies;
    public Text Name;
    public TextField nameinput;
    public RankListInfo Rankitem;
    public ListNotice notice;
    public OwnBest own;
    public Champion champion;

    Pool<RankListInfo> listitemlist;
    List<RankItem> shown = [];

    public override void Show()
    {
        base.Show();
        (Name.text, renaming.active) = (Game.GetQuickName(), false);
        GetRankList();
    }

    /// <summary>A broken reply leaves the list as it was.</summary>
    public void AnsysJson(string? text)
    {
        if (WebReply.Read(text, ItemsOf) is { } items)
            CreateList(items);
        else
            Explain(ListState.Offline);

        static List<RankItem> ItemsOf(JsonNode? reply) =>
        [
            .. (reply.Listing()?["PlayerRankInfolist"]).Elements().Select(it => new RankItem(it.Number("rank"), it.Word("name"), it.Number("point"))),
        ];
    }

    public void CreateList(List<RankItem> items)
    {
        listitemlist.Fill(shown = items, (row, item) => row.UpdateUI(item));
        vacancies.ShowBehind(items.Count);
        champion.Show(Game.playermanager.getFightHeroid(), items.Count);
        own.Show([.. items.Select(item => (item.name, new RankFeat("最高积分", item.point, "再得{0}分")))], items.FindIndex(item => item.name == Game.GetQuickName()));
        Explain(ListState.Empty);
    }

    protected override void OnCreate()
    {
        Btns.OnClick(onClick);
        notice.fetch = GetRankList;
        listitemlist = new(() => Documents.Copy(Rankitem, Content));
    }

    void onClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Hide(); break;
            case "refresh_btn": GetRankList(); break;
            case "change_btn": AskForName(); break;
            case "confirm_btn" when nameinput.text.Trim() == "": Game.alertManager.ShowAlertType(RtAlertInfo.SameName); break;
            case "confirm_btn": Rename(); break;
            case "cancel_btn": renaming.active = false; break;
        }
    }

    void AskForName()
    {
        (renaming.active, nameinput.text) = (true, "");
        nameinput.Edit();
    }

    async void Rename()
    {
        (Name.text, renaming.active) = (nameinput.text.Trim(), false);
        Game.SetQuickName(Name.text);

        // The backend keeps the better score, so only the name changes.
        await Game.UpdateRankList(0);
        GetRankList();
    }

    async void GetRankList()
    {
        Log.Info("GetRankList");
        Explain(ListState.Waiting);
        AnsysJson(await Game.web.Post(WebCall.EndlessRankList, ("accountid", Game.GetQuickName())));
    }

    void Explain(ListState emptiness) => notice.Show(shown.Count > 0 ? ListState.Filled : emptiness);
}

/// <summary>One row of the endless list.</summary>
public class RankListInfo : Component
{
    public void UpdateUI(RankListManager.RankItem item) =>
        sceneObject.Get<RankPrefab>().Show(new(item.rank, item.rank, item.name, Label: "积分", Value: $"{item.point}"));
}
