namespace Halvex;

/// <summary>What kind a card is, and its numbers at a level.</summary>
public static class CardRules
{
    extension(ArrowSkillCardInfo card)
    {
        /// <summary>It is cast, for mana; a passive card always works.</summary>
        public bool IsActive => card.skilltype != 0;

        /// <summary>It is drawn and rises level by level; the others are composed of two.</summary>
        public bool IsOrdinary => card.compsetype == 1;

        public float ValueAt(int level) => card.basevalue + card.addvalue * level;

        public float SecondValueAt(int level) => card.basevalue2 + card.addvalue2 * level;

        public float SecondsAt(int level) => card.timebase + card.timeadd * level;
    }
}
