/*
 * Computes six tables: one for each kind of work and one for the masters of all five. Files runs
 * the row builders over their levels: Strength gives one row a level for all pieces, while
 * ForEachPiece hands the other four each level with each piece. Those put their values through
 * Piece.Columns into the one column of the piece's stat. Next links the rows of a chain level by
 * level.
 */
namespace Halvex.Forge.Tables;

/// <summary>The five kinds of work on tower equipment, and their masters. Stats are in tenths.</summary>
static class TowerEquipment
{
    const int Grades = 10, LevelsInGrade = 10, Inscriptions = 8, Awakenings = 6;
    /// <summary>
    /// Indexed by the number itself, hence the zero in front. A grade above ten would overrun this
    /// string and also Makes, which has ten entries.
    /// </summary>
    const string Numerals = "零一二三四五六七八九十";

    /// <summary>For each grade: which model of its part a piece looks like, and the price of making it.</summary>
    static readonly (int Model, int Silver, int Stones, int Sand)[] Makes =
    [
        (1, 500, 10, 0), (3, 2_000, 10, 0), (4, 5_000, 20, 0), (5, 10_000, 40, 0), (6, 20_000, 70, 5),
        (7, 40_000, 110, 8), (8, 70_000, 160, 12), (9, 110_000, 220, 16), (11, 160_000, 300, 22), (12, 220_000, 400, 30),
    ];

    public static TableFile[] Files() =>
    [
        TableFile.Of("climbtowerequipstrengthitem", Enumerable.Range(1, Grades * LevelsInGrade).Select(Strength)),
        TableFile.Of("climbtowerequipmakeitem", ForEachPiece(1, Grades, Make)),
        TableFile.Of("climbtowerequiprefineitem", ForEachPiece(0, Grades, Refine)),
        TableFile.Of("climbtowerequipinscriptionitem", ForEachPiece(0, Inscriptions, Inscribe)),
        TableFile.Of("climbtowerequipawakeitem", ForEachPiece(1, Awakenings, Awaken)),
        TableFile.Of<ClimbTowerEquipPartAddInfo>("climbtowerequippart",
        [
            .. Masters(ClimbEquipType.Strength, "强化", Grades, 1, level => $"强化至{level * LevelsInGrade}级"),
            .. Masters(ClimbEquipType.MakeQuality, "打造", Grades, 2, level => $"打造至{Numerals[level]}阶"),
            .. Masters(ClimbEquipType.Refine, "精炼", Grades, 1, level => $"炼满{Numerals[level]}阶"),
            .. Masters(ClimbEquipType.Inscriptions, "铭刻", Inscriptions, 2, level => $"刻满{Numerals[level]}阶"),
            .. Masters(ClimbEquipType.Awake, "觉醒", Awakenings, 4, level => $"觉醒至{Numerals[level]}阶"),
        ]),
    ];

    /// <summary>
    /// The limit rises just after a full ten, the master on it: level 10 gives qualitylimit 1 and
    /// strengthmasterlv 1, level 11 gives 2 and 1.
    /// </summary>
    static ClimbTowerEquipStrengthItemInfo Strength(int level) => new()
    {
        lv = level,
        nextlv = Next(level, Grades * LevelsInGrade),
        qualitylimit = 1 + (level - 1) / LevelsInGrade,
        limitlv = level,
        itemid = Goods.Silver,
        weaponsilver = 36 * level,
        armorsilver = 33 * level,
        helmetsilver = 30 * level,
        shoessilver = 27 * level,
        jewelrysilver = 30 * level,
        strengthmasterlv = level / LevelsInGrade,
    };

    static ClimbTowerEquipMakeItemInfo Make(int grade, Piece piece)
    {
        // A weapon has 40 at grade 1, 95 at grade 2 and 895 at grade 10. Worth rounds up, so that
        // 95 becomes 24 for a helmet and 285 for armor.
        int Base(int of) => piece.Worth(5 * of * of + 40 * of - 5);
        // Rounding up matters here: at grade 1 a weapon grows by 3, and a helmet's quarter of that
        // would otherwise be 0 instead of 1.
        int Growth(int of) => piece.Worth(of + 2);

        var (model, silver, stones, sand) = Makes[grade - 1];
        // The top grade has no next one, so its nextvalue and qualityvalue repeat its own numbers.
        var row = new ClimbTowerEquipMakeItemInfo
        {
            idx = Id(grade, piece),
            lv = grade,
            nextlv = Next(grade, Grades),
            name = $"{piece.Name}{Numerals[grade]}阶",
            quality = (grade - 1) / 2,
            weaponid = 50000 + 1000 * piece.Part + model,
            part = piece.Part,
            makelv = grade,
            itemid = grade == 1 ? Goods.CloudStone : Goods.StarIron,
            itemcount = stones,
            silver = silver,
            specialid = sand > 0 ? Goods.MoonSand : 0,
            special = sand,
            nextvalue = Base(Math.Min(grade + 1, Grades)),
            qualityvalue = Growth(Math.Min(grade + 1, Grades)),
        };
        (row.basedef, row.basehp, row.baseatk, row.baseres, row.baseintell) = piece.Columns(Base(grade));
        (row.adddef, row.addhp, row.addatk, row.addres, row.addintell) = piece.Columns(Growth(grade));
        return row;
    }

