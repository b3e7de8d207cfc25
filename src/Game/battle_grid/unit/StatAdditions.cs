namespace Halvex;

/// <summary>The five stats that everything adds to.</summary>
public readonly record struct Stats(int Hp, int Atk, int Intell, int Def, int Res)
{
    public static Stats All(int value) => new(value, value, value, value, value);

    public static Stats Of(HeroFightBaseInfo hero) => new(hero.hp, hero.atk, hero.intell, hero.def, hero.res);

    public static Stats operator +(Stats a, Stats b) =>
        new(Sum(a.Hp, b.Hp), Sum(a.Atk, b.Atk), Sum(a.Intell, b.Intell), Sum(a.Def, b.Def), Sum(a.Res, b.Res));

    public Stats Select(Func<int, int> change) => new(change(Hp), change(Atk), change(Intell), change(Def), change(Res));

    // Somebody may have written a huge number into his saved game. It must not turn into a negative one.
    static int Sum(int a, int b) => int.CreateSaturating((long)a + b);
}

/// <summary>What is gathered while a unit's stats are summed, to be applied in one step: percentages don't compound.</summary>
sealed class StatAdditions
{
    public Stats Flat, Percents;
    public int Technique, TechniquePercent;
    public int DamageAdd, DamageRemit;

    public void AddPiece(EquipInfo piece)
    {
        var (stats, technique) = PieceDescription.StatsOf(piece);
        Flat += stats;
        Technique += technique;
        GetValue(piece.enchanttype1, piece.enchantvalue1);
        GetValue(piece.enchanttype2, piece.enchantvalue2);
        GetValue(piece.enchanttype3, piece.enchantvalue3);
    }

    public void AddEffects(EquipBuffAddInfo worn)
    {
        Percents += new Stats(worn.HPAddP, worn.AtkAddP, worn.IntAddP, worn.DefAddP, worn.ResAddP) + Stats.All(worn.AllAttributeAddP);
        TechniquePercent += worn.TechniqueAddP + worn.AllAttributeAddP;
    }

    public void AddSublimation(SublimationInfo level)
    {
        Percents += new Stats(level.addhp, level.addatk, level.addint, level.adddef, level.addres);
        TechniquePercent += level.addtechnique;
        DamageAdd += level.damageadd;
        DamageRemit += level.damageremit;
    }

    public void AddRebirth(RebornInfo reborn)
    {
        Percents += new Stats(reborn.addhp, reborn.addatk, reborn.addintell, reborn.adddef, reborn.addres);
        DamageAdd += reborn.damage;
        DamageRemit += reborn.damageremit;
    }

    public Stats AppliedTo(Stats own)
    {
        var (hp, atk, intell, def, res) = own + Flat;
        return own + Flat + new Stats(
            Percent.Of(hp, Percents.Hp), Percent.Of(atk, Percents.Atk), Percent.Of(intell, Percents.Intell),
            Percent.Of(def, Percents.Def), Percent.Of(res, Percents.Res));
    }

    // Types 1 to 5 are the five stats and 6 is technique; 7 to 12 are the same in percent.
    void GetValue(int type, int value)
    {
        Flat += From(1);
        Technique += Of(6);
        Percents += From(7);
        TechniquePercent += Of(12);

        int Of(int wanted) => type == wanted ? value : 0;
        Stats From(int first) => new(Of(first), Of(first + 1), Of(first + 2), Of(first + 3), Of(first + 4));
    }
}
