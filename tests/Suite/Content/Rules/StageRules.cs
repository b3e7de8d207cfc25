/*
 * Checks the campaign table by table, with Stages as the measure: its keys decide which boards,
 * rewards and story lines must exist. Boards are turned into Board objects, whose Reach tells
 * where the heroes can walk, and both the boards and the units standing on them are tested against
 * it. Rewards are followed through lotteries, pools and subpools to compare the difficulties.
 * Finally the boards are compared with stage.xml.
 */
using System.Xml.Linq;

namespace Halvex.Tests.Content;

/// <summary>The four chapters of the campaign: their boards, enemies, prizes and story.</summary>
public class StageRules : Rules
{
    const int StagesInChapter = 19;

    /// <summary>
    /// Stages run from 1 to 76, while difficulties count from 0 to 4.
    /// </summary>
    static readonly int[] Campaign = Ids.From(1, 4 * StagesInChapter), EasyToNightmare = Ids.From(0, 4);

    protected override void Check()
    {
        // Places start again in each chapter: stage 19 gives 18 % 19 + 1 = 19, and stage 20 gives
        // 19 % 19 + 1 = 1.
        Stages.Needs(Campaign)
            .Written(stage => [stage.name])
            .Positive(stage => [stage.playercount])
            .Each(stage => stage.mapid == stage.mapidx && stage.showmapid == (stage.mapidx - 1) % StagesInChapter + 1,
                "mapid must equal mapidx, and showmapid be the stage's place in its chapter")
            .Lists(stage => stage.enemylist, Professions, ';');
        CheckBoards();
        CheckUnits();
        CheckRewards();
        CheckStory();
        CheckDocument();
    }

    /// <summary>
    /// The number in rule is the count of cells, so path must name exactly that many pictures.
    /// Cells in playerpos are counted without repetitions, since a cell named twice holds one hero.
    /// </summary>
    void CheckBoards() =>
        Boards.Needs([.. Stages.Keys])
            .Lists(board => board.path, Board.Pictures)
            .Each(board => board.rule % Board.Width == 0 && Ids.In(board.path).Length == board.rule,
                $"rule must be a multiple of {Board.Width}, and path hold that many pictures")
            .Each(board => Ids.In(board.playerpos).Distinct().Count() >= Stages[board.mapid].playercount,
                "playerpos needs a cell for each of the stage's playercount heroes")
            .Each(board => new Board(board).Reach().IsSupersetOf(Ids.In(board.playerpos)), "the heroes cannot all walk to each other");

    void CheckUnits()
    {
        // DistinctBy keeps a repeated mapid from making ToDictionary throw. A unit whose board is
        // missing gets an empty reach below, and so a complaint instead of an exception.
        var reach = Boards.DistinctBy(board => board.mapid).ToDictionary(board => board.mapid, board => new Board(board).Reach());
        StageUnits.Refers(unit => unit.mapid, Boards)
            .Refers(unit => unit.infoid, Heroes)
            .Refers(unit => unit.proid, Professions)
            .Within(unit => unit.type, 1, 2)
            .Within(unit => unit.quality, 1, 5)
            .Within(unit => unit.star, 1, 13)
            .Within(unit => unit.lv, 1, 120)
            .Unique(unit => (unit.mapid, unit.hardtype, unit.postion))
            .Each(unit => !Ids.In(Boards[unit.mapid].playerpos).Contains(unit.postion), "it stands in a hero's place")
            .Each(unit => reach.GetValueOrDefault(unit.mapid, []).Contains(unit.postion), "the heroes cannot walk to it");

        // Each stage needs an enemy at each of the five difficulties, which makes 380 pairs for 76
        // stages. Units of type 2 do not count.
        StageUnits.Those(unit => unit.type == 1).Covers(enemy => (enemy.mapid, enemy.hardtype), Pairs([.. Stages.Keys], EasyToNightmare));
        // This table counts from 1 where hardtype counts from 0, so it needs rows 1 to 5.
        Difficulties.Needs([.. EasyToNightmare.Select(difficulty => difficulty + 1)]).Positive(difficulty => [difficulty.expadd]);
    }

