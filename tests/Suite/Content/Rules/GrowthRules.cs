/*
 * Checks the tables of growth largely as chains and grids. Chains, such as levels, weapon steps
 * and album steps, must lead from row to row without a break. Grids, such as stats by kind and
 * star, need a row for each pair. Other rules hold copied or computed columns equal to their
 * source, so a change in one table often calls for the same change in another.
 */
namespace Halvex.Tests.Content;

/// <summary>How heroes grow: levels, stars, rebirths, their own weapons, the album and the records.</summary>
public class GrowthRules : Rules
{
    const int TopLevel = 120, TopStar = 13;

    static readonly int[] AllStars = Ids.From(1, TopStar), AllRebirths = Ids.From(1, 7);

    // Common soldiers fight at quality 1.
    static readonly int[] FightingQualities = [1, .. Qualities];

    protected override void Check()
    {
        CheckLevels();
        CheckStars();
        CheckStats();
        CheckOwnWeapons();
        CheckAlbum();
        CheckRecords();
    }

    /// <summary>
    /// Totals add up row by row: if leadtotal is 100 at level 1 and leadnext is 150 at level 2,
    /// leadtotal must be 250 at level 2. Changing one step therefore shifts the totals of its level
    /// and of those above.
    /// </summary>
    void CheckLevels() =>
        Levels.Holds(Levels.Select(row => row.id).SequenceEqual(Ids.From(1, TopLevel)), $"levels run from 1 to {TopLevel}, in order")
            .Each(row => row.level == row.id, "level must repeat the id")
            .Positive(row => [row.leadnext, row.brokennext, row.playernext, row.linkexp])
            .Each(row => row.rougeexp > 0 == row.level < TopLevel, "rougeexp is 0 at the top level, and only there")
            .Each(row => Totals(row).SequenceEqual(Totals(Levels[row.id - 1]).Zip(Steps(row), (total, step) => total + step)),
                "each total must be that of the level before plus this level's step");

    /// <summary>
    /// Zip pairs these with Totals by position, so both arrays must name their columns in the same
    /// order.
    /// </summary>
    static int[] Steps(ExpBaseInfo row) => [row.leadnext, row.brokennext, row.playernext, row.linkexp, row.rougeexp];

    static int[] Totals(ExpBaseInfo row) => [row.leadtotal, row.brokentotal, row.playertotal, row.linkexptotal, row.rougeexptotal];

    void CheckStars()
    {
        Stars.Needs(AllStars)
            .Positive(star => [star.quality2, star.quality4])
            .Each(star => star.quality3 == star.quality2, "quality3 must equal quality2: one is shown and the other paid")
            .Refers(star => star.itemid, Goods.OrNone);

        // Heroes of quality 5 begin at star 8, and row 1 is the price of a hero never met.
        Stars.Those(star => star.idx is 1 or >= 8).Positive(star => [star.quality5]);
    }

    void CheckStats()
    {
        // The three grids pair kind, quality and star two by two, so a higher TopStar asks for new
        // rows in QualityStats and StarStats at once.
        KindStats.Covers(row => (row.type, row.quality), Pairs(Kinds, FightingQualities));
        QualityStats.Covers(row => (row.quality, row.star), Pairs(FightingQualities, AllStars));
        StarStats.Covers(row => (row.type, row.star), Pairs(Kinds, AllStars));
        FightValueWeights.Needs(1);

        RebirthTexts.Covers(row => (row.type, row.reborncount), Pairs(Kinds, AllRebirths));
        // There is a row for each type and reborncount, yet basevalue is read from the row whose
        // idx equals the reborncount. All types must therefore share it: a row with reborncount 3
        // needs the basevalue of idx 3, whatever its type.
        Rebirths.Covers(row => (row.type, row.reborncount), Pairs(Kinds, AllRebirths))
            .Positive(row => [row.reborncount, row.basevalue])
            .Each(row => Rebirths[row.reborncount].basevalue == row.basevalue, "basevalue is read from the row whose idx is the reborncount");
        // The texts are taken in table order and the stations from 1 to 7, so swapped rows in
        // RebirthTexts fail just as changed words do.
        RebirthPaths.Covers(row => row.type, Kinds)
            .Written(row => [row.name, row.basicdesc])
            .Each(row => Stations(row).SequenceEqual(RebirthTexts.Where(text => text.type == row.type).Select(text => text.desc)),
                "reborn1 to reborn7 must repeat the texts of its type in reborndesc");
    }

