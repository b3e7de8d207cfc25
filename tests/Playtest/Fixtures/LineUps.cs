using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex.Tests;

/// <summary>The campaign's line-ups, fought by their rules alone against teams of their own level, whose collections make up for what the difficulty adds.</summary>
public static class LineUps
{
    public const int Stages = 76, Difficulties = 5;

    const int StagesAChapter = 19;

    // What gear adds to every stat, in percent. On the easiest difficulty it grows through the chapter.
    static readonly int[] Gear = [35, 25, 25, 25, 25];

    static HalvexData Tables => ShippedTables.Data;

    /// <summary>Heroes of the chapter's faction by lot, of the level, quality, stars and rank of the line-up's best.</summary>
    public static List<Hero> TeamFor(int stage, int difficulty, int seed)
    {
        var enemies = Tables.getMapEnemyInfo(stage, difficulty)!;
        var (quality, rank) = (Math.Max(2, enemies.Max(enemy => enemy.quality)), enemies.Max(enemy => Tables.getProfessionInfo(enemy.proid).level));
        var chapter = (stage - 1) / StagesAChapter + 1;
        List<PlayerBaseInfo> faction = [.. Tables.playerbaselist.Rows.Where(hero => hero.open == 1 && hero.group == chapter)];
        new Chance(seed * 1000 + stage).Shuffle(faction);
        return
        [
            .. faction.OrderBy(hero => hero.quality > quality).Take(Tables.getMapBaseinfo(stage).playercount).Select(hero => new Hero
            {
                uuid = hero.id,
                InfoId = hero.id,
                ProfessionID = new[] { hero.professionid1, hero.professionid2, hero.professionid3, hero.professionid4 }[rank - 1],
                level = enemies.Max(enemy => enemy.lv),
                star = enemies.Max(enemy => enemy.star),
                quality = quality,
            }),
        ];
    }

    public static Battle SetUp(int stage, int difficulty, int seed)
    {
        var percent = difficulty > 0 ? Gear[difficulty] : Gear[0] * ((stage - 1) % StagesAChapter) / (StagesAChapter - 1);
        EquipInfo[] worn = [.. Enumerable.Range(7, 5).Select(stat => new EquipInfo { enchanttype1 = stat, enchantvalue1 = percent })];
        var bonus = Tables.getMapEnemyAddInfo(difficulty + 1);
        PlayerPictureScrollAddInfo album = new() { hp = bonus.addhp, atk = bonus.addatk, intell = bonus.addint, def = bonus.adddef, res = bonus.addres };
        Chance.Seed(seed);
        return new StageFight(stage, difficulty, TeamFor(stage, difficulty, seed))
            .SetUp(Tables, new TestLeader { PlaysAutomatically = true, BacksRosterOnly = true, Backing = new() { Worn = worn, Album = album } });
    }

    /// <summary>Steps to the end, to the first wait for the player, or until that turn is over.</summary>
    public static Battle Fought(this Battle battle, int lastTurn = 60)
    {
        while (battle.Loop.CanStep && battle.Loop.turn <= lastTurn)
        {
            battle.Loop.TakeStep();
            battle.Reports.Clear();
        }
        return battle;
    }
}
