/*
 * Checks the rules of the wheel run without its screen, against the shipped tables and with a
 * fixed seed. Struck and Safe go through SpinOnto, which arms fields 0 to 4 and puts the pointer
 * on field 0 or 7, so that a test decides how the spin ends. An armed field gives a ThunderStrike,
 * any other a SafeSpin. Wear puts a piece on and renews the bonuses, and the tests then compare
 * life, pay, bag and talents with figures worked out by hand.
 */
namespace Halvex.Tests;

public class WheelRuleTests
{
    /// <summary>
    /// Ids in the shipped tables; the expected figures below depend on the values stored there.
    /// </summary>
    const int IronCoat = 4018, GoldenBell = 5004, StrawDoll = 4026, ComboTalent = 5021, SlipperyShoes = 4020, Mirror = 4013, ThunderMail = 4037;

    readonly RouletteRun run = new(ShippedTables.Data, 3009, new(1));

    [Theory]
    [InlineData(0, 0, 0, 24)]
    [InlineData(0, IronCoat, 0, 11)]
    [InlineData(7, IronCoat, 0, 187)]           // 190 + 6 - 14, and then 3 % once more
    [InlineData(7, IronCoat, GoldenBell, 173)]  // 182 - 14, + 5
    [InlineData(0, 4039, 0, 0)]                 // it never heals
    public void Damage_of_a_strike(int turn, int piece, int talent, int damage)
    {
        run.rouletteturn = turn;
        Wear(piece);
        if (talent != 0)
            run.AddTalentBuff(talent);

        Assert.Equal(damage, Struck().Damage);
        // Life isn't held at zero: damage of 187 leaves 100 - 187 = -87. The strike also disarms
        // its field, leaving four of five, and ends the combo.
        Assert.Equal((100 - damage, 4, 0), (run.roulettehp, run.selectlist.Count, run.roulettecombo));
    }

    [Fact]
    public void Safe_spins_pay_by_the_combo_and_a_skill_covers_one_spin()
    {
        run.AddTalentBuff(ComboTalent);
        var step = run.talentbuff.addcombo;
        Assert.Equal(new(25, 25 + step), Safe());
        run.Cast(RouletteRun.Double);
        run.Cast(RouletteRun.Foresight);
        // The two casts before have used up the points for skills, and a refused cast must not
        // protect later spins.
        Assert.Equal(RtAlertInfo.RouletteNoMp, run.Cast(RouletteRun.Shield));
        Assert.Equal(new(55, 55 + 5 * step + 2 * step), Safe());
        // Back from 55 to 35, because the skills covered the spin before and no more.
        Assert.Equal(35, Safe().Exp);

        run.Refill();
        run.Cast(RouletteRun.Shield);
        Assert.Equal([0, 24], new[] { Struck().Damage, Struck().Damage });
    }

    [Fact]
    public void The_ninth_spin_changes_the_turn_before_it_strikes_and_the_player_is_told()
    {
        Wear(SlipperyShoes);
        // The strikes below add up to 244, more than the usual 100 life.
        run.roulettehpmax = 1000;
        run.Refill();
        (int Threat, int Damage)[] expected = [(24, 24), (24, 0), .. Enumerable.Repeat((24, 24), 6), (38, 38), (38, 38), (38, 0)];
        // The tuple reads Threat before it spins. The ninth entry therefore shows that 38 is
        // announced ahead of the strike that deals it, and the zeros show that a strike may miss
        // although Threat names its full figure.
        Assert.Equal(expected, expected.Select(_ => (run.Threat, Struck().Damage)));
    }

    [Fact]
    public void The_pointer_must_be_placed_and_then_moves_by_one()
    {
        run.selectlist.AddRange([0, 1, 2, 3, 4, 5, 6]);
        // Seven of the eight fields is the most that can be armed, so one is left safe.
        Assert.Equal(RtAlertInfo.RouletteLimit, run.Toggle(7));
        Assert.Null(run.Spin());

        run.rouletteidx = 7;
        Assert.IsType<SafeSpin>(run.Spin());
        Assert.IsType<ThunderStrike>(run.Spin());
        // The spin from field 7 leads on to field 0, which is armed; it strikes there and takes 0
        // off the list.
        Assert.Equal([1, 2, 3, 4, 5, 6], run.selectlist);
    }

