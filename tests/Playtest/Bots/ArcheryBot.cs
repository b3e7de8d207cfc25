namespace Halvex.Tests;

/// <summary>
/// Plays archery runs by a few rules of thumb, with the stick and the real panels. He flees from what is close if he notices it,
/// fetches orbs, spends his luck, and casts by hand what is ready, as far as his mana goes beyond what the cards' own turns need.
/// </summary>
/// <param name="game">At the main menu.</param>
/// <param name="seed">Of his own whims.</param>
/// <param name="alertness">How often he notices danger, 0 to 1; null for one who never moves.</param>
public sealed class ArcheryBot(Playtest game, int seed = 1, float? alertness = 0.7f)
{
    const int FramesBetweenLooks = 18, FramesBetweenPurchases = 60, FramesBetweenCasts = 120;
    const float ManaKept = 0.4f;

    // How much he wants each line of research, by its id.
    static readonly float[] Wishes = [0, 4, 1, 1, 1, 1.5f, 1.5f, 3, 3, 0.7f, 1.5f, 0.7f, 0.4f, 1, 0.6f, 0.5f, 0.4f, 0.8f, 0.8f, 0.5f, 0.2f];
    static readonly string[] Tabs = ["", "arrow_btn", "tower_btn", "luck_btn"];

    readonly Chance whim = new(seed);

    AutoRotation Run => game.Battle;
    HalvexData Tables => game.Manager.gamedata;
    ResearchStore Research => game.Manager.Collections.Research;

    List<ArrowInfo> OwnedLines => [.. Research.Owned(UIPlaneType.Arrow), .. Research.Owned(UIPlaneType.Tower), .. Research.Owned(UIPlaneType.Luck)];

    /// <summary>From the menu to the result, which stays open.</summary>
    public RunReport Play()
    {
        var (gold, exp) = (game.Manager.Role.gold, game.Manager.Role.exp);
        HalvexGameSettingInfo.speed = 1;
        game.StartRun();
        var (lines, start) = (OwnedLines, World.Clock.Time);
        for (var frame = 0; !Run.arrowUIManager.arrowResultUIManager.sceneObject.active; frame++)
        {
            if (World.Clock.IsHeld)
                AnswerPanel();
            else if (frame % FramesBetweenLooks == 0)
                game.Steer(alertness == null ? default : ChooseWay());
            else if (frame % FramesBetweenPurchases == 1)
                SpendLuck(lines);
            else if (frame % FramesBetweenCasts == 31)
                Cast();
            game.Frame();
        }

        game.Steer(default);
        var role = game.Manager.Role;
        return new(Run.stage, (float)(World.Clock.Time - start), Run.KillEnemy, Run.ArrowLevel - 1, Run.bosscount, role.gold - gold, role.exp - exp,
            Run.Arrowatk, Run.TowerHpMax);
    }

    /// <summary>From the menu and back: opens every line, which costs nothing, and buys research until his favourite is too dear.</summary>
    public void SpendGold()
    {
        game.Click("build_btn");
        foreach (var tab in Enumerable.Range(1, 3).Where(tab => Research.Locked((UIPlaneType)tab).Count > 0))
        {
            game.Click(Tabs[tab]);
            while (game.CanClick("unlock_btn"))
                game.Decide("unlock_btn");
        }
        while (true)
        {
            var (line, offer) = OwnedLines.Select(row => (row, offer: Research.Offer(row, game.Manager.Role.gold)))
                .MinBy(it => it.offer.Price / Wishes[it.row.id] ?? float.MaxValue);
            if (!offer.Affordable)
                break;
            Buy(line, game.Manager.Menu.researchManager.UIPlaneType, game.Manager.Menu.researchManager.ArrowLevelPrefabs);
        }
        game.Click("close_btn");
    }

