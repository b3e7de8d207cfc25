namespace Halvex;

/// <summary>The skins and portraits that were won before their hero. He finds them when he joins.</summary>
public class WaitingLooks
{
    const string Key = "playerwaitinglooks";

    public List<WonLook> list = [];

    public static void Keep(WonLook look)
    {
        var waiting = Load();
        waiting.list = [.. waiting.list.Union([look])];
        World.Preferences.SetDocument(Key, waiting);
    }

    public static HalvexStruct.PlayerInfo HandTo(HalvexStruct.PlayerInfo hero)
    {
        var waiting = Load();
        var his = waiting.list.FindAll(look => look.heroid == hero.InfoId);
        if (waiting.list.RemoveAll(his.Contains) > 0)
            World.Preferences.SetDocument(Key, waiting);
        return his.Aggregate(hero, (owner, look) => look.AddedTo(owner));
    }

    static WaitingLooks Load() => World.Preferences.GetDocument<WaitingLooks>(Key) ?? new();
}

/// <summary>A skin or a portrait, and whose it is.</summary>
public struct WonLook
{
    public int heroid, id;
    public bool skin;

    /// <summary>Only the leader has a wardrobe to choose from. The others put on what arrives, and its portrait when they have it.</summary>
    public readonly HalvexStruct.PlayerInfo AddedTo(HalvexStruct.PlayerInfo hero)
    {
        hero = skin ? hero with { skins = [.. hero.skins.Union([id])] } : hero with { icons = [.. hero.icons.Union([id])] };
        if (hero.InfoId == Collections.LeaderHeroId)
            return hero;
        if (skin)
            hero.useskin = id;
        return hero.icons.Contains(hero.useskin + 1) ? hero with { useicon = hero.useskin + 1 } : hero;
    }
}
