using static Halvex.HalvexStruct.ArrowSkillBuffType;

namespace Halvex;

/// <summary>A short animation, by the name of its frames, and the sound that goes with it.</summary>
public sealed record Effect(string effectname, string? Sound = null)
{
    public static readonly Effect
        Slash = new("com_airSlash_"),
        Cut = new("fx_cut_", "skill-00-slash"),
        Bomb = new("arc_Bomb_", "explosion"),
        Storm = new("elec_thunderblack_", "lightning"),
        Shine = new("Shine4_", "heal"),
        Ice = new("fx_ice_", "skill-17-ice"),
        Ghost = new("fx_death_"),
        Blessing = new("fx_bless_", "skill-12-strings"),
        Bolt = new("fx_bolt_", "skill-05-thunder"),
        Flames = new("fx_fire_", "skill-04-fire"),
        Smash = new("fx_smash_", "skill-22-burst"),
        Whirl = new("fx_sweep_", "skill-07-wind"),
        Drum = new("fx_drum_", "skill-11-drum"),
        Gust = new("fx_gust_", "skill-07-wind"),
        Dash = new("fx_charge_", "skill-13-charge"),
        Sparkle = new("fx_spark_", "skill-21-rebound"),
        Ward = new("fx_ward_", "skill-14-shield"),
        Rage = new("fx_rage_", "skill-16-roar"),
        Swords = new("fx_swords_", "skill-10-horn");

    /// <summary>What a falling sword leaves where it lands; nothing, if it is only metal.</summary>
    public static Effect? OfSword(int swordid) => swordid switch
    {
        SwordLook.Thunder => Bolt,
        SwordLook.Fire => Flames,
        SwordLook.Frost => Ice,
        SwordLook.Wind => Whirl,
        _ => null,
    };

    /// <summary>The sign over the hero's head when he gains a buff.</summary>
    public static Effect OfBuff(ArrowSkillBuffType buff) => buff switch
    {
        DamageAdd or AddAtk => Drum,
        AddAtkSpeed => Gust,
        AddSpeed => Dash,
        AddCrit or AddCritDamage => Sparkle,
        AddTrueDamage => Smash,
        OneHitKill or AsSword => Cut,
        UseSword => Swords,
        Unmatched or DefendDeath => Ward,
        AllHpToAtk => Rage,
        _ => Blessing,
    };
}