    void CheckRewards()
    {
        // A lottery with a lower minimum would pay its pity prize out of what the others have counted.
        var counted = Lotteries.Those(lottery => lottery.minimum == Lotteries[5001].minimum, "lotteries with the minimum of 5001");
        StageRewards.Needs([.. Stages.Keys])
            .Positive(row => [row.easypower, row.normalpower, row.hardpower, row.veryhardpower, row.nightmarepower])
            .Refers(row => [row.easypool, row.normalpool, row.hardpool, row.veryhardpool, row.nightmarepool], counted);
        StageOffers.Refers(offer => offer.idx, Stages).Refers(offer => offer.limitid, Offers);

        // Or the easiest fights, one after the other, would be the best hunt for a hero.
        StageRewards.Each(row => IsSorted(
            [
                Hunt(row.easypool, row.easypower), Hunt(row.normalpool, row.normalpower), Hunt(row.hardpool, row.hardpower),
                Hunt(row.veryhardpool, row.veryhardpower), Hunt(row.nightmarepool, row.nightmarepower),
            ]),
            "a harder fight yields fewer fragments of a hero for the same stamina");
    }

    /// <summary>How many fragments of each hero a victory yields for a point of stamina, on average.</summary>
    Dictionary<int, double> Hunt(int lottery, int stamina)
    {
        // Multiplies the chance of a share by the average count its subpool gives, and divides by
        // stamina. A share of weight 1 in 4, a prize of 2 fragments with weight 1 in 2, and 10
        // stamina yield 0.25 * 2 * 1 / 2 / 10 = 0.025. The cast to double comes first so that the
        // later divisions keep their fractions.
        var yields = from pool in Lotteries[lottery].GetLotteryPoolList()
                     from share in Pools.Group(pool)
                     let chance = (double)share.weight / Pools.Group(pool).Sum(it => it.weight)
                     from prize in SubPools.Group(share.subID)
                     where Fragments.Has(prize.itemID)
                     select (prize.itemID, Yield: chance * prize.itemNum * prize.weight / SubPools.Group(share.subID).Sum(it => it.weight) / stamina);
        // A fragment can be reached through several shares, and its yields add up. The keys are
        // the ids of fragments.
        return yields.GroupBy(it => it.itemID).ToDictionary(hero => hero.Key, hero => hero.Sum(it => it.Yield));
    }

    /// <summary>
    /// Compares each hunt with the next harder one. A fragment missing there counts as 0 and fails,
    /// while one that appears only in the harder hunt is not compared. The factor 0.9999 lets equal
    /// yields pass despite rounding.
    /// </summary>
    static bool IsSorted(Dictionary<int, double>[] hunts) => hunts.Zip(hunts.Skip(1)).All(pair =>
        pair.First.All(hero => pair.Second.GetValueOrDefault(hero.Key) > hero.Value * 0.9999));

    void CheckStory()
    {
        // In Story the rows are grouped by stage, and mapid is the number of the line within its
        // group. Index counts from 0, hence the + 1.
        Story.Needs([.. Stages.Keys])
            .Written(line => [line.info])
            .Refers(line => line.bonus, Finds.OrNone)
            .Holds(Story.Keys.All(stage => Story.Group(stage).Index().All(line => line.Item.mapid == line.Index + 1)),
                "the lines of each stage count from 1, in order: the dialogue ends at a gap");
        // The sign of talker decides how a row is read: above 0 it is the id of the speaking hero,
        // and below 0 info is a list of hero ids instead of speech.
        Story.Those(line => line.talker > 0).Refers(line => line.talker, Heroes);
        Story.Those(line => line.talker < 0).Lists(entrance => entrance.info, Heroes);

        Finds.Written(find => [find.desc])
            .Pays(find => [(find.itemid, find.itemcount)], Rewards)
            .Each(find => Story.Any(line => line.bonus == find.id), "no line of the story leads to it");
    }

    void CheckDocument()
    {
        var maps = XDocument.Load(Path.Combine(ShippedTables.Folder, "stage.xml")).Elements("objects").Elements("map");
        var paths = maps.ToLookup(map => (int?)map.Attribute("mapid"), map => (string?)map.Attribute("path"));
        // The lookup gives an empty sequence for an unknown mapid, so a missing map fails, as does
        // one entered twice. The path must match as text, down to the spaces.
        Boards.Each(board => paths[board.mapid].SequenceEqual([board.path]), "stage.xml shows the editor another floor, or none");
    }
}
