namespace Halvex.Tests;

/// <summary>All that the running game says the player owns, a line for each thing, whatever it may have saved of it.</summary>
static class Belongings
{
    public static List<string> Of(Playtest game)
    {
        var (manager, role) = (game.Manager, game.Manager.Role);
        var pieces = manager.Collections.Equipment.GetEquipList().ToLookup(piece => piece.equipplayerid != 0);
        return
        [
            $"{role.exp} experience, best stage {role.maxstageid}, rank {role.viplevel}",
            $"{role.silver} silver, {role.gold} gold, {role.diamond} diamonds",

            // A start melts the pieces that nobody wears.
            $"{game.Held(ItemIds.ForgeMaterial) + pieces[false].Sum(piece => piece.changenum)} forge material",
            .. manager.Items.GetPlayerItemList().Where(item => item.itemid != ItemIds.ForgeMaterial).Select(RecordJson.Write).Order(),
            .. manager.playermanager.GetPlayerList().Select(hero => RecordJson.Write(hero with { fightvalue = 0 })),
            .. pieces[true].Select(piece => RecordJson.Write(new EquipTemplate(piece).GetItemInfo())),
            .. manager.gamedata.arrowinfolist.Keys.Select(manager.Collections.Research.GetPlayerArrowInfo).Select(RecordJson.Write),
            .. manager.gamedata.arrowskillcardinfolist.Keys.Select(manager.Collections.Talents.getPlayerArrowSkillCardInfo).Select(RecordJson.Write),
        ];
    }

    /// <summary>The game must own just these, no more and no fewer.</summary>
    public static void AssertOwned(List<string> expected, Playtest game, string when)
    {
        var owned = Of(game);
        Assert.True(expected.SequenceEqual(owned), $"{when}\nGone: {expected.Except(owned).FirstOrDefault()}\nNew: {owned.Except(expected).FirstOrDefault()}");
    }
}
