/*
 * Plays what the player sees of a spin. Turn gathers the clouds and turns the wheel; its callback
 * lets RouletteManager choose ShowLight or ShowNormalLight, which part the clouds again, and
 * ShowLevelUp may follow. Each of these calls its callback when its time is up, and the timing
 * hangs on tweens of scene objects. Calm kills those tweens, so a sequence can be dropped halfway
 * without its callback.
 */
namespace Halvex;

/// <summary>The immortal under the storm. It lets the wheel turn, then shows what the spin has done, and says when it is through.</summary>
public class Storm : Component
{
    const float TurnSeconds = 1.1f, FrameSeconds = 0.1f, StrikeSeconds = 0.6f, SafeSeconds = 0.4f, CoinSeconds = 0.6f, LevelUpSeconds = 2, LevelUpRise = 50;
    const float DodgeUnits = 500, DodgeSeconds = 1, MistSeconds = 0.25f, WordSeconds = 1.5f, WordGap = 44, WordRise = 24, CloudsApart = 470, CloudsMet = 215;

    // Bound by name from the document in assets/scenes.
    public SceneObject PlayerIdle, LevelSkill, LevelSkillBg, gloom, flash;
    public SceneObject[] clouds, coins;
    public StormWheel wheel;
    public Flipbook Skill;
    public Image doll;
    public ScreenShake shake;
    public Text[] words;
    public Color charred;

    /// <summary>
    /// Index of the next free entry in words. Play sets it to 0 and each Say moves it on, so one
    /// effect must not say more than words holds. A strike with both a doll and a find needs three.
    /// </summary>
    int spoken;
    float gathered;     // the clouds, from 0 to 1
    Tween turn;

    static HalvexManager Game => HalvexManager.instance;

    /// <summary>Ends every effect, and tells nobody.</summary>
    public void Calm()
    {
        // Three of these carry callbacks: sceneObject the timer of Play, wheel.face the turn and
        // LevelSkillBg the level-up. An object that gets such a tween must be added here.
        foreach (var actor in words.Select(word => word.sceneObject).Concat(coins).Concat([sceneObject, PlayerIdle, doll.sceneObject, LevelSkillBg, wheel.face, gloom]))
            actor.KillTweens();
        // A killed tween leaves its object as it was at that moment, so the looks are reset by
        // hand.
        foreach (var faded in words.Select(word => word.sceneObject).Concat(coins).Append(doll.sceneObject))
            faded.alpha = 0;
        Skill.Stop();
        Skill.sceneObject.active = LevelSkill.active = LevelSkillBg.active = false;
        (PlayerIdle.position.X, PlayerIdle.alpha, PlayerIdle.Get<Image>().color) = (0, 1, Color.White);
        Gather(0);
    }

    /// <summary>Only the wheel tells how it went, and only when it stands.</summary>
    public void Turn(bool ontoThunder, Action then)
    {
        World.Audio.Play("thunder-clouds");
        Skill.sceneObject.active = false;
        MoveClouds(1, TurnSeconds);
        // Kept so that Hurry can finish it. Hurry does not touch the effects that follow.
        turn = wheel.Turn(TurnSeconds, ontoThunder).Then(then);
    }

    /// <summary>The wheel stands at once.</summary>
    public void Hurry() => turn.Finish();

    public void ShowLight(ThunderStrike strike, Action then)
    {
        wheel.Discharge(StrikeSeconds);
        // Comes before any Say, because Play starts the words again from the first.
        Play(Game.gameresource.Skill.Frames("elec_thunderblack_"), scale: 1.8f, StrikeSeconds, then);
        World.Audio.Play("lightning");
        shake.Shake(strike.Damage > 0 ? 14 : 5);
        flash.alpha = 0.35f;
        flash.FadeTo(0, 0.3f);
        if (strike.Dodged)
            MissMove();
        if (strike.Damage > 0)
        {
            PlayerIdle.Get<Image>().color = charred;
            PlayerIdle.Get<Image>().TintTo(Color.White, 0.5f).Eased(Ease.In);
        }

        // The order decides which words are shown: a doll comes before a dodge or shield, and the
        // loss of life is told only when none of them helped.
        if (strike.Doll != 0)
            Sacrifice(Game.gamedata.getRouleteEquipInfo(strike.Doll));
        else if (strike.Dodged || strike.Shielded)
            Say(strike.Dodged ? "躲开了" : "护体挡下", "sky");
        else
            Say($"{(strike.Halved ? "减半 " : "")}生命 -{strike.Damage}", "flame");
        if (strike.Found != 0)
            Say($"捡到{Game.gamedata.getRouleteEquipInfo(strike.Found).name}", "gold-light");
    }

