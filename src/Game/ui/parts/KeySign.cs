namespace Halvex;

/// <summary>The key that works a button. For whoever plays with a pad it is the pad's button, or nothing where the pad has none.</summary>
public class KeySign : Component
{
    const float Rim = 14;

    // Bound by name from the document in assets/scenes.
    public Text face;

    IReadOnlyDictionary<Key, string>? pad;
    string key = "";

    protected override void OnFrame()
    {
        if (pad == World.Input.PadSigns)
            return;
        if (pad == null)
            key = face.text;
        pad = World.Input.PadSigns;
        var sign = pad == null ? key : sceneObject.FindAbove<Control>()?.keys.Select(it => pad.GetValueOrDefault(it)).FirstOrDefault(it => it != null);
        (sceneObject.alpha, face.text) = (sign != null ? 1 : 0, sign ?? "");
        var height = sceneObject.size.Y;
        sceneObject.size = new(Math.Max(height, face.Extent.X + Rim), height);
    }
}
