namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>The store from which the player has the game.</summary>
    public enum Channel { Nothing, Taptap, Haoyou }

    /// <summary>One preference of a cloud save; its value is a text whatever its kind.</summary>
    public struct ClientInfo(string key, string value)
    {
        public string key = key, value = value;
    }

    public class ClientInfoList
    {
        public ClientInfo[] clientinfolist = [];
    }
}
