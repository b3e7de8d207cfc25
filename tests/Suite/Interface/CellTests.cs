/*
 * Checks the small widgets that show items, cards, stars and stats, in a game that has been
 * started. Widgets are recycled, so each update has to undo whatever an earlier use left behind;
 * AssertNoTraces tests this by comparing a used widget with a new one through Describe. The other
 * tests pin down single rules: marks, amounts, stars, red dots, the turning of a card and
 * rounding. Make creates a widget from its document, and Own gives the player a hero and returns
 * him.
 */
namespace Halvex.Tests;

public sealed class CellTests : IDisposable
{
    const int LiuBei = 3, GuanYu = 4, SwordRain = 21001, Helmet = 50214;

    readonly Playtest game = Setups.Started();

    HalvexData Tables => game.Manager.gamedata;

    /// <summary>
    /// Each reading builds a new piece and goes through Own, so that the piece refers to the uuid
    /// of a hero the player has.
    /// </summary>
    EquipTemplate WornPiece => new(Tables.getEquipItemInfo(Helmet) with { star = 9, level = 7, equipindex = 2, equipplayerid = Own(GuanYu).uuid });

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Nine uses make 72 ordered pairs. The order matters, since a use may clear what one
    /// predecessor leaves but not what another does.
    /// </summary>
    [Fact]
    public void A_recycled_cell_is_like_a_new_one() => AssertNoTraces<EnchantPrefabInfo>("enchantprefab",
        marks: cell => (cell.selecttext.active, cell.Tip.active, cell.AddTip.active) = (true, true, true),
        cell => cell.UpdateUI(0, 0),
        cell => cell.UpdateUI(ItemConfig.goldid, 5, 10, false),
        cell => cell.UpdateUI(Tables.getPlayerBaseInfo(GuanYu).brokenid, 3),
        cell => cell.UpdateUI(Tables.getPlayerBaseInfo(GuanYu).skin, 1),
        cell => cell.UpdateEquipUI(WornPiece),
        cell => cell.UpdateArrowSKillUI(new(SwordRain, 7)),
        cell => cell.UpdateHeadUI(GuanYu, true),
        cell => cell.UpdateReboxUI(new() { reboxidx = 3, reboxicon = 1 }),
        cell => cell.UpdateSkillUI(Tables.skilllist.Keys.First()));

    [Fact]
    public void A_recycled_card_is_like_a_new_one() => AssertNoTraces<PlayerCardManager>("PlayerCardInfo",
        marks: card => (card.playerselect.active, card.Tips.active, card.NewTips.active) = (true, true, true),
        card => card.UpdateUI(Own(GuanYu) with { star = 13, reborn = 2 }),
        card => card.UpdateBaseUI(Tables.getPlayerBaseInfo(LiuBei) with { star = 2, level = 0 }),
        card => card.UpdateArrowSkillCardInfoUI(new(SwordRain, 0)),
        card => card.UpdateArrowSkillCardInfoUI(SwordRain + 30, 3, 0));

    [Fact]
    public void Marks_are_put_on_and_taken_off()
    {
        var (cell, card) = (Make<EnchantPrefabInfo>("enchantprefab"), Make<PlayerCardManager>("PlayerCardInfo"));
        var (choice, place) = (Make<PlayerSelectPrefab>("PlayerSelectPrefab"), Make<FightPlayerPrefabManager>("FightPlayerPrefab"));
        cell.UpdateUI(GuanYu, 1);
        // Each row holds an action that shows a mark, one that hides it, and the mark itself.
        // ShowSelect of the cell is a toggle that returns the new state, so it stands in both
        // places. The choice has two rows because Hide must take off the mark just as HideSelect
        // does.
        foreach (var (show, hide, mark) in new (Action, Action, SceneObject)[]
        {
            (() => Assert.True(cell.ShowSelect()), () => Assert.False(cell.ShowSelect()), cell.selecttext),
            (choice.ShowSelect, choice.HideSelect, choice.PlayerSelect),
            (choice.ShowSelect, choice.Hide, choice.PlayerSelect),
            (place.OpenAdd, place.CloseAdd, place.PlayerAddBtn),
            (cell.ShowName, cell.HideName, cell.NamePlate),
            (cell.ShowTip, cell.HideTip, cell.Tip),
            (cell.ShowAddTip, cell.HideAddTip, cell.AddTip),
            (card.ShowCardMask, card.HideCardMask, card.LockMask),
            (card.ShowNewTips, card.HideNewTips, card.NewTips),
        })
        {
            show();
            Assert.True(mark.active);
            hide();
            Assert.False(mark.active);
        }
        cell.HideOutLine();
        Assert.Null(cell.EnchantIconOutLine.sprite);
    }

