namespace Halvex;

// What all features ask of the menu: to grant rewards, and to reckon with experience.
public partial class MainUIManager
{
    /// <summary>The level curves: the leader's, that of equipment, of heroes and of links.</summary>
    public enum ExpType { Lead, Broken, Hero, Link }

    // Empty while the features are initialised: until then every level reads 0.
    List<ExpBaseInfo> listexp = [];

    static RewardRoad Rewards => new(Game.gamedata, Game.playermanager, Game.Items);

    static ExperienceItems Experience => new(id => Game.gamedata.getItemInfo(id).value, Game.Items.GetPlayerItemCount);

    public void EXPInit() => listexp = Game.gamedata.getExpBaseInfoList();

    /// <summary>Grants rewards of any kind. Showing them is up to the caller.</summary>
    public void AddAitem(IEnumerable<PlayerItemInfo> additemlist) => Rewards.Grant(additemlist);

    public void AddAitem(int itemid, int count) => Rewards.Grant(itemid, count);

    /// <summary>Grants rewards, and shows them in the popup, summed by item.</summary>
    public void Present(List<PlayerItemInfo> rewards)
    {
        AddAitem(rewards);
        Game.alertManager.ShowAitemListDesc(Game.gamedata.PlayerItemListChange(rewards));
    }

    /// <summary>A hero moves up on reaching a level's total; all others on passing it.</summary>
    public int GetLevel(long exp, ExpType type) => listexp.FirstOrDefault(row => type switch
    {
        ExpType.Lead => exp <= row.leadtotal,
        ExpType.Broken => exp <= row.brokentotal,
        ExpType.Hero => exp < row.playertotal,
        ExpType.Link => exp <= row.linkexptotal,
        _ => false,
    }, listexp.LastOrDefault()).level;

    public int GetLevelID(int level) => listexp.FirstOrDefault(row => row.level == level, new() { id = 1 }).id;

    public List<PlayerItemInfo> GetHeroExpItems(int needexp) => Experience.ToFeedHero(needexp);
    public List<PlayerItemInfo> GetEquipExpItems(int needexp) => Experience.ToFeedEquipment(needexp);
    public List<PlayerItemInfo> GetMapHeroExpItems(int needexp) => Experience.AsHeroItems(needexp);
    public List<PlayerItemInfo> GetEquipDecomposeItems(int needexp) => Experience.AsEquipmentItems(needexp);
    public int GetItemExp(IEnumerable<PlayerItemInfo> items) => Experience.Total(items);
}
