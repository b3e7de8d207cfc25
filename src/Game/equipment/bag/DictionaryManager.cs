namespace Halvex;

/// <summary>The catalogue: every model that a piece can be, part by part. It knows the tables only.</summary>
public class DictionaryManager : ItemBrowser
{
    ILookup<EquipPartType, EquipTemplate> equippartlist;

    public void Init() => InitEquipList();

    public override void Show()
    {
        base.Show();
        SelectList();
    }

    public override void SelectList() => List(ChoiceEquipList());

    protected override void OnButtonClick(SceneObject widget) => Hide();

    void InitEquipList() => equippartlist = Game.gamedata.getEquipInfoList()
        .Where(row => row.dictionary != 0)
        .Select(row => Game.gamedata.getAItemInfo(row.id))
        .OfType<EquipTemplate>()
        .ToLookup(model => model.GetEquipPart());

    List<AItem> ChoiceEquipList() => EquipStore.InBagOrder(equippartlist[equiptype]);

    // Nothing in the game calls these.

    public AItem? GetPlayerEquipItem(int equipindex) => listselect.Find(item => ((EquipTemplate)item).GetEquipIdx() == equipindex);

    /// <summary>A skill's effects in short words.</summary>
    public static string GetEquipBuffDesc(EquipBuffInfoBase buff, int equiplevel) => string.Join(',', PieceDescription.EffectsOf(buff, equiplevel)
        .Take(buff.bufftype3 != 0 ? 3 : buff.bufftype2 != 0 ? 2 : 1)
        .Select(effect => string.Format(ChineseConfig.EquipBuffInfo.ElementAtOrDefault(effect.Type) ?? "{0}", PieceDescription.InDigits(effect.Value))));
}
