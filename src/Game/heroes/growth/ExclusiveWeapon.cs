using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>One hero's exclusive weapon: a hundred levels along a chain of rows, and two breakings of that limit.</summary>
public sealed class ExclusiveWeapon(Holdings holdings, int uuid)
{
    public const int TopLevel = 100, TopBreaks = 2;

    const int LevelsPerRow = 10;

    Hero Hero => holdings.playermanager.GetPlayerInfo(uuid);

    /// <summary>The row of its level, which holds the price of the next step.</summary>
    public ExclusiveWeaponExpInfo Step => holdings.gamedata.getExclusiveWeaponExpInfo(Hero.exclusiveweaponlv);

    /// <summary>The next step is to break the limit.</summary>
    public bool AtLimit => Step.nextlevel == 0 && Hero.exclusivebroken < TopBreaks;

    /// <summary>False at level 100 with both limits broken.</summary>
    public bool HasNextStep => Step.nextlevel > 0 || AtLimit;

    /// <summary>The next step is affordable.</summary>
    public bool CanRise => HasNextStep && holdings.Items.CheckPlayerItemList(GetLevelUpItem(Step));

    /// <summary>Each breaking of the limit keeps what its hundred levels gave. A hero without a weapon has the share of level 1.</summary>
    public static Stats StatsOf(Hero hero, HalvexData tables)
    {
        var level = Math.Max(1, hero.exclusiveweaponlv);
        var (now, top) = (tables.getExclusiveWeaponExpInfo(level), tables.getExclusiveWeaponExpInfo(TopLevel));
        var (attack, defence) = (Sum(now.atk, top.atk), Sum(now.res, top.res));
        return new(Sum(now.hp, top.hp), attack, attack, defence, defence);

        int Sum(int each, int eachAtTop) => Percent.Up(level * each * 0.1f + eachAtTop * hero.exclusivebroken * TopLevel * 0.1f);
    }

    public static List<PlayerItemInfo> GetLevelUpItem(ExclusiveWeaponExpInfo row) =>
        [.. new PlayerItemInfo[] { new(row.brokenitem, row.beokennum), new(row.brokenitem2, row.beokennum2) }.Where(cost => cost.itemid > 0)];

    /// <summary>Puts the hero on the first row of his chain, or one row on when he has outgrown his.</summary>
    public void Settle()
    {
        var hero = Hero;
        if (hero.exclusiveweaponid == 0)
            (hero.exclusiveweaponid, hero.exclusiveweaponmaxlevel) = (holdings.gamedata.getPlayerBaseInfo(hero.InfoId).exclusiveweaponbasicid, 0);
        if (hero.exclusiveweaponmaxlevel == 0)
            hero.exclusiveweaponmaxlevel = LevelsPerRow;

        var next = holdings.gamedata.getExclusiveWeaponBasicInfoInfo(hero.exclusiveweaponid).nextid;
        if (next != 0 && hero.exclusiveweaponlv >= hero.exclusiveweaponmaxlevel)
            (hero.exclusiveweaponid, hero.exclusiveweaponmaxlevel) = (next, hero.exclusiveweaponmaxlevel + LevelsPerRow);
        holdings.playermanager.UpdatePlayerInfo(hero);
    }

    /// <returns>The refusal, or null when it is done.</returns>
    public RtAlertInfo? LevelUp() => Step.nextlevel < 1 ? RtAlertInfo.LevelLimit : Buy(Hero with { exclusiveweaponlv = Step.nextlevel });

    /// <summary>From level 100 back to 1, and at no other level.</summary>
    public RtAlertInfo? BrokenLevelUp() => Hero is { exclusiveweaponlv: TopLevel, exclusivebroken: < TopBreaks } hero
        ? Buy(hero with { exclusiveweaponlv = 1, exclusivebroken = hero.exclusivebroken + 1 })
        : null;

    RtAlertInfo? Buy(Hero raised) => holdings.Heroes.Buy(raised, GetLevelUpItem(Step));
}
