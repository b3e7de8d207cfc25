namespace Halvex;

/// <summary>The cell that shows an item, a piece of equipment, a card, a head or a skill, and remembers which.</summary>
public class EnchantPrefabInfo : Component
{
    /// <summary>Which kind of key the cell offers to a selection.</summary>
    public enum SelectItemType { Item, Skill, Equip, Head, ArrowSkill }

    const int TooFew = 14, Enough = 15;     // rows of ChineseConfig.BrokenInfo

    // Bound by name from the document in assets/scenes.
    public SceneObject Select, NamePlate, selecttext, PlayerEquip, SkillType, FragmentMark, Tip, AddTip;
    public Image EnchantIcon, EnchantIconOutLine;
    public StarBar EquipStarIcon;
    public Text Nametext, Count, leveltext;

    // What is shown; 0 where it does not apply.
    public int Itemid, ItemCount, EquipIndexid, Heroid, Cardid, ReboxIdx;
    public int Playerid;    // the uuid of the hero who wears the piece
    public AItem.ItemType itemtype;
    public SelectItemType selectItemType;

    static HalvexData Tables => HalvexManager.instance.gamedata;

    /// <summary>Shows any item; 0 empties the cell. With a <paramref name="needcount"/> it reads "have/need".</summary>
    public void UpdateUI(int itemid, int count, int needcount = 0, bool weapon = false)
    {
        Begin(itemid, SelectItemType.Item);
        if (itemid == 0)
            return;

        var item = Tables.getAItemInfo(itemid);
        (ItemCount, itemtype) = (count, item.GetItemType());
        Show(Look.Of(item));
        FragmentMark.active = item is BrokenTemplate;
        Heroid = (item as SkinTemplate)?.GetItemInfo().heroid ?? 0;
        if (item is ArrowSkillTemplate)
            UpdateEquipStar(count);
        else
            Count.text = Amount(count, needcount, weapon);
    }

    public void UpdateEquipUI(AItem item)
    {
        ShowSelect(false);
        if (item is not EquipTemplate template)
        {
            UpdateUI(item.GetItemID(), item.GetItemCount());
            return;
        }

        var piece = template.GetItemInfo();
        Begin(piece.id, SelectItemType.Equip);
        (Playerid, EquipIndexid, itemtype) = (piece.equipplayerid, piece.equipindex, AItem.ItemType.Equip);
        Show(Look.Of(piece));
        PlayerEquip.active = Playerid != 0;
        UpdateEquipStar(piece.star);
        ShowLevel(piece.level);
    }

    public void UpdateArrowSKillUI(PlayerArrowSkillCardInfo playerArrowSkillCardInfo)
    {
        var card = Tables.getArrowSkillCardInfo(playerArrowSkillCardInfo.cardid);
        Begin(card.id, SelectItemType.Equip);
        ShowSelect(false);
        if (card.id == 0)
            return;

        (Cardid, itemtype) = (card.id, AItem.ItemType.ArrowSkill);
        Show(Look.Of(card));
        ShowName();
        UpdateEquipStar(playerArrowSkillCardInfo.level);
        SkillType.active = card.IsActive;
    }

    /// <summary>Shows the face of a hero or a skin; with <paramref name="showskin"/>, an owned hero as he is now.</summary>
    public void UpdateHeadUI(int iconid, bool showskin)
    {
        Begin(iconid, SelectItemType.Head);
        var owned = HalvexManager.instance.playermanager.getPlayerInfoForHeroID(iconid);
        if (iconid != 0)
            Show(showskin && owned.InfoId != 0 ? Look.Of(owned) : Look.Face(iconid));
    }

    public void UpdateReboxUI(CityRewardBoxInfo cityRewardBoxInfo)
    {
        UpdateUI(cityRewardBoxInfo.reboxicon, 0);
        ReboxIdx = cityRewardBoxInfo.reboxidx;
    }

