using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>Who stands in which of the six slots. A hero keeps his slot for as long as he is placed.</summary>
public sealed class TowerTeam
{
    public const int Slots = 6;

    readonly OrderedDictionary<int, int> slotOf = [];

    /// <summary>Takes those of the places that are sound: one hero to a slot, and one slot to a hero.</summary>
    public TowerTeam(IEnumerable<PlayerHeroIndexInfo> places)
    {
        foreach (var place in places.Where(place => place.idx is >= 0 and < Slots && !slotOf.ContainsValue(place.idx)))
            slotOf.TryAdd(place.herouuid, place.idx);
    }

    public int Count => slotOf.Count;

    public PlayerHeroIndexInfo[] Places => [.. slotOf.Select(place => new PlayerHeroIndexInfo { herouuid = place.Key, idx = place.Value })];

    public int? SlotOf(int uuid) => slotOf.TryGetValue(uuid, out var slot) ? slot : null;

    /// <summary>Into the lowest free slot. False when he is placed already, or the team is full.</summary>
    public bool AddPlayerInfo(int uuid) => Count < Slots && slotOf.TryAdd(uuid, Enumerable.Range(0, Slots).Except(slotOf.Values).First());

    public void RemovePlayerInfo(int uuid) => slotOf.Remove(uuid);

    /// <summary>Their records in the order of the slots, which each names as <c>teamidx</c>.</summary>
    public List<Hero> HeroesIn(HalvexPlayerManager roster) =>
        [.. slotOf.OrderBy(place => place.Value).Select(place => roster.GetPlayerInfo(place.Key) with { teamidx = place.Value })];
}