    // A new piece works through level 0 at the price of level 1, and then through level 1 itself.
    static ClimbTowerEquipRefineItemInfo Refine(int level, Piece piece)
    {
        const int Steps = 5;
        var (size, step) = (Math.Max(1, level), piece.Worth(4));
        // What the earlier levels gave is in totaladd, five steps of step * size for each. The 1
        // in it stands for level 0: a weapon at level 2 has 5 * 4 * (1 + 1) = 40, 20 each from
        // levels 0 and 1. Level 0 needs its own case, since Sum(-1) is 0 and the 1 would remain.
        var row = new ClimbTowerEquipRefineItemInfo
        {
            idx = Id(level, piece),
            lv = level,
            nextlv = Next(level, Grades),
            part = piece.Part,
            makequality = size,
            refinelv = level,
            total = Steps * 10 * size,
            itemid = Goods.CloudStone,
            minlimit = 10 * size,
            limitadd = 10 * size,
            count = Steps,
            totaladd = level == 0 ? 0 : Steps * step * (1 + Sum(level - 1)),
        };
        (row.def, row.hp, row.atk, row.res, row.intell) = piece.Columns(step * size);
        return row;
    }

    // Unlike refining, a new piece goes from level 0 straight to level 2.
    static ClimbTowerEquipInscriptionItemInfo Inscribe(int level, Piece piece)
    {
        const int Steps = 4;
        var (size, step) = (Math.Max(1, level), piece.Worth(8));
        // Here totaladd sums by size, so it is 0 at both level 0 and level 1, and the two count
        // once. A weapon at level 3 has 4 * 8 * (1 + 2) = 96.
        var row = new ClimbTowerEquipInscriptionItemInfo
        {
            idx = Id(level, piece),
            lv = level,
            nextlv = Next(level, Inscriptions),
            part = piece.Part,
            makequality = size + 1,
            inscriptionlv = level,
            itemtype = 1,
            itemid = Goods.MoonSand,
            itemcount = size,
            total = Steps * size,
            specialid = Goods.StarIron,
            special = 10 * size,
            count = Steps,
            totaladd = Steps * step * Sum(size - 1),
        };
        (row.def, row.hp, row.atk, row.res, row.intell) = piece.Columns(step * size);
        return row;
    }

    // Only the row of the piece's own level counts, so each row holds what the earlier ones gave.
    static ClimbTowerEquipAwakeItemInfo Awaken(int level, Piece piece)
    {
        // Each text names only what its own level adds, while the fields below keep the earlier
        // extras too. Its place must match the level tested there, and each awakening needs an
        // entry.
        string[] gifts = ["", "", "，另得少许暴击", "，另得抗暴+2%", "，另得增伤+1%", "，另得减伤+1%"];
        var row = new ClimbTowerEquipAwakeItemInfo
        {
            idx = Id(level, piece),
            lv = level,
            nextlv = Next(level, Awakenings),
            part = piece.Part,
            akwakemasterlv = level,
            itemid = Goods.SunStone,
            itemcount = level,
            specialid = Goods.MoonSand,
            special = 10 * level,
            desc = $"{Numerals[level]}阶：{piece.Stat}+{2 * level}%{gifts[level - 1]}",
            makequality = level + 2,
            awakelv = level,
            addtechnique = level >= 3 ? 2 : 0,
            deftechnique = level >= 4 ? 2 : 0,
            damageadd = level >= 5 ? 1 : 0,
            damageremit = level >= 6 ? 1 : 0,
        };
        (row.defp, row.hpp, row.atkp, row.resp, row.intellp) = piece.Columns(2 * level);
        return row;
    }

    /// <summary>
    /// Each row holds the sum of the levels up to it, in all five stats: awakening at level 3 has 4
    /// * 6 = 24 attack, 72 hp and 6 defence. The kinds share one table, and idx keeps them apart
    /// while top is below 100.
    /// </summary>
    static IEnumerable<ClimbTowerEquipPartAddInfo> Masters(ClimbEquipType work, string name, int top, int attack, Func<int, string> goal) =>
        Enumerable.Range(1, top).Select(level => new ClimbTowerEquipPartAddInfo
        {
            idx = 100 * (int)work + level,
            lv = level,
            nextlv = Next(level, top),
            name = $"{name}大师{Numerals[level]}重",
            type = (int)work,
            desc = $"五件全部{goal(level)}",
            hp = Piece.Armor.Worth(attack * Sum(level)),
            atk = Piece.Weapon.Worth(attack * Sum(level)),
            intell = Piece.Jewelry.Worth(attack * Sum(level)),
            res = Piece.Shoes.Worth(attack * Sum(level)),
            def = Piece.Helmet.Worth(attack * Sum(level)),
        });

    /// <summary>
    /// Both ends are included, and all pieces of a level come before the next level.
    /// </summary>
    static IEnumerable<T> ForEachPiece<T>(int first, int last, Func<int, Piece, T> row) =>
        Enumerable.Range(first, last - first + 1).SelectMany(_ => Piece.All, row);

    /// <summary>
    /// Unique only while Part is a single digit.
    /// </summary>
    static int Id(int level, Piece piece) => 10 * level + piece.Part;

    /// <summary>
    /// The last level gets 0, which ends the chain.
    /// </summary>
    static int Next(int level, int top) => level < top ? level + 1 : 0;

    /// <summary>1 + 2 + … + n.</summary>
    static int Sum(int n) => n * (n + 1) / 2;
}
