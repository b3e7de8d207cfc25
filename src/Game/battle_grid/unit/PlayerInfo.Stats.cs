namespace Halvex;

// The sum of a unit's stats. Each step reads through the properties what the steps before it left: the order is part of the balance.
public partial class PlayerInfo
{
    StatAdditions equipinfo = new();

    void SumStats(ProfessionInfo profession, HeroBacking backing)
    {
        ResetStats(profession);
        UpadateEquip(backing.Worn);
        UpdateProfessBasic();
        UpdateHeroLinkData(backing);
        UpdateHeroSkinAdd();
        if (!IsEnemy)
            UpdateSublimationAdd(Tables.getSublimationInfo(backing.SublimationLevel));
        UpdateEquipBuffInfo(backing.Worn);
        if (!IsEnemy)
        {
            UpdatePictureScrollData(backing.Album);
            UpdateRecordData(backing.Records);
            UpdateReborn(Tables.getRebornInfo(PlayerProType, PlayerReborn));
            UpdateClimbEquipData(backing.TowerMastery, backing.TowerSlot);
        }
        UpdateProBuff(profession);
        if (!IsEnemy)
            UpdateExclusiveData(backing.Hero);
        AddPlayerEquipData();
    }

    void ResetStats(ProfessionInfo profession)
    {
        equipinfo = new();
        UpdateProInfoValue(profession);
        (PlayerHP, PlayerMP, PlayerSkillAtk, PlayerSkillDef) = (profession.hp, profession.mp, profession.intell, profession.res);
        PlayerDamageAdd = PlayerDamageRemit = PlayerTechnique = PlayerDEFTechnique = 0;
        PlayerHit = PlayerMiss = PlayerIgnoreDef = PlayerCureAdd = 0;
        PlayerTechniqueDamage = 150;
    }

    void UpdateProInfoValue(ProfessionInfo profession)
    {
        (PlayerHPMax, PlayerMPMax, PlayerATK, PlayerDEF) = (profession.hp, profession.mp, profession.atk, profession.def);
        (PlayerAction, PlayerAtkAction) = (profession.range, 1);
        if (IsEnemy)
            PlayerDEF += battle.EnemyDefence;
    }

    void UpadateEquip(IReadOnlyList<EquipInfo> worn)
    {
        foreach (var piece in worn)
            equipinfo.AddPiece(piece);
    }

    void UpdateProfessBasic()
    {
        var grown = Tables.GetHeroInfo(PlayerStar, PlayerProType, PlayerQuality, PlayerLevel, PlayerReborn);
        Raise(new Stats(grown.hp, grown.atk, grown.intell, grown.def, grown.res));
    }

    void UpdateHeroLinkData(HeroBacking backing)
    {
        var links = Tables.getHeroLinkInfo(PlayerId);
        if (PlayerMoveType != PlayerType.Player)
        {
            equipinfo.Percents += default(Stats) with { Res = links.PercentAt(PlayerQuality) ?? links.quality2 };
            return;
        }

        // The fourth link brings the first and the third with it.
        var (attack, fourth) = (Link(links.link2id), Link(links.link4id));
        equipinfo.Percents += fourth != 0
            ? new Stats(fourth, attack, attack, fourth, fourth)
            : new Stats(Link(links.link1id), attack, attack, Link(links.link3id), 0);

        int Link(int hero) => backing.OwnsHero(hero) ? links.PercentAt(backing.Hero.quality) ?? 0 : 0;
    }

    void UpdateHeroSkinAdd()
    {
        if (PlayerSkinId != 0)
            equipinfo.Percents += Stats.All(Tables.getSkinInfo(PlayerSkinId).addition);
    }

    // Its damage, its reduction and its dodge count twice; the table is written for that.
    void UpdateSublimationAdd(SublimationInfo sublimationInfo)
    {
        equipinfo.AddSublimation(sublimationInfo);
        RaiseDamage(sublimationInfo.damageadd, sublimationInfo.damageremit);
        RaiseFinesse(sublimationInfo.deftechnique, sublimationInfo.ignoredef, sublimationInfo.hit, 2 * sublimationInfo.miss);
    }

    void UpdatePictureScrollData(PlayerPictureScrollAddInfo album)
    {
        equipinfo.Flat += new Stats(album.hp, album.atk, album.intell, album.def, album.res);
        RaiseDamage(album.damage, album.remit);
    }

    void UpdateRecordData(PlayerRecordAddInfo records)
    {
        equipinfo.Flat += new Stats(records.hp, records.atk, records.intell, records.def, records.res);
        RaiseDamage(records.damage, records.remit);
    }

    void UpdateReborn(RebornInfo reborn) => equipinfo.AddRebirth(reborn);

    void UpdateClimbEquipData(PlayerClimbEquipAddInfo mastery, PlayerClimbEquipAddInfo slot)
    {
        Add(mastery, technique: mastery.addtechnique * 10);
        Add(slot, technique: slot.addtechnique);
        equipinfo.Percents += new Stats(slot.hpp, slot.atkp, slot.intellp, slot.defp, slot.resp);
        PlayerTechniqueDamage += Percent.Up(slot.techniquedamage);

        void Add(PlayerClimbEquipAddInfo bonus, float technique)
        {
            equipinfo.Flat += new Stats(bonus.hp, bonus.atk, bonus.intell, bonus.def, bonus.res).Select(Percent.Tenth);
            RaiseDamage(Percent.Up(bonus.damageadd), Percent.Up(bonus.damageremit));
            RaiseFinesse(Percent.Up(bonus.deftechnique), Percent.Up(bonus.ignoredef), Percent.Up(bonus.hit), Percent.Up(bonus.miss));
            PlayerTechnique += Percent.Up(technique);
        }
    }

    void UpdateProBuff(ProfessionInfo profession) => AddFightBuffs(Tables.GetListInt(profession.proadvantagebuffid));

    void UpdateExclusiveData(HalvexStruct.PlayerInfo hero) => equipinfo.Flat += ExclusiveWeapon.StatsOf(hero, Tables);

    void AddPlayerEquipData()
    {
        (PlayerHP, PlayerATK, PlayerSkillAtk, PlayerDEF, PlayerSkillDef) =
            equipinfo.AppliedTo(new(PlayerHP, PlayerATK, PlayerSkillAtk, PlayerDEF, PlayerSkillDef));
        PlayerHPMax = PlayerHP;
        PlayerTechnique += Percent.Tenth(PlayerTechnique + equipinfo.Technique) + equipinfo.TechniquePercent;
        RaiseDamage(equipinfo.DamageAdd + PlayerCityDamage, equipinfo.DamageRemit + PlayerCityDamageRemit);
    }

    void Raise(Stats by)
    {
        PlayerHP += by.Hp;
        PlayerHPMax += by.Hp;
        PlayerATK += by.Atk;
        PlayerSkillAtk += by.Intell;
        PlayerDEF += by.Def;
        PlayerSkillDef += by.Res;
    }

    void RaiseDamage(int dealt, int spared)
    {
        PlayerDamageAdd += dealt;
        PlayerDamageRemit += spared;
    }

    void RaiseFinesse(int techniqueDefence, int ignoreDefence, int hit, int dodge)
    {
        PlayerDEFTechnique += techniqueDefence;
        PlayerIgnoreDef += ignoreDefence;
        PlayerHit += hit;
        PlayerMiss += dodge;
    }
}
