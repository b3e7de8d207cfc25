namespace Halvex;

/// <summary>The two who stand in a story: the speaker in the light with his name on the plate, and whoever spoke before him.</summary>
public class StoryCast : Component
{
    const int Left = 0, Right = 1;
    const float StepSeconds = 0.18f, ListenerScale = 0.88f;

    // Bound by name from the document in assets/scenes.
    public Image PlayerIcon1, PlayerIcon2;
    public SceneObject Plate;
    public Text Name;

    /// <summary>How far from the middle the plate stands.</summary>
    public float plateOffset;

    readonly int[] heroes = new int[2];

    /// <summary>The side of the speaker. The first one comes from the right.</summary>
    public int Side { get; private set; } = Left;

    static HalvexManager Game => HalvexManager.instance;

    /// <summary>He wears the costume of the portrait that the player has given him.</summary>
    public static Sprite? FigureOf(int heroid)
    {
        var portrait = Game.playermanager.getPlayerInfoForHeroID(heroid).useicon;
        return Look.Actor(heroid, Game.gamedata.getSkinInfo(portrait).id).FirstOrDefault();
    }

    /// <summary>A new speaker takes the other side; one who goes on keeps his own. The narrator clears the stage.</summary>
    public void ShowPlayerIcon(int heroid)
    {
        var hero = Game.gamedata.getPlayerBaseInfo(heroid);
        if (hero.id == 0)
        {
            HidePlayerIcon();
            return;
        }
        if (heroes[Side] != heroid)
            Side = Left + Right - Side;
        var (speaker, listener) = Side == Left ? (PlayerIcon1, PlayerIcon2) : (PlayerIcon2, PlayerIcon1);
        if (heroes[Side] != heroid)
            Enter(speaker, heroid);
        speaker.TintTo(Color.White, StepSeconds).InRealTime();
        listener.TintTo(Palette.Get("dusk"), StepSeconds).InRealTime();
        speaker.sceneObject.ScaleTo(1, StepSeconds).InRealTime();
        listener.sceneObject.ScaleTo(ListenerScale, StepSeconds).InRealTime();
        speaker.sceneObject.parent!.BringToFront();
        (Plate.active, Plate.position.X, Name.text) = (true, Side == Left ? -plateOffset : plateOffset, hero.name);
    }

    public void HidePlayerIcon()
    {
        PlayerIcon1.sceneObject.active = PlayerIcon2.sceneObject.active = Plate.active = false;
        (heroes[Left], heroes[Right], Side) = (0, 0, Left);
    }

    void Enter(Image figure, int heroid)
    {
        (heroes[Side], figure.sprite) = (heroid, FigureOf(heroid));
        figure.sceneObject.KillTweens();
        (figure.sceneObject.active, figure.sceneObject.alpha, figure.sceneObject.position.X) = (true, 0, 40);
        figure.sceneObject.FadeTo(1, StepSeconds).InRealTime();
        figure.sceneObject.MoveXTo(0, StepSeconds).InRealTime();
    }
}
