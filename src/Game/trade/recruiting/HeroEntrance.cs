namespace Halvex;

/// <summary>A great hero who joins has the whole stage for a moment. Several come one after another; a tap sends each off.</summary>
public class HeroEntrance : ManagerBase
{
    const float Seconds = 2.4f;

    /// <summary>What a hero of each quality is called.</summary>
    public static readonly string[] Ranks = ["小卒", "偏将", "良将", "名将", "上将", "国士"];

    // Bound by name from the document in assets/scenes.
    public SceneObject skip, plate;
    public Flipbook actor;
    public Image halo, faction;
    public Graphic band;
    public Text heroName, rank;

    readonly Queue<int> waiting = [];
    readonly Sequence arrival = new();

    protected override void OnCreate() => skip.OnClick(_ => Next());

    public void Announce(int heroid)
    {
        waiting.Enqueue(heroid);
        if (!sceneObject.active)
            Next();
    }

    protected override void OnHidden()
    {
        CancelAll();
        waiting.Clear();
    }

    void Next()
    {
        arrival.Finish();
        sceneObject.active = waiting.TryDequeue(out var heroid);
        if (!sceneObject.active)
            return;

        var hero = Game.gamedata.getPlayerBaseInfo(heroid);
        (heroName.text, rank.text, faction.sprite) = (hero.name, $"{Ranks[hero.quality]}来投", SpriteBank.At($"seal_{hero.group}"));
        halo.color = band.color = Look.Of(hero).Color;
        actor.Play(Look.Actor(heroid), actor.period);
        arrival.Pop(actor.sceneObject, 0, from: 0.4f);
        arrival.Pop(plate, 0.25f, from: 2);
        World.Audio.Play("wheel-prize");
        After(Seconds, Next, realTime: true);
    }
}
