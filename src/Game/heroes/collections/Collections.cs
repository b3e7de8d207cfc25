namespace Halvex;

/// <summary>What the player has collected besides heroes and items.</summary>
public sealed class Collections(HalvexManager game)
{
    /// <summary>The hero of the archery battle, whom every player owns.</summary>
    public const int LeaderHeroId = 149;

    public readonly EquipStore Equipment = new(game);
    public readonly SublimationStore Sublimation = new(World.Preferences);
    public readonly TowerEquipStore TowerEquipment = new(game.gamedata, World.Preferences);
    public readonly AlbumStore Album = new(game.gamedata, World.Preferences);
    public readonly RecordStore Records = new(game.gamedata, World.Preferences);
    public readonly ResearchStore Research = new(game.gamedata, World.Preferences);
    public readonly TalentStore Talents = new(game.gamedata, World.Preferences);

    public void Init()
    {
        Equipment.InitEquipList();
        Equipment.ChangeEquip();
        game.Menu.activityManager.AddScan(Equipment.EquipAcitivtyUpdate);
        game.playermanager.AddPlayerInfo(LeaderHeroId);
        Sublimation.Load();
        TowerEquipment.Load();
        Album.Load();
        Records.Load();
        Research.LoadPlayerArrowInfo();
        Talents.LoadPlayerArrowCardInfo();
    }
}
