namespace Halvex.Workshop;

/// <summary>A weapon that is cut off where it sinks into its sheath, a light that runs over it, and a circle that turns behind it.</summary>
public class MoveByFill : Component
{
    const float Seconds = 1;

    static readonly Vector2 Shown = new(0, -110), Hidden = new(0, -212), LightEnd = new(20, -20);

    // Bound by name from the document in assets/scenes.
    public Image weapon;
    public SceneObject weaponlight, magicBg;
    public SceneObject[] btns;

    Vector2 origin, lightStart;
    float height;

    protected override void OnCreate()
    {
        (origin, lightStart) = (weapon.sceneObject.position, weaponlight.position);
        height = weapon.sceneObject.size.Y * weapon.sceneObject.scale.Y;
        btns.OnClick(OnButtonClick);
    }

    // After the frame's tweens, so that the cut never lags behind the blade.
    protected override void Arrange() => weapon.fillAmount = 1 - (origin.Y - weapon.sceneObject.position.Y) / height;

    void OnButtonClick(SceneObject button)
    {
        switch (button.name)
        {
            case "WeaponShow": WeaponShow(); break;
            case "WeaponHide": WeaponHide(); break;
            case "WeaponLight": WeaponLight(); break;
            case "MagicRotate": MagicRotate(); break;
        }
    }

    void WeaponShow() => Slide(weapon.sceneObject, Shown);

    void WeaponHide() => Slide(weapon.sceneObject, Hidden);

    void WeaponLight()
    {
        weaponlight.position = lightStart;
        Slide(weaponlight, LightEnd).Looped();
    }

    void MagicRotate()
    {
        magicBg.KillTweens();
        magicBg.rotation = 0;
        magicBg.TurnTo(360, Seconds).Eased(Ease.Linear).InRealTime().Looped();
    }

    static Tween Slide(SceneObject it, Vector2 to)
    {
        it.KillTweens();
        return it.MoveTo(to, Seconds).Eased(Ease.Linear).InRealTime();
    }
}
