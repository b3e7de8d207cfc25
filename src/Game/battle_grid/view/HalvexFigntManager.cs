namespace Halvex;

/// <summary>The close-up of one attack: the attacker swings, his weapon flies while the land slides by, and the defender takes it.</summary>
public class HalvexFigntManager : ManageBase
{
    const float OpenSeconds = 0.2f, FramePeriod = 0.2f, SlideSeconds = 1, ReadSeconds = 1;

    // Bound by name from the document in assets/scenes.
    public SceneObject FightBG, window;
    public Image PlayerAtk, PlayerAtkWeapon, PlayerDef, blow;
    public Image[] grounds;
    public Text LeftHp, RightHp, leftName, rightName;

    Sprite[] attack = [], defence = [], blows = [];
    PlayerType fighttype;   // the attacker's side
    Since opened;
    bool landed;

    bool FromRight => fighttype == PlayerType.Enemy;

    float Thrown => OpenSeconds + attack.Length * FramePeriod;
    float Lands => Thrown + SlideSeconds;

    // Without a picture of the defender there is nothing to wait for.
    float Tells => defence.Length == 0 ? 0 : Lands + defence.Length * FramePeriod;

    /// <summary>From <see cref="UpdateFight"/> to its end.</summary>
    public float Seconds => Tells + ReadSeconds;

    /// <summary>What is behind the two.</summary>
    public void SetGround(Sprite? scene) => Array.ForEach(grounds, ground => ground.sprite = scene);

    public void UpdateFight(PlayerInfo attacker, PlayerInfo defender, int damage)
    {
        (attack, defence) = (UnitLook.Frames("attack", attacker.PlayerProfession), UnitLook.Frames("def", defender.PlayerProfession));
        (PlayerAtkWeapon.sprite, blows) = (UnitLook.Weapon(attacker.PlayerProfession), Game.gameresource.Skill.Frames("fx_smash_"));
        fighttype = attacker.PlayerMoveType;

        var (left, right) = FromRight ? (defender, attacker) : (attacker, defender);
        (leftName.text, rightName.text) = ($"{left.PlayerName} · {left.PlayerProfessionName}", $"{right.PlayerName} · {right.PlayerProfessionName}");
        (FromRight ? LeftHp : RightHp).text = $"-{damage}";

        // The stage is written for an attack from the left, and is turned round for an enemy's.
        FightBG.parent!.scale.X = FromRight ? -1 : 1;
        OpenFight();
    }

    protected override void OnFrame()
    {
        if (landed || opened.Seconds < Lands)
            return;
        landed = true;
        World.Audio.Play("skill-02-blow");
    }

    protected override void Arrange()
    {
        var now = opened.Seconds;
        window.scale.Y = Ease.Out.At(Math.Clamp(Math.Min(now, Seconds - now) / OpenSeconds, 0, 1));
        ShowAttack(now);
        ShowDefend(now);
    }

    void OpenFight()
    {
        (landed, opened) = (false, Since.Now);
        Show();
    }

    void ShowAttack(float now)
    {
        PlayerAtk.sprite = FrameAt(attack, now - OpenSeconds, FramePeriod);

        var flown = Math.Clamp((now - Thrown) / SlideSeconds, 0, 1);
        FightBG.position.X = -FightBG.size.X / 2 * Ease.InOut.At(flown);
        PlayerAtkWeapon.sceneObject.alpha = flown is > 0 and < 1 ? 1 : 0;
        PlayerAtkWeapon.sceneObject.position.X = float.Lerp(-30, 40, flown);
    }

    void ShowDefend(float now)
    {
        PlayerDef.sprite = FrameAt(defence, now - Lands, FramePeriod);

        var burst = (now - Lands) / (FramePeriod / 2);
        blow.sprite = burst >= 0 && burst < blows.Length ? blows[(int)burst] : null;

        var told = Ease.Overshoot.At(Math.Clamp((now - Tells) / OpenSeconds, 0, 1));
        (LeftHp.sceneObject.scale, RightHp.sceneObject.scale) = (new(FromRight ? told : 0), new(FromRight ? 0 : told));
        (LeftHp.sceneObject.active, RightHp.sceneObject.active) = (FromRight && now >= Tells, !FromRight && now >= Tells);
    }

    static Sprite? FrameAt(Sprite[] frames, float seconds, float period) =>
        frames.Length == 0 ? null : frames[Math.Clamp((int)(seconds / period), 0, frames.Length - 1)];
}
