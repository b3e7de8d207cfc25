using GameType = Halvex.HalvexManager.GameType;
using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>A fight of the world map: for a city, in its defence, or against robbers.</summary>
public sealed class CityFight(PlayerCityReportType report, IReadOnlyList<Hero> team, IReadOnlyList<Hero> enemies) : FixedMapFight(team, enemies)
{
    /// <summary>The city or road that is fought over.</summary>
    public string Place { get; init; } = "";

    /// <summary>The level of the city's seat, which strengthens those who defend it.</summary>
    public int MainCityLevel { get; init; }

    /// <summary>Rank and bonus of a unit, by the <c>cityenemylv</c> of its record.</summary>
    public Func<int, MapEnemyAddInfo> Bonus { get; init; } = _ => default;

    public IReadOnlyList<CityRecoverInfo> Wounded { get; init; } = [];
    public int RecoverSeconds { get; init; } = 120;

    public override GameType Type => GameType.CityFight;
    public override bool IsAlwaysAutomatic => true;
    public override bool EndsInMenu => true;

    public override string NameIn(HalvexData tables) => Place;

    // Only he who defends his city wins by holding out.
    public override Wintype? CheckEnd(Battle battle) =>
        base.CheckEnd(battle) ?? (battle.Loop.turn <= LastTurn ? null : report == PlayerCityReportType.EnemyFight ? Wintype.Win : Wintype.Lose);

    protected override void Prepare(Battle battle) => (battle.ModeBonus, battle.Wounded, battle.RecoverSeconds) = (Bonus, Wounded, RecoverSeconds);

    protected override PlayerInfo NewUnit(Battle battle, PlayerType side, int place)
    {
        var isHero = side == PlayerType.Player;
        var defends = report == (isHero ? PlayerCityReportType.EnemyFight : PlayerCityReportType.PlayerFight);
        var seat = defends ? battle.Tables.getWorldMapMainCityInfo(MainCityLevel) : default;
        return new(battle) { PlayerCityIdx = isHero ? place : 0, PlayerCityDamage = seat.damage, PlayerCityDamageRemit = seat.damageremit };
    }

    // The buffs that depend on the whole team are not handed out here.
    protected override void Complete(Battle battle) { }
}
