/*
 * Names the effect codes of equipment and gives them two carriers: a single effect with its value,
 * and a set of totals with one field for each code. The codes come from table data as numbers, so
 * a name may change if its field changes too, but its number must stay. Both carriers are classes,
 * so passing one on shares it instead of copying it.
 */
namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>The effect codes of equipment, as the tables hold them.</summary>
    public enum EquipBuffType
    {
        /// <summary>
        /// The written numbers are those that plain counting would give, and serve as fixed points
        /// along the list. A name put in after CureAdd would push the later ones up by one as far
        /// as TechniqueDamageRemit, which would become 17 and collide with ADDamageRemit.
        /// </summary>
        HPAddP = 1, AtkAddP, DefAddP, IntAddP, ResAddP, DamageRemit, DamageAdd, AOESkillDamageAdd, TechniqueAddP,
        SkillDamageAdd = 10, CureAdd, CuredAdd, MoveAdd, AtkDistanceAdd, TechniqueDamageAdd, TechniqueDamageRemit,
        ADDamageRemit = 17, APDamageRemit, AllAttributeAddP, HPLimitDamageAdd, HPLimitAtkDefAdd, ActiveAtkAdd, MoveAgain,
        SkillExtraDamageAdd = 24, ReboundDamage, NeighbourDamageRemit, FinishRecover, FinishFrozen, DefSkillDefResAdd,
        NoNeighbour2AtkDedfAkk = 30, DefAtkDefResAdd, FinishAddBuff, FinishMove2Again, AtkRemoveBuff, FinishAtkAddRegularATK,
        FinishAddEnemyDeBuff = 36, KillRemove3Enemy1Buff, FullHpDEFResAdd, HP50UpAddDefOrAtk, KillRemove2EnemyHp,
        FinishAdd2NeighbourBuff = 41, DefBeforeAddEnemyBuff2Turn, DefAtkAdd, FullHpDamageRemit, DefAtkDamageRemit,
        DefSkillDamageRemit = 46, FinishRecoverMinNeighbourInt, FinishAddRegularInt, AtkIgnoreDef, AddAtkDebuff,
        MoveAdd3AtkDefAdd = 51, Neighbour2DefResAdd, HP60DownDefAdd, HP80UpResAdd, FullHpAddAtk, HP80EnemyUpAddTec,
        HP80EnemyUpAddAtk = 57, ActiveTecAdd, ActiveDefAdd, HP80UpAddInt, DefNoUseSkill, HP80DownAddAtk, DefDamage,
        /// <summary>
        /// Counting on from 64 makes ActiveRegularInt 69, so 70 is the next free code.
        /// </summary>
        DefatkAtkAdd = 64, DefatkTecAdd, HP80UpCureAdd, HP80UpAtkAdd, ActiveRegularAtk, ActiveRegularInt,
    }

    /// <summary>An effect of something that a unit wears.</summary>
    public class EquipBuffValueInfo
    {
        /// <summary>
        /// Holds an EquipBuffType as a number; a new object starts at 0, which is no named effect.
        /// </summary>
        public int bufftype;
        /// <summary>
        /// A float, while the totals are whole numbers, so adding it to one takes an explicit
        /// conversion that decides what becomes of a fraction.
        /// </summary>
        public float buffvalue;
        public int fightbuffid;
    }

    /// <summary>A total for each <see cref="EquipBuffType"/>, under the same name.</summary>
    public class EquipBuffAddInfo
    {
        /// <summary>
        /// The totals start at zero in a new object, and the fields follow the order of the enum,
        /// which makes the two lists easy to compare.
        /// </summary>
        public int HPAddP, AtkAddP, DefAddP, IntAddP, ResAddP, DamageRemit, DamageAdd, AOESkillDamageAdd, TechniqueAddP;
        public int SkillDamageAdd, CureAdd, CuredAdd, MoveAdd, AtkDistanceAdd, TechniqueDamageAdd, TechniqueDamageRemit;
        public int ADDamageRemit, APDamageRemit, AllAttributeAddP, HPLimitDamageAdd, HPLimitAtkDefAdd, ActiveAtkAdd, MoveAgain;
        public int SkillExtraDamageAdd, ReboundDamage, NeighbourDamageRemit, FinishRecover, FinishFrozen, DefSkillDefResAdd;
        public int NoNeighbour2AtkDedfAkk, DefAtkDefResAdd, FinishAddBuff, FinishMove2Again, AtkRemoveBuff, FinishAtkAddRegularATK;
        public int FinishAddEnemyDeBuff, KillRemove3Enemy1Buff, FullHpDEFResAdd, HP50UpAddDefOrAtk, KillRemove2EnemyHp;
        public int FinishAdd2NeighbourBuff, DefBeforeAddEnemyBuff2Turn, DefAtkAdd, FullHpDamageRemit, DefAtkDamageRemit;
        public int DefSkillDamageRemit, FinishRecoverMinNeighbourInt, FinishAddRegularInt, AtkIgnoreDef, AddAtkDebuff;
        public int MoveAdd3AtkDefAdd, Neighbour2DefResAdd, HP60DownDefAdd, HP80UpResAdd, FullHpAddAtk, HP80EnemyUpAddTec;
        public int HP80EnemyUpAddAtk, ActiveTecAdd, ActiveDefAdd, HP80UpAddInt, DefNoUseSkill, HP80DownAddAtk, DefDamage;
        public int DefatkAtkAdd, DefatkTecAdd, HP80UpCureAdd, HP80UpAtkAdd, ActiveRegularAtk, ActiveRegularInt;
    }
}
