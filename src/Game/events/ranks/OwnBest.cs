namespace Halvex;

/// <summary>The player's own best at the head of a rank board, with the next goal.</summary>
public class OwnBest : Component
{
    // Bound by name from the document in assets/scenes.
    public Text deed, best, goal;
    public SceneObject localNote;

    /// <summary>Of a board with the best on top. He may be at no <paramref name="place"/> on it, which is -1, or have nothing to show there.</summary>
    public void Show(IReadOnlyList<(string Name, RankFeat Feat)> board, int place)
    {
        (deed.text, best.text, goal.text) = place >= 0 && board[place].Feat is { Score: > 0 } own
            ? (own.Deed, Util.GetCountValue(own.Score), own.Goal(place > 0 ? (board[place - 1].Name, board[place - 1].Feat.Score) : null))
            : ("", place < 0 ? "未上榜" : "尚无战绩", "头一回最难，先去试一试。");
        deed.sceneObject.active = deed.text != "";
        localNote.active = HalvexManager.instance.web.Servers.AreLocal;
    }
}
