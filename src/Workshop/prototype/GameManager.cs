namespace Halvex.Workshop;

/// <summary>The root of the shop prototype. It stands before all that asks for it in a document.</summary>
public class GameManager : Component
{
    public static GameManager instance;

    public TableManager? tableManager;
    public GameDataManager gamedata;
    public readonly DayTaskManager daytask = new();

    protected override void OnCreate()
    {
        instance = this;
        gamedata = GameDataManager.Open(FaskXmlUtil.OfWorkshop);
        daytask.LoadCSV(DayTaskManager.ShippedCatalogue);
        daytask.GetRankList();
        gamedata.UpdatePlayerInfo();
    }
}