    [Fact]
    public void A_lone_doll_saves_once()
    {
        Wear(StrawDoll);
        run.roulettehp = 24;
        // 24 is exactly the damage of a strike. The doll takes the first one and is used up, so
        // the second leaves no life.
        Assert.Equal((StrawDoll, 24), (Struck().Doll, run.roulettehp));
        Assert.Equal((0, 0), (Struck().Doll, run.roulettehp));
    }

    [Fact]
    public void What_is_taken_off_takes_its_life_along()
    {
        Wear(Mirror);
        run.Refill();
        Assert.Equal(135, run.roulettehp);
        Wear(ThunderMail);
        // The mail takes the mirror's place, and life falls with the maximum from 135 to 100.
        Assert.Equal(100, run.roulettehp);
        Struck();
        Assert.Equal(100 - 24 + 5, run.roulettehp);
    }

    /// <summary>
    /// With row 3001, 15 experience is one short of a level, while 90 climbs three levels in a
    /// single call and earns a point for each.
    /// </summary>
    [Theory]
    [InlineData(3001, 15, 1, 100, 0)]
    [InlineData(3001, 16, 2, 100, 1)]   // the first raises no maximum
    [InlineData(3001, 90, 4, 132, 3)]
    [InlineData(3030, 18, 30, 564, 2)]
    public void Levels(int row, int exp, int level, int life, int points)
    {
        (run.rouletteexpid, run.rouletteexp) = (row, exp);
        Assert.Equal(points > 0, run.LevelUp());
        Assert.Equal((level, life, points), (run.Level, run.roulettehp, run.roulettetalentpoint));
    }

    [Fact]
    public void Talents_are_learnt_in_order_and_once()
    {
        Assert.Equal(RtAlertInfo.RouletteTalentPointLimit, run.Learn(5001));
        run.roulettetalentpoint = 5;
        // There are points enough now, but 5001 has to be learnt before 5002.
        Assert.Equal(RtAlertInfo.RouletteTalentProLimit, run.Learn(5002));
        Array.ForEach([5001, 5001, 5002, 5003], talent => run.Learn(talent));
        // Three talents cost four of the five points; the repeated 5001 is neither charged nor
        // counted again.
        Assert.Equal((1, 3, 125), (run.roulettetalentpoint, run.talentbuff.remit, run.MaxHp));
        Assert.Equal([RouletteRun.Heal], run.skilllist);
    }

    [Fact]
    public void The_bag_moves_only_what_is_there()
    {
        var (bag, offer) = (run.Bag, run.Bag.listshop[0]);
        Assert.Equal(RtAlertInfo.RouletteNoGold, bag.Buy(offer));
        bag.Sell(Mirror);
        bag.Wear(Mirror);
        bag.TakeOff(Mirror);
        // Selling, wearing or taking off a piece that isn't there must create neither gold nor
        // goods.
        Assert.Equal((0, 0, 0), (bag.roulettegold, bag.listbag.Count, bag.equiplist.Count));

        Wear(Mirror);
        // With this much gold a refusal can only come from the full bag, and a reward on top must
        // stay at the maximum instead of overflowing.
        bag.roulettegold = int.MaxValue;
        bag.listbag.AddRange(Enumerable.Repeat(IronCoat, 12));
        Assert.Equal([RtAlertInfo.RouletteNoBag, RtAlertInfo.RouletteNoBag], new[] { bag.Buy(offer), bag.TakeOff(Mirror) });
        bag.Wear(IronCoat);
        bag.RandomItem();
        // Putting on the coat frees one place for the mirror, which lands last at index 11. The
        // random piece comes in as the thirteenth although the bag refuses purchases at twelve.
        Assert.Equal((13, Mirror, int.MaxValue), (bag.listbag.Count, bag.listbag[11], run.Reward(10)));
    }

    void Wear(int piece)
    {
        if (piece == 0)
            return;
        // The piece has to lie in the bag first, since Wear moves only what is there, and the
        // bonuses must be renewed afterwards or they would still be those of the old outfit.
        run.Bag.listbag.Add(piece);
        run.Bag.Wear(piece);
        run.UpdateEquipSkillBuff();
    }

    ThunderStrike Struck() => Assert.IsType<ThunderStrike>(SpinOnto(0));

    SafeSpin Safe() => Assert.IsType<SafeSpin>(SpinOnto(7));

    SpinReport? SpinOnto(int field)
    {
        run.selectlist.Clear();
        run.selectlist.AddRange([0, 1, 2, 3, 4]);
        run.rouletteidx = field;
        return run.Spin();
    }
}
