namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"zhiye": a profession.</summary>
    public struct ProfessionInfo
    {
        public int id;
        public string name;
        public int level;
        public int basicpro;               // the first profession of its line
        public int atkskillid;             // the normal attack
        public int mp, hp, atk, def, intell, res, technique;
        public int protype;                // 1 attack, 2 assault, 3 support, 4 defence
        public int range;                  // tiles moved in a turn
        public int atkrange, atktype, damagetype, exp, nextexp;
        public string skill;               // skill ids, by ";"
        public string zhaungzhi;
        public int canchange, mapicon;
        public int idleicon;               // professions that share it form a group
        public int attackicon, deficon;
        public string desc;
        public int selecticon, professionitemid;
        public int soldierid1, soldierid2, skillid1, skillid2;
        public int hpadd, atkadd, defadd, intelladd, resadd, techniqueadd;
        public string proadvantage;
        public string proadvantagebuffid;  // fight buff ids, by ","

        /// <summary>Its level in words.</summary>
        public readonly string Rank => $"{GameConfig.bignum.ElementAtOrDefault(level - 1)}阶";
    }

    /// <summary>"jineng": a skill of the grid battle.</summary>
    public struct Skill
    {
        public int id;
        public string name;
        public int random;
        public int target;                        // SkillTargetType
        public int angryskill;
        public int addbufftype;                   // AddBuffListType
        public string addbufflist, enemyaddbuff;  // fight buff ids, by ",": for the caster, for whom it strikes
        public int dismin, maxcount;
        public int dismax;                        // reach in rows plus columns
        public int specialtype;                   // cast on 1 the aimed tile, 0 the caster's own
        public int specialplace;                  // SkillSpecialPlace; 0 = the plain reach
        public int atkshow, place, damage;
        public float scale;
        public string iconname;
        public int count, loopcount, offsetx, offsety, music;
        public string desc;
        public int damagetype;                    // SkillType
        public int cure;
        public float damagevalue, magicvalue;
        public int cd, buffid, continuetime, buff1, buff2, skillicon;
    }

    /// <summary>"fightbuffinfo": a buff of the grid battle.</summary>
    public class FightBuffInfo
    {
        public int id;
        public string desc, starttype;
        public int addtype;       // FightBuffAddType
        public string herolist;
        public int samelimit;     // stacks from 2 on
        public int turntype;
        public int random;        // percent; 0 never takes effect
        public int icon, target, min, max, count;
        public int bufftype1;     // FightBuffType
        public int value1base;
        public int value1max;     // the cap of the stacked value; 0 = none
        public int continuetime;  // turns
        public int debufftype;
    }

    /// <summary>"angryinfo": how a profession type gains and spends anger.</summary>
    public struct AngryInfo
    {
        public int type;
        public string name, desc;
        public int atk, atkadd, start, def, herodef, maxvalue, fightvalue, damage, adddamage, adddamagebase;
    }

    public enum SkillType { APDamage, AdDamage, Cure, Frozen, AddBuff, Animation }

    /// <summary>Whom a skill reaches; Player is the caster's own side.</summary>
    public enum SkillTargetType { Enemy, Player }

    /// <summary>The shape of a skill's area.</summary>
    public enum SkillSpecialPlace
    {
        Line = 1, Row, DoubleRow, OneDis, TwoDis, AtkDis, MaxAtk, MaxTwoAtk, TwoDisMin, OneDisMin, TwoDisLimit,
        MaxAtkAndMaxHp, MaxDamage, SelfAndHpMin, OneDisMinHp, TwoDisRandom, TwoDisMinHp,
    }

    /// <summary>Who gets the buffs of an anger skill.</summary>
    public enum AddBuffListType
    {
        Nothing, AddBuff, AddBuffTarget, AddBuffTarget2, HPLimitType, PlayerOneDis, TargetOneDis, PlayerTwoDis, TargetTwoDis,
        PlayerTwoDisRandom, DamageLimit,
    }

    /// <summary>The skills that the battle uses by id.</summary>
    public enum SkillName { 死亡 = 64, 休息, 攻击, 法术攻击, 怒气 = 83, 爆炸, 反击, 治疗, 攻击动画 }

    /// <summary>To whom a fight buff applies.</summary>
    public enum FightBuffAddType
    {
        NoType, Shu, Wei, Wu, Qun, Gongji, Tuji, Fuzhu, Fangyu, AtkMaxQun, LinkHero, LinkHeroAlive, FangyuDouble,
        AddSelfBuff, LastThreeBuff, PreThreeBuff, Female, LastOneBuff, UseSkill, AllHero, SelfLinkHeroUseSkill,
        SelfLinkHeroAddBuff, Quality23, SelfPreThreeBuff, SelfLastThreeBuff, WeiAndWuziDouble, AllEnemy, NoSoulHero,
        HaveShield, WithOutShield, EnemyAtkMax, OneDis, AtkMax, Ye,
    }
}
