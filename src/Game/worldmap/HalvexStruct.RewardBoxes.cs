namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>An unopened reward box of a city.</summary>
    public struct CityRewardBoxInfo
    {
        public int reboxidx, reboxlv;
        public int reboxicon;   // the item whose picture it has
    }
}
