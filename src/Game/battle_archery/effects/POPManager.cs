namespace Halvex;

/// <summary>The damage that one victim has taken just now. Blows that follow each other closely make one number.</summary>
[KnowsPanels]
public record struct Tally(PopPrefabManager? Number, Since Begun, long Sum)
{
    public const float Seconds = 1 / 3f;
}

/// <summary>What floats over the field: numbers, the names of skills, and finds. No number hides another, or the hero.</summary>
public class POPManager : FieldPiece
{
    const float NumberHeight = 80, SkillHeight = 210, BetweenSkills = 40;

    static readonly Vector2 RoomOfNumber = new(100, 46), RoomOfHero = new(90, 70);

    // Templates, bound by name from the document in assets/scenes.
    public PopPrefabManager POPPrefab, critPrefab, healPrefab, woundPrefab, SkillPrefab, findPrefab;

    readonly Dictionary<PopPrefabManager, Pool<PopPrefabManager>> pools = [];

    public void CreatePOPPrefab(Vector2 position, int damage, bool crit, ref Tally tally) =>
        AddUp(crit ? critPrefab : POPPrefab, position, damage, ref tally);

    public void CreateWoundPOPPrefab(int damage, ref Tally tally) => AddUp(woundPrefab, Run.HeroPosition, damage, ref tally);

    public void CreateRecoverPOPPrefab(Vector2 position, int value) => Number(healPrefab, position).UpdateUI(value);

    /// <summary>Each goes below those that are still shown.</summary>
    public void CreateSkillPrefab(Vector2 position, string text)
    {
        var height = SkillHeight - BetweenSkills * getSkillCount();
        Pop(SkillPrefab, position + new Vector2(0, height)).UpdateSkillUI(text);
    }

    public void ShowFind(Vector2 position, int itemid)
    {
        Pop(findPrefab, position).cell!.UpdateUI(itemid, 1);
        World.Audio.Play("card-pick", gap: 0.5f);
    }

    public void HideAll()
    {
        foreach (var pool in pools.Values)
            pool.HideAll();
    }

    int getSkillCount() => PoolOf(SkillPrefab).All.Count(static text => text.sceneObject.active);

    void AddUp(PopPrefabManager template, Vector2 position, int damage, ref Tally tally)
    {
        if (tally.Number == null || tally.Begun.Seconds > Tally.Seconds)
            tally = new(Number(template, position), Since.Now, 0);
        tally.Number!.UpdateUI(-(tally.Sum += damage));
    }

    PopPrefabManager Number(PopPrefabManager template, Vector2 victim)
    {
        var place = victim + new Vector2(Chance.Looks.Range(-16f, 16f), NumberHeight);
        if (AreClose(place, Run.HeroPosition, RoomOfHero))
            place.X = Run.HeroPosition.X + float.CopySign(RoomOfHero.X, place.X - Run.HeroPosition.X);

        var number = Pop(template, place);
        foreach (var pool in pools.Values)
        {
            foreach (var other in pool)
            {
                if (other != number && other.rank > 0 && !other.IsMuted && !number.IsMuted && AreClose(place, other.Start, RoomOfNumber))
                    (other.Outranks(number) ? number : other).IsMuted = true;
            }
        }
        return number;
    }

    static bool AreClose(Vector2 a, Vector2 b, Vector2 room) => Vector2.LessThanAll(Vector2.Abs(a - b), room);

    PopPrefabManager Pop(PopPrefabManager template, Vector2 position) => PoolOf(template).Take().Begin(position);

    Pool<PopPrefabManager> PoolOf(PopPrefabManager template) => pools.GetValueOrDefault(template) ?? (pools[template] = NewPool(template));

    static Pool<PopPrefabManager> NewPool(PopPrefabManager template) => new(() => Documents.Copy(template));
}
