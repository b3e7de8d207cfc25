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
        game.Menu.activityManager.AddScan(Equipment.EquipAcitivtyUpdate);
        WelcomeLeader();
        Sublimation.LoadComposeInfo();
        TowerEquipment.LoadPlayerPlayerEquipInfo();
        Album.LoadPictureScrollList();
        Records.LoadRecordList();
        Research.LoadPlayerArrowInfo();
        Talents.LoadPlayerArrowCardInfo();
    }

    // He begins in the clothes that he wears in the city, and is handed them only once.
    void WelcomeLeader()
    {
        var (roster, own) = (game.playermanager, game.gamedata.getPlayerBaseInfo(LeaderHeroId).skin);
        roster.AddPlayerInfo(LeaderHeroId);
        var leader = roster.getPlayerInfoForHeroID(LeaderHeroId);
        if (!leader.skins.Contains(own))
            roster.UpdatePlayerInfo(leader with { skins = [own, .. leader.skins], useskin = leader.useskin != 0 ? leader.useskin : own });
    }
}
