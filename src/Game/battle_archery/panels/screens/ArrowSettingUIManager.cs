namespace Halvex;

/// <summary>The pause of a run: its cards, music and sound, and the way out.</summary>
public class ArrowSettingUIManager : BattlePanel
{
    static readonly string[] confirmtext = ["关", "开"];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public OptionRow MusciText, SoundText;
    public CardHandView handView;

    public void Init() => btns.OnClick(OnButtonClick);

    public override void Show()
    {
        base.Show();
        handView.UpdateCardUI(Battle.fightSkillManager.Hand);
        UpdateSetting();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Hide(); break;
            case "quit_btn": Game.alertManager.ShowWarning("就此收兵？", "挣到的都带走，剑诀留在战场。", GiveUp); break;
            case "sound_btn": Switch(ref HalvexGameSettingInfo.soundeffects); break;
            case "music_btn": Switch(ref HalvexGameSettingInfo.music); Game.UpdateMusic(); break;
        }
    }

    void GiveUp()
    {
        Hide();
        Battle.GiveUp();
    }

    void Switch(ref bool setting)
    {
        setting = !setting;
        Game.Menu.mainUIPlayerInfo.SaveSetting();
        UpdateSetting();
    }

    void UpdateSetting()
    {
        MusciText.Show(confirmtext, HalvexGameSettingInfo.music);
        SoundText.Show(confirmtext, HalvexGameSettingInfo.soundeffects);
    }
}
