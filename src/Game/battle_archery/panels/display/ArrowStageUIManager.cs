namespace Halvex;

/// <summary>The bar above the field: the stage and its enemies, the clock, the kills, and what the run has earned.</summary>
public class ArrowStageUIManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Figure StageLevel, NormalAtk, NormalHp, TimeText, StoneText, EnemyText, GoldText;
    public SceneObject endless;

    /// <summary>The luck stones of the run's kills. They become the leader's experience.</summary>
    public float LuckStoneValue;

    int stage, goldBefore;

    public int GoldEarned => Game.Role.gold - goldBefore;

    static AutoRotation Battle => AutoRotation.instance;

    public void StartRun()
    {
        (LuckStoneValue, stage, goldBefore) = (0, Battle.stage, Game.Role.gold);
        endless.active = HalvexGameSettingInfo.endless != 0;
        TimeText.sceneObject.active = !endless.active;
    }

    public void UpdateStoneUI(float gained) => LuckStoneValue += gained;

    protected override void OnFrame()
    {
        UpdateStageId();
        TimeText.Show((long)MathF.Ceiling(Math.Max(0, Battle._fighttime)));
        UpdateKillEnemy();
        StoneText.Show((long)MathF.Ceiling(LuckStoneValue));
        GoldText.Show(GoldEarned);
    }

    void UpdateKillEnemy() => EnemyText.Show(Battle.KillEnemy);

    void UpdateStageId()
    {
        if (stage != Battle.stage)
        {
            StageLevel.sceneObject.Bump();
            GoldText.sceneObject.Bump();
        }
        StageLevel.Show(stage = Battle.stage);
        NormalAtk.Show(Battle.GetArrowEnemyInfo().atk);
        NormalHp.Show(Battle.GetArrowEnemyInfo().hp);
    }
}
