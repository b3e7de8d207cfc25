/*
 * Runs a story as a loop around Finish, which clears up after one line, takes the next from the
 * cursor and hands it to Play or PlayEnding. A typed line returns to Finish through the writer's
 * finishdelege and a pause, a wordless one through a timer, and a tap can bring that sooner. Once
 * the cursor has no line left, Finish hides the panel and starts the battle with the restart flag
 * kept by ShowStory. ShowStory has to show the panel before its own call to Finish, which does
 * nothing while the panel is inactive.
 */
namespace Halvex;

/// <summary>The story before a stage's battle, line by line. A tap hurries it on; its end starts the battle.</summary>
public class HalvexGameStoryInfo : ManagerBase
{
    const int FirstEnding = 200, FadeSteps = 10;
    const float SecondsToRead = 1.6f, SecondsToLook = 2, FramePeriod = 0.5f, FadePeriod = 0.02f;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject ship_btn, StoryBG, EndingBG, HeroNamePlane, Find;
    public Image Place, EndingPicture, EndingSpeaker;
    public Flipbook Player;
    public StoryCast cast;
    public TypeWriter StoryWriter, EndingWriter;
    public Text StageName, Footnote, HeroName, HeroDesc, FindText;

    StoryCursor cursor = new([]);
    bool restart;

    TypeWriter Writer => Game.mapid < FirstEnding ? StoryWriter : EndingWriter;

    /// <summary>Tells the story of <see cref="HalvexManager.mapid"/>. It can be skipped once a higher difficulty is open.</summary>
    public void ShowStory(bool restart)
    {
        (this.restart, cursor) = (restart, new(Game.gamedata.getStoryBaseinfo(Game.mapid)));
        Show();
        if (HalvexGameSettingInfo.music)
            World.Audio.Music = "story";

        var bout = new Bout(Game.mapid, Game.hardtype);
        ship_btn.active = Game.loadingManager.halvexGameProgess.GetDifficultyType(bout.Stage).hardtype > 0;
        (Place.sprite, StageName.text) = (StoryPlace.Of(bout.Stage), bout.StageName);
        Footnote.text = $"{Game.gamedata.getGroupSelectInfo(Chapter.Of(bout.Stage).Group).groupname} · {bout.DifficultyName}";
        // Forgets the figures and the side of the last story, so the first speaker comes from the
        // right again.
        cast.HidePlayerIcon();
        Finish();
    }

    /// <summary>Plays the next line, or starts the battle. Nothing of the line before is left running.</summary>
    public void Finish()
    {
        // A call after Hide would find the cursor at its end and start the battle a second time.
        if (!sceneObject.active)
            return;
        // A timer still waiting from the old line would cut the new one short.
        CancelAll();
        StoryWriter.OnStop();
        EndingWriter.OnStop();
        HeroNamePlane.active = Find.active = false;

        if (cursor.Next() is not { } line)
        {
            Hide();
            Game.loadingManager.GameStart(restart);
            return;
        }
        EndingBG.active = Writer == EndingWriter;
        StoryBG.active = !EndingBG.active && line.talker >= 0;
        if (EndingBG.active)
            PlayEnding(line);
        else
            Play(line);
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        StoryWriter.finishdelege = EndingWriter.finishdelege = () => After(SecondsToRead, Finish, realTime: true);
    }

    void OnButtonClick(SceneObject widget)
    {
        if (widget == ship_btn)
        {
            cursor.Skip();
            Finish();
        }
        else if (Writer.isActive)
        {
            Writer.OnFinish();
        }
        else
        {
            // Finish cancels the waiting timer, so a tap during the pause moves on by one line,
            // not two.
            Finish();
        }
    }

    void Play(StoryBaseInfo line)
    {
        if (line.bonus != 0 && Game.Menu.worldMapManager.Finds.AddWorldInfo(line.bonus))
        {
            FindText.text = $"天下多了一处古迹：{Game.gamedata.getBonuInfo(line.bonus).name}";
            Find.Pop();
        }
        if (line.talker < 0)
        {
            // Here info holds a hero's id instead of words; text that is no number counts as hero
            // 0.
            ShowPlayerSkin(int.TryParse(line.info, out var hero) ? hero : 0);
            return;
        }
        cast.ShowPlayerIcon(line.talker);
        Type(line.info);
    }

    // An ending has a picture for each line, and its speaker's name stands in the text.
    void PlayEnding(StoryBaseInfo line)
    {
        EndingSpeaker.sprite = line.talker > 0 ? StoryCast.FigureOf(line.talker) : null;
        EndingPicture.sprite = Game.gameresource.Idle.LoadImage($"end_{line.mapid}");
        EndingWriter.sceneObject.active = line.talker >= 0;
        // Without words no writer runs to report its end, so a timer has to move the story on.
        if (line.talker < 0)
            After(SecondsToLook, Finish, realTime: true);
        else
            Type(Game.gamedata.getPlayerBaseInfo(line.talker) is { id: not 0 } hero ? $"{hero.name}:{line.info}" : line.info);
    }

    void Type(string words)
    {
        Writer.sceneObject.Get<Text>().text = words;
        Writer.OnStart();
    }

    void ShowPlayerSkin(int heroid)
    {
        var hero = Game.gamedata.getPlayerBaseInfo(heroid);
        var skin = Game.gamedata.getSkinInfo(hero.skin);
        if (skin.id == 0)
        {
            // This re-enters Finish from within Finish, but the cursor has already passed this
            // line, so the recursion ends with the story at the latest.
            Finish();
            return;
        }
        cast.HidePlayerIcon();
        (HeroNamePlane.active, HeroName.text, HeroName.color, HeroDesc.text) = (true, hero.name, Look.NameColor(hero.quality), skin.desc);
        ShowIdle(heroid);
        World.Audio.Play("march-horn");
        // Ten steps of 0.02 s take 0.2 s, so the fade begins 1.8 s into the reveal and each step
        // takes off a tenth of the alpha.
        Repeat(FadePeriod, HidePlayerStand, delay: SecondsToLook - FadeSteps * FadePeriod, realTime: true);
        After(SecondsToLook, HideSkin, realTime: true);
    }

    void ShowIdle(int heroid)
    {
        Player.Play(Look.Actor(heroid), FramePeriod);
        Player.sceneObject.alpha = 1;
    }

    // He fades in the last moments of his reveal.
    void HidePlayerStand() => Player.sceneObject.alpha = Math.Max(0, Player.sceneObject.alpha - 1f / FadeSteps);

    /// <summary>
    /// The CancelAll in Finish also stops the repeating fade.
    /// </summary>
    void HideSkin() => Finish();
}
