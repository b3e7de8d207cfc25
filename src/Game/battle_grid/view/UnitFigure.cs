namespace Halvex;

/// <summary>A unit on the field, as far as the show has come: the rules may be a whole action ahead of it.</summary>
public class UnitFigure : Component
{
    const float SecondsPerTile = 0.1f, LongestWalk = 0.3f, FallSeconds = 0.5f, DrainSeconds = 0.6f, StrikeSeconds = 0.5f;

    // Bound by name from the document in assets/scenes.
    public Puppet PlayerIcon;
    public SceneObject trappings, acted, frozen, furious;
    public Image stand, wound;
    public Bar life;

    public Color spentDye, frozenDye;

    /// <summary>By side.</summary>
    public Sprite[] lifeColours = [];

    Since hurt;
    float shareBefore;

    public PlayerInfo Unit { get; private set; }

    public Sprite? Face { get; private set; }

    public int Life { get; private set; }
    public int Anger { get; private set; }
    public int SoulPoints { get; private set; }
    public bool IsBurning { get; private set; }

    public bool HasFallen { get; private set; }

    public Vector2 Place => sceneObject.position;

    public Vector2 Feet => Place + stand.sceneObject.position;

    public void Enter(PlayerInfo unit, Vector2 place)
    {
        sceneObject.KillTweens();
        stand.sceneObject.KillTweens();
        Unit = unit;
        Face = unit.Face;
        Life = 0;
        HasFallen = false;
        hurt = default;
        (sceneObject.position, PlayerIcon.Pace) = (place, 0);
        stand.color = PlayerIcon.outlineColor = unit.SideColor;
        life.fill.sprite = lifeColours[(int)unit.PlayerMoveType];
        PlayerIcon.FacesRight = !unit.IsEnemy;
        ShowIdle();
        SetLife(unit.PlayerHP);
        SetTemper();
        ShowState(hasActed: false, isFrozen: false);
    }

    /// <summary>Takes the unit's present look.</summary>
    public void ShowIdle() => PlayerIcon.Enter(Unit.IdleFrames);

    public void SetLife(int now)
    {
        if (now < Life)
            (shareBefore, hurt) = (Math.Max(life.value, wound.fillAmount), Since.Now);
        Life = Math.Max(0, now);
        life.value = (float)Life / Unit.PlayerHPMax;
    }

    /// <summary>An action is over, and only now is it seen what it has done to anger and soul, and who burns.</summary>
    public void SetTemper()
    {
        (Anger, SoulPoints, IsBurning) = (Unit.PlayerAngry, Unit.PlayerSoulSkillPoint, Unit.IsBurning);
        furious.active = Unit.CheckAngryType();
    }

    public void ShowState(bool hasActed, bool isFrozen)
    {
        (acted.active, frozen.active) = (hasActed && !isFrozen, isFrozen);
        PlayerIcon.Stands = hasActed || isFrozen;
        PlayerIcon.dye = isFrozen ? frozenDye : hasActed ? spentDye : Color.White;
    }

    /// <summary>Returns the seconds that the way takes.</summary>
    public float Walk(IReadOnlyList<Vector2> way)
    {
        var seconds = Math.Min(LongestWalk, SecondsPerTile * way.Count);
        TurnTo(way[^1]);
        PlayerIcon.Pace = way.Count * GridField.Tile / seconds;
        sceneObject.MoveAlong(way, seconds).Then(() => PlayerIcon.Pace = 0);
        return seconds;
    }

    /// <summary>Towards what is straight above or below he stays as he is.</summary>
    public void TurnTo(Vector2 place)
    {
        if (Math.Abs(place.X - Place.X) > 1)
            PlayerIcon.FacesRight = place.X > Place.X;
    }

    /// <summary>From near, he is still bent over his target when the blow lands. At his own place it is a hop.</summary>
    public void Strike(Vector2 place, bool fromAfar)
    {
        TurnTo(place);
        PlayerIcon.Lunge(Towards(place) * (fromAfar ? 0.8f : 2), StrikeSeconds);
    }

    public void Flinch(Vector2 from) => PlayerIcon.Flinch(Towards(from) * -14);

    public void Fall()
    {
        HasFallen = true;
        ShowState(hasActed: false, isFrozen: false);
        PlayerIcon.Fall(new(PlayerIcon.FacesRight ? -1 : 1, 0), FallSeconds);
        stand.TintTo(stand.color.Faded(0), FallSeconds).Then(() => sceneObject.active = false);
    }

    protected override void OnHidden() => trappings.active = false;

    protected override void Arrange()
    {
        (trappings.active, trappings.position) = (!HasFallen, Place);

        // What a blow took stays pale for a moment, and drains away.
        wound.fillAmount = float.Lerp(life.value, shareBefore, Ease.Out.At(hurt.Left(DrainSeconds)));
    }

    Vector2 Towards(Vector2 place) => place == Place ? Vector2.UnitY : Vector2.Normalize(place - Place);
}
