namespace Halvex;

/// <summary>The immortal under the storm. It shows what a spin has done, and says when it is through.</summary>
public class Storm : Component
{
    const float FrameSeconds = 0.1f, TickSeconds = 0.09f, SafeSeconds = 0.7f, LevelUpSeconds = 2, LevelUpRise = 50;
    const float DodgeUnits = 500, DodgeSeconds = 1, WordSeconds = 1.5f, WordGap = 50;

    // Bound by name from the document in assets/scenes.
    public SceneObject PlayerIdle, LevelSkill, LevelSkillBg, wheel, flash;
    public Flipbook Skill;
    public ScreenShake shake;
    public Text[] words;

    int spoken;

    static HalvexManager Game => HalvexManager.instance;

    /// <summary>Ends every effect, and tells nobody.</summary>
    public void Calm()
    {
        foreach (var actor in words.Select(word => word.sceneObject).Concat([sceneObject, PlayerIdle, LevelSkillBg]))
            actor.KillTweens();
        Array.ForEach(words, word => word.sceneObject.alpha = 0);
        Skill.Stop();
        Skill.sceneObject.active = LevelSkill.active = LevelSkillBg.active = false;
        PlayerIdle.position.X = 0;
    }

    public void ShowLight(ThunderStrike strike, Action then)
    {
        var bolt = Game.gameresource.Skill.Frames("elec_thunderblack_");
        Play(bolt, scale: 2, bolt.Length * FrameSeconds, then);
        World.Audio.Play("lightning");
        shake.Shake(strike.Damage > 0 ? 14 : 5);
        flash.alpha = 0.35f;
        flash.FadeTo(0, 0.3f);
        if (strike.Dodged)
            MissMove();

        if (strike.Doll != 0)
            Say($"{NameOf(strike.Doll)}代受一雷", "gold-light");
        else if (strike.Dodged || strike.Shielded)
            Say(strike.Dodged ? "躲开了" : "护体挡下", "sky");
        else
            Say($"{(strike.Halved ? "减半 " : "")}生命 -{strike.Damage}", "flame");
        if (strike.Found != 0)
            Say($"捡到{NameOf(strike.Found)}", "gold-light");
    }

    public void ShowNormalLight(SafeSpin gain, Action then)
    {
        Play(Game.gameresource.Skill.Frames("elec_thunderBust_"), scale: 1, SafeSeconds, then);
        World.Audio.Play("coin");
        Say($"经验 +{gain.Exp}", "paper-light");
        Say($"金钱 +{gain.Gold}", "gold-light");
    }

    public void ShowLevelUp(Action then)
    {
        World.Audio.Play("level-up");
        LevelSkill.active = LevelSkillBg.active = true;
        LevelSkill.Get<Flipbook>().Play(Game.gameresource.Skill.Frames("Shine4_"), FrameSeconds);
        LevelSkillBg.position.Y = 0;
        LevelSkillBg.MoveYTo(LevelUpRise, LevelUpSeconds).Then(() =>
        {
            LevelSkill.active = LevelSkillBg.active = false;
            then();
        });
    }

    public void ShowSkill(string name)
    {
        World.Audio.Play("heal");
        spoken = words.Length - 1;
        Say(name, "sky");
    }

    // The wheel always makes one whole turn, so that it gives nothing away.
    void Play(Sprite[] frames, float scale, float seconds, Action then)
    {
        spoken = 0;
        (Skill.sceneObject.active, Skill.sceneObject.scale) = (true, new(scale));
        Skill.Play(frames, FrameSeconds);
        sceneObject.Animate(seconds, share =>
        {
            wheel.rotation = -360 * share;
            World.Audio.Play("thunder-tick", gap: TickSeconds);
        }).Then(() =>
        {
            Skill.sceneObject.active = false;
            then();
        });
    }

    void MissMove()
    {
        PlayerIdle.KillTweens();
        PlayerIdle.MoveXTo(-DodgeUnits, DodgeSeconds).Then(() => PlayerIdle.MoveXTo(0, DodgeSeconds));
    }

    void Say(string text, string colour)
    {
        var (word, height) = (words[spoken], WordGap * spoken++);
        (word.text, word.color) = (text, Palette.Get(colour));
        word.sceneObject.KillTweens();
        word.sceneObject.Animate(WordSeconds, share =>
            (word.sceneObject.position.Y, word.sceneObject.alpha) = (height + 40 * Ease.Out.At(share), Math.Min(1, 3 - 3 * share))).Eased(Ease.Linear);
    }

    static string NameOf(int equipid) => Game.gamedata.getRouleteEquipInfo(equipid).name;
}
