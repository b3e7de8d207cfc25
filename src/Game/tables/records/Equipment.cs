namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"equipinfo": a kind of equipment; with an index, one piece that the player owns.</summary>
    public struct EquipInfo
    {
        public int id;
        public string name, icon;
        public int dictionary;
        public int changenum;      // how many of item 20090 it becomes as a reward
        public int quality, star, open;
        public int lastid;         // its id in old saves
        public int part;           // EquipPartType
        public int hp, atk, intell, def, res, technique;
        public string skillname, skilldesc, skilldesc2, skilldesc3;
        public float hpadd, atkadd, intelladd, defadd, resadd, techniqueadd;  // for each level
        public int level, levelMax;
        public int enchantid;      // its set
        public int enchanttype1, enchantvalue1, enchanttype2, enchantvalue2, enchanttype3, enchantvalue3;  // its lines; type 0 = none
        public int exp, enchantquality, skilllevel;
        public int equipindex;     // the owned piece
        public int equipplayerid;  // the uuid of its wearer; 0 = free
        public int buffid;         // works from level 10
        public int num;
        public int damageadd, damageremit;
        public int hppercent, atkpercent, intpercent, defpercent, respercent, techniquepercent;
        public int ignoredef, deftechnique, techniquedamage, hit, miss, equipskillid;
    }

    /// <summary>"equipbuffinfo": up to three effects of a piece or a set.</summary>
    public class EquipBuffInfoBase
    {
        public int id, addbuff;
        public string buffname;
        public int playertype;
        public string desc;
        public int bufftype1, bufftype2, bufftype3;  // EquipBuffType; 0 = none
        public float value1base, value1add, value2base, value2add, value3base, value3add;  // base + add × buff level
        public int possibility, bufflv;
    }

    /// <summary>"equipbuffdesc": the text of an equipment effect.</summary>
    public class EquipBuffDesc
    {
        public int equipbufftype;
        public string desc;
        public int addbuff;
    }

    /// <summary>"equiplock": the price of locking this many lines.</summary>
    public class EquipLockInfo
    {
        public int num, itemid, itemcount;
    }

    /// <summary>"equipicon": the look of a part at a star.</summary>
    public struct EquipIconInfo
    {
        public int idx, star, part, weaponid, icon;
        public string name;
        public int quality, lotteryid;
    }

    /// <summary>"enchantbaseinfo": the range of an enchanted line.</summary>
    public class EnchantBaseInfo
    {
        public int id;                  // quality × 12 + type
        public int quality, type;
        public int valuemin, valuemax;  // both included
        public int valuesplit;
        public int price;               // counts in the row of type 1 only
    }

    /// <summary>"enchantmaxinfo": the enchanted lines that a part can have.</summary>
    public class EnchantMaxInfo
    {
        public int id;
        public int type;           // EquipPartType
        public string randomtype;  // types of lines, by ","
        public string name;
        public int hp, atk, intell, def, res, technique;
        public int hpp, atkp, intp, defp, resp, techniquep;
    }

    /// <summary>"enchantdescinfo": a set.</summary>
    public class EnchantDescInfo
    {
        public int id, icon;
        public string name, desc1, desc2, desc3;
        public int buff1, buff2, buff3;  // equipment buffs from two, four and five pieces on
    }

    /// <summary>"weaponbrokeninfo": the recipe that breaks a part through at a star.</summary>
    public struct WeaponBrokenInfo
    {
        public int id, part, star, itemid;
    }

    /// <summary>"weaponbrokeniteminfo": the materials of a breakthrough.</summary>
    public struct WeaponBrokenItemInfo
    {
        public int id, replaceitemid, num;
        public int itemid1, num1, itemid2, num2, itemid3, num3, itemid4, num4;
        public int price;
    }

    /// <summary>"sublimation": a level of sublimation, which strengthens every hero.</summary>
    public class SublimationInfo
    {
        public int lv;
        public string name, desc;
        public int totalpoint, addpoint, addmoney, quality, value;
        public int addhp, addatk, addint, adddef, addres, addtechnique;
        public int deftechnique, techniquedamage, ignoredef, damageadd, damageremit, hit, miss;
    }

    /// <summary>The slots; All is only a filter.</summary>
    public enum EquipPartType { Helmet = 1, Armor, Weapon, Shoes, Jewelry, All }
}
