namespace Halvex;

/// <summary>The warning of a boss: a band that crosses the field.</summary>
public class ArrowStoneUIManager : ManagerBase
{
    const float Offstage = 700, DarkSeconds = 0.2f, SlideSeconds = 0.25f, StaySeconds = 2;

    // Bound by name from the document in assets/scenes.
    public SceneObject band;
    public Image portrait;
    public Text? GoldValue;

    public void Show(int heroid)
    {
        portrait.sprite = Look.Of(Game.gamedata.getPlayerBaseInfo(heroid)).Picture;
        Show();
        World.Audio.Play("boss-warning");
        band.KillTweens();
        band.position.X = Offstage;

        // The field darkens first, and his portrait is read meanwhile.
        band.MoveXTo(0, SlideSeconds).Delayed(DarkSeconds);
        band.MoveXTo(-Offstage, SlideSeconds).Eased(Ease.In).Delayed(DarkSeconds + StaySeconds).Then(Hide);
    }

    // Nothing in the game calls this.
    public void UpdateGoldValue() => GoldValue?.text = Util.GetCountValue(Game.Role.gold);
}
