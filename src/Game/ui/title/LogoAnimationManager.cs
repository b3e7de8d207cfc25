namespace Halvex;

/// <summary>The little play with which the three brothers pass the time while the game loads, a line a second.</summary>
public class LogoAnimationManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public LogoAnimationPrefabManager[] Players;    // Liu, Guan, Zhang
    public SceneObject Select;                      // the speech bubble
    public Text Desc;

    /// <summary>Where the first speaker stands, and the way from each place to the next.</summary>
    public Vector2 baseidx, pitch;

    /// <summary>The row that comes next.</summary>
    public int AnimationIdx;

    public void UpdateUI()
    {
        AnimationIdx = 1;
        Repeat(1, ShowIdle);
    }

    public void HideIdle()
    {
        Cancel(ShowIdle);
        Select.active = false;
    }

    public Vector2 PlaceOf(int idx) => baseidx + pitch * (idx - 1);

    void ShowIdle()
    {
        var row = Game.gamedata.getLoadingAnimationInfo(AnimationIdx);
        foreach (var (figure, place) in Players.Zip([row.liu, row.gaun, row.zhang]))
            figure.UpdatePostion(place);

        // Speakers count from 0, places from 1.
        (Select.active, Select.position, Desc.text) = (row.desc != "", PlaceOf(row.speakidx + 1), row.desc);
        AnimationIdx = row.next;
    }
}
