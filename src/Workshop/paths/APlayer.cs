namespace Halvex.Workshop;

/// <summary>What a search would ask of the unit that it serves.</summary>
public abstract class APlayer
{
    public abstract int getPlayerid();
    public abstract int getPlayerAtk();
    public abstract int getPlayerDef();
    public abstract int getPlayerDistance();
    public abstract int getPlayerType();
    public abstract int getPlayerProfession();
}
