/*
 * Lets the player pick an item from the shelves and use it, either at once or on a hero. itemuid
 * holds the choice, and Item, the mark and the alert all follow it. OnItemClick sends a boost
 * straight to Ask, while books and orders go through Offer, which lists the fitting heroes in
 * listplayer; a click on one of them then leads to Ask. Ask leaves the use with the alert and
 * chains ShowRest behind it, so that the shelves are redrawn after each use.
 */
using Hero = Halvex.HalvexStruct.PlayerInfo;
using Use = Halvex.AItem.ItemValueType;

namespace Halvex;

/// <summary>The warehouse's shelves: boosts for the player, and books and orders for any hero.</summary>
public class WareHouseItemManager : ManagerBase
{
    const int Warriors = 1, Scholars = 40;      // the base professions

    // What is of use here, in the order in which it stands on the shelves.
    static readonly Use[] Usable = [Use.HeroEXP, Use.ZhanShiRestart, Use.WenGuanRestart, Use.DoubleGold, Use.DoubleExp];

    // Bound by name from the document in assets/scenes.
    public SceneObject HeroPlane;
    public SceneObject[] marks;
    public ItemPrefabManager[] itemlist;
    public PlayerEquipPrefabManager[] playerherolist;
    public Pager items, heroes;
    public Text ItemName, ItemDesc, advice;

    // Their order stays while the player feeds one after another.
    List<int> listplayer = [];
    /// <summary>
    /// 0 while nothing is chosen. It may name an item of which none is left: Item reads the tables,
    /// not the stock, so its type can still be asked after the last one is used.
    /// </summary>
    int itemuid;

    ItemInfo Item => Game.gamedata.getItemInfo(itemuid);

    public void Open()
    {
        Show();
        UpdateUI();
    }

    protected override void OnCreate()
    {
        items.Init(UpdateItemUI);
        heroes.Init(UpdatePlayerHeroUI);
        foreach (var cell in itemlist)
            cell.sceneObject.OnClick(_ => OnItemClick(cell));
        foreach (var row in playerherolist)
            row.sceneObject.OnClick(_ => OnPlayerHeroClick(row));
    }

    /// <summary>
    /// Texts for an empty shelf are set first and overwritten when there is a book. The click on
    /// itemlist[0] relies on two things: UpdateItemUI has just filled the cells, and HeroEXP stands
    /// first in Usable, so the first cell of page 0 is a book.
    /// </summary>
    void UpdateUI()
    {
        itemuid = 0;
        (items.Page, HeroPlane.active) = (0, false);
        (ItemName.text, ItemName.color, ItemDesc.text) = ("没有兵书", Palette.Get("ink-soft"), "出征、关卡和任务都能得到兵书。");
        advice.text = "点一本兵书，再点一位武将，就能升级。";
        UpdateItemUI();

        // Most come for the books: where there is one, the heroes stand ready.
        if (Game.Items.ChoiceItemList(Use.HeroEXP).Count > 0)
            OnItemClick(itemlist[0]);
    }

    void UpdateItemUI()
    {
        var page = items.PageOf([.. Usable.SelectMany(use => Game.Items.ChoiceItemList(use).OrderBy(held => held.itemid))]);
        itemlist.Fill(page, (cell, held) => cell.UpdateUI(held.itemid, ShopManager.ItemType.Item, priceshow: false, held.itemcount));
        // FindIndex gives -1 when the chosen item is on another page or nothing is chosen, so no
        // cell's index is passed.
        marks.ShowOnly(page.FindIndex(held => held.itemid == itemuid));
    }

    void OnItemClick(ItemPrefabManager cell)
    {
        // The order matters: the switch reads Item, which follows the itemuid set here, and
        // HidePlayerInfo has to come before Offer, which writes advice and shows the heroes again.
        Choose(cell.itemid);
        HidePlayerInfo();
        UpdateItemUI();
        switch ((Use)Item.type)
        {
            // Here ItemUse is the type, not the method of the same name below. The boost is
            // carried out inside the lambda, thus only once the alert calls it.
            case Use.DoubleGold or Use.DoubleExp: Ask("", () => Game.alertManager.ShowAlertType(new ItemUse(Game.Holdings).Boost(Item))); break;
            case Use.HeroEXP: Offer(Game.playermanager.GetPlayerList); break;
            case Use.ZhanShiRestart: Offer(() => Game.playermanager.GetPlayerBasicproList(Warriors)); break;
            case Use.WenGuanRestart: Offer(() => Game.playermanager.GetPlayerBasicproList(Scholars)); break;
        }
    }

