namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"arrowinfo": a line of research.</summary>
    public struct ArrowInfo
    {
        public int id;      // ArrowLevelUpType
        public int group;   // its tab, a UIPlaneType
        public int type;    // 1 and 7 show whole numbers
        public string name, desc, unit;
        public float basevalue;
        public int max;     // the cap of basevalue + addvalue × level; 0 = none
        public float addvalue;
        public int runshare;    // what a purchase in a run adds, in per cent of what the hero brought; at least one level
        public int unlock;  // 1 = owned from the start
    }

    /// <summary>"arrowgold": the price of leaving a level of research; 0 = by formula.</summary>
    public struct ArrowGoldInfo
    {
        public int level;
        public int stone;  // gold, between fights
        public int luck;   // luck, within a fight
    }

    /// <summary>"arrowenemyinfo": an enemy's strength and worth at a level.</summary>
    public struct ArrowEnemyInfo
    {
        public int level, atk, hp, def, speed;
        public float luckvalue, luckstonevalue;
    }

    /// <summary>"arrowcardinfo": a talent card, and the item that grants it.</summary>
    public struct ArrowSkillCardInfo
    {
        public int id, group, quality, icon, tip, compsetype;
        public int showtype;                      // 0 = on offer
        public int swordid;
        public string name, desc;
        public string desc1;                      // a format for the two values
        public string passivebufflist, bufflist;  // archery buff ids, by ",": always, while cast
        public int mana;
        public int skillcd;                       // seconds
        public int skilltype;
        public float timebase, timeadd;           // seconds: base + add × level, as the values
        public float basevalue, addvalue, basevalue2, addvalue2;
        public int max;
        public int brokenid, brokennum;           // what a second copy pays; the same item buys levels
    }

    /// <summary>"arrowspellinfo": a spell; it grows as a talent card does.</summary>
    public struct ArrowSpellCardInfo
    {
        public int id, group, quality, icon;
        public int type;  // 0 = not on offer
        public string name, desc, desc1;
        public string passivebufflist, bufflist;
        public int mana, skillcd, skilltype;
        public float timebase, timeadd;
        public float basevalue, addvalue, basevalue2, addvalue2;
        public int max, brokenid, brokennum;
    }

    /// <summary>"arrowcarditeminfo": the price of leaving a card level.</summary>
    public struct ArrowSkillCardItemInfo
    {
        public int level;
        public int next;       // 0 = the top
        public int itemcount;  // of the card's brokenid
        public int price;      // diamonds
    }

    /// <summary>"arrowcomposecardinfo": two cards of a fight that merge into a third.</summary>
    public class ArrowCardComposeInfo
    {
        public int id;
        public int composeid1, composeid2;  // the active one, the passive one
        public int targetid;
    }

    /// <summary>"arrowfightbuffinfo": an effect of a card.</summary>
    public class ArrowBuffInfo
    {
        public int id;
        public string desc;
        public int bufftype1;   // ArrowSkillBuffType
        public int value1base;
        public float valueadd;  // for each card level
        public int value1max, continuetime;
    }

    /// <summary>The lines of research.</summary>
    public enum ArrowLevelUpType
    {
        ArrowAtk = 1, ArrowSpeed, ArrowRange, ArrowMeter, ArrowCrit, ArrowCritDamage, TowerHp, TowerHpReq, Mana, ManaReq,
        LuckBase, LuckPass, LuckStoneBase, LuckStonePass, ArrowExpBase, ArrowExpBaseAdd, ArrowBrokenDef, ArrowBrokenDefP,
        ArrowExpRange, ArrowBrokenItem,
    }

    /// <summary>The tabs of research, and the pause screen.</summary>
    public enum UIPlaneType { Nothing, Arrow, Tower, Luck, Pause }
}
