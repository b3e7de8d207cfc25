namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"item": a plain item.</summary>
    public struct ItemInfo
    {
        public int id, count;
        public string name, icon, desc;
        public int type;     // AItem.ItemValueType
        public int quality;
        public int value;    // what it is worth for that use
        public int moneytype, price;
        public int usetype;  // 1 = the bag shows an action button
        public int hide;
    }

    /// <summary>"stuff": a material.</summary>
    public struct StuffInfo
    {
        public int id;
        public string name;
        public int icon;
        public string desc;
        public int quality, type, count;
    }

    /// <summary>"broken": a hero's fragment.</summary>
    public struct BrokenInfo
    {
        public int id;
        public string name;
        public int icon;
        public string desc;
        public int quality, type, count;
        public int targetid;     // the hero
        public int targetcount;  // how many recruit him, and what a second copy of him pays
        public int synthesisid;
    }

    /// <summary>"itemcompose": a recipe.</summary>
    public class ItemComposeInfo
    {
        public int idx, name, quality, exp, lv, changeitem, silver, itemid, num;
    }

    /// <summary>"decompose": what taking a piece of this quality apart yields.</summary>
    public class DecomposeInfo
    {
        public int idx, name, quality, exp, extraexp, silver, itemid, num;
    }
}
