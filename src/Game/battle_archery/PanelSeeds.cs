/*
 * Takes the calls that the field makes to its panels. The methods with empty bodies change
 * nothing, while FightSkillManager keeps active and passive cards in two separate ordered lists.
 */
namespace Halvex;

// What the field asks of the panels over it.
public class ArrowUIManager : ManagerBase
{
    public ManagerBase arrowResultUIManager, arrowRecoverUIManager, arrowStoneUIManager;

    public void Init() { }
    public void StartRun() { }
    public void AddArrowSkillCard(int cardid, float seconds) { }
    public void AddArrowSpellSkill(int spellid, float seconds) { }
}

public class ArrowStageUIManager : ManagerBase
{
    public void UpdateStoneUI(float gained) { }
}

public class ArrowLotteryManager : ManagerBase
{
    public void Init() { }
}

public class FightSkillManager : ManagerBase
{
    public readonly OrderedDictionary<int, PlayerArrowSkillCardInfo> skilllist = [], passivelist = [];
    public int Refreshcount;
    public bool select;

    public void Init() { }
    public void UpdateFightCardList() { }
    public void Refresh() => select = false;
    /// <summary>
    /// Looks cardid up as a key, not as a place in the order; an absent card gives the default
    /// instead of an exception.
    /// </summary>
    public PlayerArrowSkillCardInfo getPlayerArrowSkillCardInfo(int cardid) => skilllist.GetValueOrDefault(cardid);
    public PlayerArrowSkillCardInfo getPlayerArrowPassiveCardInfo(int cardid) => passivelist.GetValueOrDefault(cardid);
}
