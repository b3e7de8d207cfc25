namespace Halvex;

// Where a unit stands, whether it may act, and what the end of its action sets off.
public partial class PlayerInfo
{
    const int FarthestCharge = 4, NeighbourGuardBuff = 10022;

    public int KeyID;                         // its number in this battle
    public FloorManager PlayerFloorManager;   // a fallen unit remembers its last
    public int LastPostionx, LastPostiony;    // where its last walk began
    public int PlayerDistance;                // to the first of its opponents: the nearest act first

    PlayerState _playerstate;
    int frezon;  // the next change of state is swallowed

    public int PostionX => PlayerFloorManager?.PostionX ?? 0;
    public int PostionY => PlayerFloorManager?.PostionY ?? 0;

    public bool IsFrozen => _playerstate == PlayerState.Frozen;

    /// <summary>A frozen unit reads as one that has acted, and sits out its next phase.</summary>
    public PlayerState PlayerActionState { get => IsFrozen ? PlayerState.End : _playerstate; set => ChangeState(value); }

    bool IsOnBoard => PlayerFloorManager != null;

    public bool Opposes(PlayerInfo other) => IsEnemy != other.IsEnemy;

    public int GetMoveDistance() => Math.Min(FarthestCharge, Math.Abs(LastPostionx - PostionX) + Math.Abs(LastPostiony - PostionY));

    public void GetDistance() => PlayerDistance = TargetSearch.GetDistance(this, PlayerMoveType switch
    {
        PlayerType.Friend => battle.EnemyList.FirstOrDefault(),
        PlayerType.Enemy => battle.Playerlist.FirstOrDefault(),
        _ => null,
    });

    public void RemovePlayer() => PlayerFloorManager.RemovePlayerInfo();

    /// <summary>Its side's phase begins.</summary>
    public void GetReady()
    {
        (LastPostionx, LastPostiony) = (PostionX, PostionY);
        if (PlayerActionState != PlayerState.Wait)
            ChangeState(PlayerState.Wait);
    }

    /// <summary>It has acted. What it wears and the buffs it holds now heal and hurt, and may let it act again.</summary>
    public void FinishAction() => ChangeState(PlayerState.End);

    public void Freeze() => ChangeState(PlayerState.Frozen);

    /// <summary>Its side's phase is over: if it has sat that out, the frost is gone.</summary>
    public void Thaw()
    {
        if (IsFrozen && frezon == 0)
            _playerstate = PlayerState.End;
    }

    void ChangeState(PlayerState state)
    {
        if (state == PlayerState.Frozen)
            (_playerstate, frezon) = (state, 1);
        else if (frezon > 0)
            frezon--;
        else if (state == PlayerState.Wait && Buffs.Frozen >= 1)
            Freeze();
        else if ((_playerstate = state) == PlayerState.End)
            RunEndHooks();
    }

    void RunEndHooks()
    {
        if (CheckRandom(Gear.MoveAgain))
            _playerstate = PlayerState.Wait;
        if (Gear.NeighbourDamageRemit >= 1)
            battle.Search.GiveBuffAround(this, NeighbourGuardBuff);
        Trigger(EquipBuffType.FinishAddBuff, Gear.FinishAddBuff);
        if (!CheckHpPercent(50) && CheckRandom(Gear.FinishRecover))
            FinishRecover();
        Trigger(EquipBuffType.FinishFrozen, Gear.FinishFrozen);
        Trigger(EquipBuffType.FinishAddEnemyDeBuff, Gear.FinishAddEnemyDeBuff);
        Trigger(EquipBuffType.FinishAdd2NeighbourBuff, Gear.FinishAdd2NeighbourBuff);
        FightBuffTurn();

        void Trigger(EquipBuffType code, int total)
        {
            if (total >= 1)
                UseEquipBuffInfo(code);
        }
    }
}
