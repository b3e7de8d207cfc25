using GameType = Halvex.HalvexManager.GameType;

namespace Halvex.Tests;

/// <summary>
/// A small battle, drawn from the top with "/" between its rows: capitals are heroes, small letters enemies, digits friends, "#" walls.
/// Every unit has 1,000 life, 100 attack and no defence, walks two tiles and strikes one. Its hero's id is its sign.
/// </summary>
sealed class Drill : BattleMode
{
    public const int Blow = 11, Spell = 12, Cure = 13, Wrath = 14, Soul = 15, Frost = 16;

    static readonly Skill[] Skills =
    [
        Strike(Blow), Strike(Spell) with { damagetype = (int)SkillType.APDamage, dismax = 2 }, Strike(Wrath) with { angryskill = 1 }, Strike(Soul),
        Strike(Cure) with { damagetype = (int)SkillType.Cure, target = 1, dismax = 2 },
        Strike(Frost) with { damagetype = (int)SkillType.Frozen, random = 100 },
        Strike((int)SkillName.攻击),
        .. new[] { 65, 83, 85, 86, 87 }.Select(id => Strike(id) with { damagetype = (int)SkillType.Animation, damagevalue = 0.25f }),
    ];

    readonly string[] rows;
    readonly Dictionary<char, PlayerInfo> units = [];

    public readonly TestLeader Leader = new();
    public readonly Battle Battle;

    /// <summary>Skills, fight buffs, links, professions and heroes may be added as <paramref name="more"/>.</summary>
    public Drill(string field, params object[] more)
    {
        Chance.Seed(1);
        rows = field.Split('/');
        Battle = SetUp(
            SmallTables.Of(
                ("jineng", [.. more.OfType<Skill>().Concat(Skills).DistinctBy(skill => skill.id).Cast<object>()]),
                ("fightbuffinfo", Rows<FightBuffInfo>()), ("playerlinkbuff", Rows<PlayerTeamLinkBuffInfo>()),
                ("zhiye", Rows<ProfessionInfo>()), ("playerinfo", Rows<PlayerBaseInfo>())),
            Leader);

        object[] Rows<T>() => [.. more.Where(row => row is T)];
    }

    public override GameType Type => GameType.Normal;
    public override int PointsForKill => 3;

    public ManualControl Control => Battle.Control;

    /// <summary>The field as it is now.</summary>
    public string Field => Draw(tile => tile.playerinfo is { } unit ? Sign(unit) : tile.Wall ? '#' : '.');

    /// <summary>"m" to walk, "x" to strike, "+" to help.</summary>
    public string Lights => Draw(tile => ".mx+"[(int)tile.Light]);

    public PlayerInfo this[char sign] => units[sign];

    public static Skill Strike(int id) =>
        new() { id = id, damagetype = (int)SkillType.AdDamage, damagevalue = 1, dismax = 1, place = 1, specialtype = 1 };

    public static string Signs(IEnumerable<PlayerInfo> units) => string.Concat(units.Select(Sign));

    public override string NameIn(HalvexData tables) => "";

    /// <summary>Sets totals of the unit, like "ADamage=50 gear.DefDamage=20". They last until it gains a real buff.</summary>
    public Drill Give(char sign, string totals)
    {
        foreach (var total in totals.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(total => total.Split('=')))
        {
            object record = total[0].StartsWith("gear.") ? this[sign].equipbuffAddInfo : this[sign].fightbuffAddInfo;
            record.GetType().GetField(total[0].Replace("gear.", ""))!.SetValue(record, int.Parse(total[1]));
        }
        return this;
    }

    public Drill Link(char sign, char partner)
    {
        (this[sign].PlayerTeamLinkOn, this[sign].PlayerTeamLinkBuffId, this[sign].PlayerTeamLinkOnHeroId) = (1, 1, this[partner].PlayerId);
        return this;
    }

    public Tap Tap(char sign) => Control.OnClickPlayer(this[sign].PlayerFloorManager);

    public Tap Tap(int x, int y) => Control.OnClickPlayer(Battle.Board.Nodelist[x, y]);

    /// <summary>One whole action of automatic play, out of turn.</summary>
    public string Act(char sign)
    {
        Battle.Referee.Act(this[sign], this[sign].PlayerAutoMove);
        return Told();
    }

    /// <summary>Steps until the battle waits or is over, or until that turn begins.</summary>
    public string Play(int untilTurn = 50)
    {
        while (Battle.Loop.CanStep && Battle.Loop.turn < untilTurn)
            Battle.Loop.TakeStep();
        return Told();
    }

    /// <summary>The reports since the last call, in short: "A:11" is a cast, "a-" and "a+" are numbers, "A." ends an action.</summary>
    public string Told()
    {
        var told = string.Join(' ', Battle.Reports.Select(InShort).OfType<string>());
        Battle.Reports.Clear();
        return told;
    }

    protected override Battle CreateMap(HalvexData tables, ILeader leader)
    {
        List<MapInfo> cells = [.. rows.Reverse().SelectMany((row, y) => row.Select((sign, x) => new MapInfo { X = x, Y = y, index = sign }))];
        var battle = new Battle(tables, leader) { Mode = this, Board = new(rows[0].Length, rows.Length, cells, sign => sign == '#') };
        foreach (var tile in battle.Board.Tiles.Where(tile => char.IsLetterOrDigit((char)tile.Picture)).OrderBy(tile => tile.Picture))
            units[(char)tile.Picture] = Recruit(battle, tile);
        return battle;
    }

    static PlayerInfo Recruit(Battle battle, FloorManager tile)
    {
        var sign = (char)tile.Picture;
        var side = char.IsUpper(sign) ? PlayerType.Player : char.IsLower(sign) ? PlayerType.Enemy : PlayerType.Friend;
        var unit = battle.Place(new(battle) { KeyID = sign }, new() { InfoId = sign, Type = (int)side }, tile);
        (unit.PlayerHPMax, unit.PlayerHP, unit.PlayerATK, unit.PlayerSkillAtk, unit.PlayerAction) = (1000, 1000, 100, 100, 2);
        (unit.PlayerAtkSkillId, unit.PlayerAngryMax, unit.enemyAddInfo.expadd) = (Blow, 1500, 1);
        unit.angryInfo = new() { fightvalue = 1000, damage = 30, adddamage = 4 };
        return unit;
    }

    static char Sign(PlayerInfo unit) => (char)unit.KeyID;

    static string? InShort(BattleReport report) => report switch
    {
        BattleReport.PhaseBegan it => $"[{it.Phase}{it.Turn}]",
        BattleReport.Moved it => $"{Sign(it.Unit)}>{it.Way[^1]}",
        BattleReport.Burst it => $"{Sign(it.Unit)}!{it.Skill.id}",
        BattleReport.Cast it => $"{Sign(it.Caster)}:{it.Skill.id}",
        BattleReport.Hits it => string.Join(' ', it.Changes.Select(change => $"{Sign(change.player)}{(change.losthp > 0 ? '+' : '-')}")),
        BattleReport.Fell it => $"{Sign(it.Unit)}†",
        BattleReport.PromotionOffered it => $"{Sign(it.Unit)}?",
        BattleReport.Promoted it => $"{Sign(it.Unit)}^",
        BattleReport.ActionEnded it => $"{Sign(it.Unit)}.",
        _ => null,
    };

    string Draw(Func<FloorManager, char> sign) =>
        string.Join('/', Battle.Board.Tiles.GroupBy(tile => tile.PostionY).Reverse().Select(row => string.Concat(row.Select(sign))));
}