    /// <summary>
    /// The marks leave the card in the middle of its turn from face down to face up, so the next
    /// use also has to stop or undo a running animation.
    /// </summary>
    [Fact]
    public void A_recycled_showcase_is_like_a_new_one() => AssertNoTraces<EquipEffectManager>("EquipEffectManager",
        marks: card =>
        {
            card.UpdateEquipType();
            card.ShowMask(false);
            card.RecruitResult();
            card.OpenRecruit();
        },
        card => card.UpdateUIInfo(WornPiece, false),
        card => card.UpdateUIInfo(Tables.getAItemInfo(LiuBei), false),
        card => card.UpdateArrowSKillUI(SwordRain, 10));

    /// <summary>
    /// Without a need only the amount is shown, and zero shows nothing. An amount that falls short
    /// is coloured, except that a plain zero stays uncoloured unless the weapon flag is set.
    /// </summary>
    [Theory]
    [InlineData(15_000, 0, false, "15K")]
    [InlineData(0, 0, false, "")]
    [InlineData(0, 3, false, "0/3")]
    [InlineData(0, 3, true, "<color=\"#00ffffff\">0</color>/3")]
    [InlineData(5, 10, false, "<color=\"#00ffffff\">5</color>/10")]
    [InlineData(10, 10, false, "10/10")]
    public void The_amount_in_a_cell(int count, int need, bool weapon, string expected)
    {
        var cell = Make<EnchantPrefabInfo>("enchantprefab");
        cell.UpdateUI(ItemConfig.goldid, count, need, weapon);
        Assert.Equal(expected, cell.Count.text);
    }

    /// <summary>
    /// Marks start again from the front once they burn. A hero shows at most five plain stars, so 6
    /// and 7 still give 5; from 8 on the flames count star - 8, so 13 gives 5. A skill card changes
    /// earlier and counts star - 5, so 6 gives 1.
    /// </summary>
    [Theory]
    [InlineData(true, 5, 5, false)]
    [InlineData(true, 7, 5, false)]
    [InlineData(true, 8, 0, true)]
    [InlineData(true, 13, 5, true)]
    [InlineData(false, 5, 5, false)]
    [InlineData(false, 6, 1, true)]
    [InlineData(false, 10, 5, true)]
    public void Stars_turn_into_flames(bool hero, int star, int marks, bool flames)
    {
        var card = Make<PlayerCardManager>("PlayerCardInfo");
        (hero ? card.UpdatePlayerStar : (Action<int>)card.UpdateArrowStar)(star);
        Assert.Equal(((marks, flames), flames), (card.Starts.Marks, card.bgoutlight.active));
    }

    /// <summary>
    /// On a hero card the eighth star shows flames with no mark. Here it stays at five plain stars,
    /// and the first burning mark comes with the ninth.
    /// </summary>
    [Theory]
    [InlineData(8, 5, false)]
    [InlineData(9, 1, true)]
    public void A_bar_without_places_keeps_five_stars_for_the_eighth(int star, int marks, bool flames)
    {
        var bar = Make<WishListPrefab>("WishPrefab").Starts;
        bar.ShowHero(star);
        Assert.Equal((marks, flames), bar.Marks);
    }

    /// <summary>
    /// Having exactly the price is enough, and one page or one diamond less is not. At level 10
    /// there is no dot however much the player owns. lelvelup has to agree with the dot.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, true)]
    [InlineData(1, 1, 0, false)]
    [InlineData(1, 0, 1, false)]
    [InlineData(10, 0, 0, false)]   // the top
    public void A_skill_card_has_a_red_dot_when_it_can_be_paid(int level, int pagesShort, int diamondsShort, bool dot)
    {
        var (card, price) = (Make<PlayerCardManager>("PlayerCardInfo"), Tables.getArrowSkillCardItemInfo(level));
        // AddItem adds to the stock, so the shortage is right only if the player starts without
        // these pages; the diamonds are simply set.
        game.Manager.Items.AddItem(Tables.getArrowSkillCardInfo(SwordRain).brokenid, price.itemcount - pagesShort);
        game.Manager.Role.diamond = price.price - diamondsShort;

        card.UpdateArrowSkillCardInfoUI(new(SwordRain, level));

        Assert.Equal((dot, dot ? 1 : 0), (card.Tips.active, card.lelvelup));
    }

    /// <summary>
    /// Breaking through costs fragments, counted by the quality5 column, and a second item. Both
    /// are supplied, so a single missing fragment decides the second row. At star 13 the full price
    /// changes nothing.
    /// </summary>
    [Theory]
    [InlineData(8, 0, true)]
    [InlineData(8, 1, false)]
    [InlineData(13, 0, false)]
    public void A_hero_card_has_a_red_dot_when_he_can_break_through(int star, int fragmentsShort, bool dot)
    {
        var (card, hero, price) = (Make<PlayerCardManager>("PlayerCardInfo"), Own(GuanYu) with { star = star }, Tables.getBrokenStarInfo(star));
        game.Manager.playermanager.UpdatePlayerInfo(hero);
        game.Manager.Items.AddItem(Tables.getPlayerBaseInfo(GuanYu).brokenid, price.quality5 - fragmentsShort);
        game.Manager.Items.AddItem(price.itemid, price.itemcount);

        card.UpdateUI(hero);
        // The card is filled first, because CheckBroken takes no hero and judges the one the card
        // shows.
        card.CheckBroken();

        Assert.Equal(dot, card.Tips.active);
    }

