namespace Halvex;

public enum ListState { Filled, Waiting, Empty, Offline }

/// <summary>Stands in an empty list, and tells why it is empty.</summary>
public class ListNotice : Component
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] pictures;  // by state, from Waiting on
    public Text words;
    public string whenEmpty = "";

    public void Show(ListState state)
    {
        sceneObject.active = state != ListState.Filled;
        pictures.ShowOnly(state - ListState.Waiting);
        words.text = state switch
        {
            ListState.Waiting => "驿马还在路上……",
            ListState.Offline => WebReply.NoConnection,
            _ => whenEmpty,
        };
    }
}
