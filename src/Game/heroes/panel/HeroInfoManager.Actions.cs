namespace Halvex;

// What the player can do with the hero.
public partial class HeroInfoManager
{
    // Bound by name from the document in assets/scenes.
    public Button brokenButton;
    public SceneObject rebornButton;
    public RedDot brokenDot, levelDot;
    public PriceTag BrokenCount, BrokenNeedItemCount;
    public Text rebirths;

    /// <summary>The slot that was tapped last, empty or not.</summary>
    public HeroEquipPrefab? selectitem;

    /// <summary>A star or a level waits.</summary>
    public bool CanRise => CheckBrokenItem() || Game.Heroes.CanLevelUp(Hero);

    public bool CheckBrokenItem() => Game.Heroes.CanBreakThrough(Hero);

    /// <summary>Feeds him books for one level, or up to the player's own.</summary>
    public void UpdateExpUseItemUI(bool max)
    {
        if (Game.alertManager.Refuses(Game.Heroes.LevelUp(HeroUUID, max)))
            return;
        if (Hero.level > sheet.Level)
        {
            World.Audio.Play("level-up");
            Player.sceneObject.Pop();
        }
        expBar.sceneObject.Bump();
        UpdateUI(equipinit: false);
    }

    /// <summary>Tells in the dialog what has become of the hero as he was.</summary>
    public void ShowChange(HalvexStruct.PlayerInfo before)
    {
        var after = Hero;
        Panel.changeDialog.UpdateChangeInfo(new()
        {
            heroid = before.InfoId,
            heroskin = before.useskin,
            beforeproid = before.ProfessionID,
            beforeprotype = Tables.getProfessionInfo(before.ProfessionID).protype,
            beforelv = before.level,
            beforestar = before.star,
            beforequality = before.quality,
            afterproid = after.ProfessionID,
            afterprotype = Tables.getProfessionInfo(after.ProfessionID).protype,
            afterlv = after.level,
            afterstar = after.star,
            afterquality = after.quality,
        });
        UpdateUI(equipinit: false);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "levelup_btn": UpdateExpUseItemUI(max: false); break;
            case "levelupmax_btn": UpdateExpUseItemUI(max: true); break;
            case "expadd_btn": Panel.ExpPanel.Show(); break;
            case "broken_btn": BreakThrough(); break;
            case "reborn_btn": AskForRebirth(); break;
            case "protype_btn": Panel.ProTypePanel.Show(); break;
            case "skin_btn": Panel.skinPanel.HeroSkinUpdate(); break;
            case "linkinfo_btn": OpenLinks(); break;
            case "detail_btn": Panel.detailList.UpdateUI(Game.Heroes.BonusOf(sheet), sheet.heroBaseInfo); break;
            case "hero_pre": Roster.HeroPrevious(); break;
            case "hero_next": Roster.HeroNext(); break;
        }
    }

    void OnEquipClick(HeroEquipPrefab slot)
    {
        selectitem = slot;
        if (slot.EquipIndexId != 0)
            Panel.SelectEquipPanel.UpdateSelectEquipInfo(slot.EquipIndexId);
        else
            Panel.SelectPanel.ShowEquipList(slot.equipPartType);
    }

    void OpenLinks()
    {
        if (Tables.getHeroLinkInfo(Hero.InfoId).soulteamlinktype != 0)
            Panel.linkPanel.UpdateSelectLinkUI(Hero.InfoId);
        else
            Panel.linkPanel.UpdateLinkUI(Hero.InfoId, Hero.quality);
    }

    // One who is reborn has seen the dialog often enough.
    void BreakThrough()
    {
        var before = Hero;
        if (Game.alertManager.Refuses(Game.Heroes.BreakThrough(HeroUUID)))
            UpdateUI(equipinit: false);
        else if (before.reborn == 0)
            ShowChange(before);
        else
            LandStar();
    }

    void AskForRebirth()
    {
        if (Game.alertManager.Refuses(Breakthrough.RebirthRefusal(Hero)))
            return;
        Game.alertManager.ShowWarning(
            $"轮回之后，星级退回{Game.Heroes.Stars.Reborn(Hero).star}星，品阶回到最初，用掉的残卷不退。",
            "等级、职阶、装备都留着，另得一转的加成。",
            BeReborn);
    }

    void BeReborn()
    {
        if (!Game.alertManager.Refuses(Game.Heroes.Reborn(HeroUUID)))
            Panel.rebirth.Celebrate(done: LandStar);
    }

    void LandStar()
    {
        UpdateUI(equipinit: false);
        World.Audio.Play("star-up");
        Stars.sceneObject.parent!.Bump();
        Player.sceneObject.Pop();
    }

    // Without the pill the button is grey; without the fragments it says so.
    void UpdateBrokenCount(int star)
    {
        var brokenitemlist = Game.Heroes.Stars.CostOf(Hero.InfoId, star).ConvertAll(cost => new Price(cost.itemid, cost.itemcount));
        new[] { BrokenCount, BrokenNeedItemCount }.Fill(brokenitemlist, (tag, price) => tag.Show(price));
        (brokenButton.sceneObject.active, brokenButton.interactable) = (brokenitemlist.Count > 0, brokenitemlist.Skip(1).All(Game.Holdings.Affords));
        rebornButton.active = rebirths.sceneObject.active = brokenitemlist.Count == 0;
        rebirths.text = $"已轮回 {Hero.reborn}/{Breakthrough.TopRebirth}";
    }
}
