namespace Halvex;

// What the run brings in: experience and levels, luck, gold and shards.
public partial class AutoRotation
{
    const int ShardChance = 5;
    const float ExpShareOfDeath = 0.05f;

    /// <summary>Luck buys levels within a run, and luck stones are paid out as gold. Both are kept from run to run.</summary>
    public float LuckValue = 1, LuckStoneValue = 1;

    /// <summary>Free refreshes of the card choice.</summary>
    public int FightSkillFreshCount;

    public RunTally Tally => new() { stage = stage, finishstage = finishstage, bosscount = bosscount, luckstones = arrowStageUIManager.LuckStoneValue };

    public int ArrowLevel { get; private set; }
    public int ArrowExp { get; private set; }

    /// <summary>The experience that the next level takes; 0 at the last.</summary>
    public int RougeExp { get; private set; }

    bool LevelIsDue => RougeExp != 0 && ArrowExp >= RougeExp && !fightSkillManager.select && !BossIsFalling;

    /// <summary>An orb is picked up.</summary>
    public void AddExp() => Learn(share: 1);

    void DeathAddExp() => Learn(ExpShareOfDeath);

    // Takes up a level that had to wait for a choice to close.
    void RefreshExp()
    {
        if (LevelIsDue)
            LevelUp();
    }

    void StartGains()
    {
        (ArrowExp, FightSkillFreshCount) = (0, Game.Role.viplevel > 0 ? 1 : 0);
        EnterLevel(1);
    }

    void Learn(float share)
    {
        ArrowExp += Percent.Up(Values.ArrowExpBase * Values.ArrowExpBaseAdd * share);
        if (!LevelIsDue)
            return;
        fightSkillManager.GainRefresh();
        LevelUp();
    }

    void LevelUp()
    {
        ArrowExp -= RougeExp;
        EnterLevel(ArrowLevel + 1);
        drama.LevelUp();
        fightSkillManager.select = true;
        fightSkillManager.Refresh();
    }

    void EnterLevel(int level) => (ArrowLevel, RougeExp) = (level, Game.Menu.RowOfLevel(level).rougeexp);

    void AddLuckValue(float enemyluck) => LuckValue += Values.LuckBase * enemyluck * (1 + skillbuff.AddLuck / 100f);

    void AddLuckStoneValue(float enemyluckstone)
    {
        var stones = Values.LuckStoneBase * enemyluckstone * (1 + skillbuff.AddLuckStone / 100f);
        LuckStoneValue += stones;
        arrowStageUIManager.UpdateStoneUI(stones);
    }

    // The gold is rounded up, and the next stage owes the difference.
    void PayForStage()
    {
        LuckValue += Values.LuckPerPass;
        LuckStoneValue += Values.LuckStonePerPass;
        var gold = Percent.Up(LuckStoneValue);
        LuckStoneValue -= gold;
        Game.Role.AddGold(gold);
        Tally.Save();
    }

    void DropShard(int shard, int quality, Vector2 place)
    {
        var chance = Values.ArrowBrokenItem + skillbuff.AddBroken + ShardChance;
        if (!CheckRandom(quality > 4 ? chance / 2 : chance) || Game.gamedata.getBrokenInfo(shard).id == 0)
            return;
        Game.Items.AddItem(shard, 1);
        pOPManager.ShowFind(place, shard);
    }
}
