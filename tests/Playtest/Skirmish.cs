namespace Halvex.Tests;

/// <summary>An archery run that is staged by hand. No card choice interrupts it.</summary>
public sealed class Skirmish
{
    readonly Playtest game;

    /// <summary>From the menu to the end of the intro, with an empty field.</summary>
    public Skirmish(Playtest game, int stage = 1)
    {
        this.game = game;
        (HalvexGameSettingInfo.stagecontinue, game.Manager.Role.maxstageid) = (stage > 1, stage);
        game.Click("fight_btn");
        game.RunUntil(() => !Run.finish);
        Run.fightSkillManager.select = true;
        Run.listenemy.HideAll();
    }

    public AutoRotation Run => game.Manager.Menu.arrowManager.autoRotation;

    public List<ArrowEnemyPrefabManager> Enemies => [.. Run.listenemy.All.Where(enemy => enemy.IsLive)];

    /// <summary>An enemy of the stage, so far from the hero.</summary>
    public ArrowEnemyPrefabManager Put(Vector2 offset, ProGroup? group = null, bool boss = false)
    {
        var enemy = Run.listenemy.Take();
        enemy.Init(Run.arrowEnemyInfo, boss, Run.HeroPosition + offset);
        if (group != null)
            enemy.Stats.Init(Run.arrowEnemyInfo, group.Value, boss);
        return enemy;
    }

    /// <summary>Enemies all round, spread like the seeds of a sunflower.</summary>
    public List<ArrowEnemyPrefabManager> Surround(int count, float nearest = 170, float spacing = 70) =>
        [.. Enumerable.Range(0, count).Select(i => Put(Field.Direction(137.5f * i) * MathF.Sqrt(nearest * nearest + spacing * spacing * i)))];

    /// <summary>Levels of a line of research for this run, and full life.</summary>
    public void Train(HalvexStruct.ArrowLevelUpType line, int levels)
    {
        Run.SetFightPlayerArrowLevel((int)line, levels);
        Run.RefreshArrowInfo((int)line);
        Run.TowerHp = Run.TowerHpMax;
    }
}
