namespace Halvex.Tests;

public class CollectionScenarios
{
    [Fact]
    public void A_new_player_owns_the_leader_once_and_he_can_fight()
    {
        using var game = new Playtest();
        game.EnterTitle();
        game.Restart();
        game.EnterTitle();

        Assert.Single(game.Manager.playermanager.GetPlayerList(), hero => hero.InfoId == Collections.LeaderHeroId);
        Assert.True(LeaderOf(game) is { PlayerATK: > 0, PlayerHP: > 0, PlayerName: not "" });
    }

    [Fact]
    public void What_was_saved_reaches_the_leader_after_a_restart()
    {
        using var game = new Playtest();
        game.EnterTitle();
        var (tables, bare) = (game.Manager.gamedata, LeaderOf(game));
        var stage = tables.picturescrollbasiclist.Find(row => row.damage > 0);
        var kind = tables.equiplist.Find(row => row.changenum > 0);
        var worn = new PlayerEquipItemInfo { equipindex = 1001, itemid = kind.id, equipplayerid = bare.UUID, enchanttype1 = 2, enchantvalue1 = 500 };

        game.Manager.playermanager.EquipUp(kind.id, worn.equipindex, bare.UUID);
        game.Saved.SetDocument("playerequiplist", new PlayerEquipItemInfoList { list = [worn, new() { equipindex = 1002, itemid = kind.id }] });
        game.Saved.SetDocument("playerpicturescrolllist", new PlayerPictureScrollList { list = [new() { heroid = 1, star = 1, picidx = stage.idx }] });
        game.Restart();
        game.EnterTitle();

        Assert.True(LeaderOf(game).PlayerATK >= bare.PlayerATK + 500);
        Assert.Equal(bare.PlayerDamageAdd + stage.damage, LeaderOf(game).PlayerDamageAdd);
        Assert.Equal(kind.changenum, game.Manager.Items.GetPlayerItemCount(ItemIds.ForgeMaterial));
    }

    static PlayerInfo LeaderOf(Playtest game)
    {
        var unit = new PlayerInfo(game.Manager);
        unit.UpdateUI(game.Manager.playermanager.getPlayerInfoForHeroID(Collections.LeaderHeroId));
        return unit;
    }
}
