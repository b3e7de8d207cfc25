namespace Halvex;

/// <summary>The list of the player's heroes.</summary>
public partial class HeroSelectPlayer
{
    /// <summary>The faction filter of every hero list.</summary>
    public enum GroupType { All, Shu, Wei, Wu, Qun }
}
