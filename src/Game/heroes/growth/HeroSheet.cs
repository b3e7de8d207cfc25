namespace Halvex;

/// <summary>
/// A hero's stats as the hero screen tells them: his own, what all his backing adds, and the fight value of both.
/// The battle has a sum of its own, which differs in several steps.
/// </summary>
public sealed class HeroSheet
{
    readonly HalvexData tables;
    readonly HeroBacking backing;
    readonly StatAdditions additions = new();

    public readonly int Level;
    public readonly ProfessionInfo Profession;
    public readonly HeroFightBaseInfo heroBaseInfo;

    /// <summary>The whole bonus of each stat; that of technique is in percent.</summary>
    public EquipInfo equipinfo;

    public HeroSheet(HalvexData tables, HeroBacking backing, int level)
    {
        (this.tables, this.backing, Level) = (tables, backing, level);
        Profession = tables.getProfessionInfo(Hero.ProfessionID == 0 ? 1 : Hero.ProfessionID);
        heroBaseInfo = Born(tables.getPlayerBaseInfo(Hero.InfoId));
        UpdateProfessBasic(Hero.star, HeroProtype, Hero.quality, level, Hero.reborn);
        UpdateWeaponData();
    }

    public HalvexStruct.PlayerInfo Hero => backing.Hero;

    public int FightValue => GetFightValue(tables, heroBaseInfo, equipinfo);

    int HeroProtype => Profession.protype;
    int HeroSkinID => Hero.useskin;     // 0 = none

    /// <summary>The piece in a slot; all zero when it is empty. Of several that fit, the last one counts.</summary>
    public EquipInfo PieceIn(EquipPartType slot) => backing.Worn.LastOrDefault(piece => piece.equipindex != 0 && piece.part == (int)slot);

    /// <summary>Eight terms, each rounded up by itself.</summary>
    public static int GetFightValue(HalvexData tables, HeroFightBaseInfo player, EquipInfo bonus)
    {
        var weight = tables.getPlayerFightBaseInfo(1);
        var (hp, atk, intell, def, res) = Stats.Of(player) + new Stats(bonus.hp, bonus.atk, bonus.intell, bonus.def, bonus.res);
        float[] terms =
        [
            weight.hp * hp, weight.atk * atk, weight.intell * intell, weight.def * def, weight.res * res,
            weight.technique * (player.technique + bonus.technique),
            weight.atk * ((atk + intell) * 0.5f * bonus.damageadd * 0.01f),
            weight.res * ((def + res) * 0.5f * bonus.damageremit * 0.01f),
        ];
        return terms.CappedSum(Percent.Up);
    }

    // The growth goes by the level in the table's row, not by the hero's.
    HeroFightBaseInfo Born(PlayerBaseInfo row) => new()
    {
        hp = Percent.Up(row.hpadd * row.level + Profession.hp),
        atk = Percent.Up(row.atkadd * row.level + Profession.atk),
        intell = Percent.Up(row.intelladd * row.level + Profession.intell),
        def = Percent.Up(row.defadd * row.level + Profession.def),
        res = Percent.Up(row.resadd * row.level + Profession.res),
        technique = Percent.Up(row.techniqueadd * row.level + Profession.technique),
    };

    void UpdateProfessBasic(int star, int protype, int quality, int herolv, int reborn) =>
        (heroBaseInfo.hp, heroBaseInfo.atk, heroBaseInfo.intell, heroBaseInfo.def, heroBaseInfo.res) =
            Stats.Of(heroBaseInfo) + Stats.Of(tables.GetHeroInfo(star, protype, quality, herolv, reborn));

    void UpdateWeaponData()
    {
        for (var slot = EquipPartType.Helmet; slot <= EquipPartType.Jewelry; slot++)
            additions.AddPiece(PieceIn(slot));
        UpdateHeroLinkData();
        UpdateHeroSkinAdd();
        UpdateSublimationAdd(tables.getSublimationInfo(backing.SublimationLevel));
        UpdateWeaponBuffData();
        UpdatePictureScrollData(backing.Album);
        UpdateRecordData(backing.Records);
        UpdateClimbEquipData(backing.TowerMastery, backing.TowerSlot);
        UpdateReborn(tables.getRebornInfo(HeroProtype, Hero.reborn));
        UpdateExclusiveData();
        UpdatePercentData();
    }

    void UpdateHeroLinkData()
    {
        var links = tables.getHeroLinkInfo(Hero.InfoId);
        var value = links.PercentAt(Hero.reborn > 0 ? Breakthrough.TopQuality : Hero.quality) ?? 0;
        additions.Percents += new Stats(links.link1id, links.link2id, links.link2id, links.link3id, links.link4id)
            .Select(partner => backing.OwnsHero(partner) ? value : 0);
    }

    void UpdateHeroSkinAdd() => additions.Percents += Stats.All(tables.getSkinInfo(HeroSkinID).addition);

    void UpdateSublimationAdd(SublimationInfo sublimationInfo) => additions.AddSublimation(sublimationInfo);

    void UpdateWeaponBuffData() => additions.AddEffects(new WornEffects(tables, backing.Worn).buffAddInfo);

    void UpdatePictureScrollData(PlayerPictureScrollAddInfo album) =>
        Add(new(album.hp, album.atk, album.intell, album.def, album.res), album.damage, album.remit);

    void UpdateRecordData(PlayerRecordAddInfo records) =>
        Add(new(records.hp, records.atk, records.intell, records.def, records.res), records.damage, records.remit);

    void UpdateClimbEquipData(PlayerClimbEquipAddInfo mastery, PlayerClimbEquipAddInfo slot)
    {
        foreach (var bonus in (PlayerClimbEquipAddInfo[])[mastery, slot])
        {
            var tenths = new Stats(bonus.hp, bonus.atk, bonus.intell, bonus.def, bonus.res);
            Add(tenths.Select(Percent.Tenth), Percent.Up(bonus.damageadd), Percent.Up(bonus.damageremit));
        }
        additions.Percents += new Stats(slot.hpp, slot.atkp, slot.intellp, slot.defp, slot.resp);
        additions.TechniquePercent += Percent.Up(slot.addtechnique);
        (equipinfo.techniquedamage, equipinfo.deftechnique) = (Percent.Up(slot.techniquedamage), Percent.Up(slot.deftechnique));
        (equipinfo.ignoredef, equipinfo.hit, equipinfo.miss) = (Percent.Up(slot.ignoredef), Percent.Up(slot.hit), Percent.Up(slot.miss));
    }

    void UpdateReborn(RebornInfo reborn) => additions.AddRebirth(reborn);

    void UpdateExclusiveData() => additions.Flat += ExclusiveWeapon.StatsOf(Hero, tables);

    void UpdatePercentData()
    {
        var own = Stats.Of(heroBaseInfo);
        (equipinfo.hp, equipinfo.atk, equipinfo.intell, equipinfo.def, equipinfo.res) = additions.AppliedTo(own) + own.Select(stat => -stat);
        equipinfo.technique = Percent.Tenth(heroBaseInfo.technique + additions.Technique) + additions.TechniquePercent;
        (equipinfo.damageadd, equipinfo.damageremit) = (additions.DamageAdd, additions.DamageRemit);
    }

    void Add(Stats flat, int dealt, int spared)
    {
        additions.Flat += flat;
        additions.DamageAdd += dealt;
        additions.DamageRemit += spared;
    }
}
