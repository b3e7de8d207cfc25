namespace Halvex;

/// <summary>Spends spare fragments on the heroes of the records. Each step answers with its refusal, or with null when it is done.</summary>
public sealed class RecordTrainer(Holdings holdings)
{
    /// <summary>The player's level from which the records are open.</summary>
    public const int OpeningLevel = 35;

    RecordStore Records => holdings.Collections.Records;

    /// <summary>His fragments beyond those that his next star needs; none while he is not owned.</summary>
    public int SpareOf(int heroid)
    {
        var (row, hero) = (holdings.gamedata.getPlayerBaseInfo(heroid), holdings.playermanager.getPlayerInfoForHeroID(heroid));
        var star = hero.star < Breakthrough.TopStar ? holdings.gamedata.getBrokenStarInfo(hero.star) : default;
        var reserve = row.quality switch
        {
            2 => star.quality2remain,
            3 => star.quality3remain,
            4 => star.quality4remain,
            5 => star.quality5remain,
            _ => 0,
        };
        return hero.InfoId == 0 ? 0 : Math.Max(0, holdings.Items.GetPlayerItemCount(row.brokenid) - reserve);
    }

    /// <summary>The fragments for the step from this level; null when the table does not sell it.</summary>
    public int? PriceAt(int heroid, int level) =>
        holdings.gamedata.getRecordBasicItemInfo(holdings.gamedata.getPlayerBaseInfo(heroid).quality, level) is { neednum: > 0 } row ? row.neednum : null;

    public bool CanLevel(PlayerRecordInfo record, PlayerRecordHeroInfo hero) => Reach(record, hero, steps: 1).Cost.itemcount > 0;

    public bool CanLevel(PlayerRecordInfo record) => record.herolist.Any(hero => CanLevel(record, hero));

    public bool CheckRecordTip() => holdings.Role.level >= OpeningLevel && Records.Records.Any(CanLevel);

    public RtAlertInfo? RecordHeroLevelUp(int recordid, int heroid)
    {
        var (_, cost) = Reach(Records.GetPlayerRecordInfo(recordid), Records.GetPlayerRecordHeroLvInfo(recordid, heroid), steps: 1);
        if (cost.itemcount == 0)
            return RtAlertInfo.NoItem;
        holdings.Items.UseItem([cost]);
        Records.AddPlayerRecordHeroLvInfo(recordid, heroid);
        return null;
    }

    /// <summary>Raises every hero of the record as far as his spare fragments go.</summary>
    public RtAlertInfo? AutoRecordHeroLevelUp(int recordid)
    {
        var record = Records.GetPlayerRecordInfo(recordid);
        var rises = record.herolist.Where(hero => CanLevel(record, hero)).DistinctBy(hero => hero.heroid)
            .ToDictionary(hero => hero.heroid, hero => Reach(record, hero, record.heromaxlv));
        if (rises.Count == 0)
            return RtAlertInfo.NoItem;

        var herolverllist = rises.ToDictionary(rise => rise.Key, rise => rise.Value.Level);
        holdings.Items.UseItem([.. rises.Values.Select(rise => rise.Cost)]);
        Records.AddPlayerRecordHeroLvInfo(recordid, herolverllist);
        return null;
    }

    /// <summary>The total level that the skill's next grade asks for, and its price; null at the top.</summary>
    public (int Total, PlayerItemInfo Cost)? NextGrade(PlayerRecordInfo record)
    {
        var skill = holdings.gamedata.getRecordSkillInfo(record.skillid);
        return record.skilllv switch
        {
            0 => (skill.lv1limit, new(skill.itemid, skill.num1)),
            1 => (skill.lv2limit, new(skill.itemid, skill.num2)),
            2 => (skill.lv3limit, new(skill.itemid, skill.num3)),
            _ => null,
        };
    }

    public RtAlertInfo? RecordSkillUp(int recordid)
    {
        var record = Records.GetPlayerRecordInfo(recordid);
        if (NextGrade(record) is not var (total, cost) || record.totallv < total)
            return RtAlertInfo.RecordLvLimit;
        if (!holdings.Items.ConsumeItem(cost.itemid, cost.itemcount))
            return RtAlertInfo.NoItem;
        Records.UpdatePlayerRecordInfo(record with { skilllv = record.skilllv + 1 });
        return null;
    }

    // The level that a hero can pay for within so many steps, and what that takes.
    (int Level, PlayerItemInfo Cost) Reach(PlayerRecordInfo record, PlayerRecordHeroInfo hero, int steps)
    {
        var (level, top) = (hero.herolv, Math.Min(record.heromaxlv, hero.herolv + steps));
        var (spare, cost) = (SpareOf(hero.heroid), 0);
        for (; level < top && PriceAt(hero.heroid, level) is { } price && cost + price <= spare; level++)
            cost += price;
        return (level, new(holdings.gamedata.getPlayerBaseInfo(hero.heroid).brokenid, cost));
    }
}
