/*
 * Keeps the list of fight buffs a unit holds, and carries out those that work at once.
 * AddFightBuff rolls the buff's chance, refuses or strengthens what is held already, and passes it
 * to Gain, which applies it on the spot or stores it through Hold. FightBuffTurn, AtkBuffTurn and
 * DamageLimitHpTurn each age the entries of one turntype and drop those that run out. The totals
 * in fightbuffAddInfo are made from the list, so a change to the list has to be followed by
 * UpdateFightBuffInfo.
 */
using static Halvex.HalvexStruct.FightBuffType;

namespace Halvex;

// Gaining fight buffs, and losing them again.
public partial class PlayerInfo
{
    // A buff's turntype: what counts it down. Any other lasts the whole fight.
    const int ByAction = 0, ByNormalAttack = 1, ByDamageCap = 4, ByAngerSkill = 5;
    const int Debuff = 1;

    internal const int BurningBuff = 10133;

    public readonly List<FightBuffValueInfo> fightbuffValueInfos = [];

    public bool IsBurning => fightbuffValueInfos.Exists(held => (FightBuffType)held.bufftype is FireIgnorgeDamage or FireIgnorgeDamageCutCured);

    public bool CheckBuffId(int id) => fightbuffValueInfos.Exists(held => held.buffid == id);

    public int GetDeduffCount() => fightbuffValueInfos.Count(held => Tables.getFightBuffInfo(held.buffid).debufftype == Debuff);

    public void UpdateFightBuffInfo() => fightbuffAddInfo = Tables.buffManager.GetFightBuffValue(fightbuffValueInfos);

    /// <summary>Shields and effects over time grow with the stats of the <paramref name="source"/>, the unit that gives the buff.</summary>
    public void AddFightBuff(int id, int amount = 0, PlayerInfo? source = null)
    {
        var buff = Tables.getFightBuffInfo(id);
        if (id == 0 || !CheckRandom(buff.random))
            return;
        // Real fire replaces oil of the same id. If the oil stayed, a buff with a samelimit of 1
        // would count as held, and the fire would be refused below.
        if (source != null)
            fightbuffValueInfos.RemoveAll(held => held.buffid == id && IsOil(held));
        if (buff.samelimit <= 1 && CheckBuffId(id))
            return;

        // Entries held already grow stronger, and Gain then adds another beside them. With
        // value1base 10 and value1max 25, an entry at 20 goes to 25, not 30; a value1max below 1
        // sets no limit.
        foreach (var held in fightbuffValueInfos.Where(held => held.buffid == id))
        {
            held.count++;
            held.value = Math.Min(held.value + buff.value1base, buff.value1max >= 1 ? buff.value1max : int.MaxValue);
        }
        Gain(buff, amount, source);
        // Runs for buffs that work at once as well, since RemoverBuff and RandomAddDebuff change
        // the list too.
        UpdateFightBuffInfo();
    }

    /// <summary>The end of the unit's action: effects over time act, and its buffs grow a turn older.</summary>
    public void FightBuffTurn()
    {
        // Comes before the ageing, so that a buff in its last turn still drains.
        SuckEnemyAngryValue();
        CountDown(held =>
        {
            if (held.bufftype == (int)LinkZhaoRecoverPHp && CheckLinkZhaoRecoverPHp())
            {
                // As long as the link holds, this one does not age.
                AddAtkHp(Buffs.LinkZhaoRecoverPHp);
                // Nothing is subtracted, so it goes only if its time was already 0 or less.
                return held.continuetime <= 0;
            }
            // Once the link no longer holds, its buff gets here and is treated like any other.
            if (held.turntype != ByAction)
                return false;
            // Acts before it is counted, so a continuetime of 2 gives two turns, and the last one
            // still takes effect.
            ActOverTime(held);
            return --held.continuetime <= 0;
        });
    }

    public void AtkBuffTurn() => CountDown(ByNormalAttack);
    public void DamageLimitHpTurn() => CountDown(ByDamageCap);

    /// <summary>
    /// One-off effects change the unit here and leave no entry, so nothing has to count them down.
    /// ShieldInt without a source fails its guard, drops through to the default and is held with
    /// the amount given.
    /// </summary>
    void Gain(FightBuffInfo buff, int amount, PlayerInfo? source)
    {
        var value = buff.value1base;
        switch ((FightBuffType)buff.bufftype1)
        {
            case RemoverBuff: RemoveGoodBuff(); break;
            case RandomAddDebuff: HoldRandomDebuff(); break;
            case OneceDamageRemit or AngerDamageAdd: Hold(buff, id: 0, amount); break;
            case FightBuffType.FrozenAndRecover10Hp or Frozen: Freeze(); break;
            case Shield: PlayerShield += Percent.Of(PlayerHPMax, value); break;
            case ResShield: PlayerResShield += Percent.Of(PlayerHPMax, value); break;
            case ShieldInt when source != null: PlayerShield += Percent.Of(source.PlayerSkillAtk, value); break;
            case AddSoulValue: PlayerSoulSkillPoint += value; break;
            case RemitAngry: ChangeAnger(-value); break;
            case RecoverAngerValue: ChangeAnger(value); break;
            // While CheckHpPercent(50) is true this heals nothing. It has to stand first, because
            // the next case matches the same type and heals.
            case RecoverHPPValueLost50 when CheckHpPercent(50): break;
            case RecoverHPPValue or RecoverHPPValueLost50: AddAtkHp(value); break;
            case AtkAddBuff: AddToNorMalAtk(); break;
            default: Hold(buff, buff.id, AmountOf(buff, amount, source)); break;
        }
    }

