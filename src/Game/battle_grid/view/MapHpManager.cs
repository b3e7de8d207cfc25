namespace Halvex;

/// <summary>The numbers that jump up from the units. They stay with their tile, and keep their size at any zoom.</summary>
public class MapHpManager : ManageBase
{
    const float Headroom = 70, Line = 34, ApartSeconds = 0.45f;

    // Bound by name from the document in assets/scenes.
    public PopPrefabManager PlayerHpText, PlayerTecHpText, healText, missText, criticalMissText, skillname;

    readonly Dictionary<PopPrefabManager, Pool<PopPrefabManager>> pools = [];
    readonly Dictionary<PopPrefabManager, (Vector2 Place, Since Shown)> pops = [];

    /// <summary>The field whose places are meant.</summary>
    public SceneObject Content { private get; set; }

    public void UpdateUI(Vector2 place, int losthp, bool tectype, bool misstype)
    {
        if (misstype)
            Pop(tectype ? criticalMissText : missText, place).UpdateSkillUI("Miss");
        else
            Pop(tectype ? PlayerTecHpText : losthp > 0 ? healText : PlayerHpText, place).UpdateUI(losthp);
    }

    /// <summary>On a plate under the caster's feet, out of the numbers' way.</summary>
    public void ShowSkillName(Vector2 place, string name) =>
        Pop(skillname, place - new Vector2(0, Headroom + GridField.Tile / 2)).UpdateSkillUI(name);

    public void HideUI()
    {
        foreach (var pool in pools.Values)
            pool.HideAll();
    }

    protected override void Arrange()
    {
        foreach (var (pop, (place, _)) in pops)
        {
            if (!pop.sceneObject.active)
                continue;
            var holder = pop.sceneObject.parent!;
            holder.worldPosition = Vector2.Transform(place + new Vector2(0, Headroom), Content.ToWorld);

            // Over an outer column a long number moves in, so that it can be read.
            var spare = (sceneObject.size.X - pop.sceneObject.size.X) / 2;
            if (Math.Abs(holder.position.X) < sceneObject.size.X / 2)
                holder.position.X = Math.Clamp(holder.position.X, -spare, spare);
        }
    }

    // What comes in a rush over one unit is stacked.
    PopPrefabManager Pop(PopPrefabManager template, Vector2 place)
    {
        var below = pops.Count(other => other.Key.sceneObject.active && other.Value.Place == place && other.Value.Shown.Seconds < ApartSeconds);
        if (!pools.TryGetValue(template, out var pool))
            pools[template] = pool = new(() => Make(template));
        var pop = pool.Take().Begin(new(0, below * Line));
        pops[pop] = (place, Since.Now);
        return pop;
    }

    PopPrefabManager Make(PopPrefabManager template)
    {
        var pop = Documents.Copy(template);
        pop.sceneObject.SetParent(new("place", sceneObject));
        return pop;
    }
}
