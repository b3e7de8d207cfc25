namespace Halvex;

/// <summary>The list of the player's heroes.</summary>
public partial class HeroSelectPlayer : ManagerBase
{
    /// <summary>The faction filter of every hero list.</summary>
    public enum GroupType { All, Shu, Wei, Wu, Qun }

    /// <summary>Brings every hero's fight value up to date. Each list of heroes does so when it opens.</summary>
    public static void RefreshPlayerList() => Game.playermanager.GetPlayerUUIDList().ForEach(uuid => Game.Heroes.Rate(uuid));

    /// <summary>Tells the limited-time activities how many heroes have the stars that they ask for.</summary>
    public static void UpdatePlayerActivity() =>
        Game.Menu.activityManager.AddActivityType(Game.Heroes.Stars.ActivityCounts(Game.playermanager.GetPlayerList()));
}
