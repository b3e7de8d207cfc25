namespace Halvex;

/// <summary>What the player has collected besides heroes and items.</summary>
public sealed class Collections(Holdings holdings)
{
    /// <summary>The hero of the archery battle, whom every player owns.</summary>
    public const int LeaderHeroId = 149;

    public readonly EquipStore Equipment = new(holdings);
    public readonly SublimationStore Sublimation = new();
    public readonly TowerEquipStore TowerEquipment = new(holdings.gamedata);
    public readonly AlbumStore Album = new(holdings.gamedata);
    public readonly RecordStore Records = new(holdings.gamedata);
    public readonly ResearchStore Research = new(holdings.gamedata);
    public readonly TalentStore Talents = new(holdings.gamedata);

    public void Init()
    {
        Equipment.InitEquipList();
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
        var (roster, own) = (holdings.playermanager, holdings.gamedata.getPlayerBaseInfo(LeaderHeroId).skin);
        roster.AddPlayerInfo(LeaderHeroId);
        var leader = roster.getPlayerInfoForHeroID(LeaderHeroId);
        if (!leader.skins.Contains(own))
            roster.UpdatePlayerInfo(leader with { skins = [own, .. leader.skins], useskin = leader.useskin != 0 ? leader.useskin : own });
    }
}
