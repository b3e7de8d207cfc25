namespace Halvex;

/// <summary>The picture and the words of a find. The first look at it pays its reward.</summary>
public class BonusView : MapView
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Image InfoImage;
    public Text title, WorldDesc, RewardDesc;

    public void ShowImage(int bonusid)
    {
        Show();
        var row = Tables.getBonuInfo(bonusid);
        (title.text, WorldDesc.text, RewardDesc.text) = (row.name, row.desc, WorldMap.Finds.Waits(bonusid) ? row.rewarddesc : "已经取走了。");
        InfoImage.sprite = Game.gameresource.MainUI.LoadImage($"bonus_{bonusid}");
        Game.Menu.Present(WorldMap.Finds.Take(bonusid));
    }

    protected override void OnCreate() => btns.OnClick(_ => Hide());
}
