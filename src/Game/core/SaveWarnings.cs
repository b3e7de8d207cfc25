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
        ("体力", "Power PowerTime paidpower"),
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
        ("战令", "playersongreward playersongrewards"),
        ("商城", "shopinfo playeradtotallist"),
        ("招贤", "playerwishlist"),
        ("兑换", "playerexchangeInfo"),
        ("聚宝盆", "playerlimitreward"),
    ];

    // These outlast a reload of the scene, as the preferences do.
    static (Preferences? Of, bool File, int Keys, bool Failure) told;

    string? news;
    bool isRead;    // unless another message has taken its place

    static HalvexManager Game => HalvexManager.instance;

    protected override void OnFrame()
    {
        var saves = World.Preferences;
        if (told.Of != saves)
            told = (saves, false, 0, false);
        told.Failure &= saves.SaveFailure != null;

        var alert = Game.alertManager;
        if (alert.sceneObject.active)
            isRead &= alert.tip.sceneObject.visible && alert.tip.text == news;
        else if (Game.IsReady && (news = (isRead ? null : news) ?? News(saves)) != null)
        {
            isRead = true;
            alert.ShowContent(news);
            alert.HoldClock();
            if (saves.SaveFailure != null)
                alert.Linger();     // it may break into a fight, and is told only once
        }
    }

    static string? News(Preferences saves)
    {
        if (!told.File && (saves.UnreadableFile != null || saves.FellBack))
        {
            told.File = true;
            return saves.UnreadableFile is { } kept
                ? $"存档{(saves.IsLegible ? "有损，还能读的都留着，\n其余" : "无法读取，")}{(saves.FellBack ? $"已退回{LastGood(saves)}的进度" : "只好从头开始")}。\n旧存档没有删除，留作\n{Path.GetFileName(kept)}"
                : $"存档不见了，好在留有副本：\n这就接着{LastGood(saves)}的进度。\n想从头开始，就退出游戏，清空存档文件夹。";
        }
        if (told.Keys < saves.SetAside.Count)
        {
            var news = saves.SetAside.Skip(told.Keys).ToLookup(saves.TakenBack.Contains);
            told.Keys = saves.SetAside.Count;
            string[] lines =
            [
                "存档里有些内容无法读取。",
                news[true].Any() ? $"已取回{LastGood(saves)}的样子：\n{Names(news[true])}" : "",
                news[false].Any() ? $"只好重置：\n{Names(news[false])}" : "",
                "其余进度都在，原文也另存在存档里。",
            ];
            return string.Join('\n', lines.Where(line => line != ""));
        }
        if (saves.TakeForeign() is { } foreign)
            return $"存档文件夹里同步来了另一份进度。\n这里照旧接着玩，那一份留作\n{Path.GetFileName(foreign)}\n想改玩那一份，就退出游戏，\n把它和 progress.json 互换名字。";
        if (!told.Failure && saves.SaveFailure != null)
        {
            told.Failure = true;
            return "存档写不进去，磁盘可能已满。\n腾出空间后会自动续存；\n在那之前退出，新的进度就丢了。";
        }
        return null;
    }

    static string LastGood(Preferences saves) => $" {saves.LastGoodDate:M 月 d 日}启动时";

    static string Names(IEnumerable<string> keys)
    {
        var names = keys.Select(NameOf).Distinct().ToList();
        return $"<color=red>{string.Join("、", names.Take(MostNamed))}{(names.Count > MostNamed ? $"等 {names.Count} 处" : "")}</color>";
    }

    static string NameOf(string key) => Array.Find(Contents, it => it.Keys.Split(' ').Contains(key)).Name ?? "其他记录";
}
