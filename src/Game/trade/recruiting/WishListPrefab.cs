namespace Halvex;

/// <summary>A hero who is wished for or may be, or the empty place for one.</summary>
public class WishListPrefab : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Image HeroIcon, HeroIconOutLine, bgoutlight;
    public SceneObject AddIconBG, HeroNoTips;
    public Text HeroName;
    public StarBar Starts;

    public int HeroId, WishIdx;

    /// <summary>An owned hero is shown as he is now; 0 empties the cell.</summary>
    public void UpdateUI(int heroid)
    {
        Show();
        var (row, owned) = (Game.gamedata.getPlayerBaseInfo(heroid), Game.playermanager.getPlayerInfoForHeroID(heroid));
        HeroId = heroid;
        (AddIconBG.active, HeroIconOutLine.sceneObject.active) = (row.id == 0, row.id != 0);
        HeroNoTips.active = owned.InfoId == 0;
        HeroName.text = row.id == 0 ? "" : row.name;
        if (row.id != 0)
        {
            var look = Look.Of(row) with { Quality = owned.InfoId != 0 ? owned.quality : row.quality };
            (HeroIcon.sprite, HeroIconOutLine.sprite) = (look.Picture, look.Slot);
            HeroName.color = bgoutlight.color = Look.NameColor(look.Quality);
        }
        UpdatePlayerStar(Math.Max(1, owned.InfoId != 0 ? owned.star : row.star));
    }

    protected override void OnHidden() => Starts.Hide();

    void UpdatePlayerStar(int star)
    {
        Starts.ShowHero(star);
        bgoutlight.sceneObject.active = Starts.Marks.Flames;
    }
}
