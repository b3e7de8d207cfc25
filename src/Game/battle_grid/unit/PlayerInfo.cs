using GameType = Halvex.HalvexManager.GameType;

namespace Halvex;

/// <summary>
/// One fighting unit. A stat is stored bare and read with the unit's buffs on top,
/// so <c>PlayerATK += 5</c> also makes the buffs of the moment part of the stored value.
/// </summary>
public partial class PlayerInfo(Battle battle)
{
    public const int TopSoulPoints = 3;

    const int Fangyu = 4, DengAi = 87;

    public int UUID;           // in the roster; 0 = not from there
    public int PlayerId;       // the hero
    public string PlayerName = "";
    public int PlayerTalentId, PlayerIconId, PlayerSkinId, PlayerSelectIconId;
    public int PlayerFemela, PlayerWuziType;
    public int PlayerStar, PlayerQuality, PlayerLevel, PlayerReborn;
    public PlayerType PlayerMoveType;
    public PlayerGroup PlayerGroupType;
    public int PlayerCityIdx;  // its place in the team, in the fights that have places

    public int PlayerProfession, PlayerProType, PlayerNextEXP;
    public string PlayerProfessionName = "";
    public string skills = "";  // ids, by ";"
    public int PlayerAtkSkillId, PlayerSoulSkillId, PlayerAngrySkillId;
    public int PlayerMoveMode, PlayerAutoATKType;
    public List<int> PlayerAutoSkillList = [];
    public int PlayerTeamLinkOn, PlayerTeamLinkBuffId, PlayerTeamLinkOnHeroId;

    public int PlayerHPMax, PlayerMP, PlayerMPMax;
    public int PlayerResShield;  // takes one hit whole
    public int PlayerHit, PlayerMiss, PlayerIgnoreDef, PlayerCureAdd;
    public int PlayerCityDamage, PlayerCityDamageRemit;
    public int PlayerLostHP;     // its last change of life, for the number over it
    public bool PlayerLostHPTecType, PlayerMissHPType;  // that was critical, or a miss
    public int PlayerCureValue, PlayerDefValue;  // healing done, damage taken

    public AngryInfo angryInfo;
    public MapEnemyAddInfo enemyAddInfo;
    public EquipBuffAddInfo equipbuffAddInfo = new();
    public FightBuffAddInfo fightbuffAddInfo = new();

    int _playeratk, _playerdef, _playerangry, _playerexp, _playeratkvalue, _playerlasthpp;

    /// <summary>A unit of the player's that stands alone, as in the archery battle.</summary>
    public PlayerInfo(Holdings holdings) : this(new Battle(holdings.gamedata, new Leader(holdings))) { }

    public bool IsEnemy => PlayerMoveType == PlayerType.Enemy;

    HalvexData Tables => battle.Tables;
    FightBuffAddInfo Buffs => fightbuffAddInfo;
    EquipBuffAddInfo Gear => equipbuffAddInfo;
    bool IsAbyssBoss => IsEnemy && PlayerCityIdx == 0 && battle.Type == GameType.AbyssFight;

    public int PlayerATK { get => _playeratk + Percent.Of(_playeratk, Buffs.AtkAddP + Buffs.LuanJinTuo); set => _playeratk = value; }
    public int PlayerSkillAtk { get => field + Percent.Of(field, Buffs.IntAddP); set; }
    public int PlayerDEF { get => _playerdef + Percent.Of(_playerdef, Buffs.DefAddP); set => _playerdef = value; }
    public int PlayerSkillDef { get => field + Percent.Of(field, Buffs.ResAddP); set; }

    public int PlayerDamageAdd
    {
        get => field + Buffs.DamageAdd + Buffs.Lianshui + (Buffs.AngerDamageAdd > 0 ? Percent.Of(PlayerAngry, Buffs.AngerDamageAdd) : 0);
        set;
    }

    public int PlayerDamageRemit { get => field + Buffs.DamageRemit; set; }
    public int PlayerAngryDamage { get => field + Buffs.AngerSkillDamage; set; }

