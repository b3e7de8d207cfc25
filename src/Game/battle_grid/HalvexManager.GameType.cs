namespace Halvex;

public partial class HalvexManager
{
    public enum GameType { Normal, EndLess, ArenaFight, ClimbTowerFight, CityFight, AbyssFight, LongBoatFight }
}
