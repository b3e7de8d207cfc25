namespace Halvex;

/// <summary>The player of the running game: his account, his roster and his collections.</summary>
sealed class Leader(HalvexManager game) : ILeader
{
    public long Now => Util.GetTimeStampSecond();
    public bool HasDoubleExperience => game.Role.eXPTime > Now;
    public bool PlaysAutomatically => HalvexGameSettingInfo.auto;

    public void AddExp(int exp)
    {
        game.Role.AddExp(exp);
        game.AddMapExp(exp);
    }

    public void Keep(PlayerInfo hero)
    {
        if (hero.UUID != 0)
            game.playermanager.UpdatePlayerListInfo(hero);
    }

    public (int Silver, int Gold) Loot(bool paid)
    {
        var (silver, gold) = (game.playerMoneyManager.GetSilver(), game.playerMoneyManager.GetGold());
        if (!paid)
            return default;
        game.Role.AddSilver(silver);
        game.Role.AddGold(gold);
        return (silver, gold);
    }

    public int ChosenLinkOf(int heroId) => game.playermanager.getPlayerInfoForHeroID(heroId).selectlinkid;

    public HeroBacking BackingOf(int uuid, int citySlot)
    {
        var (hero, owned) = (game.playermanager.GetPlayerInfo(uuid), game.Collections);
        var towerSlot = game.Menu.stageManager.climbTowerManager.Progress.Team.SlotOf(uuid) ?? citySlot;
        return new()
        {
            Hero = hero,
            Worn = Array.ConvertAll(hero.equiplist, owned.Equipment.PieceOf),
            OwnsHero = game.playermanager.CheckHeroId,
            SublimationLevel = owned.Sublimation.playercomposeInfo.lv,
            Album = owned.Album.playerPictureScrollAddInfo,
            Records = owned.Records.playerRecordAddInfo,
            TowerMastery = owned.TowerEquipment.GetPlayerClimbMasterEquipAdd(),
            TowerSlot = owned.TowerEquipment.GetPlayerClimbTowerEquipAddInfo(towerSlot),
        };
    }
}
