namespace Halvex.Forge.Tables;

/// <summary>The items that generated rows ask for or give.</summary>
static class Goods
{
    public const int Silver = 20001;
    public const int MilitiaRoll = 20007;  // 乡勇名册
    public const int Iron = 20090;         // 百炼铁
    public const int CloudStone = 20069;   // 云纹石
    public const int StarIron = 20070;     // 星纹铁
    public const int MoonSand = 20071;     // 月魄砂
    public const int SunStone = 20072;     // 日精石
}
