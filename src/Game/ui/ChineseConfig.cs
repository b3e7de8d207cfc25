namespace Halvex;

/// <summary>The labels and formats from which the screens build their lines. Callers know a row by its number.</summary>
public static class ChineseConfig
{
    /// <summary>Row 0 is the level; stat k is row k + 1.</summary>
    public static readonly string[] PlayerInfo =
    [
        "LV:{0}", "生命:{0}", "攻击:{0}", "法伤:{0}", "防御:{0}", "法防:{0}", "暴击:{0}%", "增伤:{0}%", "减伤:{0}%",
        /* 9 */ "LV:{0}", "LV:{0}/{1}", "经验", "体力",
        /* 13 */ "综合战力:<color=\"#00ffffff\"> {0}</color>", "数量:<color=\"#00ffffff\">{0}</color>",
    ];

    /// <summary>The detail list of a unit in battle.</summary>
    public static readonly string[] PlayerDetialInfo =
    [
        .. PlayerInfo[..9],
        /* 9 */ "抗暴:{0}%", "爆伤:{0}%", "命中:{0}%", "闪避:{0}%",
        /* 13 */ "抗蜀:{0}%", "抗魏:{0}%", "抗吴:{0}%", "抗群:{0}%", "灭蜀:{0}%", "灭魏:{0}%", "灭吴:{0}%", "灭群:{0}%",
        /* 21 */ .. PlayerInfo[13..],
    ];

    /// <summary>An enchanted line of type t has its text in row t - 1 and its name in row t + 14.</summary>
    public static readonly string[] EnchantInfo =
    [
        "生命 {0}", "攻击 {0}", "法伤 {0}", "防御 {0}", "法防 {0}", "技巧 {0}",
        /* 6 */ "生命 {0}%", "攻击 {0}%", "法伤 {0}%", "防御 {0}%", "法防 {0}%", "技巧 {0}%",
        /* 12 */ "--", "强化到LV10后激活", "请放入附魔卷轴",
        /* 15 */ "生命", "攻击", "法伤", "防御", "法防", "技巧", "生命", "攻击", "法伤", "防御", "法防", "技巧",
        /* 27 */ "{0}%", "{0}", "这件装备没有技能", "这个兵种没有技能",
    ];

    /// <summary>Owned against needed; row 14 when it is too few.</summary>
    public static readonly string[] BrokenInfo =
    [
        .. Unused(14),
        /* 14 */ "<color=\"#00ffffff\">{0}</color>/{1}", "{0}/{1}", "{0}/<color=yellow><size=50>{2}</size></color>",
    ];

    public static readonly string[] ForgePriceInfo =
    [
        "强化需要花费{0}银币", "突破需要花费{0}银币", "附魔需要花费{0}银币", .. Unused(11),
        /* 14 */ "LV:{0}/{1}", "{0}/{1}",
    ];

    /// <summary>Bought against allowed: a day, a week, ever.</summary>
    public static readonly string[] ShopInfo = ["(限定日 {0}/{1})", "(限定周 {0}/{1})", "(限定 {0}/{1})"];

    public static readonly string[] ProfessionSkillfulInfo =
    [
        "生命<color=\"#00ffffff\"> +{0}%</color>", "攻击<color=\"#00ffffff\"> +{0}%</color>", "法伤<color=\"#00ffffff\"> +{0}%</color>",
        "防御<color=\"#00ffffff\"> +{0}%</color>", "法防<color=\"#00ffffff\"> +{0}%</color>", "技巧<color=\"#00ffffff\"> +{0}%</color>",
        /* 6 */ "需要英雄等级:<color=\"#00ffffff\"> {0}</color>",
    ];

    public static readonly string[] Alertinfo = [.. Unused(7), "使用道具恢复{0}体力"];

    /// <summary>Times and countdowns, and a few labels.</summary>
    public static readonly string[] Baseinfo =
    [
        "", "{0}:{1}:{2}", "本月已签到：<color=\"#00ffffff\">{0}</color>次", "第{0}天", .. Unused(16),
        /* 20 */ "{0}天{1}时{2}分", "{0}天{1}时{2}分后结束", "{0}天{1}时{2}分后", "需要道具数量{0} 当前拥有该道具{1}",
        /* 24 */ "{0}时{1}分{2}秒后", "{0}分{1}秒", "{0}时{1}分{2}秒", "{0}:{1}",
    ];