    static string[] Stations(PlayeRrebornDescInfo row) =>
        [row.reborn1, row.reborn2, row.reborn3, row.reborn4, row.reborn5, row.reborn6, row.reborn7];

    void CheckOwnWeapons()
    {
        // Level 99 leads to 100, and level 100 ends the chain with 0.
        OwnWeaponLevels.Covers(step => step.lv, Ids.From(1, 100))
            .Each(step => step.nextlevel == (step.lv < 100 ? step.lv + 1 : 0), "levels follow each other up to 100")
            .Refers(step => step.brokenitem, Goods)
            .Refers(step => step.brokenitem2, Goods.OrNone);
        OwnWeapons.Written(weapon => [weapon.name]).Refers(weapon => weapon.nextid, OwnWeapons.OrNone);

        Heroes.Those(hero => hero.open == 1).Refers(hero => hero.exclusiveweaponbasicid, OwnWeapons);
        // The fold ignores its counter and follows nextid nine times, which leads from the first
        // weapon to the tenth. Heroes whose exclusiveweaponid is 0 are not held to this.
        Heroes.Those(hero => hero.exclusiveweaponid != 0)
            .Each(hero => Ids.From(1, 9).Aggregate(hero.exclusiveweaponbasicid, (id, _) => OwnWeapons[id].nextid) == hero.exclusiveweaponid,
                "its own weapon must be the tenth of the chain that begins at exclusiveweaponbasicid");
    }

    void CheckAlbum()
    {
        // group and quality are copies, so a change to a hero has to be repeated in its scroll. A
        // scroll must begin at a step of star 0.
        Album.Refers(scroll => scroll.heroid, Heroes)
            .Unique(scroll => scroll.heroid)
            .Each(scroll => (scroll.group, scroll.quality) == (Heroes[scroll.heroid].group, Heroes[scroll.heroid].quality),
                "group and quality must be those of its hero")
            .Refers(scroll => scroll.basicid, AlbumSteps.Those(step => step.star == 0, "blank scrolls"));
        // A step of star 4 must name one of star 5, and a step of star 13 must hold 0.
        AlbumSteps.Each(step => step.star == TopStar ? step.next == 0 : AlbumSteps[step.next].star == step.star + 1,
            $"next leads one star higher, and ends at star {TopStar}");
    }

    void CheckRecords()
    {
        // A hero named twice counts once, so four filled slots with one repeat give 3, and a count
        // of 4 is refused. With count 5 and herolvmax 20, lvmax must be 100, and the lv3limit of
        // the skill may not pass that. Prices are then asked for each quality from level 0 up, not
        // just for the levels that a hero can hold at first.
        Records.Refers(record => HeroesOf(record), Heroes, "a heroid")
            .Within(record => record.count, 4, 6)
            .Each(record => HeroesOf(record).Distinct().Count() == record.count, "count must be the number of its different heroes")
            .Each(record => record.lvmax == record.count * record.herolvmax, "lvmax must be count times herolvmax")
            .Refers(record => record.skillid, RecordSkills)
            .Each(record => RecordSkills[record.skillid].lv3limit <= record.lvmax, "the last level of its skill is out of reach")
            .Each(record => Pairs(Qualities, Ids.From(0, record.herolvmax)).All(HasPrice),
                "recordslvbaseinfo lacks a price for one of its levels");

        // Equal limits are refused as well, so no two steps of a skill open at the same level.
        RecordSkills.Each(skill => skill.lv1limit < skill.lv2limit && skill.lv2limit < skill.lv3limit, "its limits must rise")
            .Positive(skill => [skill.num1, skill.num2, skill.num3])
            .Refers(skill => skill.itemid, Goods)
            .Formats(skill => skill.desc, _ => 1);
    }

    /// <summary>
    /// A 0 is an empty slot and may stand anywhere among the six.
    /// </summary>
    static int[] HeroesOf(RecordInfo record) =>
        [.. new[] { record.heroid1, record.heroid2, record.heroid3, record.heroid4, record.heroid5, record.heroid6 }.Where(id => id != 0)];

    /// <summary>
    /// Both ends of a row's range count: lvmin 0 and lvmax 9 give a price to level 9, while level
    /// 10 needs another row. A row with neednum 0 is no price.
    /// </summary>
    bool HasPrice((int Quality, int Level) step) =>
        RecordLevels.Any(row => row.quality == step.Quality && row.lvmin <= step.Level && step.Level <= row.lvmax && row.neednum > 0);
}
