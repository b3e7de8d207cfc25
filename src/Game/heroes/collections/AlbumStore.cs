namespace Halvex;

/// <summary>The album: a scroll for each hero, and what the collected ones add to all of the player's heroes.</summary>
public sealed class AlbumStore(HalvexData tables)
{
    const string Key = "playerpicturescrolllist";

    readonly OrderedDictionary<int, PlayerPictureScrollInfo> playerpicturescrolllist = [];

    public PlayerPictureScrollAddInfo playerPictureScrollAddInfo { get; private set; }

    public IEnumerable<PlayerPictureScrollInfo> Scrolls => playerpicturescrolllist.Values;

    public PlayerPictureScrollInfo getPlayerPictureScrollInfo(int heroid) => playerpicturescrolllist.GetValueOrDefault(heroid);

    /// <summary>The row at which the hero's scroll stands.</summary>
    public PictureScrollBasicInfo StageOf(int heroid) => tables.getPictureScrollBasicInfo(getPlayerPictureScrollInfo(heroid).picidx);

    /// <summary>That row, and all that the scroll has yet to reach.</summary>
    public IEnumerable<PictureScrollBasicInfo> RoadOf(int heroid)
    {
        var row = StageOf(heroid);
        yield return row;
        while (row.next != 0)
            yield return row = tables.getPictureScrollBasicInfo(row.next);
    }

    public void LoadPictureScrollList()
    {
        playerpicturescrolllist.Clear();
        foreach (var scroll in World.Preferences.GetDocument<PlayerPictureScrollList>(Key)?.list ?? [])
            playerpicturescrolllist.TryAdd(scroll.heroid, scroll);
        foreach (var row in tables.getPictureScrollList())
            playerpicturescrolllist.TryAdd(row.heroid, Uncollected(row));
        Save();
    }

    /// <summary>Moves a scroll to the next row of its chain.</summary>
    public void Advance(int heroid)
    {
        var next = StageOf(heroid).next;
        playerpicturescrolllist[heroid] = playerpicturescrolllist[heroid] with { star = tables.getPictureScrollBasicInfo(next).star, picidx = next };
        Save();
    }

    void Save()
    {
        World.Preferences.SetDocument(Key, new PlayerPictureScrollList { list = [.. playerpicturescrolllist.Values] });
        playerPictureScrollAddInfo = SumBonus();
    }

    PlayerPictureScrollInfo Uncollected(PictureScrollList row) =>
        new() { heroid = row.heroid, quality = tables.getPlayerBaseInfo(row.heroid).quality, picidx = row.basicid };

    PlayerPictureScrollAddInfo SumBonus()
    {
        var stages = playerpicturescrolllist.Values.Where(scroll => scroll.star >= 1).Select(scroll => tables.getPictureScrollBasicInfo(scroll.picidx)).ToList();
        return new()
        {
            hp = stages.Sum(stage => Percent.Tenth(stage.hp)),
            atk = stages.Sum(stage => Percent.Tenth(stage.atk)),
            intell = stages.Sum(stage => Percent.Tenth(stage.intell)),
            def = stages.Sum(stage => Percent.Tenth(stage.def)),
            res = stages.Sum(stage => Percent.Tenth(stage.res)),
            damage = stages.Sum(stage => stage.damage),
            remit = stages.Sum(stage => stage.remit),
        };
    }
}

public static partial class HalvexStruct
{
    /// <summary>The saved album.</summary>
    public class PlayerPictureScrollList
    {
        public PlayerPictureScrollInfo[] list = [];
    }

    public struct PlayerPictureScrollInfo
    {
        public int heroid;
        public int star;    // 0 = not collected
        public int quality;
        public int picidx;  // its row of "picturescrollbasic"
    }

    public struct PlayerPictureScrollAddInfo
    {
        public int hp, atk, intell, def, res;
        public int damage, remit;  // percent
    }
}
