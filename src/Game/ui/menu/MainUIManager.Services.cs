namespace Halvex;

// What all features ask of the menu: to grant rewards, and to reckon with experience.
public partial class MainUIManager
{
    /// <summary>The level curves: the leader's, that of equipment, of heroes and of links.</summary>
    public enum ExpType { Lead, Broken, Hero, Link }

    static ExperienceItems Experience => Game.Holdings.Experience;

    static LevelCurves Levels => Game.gamedata.Levels;

    /// <summary>The experience may have been gained under another table.</summary>
    public void EXPInit() => Game.Role.FindLevel();

    /// <summary>Grants rewards of any kind. Showing them is up to the caller.</summary>
    public void AddAitem(IEnumerable<PlayerItemInfo> additemlist) => Game.Holdings.Grant(additemlist);

    public void AddAitem(int itemid, int count) => Game.Holdings.Grant(itemid, count);

    /// <summary>Grants rewards, and shows them in the popup, summed by item.</summary>
    public void Present(List<PlayerItemInfo> rewards) => Game.alertManager.ShowAitemListDesc(Game.Holdings.Grant(rewards));

    public int GetLevel(long exp, ExpType type) => Levels.LevelOf(exp, type);
    public ExpBaseInfo RowOfLevel(int level) => Levels.RowOf(level);

    public List<PlayerItemInfo> GetMapHeroExpItems(int needexp) => Experience.AsHeroItems(needexp);
    public int GetItemExp(IEnumerable<PlayerItemInfo> items) => Experience.Total(items);

    // Nothing in the game calls these.

    public int GetLevelID(int level) => Levels.IdOf(level);
    public List<PlayerItemInfo> GetHeroExpItems(int needexp) => Experience.ToFeedHero(needexp);
    public List<PlayerItemInfo> GetEquipExpItems(int needexp) => Experience.ToFeedEquipment(needexp);
    public List<PlayerItemInfo> GetEquipDecomposeItems(int needexp) => Experience.AsEquipmentItems(needexp);
}
