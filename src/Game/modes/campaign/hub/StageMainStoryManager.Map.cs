namespace Halvex;

// A map of six stages a page, and the rewards of a sweep. Nothing supplies their rows, so no button leads there.
public partial class StageMainStoryManager
{
    const int countlimit = 6, Forward = 1, Back = 2;

    static readonly Vector2[] StagePos =
        [new(-103, -377), new(141, -305), new(253, -175), new(97, -101), new(-58, -31), new(-232, 41), new(-231, -139), new(63, 95), new(-67, -215)];

    // Bound by name from the document in assets/scenes.
    public StagePrefabInfo[] StagePrefabInfos, RandomPrefabInfos;
    public SceneObject BGPlane, StageInfo, CleanInfo, CleanRewardPlane, CleanConfirm;
    public Text PageText;

    /// <summary>The ids of the map's stages.</summary>
    public readonly List<int> liststageselect = [];

    public readonly List<PlayerItemInfo> listrewardid = [];

    /// <summary>The map's page, from 0.</summary>
    public int index;

    public int SelectStageid;

    Pool<EnchantPrefabInfo> listselect;

    public void OnUpdateStageInfo() => Array.ForEach(StagePrefabInfos, node => node.sceneObject.active = false);

    public static void OnRewardClick(EnchantPrefabInfo cell)
    {
        if (cell.Itemid > 0)
            Game.alertManager.ShowAitemDesc(cell.Itemid);
    }

    static void OnSelectRewardClick(EnchantPrefabInfo cell) => OnRewardClick(cell);

    void InitMap()
    {
        StagePrefabInfos.Concat(RandomPrefabInfos).Select(node => node.sceneObject).OnClick(OnStageClick);
        listselect = new(() =>
        {
            var cell = Documents.Create<EnchantPrefabInfo>("Prefab/Enchant/enchantprefab", CleanRewardPlane);
            cell.Select.OnClick(_ => OnSelectRewardClick(cell));
            return cell;
        });
        UpdatePos();
    }

    void OnStageClick(SceneObject node) => SelectStageid = node.Get<StagePrefabInfo>().StageId;

    void IndexChange(int type)
    {
        if (type == Forward && index >= liststageselect.Count / countlimit)
            return;
        index = type == Forward ? index + 1 : Math.Max(0, index - 1);
        UpdatePos();
        PageText.text = $"{index + 1}";
        OnUpdateStageInfo();
    }

    // Every second page is the mirror image of the one before.
    void UpdatePos()
    {
        BGPlane.scale = new(index % 2 == 1 ? 1 : -1, 1);
        foreach (var (node, place) in StagePrefabInfos.Concat(RandomPrefabInfos).Zip(StagePos))
            node.sceneObject.position = place * BGPlane.scale;
    }

    // Nothing in the game calls these.

    const float RevealPeriod = 0.2f;
    int itemindex;

    public void RtPlayerStage() => OnUpdateStageInfo();
    public void RtPlayerInstanceStage() => OnUpdateStageInfo();

    /// <summary>Reveals <see cref="listrewardid"/> one after another, and then the button that closes them.</summary>
    public void UpdateSelectItem()
    {
        listselect.Fill(listrewardid, (cell, reward) => cell.UpdateUI(reward.itemid, reward.itemcount));
        listselect.HideAll();
        itemindex = 0;
        CleanConfirm.active = false;
        Repeat(RevealPeriod, ShowItem, realTime: true);
    }

    public static void OnStarRewardClick(EnchantPrefabInfo cell) => OnRewardClick(cell);

    void ShowItem()
    {
        if (itemindex < listrewardid.Count)
            listselect.AtLeast(0)[itemindex++].sceneObject.Pop();
        if (itemindex < listrewardid.Count)
            return;
        Cancel(ShowItem);
        itemindex = 0;
        CleanConfirm.active = true;
    }
}
