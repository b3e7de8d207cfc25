using static Halvex.HalvexStruct.PlayerCityReportType;

namespace Halvex;

/// <summary>Tells how each fight on the map has ended, and why. A city that has fallen stays on show until it is tapped, and the tap leads there.</summary>
public class MapNews : MapView
{
    // Bound by name from the document in assets/scenes.
    public TipManager lines;
    public SceneObject lossPlate, lossButton;
    public Text lossText;

    readonly List<(int City, string Story)> losses = [];

    public void Tell(CityReportInfo report, Wintype wintype)
    {
        var story = StoryOf(report, wintype == Wintype.Win);
        var (outcome, colour) = wintype == Wintype.Win ? ("胜", "#F6DC8B") : ("败", "#FF9C86");
        lines.Set($"<color={colour}>{outcome}</color>  {story}");
        lines.OpenTip();
        WorldMap.cityReportManager.Tell($"{outcome}：{story}");
        if (report.type == EnemyFight && !Map.Cities.IsOwn(report.targetcityid))
            losses.Add((report.targetcityid, story));
    }

    /// <summary>A city that he has won back needs no look any more.</summary>
    public void Refresh()
    {
        losses.RemoveAll(loss => Map.Cities.IsOwn(loss.City));
        lossPlate.active = losses.Count > 0;
        if (losses is [var first, ..])
            lossText.text = first.Story + (losses.Count > 1 ? $"（共{losses.Count}城）" : "");
    }

    protected override void OnCreate() => lossButton.OnClick(_ => LookAtLoss());

    static string StoryOf(CityReportInfo report, bool won)
    {
        var (city, isOwn) = (NameOf(report.targetcityid), Map.Cities.IsOwn(report.targetcityid));
        var (team, enemy) = (Map.Teams.GetPlayerCityTeamInfo(report.teamidx).teamname, CityReportPrefabManager.BandOf(report));
        return report.type switch
        {
            TransportDamage => won ? "护卫击退山贼，物资无损" : report.transforlist.Length == 0 ? "车队遇劫，好在是空车" : "车队遇劫，至少丢了两成物资",
            PlayerFight when !won => $"{team}攻{city}，不敌{enemy}",
            PlayerFight when isOwn => report.enemyInfo.cityid == 0 ? $"{team}攻下{city}，城中无人应战" : $"{team}击败{enemy}，攻下{city}",
            PlayerFight when Map.Cities.GetEnemyCityCount() == 1 => $"{city}是敌军最后一城，胜了也攻不下",
            PlayerFight when report.enemyInfo.cityid == 0 => $"{team}到时，{city}守军已休整完毕，未能攻下",
            PlayerFight => $"{team}击败{enemy}，{city}还有别的守军",
            _ when won => $"{team}守住{city}，击退{enemy}",
            _ when isOwn => team == "" ? $"都城{city}无人守城，幸而未失" : $"{team}不敌{enemy}，都城{city}未失",
            _ => team == "" ? $"{city}失守，城中没有队伍" : $"{city}失守，{team}不敌{enemy}",
        };
    }

    void LookAtLoss()
    {
        WorldMap.Visit(losses[0].City);
        losses.RemoveAt(0);
        Refresh();
    }
}
