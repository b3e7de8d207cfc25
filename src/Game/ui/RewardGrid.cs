namespace Halvex;

/// <summary>Rewards that appear one after another, row by row.</summary>
public class RewardGrid : Component
{
    const float RevealPeriod = 0.2f;

    // Bound by name from the document in assets/scenes.
    public Scroll view;
    public Grid Content;

    readonly List<EnchantPrefabInfo> listreward = [];
    List<PlayerItemInfo> shown = [];
    Action<PlayerItemInfo> clicked;
    int animationindex;

    public void Init(Action<PlayerItemInfo> onClick) => clicked = onClick;

    public void Show(List<PlayerItemInfo> rewards, float delay = 0)
    {
        (shown, animationindex, view.offset) = ([.. rewards], 0, Vector2.Zero);
        while (listreward.Count < rewards.Count)
            AddCell();
        foreach (var (index, cell) in listreward.Index())
        {
            // Not yet seen, a cell already takes its place: nothing moves while the others arrive.
            cell.sceneObject.KillTweens();
            (cell.sceneObject.active, cell.sceneObject.alpha) = (index < rewards.Count, 0);
            if (index < rewards.Count)
                cell.UpdateUI(rewards[index].itemid, rewards[index].itemcount, 0, false);
        }

        Content.sceneObject.Arrange();
        view.sceneObject.size = Vector2.Min(Content.sceneObject.size, sceneObject.size);
        Repeat(RevealPeriod, MoveAnimation, delay, realTime: true);
    }

    public void RevealAll()
    {
        while (IsPending(MoveAnimation))
            MoveAnimation();
    }

    void AddCell()
    {
        var (cell, index) = (Documents.Create<EnchantPrefabInfo>("Prefab/Enchant/enchantprefab", Content.sceneObject), listreward.Count);
        cell.Select.OnClick(_ => clicked(shown[index]));
        listreward.Add(cell);
    }

    void MoveAnimation()
    {
        listreward[animationindex++].sceneObject.Pop();
        if (animationindex == shown.Count)
            Cancel(MoveAnimation);
    }
}
