namespace Halvex;

/// <summary>The picture of a sword in the air: it points the way it flies and draws a trail. Or it is a fire, or a tornado.</summary>
public class SwordLook : FieldPiece
{
    /// <summary>The first pictures are plain steel, the next are more than that.</summary>
    public const int PlainSwords = 6, Thunder = 6, Fire = 7, Frost = 8, Gold = 9, Wind = 10;

    const float LongestTrail = 220, DrawSeconds = 0.22f;

    static readonly string[] Names = [.. Enumerable.Range(0, 100).Select(swordid => $"jian_{swordid:D2}")];

    // Bound by name from the document in assets/scenes.
    public SceneObject sword;
    public Image blade, trail, gleam;
    public Flipbook element;

    /// <summary>By the number of a sword's picture.</summary>
    public Color[] trailColors = [];

    /// <summary>It points away from the hero, wherever it moves.</summary>
    public bool circles;

    Sensor sensor;
    Since shown;
    float size;

    /// <summary>A negative number stands for any of the plain ones.</summary>
    public static int NumberOf(int swordid) => swordid < 0 ? Chance.Looks.Range(0, PlainSwords) : swordid;

    public static Sprite? PictureOf(int swordid) => Game.gameresource.Item.LoadImage(Names[swordid]);

    public void UpdateUI(int swordid, float newSize)
    {
        swordid = NumberOf(swordid);
        (sword.active, sword.position, element.sceneObject.active) = (true, default, false);
        circles = false;
        blade.sprite = PictureOf(swordid);
        size = newSize;
        trail.color = trailColors[swordid % trailColors.Length];
        gleam.color = trail.color;
        shown = Since.Now;
    }

    /// <summary>A sword that stands in its own flames.</summary>
    public void OpenFire()
    {
        UpdateUI(Fire, 1.2f);
        ShowElement("warp_", scale: 2);
        (sword.active, sword.position, sword.rotation) = (true, new(0, 34), 180);
    }

    public void OpenTornado() => ShowElement("Tornado_", scale: 4);

    protected override void OnCreate() => sensor = sceneObject.Get<Sensor>();

    protected override void Arrange()
    {
        var heading = circles ? sceneObject.position - Run.HeroPosition : sensor.velocity;
        if (heading.LengthSquared() > 1)
            sword.rotation = Field.Degrees(heading) - 90;

        var length = circles ? 0 : Math.Min(LongestTrail, sensor.velocity.Length() * shown.Seconds + 30);
        sword.scale = new(size * Ease.Overshoot.At(1 - 0.9f * shown.Left(DrawSeconds)));
        trail.sceneObject.scale.Y = length / trail.sceneObject.size.Y / sword.scale.Y;
    }

    void ShowElement(string frames, float scale)
    {
        (sword.active, element.sceneObject.active, element.sceneObject.scale) = (false, true, new(scale));
        element.Play(Game.gameresource.Skill.Frames(frames), Chance.Looks.Range(0.08f, 0.11f));
    }
}
