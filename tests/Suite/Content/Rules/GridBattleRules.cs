/*
 * Checks professions, skills and fight buffs against each other, since a number in one table often
 * names a row in another, and its meaning can depend on a second column. Small predicates turn
 * columns into questions: Effect reads the bufftype1 of a buff, Hurts and Shields sort the skills,
 * and TextTellsTheDamage compares a description with its number. The lists of effects then say
 * which ones a buff may have, or what its value1base refers to.
 */
using System.Text.RegularExpressions;
using static Halvex.HalvexStruct.FightBuffType;

namespace Halvex.Tests.Content;

/// <summary>Professions, skills and buffs of the grid battle. The reasons are among the traps of docs/world/heroes.md.</summary>
public partial class GridBattleRules : Rules
{
    /// <summary>The effects whose value is the id of another buff.</summary>
    public static readonly FightBuffType[] NamingABuff =
    [
        RecoverAngerValueLLost20PHp, WuAddShuOrShuAddWu, NoLinkOnAddRemit, TecAddLinkBuff,
        KillAddLinkBuff, Quality2AndQuality3, KillAddSoulValue, Angry12HPPDamageAddBuff, WithoutShieldAngrySkillAddBuff,
    ];

    /// <summary>The effects that the battle never reads.</summary>
    static readonly int[] Idle =
    [
        1, 8, 10, 19, 20, 22, 33, 36, 41, 44, 50, 54, 69, 78, 83, 84, 85, 92, 97, 100, 102, 103, 111, 112, 115, 122, 123, 124, 125, 129, 131,
        135, 136, 137, 139, 144, 145, 146, 152, 157, 158, 177, 180, 181,
    ];

    /// <summary>
    /// CheckBuffs refuses these by name, because what they do in the battle differs from what the
    /// name says.
    /// </summary>
    static readonly FightBuffType[] Backfiring =
    [
        AddAngerRecover, FrozenAngrySkil, NoDebuffAngryAndAddRecoverAngry, AngryIgnorgeDef,
        AngrySingleIgnorgeDef, AtkPlayerIgnorgeDef, RemitAngryAdd,
    ];

    /// <summary>
    /// Barred from a profession's proadvantagebuffid, where the battle would count them twice.
    /// </summary>
    static readonly FightBuffType[] CountedTwice =
    [
        AtkAddP, DefAddP, IntAddP, ResAddP, DamageRemit, DamageAdd, OneceDamageRemit, AddAtkAndDefAndDamageAndRemit, LuanJinTuo,
    ];

    protected override void Check()
    {
        CheckProfessions();
        CheckSkills();
        CheckBuffs();
        Anger.Needs(Kinds).Written(anger => [anger.name, anger.desc]).Positive(anger => [anger.fightvalue, anger.maxvalue]);
    }

    /// <summary>
    /// Zeros in zhaungzhi are no successors. With "12;0" one rank follows, so nextexp must be
    /// positive and canchange is free. With "12;13" two follow, and canchange must be 1 as well.
    /// With "0" both must be 0, and more than three successors are refused.
    /// </summary>
    void CheckProfessions() =>
        Professions.Needs(1, 40)
            .Within(profession => profession.protype, 1, 4)
            .Positive(profession => [profession.hp, profession.range, profession.idleicon])
            .Written(profession => [profession.name, profession.skill, profession.zhaungzhi])
            .Refers(profession => profession.basicpro, Professions)
            .Lists(profession => profession.zhaungzhi, Professions.OrNone, ';')
            .Each(profession => (Ids.In(profession.zhaungzhi, ';').Count(id => id != 0), profession.canchange, profession.nextexp)
                    is (0, 0, 0) or (1, _, > 0) or (2 or 3, 1, > 0),
                "a rank with successors needs nextexp, a choice of two or three also canchange 1, and a last rank neither")
            .Refers(profession => profession.atkskillid,
                Skills.Those(skill => Hurts(skill) && skill is { target: 0, specialplace: 0, place: <= 1 }, "single blows"))
            .Lists(profession => profession.skill, Skills.Those(skill => !Shields(skill), "skills without a shield").OrNone, ';')
            .Lists(profession => profession.proadvantagebuffid,
                FightBuffs.Those(buff => buff.addtype == 0 && !CountedTwice.Contains(Effect(buff)), "own buffs that count once"));