    void AnswerPanel()
    {
        game.Run(0.6f);
        if (Run.arrowLottery.sceneObject.active)
            game.Click(game.CanClick("confirm_btn") ? "confirm_btn" : "lottery_btn");
        else if (Run.fightSkillManager.sceneObject.active)
            ChooseCard(Run.fightSkillManager);
        else
            game.Click("recover_btn");
    }

    // All of them while he may; then a composed one, or else the noblest.
    void ChooseCard(FightSkillManager choice)
    {
        var best = choice.PlayerCardManagers.Where(slot => slot.sceneObject.active)
            .MaxBy(slot => Tables.getArrowSkillCardInfo(slot.SkillId) is var card && card.IsOrdinary ? card.quality : int.MaxValue)!;
        game.Click(choice.Allcount > 0 ? choice.Allbtns : best.sceneObject);
        game.RunUntil(() => !choice.sceneObject.active, seconds: 1);
    }

    void Cast()
    {
        var display = Run.arrowUIManager;
        var spell = display.ArrowSpellPrefabs.Where(cell => cell.ArrowInfoIdx != 0).Select(cell => cell.sceneObject);
        var talent = display.ArrowSkillPrefabs.Where(slot => slot.canuseskill && Run.Mana > ManaKept * Run.ManaMax).Select(slot => slot.sceneObject);
        if (spell.Concat(talent).FirstOrDefault(button => button.visible && Targets.At(button.WorldRect.Centre) == button) is { } ready)
            game.Click(ready);
    }

    // In steps of the field. He shuns its edges, and does not steer very exactly.
    Vector2 ChooseWay()
    {
        var way = whim.Range(0f, 1f) < alertness ? AwayFromDanger() : default;
        if (way == default)
            way = ToNearestOrb();
        var edge = Run.HeroPosition / Field.Corner;
        way -= edge * edge * edge * edge * edge;
        return way.Length() < 0.01f ? default : Field.Direction(Field.Degrees(way) + whim.Range(-35f, 35f) + whim.Range(-35f, 35f));
    }

    Vector2 AwayFromDanger()
    {
        var away = Vector2.Zero;
        foreach (var enemy in Run.listenemy)
        {
            if (enemy.IsTarget && enemy.HeroDistance < 4)
                away += (Run.HeroPosition - enemy.Place) / Field.baseunit / MathF.Pow(Math.Max(0.5f, enemy.HeroDistance), 3);
        }
        return Math.Abs(away.X) + Math.Abs(away.Y) < 0.25f ? default : away;
    }

    Vector2 ToNearestOrb()
    {
        Vector2? nearest = null;
        foreach (var orb in Run.enemyExpManager.listexp)
        {
            var way = (orb.Place - Run.HeroPosition) / Field.baseunit;
            if (nearest == null || way.Length() < nearest.Value.Length())
                nearest = way;
        }
        return nearest ?? default;
    }

    void SpendLuck(List<ArrowInfo> lines)
    {
        var shop = new RunShop(Tables, Research, Run.Values);
        var line = lines.MinBy(row => shop.Offer(row, Run.LuckValue).Price / Wishes[row.id] ?? float.MaxValue);
        if (shop.Offer(line, Run.LuckValue).Affordable)
            Buy(line, Run.arrowUIManager.upgrades.UIPlaneType, Run.arrowUIManager.upgrades.ArrowLevelPrefabs);
    }

    // A level-up may get in between his two clicks.
    void Buy(ArrowInfo line, UIPlaneType openTab, ArrowLevelUpPrefabManager[] cells)
    {
        if ((int)openTab != line.group)
            game.Click(Tabs[line.group]);
        if (!World.Clock.IsHeld)
            game.Click(cells.First(cell => cell.sceneObject.visible && cell.ArrowInfoIdx == line.id).Button.sceneObject);
    }
}

/// <summary>How a run went. Its seconds are those of the battle, without the pauses.</summary>
public readonly record struct RunReport(int Stage, float Seconds, int Kills, int Choices, int Bosses, int Gold, int Experience, float Attack, float Life);
