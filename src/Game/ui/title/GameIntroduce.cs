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

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        Introducetext.finishdelege = () => After(SecondsToRead, ShowNext);
    }

    public void PlayerGameAnimator()
    {
        Show();
        index = 0;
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
        Cancel(ShowNext);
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
}
