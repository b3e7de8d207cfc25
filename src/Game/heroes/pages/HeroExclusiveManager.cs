namespace Halvex;

/// <summary>The page of the hero's exclusive weapon: what it gives, and its next level.</summary>
public class HeroExclusiveManager : HeroPart
{
    const int ExclusiveInfoPlane = 0, ExclusiveLevelPlane = 1;
    const int FinalStars = 10, FinalQuality = 5;
    const float AutoPeriod = 0.5f;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, Planes;
    public Button[] levelButtons;
    public SceneObject brokenButton, NoExclusiveTip;
    public Image ExclusiveIcon, ExclusiveIconOut;
    public StarBar ExclusiveStar;
    public Text ExclusiveBasicName, ExclusiveLevel, ExclusiveBrokenCount, ExclusiveExpTip;
    public Text[] ExclusiveValues;
    public Bar ExclusiveExpSlider;
    public EnchantPrefabInfo[] ExclusiveItems;
    public PriceTag[] prices;
    public HeroExclusivePrefab[] listselect;

    static ExclusiveWeapon Weapon => new(Game.Holdings, Hero.uuid);

    public void UpdateUI()
    {
        Weapon.Settle();
        var (hero, step) = (Hero, Weapon.Step);
        var own = Tables.getExclusiveWeaponBasicInfoInfo(Tables.getPlayerBaseInfo(hero.InfoId).exclusiveweaponid);
        ShowWeapon(Tables.getExclusiveWeaponBasicInfoInfo(hero.exclusiveweaponid), own);
        (ExclusiveLevel.text, ExclusiveBrokenCount.text) = ($"Lv:{Math.Max(1, hero.exclusiveweaponlv)}", $"{hero.exclusivebroken:+0;;#}");

        var (hp, atk, intell, def, _) = ExclusiveWeapon.StatsOf(hero, Tables);
        foreach (var (stat, value) in new[] { hp, atk, intell, def }.Index())
            ExclusiveValues[stat].text = string.Format(ChineseConfig.PlayerInfo[stat + 1], value);

        var atCap = hero.exclusiveweaponlv == hero.exclusiveweaponmaxlevel;
        (ExclusiveExpSlider.value, ExclusiveExpTip.text) = (atCap ? 1 : 0, $"{(atCap ? step.exp : 0)}/{step.exp}");
        ShowCost(step);
        UpdateSelectItem(own.id != 0 ? [own.desc1, own.desc2, own.desc3] : [], hero.exclusivebroken);
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        ExclusiveItems.DescribeOnClick(needed: true);
    }

    protected override void OnShown() => Planes.ShowOnly(ExclusiveInfoPlane);

    protected override void OnHidden() => Cancel(LevelUp);

    // Nothing is spent behind a popup, nor behind the forge that one leads to.
    protected override void OnFrame()
    {
        if (Game.alertManager.sceneObject.active || Array.Exists(Panel.popups, static popup => popup.sceneObject.active))
            Cancel(LevelUp);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "autolevel_btn": AutoLevelUp(); break;
            case "level_btn": LevelUp(); break;
            case "broken_btn": BrokenLevelUp(); break;
            case "levelup_btn": Planes.ShowOnly(ExclusiveLevelPlane); break;
            case "info_btn": ShowInfo(); break;
        }
    }

    void ShowInfo()
    {
        Cancel(LevelUp);
        Planes.ShowOnly(ExclusiveInfoPlane);
    }

    void AutoLevelUp()
    {
        if (!IsPending(LevelUp))
            Repeat(AutoPeriod, LevelUp, realTime: true);
    }

    void LevelUp() => Celebrate(Weapon.LevelUp(), "level-up");

    void BrokenLevelUp() => Celebrate(Weapon.BrokenLevelUp(), "star-up");

    void Celebrate(RtAlertInfo? refusal, string sound)
    {
        if (Game.alertManager.Refuses(refusal))
        {
            Cancel(LevelUp);
            return;
        }
        World.Audio.Play(sound);
        ExclusiveIcon.sceneObject.Bump();
        HeroScreen.UpdateUI(equipinit: false);
    }

    // A weapon of his own keeps its name all along the chain.
    void ShowWeapon(ExclusiveWeaponBasicInfo now, ExclusiveWeaponBasicInfo own)
    {
        var (named, final) = (own.id != 0 ? own : now, own.id != 0 && own.id == now.id);
        var look = new Look(now.id != 0 ? Look.Gear(now.icon) : null, final ? FinalQuality : now.quality, named.name);
        (ExclusiveIcon.sprite, ExclusiveIconOut.sprite) = (look.Picture, look.Slot);
        (ExclusiveBasicName.text, ExclusiveBasicName.color) = (look.Name, Look.InkOf(look.Quality));
        UpdateExclusiveStar(final ? FinalStars : now.level);
    }

    void UpdateExclusiveStar(int stars) => ExclusiveStar.ShowLevel(stars);

    void ShowCost(ExclusiveWeaponExpInfo step)
    {
        brokenButton.active = Weapon.AtLimit;
        foreach (var button in levelButtons)
            (button.sceneObject.active, button.interactable) = (!brokenButton.active, Weapon.HasNextStep);

        var costs = Weapon.HasNextStep ? ExclusiveWeapon.GetLevelUpItem(step) : [];
        prices.Fill(costs, (tag, cost) => tag.Show(new(cost.itemid, cost.itemcount)));
        ExclusiveItems.Fill(costs, (cell, cost) =>
        {
            cell.UpdateUI(cost.itemid, cost.itemcount);
            cell.Count.text = "";
            cell.ShowName();
        });
    }

    void UpdateSelectItem(List<string> listdesc, int breaks)
    {
        NoExclusiveTip.active = listdesc.Count == 0;
        listselect.Fill([.. listdesc.Index()], (row, tier) => row.UpdateUI(tier.Index, tier.Item, reached: tier.Index <= breaks));
    }
}
