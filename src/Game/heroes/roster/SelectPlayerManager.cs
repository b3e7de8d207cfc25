using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>The choice of a team for a stage that has fewer places than the player has heroes.</summary>
public class SelectPlayerManager : ManagerBase
{
    const string Key = "stageselectlist";

    // Bound by name from the document in assets/scenes.
    public SceneObject[] Btns;
    public SceneObject advice;
    public Button confirm;
    public HeroPages pages;
    public HeroParade parade;
    public Text PlayerCount, strength, adviceText;

    // Set by the battle before it shows this.
    public int playermax;
    public bool restart;

    /// <summary>The uuids of the chosen, in the order in which they were chosen.</summary>
    public readonly List<int> listselectuuid = [];

    // The tab that is sorted by experience. Another tab sorts by strength again.
    HeroSelectPlayer.GroupType? greenestFirstIn;

    HeroSelectPlayer.GroupType _selectgroupType => pages.filter.Group;

    public void Init() => LoadStageSelectList();

    public List<int> SelectList() => listselectuuid;

    public override void Show()
    {
        base.Show();
        HeroSelectPlayer.RefreshPlayerList();
        listselectuuid.RemoveAll(uuid => Game.playermanager.GetPlayerInfo(uuid).InfoId == 0);
        greenestFirstIn = null;
        pages.Open();
        UpdateUI();
    }

    protected override void OnCreate()
    {
        // Here "pro_btn" is the button that sorts.
        pages.pager.previous.sceneObject.name = "previous_btn";
        Btns.OnClick(onClick);
        pages.Init(UpdateSelectList, onSelectClick, (card, hero) =>
        {
            card.UpdatePlayerFight(true);
            card.UpdatePlayerSelect(IsChosen(hero));
        });
    }

    void onClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "pro_btn": SortByExperience(); break;
            case "strongest_btn": ChooseStrongest(); break;
            case "close_btn": Confirm(); break;
            case "back_btn": Hide(); Game.TurnBack(); break;
        }
    }

    void onSelectClick(int uuid)
    {
        if (listselectuuid.Contains(uuid))
            listselectuuid.Remove(uuid);
        else if (listselectuuid.Count < playermax)
            listselectuuid.Add(uuid);
        else
            Game.alertManager.ShowAlertType(RtAlertInfo.StageTeamLimit);
        pages.Redraw();
        UpdateUI();
    }

    // Offered until the team of another stage fits this one, so Enter has a next step here too.
    void ChooseStrongest()
    {
        var ranked = HeroSelectPlayer.StrongestFirst(Game.playermanager.GetPlayerList()).ToLookup(IsChosen);
        foreach (var hero in ranked[true].Skip(playermax).Concat(ranked[false].Take(playermax - listselectuuid.Count)).ToList())
            onSelectClick(hero.uuid);
        pages.ShowFirstPage();
    }

    void SortByExperience()
    {
        greenestFirstIn = _selectgroupType;
        pages.Refresh();
    }

    void Confirm()
    {
        if (listselectuuid.Count > playermax)
        {
            Game.alertManager.ShowAlertType(RtAlertInfo.StageTeamLimit);
            return;
        }
        SaveStageSelectList(_selectgroupType);
        Hide();
        Game.LoadingMap(restart);
    }

    bool IsChosen(Hero hero) => listselectuuid.Contains(hero.uuid);

    IEnumerable<Hero> UpdateSelectList()
    {
        if (greenestFirstIn != _selectgroupType)
            greenestFirstIn = null;
        return HeroSelectPlayer.StrongestFirst(Game.playermanager.GetPlayerList())
            .OrderByDescending(IsChosen)
            .ThenBy(hero => greenestFirstIn != null ? hero.proexp : 0);
    }

    void UpdateUI()
    {
        var team = Game.playermanager.GetPlayerInfo(listselectuuid);
        (PlayerCount.text, PlayerCount.color) = ($"{team.Count}/{playermax}", Palette.Get(team.Count > playermax ? "flame" : "gold-light"));
        strength.text = $"战力 {team.Sum(hero => (long)hero.fightvalue)}";
        (confirm.interactable, advice.active) = (team.Count > 0, team.Count != playermax);
        adviceText.text = team.Count < playermax ? "点牌上阵，或点这里派最强的几位" : "这一关去不了这么多，点这里留最强的几位";
        parade.Show(team, places: playermax);
    }

    void LoadStageSelectList()
    {
        listselectuuid.Clear();
        listselectuuid.AddRange(World.Preferences.GetDocument<StageSelectlist>(Key)?.heroid.Distinct() ?? []);
        SaveStageSelectList(HeroSelectPlayer.GroupType.All);
    }

    void SaveStageSelectList(HeroSelectPlayer.GroupType filter) =>
        World.Preferences.SetDocument(Key, new StageSelectlist { grouptype = (int)filter, heroid = [.. listselectuuid] });
}

public static partial class HalvexStruct
{
    /// <summary>The saved choice of a team.</summary>
    public class StageSelectlist
    {
        public int grouptype;       // the faction filter when it was saved
        public int[] heroid = [];   // uuids
    }
}
