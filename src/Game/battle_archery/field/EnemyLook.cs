namespace Halvex;

/// <summary>All that is seen and heard of an enemy. Nothing here bears on the rules.</summary>
public class EnemyLook : FieldPiece
{
    const float BlownSeconds = 0.5f, MarkedSeconds = 2.5f, BossHop = 120;
    const int Crowd = 25;

    static readonly string[] HitSounds = ["hit", "hit-2", "hit-3"];
    static readonly Vector2 OverName = new(0, 70);     // numbers must not hide a boss's bar
    static readonly Rect Sight = Rect.Around(Vector2.Zero, World.Canvas.Size + new Vector2(400));

    // By profession, from 1.
    static readonly string[] Badges = ["", "Picon_1", "Picon_2", "Picon_3", "Picon_4"];
    static readonly string[] Spells = ["", "Heal1Back_", "Consume2_", "Consume0_", "Heal0Back_"];

    // Bound by name from the document in assets/scenes.
    public Puppet Enemyicon;
    public Flipbook EnemyEffectbg;
    public SceneObject aura;
    public Bar HeroHpSlider;
    public Image ProIcon;
    public Text bossName;
    public Color coldDye, coldOutline, spentDye;
    public Vector2 life, bossLife;  // the sizes of the bar

    ArrowEnemyPrefabManager enemy;
    Tally hits, criticals;
    Since blown, struck;
    Vector2 blownWay;

    Vector2 AwayFromHero => Field.Direction(Run.HeroPosition, enemy.Place);

    public void Enter(int skin, string name, float size)
    {
        (sceneObject.scale, aura.active, bossName.sceneObject.active) = (new(size), enemy.Stats.IsBoss, enemy.Stats.IsBoss);
        (blown, struck, hits, criticals) = (default, default, default, default);
        (bossName.text, HeroHpSlider.sceneObject.size) = (name, enemy.Stats.IsBoss ? bossLife : life);
        ProIcon.sprite = Game.gameresource.Player.LoadImage(Badges[(int)enemy.Stats.HeroPro]);
        HideSpell();
        Enemyicon.Enter(skin);
        Run.sparks.Dust(enemy.Place + Puppet.Feet * size, size);
    }

    public void ShowSpell(ProGroup spell)
    {
        EnemyEffectbg.sceneObject.active = true;
        EnemyEffectbg.Play(Game.gameresource.Skill.Frames(Spells[(int)spell]), EnemyEffectbg.period);
    }

    public void HideSpell() => EnemyEffectbg.sceneObject.active = false;

    public void Strike() => Enemyicon.Lunge(-AwayFromHero);

    public void Blow(Vector2 way) => (blownWay, blown) = (way, Since.Now);

    public void Hit(int damage, bool critical)
    {
        struck = Since.Now;
        var place = enemy.Stats.IsBoss ? enemy.Place + OverName : enemy.Place;
        Run.pOPManager.CreatePOPPrefab(place, damage, critical, ref critical ? ref criticals : ref hits);
        Enemyicon.glare = Run.sparks.Glare();
        Enemyicon.Flinch(AwayFromHero * (critical ? 20 : 10) / sceneObject.scale.X);
        Run.sparks.Hit(enemy.Place - AwayFromHero * 14, AwayFromHero, critical, Enemyicon.glare);
        Hear(critical ? "critical" : Chance.Looks.OneOf(HitSounds), enemy.Place, gap: 0.12f);
    }

    public void Fall()
    {
        Enemyicon.Fall(AwayFromHero, ArrowEnemyPrefabManager.FadeSeconds, enemy.Stats.IsBoss ? BossHop : Puppet.FallHop);
        Run.sparks.Dust(enemy.Place + Puppet.Feet, sceneObject.scale.X);
        if (!enemy.Stats.IsBoss)
            Hear("enemy-death", enemy.Place, gap: 0.1f);
        aura.active = bossName.sceneObject.active = false;
    }

    protected override void OnCreate() => enemy = sceneObject.Get<ArrowEnemyPrefabManager>();

    protected override void Arrange()
    {
        sceneObject.position -= blownWay * Ease.InOut.At(blown.Left(BlownSeconds));
        var fromHero = sceneObject.position - Run.HeroPosition;
        sceneObject.alpha = Sight.Contains(fromHero) ? 1 : 0;

        ArrangeMarks();
        ArrangeFigure(fromHero);
    }

    void ArrangeMarks()
    {
        var stats = enemy.Stats;
        HeroHpSlider.value = (float)stats.HeroHp / stats.HeroHpMax;

        // A crowd is calmer when only those who were just hit wear their bar and badge.
        var marked = enemy.IsTarget && Enemyicon.HasEntered && (stats.IsBoss || Run.Waves.stageenemymax < Crowd || struck.Seconds < MarkedSeconds);
        HeroHpSlider.sceneObject.alpha = marked ? 1 : 0;
    }

    void ArrangeFigure(Vector2 fromHero)
    {
        if (enemy.IsTarget && Math.Abs(fromHero.X) > 8)
            Enemyicon.FacesRight = fromHero.X < 0;
        Enemyicon.Pace = Run.finish ? 0 : enemy.body.velocity.Length();
        Enemyicon.Stands = enemy.IsFrozen;
        Enemyicon.dye = !enemy.IsTarget ? spentDye : enemy.IsFrozen || enemy.IsSlow ? coldDye : Color.White;
        Enemyicon.outlineColor = enemy.IsTarget && enemy.IsSlow ? coldOutline : Color.Clear;
    }
}
