namespace Halvex;

/// <summary>One of the three brothers on the title's ledge.</summary>
public class LogoAnimationPrefabManager : Component
{
    Tween tweener;

    /// <summary>Walks to that place, or for 0 stays. Whoever stands at place 1 faces the others.</summary>
    public void UpdatePostion(int idx)
    {
        if (idx == 0)
            return;
        tweener.Kill();
        tweener = sceneObject.MoveTo(sceneObject.FindAbove<LogoAnimationManager>()!.PlaceOf(idx), 1).Eased(Ease.Linear)
            .Then(() => sceneObject.scale.X = idx == 1 ? -1 : 1);
    }
}
