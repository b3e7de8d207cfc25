namespace Halvex;

/// <summary>One run of 渡天劫, without widgets. Nothing of it is saved, and a new run is a new object.</summary>
public sealed partial class RouletteRun
{
    public const int Fields = 8, MostArmed = 7, FirstRow = 3001;
    public const int Heal = 10001, Double = 10002, Shield = 10003, Foresight = 10004;
    const int HealedLife = 100, ForesightBonus = 20;

    readonly HalvexData tables;
    readonly Chance chance;

    public readonly RouletteBag Bag;
    public readonly int rouletteturmax, rouletteaddpoint;

    /// <summary>The armed fields.</summary>
    public readonly List<int> selectlist = [];
    public readonly List<int> playerrouleteTalents = [], skilllist = [];

    /// <summary>The field of the next spin; -1 until it is placed. It only ever moves on by one, so the player must never see it.</summary>
    public int rouletteidx = -1;
    public int rouletteturn, roulettefloor, roulettecombo;
    public int rouletteexp, rouletteexpid = FirstRow, rouletteexpmax, roulettetalentpoint;
    public int roulettehpmax, roulettempmax;    // before buffs
    public int doublereward, shield;            // 1 = it covers the next spin
    public int restart = 1;                     // revives left

    public RouletteRun(HalvexData tables, int levelid, Chance chance)
    {
        (this.tables, this.chance, Bag) = (tables, chance, new(tables, chance));
        var (level, first) = (tables.getRouleteLevelInfo(levelid), tables.getRouletteExpInfo(FirstRow));
        (rouletteturmax, rouletteaddpoint) = (level.turn, level.addpoint);
        (roulettehpmax, roulettempmax, rouletteexpmax) = (first.hp, first.mp, first.exp);
        Refill();
    }

    public RouletteSkillBuff talentbuff { get; private set; } = new();
    public RouletteSkillBuff equipbuff { get; private set; } = new();

    /// <summary>A heavy strike takes it below 0.</summary>
    public int roulettehp { get; set => field = Math.Min(value, MaxHp); }
    public int roulettemp { get; set => field = Math.Min(value, MaxMp); }

    public int MaxHp => Up(roulettehpmax + Total(it => it.hpmax) + Total(it => it.hppre) * roulettehpmax * 0.01f);

    public int MaxMp => Up(roulettempmax + Total(it => it.manamax) + Total(it => it.manapre) * roulettempmax * 0.01f)
        + (Total(it => it.balance) >= 1 ? roulettehpmax / 4 : 0);

    /// <summary>The levels' rows serve twice: they also describe the turns of every run.</summary>
    public RouletteLevel Turn => tables.getRouleteLevelInfo(FirstRow + rouletteturn);

    public int Level => tables.getRouletteExpInfo(rouletteexpid).lv;
    public bool IsWon => rouletteturn >= rouletteturmax;

    /// <summary>The player has sensed that the next spin will strike.</summary>
    public bool IsWarned { get; private set; }

    // The effects of what is learnt, and of what is worn.
    List<RouletteBuffValueInfo> talentValueInfos => ValuesIn(playerrouleteTalents.Select(talent => tables.getRouleteTalentInfo(talent).bufflist));
    List<RouletteBuffValueInfo> equipValueInfos => ValuesIn(Bag.equiplist.Values.Select(piece => tables.getRouleteEquipInfo(piece).bufflist));

    /// <summary>Whether the points pay for a talent, within reach or not.</summary>
    public bool RouletteCheckTips() => roulettetalentpoint > 0
        && tables.rouletetalentlist.Rows.Any(talent => !playerrouleteTalents.Contains(talent.id) && talent.point <= roulettetalentpoint);

    public int Reward(int wager) => int.CreateSaturating((long)wager * Bag.roulettegold);

    public bool CheckIndex(int index) => selectlist.Contains(index);

    public bool RemoveIndex(int index) => selectlist.Remove(index);

    /// <summary>Arms a field, or disarms it.</summary>
    public RtAlertInfo? Toggle(int index)
    {
        if (RemoveIndex(index))
            return null;
        if (selectlist.Count >= MostArmed)
            return RtAlertInfo.RouletteLimit;
        selectlist.Add(index);
        return null;
    }

    /// <summary>Puts the pointer on any field.</summary>
    public void PlacePointer()
    {
        rouletteidx = -1;
        Roulette();
        UpdateTips();
    }

    public void Refill() => (roulettehp, roulettemp) = (MaxHp, MaxMp);

    public bool IsWithinReach(RouleteTalent talent) => IdsIn(talent.unlock).All(playerrouleteTalents.Contains);

    /// <summary>Tells how it went; nothing for a talent that is learnt already.</summary>
    public RtAlertInfo? Learn(int talentid)
    {
        var talent = tables.getRouleteTalentInfo(talentid);
        if (roulettetalentpoint < talent.point)
            return RtAlertInfo.RouletteTalentPointLimit;
        if (!IsWithinReach(talent))
            return RtAlertInfo.RouletteTalentProLimit;
        if (playerrouleteTalents.Contains(talentid))
            return null;
        roulettetalentpoint -= talent.point;
        AddTalentBuff(talentid);
        return RtAlertInfo.RouletteTalentUnlock;
    }

    public void AddTalentBuff(int talentid)
    {
        playerrouleteTalents.Add(talentid);
        if (tables.getRouleteTalentInfo(talentid).skill is not 0 and var skill)
            skilllist.Add(skill);
        UpdateTalentSkillBuff();
    }

    /// <summary>Lets what is worn now count.</summary>
    public void UpdateEquipSkillBuff()
    {
        equipbuff = tables.buffManager.GetRouletteSkillBufflBuff(equipValueInfos);
        (roulettehp, roulettemp) = (roulettehp, roulettemp);    // cut to the new maxima
    }

    public RtAlertInfo? Cast(int skillid)
    {
        var mana = tables.getRouletteSkillInfo(skillid).mana;
        if (roulettemp < mana)
            return RtAlertInfo.RouletteNoMp;

        roulettemp -= mana;
        switch (skillid)
        {
            case Heal: roulettehp += HealedLife; break;
            case Double: doublereward = 1; break;
            case Shield: shield = 1; break;
            // It never takes a warning back.
            case Foresight when !IsWarned && CheckRandom(Total(it => it.addfeel) + ForesightBonus): UpdateTips(); break;
        }
        return null;
    }

    /// <summary>A chance of 1 to 99 succeeds once more in a hundred than it says.</summary>
    public bool CheckRandom(float value) => value >= 100 || value > 0 && chance.Range(0, 100) <= value;

    void UpdateTalentSkillBuff() => talentbuff = tables.buffManager.GetRouletteSkillBufflBuff(talentValueInfos);

    List<RouletteBuffValueInfo> ValuesIn(IEnumerable<string> bufflists) =>
    [
        .. bufflists.SelectMany(IdsIn).Select(tables.getRouletteBuffInfo)
            .Select(buff => new RouletteBuffValueInfo { bufftype = buff.bufftype1, buffvalue = buff.value1base }),
    ];

    int Total(Func<RouletteSkillBuff, int> of) => of(talentbuff) + of(equipbuff);

    static IEnumerable<int> IdsIn(string list) => list.Split(',').Select(id => int.TryParse(id, out var number) ? number : 0).Where(id => id != 0);

    static int Up(float value) => (int)MathF.Ceiling(value);

    static int Down(float value) => (int)MathF.Floor(value);
}
