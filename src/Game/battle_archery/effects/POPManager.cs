namespace Halvex;

/// <summary>The damage that one victim has taken just now. Blows that follow each other closely make one number.</summary>
public struct Tally
{
    public const float Seconds = 1 / 3f;

    public PopPrefabManager? Number;
    public Since Begun;
    public long Sum;
}

/// <summary>What floats over the field: numbers, the names of skills, and finds.</summary>
public class POPManager : Component
{
    const float NumberHeight = 80, SkillHeight = 170, BetweenSkills = 40;

    // Templates, bound by name from the document in assets/scenes.
    public PopPrefabManager POPPrefab, critPrefab, healPrefab, woundPrefab, SkillPrefab, findPrefab;

    readonly Dictionary<PopPrefabManager, Pool<PopPrefabManager>> pools = [];

    public void CreatePOPPrefab(Vector2 position, int damage, bool crit, ref Tally tally) =>
        AddUp(crit ? critPrefab : POPPrefab, position, damage, ref tally);

    /// <summary>Damage to the hero.</summary>
    public void CreateWoundPOPPrefab(Vector2 position, int damage, ref Tally tally) => AddUp(woundPrefab, position, damage, ref tally);

    public void CreateRecoverPOPPrefab(Vector2 position, int value) => Pop(healPrefab, Above(position)).UpdateUI(value);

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

    // A little scatter keeps apart the numbers over one head.
    static Vector2 Above(Vector2 position) => position + new Vector2(Chance.Looks.Range(-20f, 20f), NumberHeight);

    void AddUp(PopPrefabManager template, Vector2 position, int damage, ref Tally tally)
    {
        if (tally.Number == null || tally.Begun.Seconds > Tally.Seconds)
        {
            tally = new() { Number = Pop(template, Above(position)) };
            tally.Begun.Restart();
        }
        tally.Number.UpdateUI(-(tally.Sum += damage));
    }

    PopPrefabManager Pop(PopPrefabManager template, Vector2 position) => PoolOf(template).Take().Begin(position);

    Pool<PopPrefabManager> PoolOf(PopPrefabManager template) => pools.GetValueOrDefault(template) ?? (pools[template] = NewPool(template));

    static Pool<PopPrefabManager> NewPool(PopPrefabManager template) => new(() => Documents.Copy(template));
}
