using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>
/// Turns books, fragments and orders into stronger heroes, for any hero and from any screen.
/// Each step answers with its refusal, or with null when it is done; cost and gain are written together.
/// </summary>
public sealed class HeroTrainer(HalvexManager game)
{
    public readonly Breakthrough Stars = new(game.gamedata);
    public readonly AlbumTrainer Album = new(game);
    public readonly RecordTrainer Records = new(game);

    HalvexPlayerManager Roster => game.playermanager;

    public int LevelOf(Hero hero) => game.Menu.GetLevel(hero.heroexp, MainUIManager.ExpType.Hero);

    /// <summary>How far he has come within his level.</summary>
    public (int Gained, int Whole) ProgressOf(Hero hero)
    {
        var row = game.Menu.RowOfLevel(LevelOf(hero));
        return (hero.heroexp + row.playernext - row.playertotal, row.playernext);
    }

    /// <summary>Sums the hero's stats anew, and keeps his fight value in the roster.</summary>
    public HeroSheet Rate(int uuid)
    {
        var backing = new Leader(game).BackingOf(uuid, citySlot: -1);
        var sheet = new HeroSheet(game.gamedata, backing, LevelOf(backing.Hero));
        if (sheet.FightValue != backing.Hero.fightvalue)
            Roster.UpdatePlayerFightvalue(uuid, sheet.FightValue);
        return sheet;
    }

    /// <summary>Feeds him books for one level, or up to the player's own. A short stock is fed as far as it goes.</summary>
    public RtAlertInfo? LevelUp(int uuid, bool max)
    {
        var hero = Roster.GetPlayerInfo(uuid);
        if (LevelOf(hero) >= game.Role.level)
            return RtAlertInfo.LevelLimit;

        // A level begins where the one before it is complete.
        var books = game.Menu.GetHeroExpItems(game.Menu.RowOfLevel(max ? game.Role.level - 1 : LevelOf(hero)).playertotal - hero.heroexp);
        hero.heroexp += game.Menu.GetItemExp(books);
        if (Buy(hero with { level = LevelOf(hero) }, books) is { } refusal)
            return refusal;
        game.Menu.taskManager.AddTaskValue(HalvexTaskManager.TaskType.ExpUse, 1);
        return null;
    }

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
        HeroSelectPlayer.UpdatePlayerActivity();
        return null;
    }

    public bool CanBreakThrough(Hero hero) => game.Items.CheckPlayerItemList(Stars.CostOf(hero.InfoId, hero.star));

    /// <summary>It costs nothing but his stars.</summary>
    public RtAlertInfo? Reborn(int uuid)
    {
        var hero = Roster.GetPlayerInfo(uuid);
        if (Breakthrough.RebirthRefusal(hero) is { } refusal)
            return refusal;
        Roster.UpdatePlayerInfo(Stars.Reborn(hero));
        HeroSelectPlayer.UpdatePlayerActivity();
        return null;
    }

    /// <summary>Spends an order, and lets him begin the profession that it names.</summary>
    public RtAlertInfo? ChangeProfession(int uuid, int itemid) =>
        Buy(Roster.GetPlayerInfo(uuid) with { ProfessionID = game.gamedata.getItemInfo(itemid).value, proexp = 0 }, [new(itemid, 1)]);

    /// <summary>Stores the changed hero if the cost can be paid.</summary>
    public RtAlertInfo? Buy(Hero changed, List<PlayerItemInfo> cost)
    {
        if (changed.InfoId == 0)
            return RtAlertInfo.HeroNoExist;
        if (!game.Items.CheckPlayerItemList(cost))
            return RtAlertInfo.NoItem;
        game.Items.UseItem(cost);
        Roster.UpdatePlayerInfo(changed);
        Rate(changed.uuid);
        return null;
    }
}

public partial class HalvexManager
{
    public HeroTrainer Heroes => field ??= new(this);
}
