/*
 * Plays an effect's frames on pooled copies of SkillPrefab: CreateSkill takes a copy and sounds
 * the effect, ShowUI places and starts it, and the hide callback switches it off.
 */
namespace Halvex;

/// <summary>Plays short animations on the field.</summary>
public class ArrowSkillAnimationManager : FieldPiece
{
    public SkillAnimationPrefabManager SkillPrefab;

    readonly Pool<SkillAnimationPrefabManager> listskilltprefab;

    /// <summary>
    /// The lambda reads SkillPrefab only when the pool calls it, so the field can be bound after
    /// construction.
    /// </summary>
    public ArrowSkillAnimationManager() => listskilltprefab = new(() => Documents.Copy(SkillPrefab!));

    public void CreateSkill(Vector2 position, Effect effect, float width)
    {
        listskilltprefab.Take().ShowUI(effect, position, width);
        Hear(effect.Sound, position, gap: 0.15f);
    }

    protected override void OnHidden() => listskilltprefab.HideAll();
}

/// <summary>One of those animations: it plays once and hides.</summary>
public class SkillAnimationPrefabManager : FieldPiece
{
    readonly Action hide;

    public SkillAnimationPrefabManager() => hide = () => sceneObject.active = false;

    Flipbook Skill => sceneObject.Get<Flipbook>();

    public void ShowUI(Effect effect, Vector2 position, float width)
    {
        // Needs at least one frame, as the first sets the scale: 200 wide and shown at 110, it
        // gives 0.55.
        var frames = Game.gameresource.Skill.Frames(effect.effectname);
        (sceneObject.active, sceneObject.position, sceneObject.scale) = (true, position, new(width / frames[0].size.X));
        UpdateEffectUI(frames);
    }

    void UpdateEffectUI(Sprite[] frames) => Skill.Play(frames, Skill.period, hide);
}
