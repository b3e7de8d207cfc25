namespace Halvex;

/// <summary>Owns the player's data for as long as the scene lives, and knows the common shapes of screens.</summary>
[KnowsPanels]
public class SceneMgr(Holdings holdings)
{
    public HXData hxdata => holdings.hxdata;

    public void Init() => hxdata.Init();

    // Nothing in the game calls these.

    public static bool Is43Scene() => Hundredths(World.Device.ScreenSize) == 133;

    // These make a shape 16 : 9 by changing its height, unless it is so already.
    public static void Check169Scale(SceneObject widget)
    {
        if (!Is169(widget.scale))
            widget.scale = As169(widget.scale);
    }

    public static void Check169Scale(Image image) => Check169Scale(image.sceneObject.size, image);

    public static void Check169Scale(Vector2 shape, Image image)
    {
        if (!Is169(shape))
            image.sceneObject.size = As169(shape);
    }

    /// <summary>Like the others, but to the shape of a long phone.</summary>
    public static void Check169ScaleToIphoneX(Vector2 shape, Image image)
    {
        if (!Is169(shape))
            image.sceneObject.size = shape with { Y = shape.X / 2.166f };
    }

    static int Hundredths(Vector2 shape) => (int)(shape.X / shape.Y * 100);
    static bool Is169(Vector2 shape) => Hundredths(shape) == 177;
    static Vector2 As169(Vector2 shape) => shape with { Y = shape.X * 9 / 16 };
}
