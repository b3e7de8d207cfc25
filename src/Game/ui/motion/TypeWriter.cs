namespace Halvex;

/// <summary>Reveals the text of its object letter by letter, a page at a time.</summary>
public class TypeWriter : Component
{
    public delegate void Finish();

    const float Step = 0.02f, PagePause = 0.5f, ShortestPage = 0.5f;

    public int charsPerSecond = 10;

    /// <summary>The letters of a page.</summary>
    public int limit = 28;

    public bool isActive;

    /// <summary>Told when the text is complete, before <see cref="myEvent"/>.</summary>
    public Finish? finishdelege;

    public event Action? myEvent;

    string words = "";  // the current page, and all after it
    float timer;        // seconds since the page began
    float timelimit;    // what is left of the pause between two pages

    Text mText => sceneObject.Get<Text>();

    protected override void OnCreate() => charsPerSecond = Math.Max(1, charsPerSecond);

    public void ReloadText() => (words, mText.text) = (mText.text, "");

    /// <summary>Set the text first.</summary>
    public void OnStart()
    {
        ReloadText();
        (isActive, timer, timelimit) = (true, 0, 0);
        Repeat(Step, UpdatetartWriter, realTime: true);
    }

    /// <summary>Ends where it is, and tells nobody.</summary>
    public void OnStop()
    {
        CancelAll();
        (isActive, timer) = (false, 0);
    }

    /// <summary>Shows all that is left at once.</summary>
    public void OnFinish()
    {
        OnStop();
        mText.text = words;
        finishdelege?.Invoke();
        myEvent?.Invoke();
    }

    void UpdatetartWriter()
    {
        timelimit -= Step;
        if (!isActive || timelimit >= 0)
            return;

        var due = (int)(timer * charsPerSecond);
        if (due > words.Length && timer >= ShortestPage)
        {
            OnFinish();
            return;
        }
        mText.text = words[..Math.Min(due, Math.Min(limit, words.Length))];
        timer += Step;
        if (due >= limit && words.Length > limit)
            (words, timer, timelimit) = (words[limit..], 0, PagePause);
    }

    // Nothing in the game calls this.
    public void OnClose() => isActive = false;
}
