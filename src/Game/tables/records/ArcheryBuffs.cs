/*
 * Names the effect codes of the archery battle and gives them two carriers: one effect with its
 * value and remaining time, and a set of totals with one field for each code. A new code needs a
 * name in the enum and a field of the same name in the totals.
 */
namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>The effect codes of the archery battle, as the tables hold them.</summary>
    public enum ArrowSkillBuffType
    {
        /// <summary>
        /// Names without a number count on from the one before. A name put in after AtkAddHp would
        /// move AddCrit from 16 to 17, the number of AddHpReq, and the compiler accepts such
        /// doubles; new codes belong after AllHpToAtk, 46.
        /// </summary>
        RangeDamage = 1, Max2ReflectDamage, BoomDamage, EveryFrozenSpace, FrozenDamace, BoomChance, Max2ReflectChange,
        SwordArray = 8, SwordArrayDamage, ReflectShield, PushDis, PushDamge, AtkAddHp, ReflectDamage, AddAtkSpeed, AddCrit,
        AddHpReq = 17, AddMana, AddManaReq, AddAtkRange, AddHpMax, AddCritDamage, BoomDis, DamageAdd, AddBroken, DamageRemit,
        AddLuck = 27, AddLuckStone, AddTrueDamage, Frozen, Refresh, OneHitKill, AddSpeelCount, AddEnemyCreateSpeed, UseSword,
        DefendDeath = 36, AddAtk, AtkReqMana, RemitReqHp, RemitAndDef, Unmatched, AsSword, AddSpeed, AddSwordCount,
        ReflectCount = 45, AllHpToAtk,
    }

    /// <summary>An effect of a card at its level.</summary>
    public class ArrowBuffValueInfo
    {
        /// <summary>
        /// The code as a plain number, to be cast to ArrowSkillBuffType; 0 matches no name there.
        /// </summary>
        public int bufftype;
        public float buffvalue;
        public int arrowbuffid;
        public float continuetime;  // seconds left
    }

    /// <summary>A total for each <see cref="ArrowSkillBuffType"/>, under the same name.</summary>
    public class ArrowSkillBuff
    {
        public int RangeDamage, Max2ReflectDamage, BoomDamage, EveryFrozenSpace, FrozenDamace, BoomChance, Max2ReflectChange;
        public int SwordArray, SwordArrayDamage, ReflectShield, PushDis, PushDamge, AtkAddHp, ReflectDamage, AddAtkSpeed, AddCrit;
        public int AddHpReq, AddMana, AddManaReq, AddAtkRange, AddHpMax, AddCritDamage, BoomDis, DamageAdd, AddBroken, DamageRemit;
        public int AddLuck, AddLuckStone, AddTrueDamage, Frozen, Refresh, OneHitKill, AddSpeelCount, AddEnemyCreateSpeed, UseSword;
        public int DefendDeath, AddAtk, AtkReqMana, RemitReqHp, RemitAndDef, Unmatched, AsSword, AddSpeed, AddSwordCount;
        public int ReflectCount, AllHpToAtk;
    }
}
