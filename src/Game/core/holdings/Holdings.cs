using static Halvex.HalvexTaskManager;

namespace Halvex;

/// <summary>All that the player owns, and the tables that tell what it is worth. Rules work on it; it knows no panel.</summary>
public sealed class Holdings
{
    public readonly HalvexData gamedata = new();
    public readonly HXData hxdata;
    public readonly PlayerItemManager Items;
    public readonly HalvexPlayerManager playermanager;
    public readonly PlayerMoneyManager playerMoneyManager;
    public readonly RollInfoManager Lottery;
    public readonly Collections Collections;
    public readonly TowerProgress Tower;
    public readonly HeroTrainer Heroes;
    public readonly FactionChoice Factions;

    /// <summary>1 = the game offers advertisements, 0 = it keeps them out of sight.</summary>
    public int admode;

    public Holdings()
    {
        HalvexData.Current = gamedata;
        hxdata = new(this);
        Items = new(this);
        playermanager = new(this);
        playerMoneyManager = new(this);
        Lottery = new(this);
        Collections = new(this);
        Tower = new(gamedata);
        Heroes = new(this);
        Factions = new(this);
        gamedata.ChosenLinkOf = heroid => playermanager.getPlayerInfoForHeroID(heroid).selectlinkid;
    }

    /// <summary>The player has done something. Tasks and activities listen, and count it.</summary>
    public event Action<Feat>? Reported;

    public HXDataRole Role => hxdata.hXDataRole;

    public ExperienceItems Experience => new(id => gamedata.getItemInfo(id).value, Items.GetPlayerItemCount);

    public void Report(TaskType task, int count) => Reported?.Invoke(new() { Task = task, Count = count });

    public void Report(ActivityFinishType goal, int count, int quality = 0) => Reported?.Invoke(new() { Goal = goal, Count = count, Quality = quality });

    /// <summary>For goals that are counted anew after each change. Each row of the table may ask for something else.</summary>
    public void Report(ActivityFinishType goal, Func<LimitActivityInfo, int> count) => Reported?.Invoke(new() { Goal = goal, CountFor = count });

    /// <summary>Grants rewards of any kind, and answers what has come. Showing it is up to a panel.</summary>
    public List<PlayerItemInfo> Grant(IEnumerable<PlayerItemInfo> rewards) => new RewardRoad(gamedata, playermanager, Items).Grant(rewards);

    public void Grant(int itemid, int count) => new RewardRoad(gamedata, playermanager, Items).Grant(itemid, count);

    /// <summary>What the player has of a currency or an item.</summary>
    public int BalanceOf(int item) => Price.Currency(item) switch
    {
        ItemConfig.silverid => Role.silver,
        ItemConfig.goldid => Role.gold,
        ItemConfig.jwewlid => Role.diamond,
        ItemConfig.powerid => Role.power,
        _ => Items.GetPlayerItemCount(item),
    };

    public bool Affords(Price price) => BalanceOf(price.Item) >= price.Amount;

    /// <summary>Takes all of it or nothing, without a word. A price of 0 or less takes nothing, and is paid.</summary>
    public bool Take(Price price) => price.Amount <= 0 || Price.Currency(price.Item) switch
    {
        ItemConfig.silverid => Role.ConsumeSliver(price.Amount),
        ItemConfig.goldid => Role.ConsumeGold(price.Amount),
        ItemConfig.jwewlid => Role.ConsumeDiamond(price.Amount),
        ItemConfig.powerid => Role.ConsumePower(price.Amount),
        _ => Items.ConsumeItem(price.Item, price.Amount),
    };

    /// <summary>Takes every one of them, or none: then it answers the first that the player lacks.</summary>
    public RtAlertInfo? Pay(params IEnumerable<Price> prices)
    {
        var sums = Price.Sum(prices);
        if (sums.FindIndex(price => !Affords(price)) is >= 0 and var lacking)
            return sums[lacking].Refusal;
        sums.ForEach(price => Take(price));
        return null;
    }
}

/// <summary>Something that the player did: it counts for tasks of one kind, or for goals of the activities.</summary>
public readonly record struct Feat(TaskType? Task, ActivityFinishType? Goal, int Count, int Quality, Func<LimitActivityInfo, int>? CountFor);
