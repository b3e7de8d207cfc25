namespace Halvex;

/// <summary>A spell, as strong as the leader's talent for spells makes it.</summary>
public class ArrowSpellPrefabManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Image Icon;
    public Text DescText;

    public void UpdateArrowSpellUI(int spellid)
    {
        var spell = Game.gamedata.getArrowSpellCardInfo(spellid);
        Icon.sprite = Look.Emblem(spell.icon);
        DescText.text = spell.EffectAt(Game.Collections.Talents.getPlayerArrowSkillCardInfo(CardRules.SpellCard).level);
    }
}
