namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>So many of one item: an entry of the bag, a reward or a cost.</summary>
    public struct PlayerItemInfo(int itemid, int itemcount)
    {
        public int itemid = itemid, itemcount = itemcount;
        public int needitemId, needitemNum;  // its price, where it is on sale
    }

    /// <summary>A hero of the roster as he is saved, or one made up for a side of a battle.</summary>
    public struct PlayerInfo
    {
        public int uuid;
        public int Postion;
        public int ProfessionID;
        public int Type;     // 0 = the player's own
        public int InfoId;   // his row of "playerinfo"
        public int X, Y;
        public int proexp, heroexp, reborn;
        public int hp, mp;
        public int useskin;  // 0 = his own look
        public int[] skins;
        public int useicon;  // 0 = his own portrait
        public int[] icons;
        public int star, quality, basicquality;
        public int mode, master, level;
        public int selectlinkid, selectlinkidx, soldierid;
        public string ProfessionSkillful, ProfessionList, Equiplist, skilllist;
        public int fightvalue;
        public PlayerEquipInfo[] equiplist;  // what he wears, newest first
        public int addhp, addatk, addint, adddef, addres, addtechnique;
        public int deftechnique, techniquedamage, ignoredef, damageadd, damageremit, hit, miss;
        public int select, autoatk;
        public int[] autoskill;
        public int teamidx, cityenemylv, herolinkon;
        public int exclusiveweaponid, exclusiveweaponlv, exclusivebroken, exclusiveweaponmaxlevel;
    }

    /// <summary>The saved roster.</summary>
    public class PlayerInfoList
    {
        public int playerindex;  // counts the uuids given out
        public PlayerInfo[] list = [];
    }

    /// <summary>A piece that a hero wears.</summary>
    public struct PlayerEquipInfo
    {
        public int uid;
        public int equipidx;  // its index in the equipment store; 0 = known by its kind only
        public int equipid, equipskillid;
    }

    /// <summary>A piece of equipment as it is saved.</summary>
    public struct PlayerEquipItemInfo
    {
        public int equipindex, itemid, itemcount, itemType;
        public int level, exp, star, levelmax;
        public int enchantid, enchantquality;
        public int enchanttype1, enchantvalue1, enchanttype2, enchantvalue2, enchanttype3, enchantvalue3;
        public int skillid, skilllevel;
        public int equipplayerid;  // the uuid of its wearer; 0 = free
    }
}