    public void ShowNormalLight(SafeSpin gain, Action then)
    {
        var crackle = Game.gameresource.Skill.Frames("elec_thunderBust_");
        Play([.. crackle, .. crackle, .. crackle], scale: 1, SafeSeconds, then);
        World.Audio.Play("coin");
        // Spreads the coins evenly about the middle: five of them get -2, -1, 0, 1 and 2.
        foreach (var (place, coin) in coins.Index())
            Drop(coin, place - (coins.Length - 1) / 2f);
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
        // Uses the last word, clear of the first ones that a spin fills. The index then stands
        // past the end until Play or the next skill sets it.
        spoken = words.Length - 1;
        Say(name, "sky");
    }

    void Play(Sprite[] frames, float scale, float seconds, Action then)
    {
        spoken = 0;
        (Skill.sceneObject.active, Skill.sceneObject.scale) = (true, new(scale));
        Skill.Play(frames, FrameSeconds, () => Skill.sceneObject.active = false);
        MoveClouds(0, 2 * TurnSeconds);
        // An empty animation serves as a clock. The callback depends on these seconds and not on
        // the frames, which may go on playing after it.
        sceneObject.Animate(seconds, static _ => { }).Then(then);
    }

    void MoveClouds(float goal, float seconds)
    {
        // Starts from where the clouds are now, so a new spin does not make them jump while they
        // are still parting.
        var from = gathered;
        gloom.KillTweens();
        gloom.Animate(seconds, share => Gather(float.Lerp(from, goal, share)));
    }

    void Gather(float share)
    {
        (gathered, gloom.alpha) = (share, share);
        // The first cloud stands on the left, others on the right. At a share of 0 they are 470
        // out and invisible, at 0.5 they are 342.5 out and already opaque, and at 1 they are 215
        // out.
        foreach (var (side, cloud) in clouds.Index())
            (cloud.position.X, cloud.alpha) = ((side == 0 ? -1 : 1) * float.Lerp(CloudsApart, CloudsMet, share), Math.Min(1, 2 * share));
    }

    // Out of the wheel and onto the rock around him.
    static void Drop(SceneObject coin, float aside)
    {
        coin.KillTweens();
        coin.Animate(CoinSeconds, share =>
        {
            // Falls from 190 to 0 with a hop on the way, lower for the outer coins. With aside 2,
            // half the share gives (40, 182.5) and the end (80, 0). The coin fades over the last
            // quarter.
            coin.position = new(aside * 40 * share, 190 * (1 - share * share) + (100 - 30 * Math.Abs(aside)) * MathF.Sin(MathF.PI * share));
            coin.alpha = Math.Min(1, 4 - 4 * share);
        }).Eased(Ease.Linear).Delayed(Chance.Looks.Range(0, 0.15f));
    }

    // Into the mist and out of it again.
    void MissMove()
    {
        // Away and back take two seconds, longer than the strike itself, so the callback of the
        // strike can come while he is still gone.
        PlayerIdle.KillTweens();
        PlayerIdle.FadeTo(0, MistSeconds);
        PlayerIdle.MoveXTo(-DodgeUnits, DodgeSeconds).Then(() =>
        {
            PlayerIdle.FadeTo(1, DodgeSeconds).Eased(Ease.In);
            PlayerIdle.MoveXTo(0, DodgeSeconds);
        });
    }

    // It sits in his place, and burns.
    void Sacrifice(RouletteEquip piece)
    {
        Say("代受一雷", "gold-light");
        Say(piece.name, "gold-light");
        (doll.sprite, doll.color, doll.sceneObject.alpha) = (Look.Gear(piece.icon), Color.White, 1);
        doll.TintTo(charred, StrikeSeconds).Eased(Ease.In);
        doll.sceneObject.FadeTo(0, DodgeSeconds).Eased(Ease.In);
    }

    void Say(string text, string colour)
    {
        // The word is read before the index moves on, so the lines start at heights 0, 44, 88 and
        // so on.
        var (word, height) = (words[spoken], WordGap * spoken++);
        (word.text, word.color) = (text, Palette.Get(colour));
        word.sceneObject.KillTweens();
        // Rises by 24 units, opaque for the first second and fading over the last half second.
        word.sceneObject.Animate(WordSeconds, share =>
            (word.sceneObject.position.Y, word.sceneObject.alpha) = (height + WordRise * Ease.Out.At(share), Math.Min(1, 3 - 3 * share))).Eased(Ease.Linear);
    }
}
