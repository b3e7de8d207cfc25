namespace Halvex;

/// <summary>The button of one draw or of ten.</summary>
public class RecruitPrefabManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject BuyBtn, Light;
    public Text NameText;
    public PriceTag PriceText;

    public int _poolid, _recruitid;

    public void UpdateUIInfo(int count, int poolid, int quality, string name, int price, int recruitid)
    {
        Show();
        (_poolid, _recruitid) = (poolid, recruitid);
        Light.active = count == 10;
        (NameText.text, NameText.color) = (name, Look.NameColor(quality));
        PriceText.Show(new(Game.gamedata.getLotteryBasicInfo(poolid).rollpaper, price));
    }
}