    void Choose(int itemid)
    {
        var item = Game.gamedata.getAItemInfo(itemuid = itemid);
        (ItemName.text, ItemName.color, ItemDesc.text) = (item.GetItemName(), Look.InkOf(item.GetItemQuality()), item.GetItemDesc());
    }

    /// <summary>
    /// Takes a function instead of a list because Ranked refreshes the ratings before it fetches
    /// the heroes. Only the uuids are kept, so each redraw looks the heroes up again and shows
    /// their present state in the old order.
    /// </summary>
    void Offer(Func<IEnumerable<Hero>> candidates)
    {
        listplayer = WareHouseManager.Ranked(candidates).ConvertAll(hero => hero.uuid);
        (heroes.Page, advice.text) = (0, listplayer.Count > 0 ? "" : "帐下没有用得上它的武将。");
        UpdatePlayerHeroUI();
    }

    void UpdatePlayerHeroUI()
    {
        HeroPlane.active = listplayer.Count > 0;
        playerherolist.Fill(Game.playermanager.GetPlayerInfo(heroes.PageOf(listplayer)), (row, hero) => row.UpdateUI(hero));
    }

    void HidePlayerInfo() => (HeroPlane.active, advice.text) = (false, "");

    void OnPlayerHeroClick(PlayerEquipPrefabManager row)
    {
        var hero = Game.playermanager.GetPlayerInfo(row.uuid);
        var name = Look.Of(hero).Name;
        var isBook = (Use)Item.type == Use.HeroEXP;
        var consequence = isBook
            ? WhatReadingBrings(hero, name)
            : $"{name}将由{ProfessionOf(hero.ProfessionID)}改任{ProfessionOf(Item.value)}，职阶经验归零。";
        // The second argument already carries out the use; ItemUse below only deals with its
        // outcome.
        Ask(consequence, () => ItemUse(row, isBook ? Game.Heroes.LevelUp(row.uuid, max: true) : Game.Heroes.ChangeProfession(row.uuid, itemuid)));

        static string ProfessionOf(int id) => Game.gamedata.getProfessionInfo(id).name;
    }

    /// <summary>
    /// The player's own level is the limit for his heroes. With a limit of 30, a hero of level 12
    /// whose reach is 12 gains nothing; a reach of 18 means that the books run out first, and a
    /// reach of 30 that the limit stops him.
    /// </summary>
    static string WhatReadingBrings(Hero hero, string name)
    {
        var (level, most) = (Game.Heroes.LevelOf(hero), Game.Role.level);
        if (level >= most)
            return $"{name}已到等级上限，再读也不长进。";
        var reach = Game.Heroes.ReachOf(hero.uuid);
        return reach == level
            ? $"库里的兵书全读完，也不够{name}升一级。"
            : $"动用库里各种兵书，让{name}从{level}级升到{reach}级。\n{(reach < most ? "兵书一本不剩" : "这就到等级上限了")}。";
    }

    void Ask(string consequence, Action use)
    {
        Game.alertManager.ShowItemUse(itemuid, consequence);
        // The joined delegate runs use first, then ShowRest. ShowRest also runs after a refusal,
        // because ItemUse then merely returns early.
        Game.alertManager.itemUSE = use + ShowRest;
    }

    // When the last of a kind is gone, the next book lies open, and the heroes stay where they stand.
    void ShowRest()
    {
        // While some are left, only the shelves need redrawing. The list pattern below demands at
        // least one other book, so Min has something to choose from; listplayer is not touched
        // there. An order or boost that is used up leads back to UpdateUI and its fresh start.
        if (Game.Items.GetPlayerItemCount(itemuid) > 0)
        {
            UpdateItemUI();
        }
        else if ((Use)Item.type == Use.HeroEXP && Game.Items.ChoiceItemList(Use.HeroEXP) is [_, ..] books)
        {
            Choose(books.Min(book => book.itemid));
            UpdateItemUI();
        }
        else
        {
            UpdateUI();
        }
    }

    void ItemUse(PlayerEquipPrefabManager row, RtAlertInfo? refusal)
    {
        if (Game.alertManager.Refuses(refusal))
            return;
        UpdatePlayerHeroUI();
        row.sceneObject.Bump();
        World.Audio.Play("level-up");
    }
}
