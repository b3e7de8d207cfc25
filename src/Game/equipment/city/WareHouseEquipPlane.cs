/*
 * Dresses one hero: it shows his rated values and his slots, lists what could go into the chosen
 * slot, and puts pieces on or takes them off. playeruuid and equippart are the shared state;
 * together they decide which worn piece and which offers are read. UpdatePlayerEquipUI redraws the
 * hero and ends in UpdateEquipUI, which redraws the list alone and also serves the pager. A click
 * on a piece only opens an alert and hands it SetUp or Unload; these go through Dress, which makes
 * the change, redraws and counts the fighting value to its new height.
 */
namespace Halvex;

/// <summary>One hero in the warehouse: his five slots, and what else he could wear in the chosen one.</summary>
public class WareHouseEquipPlane : ManagerBase
{
    const float BreathPeriod = 0.28f;

    // Bound by name from the document in assets/scenes.
    public Flipbook figure;
    public Text HeroName, Level, Values, ListName, empty;
    public Text[] partNames;
    public Figure fight;
    public ItemPrefabManager[] playerequiplist, equiplist;
    public SceneObject[] Select, waiting;
    public OfferMarks[] marks;
    public Pager pager;
    public SceneObject detail_btn;
    public StarBar Stars;
    public HeroSkillPrefab[] skills;
    public HeroDetailInfoManager detailList;

    readonly Sequence counting = new();
    EquipPartType equippart = EquipPartType.Weapon;
    HeroSheet sheet;
    int playeruuid;

    static EquipStore Store => Game.Collections.Equipment;

    PlayerEquipInfo Worn => Store.WornBy(playeruuid, equippart);

    public void Open(int uuid)
    {
        Show();
        // A count still running for the previous hero must not write his value over the new one.
        // equippart is not reset, so the slot chosen for the last hero stays chosen for this one.
        counting.Finish();
        playeruuid = uuid;
        pager.Page = 0;
        var hero = Game.playermanager.GetPlayerInfo(uuid);
        figure.Play(Look.Actor(hero.InfoId, hero.useskin), BreathPeriod);
        HeroName.text = Look.Of(hero).Name;
        Stars.ShowHero(hero.star);
        UpdatePlayerEquipUI();
    }

    protected override void OnCreate()
    {
        pager.Init(UpdateEquipUI);
        detail_btn.OnClick(_ => detailList.UpdateUI(Game.Heroes.BonusOf(sheet), sheet.heroBaseInfo));
        // A slot's place in the array fixes its part: index 0 is Helmet, index 1 the enum's next
        // value. partNames, waiting and Select are read by the same index, so they must all keep
        // the enum's order.
        foreach (var (index, slot) in playerequiplist.Index())
        {
            slot.equipPart = EquipPartType.Helmet + index;
            partNames[index].text = NameOf(slot.equipPart);
            slot.sceneObject.OnClick(_ => OnPlayerEquipClick(slot));
        }
        foreach (var cell in equiplist)
            cell.sceneObject.OnClick(_ => OnEquipClick(cell));
    }

    static string NameOf(EquipPartType part) => Game.gamedata.getEnchantMaxInfo((int)part).name;

    void UpdatePlayerEquipUI()
    {
        sheet = Game.Heroes.Rate(playeruuid);
        Level.text = $"{sheet.Profession.name}  {string.Format(ChineseConfig.PlayerInfo[0], sheet.Level)}";
        fight.Show(sheet.FightValue);
        HeroSkillPrefab.Fill(skills, sheet.Profession.skill);

        var gear = Array.ConvertAll(playerequiplist, slot => Store.PieceOf(Store.WornBy(playeruuid, slot.equipPart)));
        var sum = gear.Aggregate(default(Stats), (total, piece) => total + PieceDescription.StatsOf(piece).Stats);
        int[] added = [sum.Hp, sum.Atk, sum.Intell, sum.Def, sum.Res];
        // PlayerInfo[0] is the level's format, used above, so the five sums take the formats 1 to
        // 5 in the order of added.
        Values.text = string.Join('\n', added.Select((value, stat) => string.Format(ChineseConfig.PlayerInfo[stat + 1], $"+{value}")));

        foreach (var (index, slot) in playerequiplist.Index())
        {
            slot.UpdateUI(gear[index]);
            waiting[index].active = gear[index].id == 0 && Store.ChoiceEquipList(slot.equipPart, showplayerequip: false).Count > 0;
        }
        UpdateEquipUI();
    }

    void UpdateEquipUI()
    {
        var listequip = new Wardrobe(Game.Holdings, playeruuid).OffersFor(equippart);
        var part = NameOf(equippart);
        Select.ShowOnly(equippart - EquipPartType.Helmet);
        (ListName.text, empty.text) = ($"可换的{part}", $"没有闲置的{part}。\n市集的武器店有售。");
        empty.sceneObject.active = listequip.Count == 0;
        // One page feeds both fills, so the mark and the cell at the same index belong to the same
        // offer.
        var page = pager.PageOf(listequip);
        equiplist.Fill(page, (cell, offer) => cell.UpdateUI(offer.Piece));
        marks.Fill(page, (mark, offer) => mark.Show(offer));
    }

    void OnPlayerEquipClick(ItemPrefabManager slot)
    {
        // Set before anything else, because the list and Worn both follow equippart. A click on an
        // empty slot, with itemid 0, ends after the list is redrawn.
        equippart = slot.equipPart;
        pager.Page = 0;
        UpdateEquipUI();
        if (slot.itemid == 0)
            return;
        Game.alertManager.ShowEquipUnload(Store.PieceOf(Worn));
        Game.alertManager.unload = Unload;
    }

    void OnEquipClick(ItemPrefabManager cell)
    {
        var piece = Store.GetPlayerEquip(cell.equipuid);
        Game.alertManager.ShowEquipSetUp(piece);
        Game.alertManager.setup = () => SetUp(piece);
    }

    void SetUp(EquipInfo piece) => Dress(() => Store.EquipUp(piece.id, piece.equipindex, playeruuid));

    void Unload() => Dress(() => Store.EquipUnload(Worn.equipid, Worn.equipidx, playeruuid));

    void Dress(Action change)
    {
        counting.Finish();
        // Rated before change() runs, since afterwards the old value is gone. The redraw below
        // shows the new value at once; the count then starts over from the old one: from 1000 to
        // 1200, a share of 0.25 shows 1050.
        var before = Game.Heroes.Rate(playeruuid).FightValue;
        change();
        Game.playermanager.UpdatePlayerEnchantActivity();
        UpdatePlayerEquipUI();

        var after = Game.playermanager.GetPlayerInfo(playeruuid).fightvalue;
        counting.Add(fight.sceneObject, 0, 0.5f, share => fight.Show((int)MathF.Round(float.Lerp(before, after, share))));
        playerequiplist[equippart - EquipPartType.Helmet].sceneObject.Bump();
        World.Audio.Play("skill-14-shield");
    }
}