    void CheckSkills()
    {
        // These ids are required rows, and the check after the long chain also holds them to the
        // damagetype of an animation.
        int[] pictures = [64, 65, 83, 85, 86, 87];
        // Together the rules on specialplace allow values up to 6 and from 9 to 17. From 9 on, the
        // target must be Enemy. For 11, 16 and 17 a maxcount above 0 and a dismax of at least 2
        // are needed too, so 16 with a dismax of 1 is refused.
        Skills.Needs([.. pictures, 66, 67, 84, 97, 118, 120, 125, 126, 127, 144, 148, 160, 192, 193])
            .Written(skill => [skill.name, skill.desc])
            .Positive(skill => [skill.scale])
            .Lists(skill => skill.addbufflist, FightBuffs)
            .Lists(skill => skill.enemyaddbuff, FightBuffs)
            .Refers(skill => [skill.buff1, skill.buff2], FightBuffs.OrNone)
            .Each(skill => skill.addbufflist != "" == skill.addbufftype > 0, "addbufflist and addbufftype come together")
            .Each(skill => skill.addbufftype != (int)AddBuffListType.HPLimitType || Ids.In(skill.addbufflist).Length == 2,
                "addbufftype 4 chooses between two buffs")
            .Each(skill => skill.enemyaddbuff == "" || skill.angryskill == 1 && Hurts(skill), "enemyaddbuff acts only in anger skills that hurt")
            .Each(skill => skill.specialplace is not (7 or 8 or > 17), "enemies cannot use this specialplace")
            .Each(skill => skill.specialplace <= 6 || skill.target == (int)SkillTargetType.Enemy, "this specialplace finds only opponents")
            .Each(skill => skill.specialplace is not (11 or 16 or 17) || skill is { maxcount: > 0, dismax: >= 2 },
                "this specialplace needs a maxcount, and a dismax of 2 or more")
            .Each(TextTellsTheDamage, "its text promises another percentage than damagevalue");

        Skills.Those(skill => pictures.Contains(skill.id))
            .Each(skill => skill.damagetype == (int)SkillType.Animation, "the battle plays it as a mere picture: damagetype 5");
        Skills.Those(Hurts).Positive(skill => [skill.damagevalue]);
        Skills.Those(skill => skill.damagetype == (int)SkillType.Frozen).Positive(skill => [skill.random]);
    }

    void CheckBuffs()
    {
        FightBuffs.Needs(1005, 10022, 10133, 10194, 10196, 10197, 10199, 10200, 10201, 10202, 10203, 10204, 10300, 10301, 10401)
            .Positive(buff => [buff.random])
            .Holds(FightBuffs.Any(buff => buff.debufftype == 1), "a random debuff needs a row of debufftype 1 to draw from");

        // These two addtypes tie a buff to a skill, each through another column. For joint, the
        // buff's own id must also be the id of a skill; for casting, value1base holds that id.
        const int joint = (int)FightBuffAddType.SelfLinkHeroUseSkill, casting = (int)FightBuffAddType.UseSkill;
        FightBuffs.Those(buff => buff.addtype == joint).Refers(buff => buff.id, Skills);
        FightBuffs.Those(buff => buff.addtype == casting).Refers(buff => buff.value1base, Skills);

        // Buffs tied to a skill are left out, so their bufftype1 is not judged here. With turntype
        // 0, two turns are written as a continuetime of 4, and 3 is refused.
        var lasting = FightBuffs.Those(buff => buff.addtype is not (joint or casting))
            .Each(buff => Enum.IsDefined(Effect(buff)) && !Idle.Contains(buff.bufftype1), "its bufftype1 does nothing in the battle")
            .Each(buff => !Backfiring.Contains(Effect(buff)), "its bufftype1 does not do what its name says")
            .Each(buff => buff.addtype is <= 10 or 16 or 19 or 25 or 26 or 27 or 30 or 31 or 32,
                "its addtype cannot be relied on to reach anybody")
            .Each(buff => buff.debufftype != 1 || Effect(buff) is not (Frozen or FrozenAndRecover10Hp), "a random debuff must not stun")
            .Each(buff => buff.turntype != 0 || buff.continuetime % 2 == 0, "continuetime counts twice a turn, so it must be even");
        // What value1base means depends on the effect: another buff for those in NamingABuff, a
        // hero for Ridicule. A new effect of the first kind has to be added to that list, or a
        // wrong id goes unnoticed.
        lasting.Those(buff => NamingABuff.Contains(Effect(buff))).Refers(buff => buff.value1base, FightBuffs);
        lasting.Those(buff => Effect(buff) == Ridicule).Refers(buff => buff.value1base, Heroes);
    }

    /// <summary>
    /// The cast also accepts a number that the enum does not define, so CheckBuffs asks
    /// Enum.IsDefined as well.
    /// </summary>
    static FightBuffType Effect(FightBuffInfo buff) => (FightBuffType)buff.bufftype1;

    /// <summary>
    /// Skills of these two damage types must have a positive damagevalue, and enemyaddbuff is
    /// allowed on no others.
    /// </summary>
    static bool Hurts(Skill skill) => (SkillType)skill.damagetype is SkillType.AdDamage or SkillType.APDamage;

    /// <summary>
    /// Looks at buff1 and buff2; a shield in addbufflist does not count.
    /// </summary>
    bool Shields(Skill skill) => Effect(FightBuffs[skill.buff1]) == Shield || Effect(FightBuffs[skill.buff2]) == Shield;

    /// <summary>
    /// Takes the first percentage of damage in the text, and a text without one passes. "150%物理伤害"
    /// fits a damagevalue of 1.5. The product is rounded because a float times 100 can miss the
    /// whole number by a little.
    /// </summary>
    static bool TextTellsTheDamage(Skill skill) =>
        PromisedDamage().Match(skill.desc) is not { Success: true } promise || int.Parse(promise.Value) == MathF.Round(100 * skill.damagevalue);

    /// <summary>
    /// The lookahead keeps the percent sign and the words out of the match, so its value is digits
    /// alone, as int.Parse needs.
    /// </summary>
    [GeneratedRegex(@"\d+(?=%(物理|法术)伤害)")]
    private static partial Regex PromisedDamage();
}
