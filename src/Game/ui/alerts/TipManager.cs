namespace Halvex;

/// <summary>A few lines that roll open over the screen, stay for a moment and roll shut. They take no tap and keep no one waiting.</summary>
public class TipManager : Component
{
    const float RollSeconds = 0.4f;
    const int MostLines = 4;
    const string exit = "{0}逃走了!", skill = "{0}暂无技能可使用!", unlock = "关卡{0}未解锁!";

    static readonly string[] tips = ["保护我的敌人", "痛击我的队友", "周围无可攻击对象"];
    static readonly string[] money = ["获得银币{0}", "获得金币{0}"];

    // Bound by name from the document in assets/scenes.
    public SceneObject TipMask, plate;
    public Text tip;

    /// <summary>How long it stands after its last line.</summary>
    public float staySeconds = 1;

    readonly List<string> lines = [];
    Tween rolling;
    float hight;    // the share of the plate that shows

    /// <summary>Adds a line. In a flurry of tips the oldest give way.</summary>
    public void Set(string name)
    {
        lines.Remove(name);
        lines.Add(name);
        if (lines.Count > MostLines)
            lines.RemoveAt(0);
        tip.text = string.Join('\n', lines);
    }

    public void SetType(int type) => Set(tips[type]);

    public void SetExit(string name) => Set(string.Format(exit, name));

    public void SetSkill(string name) => Set(string.Format(skill, name));

    public void SetLocked(string name) => Set(string.Format(unlock, name));

    /// <summary>Takes the place of all that was said.</summary>
    public void SetAddMoney(int silver, int gold)
    {
        Clear();
        if (silver != 0)
            Set(string.Format(money[0], silver));
        if (gold != 0)
            Set(string.Format(money[1], gold));
    }

    /// <summary>Goes on from where it is, if it was open or closing.</summary>
    public void OpenTip()
    {
        Cancel(CloseTip);
        sceneObject.active = true;
        SelectShow().Then(() => After(staySeconds, CloseTip, realTime: true));
    }

    public void CloseTip() => SelectHide().Then(Hide);

    /// <summary>Gone at once, and its lines with it.</summary>
    public void Hide()
    {
        Cancel(CloseTip);
        rolling.Kill();
        sceneObject.active = false;
        hight = 0;
        Clear();
    }

    protected override void Arrange() => TipMask.size = plate.size * new Vector2(1, Ease.Out.At(hight));

    Tween SelectShow() => RollTo(1);

    Tween SelectHide() => RollTo(0);

    Tween RollTo(float end)
    {
        var start = hight;
        rolling.Kill();
        return rolling = sceneObject.Animate(RollSeconds * Math.Abs(end - start), share => hight = float.Lerp(start, end, share))
            .Eased(Ease.Linear).InRealTime();
    }

    void Clear()
    {
        lines.Clear();
        tip.text = "";
    }
}
