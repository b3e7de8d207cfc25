namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"heroprobasicinfo": tenths of the stats, by profession type and quality.</summary>
    public class HeroProBasicInfo
    {
        public int idx, type, star, quality;
        public int hp, atk, intell, def, res;
        public int addhp, addatk, addintell, adddef, addres;  // for each hero level
    }

    /// <summary>"heroqualitybasicinfo": tenths of the stats, by quality and star.</summary>
    public class HeroQualityBasicInfo
    {
        public int idx, type, star, quality;
        public int hp, atk, intell, def, res;
    }

    /// <summary>"herostarbasicinfo": damage dealt and spared, by profession type and star.</summary>
    public class HeroStarBasicInfo
    {
        public int idx, type, star, quality;
        public int hp, atk, intell, def, res;
        public int addhp, addatk, addintell, addres, adddef;
        public int damage, damageremit;  // percent; the only two that count
    }

    /// <summary>"playerfight": the weight of each stat in the fight value.</summary>
    public class PlayerFightBaseInfo
    {
        public int idx;
        public float hp, atk, intell, def, res, technique;
    }

    /// <summary>"reborninfo": what a rebirth adds.</summary>
    public struct RebornInfo
    {
        public int idx, type;
        public string name;
        public int reborncount;
        public int addhp, addatk, addintell, addres, adddef;
        public int damage, damageremit;
        public float basevalue;  // the share of a top hero's stats that comes on top
    }

    /// <summary>"reborndesc": the text of a rebirth.</summary>
    public struct RebornInfoDesc
    {
        public int idx, type;
        public string name;
        public int reborncount;
        public string desc;
    }

    /// <summary>"playerreborndesc": all seven rebirths of one kind of profession, at a glance.</summary>
    public struct PlayeRrebornDescInfo
    {
        public int id;
        public string name;
        public int type;
        public string basicdesc, reborn1, reborn2, reborn3, reborn4, reborn5, reborn6, reborn7;
    }

    /// <summary>"exp": one level of every curve; a total is the experience that completes the level.</summary>
    public struct ExpBaseInfo
    {
        public int id, level;
        public int leadnext, leadtotal;      // the leader
        public int brokennext, brokentotal;  // equipment
        public int playernext, playertotal;  // heroes
        public int linkexp, linkexptotal;
        public int rougeexp, rougeexptotal;
    }

    /// <summary>"brokenstar": the price of a hero's next star.</summary>
    public struct BrokenStarInfo
    {
        public int idx, star;
        public string name;
        public int showstar;
        public int quality5, quality4, quality3, quality2;
        public int quality5remain, quality4remain, quality3remain, quality2remain;
        public int itemid, itemcount;
    }

    /// <summary>"exclusiveweaponbasic": a hero's own weapon at one stage.</summary>
    public struct ExclusiveWeaponBasicInfo
    {
        public int id;
        public string name, desc1, desc2, desc3;
        public int nextid, level, levelmax, quality, icon;
    }

    /// <summary>"exclusiveweaponexp": one level of an exclusive weapon.</summary>
    public struct ExclusiveWeaponExpInfo
    {
        public int id, lv, nextlevel, exp, exptotal;
        public int brokenitem, beokennum, brokenitem2, beokennum2;
        public int hp, atk, res;
    }

    /// <summary>"picturescroll": a hero's scroll in the album.</summary>
    public struct PictureScrollList
    {
        public int idx;
        public string name;
        public int heroid, group, quality;
        public int basicid;  // the scroll's first stage
    }

    /// <summary>"picturescrollbasic": one stage of a scroll.</summary>
    public struct PictureScrollBasicInfo
    {
        public int idx;
        public int next;           // 0 = the last
        public string desc;
        public int star, quality;
        public string qualityname;
        public int hp, atk, intell, res, def;
        public int damage, remit;  // percent
    }

    /// <summary>"records": a collection of famous heroes.</summary>
    public struct RecordInfo
    {
        public int idx;
        public string name;
        public int herolvmax, lvmax, count, skillid;
        public int heroid1, heroid2, heroid3, heroid4, heroid5, heroid6;
        public int hp, atk, intell, def, res;
    }

    /// <summary>"recordslvbaseinfo": the price of a hero's levels in a record.</summary>
    public struct RecordBasicItemInfo
    {
        public int idx;
        public string name;
        public int quality;
        public int lvmax, lvmin;  // both included
        public int lvlimit, neednum;
    }

    /// <summary>"recordsskillbaseinfo": the skill of a record, in three grades.</summary>
    public struct RecordSkillInfo
    {
        public int idx;
        public string name, desc, adddesc;
        public int lvmax;
        public int lv1add, lv2add, lv3add;
        public int lv1limit, lv2limit, lv3limit;
        public int itemid, num1, num2, num3;
    }
}
