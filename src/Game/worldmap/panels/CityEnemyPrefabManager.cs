using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>A row of up to six heroes: a group of the enemy, a team of the player, or one that he is forming.</summary>
public class CityEnemyPrefabManager : MapView
{
    // Bound by name from the document in assets/scenes.
    public EnchantPrefabInfo[] teams;
    public SceneObject[] LinkTypes;     // two for each cell: without a link, with one
    public Text TeamName, TeamTime, FightLabel;
    public SceneObject DeleteButton, FightButton;

    public int PlayerTeamIdx;

    public void UpdateUI(EnemyCityInfo group)
    {
        Fill($"{NameOf(group.cityid)}守军LV:{group.entmylv}", Map.Garrisons.GetCityEnemyList(group.cityid, group.entmylv), leastLink: 0);
        UpdateTime(group.fighttime);
    }

    /// <summary><paramref name="errand"/> is what its button sends it on.</summary>
    public void UpdateUI(PlayerCityTeamInfo team, string errand)
    {
        Fill(team.teamname, Conqueror.HeroesOf(team.herolist), leastLink: 0, ownTeam: true);
        PlayerTeamIdx = team.teamidx;
        FightLabel.text = errand;
        UpdateTime(team.recovertime);
    }

    public void UpdateUI(List<int> selectlist, int teamidx)
    {
        Fill($"阵容:{teamidx}", Conqueror.HeroesOf(selectlist), leastLink: 1);
        TeamTime.text = $"{selectlist.Count}/{CityTeams.playermax}";
    }

    protected override void OnCreate()
    {
        DeleteButton.OnClick(_ => CityTeamList.OnDeleteClick(this));
        FightButton.OnClick(_ => CityTeamList.OnFightClick(this));
    }

    void UpdateTime(long fighttime) =>
        TeamTime.text = Map.Now < fighttime ? $"<color=red>{Util.GetFightRemain(fighttime)}</color>" : "<color=green>准备完毕</color>";

    void Fill(string name, List<Hero> heroes, int leastLink, bool ownTeam = false)
    {
        var links = Tables.teamLinkManager.getPlayerTeamLinkInfo(heroes);
        (TeamName.text, DeleteButton.active, FightButton.active) = (name, ownTeam, ownTeam);
        foreach (var (place, cell) in teams.Index())
        {
            var hero = heroes.ElementAtOrDefault(place);
            cell.UpdateHeadUI(hero.InfoId, showskin: hero.uuid != 0);
            cell.ShowName();
            if (hero.InfoId != 0)
                cell.ShowLevel(hero.level);
            var isLinked = links.TryGetValue(hero.InfoId, out var link) && link.linkon >= leastLink;
            (LinkTypes[2 * place].active, LinkTypes[2 * place + 1].active) = (hero.InfoId != 0 && !isLinked, isLinked);
        }
    }
}
