/*
 * Builds a unit from its record and gives it the buffs it starts with. UpdateUI copies the record,
 * has UpdateProInfo work out identity, stats, talent and link, then raises units of a type other
 * than Player by their equipment, and enemies by their bonus as well. FinishInit is a second
 * stage, which needs the whole team in place because it counts teammates and their factions.
 * Single buffs go through AddFightBuff, so chance and limits apply here as they do in battle.
 */
using GameType = Halvex.HalvexManager.GameType;

namespace Halvex;

// From a hero's record to a unit that is ready to fight.
public partial class PlayerInfo
{
    public void UpdateUI(HalvexStruct.PlayerInfo record)
    {
        (UUID, PlayerId, _playerexp) = (record.uuid, record.InfoId, record.proexp);
        (PlayerStar, PlayerQuality, PlayerLevel, PlayerReborn) = (record.star, record.quality, record.level, record.reborn);
        (PlayerMoveMode, PlayerAutoATKType, PlayerTeamLinkOn) = (record.mode, record.autoatk, record.herolinkon);
        // A copy, so that changes to the unit's list leave the record alone; a missing list
        // becomes an empty one.
        PlayerAutoSkillList = [.. record.autoskill ?? []];
        if (record.useskin != 0)
            PlayerSkinId = record.useskin;

        // Where there is no bonus for this level, the unit keeps the one it has.
        enemyAddInfo = battle.BonusFor(record.cityenemylv) ?? enemyAddInfo;
        var side = (PlayerType)record.Type;
        if (side != PlayerType.Player)
            TakeRankFromBonus();

        // Equipment and bonus have to follow this call, which sums the stats anew and would wipe
        // out anything added earlier.
        UpdateProInfo(side, record.ProfessionID);
        if (side != PlayerType.Player)
            UpdateEnemyEquip(record.equiplist ?? []);
        if (IsEnemy)
            UpdateEnemyInfo();
    }

    /// <summary>Takes up a profession: all stats anew and full life. Anger and fight buffs stay.</summary>
    public void UpdateProInfo(PlayerType side, int professionId)
    {
        var profession = Tables.getProfessionInfo(professionId);
        var backing = battle.Leader.BackingOf(UUID, battle.Type == GameType.CityFight ? PlayerCityIdx : -1);
        (PlayerMoveType, PlayerProfession) = (side, professionId);

        // The order matters. TakeIdentity sets the talent id that UpdateHeroTalent looks up,
        // SumStats comes before the buffs because shields are a percent of the maximum life, and
        // CheckCityHp is last because it overwrites the life.
        TakeIdentity(profession);
        SumStats(profession, backing);
        UpdateHeroTalent();
        UpdateTeamLinkBuff(backing.Hero);
        UpdateFightBuffInfo();
        CheckCityHp();
    }

    /// <summary>The buffs that depend on who else is in the team. Once, when all units stand.</summary>
    public void FinishInit()
    {
        if (PlayerTeamLinkOn >= 1)
            AddFightBuffs(Tables.GetListInt(Link.finishinit));

        // The next three totals each hold the id of the buff to hand out; 0 hands out nothing.
        foreach (var _ in Team.Where(unit => unit.PlayerTeamLinkOn < 1))
            AddFightBuff(Buffs.NoLinkOnAddRemit);

        // Each faction gets the buff as often as the other has members: with two Wu and three Shu,
        // three times for each Wu unit and twice for each Shu. If one faction is absent, the other
        // gets nothing.
        var (shu, wu) = (Faction(PlayerGroup.Shu), Faction(PlayerGroup.Wu));
        GiveEach(wu, Buffs.WuAddShuOrShuAddWu, times: shu.Count);
        GiveEach(shu, Buffs.WuAddShuOrShuAddWu, times: wu.Count);

        // These units count themselves, so three of them mean three times the buff for each.
        var commoners = Team.Where(unit => unit.BornQuality is 2 or 3).ToList();
        GiveEach(commoners, Buffs.Quality2AndQuality3, times: commoners.Count);

        if (Buffs.WSWQBufflist >= 1)
        {
            // Here the total is only a switch. This unit alone gains a buff for each member of the
            // team: two Wei and one Shu bring 10201 twice and 10202 once, as far as chance and
            // samelimit allow.
            foreach (var unit in Team)
                AddFightBuff(BuffOfFaction(unit.PlayerGroupType));
        }

        List<PlayerInfo> Faction(PlayerGroup group) => [.. Team.Where(unit => unit.PlayerGroupType == group)];
    }

