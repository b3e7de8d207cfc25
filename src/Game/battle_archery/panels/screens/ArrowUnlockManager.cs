namespace Halvex;

/// <summary>The sword rack. Each of the first runs brings home a sword, which flies to its place.</summary>
public class ArrowUnlockManager : ManagerBase
{
    const string Key = "ArrowUnlock";
    const float ShownScale = 2.5f, ShowSeconds = 1.4f, FlightSeconds = 0.6f, RestSeconds = 1;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] UnlockItems;
    public SceneObject Content, outside;

    readonly Sequence flight = new();
    int count;

    public void Init()
    {
        count = World.Preferences.GetInt(Key);
        outside.OnClick(_ => flight.Finish());
    }

    public void UnlockUI()
    {
        if (UnlockItems.ElementAtOrDefault(count) is not { } sword)
            return;
        World.Preferences.SetInt(Key, ++count);
        Show();
        UpdateUI();
        World.Audio.Play("reward");

        sceneObject.Arrange();
        var start = sword.parent!.ToLocal(Content.worldPosition);
        flight.Add(sword, ShowSeconds, FlightSeconds, share =>
        {
            (sword.position, sword.scale) = (Vector2.Lerp(start, Vector2.Zero, share), new(float.Lerp(ShownScale, 1, share)));
            Content.alpha = 1 - share;
        }).Eased(Ease.InOut);
        flight.At(sceneObject, ShowSeconds + FlightSeconds + RestSeconds, Hide);
    }

    void UpdateUI() => UnlockItems.ShowOnly([.. Enumerable.Range(0, count)]);
}
