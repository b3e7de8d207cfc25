namespace Halvex;

/// <summary>A floor of the tower with its guards. The last of a block tells what it asks and pays; above the top comes the roof.</summary>
public class TowerStorey : Component
{
    // Bound by name from the document in assets/scenes.
    public SceneObject roof, summit, trial, nextMark;
    public Image hall;
    public FightTeamInfo guards;
    public Text condition;
    public Image[] prizeIcons;
    public Text[] prizeCounts;

    public void Show(int floor, bool isNext)
    {
        var (tables, progress) = (HalvexManager.instance.gamedata, HalvexManager.instance.Menu.climbTowerManager.Progress);
        var row = tables.getClimbTowerInfo(floor);
        hall.sceneObject.active = row.idx != 0;
        roof.active = row.idx == 0 && (isNext || tables.getClimbTowerInfo(floor - 1).idx != 0);
        (summit.active, nextMark.active, trial.active) = (isNext, isNext, TowerProgress.EndsBlock(floor));
        condition.text = tables.getClimbTowerLimitInfo(row.limit).desc;
        guards.UpdateClimbTower(floor);

        var prizes = progress.RewardOf(floor);
        prizeIcons.Fill(prizes, (icon, prize) => icon.sprite = new Price(prize.itemid, 0).Icon);
        prizeCounts.Fill(prizes, (count, prize) => count.text = Util.GetCountValue(prize.itemcount));
    }
}
