using System.Xml.Linq;

namespace Halvex.Tests;

public sealed class PartsTests : IDisposable
{
    readonly Playtest game = new();

    public PartsTests() => game.EnterMenu();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("20001x60 30001x2", "40 1", null)]
    [InlineData("20001x60 10010x60", "100 3", RtAlertInfo.NoSilver)]    // one currency under two ids
    [InlineData("20001x60 30001x4", "100 3", RtAlertInfo.NoItem)]
    [InlineData("20001x-50 30002x0", "100 3", null)]
    public void Prices_are_paid_all_or_not_at_all(string prices, string left, RtAlertInfo? refusal)
    {
        game.Manager.Role.silver = 100;
        game.Manager.Items.AddItem(30001, 3);

        var answer = game.Manager.Holdings.Pay(Setups.Items(prices).Select(item => new Price(item.itemid, item.itemcount)));

        Assert.Equal((refusal, left), (answer, $"{game.Held(ItemConfig.silverid)} {game.Held(30001)}"));
    }

    [Fact]
    public void Visitors_come_once_and_one_after_another_when_the_menu_is_free()
    {
        var (menu, alert) = (game.Manager.Menu, game.Manager.alertManager);
        Action first = () => alert.ShowContent("第一位"), second = () => alert.ShowContent("第二位");
        game.Click("build_btn");
        Array.ForEach([first, second, first], menu.visitors.Add);
        game.Run(1);
        Assert.False(alert.sceneObject.active);

        foreach (var visitor in new[] { "第二位", "第一位" })
        {
            game.Press(Key.Escape);
            game.Run(1);
            Assert.True(game.Sees(visitor));
        }
        game.Press(Key.Escape);
        game.Run(1);
        Assert.False(alert.sceneObject.active);
    }

    [Fact]
    public void A_lazy_panel_is_built_when_it_is_first_shown()
    {
        var tag = Documents.Create(XElement.Parse("""<Row skin="cost" lazy="true" active="false"/>"""), World.Root).Get<PriceTag>();
        Assert.Empty(tag.sceneObject.Children);

        tag.sceneObject.active = true;
        tag.Show(Price.Diamonds(7));
        game.Manager.Role.AddDiamond(9);
        game.Frame();
        (tag.sceneObject.active, tag.sceneObject.active) = (false, true);

        Assert.Equal((2, "9/7", tag.plainColor), (tag.sceneObject.Children.Count, tag.amount.text, tag.amount.color));
    }

    [Fact]
    public void Hero_pages_wrap_forward_and_begin_anew_with_a_filter()
    {
        game.Manager.Menu.AddAitem([.. game.Manager.gamedata.getOpenHeroInfoList().Values.Take(16).Select(hero => new PlayerItemInfo(hero.id, 1))]);
        var sheet = Documents.Create(XElement.Parse("""<Panel blocks="true"/>"""), World.Root);
        var pages = Documents.Create<HeroPages>("HeroPages", sheet);
        pages.Init(game.Manager.playermanager.GetPlayerList, _ => { });
        pages.Open();
        game.Picture("pages");

        Assert.Equal([1, 0, 1], [Turn("next_btn"), Turn("next_btn"), Turn("next_btn")]);
        Assert.Equal(0, Turn("wei_btn"));
        Assert.All(game.Shown<PlayerCardManager>(), card => Assert.Equal(2, game.Manager.gamedata.getPlayerBaseInfo(card.heroid).group));

        int Turn(string button)
        {
            game.Click(button);
            return pages.pager.Page;
        }
    }
}
