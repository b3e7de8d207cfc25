namespace Halvex;

/// <summary>A piece as it is beside what it would become, under the bar of its level.</summary>
public class PieceComparison : Component
{
    const float RunSeconds = 0.9f;

    // Bound by name from the document in assets/scenes.
    public PieceView now, ChangeValuesPlane;
    public Text hint, LevelText, ExpText;
    public Bar ExpSlider;

    Tween running;

    static Strengthening Levels => new Smith(HalvexManager.instance.Holdings).Levels;

    /// <summary><paramref name="advice"/> stands where a preview would.</summary>
    public void Show(EquipInfo piece, string advice)
    {
        running.Kill();
        now.Show(piece);
        (hint.text, hint.sceneObject.active, ChangeValuesPlane.sceneObject.active) = (advice, true, false);
        ShowLevel(Levels.Fed(piece, 0));
    }

    public void Preview(EquipInfo piece)
    {
        running.Kill();
        hint.sceneObject.active = false;
        ChangeValuesPlane.Show(piece);
        ChangeValuesPlane.sceneObject.Pop();
        ShowLevel(piece);
    }

    /// <summary>The bar runs through every level that the piece has gained.</summary>
    public void RunUp(EquipInfo before, EquipInfo after) => running = ExpSlider.sceneObject
        .Animate(RunSeconds, share => ShowLevel(Levels.Fed(before, (int)MathF.Round((after.exp - before.exp) * share))))
        .InRealTime()
        .Then(LevelText.sceneObject.Bump);

    void ShowLevel(EquipInfo piece)
    {
        var (gained, whole) = Levels.ProgressOf(piece);
        LevelText.text = string.Format(ChineseConfig.ForgePriceInfo[14], piece.level, piece.levelMax);
        (ExpText.text, ExpSlider.value) = (string.Format(ChineseConfig.ForgePriceInfo[15], gained, whole), (float)gained / whole);
    }
}
