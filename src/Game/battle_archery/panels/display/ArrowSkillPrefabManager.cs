namespace Halvex;

/// <summary>A button that casts an active talent by hand: beside the card's own turns, with a cooldown of its own, from the same mana.</summary>
public class ArrowSkillPrefabManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Image Icon, IconMask;
    public Figure seconds, mana;

    ArrowSkillCardInfo card;
    double readyAt;

    public int ArrowInfoIdx => card.id;

    public bool canuseskill => CardCd <= 0;

    float CardCd => (float)(readyAt - World.Clock.Time);

    float CardCdMax => card.skillcd;
    bool HasMana => AutoRotation.instance.Mana >= card.mana;

    /// <summary>Ready at once; card 0 hides it.</summary>
    public void UpdateArrowSkillUI(int cardid)
    {
        card = Game.gamedata.getArrowSkillCardInfo(cardid);
        sceneObject.active = cardid != 0;
        readyAt = 0;
        if (cardid == 0)
            return;
        Icon.sprite = Look.Emblem(card.icon);
        mana.Show(card.mana);
    }

    public void UseSkill()
    {
        if (!canuseskill || !HasMana || AutoRotation.instance.finish)
            return;
        readyAt = World.Clock.Time + CardCdMax;
        Game.Holdings.Report(HalvexTaskManager.TaskType.UseSKill, 1);

        // By hand, a card is as strong as the leader's talent for it, however far it has risen in the run.
        CardCaster.Cast(card, Game.Collections.Talents.getPlayerArrowSkillCardInfo(card.id).level);
        AutoRotation.instance.Announce(card.ColouredName);
    }

    protected override void OnFrame() => UpdateSkillUseType();

    void UpdateSkillUseType()
    {
        var (button, usable) = (sceneObject.Get<Button>(), canuseskill && HasMana);
        if (usable && !button.interactable)
            Icon.sceneObject.Bump();
        button.interactable = usable;

        IconMask.fillAmount = usable ? 0 : canuseskill ? 1 : CardCd / CardCdMax;
        seconds.sceneObject.active = !canuseskill;
        seconds.Show((int)MathF.Ceiling(Math.Max(0, CardCd)));
    }
}