    /// <summary>
    /// Any other faction yields 0, an id that AddFightBuff ignores.
    /// </summary>
    static int BuffOfFaction(PlayerGroup group) =>
        group switch { PlayerGroup.Wei => 10201, PlayerGroup.Shu => 10202, PlayerGroup.Wu => 10203, PlayerGroup.Qun => 10204, _ => 0 };

    /// <summary>
    /// Replaces what UpdateUI has just copied from the record, so it has to run after that. In a
    /// city fight PlayerReborn stays as recorded; outside the three types of battle named here,
    /// everything does.
    /// </summary>
    void TakeRankFromBonus()
    {
        if (battle.Type is GameType.CityFight or GameType.AbyssFight or GameType.LongBoatFight)
            (PlayerStar, PlayerQuality, PlayerLevel) = (enemyAddInfo.star, enemyAddInfo.quality, enemyAddInfo.level);
        if (battle.Type is GameType.AbyssFight or GameType.LongBoatFight)
            PlayerReborn = enemyAddInfo.reborn;
    }

    void TakeIdentity(ProfessionInfo profession)
    {
        var hero = Tables.getPlayerBaseInfo(PlayerId);
        (PlayerName, PlayerIconId, PlayerTalentId) = (hero.name, hero.iconid, hero.talentid);
        (PlayerGroupType, PlayerFemela, PlayerWuziType) = ((PlayerGroup)hero.group, hero.female, hero.wuzi);
        (PlayerProfessionName, PlayerProType, PlayerSelectIconId) = (profession.name, profession.protype, profession.selecticon);
        (skills, PlayerAtkSkillId, PlayerNextEXP) = (profession.skill, profession.atkskillid, profession.nextexp);

        angryInfo = Tables.getAngryInfo(profession.protype);
        // Set before ChangeAnger, which caps at this maximum; the other way round, the start value
        // would be cut to the old one.
        PlayerAngryMax = angryInfo.maxvalue;
        ChangeAnger(angryInfo.start);
        _playerlasthpp = 100;
    }

    void UpdateHeroTalent()
    {
        var talent = Tables.getHeroTalentInfo(PlayerTalentId);
        // Without a talent the skill ids keep what they had.
        if (talent.id == 0)
            return;
        (PlayerSoulSkillId, PlayerAngrySkillId) = (talent.soulskillid, talent.angryskillid);
        if (talent.angryskilltype != 1)
            return;
        // An anger skill of type 1 works through its two buffs, which the unit gains right here.
        var passive = Tables.getskill(talent.angryskillid);
        AddFightBuff(passive.buff1);
        AddFightBuff(passive.buff2);
    }

    void UpdateTeamLinkBuff(HalvexStruct.PlayerInfo hero)
    {
        if (PlayerTeamLinkOn < 1)
            return;
        var links = Tables.getHeroLinkInfo(PlayerId);
        // The hero's own choice of link counts only where soulteamlinktype is 1 or more; otherwise
        // the table decides.
        PlayerTeamLinkBuffId = links.soulteamlinktype >= 1 ? hero.selectlinkid : links.linkbuffid;
        if (PlayerTeamLinkBuffId < 1)
            return;
        AddFightBuffs(Tables.GetListInt(Link.bufflist));
        PlayerTeamLinkOnHeroId = Link.heroid;
    }

    void CheckCityHp()
    {
        // With 1000 maximum life and a health of 40 the unit starts at 400. At 100 or more its
        // life is left alone.
        if (PlayerMoveType == PlayerType.Player && battle.HealthOf(UUID) is < 100 and var health)
            PlayerHP = Percent.Up(PlayerHPMax * health * 0.01f);
    }

    // Others wear their equipment as the table has it: no level, no enchanted lines.
    void UpdateEnemyEquip(PlayerEquipInfo[] worn)
    {
        foreach (var piece in worn.Select(entry => Tables.getEquipItemInfo(entry.equipid)))
            Raise(new Stats(piece.hp, piece.atk, piece.intell, piece.def, piece.res));
    }

    void UpdateEnemyInfo()
    {
        var bonus = enemyAddInfo;
        Raise(new Stats(bonus.addhp, bonus.addatk, bonus.addint, bonus.adddef, bonus.addres));
        RaiseDamage(bonus.damageadd, bonus.damageremit);
        RaiseFinesse(bonus.deftechnique, bonus.ignoredef, bonus.hit, bonus.miss);
        PlayerTechnique += bonus.addtechnique;
        PlayerTechniqueDamage += bonus.techniquedamage;
        // After the raises, because a shield among these buffs is a percent of the maximum life at
        // this moment.
        if (IsAbyssBoss)
            AddFightBuffs(Tables.GetListInt(battle.Abyss.addbuff));
    }
}
