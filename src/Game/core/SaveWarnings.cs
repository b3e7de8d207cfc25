namespace Halvex;

/// <summary>Tells the player what has gone wrong with the saved game: each thing once, when the popup is free.</summary>
public class SaveWarnings : Component
{
    const int MostNamed = 4;

    // What the player calls it, and the keys that hold it.
    static readonly (string Name, string Keys)[] Contents =
    [
        ("武将", "playerlist"),
        ("背包", "itemlist"),
        ("装备", "playerequiplist"),
        ("神兵", "playerclimbtowerequip"),
        ("银币", "Silver"),
        ("金币", "Gold"),
        ("美玉", "Diamond"),
        ("体力", "Power PowerTime"),
        ("主公等级", "Exp Level"),
        ("研习", "playerarrowlist"),
        ("天赋", "playerarrowcardlist"),
        ("画卷", "playerpicturescrolllist"),
        ("名将录", "playerrecordlist"),
        ("关卡", "hardlist"),
        ("黄天之塔", "playerclimbtower"),
        ("深渊", "playerAbyssInfo playerAbyssRewardInfo"),
        ("天下", "playercityList playercommanderinfo playercityrewardList playerteamlistinfo playerreportList playerWorldList"),
        ("龙舟", "playerlongboatlist"),
        ("竞拍", "playerBidInfo bidoffer"),
        ("阵营", "groupselectlist"),
        ("任务", "playerTaskInfo"),
        ("签到", "playerSignInfo"),
        ("活动", "playerlimitlist playerlimittotallist"),
        ("战令", "playersongreward"),
        ("商城", "shopinfo playeradtotallist"),
        ("招贤", "playerwishlist"),
        ("兑换", "playerexchangeInfo"),
        ("聚宝盆", "playerlimitreward"),
    ];

    // These outlast a reload of the scene, as the preferences do.
    static (Preferences? Of, bool File, int Keys, bool Failure) told;

    static HalvexManager Game => HalvexManager.instance;

    protected override void OnFrame()
    {
        var saves = World.Preferences;
        if (told.Of != saves)
            told = (saves, false, 0, false);
        told.Failure &= saves.SaveFailure != null;

        if (!Game.IsReady || Game.alertManager.sceneObject.active || News(saves) is not { } news)
            return;
        Game.alertManager.ShowContent(news);
        Game.alertManager.HoldClock();
    }

    static string? News(Preferences saves)
    {
        if (!told.File && saves.UnreadableFile is { } kept)
        {
            told.File = true;
            return $"存档无法读取，{(saves.FellBack ? "已退回上次启动时的进度" : "只好从头开始")}。\n旧存档没有删除，留作\n{Path.GetFileName(kept)}";
        }
        if (told.Keys < saves.SetAside.Count)
        {
            var names = saves.SetAside.Skip(told.Keys).Select(NameOf).Distinct().ToList();
            told.Keys = saves.SetAside.Count;
            var list = string.Join("、", names.Take(MostNamed)) + (names.Count > MostNamed ? $"等 {names.Count} 处" : "");
            return $"存档里这些内容无法读取，只好重置：\n<color=red>{list}</color>\n其余进度都在，原文也另存在存档里。";
        }
        if (!told.Failure && saves.SaveFailure != null)
        {
            told.Failure = true;
            return "存档写不进去，磁盘可能已满。\n腾出空间后会自动续存；\n在那之前退出，新的进度就丢了。";
        }
        return null;
    }

    static string NameOf(string key) => Array.Find(Contents, it => it.Keys.Split(' ').Contains(key)).Name ?? "其他记录";
}