    // It burns nobody, and keeps no real fire out.
    static bool IsOil(FightBuffValueInfo held) => held is { bufftype: (int)FireIgnorgeDamage, value: 0 };

    /// <summary>
    /// Strength is worked out from the giver's stats when the buff is given, and later changes to
    /// those stats do not alter it. A giver with 1000 PlayerSkillAtk lights a fire of about 300;
    /// without a giver the fire is 0, which makes it oil.
    /// </summary>
    static int AmountOf(FightBuffInfo buff, int amount, PlayerInfo? source) => (FightBuffType)buff.bufftype1 switch
    {
        FireIgnorgeDamage => source == null ? 0 : Percent.Up(source.PlayerSkillAtk * 0.3f),
        RecoverHpTurn when source != null => Percent.Of(source.PlayerHPMax, buff.value1base),
        CutHpTurn when source != null => Percent.Up(source.PlayerHPMax * 0.1f * buff.value1base),
        TurnFinishDamage when source != null => Percent.Up(source.PlayerSkillAtk * 0.1f * buff.value1base),
        _ => amount,
    };

    // Held without its id, a buff is never seen as held, and so can be gained again.
    void Hold(FightBuffInfo buff, int id, int amount) => fightbuffValueInfos.Add(new()
    {
        buffid = id,
        bufftype = buff.bufftype1,
        buffvalue = buff.value1base,
        continuetime = id == BurningBuff && Buffs.AddFireContinue >= 1 ? 1 : buff.continuetime,
        debufftype = buff.debufftype,
        turntype = buff.turntype,
        value = amount,
    });

    /// <summary>
    /// Goes straight to Hold, so the drawn debuff is neither rolled for nor applied at once: a
    /// Frozen drawn here would be held, not passed to Freeze.
    /// </summary>
    void HoldRandomDebuff()
    {
        if (AnyOf(Tables.getFightBuffList(Debuff)) is { } debuff)
            Hold(debuff, id: 0, amount: 0);
    }

    void RemoveGoodBuff()
    {
        // Asks the debufftype stored in the entry, not the table, so buffs held with id 0 can be
        // taken away too.
        if (AnyOf(fightbuffValueInfos.FindAll(held => held.debufftype != Debuff)) is { } good)
            fightbuffValueInfos.Remove(good);
    }

    static T? AnyOf<T>(List<T> choices) where T : class => choices.Count > 0 ? choices[Chance.Rules.Range(0, choices.Count)] : null;

    // Straight at the unit's life: no shield, no floor, no pop-up.
    void ActOverTime(FightBuffValueInfo held)
    {
        var type = (FightBuffType)held.bufftype;
        switch (type)
        {
            case HpMaxPrecent: PlayerHP -= Percent.Of(PlayerHP, held.value); break;
            case TurnFinishDamage: PlayerHP -= held.value; break;
            case RecoverHpTurn: PlayerHP += held.value; break;
            // At 1000 life and a buffvalue of 5 the unit loses 50, unless the value fixed when the
            // buff was given is lower. The share is of the life left, so it shrinks along with it.
            case CutHpTurn: PlayerHP -= Math.Min(Percent.Up(PlayerHP * 0.01f * held.buffvalue), held.value); break;
            case FightBuffType.FrozenAndRecover10Hp: FrozenAndRecover10Hp(Buffs.FrozenAndRecover10Hp); break;
        }
        if (Buffs.DamageHp10 >= 1)
            PlayerHP -= Percent.Of(PlayerHPMax, Buffs.DamageHp10);
        // Oil has the value 0 and does nothing here. A fire of 50 with FireDamageAdd at 20 takes
        // 60.
        if (type is FireIgnorgeDamage or FireIgnorgeDamageCutCured && held.value >= 1)
            PlayerHP -= Percent.Up(Buffs.FireDamageAdd * held.value * 0.01f + held.value);
    }

    // The buff's value is both the hero who feeds on the frozen one, and how much.
    void FrozenAndRecover10Hp(int heroId) => Foe(heroId)?.AddAtkHp(heroId);

    void SuckEnemyAngryValue()
    {
        var drain = Buffs.FinishSuckAngryValue;
        if (drain < 1)
            return;
        // Listed first, so that its count gives the gain: a drain of 20 from three opponents asks
        // for 60. ChangeAnger scales each amount by the buffs of the unit it is called on, so gain
        // and losses need not match.
        var drained = Opponents.Where(unit => unit.PlayerId != PlayerId).ToList();
        drained.ForEach(unit => unit.ChangeAnger(-drain));
        ChangeAnger(drain * drained.Count);
    }

    /// <summary>
    /// The turntype is tested before the decrement, so the time of other entries stays untouched.
    /// </summary>
    void CountDown(int turnType) => CountDown(held => held.turntype == turnType && --held.continuetime <= 0);

    void CountDown(Predicate<FightBuffValueInfo> runsOut)
    {
        if (fightbuffValueInfos.Count == 0)
            return;
        // Backwards, so that removing an entry does not shift those still to be visited.
        for (var i = fightbuffValueInfos.Count - 1; i >= 0; i--)
        {
            if (runsOut(fightbuffValueInfos[i]))
                fightbuffValueInfos.RemoveAt(i);
        }
        // Refreshed after the loop, so an entry that has just run out still counts in the totals
        // while the others act.
        UpdateFightBuffInfo();
    }
}
