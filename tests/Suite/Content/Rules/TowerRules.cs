/*
 * Checks the tower's floors, its income and the making of its equipment, and then the abyss. The
 * number of floors decides how many income rows are needed. Five kinds of work on equipment have
 * level tables of one shape, which CheckWork tests alike, while MasteriesInReach gathers the
 * mastery levels that their rows can lead to. Floors and abysses write their teams the same way
 * and share CheckTeams.
 */
using System.Text.Json.Nodes;

namespace Halvex.Tests.Content;

/// <summary>The tower with its equipment, and the abyss.</summary>
public class TowerRules : Rules
{
    const int FloorsInBlock = 5, TeamSize = 6;

    protected override void Check()
    {
        CheckFloors();
        // Both income tables need a row for each full block of five floors, and row 0. The count
        // takes in one floor more than there are: 104 floors give 105 / 5 = 21, so rows 0 to 21,
        // where 103 give 0 to 20.
        CheckIncome(FloorRewards);
        CheckIncome(CityRewards);
        CheckEquipment();
        CheckAbyss();
    }

    void CheckFloors()
    {
        // The floor above is the one with the next idx, so a gap in the numbers would make the
        // floor below it a top with nextid 0.
        Floors.Needs(1)
            .Written(floor => [floor.name])
            .Each(floor => floor.nextid == (Floors.Has(floor.idx + 1) ? floor.idx + 1 : 0), "nextid is the floor above, or 0 at the top")
            .Within(floor => floor.quality, 1, 5)
            .Within(floor => floor.star, 1, 13)
            .Within(floor => floor.lv, 1, 120)
            .Refers(floor => floor.limit, FloorLimits)
            .Each(floor => floor.herolist.Contains(';'), "a lone guard needs a \";\" behind him, or he gets quality 4 and star 13");
        CheckTeams(Floors, floor => floor.herolist);

        FloorLimits.Written(limit => [limit.desc]).Within(limit => limit.type, 0, 3);
        FloorEnemies.Needs(1, 2);
        // Row 0 tells in max how many rows there must be: with 5, rows 0 to 4. Math.Max keeps row
        // 0 itself required when max is 0. The second argument of Range is a count, unlike that of
        // Ids.From.
        QuickRewards.Needs([.. Enumerable.Range(0, Math.Max(1, QuickRewards[0].max))]).Written(reward => [reward.name, reward.desc]);
    }

    // A city can stand one level above the player's floor.
    void CheckIncome(Sheet<ClimbTowerRewardInfo> income) =>
        income.Needs(Ids.From(0, (Floors.Keys.Count + 1) / FloorsInBlock))
            .Positive(row => [row.minslilver, row.finishslilver, row.rewardslilver])
            .Refers(row => row.limitreward, Offers.OrNone);

    void CheckEquipment()
    {
        // The number after the table is its first level: 1 for making and awakening, 0 for
        // refining and inscriptions. The last function gives the price as pairs of item and count.
        CheckWork(TowerGearMaking, 1, row => (row.lv, row.part, row.nextlv), row => [(row.itemid, row.itemcount), (row.specialid, row.special)]);
        CheckWork(TowerGearRefining, 0, row => (row.lv, row.part, row.nextlv), row => [(row.itemid, row.minlimit)]);
        CheckWork(TowerGearInscriptions, 0, row => (row.lv, row.part, row.nextlv),
            row => [(row.itemid, row.itemcount), (row.specialid, row.special)]);
        CheckWork(TowerGearAwakening, 1, row => (row.lv, row.part, row.nextlv),
            row => [(row.itemid, row.itemcount), (row.specialid, row.special)]);

        TowerGearMaking.Refers(row => row.weaponid, Equipment)
            .Each(row => Equipment[row.weaponid].part == row.part, "weaponid is a piece of another part");
        // With a minlimit of 20 and a count of 5, limitadd must be 20 and total 100. Whoever
        // changes minlimit or count must adjust the shown numbers as well.
        TowerGearRefining.Positive(row => [row.count])
            .Each(row => row.limitadd == row.minlimit && row.total == row.count * row.minlimit,
                "limitadd and total show the price of a step and of the level: they must follow from minlimit");
        TowerGearInscriptions.Positive(row => [row.count]).Within(row => row.itemtype, 1, 2);
        // The limit must be a level that occurs in the making table, so removing a level there can
        // break rows here.
        TowerGearStrength.Needs(1)
            .Refers(row => row.nextlv, TowerGearStrength.OrNone)
            .Refers(row => row.qualitylimit, new("the levels of climbtowerequipmakeitem.json", TowerGearMaking.Select(row => row.lv)));

        TowerGearMasteries.Covers(master => ((ClimbEquipType)master.type, master.lv), MasteriesInReach());
    }

