namespace Halvex;

/// <summary>The prologue: two opening lines, then a picture and a line for each page. A tap hurries it on.</summary>
public class GameIntroduce : ManagerBase
{
    const float SecondsToRead = 1.6f, FadeSeconds = 0.5f;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject Page;
    public Image IntroduceIcon;
    public TypeWriter Introducetext;
    public string[] openings;

    /// <summary>The next line: first the openings, then the pages.</summary>
    int index;
    Action? ended;

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        Introducetext.finishdelege = () =>
        {
            After(SecondsToRead - FadeSeconds / 2, HideIntroduce);
            After(SecondsToRead, ShowNext);
        };
    }

    /// <summary><paramref name="then"/> follows the last page, or the skip.</summary>
    public void PlayerGameAnimator(Action? then = null)
    {
        Show();
        (index, ended) = (0, then);
        if (HalvexGameSettingInfo.music)
            World.Audio.Music = "story";
        ShowNext();
    }

    public override void Hide()
    {
        base.Hide();
        CancelAll();
        Introducetext.OnStop();
        Game.UpdateMusic();
        ended?.Invoke();
        ended = null;
    }

    void OnButtonClick(SceneObject widget)
    {
        if (widget.name == "Skip")
            Hide();
        else if (Introducetext.isActive)
            Introducetext.OnFinish();
        else
            ShowNext();
    }

    void ShowNext()
    {
        CancelAll();
        var page = index++ - openings.Length;
        if (page >= LanguageConfig.GameIntroduce.Length)
        {
            Hide();
            return;
        }

        Page.active = page >= 0;
        if (Page.active)
            ShowIntroduce(page);
        Introducetext.sceneObject.Get<Text>().text = Page.active ? LanguageConfig.GameIntroduce[page].Trim() : openings[index - 1];
        Introducetext.OnStart();
    }

    void ShowIntroduce(int page)
    {
        World.Audio.Play("page-turn");
        IntroduceIcon.sprite = Game.gameresource.MainUI.LoadImage($"intro_{page + 1}");
        IntroduceIcon.sceneObject.KillTweens();
        IntroduceIcon.sceneObject.alpha = 0;
        IntroduceIcon.sceneObject.FadeTo(1, FadeSeconds);
    }

    void HideIntroduce() => IntroduceIcon.sceneObject.FadeTo(0, FadeSeconds / 2);
}
