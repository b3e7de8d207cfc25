namespace Halvex.Workshop;

/// <summary>Four hired fighters against the first map, which keeps the damage of a lost fight.</summary>
public sealed class MapFight
{
    public const int MapHealth = 9000, Fighters = 4, FighterHealth = 800;

    const int ItemsOfMap = 8;

    public GameStructs.Map map = new() { id = 1, atk = 80, hp = MapHealth };
    public readonly List<GameStructs.Fighter> fithers = [.. Enumerable.Repeat(new GameStructs.Fighter { hp = FighterHealth, atk = 51 }, Fighters)];
    public int fighterHp, fighterAtk;

    readonly GameDataManager gamedata;

    public MapFight(GameDataManager gamedata)
    {
        this.gamedata = gamedata;
        if (gamedata.listmap.GetValueOrDefault(map.id).hprecord is >= 1 and var left)
            map.hp = left;
        UpdateHP();
        UpdateAtk();
    }

    public bool IsWon => map.hp <= 0;

    public bool IsDecided => IsWon || fighterHp <= 0;

    /// <summary>Finds, strikes or is struck, as chance has it.</summary>
    public void Step()
    {
        switch (Chance.Rules.Range(0, 3))
        {
            case 0: FindItem(map.id); break;
            case 1: FighterAttack(); break;
            default: FighterDefend(); break;
        }
    }

    public void FindItem(int mapid)
    {
        gamedata.AddItem((mapid - 1) * ItemsOfMap + 1 + Chance.Rules.Range(0, ItemsOfMap), 1, 0, isnew: true);
        Log.Info("find " + mapid);
    }

    public void FighterAttack()
    {
        UpdateAtk();
        map.hp -= fighterAtk;
        Log.Info("Attack map.hp - " + fighterAtk);
        Log.Info($"Attack map.hp: {map.hp}  fighterHp:{fighterHp}");
    }

    public void FighterDefend()
    {
        if (fithers is [var first, ..])
        {
            Log.Info("Defend fighterHp- " + Math.Min(first.hp, map.atk));
            if (first.hp > map.atk)
                fithers[0] = first with { hp = first.hp - map.atk };
            else
                fithers.RemoveAt(0);
        }
        UpdateHP();
        Log.Info($"FighterDefend map.hp: {map.hp}  fighterHp:{fighterHp}");
    }

    public void End()
    {
        Log.Info(IsWon ? "win" : "lose");
        gamedata.UpdateMapInfo(map.id, map.hp);
    }

    void UpdateAtk() => fighterAtk = fithers.Sum(fighter => fighter.atk);

    void UpdateHP() => fighterHp = fithers.Sum(fighter => fighter.hp);
}
