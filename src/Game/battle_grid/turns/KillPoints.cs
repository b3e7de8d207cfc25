namespace Halvex;

/// <summary>What fallen enemies are worth within one battle, and what the heroes can buy with it. A purchase that is refused gives false.</summary>
public sealed class KillPoints(Battle battle)
{
    public const int RecoverPrice = 5;

    /// <summary>Left to spend.</summary>
    public int point { get; private set; }

    /// <summary>Earned in all: the score of the endless battle.</summary>
    public int toppoint { get; private set; }

    public int atklevel { get; private set; }
    public int deflevel { get; private set; }

    public int AttackPrice => PriceAt(atklevel);
    public int DefencePrice => PriceAt(deflevel);

    public static int ForKillOn(int mapid) => mapid switch { <= 7 => 2, <= 15 => 3, <= 19 => 4, _ => 0 };

    public void AddPoint(int playerpoint) => (point, toppoint) = (point + playerpoint, toppoint + playerpoint);

    public bool BuyRecovery() => Buy(RecoverPrice, PlayerRecover);

    public bool BuyAttack() => Buy(AttackPrice, () => PlayerStrengthenLevelUp(atk: 1, def: 0));

    public bool BuyDefence() => Buy(DefencePrice, () => PlayerStrengthenLevelUp(atk: 0, def: 1));

    static int PriceAt(int level) => level / 10 * 5 + 5;

    bool Buy(int price, Action deliver)
    {
        if (point < price || battle.Loop.Result != null)
            return false;
        point -= price;
        deliver();
        return true;
    }

    void PlayerRecover()
    {
        battle.Playerlist.ForEach(hero => hero.PlayerRecover());
        battle.Referee.Settle();
    }

    void PlayerStrengthenLevelUp(int atk, int def)
    {
        (atklevel, deflevel) = (atklevel + atk, deflevel + def);
        battle.Playerlist.ForEach(hero => hero.PlayerStrengthenLevelUp(atk, def));
    }
}