    /// <summary>
    /// Without rebirth the album may catch up to the hero's star. A reborn hero counts for more
    /// than the star he has now: at 9 he still lifts an album entry from 12. At 13 nothing more is
    /// offered.
    /// </summary>
    [Theory]
    [InlineData(9, 0, 8, true)]
    [InlineData(9, 0, 9, false)]
    [InlineData(9, 1, 12, true)]
    [InlineData(13, 1, 13, false)]
    public void The_album_offers_to_catch_up_with_its_hero(int star, int reborn, int albumStar, bool offered)
    {
        var cell = Make<PictureScrollPrefabManager>("PictureScrollPrefab");
        game.Manager.playermanager.UpdatePlayerInfo(Own(GuanYu) with { star = star, reborn = reborn });
        cell.UpdateUI(new() { heroid = GuanYu, star = albumStar });
        Assert.Equal(offered, cell.levelup);
    }

    [Fact]
    public void A_card_that_lies_face_down_turns_once_however_often_it_is_tapped()
    {
        var card = Make<EquipEffectManager>("EquipEffectManager");
        card.UpdateArrowSKillUI(SwordRain, 1);
        card.RecruitResult();

        // Six taps 0.2 seconds apart fall partly into the turn and partly after it. A tap that
        // restarted the turn would leave recruitopen set or the card squeezed at the end.
        for (var tap = 0; tap < 6; tap++)
        {
            card.OpenRecruit();
            game.Run(0.2f);
        }

        Assert.Equal((false, true, Vector2.One), (card.recruitopen, card.Planes[1].active, card.sceneObject.scale));
    }

    /// <summary>
    /// Rounding goes towards positive infinity: 1.5 becomes 2, but -1.5 becomes -1. For -0.5 the
    /// result must be printed as 0, without the minus sign of a negative zero.
    /// </summary>
    [Theory]
    [InlineData(15, false, "2")]
    [InlineData(10, true, "1%")]
    [InlineData(-15, false, "-1")]
    [InlineData(-5, false, "0")]
    public void A_stat_in_tenths_is_rounded_up(int tenths, bool percent, string expected)
    {
        var line = Make<ValueChangePrefabManager>("ValueChangePrefab");
        line.UpdateUI(tenths, 0, percent);
        Assert.Equal(expected, line.BaseValueText.text);
    }

    static T Make<T>(string document) where T : Component => Documents.Create<T>(document, World.Root);

    HalvexStruct.PlayerInfo Own(int heroid)
    {
        game.Manager.playermanager.AddPlayerInfo(heroid);
        return game.Manager.playermanager.getPlayerInfoForHeroID(heroid);
    }

    /// <summary>Shows each use after each other use and its marks, and compares with a widget that has had only the one.</summary>
    void AssertNoTraces<T>(string document, Action<T> marks, params Action<T>[] uses) where T : Component
    {
        foreach (var (before, now) in uses.SelectMany(before => uses.Except([before]).Select(now => (before, now))))
        {
            var (recycled, fresh) = (Make<T>(document), Make<T>(document));
            before(recycled);
            marks(recycled);
            // A quarter of a second leaves animations of the first use unfinished when the second
            // begins. The later wait lets both widgets come to rest before they are compared.
            game.Run(0.25f);
            now(recycled);
            now(fresh);
            game.Run(0.75f);
            Assert.Equal(Describe(fresh), Describe(recycled));
        }
    }

    // All that is seen of it, and all the numbers that it remembers.
    static List<string> Describe(Component widget)
    {
        // Positions are part of the comparison, so the layout must be brought up to date before
        // they are read.
        widget.sceneObject.Arrange();
        // Hidden nodes and those with nothing to draw are left out, since leftovers there can't be
        // seen. Of the fields only public ones of value types are compared: references to child
        // objects differ between two widgets even when both look the same.
        return
        [
            .. from it in widget.sceneObject.Tree()
               let seen = it.Find<Image>()?.sprite?.name ?? it.Find<Text>()?.text ?? it.Find<Box>()?.ToString()
               where it.visible && !string.IsNullOrEmpty(seen)
               select $"{seen} {it.WorldRect} {it.Find<Graphic>()!.color}",
            .. from field in widget.GetType().GetFields()
               where field.FieldType.IsValueType
               select $"{field.Name} {field.GetValue(widget)}",
        ];
    }
}
