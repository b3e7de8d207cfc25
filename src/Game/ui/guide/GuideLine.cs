namespace Halvex;

/// <summary>A row of the guide as one line beside the game. It stops neither clock nor hand, and goes by itself.</summary>
public class GuideLine : ManagerBase
{
    const float Seconds = 7;

    // Bound by name from the document in assets/scenes.
    public Text desc;

    /// <summary>Says it once in a player's life, in place of the line before it.</summary>
    public bool Say(int id)
    {
        if (Game.guideManager.Say(id) is not { } text)
            return false;
        desc.text = text;
        Show();
        After(Seconds, Hide);
        return true;
    }
}
