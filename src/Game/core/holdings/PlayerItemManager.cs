namespace Halvex;

/// <summary>The inventory, and the door through which money and other account values are granted like items.</summary>
public class PlayerItemManager(Holdings holdings)
{
    const string Key = "itemlist";

    // An entry that falls to 0 keeps its place.
    readonly OrderedDictionary<int, PlayerItemInfo> playerItemlist = [];

    public void Init() => LoadItemList();

    void LoadItemList()
    {
        foreach (var entry in World.Preferences.GetDocument<PlayerItemInfoList>(Key)?.list ?? [])
            playerItemlist[entry.itemid] = entry with { itemcount = Math.Max(0, entry.itemcount) };
        playerItemlist.Remove(0);
        SaveItemList();
    }

    public void SaveItemList() => World.Preferences.KeepDocument(Key, () => new PlayerItemInfoList { list = [.. playerItemlist.Values] });

    public PlayerItemInfo GetPlayerItemInfo(int itemid) => playerItemlist.GetValueOrDefault(itemid);

    public int GetPlayerItemCount(int itemid) => GetPlayerItemInfo(itemid).itemcount;

    public List<PlayerItemInfo> GetPlayerItemList() => [.. playerItemlist.Values.Where(entry => entry.itemcount > 0)];

    /// <summary>What the player holds of one use.</summary>
    public List<PlayerItemInfo> ChoiceItemList(AItem.ItemValueType valuetype) =>
        GetPlayerItemList().FindAll(entry => valuetype == AItem.ItemValueType.All || UseOf(entry) == valuetype);

    /// <summary>The lesser materials that can be raised in quality, as their shared templates with the held count set.</summary>
    public List<AItem> ChoiceElevationList()
    {
        List<AItem> materials = [];
        foreach (var entry in GetPlayerItemList())
        {
            if (UseOf(entry) is AItem.ItemValueType.Enchant or AItem.ItemValueType.WeaponBrokenItem
                && holdings.gamedata.getAItemInfo(entry.itemid) is { } template && template.GetItemQuality() <= 3)
            {
                template.SetItemCount(entry.itemcount);
                materials.Add(template);
            }
        }
        return materials;
    }

    public bool CheckPlayerItemInfo(int itemid, int num) => playerItemlist.TryGetValue(itemid, out var held) && held.itemcount >= num;

    /// <summary>Whether the player can pay a list of costs. An empty list can't be paid.</summary>
    public bool CheckPlayerItemList(List<PlayerItemInfo> costs) =>
        costs.Count > 0 && costs.All(cost => cost.itemid == 0 || cost.itemcount == 0 || CheckPlayerItemInfo(cost.itemid, cost.itemcount));

    // The three forms differ on purpose: experience and a tower floor that come in a list wait in the bag to be used.
    public void AddItem(int itemid, int num)
    {
        if (PayToAccount(itemid, num) || PayProgress(itemid, num))
            return;
        Store(itemid, num);
        SaveItemList();
    }

    public void AddItem(List<PlayerItemInfo> items) => AddAll(items, payProgress: false);

    public void AddItem(PlayerItemInfo[] items) => AddAll(items, payProgress: true);

    public bool ConsumeItem(int itemid, int num)
    {
        if (!CheckPlayerItemInfo(itemid, num))
            return false;
        Store(itemid, -num);
        SaveItemList();
        return true;
    }

    /// <summary>Takes all of the amount or nothing.</summary>
    public void UseItem(int itemid, int num)
    {
        if (!ConsumeItem(itemid, num))
            SaveItemList();
    }

    /// <summary>Takes as much as there is; ask <see cref="CheckPlayerItemList"/> first.</summary>
    public void UseItem(List<PlayerItemInfo> costs)
    {
        foreach (var cost in costs)
            SetItemCount(cost.itemid, Math.Max(0, GetPlayerItemCount(cost.itemid) - cost.itemcount));
        SaveItemList();
    }

    /// <summary>Only for an item that has an entry, and without saving.</summary>
    public void SetItemCount(int itemid, int num)
    {
        if (playerItemlist.TryGetValue(itemid, out var held))
            playerItemlist[itemid] = held with { itemcount = num };
    }

    AItem.ItemValueType UseOf(PlayerItemInfo entry) => (AItem.ItemValueType)holdings.gamedata.getItemInfo(entry.itemid).type;

    void AddAll(IEnumerable<PlayerItemInfo> items, bool payProgress)
    {
        foreach (var item in items)
        {
            if (item.itemid == ItemConfig.TowerClock)
                holdings.Tower.RestartIdleTime();
            else if (!PayToAccount(item.itemid, item.itemcount) && !(payProgress && PayProgress(item.itemid, item.itemcount)))
                Store(item.itemid, item.itemcount);
        }
        SaveItemList();
    }

    bool PayToAccount(int itemid, int num)
    {
        switch (itemid)
        {
            case ItemConfig.goldid or ItemConfig.OtherGold: holdings.Role.AddGold(num); return true;
            case ItemConfig.silverid or ItemConfig.OtherSilver: holdings.Role.AddSilver(num); return true;
            case ItemConfig.jwewlid: holdings.Role.AddDiamond(num); return true;
            case ItemConfig.powerid: holdings.Role.AddPower(num); return true;
            case ItemConfig.proveid: holdings.Role.AddVIP(num); return true;
            default: return false;
        }
    }

    bool PayProgress(int itemid, int num)
    {
        switch (itemid)
        {
            case ItemConfig.expid: holdings.Role.AddExp(num); return true;
            case ItemConfig.TowerFloor: holdings.Tower.SetFloor(holdings.gamedata.getItemInfo(itemid).value); return true;
            default: return false;
        }
    }

    void Store(int itemid, long num)
    {
        // An empty grant is no item.
        if (itemid == 0)
            return;
        var held = GetPlayerItemInfo(itemid);
        playerItemlist[itemid] = held with { itemid = itemid, itemcount = int.CreateSaturating(held.itemcount + num) };
    }
}
