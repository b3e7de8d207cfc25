/*
 * Previews the furnace's work without taking or granting anything. ComposeManager calls Show with
 * the mode and the chosen keys, and the matching method asks Furnace for costs and results. The
 * amount of iron is kept nowhere but in the text field: Iron parses it, Type writes it within the
 * stock, and ComposeManager reads it from here when it acts.
 */
namespace Halvex;

/// <summary>What the furnace is about to take and to give, in each of its modes.</summary>
public class ComposeBench : Component
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] UseItemBtns, ComposePlanes;
    public TextField UseItemNum;
    public CostCell hammered, UseItem;
    public EnchantPrefabInfo[] yields, gains;
    public Text LvValue, SublimationName, SublimationDesc, ExpValue, advice;
    public Bar Exp;
    public PriceTag[] prices;

    /// <summary>The number in the field; 0 while there is none.</summary>
    public int Iron => int.TryParse(UseItemNum.text, out var iron) ? iron : 0;

    static HalvexManager Game => HalvexManager.instance;
    /// <summary>
    /// Made anew at each use, and named like its type: Furnace.Level goes through an instance,
    /// while Furnace.YieldOf is the static method.
    /// </summary>
    static Furnace Furnace => new(Game.Holdings);

    public void Show(ComposeType mode, IReadOnlyList<int> selection)
    {
        // The mode's number is the index of its plane, so ComposePlanes must follow the order of
        // ComposeType.
        ComposePlanes.ShowOnly((int)mode);
        switch (mode)
        {
            case ComposeType.Decompose: Type(Iron); break;
            case ComposeType.Sublimation: ShowSublimation(); break;
            case ComposeType.Elevation: ShowElevation(selection); break;
        }
    }

    /// <summary>Takes the iron out again.</summary>
    public void Clear() => UseItemNum.text = "";

    public void Celebrate()
    {
        World.Audio.Play("level-up");
        LvValue.sceneObject.Bump();
        var share = Exp.value;
        Exp.sceneObject.KillTweens();
        // The bar runs once through its full length and on to share. With a share of 0.4 it stands
        // at 0.7 when half done, wraps to 0 at about 0.71 and ends at 0.4. The end is set
        // outright, because a full bar, share 1, would otherwise come out of the remainder as 0.
        Exp.sceneObject.Animate(0.5f, done => Exp.value = done < 1 ? (1 + share) * done % 1 : share).InRealTime();
    }

    protected override void OnCreate()
    {
        UseItemBtns.OnClick(OnButtonClick);
        // Typing by hand does not pass through Type, so a number above the stock stays in the
        // field and is previewed as it stands.
        UseItemNum.onValueChanged = _ => ShowDecompose();
        foreach (var cost in new[] { hammered, UseItem })
            cost.cell.Select.OnClick(_ => cost.Describe());
    }

    // The buttons are the way to the number for a pad.
    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "cut_btn": Type(Iron - 1); break;
            case "add_btn": Type(Iron + 1); break;
            case "add_btn10": Type(Iron + 10); break;
            case "add_btnmax": Type(int.MaxValue); break;
        }
    }

    void Type(int iron)
    {
        // With 37 in stock, 30 and ten more become 37, and int.MaxValue does too; one less than 0
        // stays 0, which is written as an empty field.
        var laid = Math.Clamp(iron, 0, Game.Holdings.BalanceOf(ItemConfig.ForgeMaterial));
        UseItemNum.text = laid == 0 ? "" : $"{laid}";
        ShowDecompose();
    }

    void ShowDecompose()
    {
        hammered.Show(new(ItemConfig.ForgeMaterial, Iron));
        yields.Fill(Furnace.YieldOf(Iron), ShowGain);
    }

    void ShowSublimation()
    {
        var (row, (gained, whole)) = (Game.gamedata.getSublimationInfo(Furnace.Level), Furnace.Progress);
        (LvValue.text, SublimationName.text, SublimationDesc.text) = ($"LV:{Furnace.Level}", row.name, $"全军 {row.desc}");
        LvValue.color = SublimationName.color = Look.InkOf(row.quality);
        (ExpValue.text, Exp.value) = ($"{gained}/{whole}", (float)gained / whole);
        UseItem.Show(Furnace.NextLevel);
    }

    void ShowElevation(IReadOnlyList<int> selection)
    {
        // An item that needs 3 more of its own kind uses up 4 each time: 9 held allow 2 rounds and
        // leave 1, if the silver suffices. An empty Gain therefore means either that nothing is
        // chosen or that nothing chosen can be afforded, and advice tells the two apart.
        var plan = Furnace.Plan(selection);
        advice.text = plan.Gain.Count > 0 ? "" : selection.Count > 0 ? "材料或银币不够，炼不出一份。" : "四份同样的符或魂，炼成一份更高品阶的。\n传说的一份就够，另加南明离火或太阳真火。";
        gains.Fill(plan.Gain, ShowGain);

        // Besides the silver, only what is not among the chosen things themselves.
        var extras = plan.Cost.Where(cost => !selection.Contains(cost.itemid)).Select(cost => new Price(cost.itemid, cost.itemcount));
        prices.Fill(plan.Gain.Count > 0 ? [Price.Silver(plan.Silver), .. extras] : Array.Empty<Price>(), (tag, price) => tag.Show(price));
    }

    static void ShowGain(EnchantPrefabInfo cell, PlayerItemInfo gain)
    {
        cell.UpdateUI(gain.itemid, gain.itemcount);
        cell.Select.OnClick(_ => Game.alertManager.ShowAitemDesc(gain.itemid, 1));
    }
}
