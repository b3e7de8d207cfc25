namespace Halvex;

/// <summary>All that is under way. What is due can be settled here by hand, and waits as long as the list is open.</summary>
public class CityReportManager : MapView
{
    const int reportlimit = 10;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject Content;
    public Text Note;

    Pool<CityReportPrefabManager> reportprefablist;
    string advice;

    public static void ReportConfirmClick(CityReportPrefabManager row) => Settle(row, Map.Reports.ConfirmReport);

    public static void ReportFightClick(CityReportPrefabManager row) => Settle(row, Map.Reports.FightReport);

    public static void ReportBackClick(CityReportPrefabManager row) => Settle(row, Map.Reports.BackReport);

    public override void Show()
    {
        base.Show();
        Note.text = advice;
        Refresh();
    }

    /// <summary>How a fight has ended that was settled here. The list lies over the lines on the map.</summary>
    public void Tell(string outcome)
    {
        if (sceneObject.active)
            Note.text = outcome;
    }

    public void Refresh()
    {
        if (Map.Reports.Count == 0)
            Hide();
        else if (sceneObject.active)
            UpdateReportList();
    }

    protected override void OnCreate()
    {
        advice = Note.text;
        btns.OnClick(_ => Hide());
        reportprefablist = new(() => Documents.Create<CityReportPrefabManager>("ReportPrefab", Content));
    }

    static void Settle(CityReportPrefabManager row, Action<int> settle)
    {
        if (!Refuses(Map.Reports.Refusal(row.reportidx)))
            settle(row.reportidx);
    }

    void UpdateReportList()
    {
        var selectreportlist = Map.Reports.reporttimelist.Take(reportlimit).ToList();
        reportprefablist.Fill(selectreportlist, (row, entry) => row.UpdateUI(entry));
    }
}
