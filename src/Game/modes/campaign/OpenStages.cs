namespace Halvex;

/// <summary>Which stages are open, and up to which difficulty. What is open stays open.</summary>
public class OpenStages(HalvexData tables)
{
    /// <summary>What is "open" after a win at the last difficulty.</summary>
    public const int AllWon = 5;

    const string Key = "hardlist";

    readonly OrderedDictionary<int, GameHard> HardList = [];

    public IEnumerable<GameHard> All => HardList.Values;

    public bool IsOpen(int stage) => HardList.ContainsKey(stage);

    /// <summary>All zero for a locked stage.</summary>
    public GameHard this[int stage] => HardList.GetValueOrDefault(stage);

    /// <summary>Whatever is saved, stage 1 and the first stage of each chosen chapter are open.</summary>
    public void GetDifficulty(IEnumerable<Chapter> chosen)
    {
        HardList.Clear();
        foreach (var stage in World.Preferences.GetDocument<GameHardList>(Key)?.list ?? [])
            HardList[stage.gameid] = stage with { hardtype = Math.Clamp(stage.hardtype, 0, AllWon) };
        foreach (var first in chosen.Select(chapter => chapter.First).Prepend(1))
            HardList.TryAdd(first, new() { gameid = first });
        SaveDifficulty();
    }

    public void Open(int stage, int difficulty)
    {
        HardList[stage] = this[stage] with { gameid = stage, hardtype = Math.Clamp(difficulty, this[stage].hardtype, AllWon) };
        SaveDifficulty();
    }

    /// <summary>What a win opens: the chapter's next stage up to the same difficulty, and the next difficulty of this one.</summary>
    public static Bout[] OpenedBy(Bout won) => won.Stage == Chapter.Of(won.Stage).Last
        ? [won with { Difficulty = won.Difficulty + 1 }]
        : [won with { Stage = won.Stage + 1 }, won with { Difficulty = won.Difficulty + 1 }];

    /// <summary>The first of the chapter's open stages that is least advanced; 0 when nothing is left to win.</summary>
    public int NextToWin(Chapter chapter) =>
        chapter.Stages.Where(stage => IsOpen(stage) && this[stage].hardtype < AllWon).OrderBy(stage => this[stage].hardtype).FirstOrDefault();

    /// <summary>The stages that drop a hero's fragments: first those on which the player has got furthest, last those that are locked.</summary>
    public IEnumerable<int> ThatDrop(int hero, RollInfoManager pools) => Chapter.All.SelectMany(chapter => chapter.Stages)
        .Where(stage => new Bout(stage, 0).HeroesIn(pools).Contains(hero)).OrderByDescending(stage => (IsOpen(stage), this[stage].hardtype));

    /// <summary>
    /// How far the player has got at that place of his chapters, where he has won there. A win opens the next place, or else the next difficulty.
    /// The first place needs none.
    /// </summary>
    public GameHard BestWonAt(int place) => Chapter.All
        .Select(chapter => chapter.First + place - 1)
        .Where(stage => place == Chapter.Length ? this[stage].hardtype > 0 : IsOpen(stage + 1) || (place == 1 && IsOpen(stage)))
        .Select(stage => this[stage])
        .OrderByDescending(stage => stage.hardtype).FirstOrDefault();

    /// <summary>On how many stages that difficulty is open.</summary>
    public int CountAt(int difficulty) => All.Count(stage => stage.hardtype >= difficulty && tables.getMapBaseinfo(stage.gameid).mapid != 0);

    void SaveDifficulty() => World.Preferences.SetDocument(Key, new GameHardList { list = [.. All] });
}

public static partial class HalvexStruct
{
    /// <summary>An open stage.</summary>
    public struct GameHard
    {
        public int gameid;
        public int hardtype;    // the highest difficulty that is open, from 0
        public int rolltype;
    }

    public class GameHardList
    {
        public GameHard[] list = [];
    }
}
