namespace Halvex;

// How units grow within the endless battle.
public partial class PlayerInfo
{
    /// <summary>The profession's bare stats plus these, within the mode's caps. Life stays.</summary>
    public void Strengthen(StrengthenInfo by)
    {
        UpdateProInfoValue(Tables.getProfessionInfo(PlayerProfession));
        Raise(by);
        PlayerATK = Math.Min(600, PlayerATK);
        PlayerDEF = Math.Min(400, PlayerDEF);
        PlayerHP = Math.Min(PlayerHP, PlayerHPMax);
        PlayerHPMax = Math.Min(800, PlayerHPMax);
    }

    /// <summary>Bought with kill points, and so added bare: the buffs of the moment must not stay for good.</summary>
    public void PlayerStrengthenLevelUp(int attackLevels, int defenceLevels)
    {
        _playeratk += 5 * attackLevels;
        _playerdef += 2 * defenceLevels;
        PlayerHP = Math.Min(PlayerHP, PlayerHPMax);
    }

    void Raise(StrengthenInfo by)
    {
        PlayerHPMax += by.hp;
        PlayerATK += by.atk;
        PlayerDEF += by.def;
        PlayerAction += by.move;
    }
}
