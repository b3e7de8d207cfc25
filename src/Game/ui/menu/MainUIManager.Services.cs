namespace Halvex;

// What all features ask of the menu: to grant rewards, and to reckon with experience.
public partial class MainUIManager
{
    /// <summary>The level curves: the leader's, that of equipment, of heroes and of links.</summary>
    public enum ExpType { Lead, Broken, Hero, Link }

    // Empty while the features are initialised: until then every level reads 0.
    LevelCurves curves = new([]);

    static RewardRoad Rewards => new(Game.gamedata, Game.playermanager, Game.Items);

    static ExperienceItems Experience => new(id => Game.gamedata.getItemInfo(id).value, Game.Items.GetPlayerItemCount);

    public void EXPInit() => curves = new(Game.gamedata.getExpBaseInfoList());

    /// <summary>Grants rewards of any kind. Showing them is up to the caller.</summary>
    public void AddAitem(IEnumerable<PlayerItemInfo> additemlist) => Rewards.Grant(additemlist);

    public void AddAitem(int itemid, int count) => Rewards.Grant(itemid, count);

    /// <summary>Grants rewards, and shows them in the popup, summed by item.</summary>
    public void Present(List<PlayerItemInfo> rewards)
    {
        AddAitem(rewards);
        Game.alertManager.ShowAitemListDesc(Game.gamedata.PlayerItemListChange(rewards));
    }

    public int GetLevel(long exp, ExpType type) => curves.LevelOf(exp, type);
    public int GetLevelID(int level) => curves.IdOf(level);
    public ExpBaseInfo RowOfLevel(int level) => Game.gamedata.getExpBaseInfo(GetLevelID(level));

    public List<PlayerItemInfo> GetHeroExpItems(int needexp) => Experience.ToFeedHero(needexp);
    public List<PlayerItemInfo> GetEquipExpItems(int needexp) => Experience.ToFeedEquipment(needexp);
    public List<PlayerItemInfo> GetMapHeroExpItems(int needexp) => Experience.AsHeroItems(needexp);
    public List<PlayerItemInfo> GetEquipDecomposeItems(int needexp) => Experience.AsEquipmentItems(needexp);
    public int GetItemExp(IEnumerable<PlayerItemInfo> items) => Experience.Total(items);
}
