namespace Halvex;

// The title's roads into the campaign, and from there into the battle.
public partial class LoadingManager
{
    // Bound by name from the document in assets/scenes.
    public HalvexGameProgess halvexGameProgess;
    public HalvexGameStoryInfo halvexGameStoryInfo;
    public HalvexEndLessManager halvexEndLessManager;
    public SceneObject SaveSlots;
    public Text[] Loadingtext;

    /// <summary>Shows the stage picker, from wherever the player is.</summary>
    public void OpenPanel() => Open(halvexGameProgess.Show);

    /// <summary>Shows the chapter's stages, unless its faction was never chosen.</summary>
    /// <returns>Whether it did.</returns>
    public bool OpenChapter(Chapter chapter)
    {
        if (!Game.Factions.CheckGroup(chapter.Group))
        {
            Game.alertManager.ShowAlertType(RtAlertInfo.MapGroupLimit);
            return false;
        }
        Game.Factions.grouptype = chapter.Group;
        Game.Factions.SaveGroupList();
        OpenPanel();
        return true;
    }

    /// <summary>Leads to a stage, from wherever the player is.</summary>
    public void OpenStage(int stage)
    {
        if (OpenChapter(Chapter.Of(stage)))
            halvexGameProgess.LeadTo(stage);
    }

    public void OpenEndless() => Open(halvexEndLessManager.Show);

    /// <summary>Begins a stage without its price and its lock. Stage 1 has the prologue before its story.</summary>
    public void LoadingGame(int mapid, int hard)
    {
        ClosePanel();
        (Game.mapid, Game.hardtype, Game.gameType) = (mapid, hard, HalvexManager.GameType.Normal);
        if (mapid == 1)
            GameIntroduce.PlayerGameAnimator(then: () => halvexGameStoryInfo.ShowStory(restart: false));
        else
            halvexGameStoryInfo.ShowStory(restart: false);
    }

    /// <summary>Starts the battle of <see cref="HalvexManager.mapid"/>.</summary>
    public void GameStart(bool restart)
    {
        ClosePanel();
        Game.ShowScreen(Screen.Battle);
        Game.CheckPlayerCount(restart);
    }

    void Open(Action panel)
    {
        ClosePanel();
        HideGameName();
        Game.ShowScreen(Screen.Title);
        panel();
    }

    // Nothing in the game calls these.

    static readonly string[] introduce = ["进度一 第{0}关", "进度二 第{0}关"];

    /// <summary>Back to the title, which then names the stages of the two save slots.</summary>
    public void Restart()
    {
        ClosePanel();
        TitlePanel.active = SaveSlots.active = true;
        ShowGameName();
        int map1 = StageOf("Save1"), map2 = StageOf("Save2");
        (Loadingtext[0].text, Loadingtext[1].text) = (string.Format(introduce[0], map1), string.Format(introduce[1], map2));
    }

    static int StageOf(string slot) => Math.Max(1, Game.PlayerPrefsGetInt(slot, 0));
}
