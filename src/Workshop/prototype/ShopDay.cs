namespace Halvex.Workshop;

/// <summary>The shop's scene: it lets the customers in, and shows the day's list and the ranks for time away.</summary>
public class ShopDay : Component
{
    const float SecondsBetweenCustomers = 1.3f;

    // Bound by name from the document in assets/scenes.
    public PlayerMove[] customers;
    public SceneObject[] btns, sales;
    public Image[] goods;
    public Text[] names, progress;
    public Text lists, ranks;
    public Stock stock;

    SceneObject? parcel;

    static DayTaskManager Day => GameManager.instance.daytask;

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        sales.OnClick(Sell);
        var earned = new TaskManager(GameManager.instance.gamedata, World.Device.Time).CheckTimeAway();
        ranks.text = "离线评级：" + (earned.Length == 0 ? "无" : string.Join("、", earned));
        foreach (var (index, customer) in customers.Index())
            customer.After(index * SecondsBetweenCustomers, customer.GotoStart);
        Refresh();
    }

    // A walker who is lower on the screen is nearer.
    protected override void OnFrame() => customers[0].sceneObject.parent!.SortChildren(static (a, b) => b.position.Y.CompareTo(a.position.Y));

    void OnButtonClick(SceneObject button)
    {
        var first = customers[0];
        switch (button.name)
        {
            case "next_btn": Day.AddReward(); break;
            case "day_btn": Day.Init(); break;
            case "GotoStart": first.GotoStart(); break;
            case "PlayerMoveStep": first.PlayerMoveStep(); break;
            case "PlayerMoveTest": first.PlayerMoveTest(); break;
            case "CreatImage": HandParcel(first); break;
        }
        Refresh();
    }

    void Sell(SceneObject button)
    {
        Day.AddItemCount(Day.listtaskitem.GetAt(Array.IndexOf(sales, button)).Key);
        Refresh();
    }

    void HandParcel(PlayerMove customer)
    {
        parcel?.Destroy();
        parcel = customer.CreatImage(stock.pictures[0]);
        (parcel.anchor, parcel.scale) = (new(0.5f, 0.25f), new(0.5f));
    }

    void Refresh()
    {
        lists.text = $"今日清单 {Math.Min(Day.count, DayTaskManager.TaskCount)}/{DayTaskManager.TaskCount}" + (Day.GetReward() ? "　已售齐" : "");
        foreach (var (index, task) in Day.listtaskitem.Values.Index())
        {
            var item = Day.listitem[task.id];
            goods[index].sprite = stock.pictures[task.id - 1];
            names[index].text = $"{item.name}　{LangueConfig.SellTypeString[item.selltype - 1]}";
            progress[index].text = $"{task.sellcount}/{task.needcount}";
        }
    }
}