    public int PlayerAngryDamageRemit
    {
        get => field + Buffs.AngerSkillDamageRemit + Buffs.AngerSkillDamageRemitDefDouble * (PlayerProType == Fangyu ? 2 : 1);
        set;
    }

    /// <summary>The chance of a critical hit: written in tenths, read in percent.</summary>
    public int PlayerTechnique { get => Percent.Up(field / 10f) + Buffs.TechniqueAddP + Gear.TechniqueAddP; set; }

    public int PlayerDEFTechnique { get => field + (Buffs.LinkZhengAiDefTec >= 1 && CheckHeroLive(DengAi) ? Buffs.LinkZhengAiDefTec : 0); set; }
    public int PlayerTechniqueDamage { get => field + Buffs.TechniqueDamageAdd + Gear.TechniqueDamageAdd; set; }
    public int PlayerTechniqueDamageRemit { get => field + Buffs.TechniqueDamageRemit + Gear.TechniqueDamageRemit; set; }

    /// <summary>Tiles moved in a turn.</summary>
    public int PlayerAction { get => field + Buffs.MoveAdd + Gear.MoveAdd; set; }

    /// <summary>The reach of the normal attack, in tiles.</summary>
    public int PlayerAtkAction { get => field + Buffs.AtkDistanceAdd + Gear.AtkDistanceAdd; set; }

    /// <summary>The boss of the abyss never loses any.</summary>
    public int PlayerHP { get; set => field = IsAbyssBoss ? Math.Max(field, value) : value; }

    /// <summary>Read: the percent of life lost since the mark. Written: the mark.</summary>
    public int PlayerLostHPP { get => _playerlasthpp - GetHpPercent(); set => _playerlasthpp = value; }

    public int PlayerShield { get; set => field = value > field ? value - Percent.Of(Buffs.ShieldAddRemit, value - field) : value; }

    public int PlayerSoulSkillPoint { get => PlayerSoulSkillId == 0 ? 0 : field; set => field = Math.Min(TopSoulPoints, value); }

    public int PlayerAngryMax { get => field + Buffs.AngryValueMax; set; }

    public int PlayerAngry { get => CappedAnger(); set => ApplyToAnger(value - _playerangry); }

    /// <summary>Damage dealt in this battle.</summary>
    public int PlayerATKValue { get => _playeratkvalue; set => CountDamage(value - _playeratkvalue); }

    public int PlayerAngryATKValue { get; set => field = Math.Max(0, value); }

    public int PlayerEXP { get => _playerexp; set => GainExperience(value - _playerexp); }

    /// <summary>Only on the player's side, and by the fight's own factor. The leader gains as much.</summary>
    public void GainExperience(int points)
    {
        if (points < 1 || PlayerMoveType != PlayerType.Player)
            return;
        var gain = Percent.Up(enemyAddInfo.expadd * (points * (battle.Leader.HasDoubleExperience ? 2 : 1)));
        _playerexp += gain;
        battle.Leader.AddExp(gain);
    }

    /// <summary>It has dealt damage, which can cost it anger.</summary>
    public void CountDamage(int dealt)
    {
        if (Buffs.NoAngrySkill > 0)
            ChangeAnger(-Buffs.NoAngrySkill);
        _playeratkvalue += dealt;
    }

    /// <summary>A chance from 1 to 99 wins one time in a hundred more than it says.</summary>
    public static bool CheckRandom(int chance) => chance >= 100 || (chance >= 1 && chance >= Chance.Rules.Range(0, 100));

    public int GetValueHpPercent(int value) => Percent.Up((float)value / PlayerHPMax * 100);
    public int GetHpPercent() => GetValueHpPercent(PlayerHP);
    public int GetLostHpPercent() => 100 - GetHpPercent();
    public bool CheckHpPercent(int value) => GetHpPercent() >= value;

    /// <summary>Whether it is down to a fifth of its life.</summary>
    public bool CheckHp() => PlayerHPMax * 0.8f <= PlayerHPMax - PlayerHP;
}
