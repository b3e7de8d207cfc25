namespace Halvex;

/// <summary>Which stages of the campaign are open, and up to which difficulty.</summary>
public class HalvexGameProgess
{
    const string Key = "hardlist";

    readonly OrderedDictionary<int, GameHard> HardList = [];

    public void Init()
    {
        foreach (var stage in World.Preferences.GetDocument<GameHardList>(Key)?.list ?? [])
            HardList[stage.gameid] = stage;
        if (HardList.Count == 0)
            HardList[1] = new() { gameid = 1 };
    }

    /// <summary>Opens a stage up to a difficulty. What is open stays open.</summary>
    public void UpdateDifficulty(int gameid, int index)
    {
        var stage = HardList.GetValueOrDefault(gameid);
        HardList[gameid] = stage with { gameid = gameid, hardtype = Math.Max(stage.hardtype, index) };
        World.Preferences.SetDocument(Key, new GameHardList { list = [.. HardList.Values] });
    }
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
