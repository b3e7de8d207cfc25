/*
 * Connects combat to the player's holdings. Experience, coins and hero records are written
 * straight into them, and BackingOf gathers from several collections what strengthens one hero.
 * Nothing is cached here, so each call reads the holdings as they stand.
 */
namespace Halvex;

/// <summary>The player of the running game: his account, his roster and his collections.</summary>
sealed class Leader(Holdings holdings, Action<int>? countExp = null, bool keepsHeroes = true) : ILeader
{
    public long Now => Util.GetTimeStampSecond();
    /// <summary>
    /// The end of the double time is itself excluded: in that very second it is over.
    /// </summary>
    public bool HasDoubleExperience => holdings.Role.eXPTime > Now;
    public bool PlaysAutomatically => HalvexGameSettingInfo.auto;

    public void AddExp(int exp)
    {
        holdings.Role.AddExp(exp);
        countExp?.Invoke(exp);
    }

    public void Keep(PlayerInfo hero)
    {
        // Not after an unseen fight: meanwhile he may have trained the hero.
        if (keepsHeroes && hero.UUID != 0)
            holdings.playermanager.UpdatePlayerListInfo(hero);
    }

    public (int Silver, int Gold) Loot(bool paid)
    {
        // Both draws come before the test, so an unpaid fall moves the random sequence on just as
        // a paid one does.
        var (silver, gold) = (holdings.playerMoneyManager.GetSilver(), holdings.playerMoneyManager.GetGold());
        if (!paid)
            return default;
        holdings.Role.AddSilver(silver);
        holdings.Role.AddGold(gold);
        return (silver, gold);
    }

    public HeroBacking BackingOf(int uuid, int citySlot)
    {
        var (hero, owned) = (holdings.playermanager.GetPlayerInfo(uuid), holdings.Collections);
        // A place in the tower team wins over citySlot. With neither, -1 goes into the lookup
        // below.
        var towerSlot = holdings.Tower.Team.SlotOf(uuid) ?? citySlot;
        return new()
        {
            Hero = hero,
            Worn = Array.ConvertAll(hero.equiplist, owned.Equipment.PieceOf),
            OwnsHero = holdings.playermanager.CheckHeroId,
            SublimationLevel = owned.Sublimation.playercomposeInfo.lv,
            Album = owned.Album.playerPictureScrollAddInfo,
            Records = owned.Records.playerRecordAddInfo,
            TowerMastery = owned.TowerEquipment.GetPlayerClimbMasterEquipAdd(),
            TowerSlot = owned.TowerEquipment.GetPlayerClimbTowerEquipAddInfo(towerSlot),
        };
    }
}
