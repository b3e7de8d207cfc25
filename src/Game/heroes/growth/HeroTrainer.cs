using Hero = Halvex.HalvexStruct.PlayerInfo;
using static Halvex.HalvexTaskManager;

namespace Halvex;

/// <summary>
/// Turns books, fragments and orders into stronger heroes, for any hero and from any screen.
/// Each step answers with its refusal, or with null when it is done; cost and gain are written together.
/// </summary>
public sealed class HeroTrainer(Holdings holdings)
{
    public readonly Breakthrough Stars = new(holdings.gamedata);
    public readonly AlbumTrainer Album = new(holdings);
    public readonly RecordTrainer Records = new(holdings);

    HalvexPlayerManager Roster => holdings.playermanager;

    public int LevelOf(Hero hero) => holdings.gamedata.Levels.LevelOf(hero.heroexp, MainUIManager.ExpType.Hero);

    /// <summary>How far he has come within his level.</summary>
    public (int Gained, int Whole) ProgressOf(Hero hero)
    {
        var row = holdings.gamedata.Levels.RowOf(LevelOf(hero));
        return (hero.heroexp + row.playernext - row.playertotal, row.playernext);
    }

    /// <summary>Sums the hero's stats anew, and keeps his fight value in the roster.</summary>
    public HeroSheet Rate(int uuid)
    {
        var sheet = SheetOf(BackingOf(uuid));
        if (sheet.FightValue != sheet.Hero.fightvalue)
            Roster.UpdatePlayerFightvalue(uuid, sheet.FightValue);
        return sheet;
    }

    /// <summary>The bonus as his pages tell it. A battle sums up the percentages in its own way, and what the player reads is what he will meet.</summary>
    public EquipInfo BonusOf(HeroSheet sheet)
    {
        var unit = new PlayerInfo(holdings);
        unit.UpdateUI(sheet.Hero);
        return sheet.equipinfo with
        {
            technique = unit.PlayerTechnique,
            damageadd = unit.PlayerDamageAdd,
            damageremit = unit.PlayerDamageRemit,
            deftechnique = unit.PlayerDEFTechnique,
            techniquedamage = unit.PlayerTechniqueDamage,
            hit = unit.PlayerHit,
            miss = unit.PlayerMiss,
        };
    }

    /// <summary>His fight value once books have brought him to the player's own level, which is as far as they can.</summary>
    public int PromiseOf(int uuid) => SheetOf(BackingOf(uuid), holdings.Role.level).FightValue;

    /// <summary>His fight value now, and with his next star.</summary>
    public (int Now, int Next) WorthOfStar(int uuid)
    {
        var backing = BackingOf(uuid);
        var raised = backing with { Hero = Stars.Raised(backing.Hero) ?? backing.Hero };
        return (SheetOf(backing).FightValue, SheetOf(raised).FightValue);
    }

    /// <summary>Whether there are books enough for his next level.</summary>
    public bool CanLevelUp(Hero hero)
    {
        var need = holdings.gamedata.Levels.RowOf(LevelOf(hero)).playertotal - hero.heroexp;
        return LevelOf(hero) < holdings.Role.level && holdings.Experience.Total(holdings.Experience.ToFeedHero(need)) >= need;
    }

    /// <summary>
    /// Feeds him books for one level, or up to the player's own. A short stock is fed as far as it goes,
    /// and what is left of a book that was too large comes back as lesser ones.
    /// </summary>
    public RtAlertInfo? LevelUp(int uuid, bool max)
    {
        var hero = Roster.GetPlayerInfo(uuid);
        if (LevelOf(hero) >= holdings.Role.level)
            return RtAlertInfo.LevelLimit;
        var (taught, books, unread) = Teach(hero, max);
        if (Buy(taught, books) is { } refusal)
            return refusal;
        holdings.Items.AddItem(holdings.Experience.AsHeroItems(unread));
        holdings.Report(TaskType.ExpUse, 1);
        return null;
    }

    /// <summary>The level to which all books together would bring him.</summary>
    public int ReachOf(int uuid) => Teach(Roster.GetPlayerInfo(uuid), max: true).Taught.level;

    /// <summary>A level, a star, or a level of his weapon.</summary>
    public bool CanGrow(Hero hero) => CanLevelUp(hero) || CanBreakThrough(hero) || new ExclusiveWeapon(holdings, hero.uuid).CanRise;

    /// <summary>The next star, at the price of the hero screen.</summary>
    public RtAlertInfo? BreakThrough(int uuid)
    {
        var hero = Roster.GetPlayerInfo(uuid);
        return BreakThrough(hero, Stars.CostOf(hero.InfoId, hero.star));
    }

    public RtAlertInfo? BreakThrough(Hero hero, List<PlayerItemInfo> cost)
    {
        if (Stars.Raised(hero) is not { } raised || Buy(raised, cost) != null)
            return RtAlertInfo.NoItem;
        UpdatePlayerActivity();
        return null;
    }

    /// <summary>Tells the activities how many heroes have the stars that they ask for.</summary>
    public void UpdatePlayerActivity() =>
        holdings.Report(ActivityFinishType.HeroBroken, goal => Roster.GetPlayerList().Sum(hero => Stars.TimesMet(goal, hero)));

    public bool CanBreakThrough(Hero hero) => holdings.Items.CheckPlayerItemList(Stars.CostOf(hero.InfoId, hero.star));

    /// <summary>It costs nothing but his stars.</summary>
    public RtAlertInfo? Reborn(int uuid)
    {
        var hero = Roster.GetPlayerInfo(uuid);
        if (Breakthrough.RebirthRefusal(hero) is { } refusal)
            return refusal;
        Roster.UpdatePlayerInfo(Stars.Reborn(hero));
        UpdatePlayerActivity();
        return null;
    }

    /// <summary>Spends an order, and lets him begin the profession that it names.</summary>
    public RtAlertInfo? ChangeProfession(int uuid, int itemid) =>
        Buy(Roster.GetPlayerInfo(uuid) with { ProfessionID = holdings.gamedata.getItemInfo(itemid).value, proexp = 0, autoskill = [] }, [new(itemid, 1)]);

    /// <summary>Stores the changed hero if the cost can be paid.</summary>
    public RtAlertInfo? Buy(Hero changed, List<PlayerItemInfo> cost)
    {
        if (changed.InfoId == 0)
            return RtAlertInfo.HeroNoExist;
        if (!holdings.Items.CheckPlayerItemList(cost))
            return RtAlertInfo.NoItem;
        holdings.Items.UseItem(cost);
        Roster.UpdatePlayerInfo(changed);
        Rate(changed.uuid);
        return null;
    }

    // What he will be, the books that he reads, and the experience that they hold beyond his need.
    (Hero Taught, List<PlayerItemInfo> Books, int Unread) Teach(Hero hero, bool max)
    {
        // A level begins where the one before it is complete.
        var need = holdings.gamedata.Levels.RowOf(max ? holdings.Role.level - 1 : LevelOf(hero)).playertotal - hero.heroexp;
        var books = holdings.Experience.ToFeedHero(need);
        var unread = Math.Max(0, holdings.Experience.Total(books) - need);
        hero.heroexp += holdings.Experience.Total(books) - unread;
        return (hero with { level = LevelOf(hero) }, books, unread);
    }

    HeroBacking BackingOf(int uuid) => new Leader(holdings).BackingOf(uuid, citySlot: -1);

    HeroSheet SheetOf(HeroBacking backing, int leastLevel = 0) => new(holdings.gamedata, backing, Math.Max(leastLevel, LevelOf(backing.Hero)));
}
