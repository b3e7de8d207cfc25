namespace Halvex;

public enum ListState { Filled, Waiting, Empty, Offline }

/// <summary>Stands in an empty list, and tells why it is empty.</summary>
public class ListNotice : Component
{
    public const float SecondsBetweenAttempts = 10;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] pictures;  // by state, from Waiting on
    public Text words;
    public string whenEmpty = "";

    /// <summary>Fetches the list. It is called again and again while the notice shows that the server is away.</summary>
    public Action? fetch;

    public void Show(ListState state)
    {
        if (state != ListState.Offline)
            Cancel(FetchAgain);
        else if (fetch != null && !IsPending(FetchAgain))
            After(SecondsBetweenAttempts, FetchAgain, realTime: true);

        sceneObject.active = state != ListState.Filled;
        pictures.ShowOnly(state - ListState.Waiting);
        words.text = state switch
        {
            ListState.Waiting => "驿马还在路上……",
            ListState.Offline => HalvexManager.instance.gamedata.getAlertInfo((int)RtAlertInfo.NoConnection).desc,
            _ => whenEmpty,
        };
    }

    void FetchAgain()
    {
        if (sceneObject.visible)
            fetch!();
    }
}
