namespace Halvex;

/// <summary>Decides whose team link holds in a line-up. Heroes without an entry in the result have none.</summary>
/// <param name="tables">The heroes, their professions and their links.</param>
/// <param name="chosenLinkOf">What the player has chosen for the soul link of a hero; 0 = nothing.</param>
public class TeamLinkManager(HalvexData tables, Func<int, int> chosenLinkOf)
{
    const int Shu = 1, Wei = 2, Wu = 3, Qun = 4;
    const int Assault = 2, Support = 3, Defence = 4;
    const int Loners = 10, Commoners = 17;

    public Dictionary<int, PlayerTeamLinkInfo> getPlayerTeamLinkInfo(IEnumerable<HalvexStruct.PlayerInfo> herolist) =>
        LinksOf(ChcekCount(herolist));

    public Dictionary<int, PlayerTeamLinkInfo> getClimbTeamLinkInfo(IEnumerable<PlayerClimbTowerHeroInfo> herolist) =>
        LinksOf(ChcekClimbCount(herolist));

    Dictionary<int, PlayerTeamLinkInfo> LinksOf(List<Member> team)
    {
        Dictionary<int, PlayerTeamLinkInfo> links = [];

        // Twice, so that a loner also sees the links of those who stand behind him.
        foreach (var member in team.Concat(team))
            UpdateTeamInfo(member.Id, team, links);
        return links;
    }

    void UpdateTeamInfo(int heroid, List<Member> team, Dictionary<int, PlayerTeamLinkInfo> links)
    {
        var row = tables.getHeroLinkInfo(heroid);
        if (row.soulteamlinktype == 1)
        {
            if (chosenLinkOf(heroid) >= 1)
                AddlinkCount(links, heroid, linkon: 1);
        }
        else if (row.id != 0 && row.teamlinktype == Loners)
        {
            var unlinked = team.Count - links.Values.Count(link => link.heroid == heroid || link.linkon >= 1);
            if (unlinked >= 2)
                AddlinkCount(links, heroid, linkon: 1, unlinked);
            else
                AddlinkCount(links, heroid, linkon: 0);
        }
        else if (row.id != 0 && Holds(row, team))
        {
            AddlinkCount(links, heroid, linkon: 1, row.teamlinktype == Commoners ? team.Count(member => member.Row.quality is 2 or 3) : 0);
        }
    }

    static void AddlinkCount(Dictionary<int, PlayerTeamLinkInfo> links, int heroid, int linkon, int linkcount = 0) =>
        links[heroid] = new() { heroid = heroid, linkon = linkon, linkvalue = linkcount };

    static bool Holds(HeroLinkInfo link, List<Member> team)
    {
        int OfFaction(int group) => team.Count(member => member.Row.group == group);
        int OfRole(int protype) => team.Count(member => member.Role == protype);
        var factions = team.DistinctBy(member => member.Row.group).Count();

        return link.teamlinktype switch
        {
            0 or 11 or Commoners => GetLinkids(link.teamlinklist).All(id => team.Exists(member => member.Id == id)),
            1 => OfRole(Support) >= 3,
            2 => OfFaction(Wu) >= 3,
            3 => OfRole(Defence) >= 3,
            4 => OfFaction(Wu) >= 2 && OfFaction(Shu) >= 2,
            5 or 8 => factions >= 3,
            6 => OfRole(Assault) >= 3,
            7 => OfFaction(Shu) >= 3,
            9 => team.Count(member => member.Row.female != 0) >= 3,
            12 => OfFaction(Wei) >= 3,
            13 => factions >= 4,
            14 => OfFaction(Qun) >= 3,
            15 => team.Count(member => member.Row.female == 0) >= 3,
            16 => team.DistinctBy(member => member.Role).Count() >= 3,
            _ => false,
        };
    }

    static IEnumerable<int> GetLinkids(string? text) =>
        (text ?? "").Split(',').Select(piece => int.TryParse(piece, out var id) ? id : 0).Where(id => id > 0);

    List<Member> ChcekCount(IEnumerable<HalvexStruct.PlayerInfo> herolist) => [.. herolist.Select(hero => MemberOf(hero.InfoId, hero.ProfessionID))];

    List<Member> ChcekClimbCount(IEnumerable<PlayerClimbTowerHeroInfo> herolist) => [.. herolist.Select(hero => MemberOf(hero.heroid, hero.heropro))];

    Member MemberOf(int heroid, int profession) => new(heroid, tables.getPlayerBaseInfo(heroid), tables.getProfessionInfo(profession).protype);

    sealed record Member(int Id, PlayerBaseInfo Row, int Role);
}
