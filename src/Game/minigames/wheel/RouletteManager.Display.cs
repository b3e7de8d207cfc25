/*
 * Draws the state of the run and changes nothing in it. Refresh is the way in: the rest of
 * RouletteManager calls it after a change, and it reads each figure from Run anew. Bars and money
 * glide to their new values, so each glide first ends the one before it.
 */
namespace Halvex;

// The figures of the run.
public partial class RouletteManager
{
    // Bound by name from the document in assets/scenes.
    public Bar RouletteHpValue, RouletteMpValue, RouletteExpValue, way;
    public Text RouletteTitle, RouletteCount, hpText, mpText, expText, wayText, threat;
    public Figure RouletteExpCount, RouletteGoldCount, money;

    /// <summary>
    /// The amount on screen, which lags behind the purse during a glide, so that the next glide
    /// starts from what the player sees.
    /// </summary>
    int shownMoney;

    public void Refresh()
    {
        UpdateTitle();
        UpdateCount();
        UpdateHpUI();
        UpdateSkilltem();
        foreach (var cell in EquipItems)
            cell.UpdateRouletteEquipUI(Run.Bag.WornOn(cell.equipPartType));
        (ShieldIcon.active, DoubleRewardIcon.active, RouletteTip.active) = (Run.shield >= 1, Run.doublereward >= 1, Run.IsWarned);
        bagDot.Refresh();
        talentDot.Refresh();
        rouletteTalentManager.UpdatePointUI();
    }

    void UpdateTitle()
    {
        // From turn 9 on the title keeps the text it had.
        if (Run.rouletteturn <= 8)
            RouletteTitle.text = string.Format(ChineseConfig.Roulette[0], GameConfig.bignum[Run.rouletteturn], GameConfig.bignum[Run.roulettefloor]);
        (way.value, wayText.text) = ((float)Run.Spins / Run.SpinsToWin, $"已渡 {Run.rouletteturn}/{Run.rouletteturmax} 转");
    }

    void UpdateCount()
    {
        (RouletteCount.text, armHint.active) = ($"{Run.selectlist.Count}", Run.HasTooFewArmed && !(showanimation && Run.IsWon));
        // The button only dims and still takes clicks, which Spin answers with an alert.
        spin.alpha = armHint.active ? 0.5f : 1;
        threat.text = $"-{Run.Threat}";
        RouletteExpCount.Show(Run.BaseGain);
        RouletteGoldCount.Show(Run.BaseGain);

        var (from, to) = (shownMoney, Run.Bag.roulettegold);
        money.sceneObject.KillTweens();
        // Only a gain is counted up: from 100 to 150 it shows 125 at half the share. A loss takes
        // 0 seconds.
        money.sceneObject.Animate(to > from ? 0.4f : 0, share => money.Show(shownMoney = from + (int)((to - from) * share)));
    }

    void UpdateHpUI()
    {
        // A strike may push life below zero, which is not shown.
        var life = Math.Max(0, Run.roulettehp);
        Glide(RouletteHpValue, life, Run.MaxHp);
        Glide(RouletteMpValue, Run.roulettemp, Run.MaxMp);
        Glide(RouletteExpValue, Run.rouletteexp, Run.rouletteexpmax);
        (hpText.text, mpText.text) = ($"生命 {life}/{Run.MaxHp}", $"法力 {Run.roulettemp}/{Run.MaxMp}");
        expText.text = $"{Run.Level}级";
    }

    void UpdateSkilltem()
    {
        // Places beyond the learnt skills get id 0, which the cell shows as locked.
        foreach (var (place, cell) in SkillItems.Index())
            cell.Show(Run.skilllist.ElementAtOrDefault(place), Run.roulettemp);
    }

    static void Glide(Bar bar, int value, int most)
    {
        bar.fill.sceneObject.KillTweens();
        // The comparison also keeps a maximum of 0 away from the division. 30 of 120 fills a
        // quarter.
        bar.fill.FillTo(value >= most ? 1 : (float)value / most, 0.4f);
    }
}
