namespace Halvex;

/// <summary>What a tile shows the player: he can walk there, strike there, or help there.</summary>
public enum TileLight { None, Move, Attack, Help }

/// <summary>One tile of the board: the place of a unit, and a node of the path search.</summary>
public sealed class FloorManager
{
    public const int Unmarked = 0, MoveMark = 1, TargetMark = 2;

    public PlayerInfo? playerinfo;
    public bool Wall;

    // The path search: steps from its start, distance to its end, and the tile before.
    public int gCost, hCost;
    public FloorManager? parent;

    public FloorManager(int x, int y) => Init(x, y);

    /// <summary>From the left.</summary>
    public int PostionX { get; private set; }

    /// <summary>From the bottom.</summary>
    public int PostionY { get; private set; }

    /// <summary>Its number in the sprite bank "Floor".</summary>
    public int Picture { get; init; }

    /// <summary>Its mark, which decides what a tap on it means.</summary>
    public int Type { get; private set; }

    public TileLight Light { get; private set; }

    /// <summary>A sheen sweeps over its light: a tap here does something.</summary>
    public bool LightingShow { get; private set; }

    /// <summary>Written on its light, until it is marked anew.</summary>
    public string StateText { get; private set; } = "";

    public int fCost => gCost + hCost;

    /// <summary>Nobody stands here.</summary>
    public bool FloorState => playerinfo == null;

    /// <summary>Marks the tile. A target on which nobody stands who is meant to be struck, or helped, stays unlit.</summary>
    public void GetType(int type, bool toHelp = false)
    {
        (Type, StateText) = (type, "");
        Light = type switch
        {
            Unmarked => TileLight.None,
            MoveMark => TileLight.Move,
            TargetMark when playerinfo == null || playerinfo.IsEnemy != toHelp => toHelp ? TileLight.Help : TileLight.Attack,
            _ => Light,
        };
        if (Light == TileLight.Move || (Light != TileLight.None && playerinfo != null))
            Move();
        else
            Stop();
    }

    public void Move() => LightingShow = true;

    public void Stop() => LightingShow = false;

    /// <summary>The unit must have left its old tile.</summary>
    public void AddPlayerInfo(PlayerInfo unit)
    {
        var last = unit.PlayerFloorManager ?? this;
        (unit.LastPostionx, unit.LastPostiony) = (last.PostionX, last.PostionY);
        (playerinfo, unit.PlayerFloorManager) = (unit, this);
    }

    public void RemovePlayerInfo() => playerinfo = null;

    public override string ToString() => $"{PostionX},{PostionY}";

    void Init(int x, int y) => (PostionX, PostionY) = (x, y);

    // Nothing in the game calls this.
    public void FCost() => StateText = $"{gCost}";
}
