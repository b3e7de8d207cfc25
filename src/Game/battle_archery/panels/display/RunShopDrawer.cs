namespace Halvex;

/// <summary>The three tabs of the display, and the drawer in which they sell levels while the battle goes on.</summary>
public class RunShopDrawer : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] chosen, dots;
    public SceneObject Content;
    public ArrowLevelUpPrefabManager[] ArrowLevelPrefabs;

    public UIPlaneType UIPlaneType { get; private set; }

    /// <summary>A tab that is closed sells something that the player can pay.</summary>
    public bool HasOffer => Array.Exists(dots, static dot => dot.active);

    List<ArrowInfo>[] lines = [];       // by tab, from Arrow on
    List<ArrowInfo> selectlist = [];

    static AutoRotation Battle => AutoRotation.instance;

    static RunShop Shop => new(Game.gamedata, Game.Collections.Research, Battle.Values);

    public void StartRun()
    {
        var research = Game.Collections.Research;
        lines = [research.Owned(UIPlaneType.Arrow), research.Owned(UIPlaneType.Tower), research.Owned(UIPlaneType.Luck)];
    }

    /// <summary>The tab that is open closes.</summary>
    public void Toggle(UIPlaneType tab) => Open(tab == UIPlaneType ? UIPlaneType.Nothing : tab);

    public void Open(UIPlaneType tab)
    {
        (UIPlaneType, Content.active) = (tab, tab != UIPlaneType.Nothing);
        chosen.ShowOnly((int)tab - 1);
        selectlist = lines.ElementAtOrDefault((int)tab - 1) ?? [];
        if (Content.active)
            ArrowLevelPrefabs.Fill(selectlist, (cell, row) => cell.UpdateUI(row, Offer(row)));
    }

    protected override void OnCreate()
    {
        foreach (var cell in ArrowLevelPrefabs)
            cell.Button.sceneObject.OnClick(_ => OnLevelUpClick(cell));
    }

    protected override void OnFrame()
    {
        for (var tab = 0; tab < lines.Length; tab++)
            dots[tab].active = !chosen[tab].active && AnyAffordable(lines[tab]);
        UpdateArrowLevelPrefabs();
    }

    // The stick stays in sight over an open drawer.
    protected override void Arrange() => Battle.arrowPlayerMove.stick.lift = Content.active ? Content.size.Y : 0;

    static LevelOffer Offer(ArrowInfo row) => Shop.Offer(row, Battle.LuckValue);

    void UpdateArrowLevelPrefabs()
    {
        for (var i = 0; i < Math.Min(selectlist.Count, ArrowLevelPrefabs.Length); i++)
            ArrowLevelPrefabs[i].UpdateUI(selectlist[i], Offer(selectlist[i]));
    }

    bool AnyAffordable(List<ArrowInfo> rows)
    {
        foreach (var row in rows)
        {
            if (Offer(row).Affordable)
                return true;
        }
        return false;
    }

    void OnLevelUpClick(ArrowLevelUpPrefabManager cell)
    {
        Log.Info($"{cell.ArrowInfoIdx}");
        var row = Game.gamedata.getArrowInfo(cell.ArrowInfoIdx);
        var before = Battle.GetArrowInfo(row.id);
        if (!Shop.Buy(row, ref Battle.LuckValue))
            return;
        cell.Celebrate();
        Battle.drama.LevelUp();
        Battle.Announce($"{row.name} {row.Format(before)} → {row.Format(Battle.GetArrowInfo(row.id))}");
    }
}
