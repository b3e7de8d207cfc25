namespace Halvex.Tests;

/// <summary>All that the running game says the player owns, a line for each thing, whatever it may have saved of it.</summary>
static class Belongings
{
    public static List<string> Of(Playtest game)
    {
        var (manager, role) = (game.Manager, game.Manager.Role);
        return
        [
            $"level {role.level} with {role.exp}, best stage {role.maxstageid}, rank {role.viplevel}",
            $"{role.silver} silver, {role.gold} gold, {role.diamond} diamonds",
            .. manager.Items.GetPlayerItemList().Select(item => $"{item.itemcount} of item {item.itemid}").Order(),
            .. manager.playermanager.GetPlayerList().Select(RecordJson.Write),
            .. manager.Collections.Equipment.GetEquipList().Select(RecordJson.Write),
            .. manager.gamedata.arrowinfolist.Keys.Select(manager.Collections.Research.GetPlayerArrowInfo).Select(RecordJson.Write),
            .. manager.gamedata.arrowskillcardinfolist.Keys.Select(manager.Collections.Talents.getPlayerArrowSkillCardInfo).Select(RecordJson.Write),
        ];
    }

    /// <summary>The game must own just these, no more and no fewer.</summary>
    public static void AssertOwned(List<string> expected, Playtest game, string when)
    {
        var owned = Of(game);
        Assert.True(expected.SequenceEqual(owned), $"{when}\nGone: {string.Join("\n", expected.Except(owned))}\nNew: {string.Join("\n", owned.Except(expected))}");
    }
}
