namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"climbtowerequippart": the bonus for a level of mastery in one kind of work.</summary>
    public struct ClimbTowerEquipPartAddInfo
    {
        public int idx, lv, nextlv;
        public string name;
        public int type;  // ClimbEquipType
        public string desc;
        public int hp, atk, intell, res, def;
    }

    /// <summary>"climbtowerequipstrengthitem": a level of strengthening.</summary>
    public struct ClimbTowerEquipStrengthItemInfo
    {
        public int lv, nextlv;
        public string name;
        public int qualitylimit, limitlv, itemid;
        public int weaponsilver, weapontotal, armorsilver, armortotal, helmetsilver, helmettotal, shoessilver;
        public int shoestotal, jewelrysilver, bajewelrytotalseatk;
        public int strengthmasterlv;
    }

    /// <summary>"climbtowerequipmakeitem": a level of making, for one part.</summary>
    public struct ClimbTowerEquipMakeItemInfo
    {
        public int idx, lv, nextlv;
        public string name;
        public int quality, weaponid, part, makelv, itemid, itemcount, silver, specialid, special;
        public string desc;
        public int nextvalue, qualityvalue;
        public int basehp, baseatk, baseintell, baseres, basedef;
        public int addhp, addatk, addintell, addres, adddef;
    }

    /// <summary>"climbtowerequiprefineitem": a level of refining, for one part.</summary>
    public struct ClimbTowerEquipRefineItemInfo
    {
        public int idx, lv, nextlv;
        public string name;
        public int part, makequality, refinelv, total, itemid, minlimit, limitadd, count, totaladd;
        public int hp, atk, intell, res, def;
    }

    /// <summary>"climbtowerequipinscriptionitem": a level of inscription, for one part.</summary>
    public struct ClimbTowerEquipInscriptionItemInfo
    {
        public int idx, lv, nextlv;
        public string name;
        public int part, makequality, inscriptionlv, itemtype, itemid, itemcount, total, specialid, special, count;
        public int totaladd;
        public int hp, atk, intell, res, def;
    }

    /// <summary>"climbtowerequipawakeitem": a level of awakening, for one part.</summary>
    public struct ClimbTowerEquipAwakeItemInfo
    {
        public int idx, lv;
        public string name;
        public int nextlv, weaponid, part, akwakemasterlv, itemid, itemcount, specialid, special;
        public string desc;
        public int makequality, awakelv;
        public int hpp, atkp, intellp, resp, defp;  // percent
        public int addhp, addatk, addintell, addres, adddef, addtechnique;
        public int deftechnique, techniquedamage, ignoredef, damageadd, damageremit, hit, miss;
    }

    /// <summary>The kinds of work on tower equipment; All is only a filter.</summary>
    public enum ClimbEquipType { Strength = 1, MakeQuality, Refine, Inscriptions, Awake, All }
}
