/*
 * Holds the vocabulary of buffs in the grid battle: the numeric effect codes, the record of one
 * buff on a unit, and a sheet with a total for each effect. The three fit together by convention
 * only, since the shapes have no methods and nothing here adds buffs up or counts turns down. A
 * code gives an effect its number, the carried record pairs a type number with amounts and a
 * duration, and the sheet has a field spelled like the code's name. Both records are classes, so
 * everyone who holds a reference to one sees a change made through it.
 */
namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>The effect codes of the grid battle, as the tables hold them.</summary>
    public enum FightBuffType
    {
        /// <summary>
        /// Names without a number count on from the one before, so this row runs from 1 to 9, and
        /// each later row states its first number again. That keeps a slip within its row, but the
        /// compiler accepts duplicates: a name put in after DamageAdd would take 8, push
        /// TechniqueAddP to 10 and make it equal to SkillDamageAdd. Zero has no name, so a type
        /// that was never set matches no effect.
        /// </summary>
        HPAddP = 1, AtkAddP, DefAddP, IntAddP, ResAddP, DamageRemit, DamageAdd, AOESkillDamageAdd, TechniqueAddP,
        SkillDamageAdd = 10, CureAdd, CuredAdd, MoveAdd, AtkDistanceAdd, TechniqueDamageAdd, TechniqueDamageRemit,
        ADDamageRemit = 17, APDamageRemit, AllAttributeAddP, NoUseSkill, DamageHp10, DefNoUseSkill, RemoverBuff,
        RandomAddDebuff = 24, OneceDamageRemit, AngerDamageAdd, AddAngerRecover, DefControl, AtkAddHp, FrozenAndRecover10Hp,
        AddTechniqueAndDamage = 31, DamageLimitHp, LongHun, Shield, BounceDamage, IgnorgeDef, FrozenAngrySkil, HpMaxPrecent,
        RemitAngry = 39, TurnFinishDamage, SuckAngry, AddAtkAndDefAndDamageAndRemit, DebuffDefence, AngryDefence,
        AngerSkillAddBuff = 45, AngerSkillDamage, RecoverAngerValue, RecoverHPPValue, ResShield, DefTechniqueP,
        AtkFinishAddFuZhuAngerValue = 51, SplitDamage, ExtraCure, DebuffHitAdd, AngerSkillDamageRemit, ATKAddAngerValue,
        BounceDamageRemit = 57, FemaleVsMaleRemit, DisSkillDamageRemit, AngerSkillDamageRemitDefDouble,
        /// <summary>
        /// Order carries meaning within a row: GongJiAngryAtkAddFuzhuHp is 61, so the three after
        /// it are 62, 63 and 64. Sorting or swapping them would give table rows another effect
        /// without any error.
        /// </summary>
        GongJiAngryAtkAddFuzhuHp = 61, NoDebuffAngryAndAddRecoverAngry, AOESkillDamageRemit, AngryIgnorgeDef,
        AtkDefResDamageRemitAddP = 65, LinkZhaoDamageRemit, LinkZhaoRecoverPHp, RecoverAngerValueLLost20PHp,
        AngerSkillUseSkill = 69, LinkXunAngrySkillRecoverFuZhuPHp, LinkZhangDisDamageRemit, LinkSunCeUseSkillBoth,
        WuAddShuOrShuAddWu = 73, LinkXunHunagDisSkillRemit, Hpp50AddAngryAndHp, AtkTwoAddLinkBuff,
        WuLinkXuShengDoubleDingfeng = 77, AngryAddEnemyBuff, FireIgnorgeDamage, FireIgnorgeDamageCutCured, WSWQBufflist,
        LinkZhonghuiAtkHp = 82, ShieldHpp, AngryDamageAddLinkBuff, FemaleAddOtherAnger, NoLinkOnAddRemit, AtkAddBuff,
        LinkZhengAiDefTec = 88, LinkXunYuFuzhuAddGongjiAngry, DebuffCutDamage, TecAddLinkBuff, Hpp30AddLinkAngry,
        KillAddLinkBuff = 93, DeathLinkRevice20HpP300, EnemyAtkSkillAngryAdd, ThreeMaleDamage, FemaleAddOther25Hp,
        SplitAngryValue = 98, AtkDamage, MoveAddAdDamage, MoveAddIgnorge, MoveAddApDamage, MoveAddInt, AoeAPDamage,
        /// <summary>
        /// Here AoeADDamage is 105, APDamage 106 and ADamage 107. The names differ by a letter or
        /// two, so check the number when matching a table row to its code.
        /// </summary>
        AoeADDamage = 105, APDamage, ADamage, Quality2AndQuality3, AddSoulValue, AddFireContinue, AddZhouFireDamage,
        AngryFirstDamageMax = 112, AngryCutTeamMateAngryValue, KillAddSoulValue, KillSpreadDamage, FemaleCureTecFemale,
        AngrySkillAddTotalDanamge = 117, AngrySkillCuredTotalDanamge, FinishSuckAngryValue, AngryAtkBackInt,
        RecoverHPPValueLost50 = 121, FireAddSoulValue, RecoverHpp10AddAngry, DefAngryValueDef, RecAddBuff,
        Angry12HPPDamageAddBuff = 126, FireTypeAddTec, HppAddDamamge, NormalMustTec, ShieldAddRemit, DamageHpp, RecoverHpTurn,
        /// <summary>
        /// ATKAddAngerValue2 is 135 and a code of its own, apart from ATKAddAngerValue at 56; each
        /// has its own total as well.
        /// </summary>
        PoisoningDamage = 133, CutHpTurn, ATKAddAngerValue2, PlayerSplitDamage, AngerSkillAddTecAngryValue,
        AngrySingleIgnorgeDef = 138, DamageHpTurn, MissSkillAngry, TecAddDengAiAngryValue, NoAngrySkill,
        BounceAngrySkillDamage = 143, LostHpDamge, HitLostHpp, BounceAngrySkillDamageAd, AngrySkillAddTec, AngryValueLostHpp,
        AngrySkillUseHpp = 149, AtkUseHpp, AngrySkillAddLostHppDamage, Silent, AngrySkillAtkRealDamage,
        AngrySkillDefRealDamage = 154, Frozen, AtkPlayerIgnorgeDef, AngrySingleSkillAddTec, AtkAddDamageWithHero,
        Hpp50UpAddAngrySkillDamage = 159, Hpp50DownAddCure, AngrySkillAddHit, HaveShieldAngrySkillAddHppValue,
        WithoutShieldAngrySkillAddBuff = 163,
        /// <summary>
        /// Starts at 165 because 164 has no name. Without the explicit number the whole row would
        /// move down by one, and DamageSplitTeamPlayer would answer to 164. Casting 164 to this
        /// enum does not throw; it gives a value that equals no member.
        /// </summary>
        DamageSplitTeamPlayer = 165, FireTypeAddDamage, AngrySkillAddHpp, AngrySkillAddDamageWithLostHpp, RemitAngryAdd,
        Ridicule = 170, DebuffAddAngryDamage, AngrySkillAddValueWithLostHpp, ShieldInt, AngrySkillDamageFemale,
        AtkDamageAddHpp = 175, FireDamageAdd, AtkDamageRandomAdd, GongjiAddLianshuiCount, Lianshui, LvShuang, WanLing,
        /// <summary>
        /// This row ends at 187, so a name appended here without a number becomes 188 and leaves
        /// the existing codes alone. It needs a field of the same name in FightBuffAddInfo to have
        /// a total.
        /// </summary>
        LuanJinTuo = 182, YaoSan, AngryValueMax, MissNormalAtk, AddAtkPlayerAngrySkillDamage, AddAtkPlayerNormalAtkDamage,
    }

    /// <summary>A buff that a unit carries.</summary>
    public class FightBuffValueInfo
    {
        /// <summary>
        /// Both are plain ints, so comparing bufftype with a FightBuffType takes a cast, and the
        /// compiler does not check that the number has a name.
        /// </summary>
        public int buffid, bufftype;
        /// <summary>
        /// A float, while the totals in FightBuffAddInfo are ints, so adding it there takes a
        /// conversion. A cast drops the fraction: two buffs of 0.5 cast one by one add 0, but
        /// summed first they add 1.
        /// </summary>
        public float buffvalue;
        public int continuetime;  // turns left
        public int debufftype, turntype;
        /// <summary>
        /// Kept apart from buffvalue, so the amount fixed at that moment and the buff's own figure
        /// can both be read later.
        /// </summary>
        public int value;         // an amount worked out when it was gained
        /// <summary>
        /// Starts at 0 in a new object, as continuetime does, so whoever creates the buff has to
        /// set both.
        /// </summary>
        public int count;         // stacks
    }

    /// <summary>A total for each <see cref="FightBuffType"/>, under the same name.</summary>
    public class FightBuffAddInfo
    {
        /// <summary>
        /// Every total is 0 in a new object, which reads as no such effect. The fields follow the
        /// enum's order row by row, so the two lists can be compared side by side. Misspelt names
        /// are spelt alike in both, and correcting one side only would break the pairing.
        /// </summary>
        public int HPAddP, AtkAddP, DefAddP, IntAddP, ResAddP, DamageRemit, DamageAdd, AOESkillDamageAdd, TechniqueAddP;
        public int SkillDamageAdd, CureAdd, CuredAdd, MoveAdd, AtkDistanceAdd, TechniqueDamageAdd, TechniqueDamageRemit;
        public int ADDamageRemit, APDamageRemit, AllAttributeAddP, NoUseSkill, DamageHp10, DefNoUseSkill, RemoverBuff;
        public int RandomAddDebuff, OneceDamageRemit, AngerDamageAdd, AddAngerRecover, DefControl, AtkAddHp, FrozenAndRecover10Hp;
        public int AddTechniqueAndDamage, DamageLimitHp, LongHun, Shield, BounceDamage, IgnorgeDef, FrozenAngrySkil, HpMaxPrecent;
        public int RemitAngry, TurnFinishDamage, SuckAngry, AddAtkAndDefAndDamageAndRemit, DebuffDefence, AngryDefence;
        public int AngerSkillAddBuff, AngerSkillDamage, RecoverAngerValue, RecoverHPPValue, ResShield, DefTechniqueP;
        public int AtkFinishAddFuZhuAngerValue, SplitDamage, ExtraCure, DebuffHitAdd, AngerSkillDamageRemit, ATKAddAngerValue;
        public int BounceDamageRemit, FemaleVsMaleRemit, DisSkillDamageRemit, AngerSkillDamageRemitDefDouble;
        public int GongJiAngryAtkAddFuzhuHp, NoDebuffAngryAndAddRecoverAngry, AOESkillDamageRemit, AngryIgnorgeDef;
        public int AtkDefResDamageRemitAddP, LinkZhaoDamageRemit, LinkZhaoRecoverPHp, RecoverAngerValueLLost20PHp;
        public int AngerSkillUseSkill, LinkXunAngrySkillRecoverFuZhuPHp, LinkZhangDisDamageRemit, LinkSunCeUseSkillBoth;
        public int WuAddShuOrShuAddWu, LinkXunHunagDisSkillRemit, Hpp50AddAngryAndHp, AtkTwoAddLinkBuff;
        public int WuLinkXuShengDoubleDingfeng, AngryAddEnemyBuff, FireIgnorgeDamage, FireIgnorgeDamageCutCured, WSWQBufflist;
        public int LinkZhonghuiAtkHp, ShieldHpp, AngryDamageAddLinkBuff, FemaleAddOtherAnger, NoLinkOnAddRemit, AtkAddBuff;
        public int LinkZhengAiDefTec, LinkXunYuFuzhuAddGongjiAngry, DebuffCutDamage, TecAddLinkBuff, Hpp30AddLinkAngry;
        public int KillAddLinkBuff, DeathLinkRevice20HpP300, EnemyAtkSkillAngryAdd, ThreeMaleDamage, FemaleAddOther25Hp;
        public int SplitAngryValue, AtkDamage, MoveAddAdDamage, MoveAddIgnorge, MoveAddApDamage, MoveAddInt, AoeAPDamage;
        public int AoeADDamage, APDamage, ADamage, Quality2AndQuality3, AddSoulValue, AddFireContinue, AddZhouFireDamage;
        public int AngryFirstDamageMax, AngryCutTeamMateAngryValue, KillAddSoulValue, KillSpreadDamage, FemaleCureTecFemale;
        public int AngrySkillAddTotalDanamge, AngrySkillCuredTotalDanamge, FinishSuckAngryValue, AngryAtkBackInt;
        public int RecoverHPPValueLost50, FireAddSoulValue, RecoverHpp10AddAngry, DefAngryValueDef, RecAddBuff;
        public int Angry12HPPDamageAddBuff, FireTypeAddTec, HppAddDamamge, NormalMustTec, ShieldAddRemit, DamageHpp, RecoverHpTurn;
        public int PoisoningDamage, CutHpTurn, ATKAddAngerValue2, PlayerSplitDamage, AngerSkillAddTecAngryValue;
        public int AngrySingleIgnorgeDef, DamageHpTurn, MissSkillAngry, TecAddDengAiAngryValue, NoAngrySkill;
        public int BounceAngrySkillDamage, LostHpDamge, HitLostHpp, BounceAngrySkillDamageAd, AngrySkillAddTec, AngryValueLostHpp;
        public int AngrySkillUseHpp, AtkUseHpp, AngrySkillAddLostHppDamage, Silent, AngrySkillAtkRealDamage;
        public int AngrySkillDefRealDamage, Frozen, AtkPlayerIgnorgeDef, AngrySingleSkillAddTec, AtkAddDamageWithHero;
        public int Hpp50UpAddAngrySkillDamage, Hpp50DownAddCure, AngrySkillAddHit, HaveShieldAngrySkillAddHppValue;
        public int WithoutShieldAngrySkillAddBuff;
        /// <summary>
        /// Follows straight on from the field for 163, as 164 has no name and so no total. Counting
        /// fields therefore does not give the code from here on: DamageSplitTeamPlayer is the 164th
        /// field but code 165.
        /// </summary>
        public int DamageSplitTeamPlayer, FireTypeAddDamage, AngrySkillAddHpp, AngrySkillAddDamageWithLostHpp, RemitAngryAdd;
        public int Ridicule, DebuffAddAngryDamage, AngrySkillAddValueWithLostHpp, ShieldInt, AngrySkillDamageFemale;
        public int AtkDamageAddHpp, FireDamageAdd, AtkDamageRandomAdd, GongjiAddLianshuiCount, Lianshui, LvShuang, WanLing;
        public int LuanJinTuo, YaoSan, AngryValueMax, MissNormalAtk, AddAtkPlayerAngrySkillDamage, AddAtkPlayerNormalAtkDamage;
    }
}
