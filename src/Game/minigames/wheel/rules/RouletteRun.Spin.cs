namespace Halvex;

/// <summary>What a spin has done.</summary>
public abstract record SpinReport;

public sealed record SafeSpin(int Exp, int Gold) : SpinReport;

/// <summary><paramref name="Found"/> and <paramref name="Doll"/> are pieces, or 0.</summary>
public sealed record ThunderStrike(int Damage, bool Halved, bool Dodged, bool Shielded, int Found, int Doll) : SpinReport;

// A spin, and the levels that it brings.
public sealed partial class RouletteRun
{
    const int LastFloor = 8, SureDodgeFloor = 2;

    public int Spins => rouletteturn * (LastFloor + 1) + roulettefloor;
    public int SpinsToWin => rouletteturmax * (LastFloor + 1);

    public int roulettedamage => Turn.damage;
    public bool HasTooFewArmed => selectlist.Count < Turn.limitmin;

    /// <summary>The experience and the money of the next safe spin, without buffs.</summary>
    public int BaseGain => Up((roulettecombo * 0.2f + 1) * rouletteaddpoint * selectlist.Count);

    /// <summary>What the next strike costs, unless luck or a skill helps. The ninth is already as heavy as the next turn's.</summary>
    public int Threat => Math.Max(0, FullDamage(tables.getRouleteLevelInfo(FirstRow + (Spins + 1) / (LastFloor + 1)).damage));

    /// <summary>Null while too few fields are armed, or the pointer isn't placed.</summary>
    public SpinReport? Spin()
    {
        if (HasTooFewArmed || rouletteidx < 0)
            return null;

        // The turn changes first, so its first strike is as heavy as the rest.
        if (++roulettefloor > LastFloor)
        {
            (roulettefloor, rouletteturn) = (0, rouletteturn + 1);
            Bag.RefreshShop();
        }
        SpinReport report = CheckIndex(rouletteidx) ? Strike() : Pass();
        (doublereward, shield) = (0, 0);
        Roulette();
        UpdateTips();
        return report;
    }

    /// <summary>Takes every level that the experience pays for. Each applies the row just completed, so the first raises no maximum.</summary>
    public bool LevelUp()
    {
        if (rouletteexp < rouletteexpmax)
            return false;
        do
        {
            var completed = tables.getRouletteExpInfo(rouletteexpid);
            rouletteexp -= rouletteexpmax;
            (roulettehpmax, roulettempmax) = (completed.hp, completed.mp);
            Refill();
            roulettetalentpoint += completed.point;
            if (completed.nextlevel == 0)
            {
                rouletteexpmax = rouletteexp;
                break;
            }
            (rouletteexpid, rouletteexpmax) = (completed.nextlevel, tables.getRouletteExpInfo(completed.nextlevel).exp);
        }
        while (rouletteexp >= rouletteexpmax);
        return true;
    }

    ThunderStrike Strike()
    {
        var damage = FullDamage(roulettedamage);
        var halved = CheckRandom(Total(it => it.randomremit));
        if (halved)
            damage -= Down(damage * 0.5f);
        var found = CheckRandom(Total(it => it.rewarditem)) ? Bag.RandomItem() : 0;
        var dodged = CheckRandom(Total(it => it.miss)) || roulettefloor == SureDodgeFloor && Total(it => it.misssecond) >= 1;
        damage = dodged || shield >= 1 ? 0 : Math.Max(damage, 0);

        var doll = 0;
        if (Total(it => it.missdeath) >= 1 && damage >= roulettehp)
        {
            (doll, dodged, damage) = (equipbuff.missdeath, true, 0);
            Bag.RemoveEquip(doll);
            UpdateEquipSkillBuff();
        }

        roulettehp -= damage;
        RemoveIndex(rouletteidx);
        if (Total(it => it.damagehpreq) >= 1)
            roulettehp += Total(it => it.hpreq);
        roulettecombo = 0;
        return new(damage, halved, dodged, shield >= 1, found, doll);
    }

    // More damage in percent counts twice.
    int FullDamage(int bare)
    {
        var more = Total(it => it.damagepre);
        var damage = bare + Total(it => it.damage) + Up(more * bare * 0.01f) - Total(it => it.remit);
        damage -= Down(Total(it => it.remitpre) * 0.01f * damage);
        return damage + Down(more * 0.01f * damage);
    }

    SafeSpin Pass()
    {
        roulettehp += Total(it => it.hpreq) + Up(MaxHp * Total(it => it.hpreqpre) * 0.01f);
        roulettemp += Total(it => it.manareq) + Up(MaxMp * Total(it => it.mpreqpre) * 0.01f);

        var (exp, gold) = (Gain(Total(it => it.addexp)), Gain(Total(it => it.addgold)));
        gold += 5 * roulettecombo * Total(it => it.addcombo);
        gold += ++roulettecombo * Total(it => it.addcombo);     // a second bonus, by the raised combo
        rouletteexp += exp;
        Bag.roulettegold += gold;
        return new(exp, gold);
    }

    int Gain(int percent) => Up((roulettecombo * 0.2f + percent * 0.01f + 1 + doublereward) * (rouletteaddpoint * selectlist.Count));

    void Roulette() => rouletteidx = rouletteidx < 0 ? chance.Range(0, Fields) : (rouletteidx + 1) % Fields;

    void UpdateTips() => IsWarned = roulettecombo >= 1 && CheckRandom(Total(it => it.addfeel)) && CheckIndex(rouletteidx);
}
