/*
 * Lists the zones of one province and zone type as rows of text. SelectZoneListUpdate filters list
 * into listselectzone, and UpdateSelectItem then sizes Content and fills pooled copies of
 * ZoneTemplate from it. OnCreate makes that pool, so it has to run before any rows are drawn.
 * Opening the page hides the planes, as does a press on one of btns, while a press on a zone
 * button moves only the selection marker and leaves the rows alone.
 */
namespace Halvex;

/// <summary>The hub's page of the provinces' zones. Nothing supplies its rows, so no button leads there.</summary>
public class StageActivityManager : ManagerBase
{
    /// <summary>
    /// The numbers are matched against ZoneBaseInfo.type, so they must agree with the data.
    /// Yangzhou is 6 and Yuzhou 12; 7 to 10 name no province.
    /// </summary>
    public enum SelectType { Qingzhou = 1, Xuzhou, Youzhou, Yizhou, Jingzhou, Yangzhou, Yanzhou = 11, Yuzhou }

    const int ListWidth = 520, ListHeight = 894, RowHeight = 220, Rim = 14;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, Planes, SelectZoneBtns, TipsDesc;
    public SceneObject Content, btnselect;
    public Text ZoneTemplate;

    public readonly List<ZoneBaseInfo> list = [];

    Pool<Text> listselect;

    public override void Show()
    {
        base.Show();
        HideAllPanel();
    }

    public void HideAllPanel() => Planes.ShowOnly();

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        SelectZoneBtns.OnClick(OnSelectZoneButtonClick);
        listselect = new(() => Documents.Copy(ZoneTemplate));
    }

    void OnButtonClick(SceneObject _) => HideAllPanel();

    void OnSelectZoneButtonClick(SceneObject button) => OnButtonSelect(button);

    void OnButtonSelect(SceneObject button) => btnselect.SetParent(button);

    // Nothing in the game calls these.

    // From Sunday on.
    static readonly int[] ZonesOfWeek = [10, 7, 8, 9, 7, 8, 9];

    public List<ZoneBaseInfo> listselectzone { get; private set; } = [];

    public void TipsShow(int index) => TipsDesc.ShowOnly(index);
    public void HideAllSelectBtn() => SelectZoneBtns.ShowOnly();
    public void ShowAllSelectBtn() => Array.ForEach(SelectZoneBtns, button => button.active = true);

    public void SelectZoneListUpdate(int zonetype, SelectType selectType)
    {
        listselectzone = list.FindAll(zone => zone.type == (int)selectType && zone.zonetype == zonetype);
        UpdateSelectItem();
    }

    public static void OnRewardClick(EnchantPrefabInfo cell) => StageMainStoryManager.OnRewardClick(cell);
    public static int ShowEquipZone() => ZonesOfWeek[(int)Util.GetDateTime().DayOfWeek];
    public static int TrainType() => Util.GetWeek();

    void UpdateSelectItem()
    {
        // The height never falls below ListHeight. Four rows just fill it, 4 * 220 + 14 = 894, and
        // a fifth makes it 1114.
        Content.size = new(ListWidth, Math.Max(ListHeight, listselectzone.Count * RowHeight + Rim));
        listselect.Fill(listselectzone, (row, zone) => row.text = $"<size=34>{zone.name}</size>\n{zone.desc}\n{zone.levellimit}级 · 体力{zone.power}");
    }
}

public static partial class HalvexStruct
{
    /// <summary>A zone of a province.</summary>
    public struct ZoneBaseInfo
    {
        public int id;
        public string name;
        public int iconid;
        public string desc;
        public int type;    // the province, a StageActivityManager.SelectType
        public int zonetype, level, power, levellimit, pool, rewardpool, mapid;
    }
}
