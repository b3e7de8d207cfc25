namespace Halvex.Tests;

/// <summary>An archery run that is staged by hand. No card choice interrupts it.</summary>
public sealed class Skirmish
{
    readonly Playtest game;

    /// <summary>From the menu to the end of the intro, with an empty field.</summary>
    public Skirmish(Playtest game, int stage = 1)
    {
        this.game = game;
        game.StartRun(stage);
        Run.fightSkillManager.select = true;
        Run.listenemy.HideAll();
    }

    public AutoRotation Run => game.Battle;

    /// <summary>An enemy of the stage, at this distance from the hero.</summary>
    public ArrowEnemyPrefabManager Put(Vector2 offset, ProGroup? group = null, bool boss = false)
    {
        var enemy = Run.listenemy.Take();
        enemy.Init(Run.GetArrowEnemyInfo(), boss, Run.HeroPosition + offset);
        if (group != null)
            enemy.Stats.Init(Run.GetArrowEnemyInfo(), group.Value, boss);
        return enemy;
    }

    /// <summary>One who stands still for good, with so much life and no defence.</summary>
    public ArrowEnemyPrefabManager Dummy(float x, float y, int life = 1_000_000, ProGroup group = ProGroup.Gongji)
    {
        var enemy = Put(new(x, y));
        enemy.Stats.Init(new() { hp = life + 1 }, group, boss: false);
        enemy.DamageUpdateDamageUI(0, arrowcrit: false, pausetime: 1e6f);
        return enemy;
    }

    /// <summary>Enemies all round, spread like the seeds of a sunflower.</summary>
    public List<ArrowEnemyPrefabManager> Surround(int count, float nearest = 170, float spacing = 70) =>
        [.. Enumerable.Range(0, count).Select(i => Put(Field.Direction(137.5f * i) * MathF.Sqrt(nearest * nearest + spacing * spacing * i)))];

    /// <summary>Levels of a line of research for this run, and full life.</summary>
    public void Train(ArrowLevelUpType line, int levels)
    {
        Run.SetFightPlayerArrowLevel((int)line, levels);
        Run.RefreshArrowInfo((int)line);
        Run.TowerHp = Run.TowerHpMax;
    }

    /// <summary>He has no sword of his own and strikes no critical blow, so that only what is staged does damage.</summary>
    public void Disarm()
    {
        Run.queue.Arrowreload = float.MaxValue;
        Train(ArrowLevelUpType.ArrowCrit, -1000);
    }

    /// <summary>Lets time pass without new enemies.</summary>
    public void RunAlone(float seconds)
    {
        var staged = Run.listenemy.All.Where(enemy => enemy.sceneObject.active).ToHashSet();
        for (var frame = 0; frame < seconds * Clock.FramesPerSecond; frame++)
        {
            game.Frame();
            staged.RemoveWhere(enemy => !enemy.sceneObject.active);
            foreach (var enemy in Run.listenemy)
                enemy.sceneObject.active = staged.Contains(enemy);
        }
    }

    /// <summary>Waits for the last of a boss's wave.</summary>
    public ArrowEnemyPrefabManager AwaitBoss()
    {
        game.RunUntil(() => Run.bosscreate);
        return Run.listenemy.All.First(enemy => enemy.IsLive && enemy.Stats.IsBoss);
    }
}
