namespace Halvex;

/// <summary>What kind a card is, its numbers at a level, and what it tells about itself.</summary>
public static class CardRules
{
    /// <summary>The passive card that casts spells. They grow with its level.</summary>
    public const int SpellCard = 21022;

    extension(ArrowSkillCardInfo card)
    {
        /// <summary>It is cast, for mana; a passive card always works.</summary>
        public bool IsActive => card.skilltype != 0;

        /// <summary>It is drawn and rises level by level; the others are composed of two.</summary>
        public bool IsOrdinary => card.compsetype == 1;

        public string ColouredName => string.Format(ChineseConfig.TextColor[card.quality], card.name);

        public float ValueAt(int level) => card.basevalue + card.addvalue * level;

        public float SecondValueAt(int level) => card.basevalue2 + card.addvalue2 * level;

        public float SecondsAt(int level) => card.timebase + card.timeadd * level;

        /// <summary>What it does at a level, in figures.</summary>
        public string EffectAt(int level) => Effect(card, card.desc1, level);

        /// <summary>Of its effect, only the clauses that have a figure in them.</summary>
        public string FiguresAt(int level) =>
            Effect(card, string.Join('，', card.desc1.Split('，', '；', '。').Where(clause => clause.Contains('{'))), level);
    }

    public static string EffectAt(this ArrowSpellCardInfo spell, int level) =>
        Effect(spell.desc1, spell.basevalue + spell.addvalue * level, spell.basevalue2 + spell.addvalue2 * level);

    extension(HalvexData tables)
    {
        /// <summary>Null for an ordinary card.</summary>
        public ArrowCardComposeInfo? RecipeOf(int cardid) => tables.arrowcardcomposeinfolist.Rows.FirstOrDefault(it => it.targetid == cardid);

        /// <summary>Names the active cards that an ordinary passive one is composed with; empty for any other card.</summary>
        public string ComposeDesc(ArrowSkillCardInfo card)
        {
            var partners = tables.arrowcardcomposeinfolist.Rows
                .Where(recipe => recipe.composeid2 == card.id)
                .Select(recipe => tables.getArrowSkillCardInfo(recipe.composeid1).name);
            return card.IsOrdinary && !card.IsActive ? "突破组合：" + string.Join(",", partners.DefaultIfEmpty("无")) : "";
        }
    }

    static string Effect(ArrowSkillCardInfo card, string format, int level)
    {
        var lasts = card.IsActive && card.timebase != 0;
        return Effect(format, card.ValueAt(level), lasts ? card.SecondsAt(level) : card.SecondValueAt(level));
    }

    static string Effect(string format, float first, float second) => string.Format(format, MathF.Floor(first), $"{second:0.##}");
}
