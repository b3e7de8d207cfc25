namespace Halvex;

/// <summary>The heroes whom the player wants most, by slot. The lottery favours them.</summary>
public class WishList(Holdings holdings)
{
    const string Key = "playerwishlist";
    const int Quality = 4;

    // Saved in the order of first filling, so a restart may move a wish to another slot.
    readonly OrderedDictionary<int, int> herowishlist = [];

    /// <summary>0 for an empty slot.</summary>
    public int this[int slot] => herowishlist.GetValueOrDefault(slot);

    public void LoadRecruitInfo()
    {
        var saved = World.Preferences.GetDocument<WishListInfo>(Key)?.heroid ?? [];
        foreach (var (slot, hero) in saved.Where(hero => holdings.gamedata.getPlayerBaseInfo(hero).id != 0).Index())
            herowishlist[slot] = hero;
        SaveRecruitInfo();
    }

    /// <summary>Those of a faction who can be wished for, and are not yet.</summary>
    public List<int> Candidates(HeroSelectPlayer.GroupType group) =>
        [.. holdings.gamedata.getPlayerBaseInfoList(group, Quality).Select(hero => hero.id).Except(herowishlist.Values)];

    public void Wish(int slot, int heroid)
    {
        herowishlist[slot] = heroid;
        SaveRecruitInfo();
    }

    void SaveRecruitInfo()
    {
        holdings.Lottery.ReloadWishList(herowishlist.Values);
        World.Preferences.SetDocument(Key, new WishListInfo { heroid = [.. herowishlist.Values] });
    }
}

public static partial class HalvexStruct
{
    /// <summary>The saved wishes, "playerwishlist".</summary>
    public class WishListInfo
    {
        public int[] heroid = [];
    }
}
