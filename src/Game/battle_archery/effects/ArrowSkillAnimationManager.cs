namespace Halvex;

public enum SkillHit { Slash, Bomb, Thunder, Shine }

/// <summary>Plays short animations on the field.</summary>
public class ArrowSkillAnimationManager : FieldPiece
{
    static readonly string[] Frames = ["com_airSlash_", "arc_Bomb_", "elec_thunderblack_", "Shine4_"];

    public SkillAnimationPrefabManager SkillPrefab;

    readonly Pool<SkillAnimationPrefabManager> listskilltprefab;

    public ArrowSkillAnimationManager() => listskilltprefab = new(() => Documents.Copy(SkillPrefab!));

    public void CreateSkill(Vector2 position, SkillHit kind, float size = 1) =>
        listskilltprefab.Take().ShowUI(Game.gameresource.Skill.Frames(Frames[(int)kind]), position, size);

    protected override void OnHidden() => listskilltprefab.HideAll();
}

/// <summary>One of those animations: it plays once and hides.</summary>
public class SkillAnimationPrefabManager : Component
{
    readonly Action hide;

    public SkillAnimationPrefabManager() => hide = () => sceneObject.active = false;

    Flipbook Skill => sceneObject.Get<Flipbook>();

    public void ShowUI(Sprite[] frames, Vector2 position, float size)
    {
        (sceneObject.position, sceneObject.scale) = (position, new(size));
        Skill.Play(frames, Skill.period, hide);
    }
}
