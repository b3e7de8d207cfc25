namespace Halvex;

/// <summary>Rewards that appear one after another, row by row. What comes several times is one reward with the sum.</summary>
public class RewardGrid : Component
{
    // More than any honest reward has kinds. The rest is granted all the same.
    const int MostShown = 200;

    // Bound by name from the document in assets/scenes.
    public Scroll view;
    public Grid Content;

    /// <summary>The point, from the middle of the list, from which the cells fly in. Without one they pop up in their places.</summary>
    public Vector2 Rewardpostion;

    /// <summary>The seconds from one cell to the next. Each takes twice as long to arrive.</summary>
    public float period = 0.2f;

    /// <summary>Each cell has its name below it.</summary>
    public bool named;

    readonly List<EnchantPrefabInfo> listreward = [];
    List<PlayerItemInfo> shown = [];
    Action<PlayerItemInfo> clicked;
    int animationindex;

    public bool IsRevealing => IsPending(MoveAnimation);

    public void Init(Action<PlayerItemInfo> onClick) => clicked = onClick;

    public void Show(List<PlayerItemInfo> rewards, float delay = 0)
    {
        rewards = [.. HalvexManager.instance.gamedata.PlayerItemListChange(rewards).Take(MostShown)];
        (shown, animationindex) = (rewards, 0);
        view.offset = Vector2.Zero;
        while (listreward.Count < rewards.Count)
            AddCell();
        foreach (var (index, cell) in listreward.Index())
        {
            // Not yet seen, a cell already takes its place: nothing moves while the others arrive.
            cell.sceneObject.KillTweens();
            if (index < rewards.Count)
                cell.UpdateUI(rewards[index].itemid, rewards[index].itemcount);
            (cell.sceneObject.parent!.active, cell.sceneObject.active, cell.sceneObject.position) = (index < rewards.Count, false, Vector2.Zero);
        }

        if (named)
            listreward.ForEach(cell => cell.ShowName());
        Content.sceneObject.Arrange();
        view.sceneObject.size = Vector2.Min(Content.sceneObject.size, sceneObject.size);
        view.sceneObject.clips = view.CanDrag;
        Cancel(MoveAnimation);
        if (rewards.Count > 0)
            Repeat(period, MoveAnimation, delay, realTime: true);
    }

    /// <summary>For the impatient: the rest stands in its places at once, as a flight of all together would be a heap.</summary>
    public void RevealAll()
    {
        while (IsRevealing)
            Reveal();
    }

    void AddCell()
    {
        var place = new SceneObject("place", Content.sceneObject) { size = Content.cell };
        var (cell, index) = (Documents.Create<EnchantPrefabInfo>("Prefab/Enchant/enchantprefab", place), listreward.Count);
        cell.Select.OnClick(_ => clicked(shown[index]));
        listreward.Add(cell);
    }

    void MoveAnimation()
    {
        var cell = Reveal();
        if (Rewardpostion == default)
            return;
        cell.worldPosition = Vector2.Transform(Rewardpostion, sceneObject.ToWorld);
        cell.MoveTo(Vector2.Zero, 2 * period).InRealTime();
    }

    SceneObject Reveal()
    {
        var cell = listreward[animationindex++].sceneObject;
        cell.Pop();
        if (animationindex == shown.Count)
            Cancel(MoveAnimation);
        return cell;
    }
}
