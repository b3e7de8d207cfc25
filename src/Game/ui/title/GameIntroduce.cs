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
    public string GameStarText, Introducestart;

    /// <summary>The next page. A campaign that is begun again goes on from it, and so tells none twice.</summary>
    int index;
    Action next;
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
        (next, ended) = (PlayerGameAnimator2, then);
        if (then == null)
            index = 0;
        if (HalvexGameSettingInfo.music)
            World.Audio.Music = "story";
        Page.active = false;
        Tell(GameStarText);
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
        next();
    }

    void PlayerGameAnimator2()
    {
        next = PlayerGameAnimator3;
        Tell(Introducestart);
    }

    void PlayerGameAnimator3()
    {
        if (index == LanguageConfig.GameIntroduce.Length)
        {
            Hide();
            return;
        }
        var page = index++;
        Page.active = true;
        World.Audio.Play("page-turn");
        PlayerGameAnimator4(Game.gameresource.MainUI.LoadImage($"intro_{page + 1}"));
        Tell(LanguageConfig.GameIntroduce[page].Trim());
    }

    // Each picture comes out of nothing, even when the last one has not faded yet.
    void PlayerGameAnimator4(Sprite? picture)
    {
        IntroduceIcon.sceneObject.KillTweens();
        (IntroduceIcon.sprite, IntroduceIcon.sceneObject.alpha) = (picture, 0);
        ShowIntroduce();
    }

    void Tell(string line)
    {
        Introducetext.sceneObject.Get<Text>().text = line;
        Introducetext.OnStart();
    }

    void ShowIntroduce() => IntroduceIcon.sceneObject.FadeTo(1, FadeSeconds);

    void HideIntroduce() => IntroduceIcon.sceneObject.FadeTo(0, FadeSeconds / 2);
}
