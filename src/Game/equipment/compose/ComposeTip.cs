/*
 * Explains one mode of the furnace with a text and, for two of them, a table. Open stores the mode
 * and draws; the pager draws again through the same method, which is why the mode is kept in a
 * field. Sublimation fills the table from the game's data, elevation from the fixed Recipes, and
 * decomposing hides it.
 */
namespace Halvex;

/// <summary>What a mode of the furnace is good for. For sublimation, also its hundred levels, ten a page.</summary>
public class ComposeTip : ManagerBase
{
    const string OnDecomposing = "锤锻把百炼铁打回原料：\n每块得赤铜五份、银币五百。\n赤铜用于突破装备。\n百炼铁来自关卡、旧兵器箱，和熔掉的闲置装备。";
    const string OnSublimation = "炼器可以吸收装备的精华，从而提升自己的整体属性。";
    const string OnElevation = "炼丹可以把吸收的精华反哺回去，\n从而提升附魔符和莫邪之魂品阶！";

    /// <summary>
    /// Display text only: the real costs come from the compose table that Elevation reads, so a
    /// change there has to be repeated here by hand.
    /// </summary>
    static readonly (string Name, string Gain, int Quality)[] Recipes =
    [
        ("莫邪之魂", "传说进阶绝世\n<color=ink-soft>银币10000、南明离火*40</color>", 4),
        ("莫邪之魂", "稀有进阶传说\n<color=ink-soft>银币5000、稀有莫邪之魂*3</color>", 3),
        ("莫邪之魂", "精良进阶稀有\n<color=ink-soft>银币2000、精良莫邪之魂*3</color>", 2),
        ("莫邪之魂", "普通进阶精良\n<color=ink-soft>银币500、普通莫邪之魂*3</color>", 1),
        ("附魔符", "传说符进阶绝世符\n<color=ink-soft>银币10000、太阳真火*4</color>", 4),
        ("附魔符", "稀有符进阶传说符\n<color=ink-soft>银币5000、稀有符*3</color>", 3),
        ("附魔符", "精良符进阶稀有符\n<color=ink-soft>银币2000、精良符*3</color>", 2),
        ("附魔符", "普通符进阶精良符\n<color=ink-soft>银币500、普通符*3</color>", 1),
    ];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject TipConent;
    public Text TipName, TipPlaneDesc;
    public Text[] levelNames, levelGains;
    public Pager pager;

    ComposeType mode;

    public void Open(ComposeType composeType, string title)
    {
        Show();
        mode = composeType;
        TipName.text = title;
        UpdateTipPlaneUI();
    }

    protected override void OnCreate()
    {
        btns.OnClick(_ => Hide());
        pager.Init(UpdateTipPlaneUI);
    }

    void UpdateTipPlaneUI()
    {
        // Cut for each mode, though only sublimation uses the result. Open does not set the page.
        var levels = pager.PageOf([.. Enumerable.Range(1, Furnace.TopLevel).Select(Game.gamedata.getSublimationInfo)]);
        pager.sceneObject.active = mode == ComposeType.Sublimation;
        TipPlaneDesc.text = mode switch { ComposeType.Sublimation => OnSublimation, ComposeType.Elevation => OnElevation, _ => OnDecomposing };
        (string Name, string Gain, int Quality)[] rows = mode switch
        {
            ComposeType.Sublimation => [.. levels.Select(row => (row.name, row.desc, row.quality))],
            ComposeType.Elevation => Recipes,
            _ => [],
        };
        TipConent.active = rows.Length > 0;
        foreach (var (index, (name, gain)) in levelNames.Zip(levelGains).Index())
        {
            // Switching off the parent hides the name along with its row, so each name needs a
            // parent. The 8 recipes fill the indexes 0 to 7, and labels from 8 on are hidden; rows
            // beyond the last label would be dropped without notice.
            name.sceneObject.parent!.active = index < rows.Length;
            if (index < rows.Length)
                (name.text, name.color, gain.text) = (rows[index].Name, Look.InkOf(rows[index].Quality), rows[index].Gain);
        }
    }
}
