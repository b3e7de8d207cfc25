namespace Halvex;

/// <summary>A spell, as strong as the leader's talent for spells makes it. In a run, a new one comes a minute after it is used.</summary>
public class ArrowSpellPrefabManager : ManagerBase
{
    const int RefreshSeconds = 60;

    // Bound by name from the document in assets/scenes.
    public Image Icon;
    public Text DescText;
    public Text? NameText;          // only in a run
    public SceneObject? Close_btn;  // only in a run

    /// <summary>The dye of a spell that is used up.</summary>
    public Color dark;

    int time;

    /// <summary>0 while it waits for the next spell.</summary>
    public int ArrowInfoIdx { get; private set; }

    public void UpdateArrowSpellUI(int spellid)
    {
        var spell = Game.gamedata.getArrowSpellCardInfo(spellid);
        ShowEmblem(spellid, spell.icon, spell.name);
        DescText.text = spell.EffectAt(Game.Collections.Talents.getPlayerArrowSkillCardInfo(CardRules.SpellCard).level);
        Close_btn?.active = true;
    }

    public void Refresh()
    {
        (ArrowInfoIdx, time) = (0, RefreshSeconds);
        Icon.color = dark;
        NameText?.text = "刷新中";
        Close_btn?.active = false;
        Repeat(1, CutTime);
    }

    protected override void OnHidden() => CancelAll();

    void ShowEmblem(int id, int icon, string name)
    {
        CancelAll();
        ArrowInfoIdx = id;
        (Icon.sprite, Icon.color) = (Look.Emblem(icon), Color.White);
        NameText?.text = name;
    }

    void CutTime()
    {
        DescText.text = $"{--time}秒";
        if (time > 0)
            return;
        UpdateArrowSpellUI(CardCaster.DrawSpell());
        Icon.sceneObject.Bump();
    }

    // Nothing in the game calls this.
    public void UpdateArrowCardUI(int cardid)
    {
        var card = Game.gamedata.getArrowSkillCardInfo(cardid);
        ShowEmblem(cardid, card.icon, card.name);
    }
}
