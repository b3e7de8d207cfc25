namespace Halvex;

// What the blows that he deals and takes are worth.
public sealed partial class HeroValues
{
    /// <summary>A share of his attack.</summary>
    public float Attack(float percent) => Arrowatk * percent / 100;

    /// <summary>What a sword carries to a target so many steps away.</summary>
    public int ShotOver(float steps) => Percent.Up(Arrowatk + Arrowatk * (ArrowRangeDamage / 100 * steps));

    public float FlightSeconds(float steps, float atLeast) => Math.Max(atLeast, steps * 0.2f / Arrowspeed);

    /// <summary>What a sword that carries so much costs an enemy.</summary>
    public int SwordHit(int carried, int defence, bool critical)
    {
        var counted = 1 - skillValueInfos.Totals.AddTrueDamage / 100f;
        var damage = Math.Max(1, critical ? CriticalHit(carried, defence, counted) : carried - Down(counted * defence));
        return damage + Math.Max(0, Down(damage * 0.01f * skillValueInfos.Totals.DamageAdd));
    }

    public int CardHit(int force, int defence, bool critical) =>
        Math.Max(1, critical ? Down((force - defence) * ArrowCritDamage) : force - defence);

    /// <summary>What an enemy's blow costs him, and what goes back to the enemy.</summary>
    public (int Taken, int Reflected) BlowOf(int attack)
    {
        var blow = Percent.Up((1 - gifts.ArrowDamageRemit / 100f) * Math.Max(1, attack - gifts.TowerDef));
        var reflected = Percent.Up(passiveValueInfos.Totals.ReflectShield / 100f * blow);
        blow -= reflected;
        blow -= Percent.Up(passiveValueInfos.Totals.RemitAndDef / 100f * blow);
        return (Math.Max(1, blow), reflected);
    }

    static int Down(float value) => (int)MathF.Floor(value);

    int CriticalHit(int carried, int defence, float counted)
    {
        var armour = (defence - ArrowBrokenDef) * (counted - ArrowBrokenDefP / 100);
        return Down((1 + gifts.ArrowDamageAdd / 100f) * Down(ArrowCritDamage * (carried - armour)));
    }
}
