namespace Halvex;

/// <summary>The season pass.</summary>
public class SongManager
{
    static HalvexManager Game => HalvexManager.instance;

    public SeasonPass Pass { get; } = new(Game.gamedata);

    public void Init()
    {
        var running = Game.gamedata.getBattlePassListInfoList().Find(season => Util.CheckTime(season.startTime, season.endTime));
        Game.Menu.AddAitem(Pass.Load(running, Util.GetTimeToday()));
    }

    public void AddPoint(int point) => Pass.AddPoint(point);
}
