namespace Halvex;

/// <summary>A line-up as its team links count it, and the links found so far.</summary>
sealed class LineUp(List<(int Id, PlayerBaseInfo Row, int Role)> heroes)
{
    public readonly Dictionary<int, PlayerTeamLinkInfo> playerteamlinklist = [];

    public List<int> heroidlist => [.. heroes.Select(hero => hero.Id)];
    public int herocount => heroes.Count;

    public int shucount => OfFaction(1);
    public int weicount => OfFaction(2);
    public int wucount => OfFaction(3);
    public int quncount => OfFaction(4);
    public int groupcount => heroes.DistinctBy(hero => hero.Row.group).Count();

    // Assault, support and defence.
    public int tujicount => OfRole(2);
    public int fuzhucount => OfRole(3);
    public int fangyucount => OfRole(4);
    public int procount => heroes.DistinctBy(hero => hero.Role).Count();

    public int femalecount => heroes.Count(hero => hero.Row.female != 0);
    public int malecount => herocount - femalecount;

    // The lesser heroes: 良将 and 名将.
    public int liangcount => OfQuality(2);
    public int mingcount => OfQuality(3);

    public void AddlinkCount(int heroid, int linkon, int linkcount = 0) =>
        playerteamlinklist[heroid] = new() { heroid = heroid, linkon = linkon, linkvalue = linkcount };

    int OfFaction(int group) => heroes.Count(hero => hero.Row.group == group);

    int OfRole(int protype) => heroes.Count(hero => hero.Role == protype);

    int OfQuality(int quality) => heroes.Count(hero => hero.Row.quality == quality);
}
