/*
 * Aims one object at another in each frame: it stretches a line from own to target, places the two
 * marks and turns own, while the buttons only store positions for the marks.
 */
namespace Halvex.Workshop;

/// <summary>Keeps something that points downward aimed at a target.</summary>
public class CustomEditorTest : Component
{
    // Bound by name from the document in assets/scenes.
    public SceneObject own, target, line, fromMark, gotoMark;
    public SceneObject[] btns;

    public int num;
    public Vector2 frompostion, gotopostion;

    /// <summary>Degrees from the left: positive downward, negative upward.</summary>
    public static float VectorAngle(Vector2 v) => (v.Y < 0 ? 1 : -1) * Field.Degrees(new(-v.X, Math.Abs(v.Y)));

    /// <summary>
    /// The cases must match the object names in the document letter for letter; another name does
    /// nothing.
    /// </summary>
    protected override void OnCreate() => btns.OnClick(button =>
    {
        switch (button.name)
        {
            case "Test": Test(num); break;
            case "Positon": Positon(); break;
            case "ToPositon": ToPositon(); break;
        }
    });

    protected override void OnFrame()
    {
        var way = target.position - own.position;
        (line.position, line.rotation, line.size) = (own.position, Field.Degrees(way), line.size with { X = way.Length() });
        (fromMark.position, gotoMark.position) = (frompostion, gotopostion);
        var theta = VectorAngle(way);
        Log.Info("theta " + theta);
        // Straight down is 90 degrees from the left and leaves the rotation at 0; a target to the
        // left gives -90.
        own.rotation = theta - 90;
    }

    static void Test(int number) => Log.Info($"{number}");

    /// <summary>
    /// The mark itself moves when OnFrame next copies this field.
    /// </summary>
    void Positon() => frompostion = own.position;

    void ToPositon() => gotopostion = own.position;
}
