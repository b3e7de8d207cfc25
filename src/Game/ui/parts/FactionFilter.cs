namespace Halvex;

/// <summary>The tabs over every list of heroes: all, or one faction.</summary>
public class FactionFilter : Tabs
{
    public HeroSelectPlayer.GroupType Group
    {
        get => (HeroSelectPlayer.GroupType)Index;
        set => Index = (int)value;
    }

    public bool Admits(int heroid) => Index == 0 || HalvexManager.instance.gamedata.getPlayerBaseInfo(heroid).group == Index;
}
