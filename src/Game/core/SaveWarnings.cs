namespace Halvex;

/// <summary>Tells the player what has gone wrong with the saved game: each thing once, when the popup is free.</summary>
public class SaveWarnings : Component
{
    const int MostNamed = 4;

    // What a player would miss first. Any other key is named as it stands in the file.
    static readonly Dictionary<string, string> Names = new()
    {
        ["playerlist"] = "武将",
        ["itemlist"] = "背包",
        ["Silver"] = "银币",
        ["Gold"] = "金币",
        ["Diamond"] = "美玉",
        ["Exp"] = "经验",
        ["hardlist"] = "关卡",
    };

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
            var names = saves.SetAside.Skip(told.Keys).Select(key => Names.GetValueOrDefault(key, key)).Distinct().ToList();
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
}
