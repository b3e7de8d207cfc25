using Piece = Halvex.HalvexStruct.PlayerClimbTowerEquipInfo;

namespace Halvex;

/// <summary>One step of work on a piece. The tab draws it, the dot tests it, and the button pays it.</summary>
/// <param name="After">What the piece becomes.</param>
/// <param name="Cost">Silver first.</param>
/// <param name="Gate">What forbids it, whatever the player owns.</param>
/// <param name="Needed">The grade or the leader's level that the gate asks for.</param>
public readonly record struct TowerOffer(Piece After, Price[] Cost, RtAlertInfo? Gate = null, int Needed = 0)
{
    public bool IsAtTop => Gate == RtAlertInfo.LevelLimit;

    public bool CanBeTakenBy(Holdings holdings) => Gate == null && Array.TrueForAll(Cost, holdings.Affords);
}

/// <summary>Knows the terms of the five kinds of work on tower equipment. A piece at level 0 works at the terms of level 1.</summary>
public sealed class TowerSmith(HalvexData tables)
{
    public static readonly ClimbEquipType[] Works =
        [ClimbEquipType.Strength, ClimbEquipType.MakeQuality, ClimbEquipType.Refine, ClimbEquipType.Inscriptions, ClimbEquipType.Awake];

    public TowerOffer OfferFor(Piece piece, ClimbEquipType work, int leaderLevel) => work switch
    {
        ClimbEquipType.Strength => StrengthEquip(piece, leaderLevel),
        ClimbEquipType.MakeQuality => MakeEquip(piece),
        ClimbEquipType.Refine => RefineEquip(piece),
        ClimbEquipType.Inscriptions => InscriptionEquip(piece),
        _ => AwakeEquip(piece),
    };

    public ClimbTowerEquipRefineItemInfo RefineRow(Piece piece) => tables.getClimbTowerEquipRefineItemInfo(Math.Max(1, piece.refinelv), piece.part);

    public ClimbTowerEquipInscriptionItemInfo InscriptionRow(Piece piece) =>
        tables.getClimbTowerEquipInscriptionItemInfo(Math.Max(1, piece.inscriptionlv), piece.part);

    /// <summary>As many steps as the <paramref name="stones"/> pay for, to the end of the level. It never asks for less than one.</summary>
    public TowerOffer RefineEquip(Piece piece, int stones = 0)
    {
        var row = RefineRow(piece);
        var left = row.count - piece.refinecount;
        if (left <= 0)
            return Finished(piece);

        var steps = Math.Clamp(stones / Math.Max(1, row.minlimit), 1, left);
        var after = piece with { refinecount = piece.refinecount + steps };
        if (steps == left)
            after.refinemasterlv = row.refinelv;

        // A new piece passes the first row twice.
        if (steps == left && row.nextlv >= 1)
            (after.refinelv, after.refinecount) = (piece.refinelv == 0 ? row.lv : row.nextlv, 0);
        return FromGrade(row.makequality, piece, after, new Price(row.itemid, steps * row.minlimit));
    }

    /// <summary>The piece when its present level of inscription is full. From level 0 that leads to level 2.</summary>
    public Piece FullyInscribed(Piece piece) => InscriptionRow(piece) is var row && row.nextlv >= 1
        ? piece with { inscriptionmasterlv = row.inscriptionlv, inscriptionlv = row.nextlv, inscriptioncount = 0 }
        : piece with { inscriptionmasterlv = row.inscriptionlv, inscriptioncount = row.count };

    TowerOffer StrengthEquip(Piece piece, int leaderLevel)
    {
        var row = tables.getClimbTowerEquipStrengthItemInfo(piece.strengthlv + 1);
        if (piece.strengthlv == 0)
            return new(piece, [], RtAlertInfo.NoEquip);
        if (row.lv <= piece.strengthlv)
            return Finished(piece);

        var silver = (EquipPartType)piece.part switch
        {
            EquipPartType.Helmet => row.helmetsilver,
            EquipPartType.Armor => row.armorsilver,
            EquipPartType.Weapon => row.weaponsilver,
            EquipPartType.Shoes => row.shoessilver,
            _ => row.jewelrysilver,
        };
        var offer = FromGrade(row.qualitylimit, piece, piece with { strengthlv = row.lv, strengthmasterlv = row.strengthmasterlv }, Price.Silver(silver));
        return offer.Gate == null && leaderLevel < row.limitlv
            ? offer with { Gate = RtAlertInfo.PlayeClimbEquipPlayerLevelLimit, Needed = row.limitlv }
            : offer;
    }

    TowerOffer MakeEquip(Piece piece)
    {
        var level = piece.makelv == 0 ? 1 : tables.getClimbTowerEquipMakeItemInfo(piece.makelv, piece.part).nextlv;
        var row = tables.getClimbTowerEquipMakeItemInfo(level, piece.part);
        if (level == 0 || row.idx == 0)
            return Finished(piece);
        var after = piece with { weaponid = row.weaponid, strengthlv = Math.Max(1, piece.strengthlv), makelv = row.makelv, makemasterlv = row.makelv };
        return new(after, Charged(Price.Silver(row.silver), new(row.itemid, row.itemcount), new(row.specialid, row.special)));
    }

    TowerOffer InscriptionEquip(Piece piece)
    {
        const int SpecialOnLastStep = 1;
        var row = InscriptionRow(piece);
        if (piece.inscriptioncount >= row.count)
            return Finished(piece);

        var isLast = piece.inscriptioncount + 1 == row.count;
        var (ordinary, special) = (new Price(row.itemid, row.itemcount), new Price(row.specialid, row.special));
        var after = isLast ? FullyInscribed(piece) : piece with { inscriptioncount = piece.inscriptioncount + 1 };
        return FromGrade(row.makequality, piece, after, row.itemtype != SpecialOnLastStep ? [special] : isLast ? [ordinary, special] : [ordinary]);
    }

    TowerOffer AwakeEquip(Piece piece)
    {
        var level = piece.awakelv == 0 ? 1 : tables.getClimbTowerEquipAwakeItemInfo(piece.awakelv, piece.part).nextlv;
        var row = tables.getClimbTowerEquipAwakeItemInfo(level, piece.part);
        if (level == 0 || row.idx == 0)
            return Finished(piece);
        var after = piece with { awakelv = row.awakelv, awakemasterlv = row.akwakemasterlv };
        return FromGrade(row.makequality, piece, after, new(row.itemid, row.itemcount), new(row.specialid, row.special));
    }

    static TowerOffer Finished(Piece piece) => new(piece, [], RtAlertInfo.LevelLimit);

    static TowerOffer FromGrade(int grade, Piece piece, Piece after, params Price[] cost) =>
        new(after, Charged(cost), piece.makelv == 0 ? RtAlertInfo.NoEquip : piece.makelv < grade ? RtAlertInfo.PlayeClimbEquipQualityLimit : null, grade);

    static Price[] Charged(params Price[] prices) => Array.FindAll(prices, static price => price.Amount > 0);
}
