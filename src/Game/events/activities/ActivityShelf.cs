namespace Halvex;

/// <summary>The cards of one tab's goals, which share its width. A claimed card slides out, and a spare one with the next reward slides in after it.</summary>
public class ActivityShelf : LiveDisplay
{
    const float SlideSeconds = 1, Travel = 430, Gap = 4;

    // Bound by name from the document in assets/scenes.
    public ActivityProfabInfo[] listprefab;
    public ActivityProfabInfo activityPrefab;

    List<LimitActivityInfo> selectlist = [];
    ActivityGoals goals;
    Tween slide;

    bool clickstatus => !slide.IsRunning;

    public void Init(ActivityGoals shown, Action<LimitActivityInfo> claim)
    {
        goals = shown;
        activityPrefab.rewardbtn.OnClick(_ => slide.Finish());
        foreach (var (place, card) in listprefab.Index())
            card.rewardbtn.OnClick(_ => OnRewardClick(card, selectlist[place], claim));
    }

    public void Show(List<LimitActivityInfo> rows)
    {
        slide.Finish();
        selectlist = rows;
        var pitch = sceneObject.size.X / rows.Count;
        foreach (var (place, card) in listprefab.Index())
            (card.sceneObject.position.X, card.sceneObject.size) = ((place - (rows.Count - 1) / 2f) * pitch, card.sceneObject.size with { X = pitch - Gap });
        Refresh();
    }

    public override void Refresh()
    {
        if (clickstatus)
            Draw();
    }

    protected override void OnHidden() => slide.Finish();

    void Draw() => listprefab.Fill(selectlist, (card, row) => card.UpdateUI(row, goals));

    // The claim is paid and saved at once; the slide is only for the eye.
    void OnRewardClick(ActivityProfabInfo card, LimitActivityInfo row, Action<LimitActivityInfo> claim)
    {
        if (!clickstatus)
            return;
        claim(row);
        activityPrefab.UpdateUI(row, goals);

        var (leaving, coming) = (card.sceneObject, activityPrefab.sceneObject);
        (coming.active, coming.size, coming.position) = (true, leaving.size, leaving.position with { Y = -Travel });
        slide = sceneObject.Animate(SlideSeconds, share => (leaving.position.Y, coming.position.Y) = (share * Travel, (share - 1) * Travel))
            .InRealTime()
            .Then(() =>
            {
                (leaving.position.Y, coming.active) = (0, false);
                Draw();
            });
    }
}
