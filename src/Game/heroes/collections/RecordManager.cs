namespace Halvex;

/// <summary>The list of the records, and the fame that they add up to.</summary>
public class RecordManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject close, Content;
    public Scroll view;
    public Text TotalDesc, TotalLVText;
    public RecordInfoManager recordInfoManager;

    Pool<RecordPrefabManager> listselect;

    static RecordStore Records => Game.Collections.Records;

    // The records' door is in the drawer, whose own door must tell of it.
    public void Init()
    {
        Game.Menu.Dot("record_btn").Ask(Game.Heroes.Records.CheckRecordTip);
        Game.Menu.Dot("more_btn").Ask(Game.Heroes.Records.CheckRecordTip);
    }

    public override void Show()
    {
        base.Show();
        recordInfoManager.Hide();
        UpdateSelectList();

        // At the top, or with the first record that waits.
        view.sceneObject.Arrange();
        var first = listselect.All[0];
        var waiting = listselect.All.FirstOrDefault(cell => cell.Tip.active, first);
        view.offset = new(0, first.sceneObject.position.Y - waiting.sceneObject.position.Y);
    }

    public void UpdateSelectList()
    {
        listselect.Fill(Game.gamedata.getRecordInfoList(), (cell, row) => cell.UpdateUI(Records.GetPlayerRecordInfo(row.idx)));
        UpdateDesc(Records.playerRecordAddInfo);
    }

    protected override void OnCreate()
    {
        close.OnClick(_ => Hide());
        listselect = new(() =>
        {
            var cell = Documents.Create<RecordPrefabManager>("Prefab/RecordPrefab", Content);
            cell.sceneObject.name = $"record_{Content.Children.Count}";
            cell.sceneObject.OnClick(_ => recordInfoManager.UpdateUI(Records.GetPlayerRecordInfo(cell.Recordidx)));
            return cell;
        });
    }

    void UpdateDesc(PlayerRecordAddInfo sum)
    {
        TotalDesc.text = PictureScrollManager.Describe(sum.hp, sum.atk, sum.intell, sum.def, sum.res, sum.damage, sum.remit);
        TotalLVText.text = $"扬名度：{Records.Fame}";
    }
}
