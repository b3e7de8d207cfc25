namespace Halvex;

/// <summary>The campaign's stage picker: it keeps what is open, takes the stamina and starts the story.</summary>
public class HalvexGameProgess : StagePicker
{
    static readonly string[] hardtips =
        ["请先通过当前主线1-19菜鸟级", "请先通过当前主线1-19熟练级", "请先通过当前主线1-19高手级", "请先通过当前主线1-19极难级"];

    // Bound by name from the document in assets/scenes.
    public Text Grouptext;
    public Image Seal;
    public Countdown Stamina;
    public EnchantPrefabInfo[] dropped;     // the fragments that the stage of the window drops

    public readonly OpenStages HardList = new(Game.gamedata);

    Chapter chapter;

    // The stamina for the stage that has yet to begin. It is saved, for the game may end during the story.
    static int Paid
    {
        get => World.Preferences.GetInt("paidpower");
        set => World.Preferences.SetInt("paidpower", value);
    }

    protected override (int First, int Last) Stages => (chapter.First, chapter.Last);

    protected override int Advised => HardList.NextToWin(chapter);

    protected override string RoadName => $"road_{chapter.Group}_{index + 1}";

    protected override GameHard ProgressOn(int stage) => HardList[stage];

    public void Init() => HardList.GetDifficulty(Chapter.All.Where(it => Game.Factions.CheckGroup(it.Group)));

    public override void Show()
    {
        if (chapter != Game.Factions.Chapter)
            (chapter, index) = (Game.Factions.Chapter, 0);
        base.Show();
        Grouptext.text = Game.gamedata.getGroupSelectInfo(chapter.Group).name;
        Seal.sprite = SpriteBank.At($"seal_{chapter.Group}");
        Stamina.Run(() => $"{Game.Role.power}/{Game.Role.powermax}");
    }

    public GameHard GetDifficultyType(int stage) => HardList[stage];

    /// <summary>Opens a stage up to a difficulty.</summary>
    public void UpdateDifficulty(int stage, int difficulty)
    {
        HardList.Open(stage, difficulty);
        UpdateStageActivity();
    }

    public void RecordWin(int stage, int difficulty)
    {
        foreach (var opened in OpenStages.OpenedBy(new(stage, difficulty)))
            UpdateDifficulty(opened.Stage, opened.Difficulty);
        UpdateSelectGame();
    }

    /// <summary>Tells the activities how far the stages are open.</summary>
    public void UpdateStageActivity() => Game.Holdings.Report(ActivityFinishType.FinishStage, goal => HardList.CountAt(goal.star));

    public override void OnProgessClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "btn_extra": TurnTo(0); break;
            case "endless_btn": Game.loadingManager.OpenEndless(); break;
            case "MainCity": Game.loadingManager.OnButtonClick(widget); break;
            default: base.OnProgessClick(widget); break;
        }
    }

    /// <summary>Begins the stage <see cref="StagePicker.gameid"/>, which is paid for, with its story.</summary>
    public void GameStart(int difficulty)
    {
        Hide();
        (Game.mapid, Game.hardtype, Game.gameType) = (gameid, difficulty, HalvexManager.GameType.Normal);
        Log.Info($"HalvexManager.instance.mapid {gameid}");
        Game.SaveStoryid(gameid);
        Game.loadingManager.halvexGameStoryInfo.ShowStory(restart: false);
    }

    /// <summary>Takes the stamina for a battle, or tells what is missing.</summary>
    public bool Pay(Bout bout)
    {
        if (Game.alertManager.Refuses(Game.Holdings.Pay(bout.Price)))
            return false;
        Paid = bout.Price.Amount;
        return true;
    }

    /// <summary>The battle begins: from here on its price is spent.</summary>
    public void KeepPrice() => Paid = 0;

    /// <summary>The player has turned back before the battle, or left the game, and has his stamina again.</summary>
    public void ReturnPrice()
    {
        if (Paid > 0)
            Game.Role.ReturnPower(Paid);
        Paid = 0;
    }

    /// <summary>What the player could send at most.</summary>
    public static Might StrongestTeam(int heroes)
    {
        HeroSelectPlayer.RefreshPlayerList();
        return Might.Of([.. HeroSelectPlayer.StrongestFirst(Game.playermanager.GetPlayerList()).Take(heroes)]);
    }

    // The hardest fight is advised that the strongest team is up to.
    protected override void ShowDifficulties(IEnumerable<(DifficultyRow Row, Bout Bout)> rows, int heroes)
    {
        var team = StrongestTeam(heroes);
        var fights = rows.Select(it => (it.Row, it.Bout, Enemies: Might.OfEnemies(it.Bout, Game.Holdings))).ToList();
        var highest = HardList[gameid].hardtype;
        var advised = fights.LastOrDefault(fight => fight.Bout.Difficulty <= highest && !fight.Enemies.Overwhelms(team)).Bout.Difficulty;
        banner.Caption.text += $" · 我军战力{team.FightValue}";
        foreach (var (row, bout, enemies) in fights)
        {
            row.Show(bout, open: bout.Difficulty <= highest, advised: bout.Difficulty == advised);
            row.price.Show(bout.Price);
            row.ShowEnemies(enemies, hopeless: enemies.Overwhelms(team));
            row.Fragments.text = $"十胜得残卷{bout.FragmentsOfTen(Game.Holdings.Lottery)}";
        }
        dropped.Fill([.. new Bout(gameid, 0).HeroesIn(Game.Holdings.Lottery)], (cell, hero) =>
        {
            cell.ShowReward(new(Game.gamedata.getPlayerBaseInfo(hero).brokenid, 0));
            cell.ShowName();
        });
    }

    protected override void Choose(int difficulty)
    {
        if (difficulty > HardList[gameid].hardtype)
        {
            tipmanager.Set(hardtips[difficulty - 1]);
            tipmanager.OpenTip();
        }
        else if (Pay(new(gameid, difficulty)))
        {
            GameStart(difficulty);
        }
    }

    // Nothing in the game calls these.

    const int FirstExtraStage = 100;

    /// <summary>The page of the stages from 101 on. The tables have none, so no button leads there.</summary>
    public void UpdateExtraSelectGame()
    {
        foreach (var (place, node) in selectgame.Index())
            node.UpdateExtraUI(FirstExtraStage + index * selectgame.Length + place);
    }
}