    /// <summary>
    /// Each table keeps its mastery level in a column of its own. A level of 0 means that the row
    /// grants none, and Distinct is needed because several rows can grant the same one.
    /// </summary>
    IEnumerable<(ClimbEquipType, int)> MasteriesInReach()
    {
        (ClimbEquipType Work, int Level)[] reached =
        [
            .. TowerGearStrength.Select(row => (ClimbEquipType.Strength, row.strengthmasterlv)),
            .. TowerGearMaking.Select(row => (ClimbEquipType.MakeQuality, row.makelv)),
            .. TowerGearRefining.Select(row => (ClimbEquipType.Refine, row.refinelv)),
            .. TowerGearInscriptions.Select(row => (ClimbEquipType.Inscriptions, row.inscriptionlv)),
            .. TowerGearAwakening.Select(row => (ClimbEquipType.Awake, row.akwakemasterlv)),
        ];
        return reached.Where(mastery => mastery.Level > 0).Distinct();
    }

    /// <summary>Each of the five parts has a row for the first level, and for every level to which a row leads.</summary>
    void CheckWork<T>(Sheet<T> work, int first, Func<T, (int Level, int Part, int Next)> step, Func<T, (int, int)[]> price)
    {
        // A next level of 0 ends the chain and asks for no row. With first 1 and the next levels
        // 2, 3 and 0, the levels 1, 2 and 3 are needed for each part, which makes 15 pairs.
        int[] levels = [first, .. work.Select(row => step(row).Next).Where(next => next != 0).Distinct()];
        work.Covers(row => (step(row).Level, step(row).Part), Pairs(levels, Parts), "(lv, part)").Pays(price, Goods);
    }

    void CheckAbyss()
    {
        Abysses.Needs(Ids.From(1, 6))
            .Written(abyss => [abyss.name, abyss.desc])
            .Refers(abyss => abyss.heroid, Heroes)
            .Lists(abyss => abyss.addbuff, FightBuffs)
            .Positive(abyss => [abyss.end, abyss.turn]);
        CheckTeams(Abysses, abyss => abyss.herolist);
        Pets.Needs(3001);

        // The place in abyssRanks, from 0, serves as the rank. A missing field in the JSON makes
        // this throw instead of complaining.
        var mailed = JsonNode.Parse(File.ReadAllText(Assets.PathOf("../src/Backend/Rewards.json")))!["abyssRanks"]!.AsArray()
            .SelectMany((prize, rank) => prize!["list"]!.AsArray().Select(goods => (rank, (int)goods!["itemid"]!, (int)goods["count"]!)));
        // The filter comes before the numbering, so rank counts the tasks of type 1 alone and
        // lines up with the backend's places.
        var promised = AbyssRewards.Where(task => task.type == 1)
            .SelectMany((task, rank) => RewardSlots.GetRewardList(task).Select(goods => (rank, goods.itemid, goods.itemcount)));
        // The order matters too: the same goods listed in another order within a rank count as a
        // difference.
        AbyssRewards.Holds(mailed.SequenceEqual(promised), "the ranks promise what the backend mails");
    }

    void CheckTeams<T>(Sheet<T> table, Func<T, string> herolist)
    {
        // Empty entries are dropped, so the ";" that CheckFloors demands after a lone guard adds
        // no pair: "12,30;" is one pair, hero 12 with profession 30.
        int[][] Team(T row) => [.. herolist(row).Split(';', StringSplitOptions.RemoveEmptyEntries).Select(pair => Ids.In(pair))];

        // The length test reports a malformed pair, and FirstOrDefault and LastOrDefault keep the
        // reference checks from throwing on an empty one.
        table.Each(row => Team(row) is { Length: > 0 and <= TeamSize } team && team.All(pair => pair.Length == 2),
                $"herolist is one to {TeamSize} pairs \"hero,profession\" with \";\" between them")
            .Refers(row => [.. Team(row).Select(pair => pair.FirstOrDefault())], Heroes, "herolist")
            .Refers(row => [.. Team(row).Select(pair => pair.LastOrDefault())], Professions, "herolist");
    }
}
