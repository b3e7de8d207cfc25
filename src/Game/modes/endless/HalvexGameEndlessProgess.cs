namespace Halvex;

/// <summary>The picker of the endless battle: the first chapter's fields, free of charge. Each opens with a win in its place of any chapter.</summary>
public class HalvexGameEndlessProgess : StagePicker
{
    // The first node stands for stage 0 and stays empty. Kills give no points beyond the first chapter.
    protected override (int First, int Last) Stages => (0, Chapter.Length);

    protected override string RoadName => "road_endless";

    protected override int Advised => new Chapter(1).Stages.Last(stage => ProgressOn(stage).gameid != 0);

    protected override GameHard ProgressOn(int stage) => Game.loadingManager.halvexGameProgess.HardList.BestWonAt(stage);

    public void GameStart(int difficulty)
    {
        CloseInvoke();
        Hide();
        (Game.mapid, Game.hardtype, Game.gameType) = (gameid, difficulty, HalvexManager.GameType.EndLess);
        Game.loadingManager.GameStart(restart: false);
    }

    /// <summary>Hides every node, and so puts out their flames.</summary>
    public void CloseInvoke() => Array.ForEach(selectgame, node => node.Hide());

    protected override int HeroesAdmitted(MapBase stage) => Math.Min(stage.playercount, EndlessFight.LargestTeam);

    protected override void ShowDifficulties(IEnumerable<(DifficultyRow Row, Bout Bout)> rows, int heroes)
    {
        foreach (var (row, bout) in rows)
        {
            row.Show(bout, open: true, advised: bout.Difficulty == 0);
            row.price.sceneObject.active = false;
        }
    }

    protected override void Choose(int difficulty) => GameStart(difficulty);
}
