namespace Halvex;

/// <summary>The affairs of one of the player's cities: its level and seat, the commander's points, its goods and its carriage.</summary>
public class CityPolitics : CityView
{
    const string Highest = "已是最高一级";

    // Bound by name from the document in assets/scenes.
    public Text title, CityLevel, CityLevelNote, MainCityLevelName, MainCityNote, CapitalName, CapitalNote;
    public Text CommanderText, CommanderTime, CommanderQuickCount, AutoCount, NoGoods;
    public Text CarriageNmae, CarriageCapacity, Danger, MainCityDesc;
    public PriceTag seatCost, capitalCost;
    public EnchantPrefabInfo[] items;
    public EnchantPrefabInfo CarriageItem;
    public SceneObject[] offers;    // what only advertisements bring
    public Button collect;
    public SceneObject RewardTip, GoodsTip, ConvoyTip, MainCityDescPlane;

    static WorldMapMainCityInfo Seat => Tables.getWorldMapMainCityInfo(City.maincitylevel);

    public override void Show()
    {
        base.Show();
        MainCityDescPlane.active = false;
    }

    public override void Refresh() => PoliticsUpdate(City);

    protected override void OnCreate()
    {
        base.OnCreate();
        items.Append(CarriageItem).DescribeOnClick();
    }

    protected override void OnButtonClick(string button)
    {
        switch (button)
        {
            case "cityclose_btn": Hide(); break;
            case "maincitytip_btn": MainCityDescPlane.active = true; break;
            case "maincitydesc_btn": MainCityDescPlane.active = false; break;
            case "citylvup_btn": Celebrate(Map.Works.RaiseCity(CityId), CityLevel); break;
            case "maincitylvup_btn": Celebrate(Map.Works.RaiseSeat(CityId), MainCityLevelName); break;
            case "maincity_btn": Game.alertManager.ShowAlertType(Map.Works.MoveCapital(CityId) ?? RtAlertInfo.Sucess); break;
            case "reward_btn": Panel.RewardPlane.Show(); break;
            case "collect_btn" when !Refuses(CityId == Map.Commander.MainCity ? null : RtAlertInfo.NotMainCity): Game.Menu.Present(Map.Works.Collect()); break;
            case "transport_btn" when !Refuses(Map.Commander.PeaceRefusal): Panel.ChooseTeamFor(PlayerCityTypeGroup.Transport); break;
            case "addcommander_btn" when !Refuses(Map.Commander.RefillRefusal): Game.Menu.shopManager.OpenAd(AdType.CommanderReward); break;
            case "autotransport_btn" when !Refuses(Map.Carriages.ConvoyRefusal): Game.Menu.shopManager.OpenAd(AdType.AutoTransport); break;
        }
    }

    static void Celebrate(RtAlertInfo? refusal, Text raised)
    {
        if (Refuses(refusal))
            return;
        raised.sceneObject.Bump();
        World.Audio.Play("level-up");
    }

    static string Warning(string words) => $"<color=red>{words}</color>";

    void PoliticsUpdate(PlayerCityInfo city)
    {
        title.text = NameOf(city.cityid);
        ShowLevels(city);
        ShowCapital(city.cityid == Map.Commander.MainCity);
        ShowCommand(Map.Commander.playerCommanderInfo);

        var goods = Map.Cities.GetPlayerCityItemInfo(city);
        UpdateRewardeUI(goods);
        UpdateCarriageUI(Tables.getCityCarriageInfo(city.carriageid), goods);
        CheckRewardTIP(city);
    }

    void ShowLevels(PlayerCityInfo city)
    {
        CityLevel.text = $"城池 LV:{city.citylv}";
        var next = Map.Works.NextLevel(city);
        var growth = Map.Works.NextLevelPays(city) ? "" : "，收成不变";
        CityLevelNote.text = city.citylv < Map.TopLevel ? $"耗1道军令，升至{next}级{growth}"
            : Tables.getClimbTowerInfo(city.citylv).idx == 0 ? Highest
            : Warning($"需先通过黄天塔第{city.citylv}层");

        var (seat, needed) = (Seat, $"需城池{Seat.limitlv}级");
        (MainCityLevelName.text, seatCost.sceneObject.active) = ($"治所 · {seat.name}", seat.nextlevel != 0);
        MainCityNote.text = seat.nextlevel == 0 ? Highest : city.citylv < seat.limitlv ? Warning(needed) : "";
        MainCityDesc.text = $"{seat.desc}\n\n在此获胜后恢复 {seat.recover}% 生命";
        seatCost.Show(new(seat.itemid, seat.itemcount));
    }

    void ShowCapital(bool isCapital)
    {
        CapitalName.text = $"都城 · {NameOf(Map.Commander.MainCity)}";
        (CapitalNote.text, capitalCost.sceneObject.active) = (isCapital ? "在此组建队伍、收取物资" : "迁都于此", !isCapital);
        capitalCost.Show(CityWorks.Edict);
    }

    void ShowCommand(PlayerCommanderInfo saved)
    {
        CommanderText.text = $"军令 {saved.commanderpoint}/{saved.commandermax}";
        var held = Game.Holdings.BalanceOf(Commander.Tally.Item);
        var tallies = held > 0 ? $"  调兵符×{held}" : "";
        CommanderTime.text = (Map.Commander.NextPoint is { } time ? $"{WorldCityInfo.TimeUntil(time)} 后 {Map.Commander.NextChange:+0;-0}" : "军令已满") + tallies;
        (CommanderQuickCount.text, AutoCount.text) = ($"补给 {saved.quickcount}/{saved.quickmax}", $"各城自动押运 {saved.autocount}/{saved.automax}");
        Array.ForEach(offers, offer => offer.active = Game.admode != 0);
    }

    void UpdateRewardeUI(PlayerItemInfo[] goods)
    {
        items.Fill(goods, (cell, item) => cell.UpdateUI(item.itemid, item.itemcount));
        NoGoods.text = goods.Length > 0 ? "" : "城中没有物资\n太平时每两小时收一次";

        // Elsewhere it tells where goods are collected.
        collect.interactable = goods.Length > 0 || CityId != Map.Commander.MainCity;
    }

    void UpdateCarriageUI(CityCarriageInfo carriage, PlayerItemInfo[] goods)
    {
        CarriageItem.UpdateUI(carriage.icon, 0);
        CarriageItem.HideGameObject();
        CarriageNmae.text = carriage.idx != 0 ? carriage.name : "没有空闲车队";
        CarriageCapacity.text = $"载量 {Math.Min(carriage.max, goods.Select(item => item.itemcount).Append(0).Max())}/{carriage.max}";
        Danger.text = Map.Commander.IsAtWar
            ? Warning("战时不走商队")
            : $"遇劫 {Carriages.Danger(carriage, 0) + 1}%，六人护送 {Carriages.Danger(carriage, CityTeams.playermax) + 1}%";
    }

    void CheckRewardTIP(PlayerCityInfo city) => (RewardTip.active, GoodsTip.active, ConvoyTip.active) =
        (city.cityRewardBoxInfos.Length > 0, city.cityid == Map.Commander.MainCity && city.itemList.Length > 0, Map.Carriages.ConvoyWaits);
}
