namespace Halvex;

/// <summary>Counts experience out in items, like change in coins. Each family has five items, the largest first.</summary>
public class ExperienceItems(Func<int, int> valueOf, Func<int, int> stockOf)
{
    static readonly int[] ForHeroes = [30001, 30002, 30003, 30004, 30005], ForEquipment = [30011, 30012, 30013, 30014, 30015];

    /// <summary>From the stock, rounded up with the smallest item that is left. What that is worth beyond the need is due back, as lesser ones.</summary>
    public List<PlayerItemInfo> ToFeedHero(int need) => Feed(need, ForHeroes).FindAll(pick => pick.itemcount != 0);

    /// <summary>The same. Held items that aren't needed may be listed with 0.</summary>
    public List<PlayerItemInfo> ToFeedEquipment(int need) => Feed(need, ForEquipment);

    public List<PlayerItemInfo> AsHeroItems(int experience) => Change(experience, ForHeroes);

    public List<PlayerItemInfo> AsEquipmentItems(int experience) => Change(experience, ForEquipment);

    public int Total(IEnumerable<PlayerItemInfo> items) => int.CreateSaturating(items.Sum(item => (long)item.itemcount * valueOf(item.itemid)));

    List<PlayerItemInfo> Feed(int need, int[] family)
    {
        OrderedDictionary<int, int> picks = [];
        int Left(int id) => stockOf(id) - picks.GetValueOrDefault(id);

        foreach (var id in family.Where(id => need > 0 && stockOf(id) > 0))
        {
            picks[id] = Math.Min(Fitting(need, id), stockOf(id));
            need -= picks[id] * valueOf(id);
        }
        if (need > 0 && family.LastOrDefault(id => Left(id) > 0) is not 0 and var last && valueOf(last) != 0)
            picks[last] = picks.GetValueOrDefault(last) + Math.Min(Fitting(need, last) + 1, Left(last));

        return [.. picks.Select(pick => new PlayerItemInfo(pick.Key, pick.Value))];
    }

    List<PlayerItemInfo> Change(int experience, int[] family)
    {
        List<PlayerItemInfo> items = [];
        foreach (var id in family)
        {
            if (Fitting(experience, id) is > 0 and var count)
            {
                items.Add(new(id, count));
                experience -= count * valueOf(id);
            }
        }
        return items;
    }

    int Fitting(int experience, int id) => valueOf(id) == 0 ? 0 : experience / valueOf(id);
}
