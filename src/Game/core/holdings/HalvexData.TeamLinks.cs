namespace Halvex;

public partial class HalvexData
{
    /// <summary>The soul link that the player has chosen for a hero; 0 = none. Tables without a player know of no choice.</summary>
    public Func<int, int> ChosenLinkOf { private get; set; } = _ => 0;

    public TeamLinkManager teamLinkManager => field ??= new(this, heroid => ChosenLinkOf(heroid));
}
