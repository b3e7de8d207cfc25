using static Halvex.HalvexStruct.PlayerCityReportType;

namespace Halvex;

/// <summary>A report: who or what it carries, when it is due and, from then on, what the player can do about it.</summary>
public class CityReportPrefabManager : MapView
{
    const int EnemyHeads = 4;

    // Bound by name from the document in assets/scenes.
    public SceneObject FightBtn, BackBtn, ConfirmBtn, FightingBtn;
    public Text TitleName, Due;
    public EnchantPrefabInfo[] Headicons;

    public int reportidx;

    /// <summary>"晋阳队伍LV:20"; those who have lost their home to the player have another name.</summary>
    public static string BandOf(CityReportInfo report)
    {
        var kind = IsHomeless(report) ? "旧部" : report.type == PlayerFight ? "守军" : "队伍";
        return $"{NameOf(report.enemyInfo.cityid)}{kind}LV:{report.enemyInfo.entmylv}";
    }

    public static string TitleOf(CityReportInfo report)
    {
        var (city, home) = (NameOf(report.targetcityid), NameOf(report.enemyInfo.cityid));
        if (ComesHome(report))
            return $"{city}旧部{(report.type == EnemyFight ? "反攻故城" : "归城")}";
        var title = string.Format(ChineseConfig.ReportTitleType.ElementAtOrDefault((int)report.type) ?? "", city, home);
        return IsHomeless(report) ? title.Replace($"{home}队伍", $"{home}旧部") : title;
    }

    public void UpdateUI(CityReportTimeInfo entry)
    {
        var report = Map.Reports.GetReportInfo(entry.reportidx);
        var state = entry.fighting >= 1 ? Fighting : report.type;
        reportidx = entry.reportidx;
        TitleName.text = TitleOf(report);
        var isDue = entry.starttime <= Map.Now;
        Due.text = isDue ? "" : $"{WorldCityInfo.TimeUntil(entry.starttime)} 后";
        (FightBtn.active, BackBtn.active, ConfirmBtn.active, FightingBtn.active) = (isDue && report.IsFight, isDue && state == PlayerFight, isDue && !report.IsFight, false);
        if (state == Fighting)
            FightingUpdate();

        switch (state)
        {
            case TransportDamage or TransportFinish or Citycollect:
                ShowItems(report.transforlist);
                break;
            case PlayerFightReward:
                ShowItems(report.cityRewardBoxInfo is { reboxidx: not 0 } box ? [new(box.reboxicon, 0)] : []);
                break;
            case PlayerFight or PlayerBack or PlayerConquerCity:
            case TeamTransfer or Fighting when report.teamidx >= 1:
                Headicons.Fill(Conqueror.HeroesOf(Map.Teams.GetPlayerCityTeamInfo(report.teamidx).herolist), (cell, hero) => cell.UpdateHeadUI(hero.InfoId, true));
                break;
            default:
                var posts = Garrisons.PostsOf(Tables.getWorldMapCityInfo(report.enemyInfo.cityid)).Take(EnemyHeads).ToList();
                Headicons.Fill(posts, (cell, post) => cell.UpdateHeadUI(post.Hero, false));
                break;
        }
    }

    protected override void OnCreate()
    {
        ConfirmBtn.OnClick(_ => CityReportManager.ReportConfirmClick(this));
        FightBtn.OnClick(_ => CityReportManager.ReportFightClick(this));
        BackBtn.OnClick(_ => CityReportManager.ReportBackClick(this));
    }

    static bool ComesHome(CityReportInfo report) => report.type is EnemyFight or TeamTransfer && report.enemyInfo.cityid == report.targetcityid;

    static bool IsHomeless(CityReportInfo report) =>
        ComesHome(report) || report.enemyInfo.cityid != report.targetcityid && Map.Cities.IsOwn(report.enemyInfo.cityid);

    void FightingUpdate() => (FightBtn.active, BackBtn.active, ConfirmBtn.active, FightingBtn.active) = (false, false, false, true);

    void ShowItems(PlayerItemInfo[] items) => Headicons.Fill(items, (cell, item) => cell.UpdateUI(item.itemid, item.itemcount));
}
