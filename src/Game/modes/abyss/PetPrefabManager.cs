namespace Halvex;

/// <summary>The cat of the abyss. A tap makes it yawn, flinch, punch or play dead.</summary>
public class PetPrefabManager : Component
{
    const float FramePeriod = 0.2f, MoveSeconds = 2;

    static readonly Vector2 Home = new(263, 462), Grave = new(263, 230);

    // Bound by name from the document in assets/scenes.
    public Image PerImage, PerSkillImage;

    PetInfo petInfo;
    int _idxmin, _idxmax, count = 1, skillcount = 1;

    // It heeds a tap after one pass of its frames, unless it is away from its place.
    bool _onclick = true, _onmove;

    public PetAnimationType petAnimationType { get; private set; }

    static HalvexResources Banks => HalvexManager.instance.gameresource;

    public void UpdateUI(int petid)
    {
        petInfo = HalvexManager.instance.gamedata.getPetInfo(petid);
        UpdateAnimationType(PetAnimationType.idle);
    }

    /// <summary>A move that still runs is not stopped, and brings the cat back to rest when it ends.</summary>
    public void UpdateAnimationType(PetAnimationType animation)
    {
        (petAnimationType, _onclick) = (animation, false);
        SplitContent(new[] { petInfo.idle, petInfo.idle2, petInfo.hit, petInfo.atk, petInfo.death }[(int)animation]);
        switch (animation)
        {
            case PetAnimationType.idle when _onmove: Move(Home, () => (_onclick, _onmove) = (true, false)); break;
            case PetAnimationType.hit: Move(Home, Rest); break;
            case PetAnimationType.atk:
                Repeat(FramePeriod, ShowSkillIdle);
                Move(Home, Rest);
                break;
            case PetAnimationType.death:
                _onmove = true;
                Move(Grave, Rest);
                break;
        }
    }

    protected override void OnCreate() => PerImage.sceneObject.OnClick(_ => OnButtonClick());

    void OnButtonClick()
    {
        if (_onclick && !_onmove)
            UpdateAnimationType(Chance.Looks.OneOf(Enum.GetValues<PetAnimationType>()));
    }

    void Rest() => UpdateAnimationType(PetAnimationType.idle);

    void Move(Vector2 to, Action then)
    {
        var (cat, from) = (PerImage.sceneObject, PerImage.sceneObject.position);
        cat.Animate(MoveSeconds, share => cat.position = Vector2.Lerp(from, to, share)).Then(then);
    }

    void SplitContent(string range)
    {
        var ends = Util.explode(range);
        (_idxmin, _idxmax, count) = (ends[0], ends[^1], ends[0]);
        Cancel(ShowIdle);
        Repeat(FramePeriod, ShowIdle);
    }

    void ShowIdle()
    {
        if (count > _idxmax || !Banks.Pet.nameSpriteDir.ContainsKey($"{petInfo.basicname}_{count}"))
            (count, _onclick) = (_idxmin, true);
        PerImage.sprite = Banks.Pet.LoadImage($"{petInfo.basicname}_{count++}");
    }

    void ShowSkillIdle()
    {
        PerSkillImage.sceneObject.active = Banks.Skill.nameSpriteDir.ContainsKey($"fire_punch_{skillcount}");
        if (!PerSkillImage.sceneObject.active)
        {
            skillcount = 1;
            Cancel(ShowSkillIdle);
        }
        PerSkillImage.sprite = Banks.Skill.LoadImage($"fire_punch_{skillcount++}");
    }
}
