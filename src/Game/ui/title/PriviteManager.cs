namespace Halvex;

/// <summary>Asks for the player's consent to the agreement and the privacy policy, at every start until it is given.</summary>
public class PriviteManager : ManagerBase
{
    public const string Key = "Privite";

    public SceneObject[] btns;
    public SceneObject[] Planes;    // the agreement, the privacy policy
    public Toggle sound;

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        sceneObject.active = Game.PlayerPrefsGetInt(Key, 0) != 1;
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "player_btn": Planes[0].active = true; break;
            case "privite_btn": Planes[1].active = true; break;
            case "player_close_btn" or "privite_close_btn": ClosePlane(); break;
            case "confirm_btn": Agree(); break;
            case "close_btn": World.Quit(); break;
        }
    }

    // A new game is silent until it has been told otherwise, and he must click here anyway.
    void Agree()
    {
        Hide();
        Game.PlayerPrefsSetInt(Key, 1);
        HalvexGameSettingInfo.ChooseSound(sound.isOn);
        Game.UpdateMusic();
    }

    void ClosePlane() => Planes.ShowOnly();
}
