using static Halvex.Tests.Setups;

namespace Halvex.Tests;

public sealed class RewardTests : IDisposable
{
    const int GuanYu = 4, GuanYuSkin = 96008;

    readonly Playtest game = Started();

    HalvexManager Manager => game.Manager;
    string Bag => Manager.Items.GetPlayerItemList().AsText();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("single", "20086x1", 9, true, false)]
    [InlineData("list", "20029x9 20074x1", 0, false, true)]
    [InlineData("array", "", 9, true, true)]
    public void Each_form_of_grant_has_its_own_routes(string form, string bag, int exp, bool setsFloor, bool restartsIdleTime)
    {
        var items = Items("10009x1 20002x2 10010x3 20001x4 20003x5 20004x6 30000x2 20029x9 20074x1 20086x1");
        game.Wait(100);
        switch (form)
        {
            case "single": items.ForEach(item => Manager.Items.AddItem(item.itemid, item.itemcount)); break;
            case "list": Manager.Items.AddItem(items); break;
            default: Manager.Items.AddItem(items.ToArray()); break;
        }
        var now = Util.GetTimeStampSecond();

        game.StartAgain();

        var (role, tower) = (Manager.Role, Manager.Menu.stageManager.climbTowerManager.playerClimbTowerInfo);
        Assert.Equal((3, 7, 5, 126, now + 2 * 86400), (role.gold, role.silver, role.diamond, role.power, role.viptime));
        Assert.Equal((bag, exp), (Bag, role.exp));
        Assert.Equal((setsFloor, restartsIdleTime), (tower.climbtowerid == Manager.gamedata.getItemInfo(20074).value, tower.time == now));
    }

    [Fact]
    public void Experience_for_equipment_comes_as_ingots_and_the_rest_is_dropped()
    {
        var ingots = Manager.Menu.GetEquipDecomposeItems(8_850);
        Assert.Equal(("30012x1 30013x1 30014x2", 8_800), (ingots.AsText(), Manager.Menu.GetItemExp(ingots)));
    }

    [Fact]
    public void A_list_brings_a_hero_then_his_fragments_and_his_looks()
    {
        var arrived = Manager.Holdings.Grant(Items($"30001x2 {GuanYu}x3 {GuanYuSkin}x1 {GuanYuSkin + 1}x1 50214x5"));

        var hero = Manager.playermanager.getPlayerInfoForHeroID(GuanYu);
        Assert.Equal($"30001x2 40004x{2 * FragmentsOfGuanYu} 20090x{WorthOfHeadscarf}", Bag);
        Assert.Equal($"{GuanYu}x1 {GuanYuSkin}x1 {GuanYuSkin + 1}x1 {Bag}", arrived.AsText());
        Assert.Equal((GuanYuSkin, GuanYuSkin + 1), (Assert.Single(hero.skins), Assert.Single(hero.icons)));
    }

    [Fact]
    public void A_skin_that_comes_before_its_hero_waits_for_him()
    {
        Manager.Menu.AddAitem(Items($"{GuanYuSkin}x1 {GuanYuSkin}x1 {GuanYuSkin + 1}x1 5x1"));
        game.StartAgain();
        Assert.False(Manager.playermanager.CheckSkinId(GuanYuSkin));

        Manager.Menu.AddAitem(GuanYu, 1);

        var hero = Manager.playermanager.getPlayerInfoForHeroID(GuanYu);
        Assert.Equal((GuanYuSkin, GuanYuSkin + 1), (Assert.Single(hero.skins), Assert.Single(hero.icons)));
    }

    [Fact]
    public void The_single_form_brings_a_new_hero_once_and_bags_a_skin()
    {
        foreach (var reward in Items($"{GuanYu}x3 {GuanYuSkin}x1 {GuanYu}x3 50214x5"))
            Manager.Menu.AddAitem(reward.itemid, reward.itemcount);

        Assert.True(Manager.playermanager.CheckHeroId(GuanYu));
        Assert.Equal($"{GuanYuSkin}x1 40004x{3 * FragmentsOfGuanYu} 20090x{WorthOfHeadscarf}", Bag);
    }

    [Fact]
    public void Paying_from_the_bag()
    {
        var bag = Manager.Items;
        bag.AddItem(Items("30001x3 30002x1"));

        Assert.Equal([false, true, true, false, false], [.. new[] { "", "0x7", "30001x3 30003x0", "30001x4", "30003x1" }.Select(CanPay)]);
        bag.UseItem(30001, 5);
        Assert.False(bag.ConsumeItem(30002, 2));
        Assert.Equal("30001x3 30002x1", Bag);

        bag.UseItem(Items("30001x5 30003x1"));
        bag.AddItem(30002, int.MaxValue);
        Assert.Equal(
            """{"list":[{"itemid":30001,"itemcount":0,"needitemId":0,"needitemNum":0},"""
            + """{"itemid":30002,"itemcount":2147483647,"needitemId":0,"needitemNum":0}]}""",
            game.Saved.GetString("itemlist"));

        bool CanPay(string costs) => bag.CheckPlayerItemList(Items(costs));
    }

    [Fact]
    public void The_bag_lists_what_is_held_by_its_use()
    {
        game.Rewrite("item",
            [.. Manager.gamedata.itemlist.Rows, Row(901, 7, 3), Row(902, 7, 4), Row(903, 17, 1), Row(904, 7, 1), Row(905, 4, 1)]);
        game.StartAgain();
        Manager.Items.AddItem(Items("903x2 901x5 902x1 904x0 905x1"));

        Assert.Equal("901x5 902x1", Manager.Items.ChoiceItemList(AItem.ItemValueType.Enchant).AsText());
        Assert.Equal([(903, 2), (901, 5)], Manager.Items.ChoiceElevationList().Select(item => (item.GetItemID(), item.GetItemCount())));

        static ItemInfo Row(int id, int use, int quality) => new() { id = id, type = use, quality = quality };
    }

    [Fact]
    public void Only_a_hero_moves_up_on_reaching_the_total()
    {
        var (menu, rows) = (Manager.Menu, Manager.gamedata.getExpBaseInfoList());

        Assert.Equal(2, menu.GetLevel(rows[1].leadtotal, MainUIManager.ExpType.Lead));
        Assert.Equal(3, menu.GetLevel(rows[1].brokentotal + 1, MainUIManager.ExpType.Broken));
        Assert.Equal(2, menu.GetLevel(rows[1].linkexptotal, MainUIManager.ExpType.Link));
        Assert.Equal(3, menu.GetLevel(rows[1].playertotal, MainUIManager.ExpType.Hero));
        Assert.Equal(rows[^1].level, menu.GetLevel(long.MaxValue, MainUIManager.ExpType.Lead));
        Assert.Equal((7, 1), (menu.GetLevelID(7), menu.GetLevelID(0)));
    }

    [Fact]
    public void Coins_drop_more_often_during_a_boost()
    {
        double Rate() => Enumerable.Range(0, 20_000).Average(_ => Manager.playerMoneyManager.GetSilver() / 4.0);

        // One drop in 2.48 rolls at 21, 41, 61, 81 and 100 percent; one in 2.10 at 21, 61 and 100.
        Assert.InRange(Rate(), 0.395, 0.415);
        Manager.Role.AddMoneyTime(1);
        Assert.InRange(Rate(), 0.467, 0.487);
    }

    int FragmentsOfGuanYu => Manager.gamedata.getBrokenInfo(40004).targetcount;
    int WorthOfHeadscarf => Manager.gamedata.getEquipItemInfo(50214).changenum;
}
