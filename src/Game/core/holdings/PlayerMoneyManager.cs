namespace Halvex;

/// <summary>The coins that a falling unit drops in the grid battle. Every miss makes the next drop likelier.</summary>
public class PlayerMoneyManager(Holdings holdings)
{
    const int BaseSilver = 20, addBaseSilver = 20, getSilver = 4;
    const int BaseGold = 4, addBaseGold = 4, getGold = 1;

    // The chance of a drop, in percent less one.
    int _silvervalue, _goldvalue;

    public void Init() => (_silvervalue, _goldvalue) = (BaseSilver, BaseGold);

    public int GetSilver() => Drops(ref _silvervalue, BaseSilver, addBaseSilver) ? getSilver : 0;

    public int GetGold() => Drops(ref _goldvalue, BaseGold, addBaseGold) ? getGold : 0;

    bool Drops(ref int luck, int start, int rise)
    {
        var drops = Chance.Rules.Range(0, 100) <= luck;
        var boosted = Util.GetTimeStampSecond() < holdings.Role.moneyTime;
        luck = drops ? start : luck + (boosted ? 2 * rise : rise);
        return drops;
    }
}
