namespace Halvex;

/// <summary>The list of the reports that are due. It closes itself when there are none.</summary>
public class CityReportManager : MapView
{
    const int reportlimit = 10;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject Content;

    Pool<CityReportPrefabManager> reportprefablist;

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public void Refresh()
    {
        if (!Map.Reports.CheckTip())
            Hide();
        else if (sceneObject.active)
            UpdateReportList();
    }

    protected override void OnCreate()
    {
        btns.OnClick(_ => Hide());
        reportprefablist = new(() =>
        {
            var row = Documents.Create<CityReportPrefabManager>("ReportPrefab", Content);
            row.ConfirmBtn.OnClick(_ => ReportConfirmClick(row));
            row.FightBtn.OnClick(_ => ReportFightClick(row));
            row.BackBtn.OnClick(_ => ReportBackClick(row));
            return row;
        });
    }

    static void ReportConfirmClick(CityReportPrefabManager row) => Settle(row, Map.Reports.ConfirmReport);

    static void ReportFightClick(CityReportPrefabManager row) => Settle(row, Map.Reports.FightReport);

    static void ReportBackClick(CityReportPrefabManager row) => Settle(row, Map.Reports.BackReport);

    static void Settle(CityReportPrefabManager row, Action<int> settle)
    {
        if (!Refuses(Map.Reports.Refusal(row.reportidx)))
            settle(row.reportidx);
    }

    void UpdateReportList() => reportprefablist.Fill(Map.Reports.Due.Take(reportlimit).ToList(), (row, entry) => row.UpdateUI(entry));
}
