namespace Halvex;

/// <summary>The one offer of a run to get up again.</summary>
public class ArrowRecoverUIManager : BattlePanel
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject[] reasons;   // the hero fell; the time is up
    public Image hero;
    public Text downfall;

    public void Init() => btns.OnClick(OnButtonClick);

    public override void Show()
    {
        base.Show();
        reasons.ShowOnly(Battle._fighttime > 0 ? 0 : 1);
        downfall.text = Battle.Downfall;
        hero.sprite = Look.Of(Game.playermanager.getPlayerInfoForHeroID(Collections.LeaderHeroId)).Picture;
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "recover_btn": Game.Menu.shopManager.OpenAd(AdType.RevoverGame); break;
            case "finish_btn": Battle.GiveUp(); break;
        }
    }
}
