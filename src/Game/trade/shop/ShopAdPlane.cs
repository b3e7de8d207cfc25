namespace Halvex;

/// <summary>A cover for an advertisement that the shop shows by itself: it counts down, and goes.</summary>
public class ShopAdPlane : ManagerBase
{
    const int Seconds = 15, Dots = 3;
    const string loading = "广告加载中...";

    // Bound by name from the document in assets/scenes.
    public SceneObject close;
    public Text AdPlaneTimeDesc, AdPlaneLoadingDesc;

    int _invoketime, beat;

    protected override void OnCreate() => close.OnClick(_ => Hide());

    protected override void OnShown()
    {
        (_invoketime, beat) = (Seconds, 0);
        Repeat(0.4f, LoadingAnimator, realTime: true);
        Repeat(1, InvokeTime, realTime: true);
    }

    protected override void OnHidden() => CancelAll();

    void InvokeTime()
    {
        if (_invoketime > 0)
            AdPlaneTimeDesc.text = $"倒计时：{_invoketime--}";
        else
            Hide();
    }

    void LoadingAnimator() => AdPlaneLoadingDesc.text = loading[..^(beat++ % (Dots + 1))];
}
