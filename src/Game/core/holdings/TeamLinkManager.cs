namespace Halvex;

/// <summary>Decides whose team link holds in a line-up. Heroes without an entry in the result have none.</summary>
/// <param name="tables">The heroes, their professions and their links.</param>
/// <param name="chosenLinkOf">What the player has chosen for the soul link of a hero; 0 = nothing.</param>
public class TeamLinkManager(HalvexData tables, Func<int, int> chosenLinkOf)
{
    const int Loners = 10, Commoners = 17;

    public Dictionary<int, PlayerTeamLinkInfo> getPlayerTeamLinkInfo(IEnumerable<HalvexStruct.PlayerInfo> herolist) =>
        LinksOf(ChcekCount(herolist));

    public Dictionary<int, PlayerTeamLinkInfo> getClimbTeamLinkInfo(IEnumerable<PlayerClimbTowerHeroInfo> herolist) =>
        LinksOf(ChcekClimbCount(herolist));

    Dictionary<int, PlayerTeamLinkInfo> LinksOf(LineUp team)
    {
        // Twice, so that a loner also sees the links of those who stand behind him.
        foreach (var heroid in team.heroidlist.Concat(team.heroidlist))
            UpdateTeamInfo(heroid, team);
        return team.playerteamlinklist;
    }

    void UpdateTeamInfo(int heroid, LineUp team)
    {
        var row = tables.getHeroLinkInfo(heroid);
        if (row.soulteamlinktype == 1)
        {
            if (chosenLinkOf(heroid) >= 1)
                team.AddlinkCount(heroid, linkon: 1);
        }
        else if (row.id != 0 && row.teamlinktype == Loners)
        {
            var unlinked = team.herocount - team.playerteamlinklist.Values.Count(link => link.heroid == heroid || link.linkon >= 1);
            if (unlinked >= 2)
                team.AddlinkCount(heroid, linkon: 1, unlinked);
            else
                team.AddlinkCount(heroid, linkon: 0);
        }
        else if (row.id != 0 && Holds(row, team))
        {
            team.AddlinkCount(heroid, linkon: 1, row.teamlinktype == Commoners ? team.liangcount + team.mingcount : 0);
        }
    }

    static bool Holds(HeroLinkInfo link, LineUp team) => link.teamlinktype switch
    {
        0 or 11 or Commoners => GetLinkids(link.teamlinklist).All(team.heroidlist.Contains),
        1 => team.fuzhucount >= 3,
        2 => team.wucount >= 3,
        3 => team.fangyucount >= 3,
        4 => team.wucount >= 2 && team.shucount >= 2,
        5 or 8 => team.groupcount >= 3,
        6 => team.tujicount >= 3,
        7 => team.shucount >= 3,
        9 => team.femalecount >= 3,
        12 => team.weicount >= 3,
        13 => team.groupcount >= 4,
        14 => team.quncount >= 3,
        15 => team.malecount >= 3,
        16 => team.procount >= 3,
        _ => false,
    };

    static IEnumerable<int> GetLinkids(string text) =>
        text.Split(',').Select(piece => int.TryParse(piece, out var id) ? id : 0).Where(id => id > 0);

    LineUp ChcekCount(IEnumerable<HalvexStruct.PlayerInfo> herolist) => new([.. herolist.Select(hero => RowsOf(hero.InfoId, hero.ProfessionID))]);

    LineUp ChcekClimbCount(IEnumerable<PlayerClimbTowerHeroInfo> herolist) => new([.. herolist.Select(hero => RowsOf(hero.heroid, hero.heropro))]);

    (int, PlayerBaseInfo, int) RowsOf(int heroid, int profession) =>
        (heroid, tables.getPlayerBaseInfo(heroid), tables.getProfessionInfo(profession).protype);
}
