namespace Halvex;

/// <summary>What a rower asks of the server. Each request tells whether a connection took it.</summary>
public interface IRaceServer
{
    bool LongBoatList();
    bool JoinLongBoat(int accountid, int group);
    bool LongBoatQuick(int accountid, int group);
    bool LongBoatFight(int accountid, int group, int itemid, int itemnum);
    bool RunLongBoat(int accountid, int group);
}