    public static readonly string[] Heroinfo = ["", "{0} LV:{1}/<color=yellow><size=30>{2}</size></color>"];

    /// <summary>By buff type.</summary>
    public static readonly string[] EquipBuffInfo =
    [
        "{0}", "生命增加{0}%", "攻击增加{0}%", "法伤增加{0}%", "防御增加{0}%", "法防增加{0}%", "技巧增加{0}%",
        /* 7 */ "伤害增加{0}%", "技能伤害增加{0}%", "治疗增加{0}%", "被治疗增加{0}%", "移动增加{0}%", "攻击距离增加{0}%",
        /* 13 */ "遭受伤害增加{0}%", "暴击伤害降低{0}%", "物理伤害降低{0}%", "魔法伤害降低{0}%", "全属性{0}%",
        /* 18 */ "攻击后敌方损失生命上限{0}%", "射程增加{0}", "防御1.5代替攻击{0}%", "法防1.5代替法伤{0}%", "防御+法防代替攻击{0}%",
        /* 23 */ "承受伤害{0}%", "承受魔法伤害{0}%", "承受物理伤害{0}%", "在移动{0}%", "生命恢复{0}%", "攻击转防御{0}%",
        /* 29 */ "近战士兵攻击{0}%", "装备突破上限",
    ];

    /// <summary>A text in the colour of a quality.</summary>
    public static readonly string[] TextColor = InEachQuality("{0}");

    /// <summary>A bonus in the colour of a quality; the lines of the four linked heroes; link n's name in row n + 10.</summary>
    public static readonly string[] HeroLinkQualityInfo =
    [
        .. InEachQuality("+{0}"),
        /* 6 */ "拥有武将{0} 生命+{1}%", "拥有武将{0} 攻击+{1}%", "拥有武将{0} 物防+{1}%", "拥有武将{0} 法防+{1}%",
        /* 10 */ "肝胆相照", "生龙活虎", "锋芒毕露", "无懈可击", "移星换斗",
    ];

    /// <summary>The sums of the records and the album; joined, they make three lines.</summary>
    public static readonly string[] ValueAdd = ["生命:{0} ", "攻击:{0} ", "法伤:{0} \n", "防御:{0} ", "法防:{0} \n", "增伤:{0}% ", "减伤:{0}% "];

    /// <summary>Rows 0 to 5 name the stat of a part of the tower equipment.</summary>
    public static readonly string[] ClimbEquipType =
    [
        "生命", "防御", "生命", "攻击", "法防", "法伤",
        /* 6 */ "强化", "强化需要{0}", "打造需要{0}", "精炼需要{0}", "铭刻需要{0}", "主公等级达到{0}", "需要装备达到{0}",
    ];

    /// <summary>By <see cref="PlayerGroup"/>.</summary>
    public static readonly string[] PlayerGroupType = ["无", "蜀", "魏", "吴", "群", "野"];

    /// <summary>By the kind of a city report.</summary>
    public static readonly string[] ReportTitleType =
    [
        "我方队伍行动至{0}", "{1}队伍进攻{0}", "我方车队遭遇山贼", "我方车队抵达{0}", "{0}粮草收集完毕",
        /* 5 */ "我方队伍撤退至{0}", "{0}战斗胜利获取胜利品", "我方队伍进入{0}", "{1}队伍转移至{0}", "{1}队伍进入至{0}",
    ];

    /// <summary>Grade i of an exclusive weapon has its name in row i and its condition in row i + 3.</summary>
    public static readonly string[] Exclusive = ["得心应手", "信手拈来", "行云流水", "专武激活即可生效", "破限1次", "破限2次"];

    public static readonly string[] Roulette = ["{0}转天劫第{1}重", "{0}需要至少选择{1}条大道", "{0}转天劫"];

    static IEnumerable<string> Unused(int rows) => Enumerable.Repeat("", rows);

    static string[] InEachQuality(string text) => [.. GameConfig.QualityCodes.Select(code => $"<color=\"{code}\">{text}</color>")];
}
