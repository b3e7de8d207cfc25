namespace Halvex.Tests;

public class BuffManagerTests
{
    readonly BuffManager buffs = new();

    [Fact]
    public void Each_value_is_rounded_by_itself()
    {
        Assert.Equal("HPAddP 7", Show(buffs.GetValue([new() { bufftype = 1, buffvalue = 2.2f }, new() { bufftype = 1, buffvalue = 3.1f }])));
        Assert.Equal("AllHpToAtk 5",
            Show(buffs.GetArrowSkillBuff([new() { bufftype = 46, buffvalue = 2.9f }, new() { bufftype = 46, buffvalue = 3.9f }])));
        Assert.Equal("mpreqpre -2", Show(buffs.GetRouletteSkillBufflBuff([new() { bufftype = 30, buffvalue = -1.5f }])));
        Assert.Equal("", Show(buffs.GetValue(null)));
    }

    [Theory]
    [InlineData("DamageRemit 10", 6, 25)]
    [InlineData("DamageAdd 5, TechniqueDamageAdd 5", 31)]
    [InlineData("AtkAddP 5, DefAddP 5, IntAddP 5, ResAddP 5, DamageRemit 5, DamageAdd 5", 42)]
    [InlineData("IntAddP 5", 42, 65)]
    [InlineData("RecAddBuff 5, AtkDamageRandomAdd 5", 125, 177)]
    [InlineData("WithoutShieldAngrySkillAddBuff 5, DamageSplitTeamPlayer 5, AddAtkPlayerNormalAtkDamage 5", 163, 165, 187)]
    [InlineData("", -1, 0, 164, 188)]
    public void Fight_codes(string expected, params int[] codes) =>
        Assert.Equal(expected,
            Show(buffs.GetFightBuffValue([.. codes.Select(code => new FightBuffValueInfo { bufftype = code, buffvalue = 5 })])));

    [Fact]
    public void A_clone_shares_nothing()
    {
        var hero = new HalvexStruct.PlayerInfo { skins = [1] };
        buffs.DeepClone(hero).skins[0] = 2;

        Assert.Equal([1], buffs.DeepClone(hero).skins);
    }

    static string Show(object totals) => string.Join(", ",
        from field in totals.GetType().GetFields() where field.GetValue(totals) is not 0 select $"{field.Name} {field.GetValue(totals)}");
}
