namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"roulettetalent": a talent of the wheel.</summary>
    public struct RouleteTalent
    {
        public int id;
        public string name;
        public int icon, posx, posy;
        public int up, left, skill, right;  // skill is a wheel skill or 0; the others draw a connector unless 0
        public string desc;
        public string bufflist;             // wheel buff ids, by ","
        public int value;
        public int point;                   // its price
        public int count;
        public string unlock;               // the talents that it needs, by ","
    }

    /// <summary>"rouletteskillinfo": a skill of the wheel.</summary>
    public struct RouletteSkill
    {
        public int id;
        public string name, desc;
        public int icon, mana;
    }

    /// <summary>"rouletteequip": a piece of wheel equipment.</summary>
    public struct RouletteEquip
    {
        public int id;
        public string name;
        public int icon;
        public string desc;
        public string bufflist;        // wheel buff ids, by ","
        public int price, part, sell;  // in the wheel's own gold; part is the slot
    }

    /// <summary>"roulettelevel": a level to choose, and from id 3001 on also a turn of the run.</summary>
    public struct RouletteLevel
    {
        public int id;
        public string name, desc;
        public int damage;
        public int turn;  // the limit of turns
        public int count, unlock, addpoint, limitmin;
    }

    /// <summary>"roulettebuffinfo": an effect in the wheel.</summary>
    public class RouletteBuffInfo
    {
        public int id;
        public string desc;
        public int bufftype1;  // RouletteSkillBuffType
        public int value1base;
        public float valueadd;
        public int value1max, continuetime;
    }

    /// <summary>"rouletteexp": a level within a run.</summary>
    public class RouletteExpInfo
    {
        public int id, lv;
        public int nextlevel;  // the id of the next row
        public int exp, exptotal;
        public int hp, mp;     // maxima
        public int point;      // talent points gained
    }
}
