namespace Halvex;

/// <summary>The close-up of one attack: the attacker swings, storms on behind his flying weapon while the land slides by, and strikes the defender.</summary>
public class HalvexFigntManager : ManageBase
{
    const float OpenSeconds = 0.2f, FramePeriod = 0.2f, SlideSeconds = 1, ReadSeconds = 1.2f, FlashSeconds = 0.07f, RecoilSeconds = 0.5f;

    /// <summary>Where the attacker stands before he storms on, how far before him his weapon flies, and how far both stand from the middle at the blow.</summary>
    const float Start = -70, Ahead = 120, Apart = 130;

    /// <summary>Of the number over the window's middle.</summary>
    const float Height = 112;

    // Bound by name from the document in assets/scenes.
    public SceneObject FightBG, window;
    public Fighter PlayerAtk, PlayerDef;
    public Image PlayerAtkWeapon, blow;
    public Image[] grounds;
    public Text LeftHp, RightHp, leftName, rightName;

    Sprite[] blows = [];
    PlayerType fighttype;   // the attacker's side
    Since opened;
    bool landed;

    bool FromRight => fighttype == PlayerType.Enemy;

    Text Damage => FromRight ? LeftHp : RightHp;

    float Thrown => OpenSeconds + PlayerAtk.FrameCount * FramePeriod;

    // Without a picture of the defender there is nothing to wait for.
    float Lands => PlayerDef.FrameCount == 0 ? 0 : Thrown + SlideSeconds;

    /// <summary>From <see cref="UpdateFight"/> to its end.</summary>
    public float Seconds => Lands + ReadSeconds;

    /// <summary>What is behind the two.</summary>
    public void SetGround(Sprite? scene) => Array.ForEach(grounds, ground => ground.sprite = scene);

    public void UpdateFight(PlayerInfo attacker, PlayerInfo defender, int damage)
    {
        PlayerAtk.Enter(attacker, "attack");
        PlayerDef.Enter(defender, "def");
        PlayerAtkWeapon.sprite = UnitLook.Weapon(attacker.PlayerProfession);
        blows = Game.gameresource.Skill.Frames("fx_smash_");
        fighttype = attacker.PlayerMoveType;

        var (left, right) = FromRight ? (defender, attacker) : (attacker, defender);
        (leftName.text, rightName.text) = ($"{left.PlayerName} · {left.PlayerProfessionName}", $"{right.PlayerName} · {right.PlayerProfessionName}");
        (LeftHp.text, RightHp.text, Damage.text) = ("", "", $"-{damage}");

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
        ShowDefend(now - Lands);
    }

    void OpenFight()
    {
        (landed, opened) = (false, Since.Now);
        Show();
    }

    void ShowAttack(float now)
    {
        var flown = Math.Clamp((now - Thrown) / SlideSeconds, 0, 1);
        var (slid, storms) = (Ease.InOut.At(flown), flown is > 0 and < 1);
        FightBG.position.X = -FightBG.size.X / 2 * slid;

        PlayerAtk.Frame = (int)((now - OpenSeconds) / FramePeriod);
        PlayerAtk.Lean = storms ? 0.16f : 0;
        PlayerAtk.sceneObject.position.X = float.Lerp(Start, -Apart, slid);
        PlayerAtkWeapon.sceneObject.alpha = storms ? 1 : 0;
        PlayerAtkWeapon.sceneObject.position.X = float.Lerp(Start + Ahead, Apart, flown);
    }

    /// <param name="struck">Seconds since the blow.</param>
    void ShowDefend(float struck)
    {
        // He is thrown back, and half recovers.
        var recoil = struck < 0 ? 0 : 1 - 0.6f * Ease.InOut.At(Math.Min(1, struck / RecoilSeconds));
        PlayerDef.Frame = (int)(struck / FramePeriod);
        (PlayerDef.Lean, PlayerDef.Flashes) = (-0.3f * recoil, struck is >= 0 and < FlashSeconds);
        PlayerDef.sceneObject.position.X = Apart + FightBG.size.X / 4 + 34 * recoil;

        var burst = struck / (FramePeriod / 2);
        blow.sprite = burst >= 0 && burst < blows.Length ? blows[(int)burst] : null;

        // The number jumps from the wound to above his head.
        var told = Math.Clamp(struck / OpenSeconds, 0, 1);
        (Damage.sceneObject.scale, Damage.sceneObject.position.Y) = (new(Ease.Overshoot.At(told)), Height * Ease.Out.At(told));
    }
}
