namespace Halvex;

/// <summary>The unopened boxes of a city.</summary>
public class CityBoxes : CityView
{
    const int rewardprefabmax = 20;

    // Bound by name from the document in assets/scenes.
    public SceneObject RewardConent, empty;
    public Text count;
    public Button openAll;

    Pool<EnchantPrefabInfo> listrewardprefab;

    public override void Refresh() => UpdateRewardItemUp(City.cityRewardBoxInfos);

    protected override void OnCreate()
    {
        base.OnCreate();
        listrewardprefab = new(() =>
        {
            var cell = Documents.Create<EnchantPrefabInfo>("Prefab/Enchant/enchantprefab", RewardConent);
            cell.Select.OnClick(_ => RewardItemClick(cell));
            return cell;
        });
    }

    protected override void OnButtonClick(string button)
    {
        switch (button)
        {
            case "rewardclose_btn": Hide(); break;
            case "rewardauto_btn": UpdateRewardAutoItemUp(); break;
        }
    }

    static void RewardItemClick(EnchantPrefabInfo cell) => Game.alertManager.ShowStored(Map.Boxes.Open(CityId, cell.ReboxIdx));

    static void UpdateRewardAutoItemUp() => Game.alertManager.ShowStored(Map.Boxes.OpenAll(CityId));

    void UpdateRewardItemUp(CityRewardBoxInfo[] selectrewardlist)
    {
        listrewardprefab.Fill([.. selectrewardlist.Take(rewardprefabmax)], (EnchantPrefabInfo cell, CityRewardBoxInfo box) =>
        {
            cell.UpdateReboxUI(box);
            cell.ShowLevel(box.reboxlv);
        });
        (empty.active, openAll.interactable) = (selectrewardlist.Length == 0, selectrewardlist.Length > 0);
        count.text = $"共{selectrewardlist.Length}只，好坏看级别。开出的存入本城，在都城收取";
    }
}
