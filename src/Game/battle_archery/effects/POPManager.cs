namespace Halvex;

/// <summary>What floats over the field: numbers, the names of skills, and finds.</summary>
public class POPManager : Component
{
    const float NumberHeight = 80, SkillHeight = 170, BetweenSkills = 40;

    // Templates, bound by name from the document in assets/scenes.
    public PopPrefabManager POPPrefab, critPrefab, healPrefab, woundPrefab, SkillPrefab, findPrefab;

    readonly Dictionary<PopPrefabManager, Pool<PopPrefabManager>> pools = [];

    /// <summary>Below 0 it is damage, otherwise healing.</summary>
    public void CreatePOPPrefab(Vector2 position, int value, bool crit)
    {
        // Numbers over one head come thick and fast; a little scatter keeps them apart.
        var scatter = new Vector2(Chance.Looks.Range(-20f, 20f), Chance.Looks.Range(-12f, 12f));
        Pop(value >= 0 ? healPrefab : crit ? critPrefab : POPPrefab, position + scatter + new Vector2(0, NumberHeight)).UpdateUI(value);
    }

    public void ShowWound(Vector2 position, int damage) =>
        Pop(woundPrefab, position + new Vector2(Chance.Looks.Range(-24f, 24f), NumberHeight)).UpdateUI(-damage);

    /// <summary>Each goes below those that are still shown.</summary>
    public void CreateSkillPrefab(Vector2 position, string text)
    {
        var height = SkillHeight;
        foreach (var _ in PoolOf(SkillPrefab))
            height -= BetweenSkills;
        Pop(SkillPrefab, position + new Vector2(0, height)).UpdateSkillUI(text);
    }

    public void ShowFind(Vector2 position, int itemid) => Pop(findPrefab, position).cell!.UpdateUI(itemid, 1, 0, false);

    public void HideAll()
    {
        foreach (var pool in pools.Values)
            pool.HideAll();
    }

    PopPrefabManager Pop(PopPrefabManager template, Vector2 position) => PoolOf(template).Take().Begin(position);

    Pool<PopPrefabManager> PoolOf(PopPrefabManager template) => pools.GetValueOrDefault(template) ?? (pools[template] = NewPool(template));

    static Pool<PopPrefabManager> NewPool(PopPrefabManager template) => new(() => Documents.Copy(template));
}
