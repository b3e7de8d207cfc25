using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>Picks the heroes of a new team.</summary>
public class CityHeroSelection : CityView
{
    // Bound by name from the document in assets/scenes.
    public HeroPages pages;
    public CityEnemyPrefabManager SelectTeamInfo;

    readonly List<int> listselectuuid = [];
    PlayerCityTypeGroup armedBefore;

    public override void Show()
    {
        listselectuuid.Clear();
        HeroSelectPlayer.RefreshPlayerList();
        (armedBefore, Map.Orders.playerCityTypeGroup) = (Map.Orders.playerCityTypeGroup, PlayerCityTypeGroup.CreateTeam);
        base.Show();
        pages.Open();
        pages.empty.text = Map.Teams.CanBeFormedIn(CityId) ? "没有空闲的武将" : $"队伍只能在都城{NameOf(Map.Commander.MainCity)}组建";
    }

    public override void Hide()
    {
        base.Hide();
        if (Map.Orders.playerCityTypeGroup == PlayerCityTypeGroup.CreateTeam)
            Map.Orders.playerCityTypeGroup = armedBefore;
    }

    public override void Refresh() => SelectTeamInfo.UpdateUI(listselectuuid, Map.Teams.playerteamidx);

    protected override void OnCreate()
    {
        base.OnCreate();
        pages.Init(UpdateSelectList, OnPlayerClick, (card, hero) => card.UpdatePlayerSelect(listselectuuid.Contains(hero.uuid)));
    }

    protected override void OnButtonClick(string button)
    {
        switch (button)
        {
            case "select_confirm_btn": Confirm(); break;
            case "select_cancel_btn": Hide(); break;
        }
        Panel.Refresh();
    }

    IEnumerable<Hero> UpdateSelectList()
    {
        var taken = Map.Teams.listusetuuid;
        var free = Game.playermanager.GetPlayerList().Where(hero => Map.Teams.CanBeFormedIn(CityId) && !taken.Contains(hero.uuid));
        return HeroSelectPlayer.StrongestFirst(free).OrderByDescending(hero => listselectuuid.Contains(hero.uuid));
    }

    void OnPlayerClick(int uuid)
    {
        if (!listselectuuid.Remove(uuid) && !Refuses(listselectuuid.Count >= CityTeams.playermax ? RtAlertInfo.StageTeamLimit : null))
            listselectuuid.Add(uuid);
        pages.Redraw();
        Refresh();
    }

    // Six, or all whom the filter lists.
    void Confirm()
    {
        var limitcount = pages.Listed.Count;
        if (Refuses(listselectuuid.Count < Math.Clamp(limitcount, 1, CityTeams.playermax) ? RtAlertInfo.TeamCountLimit : null))
            return;
        Map.Teams.CreatePlayerCityTeamInfo(CityId, listselectuuid);
        listselectuuid.Clear();
        Hide();
    }
}
