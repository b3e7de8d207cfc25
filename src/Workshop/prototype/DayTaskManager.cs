namespace Halvex.Workshop;

/// <summary>The catalogue of goods, and the list of those to sell today.</summary>
public sealed class DayTaskManager
{
    public const int TaskCount = 5;

    const int TaskItemCount = 3;

    /// <summary>How many to sell, by the good's selltype.</summary>
    static readonly int[] needcount = [20, 17, 14, 11, 8, 5, 2];

    public record struct TaskItem(int id, int sellcount, int needcount);

    public readonly Dictionary<int, GameStructs.Item> listitem = [];
    public readonly OrderedDictionary<int, TaskItem> listtaskitem = [];

    /// <summary>The day of the list. Nothing sets it, so every <see cref="Init"/> begins a new day.</summary>
    public long time;

    /// <summary>Lists completed today.</summary>
    public long count;

    readonly List<int> listkeys = [];

    public static string ShippedCatalogue => File.ReadAllText(WorkshopFiles.Shipped("item.txt"));

    /// <summary>The fields of each row, the header too.</summary>
    public static IEnumerable<string[]> Rows(string catalogue) =>
        catalogue.Split('\r', '\n').Where(row => !string.IsNullOrWhiteSpace(row)).Select(row => row.Split(';'));

    /// <exception cref="FormatException">A row is too short, has no number where one belongs, or repeats an id.</exception>
    public void LoadCSV(string catalogue)
    {
        foreach (var fields in Rows(catalogue).Skip(1))
        {
            if (fields is not [var id, var price, var name, var map, var frame, var selltype, var genius, var reward, var sellcount, var desc, ..])
                throw new FormatException($"\"{string.Join(';', fields)}\" has fewer than ten fields.");
            var item = new GameStructs.Item { id = int.Parse(id), price = int.Parse(price), name = name, genius = genius, desc = desc };
            (item.map, item.frame, item.selltype) = (int.Parse(map), int.Parse(frame), int.Parse(selltype));
            (item.reward, item.sellcount) = (int.Parse(reward), int.Parse(sellcount));
            if (!listitem.TryAdd(item.id, item))
                throw new FormatException($"The catalogue has the item {item.id} twice.");
        }
    }

    public void Init()
    {
        if (Util.GetTimeToday() == time)
            return;
        count = 0;
        GetRankList();
    }

    public void GetRankList()
    {
        listtaskitem.Clear();
        listkeys.AddRange(1, 2, 3);
        for (var i = 0; i < TaskItemCount; i++)
        {
            var item = listitem[GetItem()];
            listkeys.Remove(item.id);
            listtaskitem[item.id] = new(item.id, 0, needcount[item.selltype - 1]);
            Log.Info($"lasttime  {item.name} 0/{listtaskitem[item.id].needcount}");
        }
    }

    /// <summary>Whom a draw falls to. A bound that two items share is the first one's.</summary>
    public int ItemAt(IEnumerable<int> ids, int draw)
    {
        var upTo = 0;
        return ids.FirstOrDefault(id => draw <= (upTo += listitem[id].reward));
    }

    public void AddItemCount(int id)
    {
        if (listtaskitem.TryGetValue(id, out var task))
            listtaskitem[id] = task with { sellcount = task.sellcount + 1 };
    }

    /// <summary>Whether all of the list is sold. That earns nothing.</summary>
    public bool GetReward() => listtaskitem.Values.All(task => task.sellcount >= task.needcount);

    public void AddReward()
    {
        if (++count < TaskCount)
            GetRankList();
    }

    int GetItem() => listitem.Count == 0 ? 0 : ItemAt(listkeys, Chance.Rules.Range(0, listkeys.Sum(id => listitem[id].reward)));
}
