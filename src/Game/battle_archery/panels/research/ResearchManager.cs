namespace Halvex;

/// <summary>The research screen: gold buys levels that make every later run stronger.</summary>
public class ResearchManager : ManagerBase
{
    const int Guide = 10;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, chosen, dots;
    public SceneObject UnlockPlane;
    public Image[] lockedPictures;
    public Text[] lockedNames;
    public Figure GoldText, DiamondText;
    public ArrowLevelUpPrefabManager[] ArrowLevelPrefabs;

    public UIPlaneType UIPlaneType { get; private set; } = UIPlaneType.Arrow;

    static ResearchStore Research => Game.Collections.Research;

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        foreach (var cell in ArrowLevelPrefabs)
            cell.Button.sceneObject.OnClick(_ => OnLevelUpClick(cell));
        Game.adRewards[AdType.UnlockArrowInfo] = UnlockArrowInfo;
    }

    public override void Show()
    {
        base.Show();
        Open(new[] { UIPlaneType.Arrow, UIPlaneType.Tower, UIPlaneType.Luck }.FirstOrDefault(AnyAffordable, UIPlaneType.Arrow));
        Game.Menu.guideManager.SetGuideStep(Guide);
    }

    public void UnlockArrowInfo()
    {
        var known = Research.Owned(UIPlaneType).ConvertAll(row => row.id);
        Research.UnlockArrowInfo(UIPlaneType);
        UpdateArrowLevelPrefabs();
        World.Audio.Play("star-up");
        foreach (var cell in ArrowLevelPrefabs.Where(cell => cell.sceneObject.active && !known.Contains(cell.ArrowInfoIdx)))
            cell.sceneObject.Pop();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Hide(); break;
            case "arrow_btn": Open(UIPlaneType.Arrow); break;
            case "tower_btn": Open(UIPlaneType.Tower); break;
            case "luck_btn": Open(UIPlaneType.Luck); break;
            case "unlock_btn": Game.Menu.shopManager.OpenAd(AdType.UnlockArrowInfo); break;
        }
    }

    void OnLevelUpClick(ArrowLevelUpPrefabManager cell)
    {
        Log.Info($"{cell.ArrowInfoIdx}");
        if (!Research.LevelUp(cell.ArrowInfoIdx, Game.Role.ConsumeGold))
            return;
        cell.Celebrate();
        UpdateArrowLevelPrefabs();
    }

    void Open(UIPlaneType tab)
    {
        UIPlaneType = tab;
        chosen.ShowOnly((int)tab - 1);
        UpdateArrowLevelPrefabs();
    }

    void UpdateArrowLevelPrefabs()
    {
        var selectlist = Research.Owned(UIPlaneType);
        selectlist.ForEach(row => Log.Info("arrowInfo " + row.name));
        ArrowLevelPrefabs.Fill(selectlist, (cell, row) => cell.UpdateLucktoneUI(row, Offer(row)));
        foreach (var (index, dot) in dots.Index())
            dot.active = !chosen[index].active && AnyAffordable((UIPlaneType)(index + 1));
        CheckUnlock();
        UpdateMoneyValue();
    }

    void CheckUnlock()
    {
        List<ArrowInfo> locked = [.. Research.Locked(UIPlaneType).OrderBy(row => row.unlock)];
        UnlockPlane.active = locked.Count > 0;
        lockedPictures.Fill(locked, (picture, row) => picture.sprite = ArrowLevelUpPrefabManager.PictureOf(row));
        lockedNames.Fill(locked, (name, row) => name.text = row.name);
    }

    void UpdateMoneyValue()
    {
        GoldText.Show(Game.Role.gold);
        DiamondText.Show(Game.Role.diamond);
    }

    static bool AnyAffordable(UIPlaneType tab) => Research.Owned(tab).Exists(row => Offer(row).Affordable);

    static LevelOffer Offer(ArrowInfo row) => Research.Offer(row, Game.Role.gold);
}
