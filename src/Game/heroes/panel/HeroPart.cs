namespace Halvex;

/// <summary>A page or popup of the hero panel: it is about the hero who is shown there.</summary>
public abstract class HeroPart : ManagerBase
{
    protected static HeroPlayerInfo Panel => Game.Menu.heroManager.heroPlayerInfo;

    protected static HeroInfoManager HeroScreen => Panel.heroInfoManager;

    /// <summary>A fresh copy each time, so that nobody writes back an old one.</summary>
    protected static HalvexStruct.PlayerInfo Hero => Game.playermanager.GetPlayerInfo(HeroScreen.HeroUUID);

    protected static HalvexData Tables => Game.gamedata;
}
