namespace Halvex;

/// <summary>
/// A hero's rebirth: the wheel of lives turns on, his stars burn in one more of its seven lamps, and he stands there as a younger man.
/// The first tap ends the show, the next one closes.
/// </summary>
public class HeroRebirth : HeroPart
{
    const float TurnSeconds = 1.2f, StarSeconds = 0.7f, Rim = 262;

    // Bound by name from the document in assets/scenes.
    public SceneObject skip, wheel, flash, plate, gain, hint;
    public SceneObject[] stars;
    public Image[] lamps;
    public Flipbook actor;
    public Text heroName, life, blessing;

    readonly Sequence sequence = new();
    Action closed;

    /// <param name="done">Told when the player has seen it.</param>
    public void Celebrate(Action done)
    {
        sequence.Finish();
        Show();
        closed = done;
        var (hero, lives) = (Hero, Hero.reborn);
        var words = Tables.getRebornDescList()
            .Find(row => row.type == Tables.getProfessionInfo(hero.ProfessionID).protype && row.reborncount == lives).desc.Split('：');
        (heroName.text, life.text, blessing.text) = ($"{Tables.getPlayerBaseInfo(hero.InfoId).name}+{lives}", words[0], words[^1]);
        actor.Play(Look.Actor(hero.InfoId, hero.useskin), actor.period);

        World.Audio.Play("boat-drum");
        hint.active = flash.active = false;
        Light(lives - 1);
        sequence.Add(wheel, 0, TurnSeconds, share => Turn(lives, share)).Eased(Ease.InOut);
        sequence.Add(actor.sceneObject, 0, TurnSeconds, share => actor.sceneObject.alpha = 1 - share).Eased(Ease.In);
        foreach (var (index, star) in stars.Index())
            sequence.Add(star, (TurnSeconds - StarSeconds) * index / stars.Length, StarSeconds, share => Rise(star, index, share)).Eased(Ease.In);

        sequence.At(wheel, TurnSeconds, () => Kindle(lives));
        sequence.Pop(plate, TurnSeconds + 0.3f, from: 2);
        sequence.Pop(gain, TurnSeconds + 0.6f);
        sequence.At(hint, TurnSeconds + 0.8f, () => hint.active = true);
    }

    protected override void OnCreate() => skip.OnClick(_ => Leave());

    void Leave()
    {
        if (sequence.Finish())
            return;
        Hide();
        closed();
    }

    void Light(int lives)
    {
        foreach (var (index, lamp) in lamps.Index())
            lamp.color = Palette.Get(index < lives ? "white" : "ink-soft");
    }

    // Once round, and on by one lamp, which comes to the top.
    void Turn(int lives, float share)
    {
        var step = 360f / lamps.Length;
        wheel.rotation = (360 + step) * (share - 1);
        foreach (var (index, lamp) in lamps.Index())
            lamp.sceneObject.position = Rim * Field.Direction(90 + wheel.rotation + (lives - 1 - index) * step);
    }

    // From a ring around him up to the lamp at the top.
    void Rise(SceneObject star, int index, float share)
    {
        star.position = float.Lerp(110, Rim, share) * Field.Direction(90 + (1 - share) * (150 + 360f * index / stars.Length));
        (star.scale, star.alpha) = (new(float.Lerp(1.2f, 0.5f, share)), share is > 0 and < 1 ? 1 : 0);
    }

    void Kindle(int lives)
    {
        Light(lives);
        lamps[lives - 1].sceneObject.Bump();
        World.Audio.Play("wheel-prize");
        actor.sceneObject.Pop();
        flash.active = true;
        flash.Animate(0.5f, share => (flash.scale, flash.alpha) = (new(1 + 6 * share), 1 - share)).InRealTime();
    }
}
