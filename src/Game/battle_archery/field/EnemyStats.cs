namespace Halvex;

/// <summary>The kinds of profession: attack, assault, support and defence.</summary>
public enum ProGroup { Gongji = 1, Tuji, Fuzhu, Fangyu }

/// <summary>The strength of one enemy: that of its stage, the bonus of its profession, and a boss's spell for a while.</summary>
public sealed class EnemyStats
{
    int _herospeed, _heroatk, _herodef;
    float _herospeedadd, _heroatkadd, _herodefadd;

    /// <summary>0 = an ordinary enemy, 1 = a boss.</summary>
    public int HeroType { get; private set; }

    public bool IsBoss => HeroType == 1;
    public ProGroup HeroPro { get; private set; }
    public int HeroHp { get; set => field = Math.Min(value, HeroHpMax); }
    public int HeroHpMax { get; private set; }
    public float HeroLuckBase { get; private set; }
    public float HeroLuckStoneBase { get; private set; }

    public int HeroSpeed => _herospeed + Percent.Up(_herospeedadd * _herospeed);
    public int HeroAtk => _heroatk + Percent.Up(_heroatkadd * _heroatk);
    public int HeroDef => _herodef + Percent.Up(_herodefadd * _herodef);

    public void Init(ArrowEnemyInfo info, ProGroup group, bool boss)
    {
        var (life, might, worth) = boss ? (50, 4, 5) : (1, 1, 1);
        (HeroType, HeroPro) = (boss ? 1 : 0, group);
        _herospeed = group == ProGroup.Tuji ? 128 : 64;
        _heroatk = might * HalfMoreFor(ProGroup.Gongji, info.atk);
        _herodef = might * HalfMoreFor(ProGroup.Fangyu, info.def);
        HeroHp = HeroHpMax = (int)Math.Min(int.MaxValue, (long)life * HalfMoreFor(ProGroup.Fuzhu, info.hp));
        (HeroLuckBase, HeroLuckStoneBase) = (worth * info.luckvalue, worth * info.luckstonevalue);
        ClearBuff();

        int HalfMoreFor(ProGroup favoured, int value) => group == favoured ? value + Math.Max(2, value / 2) : value;
    }

    /// <returns>The life that it heals.</returns>
    public int TakeSpell(ProGroup spell)
    {
        if (spell == ProGroup.Gongji)
            _heroatkadd = 0.5f;
        if (spell == ProGroup.Tuji)
            (_herospeedadd, _heroatkadd) = (0.2f, 0.3f);
        if (spell == ProGroup.Fangyu)
            _herodefadd = 0.5f;

        var healed = spell == ProGroup.Fuzhu ? Percent.Up(0.08f * HeroHpMax) : 0;
        HeroHp += healed;
        return healed;
    }

    public void ClearBuff() => _herospeedadd = _heroatkadd = _herodefadd = 0;

    // These two change the bare value: what a spell adds must not stay when the spell is over.
    public void Enrage() => _heroatk += 5;

    public void CutDef(int percent) => _herodef = Math.Max(0, _herodef - Percent.Up(percent / 100f * _herodef));
}
