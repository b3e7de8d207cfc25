namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>The saved inventory, "itemlist".</summary>
    public class PlayerItemInfoList
    {
        public PlayerItemInfo[] list = [];
    }

    /// <summary>The equipment as older versions saved it, "equiplist".</summary>
    public class PlayerEquipList
    {
        public int equipidx;
        public PlayerEquipInfo[] list = [];
    }

    /// <summary>Whether a hero's team link holds in a line-up.</summary>
    public struct PlayerTeamLinkInfo
    {
        public int heroid;
        public int linkon;      // 1 = on
        public int linkvalue;   // the count that some links grow with
    }
}
