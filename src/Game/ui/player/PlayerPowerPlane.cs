namespace Halvex;

/// <summary>Restores stamina, with an item or for gold.</summary>
public class PlayerPowerPlane : ManagerBase
{
    const int RestoresText = 7;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public EnchantPrefabInfo PowerItem, BoughtPower;
    public Text PlayerPowerDesc, PowerItemCount, PowerPrice, PowerText;
    public Bar PowerSlider;

    int poweritemid = ItemConfig.Rations;

    static HXDataRole Role => Game.Role;

    static PowerSale Sale => new(Role);

    public void Init() => btns.OnClick(OnButtonClick);

    public override void Show()
    {
        Sale.TurnDay();
        base.Show();
        Repeat(1, Refresh, realTime: true);
    }

    protected override void OnHidden() => CancelAll();

    public void Refresh()
    {
        if (!sceneObject.active)
            return;
        var listchoice = Game.Items.ChoiceItemList(AItem.ItemValueType.Power);
        poweritemid = listchoice.Select(item => item.itemid).DefaultIfEmpty(ItemConfig.Rations).Min();
        PowerItem.UpdateUI(poweritemid, 0);
        PlayerPowerDesc.text = string.Format(ChineseConfig.Alertinfo[RestoresText], Game.gamedata.getItemInfo(poweritemid).value);
        var held = Game.Items.GetPlayerItemCount(poweritemid);
        (PowerItemCount.text, PowerItemCount.color) = ($"1/{held}", InkFor(held >= 1));
        BoughtPower.UpdateUI(ItemConfig.powerid, PowerSale.Portion);
        (PowerPrice.text, PowerPrice.color) = ($"{Sale.Price}", InkFor(Role.gold >= Sale.Price));
        (PowerText.text, PowerSlider.value) = ($"{Role.power}/{Role.powermax}", (float)Role.power / Role.powermax);
    }

    /// <summary>At today's price.</summary>
    public void BuyPower()
    {
        if (Sale.Buy())
            Restore(PowerSale.Portion);
        else
            Game.alertManager.ShowAlertType(RtAlertInfo.NoGold);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "poweritem_btn": UseItem(); break;
            case "powerbuy_btn": BuyPower(); break;
            case "powerbg_btn": Hide(); break;
        }
    }

    void UseItem()
    {
        if (Game.Items.ConsumeItem(poweritemid, 1))
            Restore(Game.gamedata.getItemInfo(poweritemid).value);
        else
            Game.alertManager.ShowAlertType(RtAlertInfo.NoItem);
    }

    static Color InkFor(bool isAffordable) => Palette.Get(isAffordable ? "ink" : "cinnabar");

    static void Restore(int power)
    {
        Role.AddPower(power);
        World.Audio.Play("heal");
        Game.Menu.mainUIPlayerInfo.UpdateUI();
    }
}