    public void UpdateTalentUI(int talent) => ShowSkill(talent, () => Look.Emblem(Tables.getRouleteTalentInfo(talent).icon));

    public void UpdateRouletteEquipUI(int equipid) => ShowSkill(equipid, () => Look.Gear(Tables.getRouleteEquipInfo(equipid).icon));

    /// <summary>From now on a tap shows the description of the item that is in the cell, and how much of it is needed if it is a cost.</summary>
    public void DescribeOnClick(bool needed = false) => Select.OnClick(_ =>
    {
        if (Itemid <= 0)
            return;
        if (needed)
            HalvexManager.instance.alertManager.ShowAitemDesc(Itemid, ItemCount);
        else
            HalvexManager.instance.alertManager.ShowAitemDesc(Itemid);
    });

    public void UpdateEquipStar(int star) => EquipStarIcon.ShowLevel(star);

    public void ShowSelect(bool show) => selecttext.active = show;

    /// <summary>Marks the cell when the list names it. Only an empty list takes the mark away.</summary>
    public void ShowSelect(List<int> list) => ShowSelect(list.Count > 0 && (selecttext.active || selectItemType switch
    {
        SelectItemType.Equip => list.Contains(EquipIndexid),
        SelectItemType.Item => list.Contains(Itemid),
        _ => false,
    }));

    public void ShowLevel(int level) => leveltext.text = $"LV:{level}";

    public void ShowName() => NamePlate.active = Nametext.text != "";
    public void HideName() => NamePlate.active = false;
    public void ShowAddTip() => AddTip.active = true;
    public void HideBroken() => sceneObject.active = false;

    /// <summary>Hides the cell if it is empty.</summary>
    public void HideGameObject() => sceneObject.active &= Itemid != 0;

    /// <summary>Every update starts from an empty cell. Only the owner's marks stay, and only on the same thing.</summary>
    void Begin(int id, SelectItemType kind)
    {
        if ((id, kind) != (Itemid, selectItemType))
            selecttext.active = Tip.active = false;

        sceneObject.active = true;
        (Itemid, selectItemType, itemtype) = (id, kind, default);
        ItemCount = Playerid = EquipIndexid = Heroid = Cardid = ReboxIdx = 0;
        EnchantIcon.sprite = EnchantIconOutLine.sprite = null;
        Nametext.text = Count.text = leveltext.text = "";
        PlayerEquip.active = SkillType.active = FragmentMark.active = AddTip.active = false;
        HideName();
        EquipStarIcon.Hide();
    }

    void Show(Look look)
    {
        look.ShowIn(EnchantIcon, portraitMargin: 12, margin: 16);
        (EnchantIconOutLine.sprite, Nametext.text, Nametext.color) = (look.Slot, look.Name, Look.NameColor(look.Quality));
    }

    void ShowSkill(int id, Func<Sprite?> picture)
    {
        Begin(id, SelectItemType.Skill);
        if (id != 0)
            Show(new(picture(), Quality: 0, Name: ""));
    }

    static string Amount(int count, int needcount, bool weapon)
    {
        if (count == 0 && !weapon)
            return needcount == 0 ? "" : $"0/{needcount}";
        return needcount == 0 && count >= 1
            ? Util.GetCountValue(count)
            : string.Format(ChineseConfig.BrokenInfo[count < needcount ? TooFew : Enough], count, needcount);
    }

    // Nothing in the game calls these.

    public int addtype => AddTip.active ? 1 : 0;

    public void UpdateSkillUI(int skillid) => ShowSkill(skillid, () => Look.Emblem(Tables.getskill(skillid).skillicon));

    /// <summary>Flips the selection mark, and tells whether it is shown now.</summary>
    public bool ShowSelect() => selecttext.active = !selecttext.active;

    public void ShowTip() => Tip.active = true;
    public void HideTip() => Tip.active = false;
    public void HideAddTip() => AddTip.active = false;
    public void HideOutLine() => EnchantIconOutLine.sprite = null;
}
