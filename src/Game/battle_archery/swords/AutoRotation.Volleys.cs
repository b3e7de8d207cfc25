namespace Halvex;

// The cards that send out piercing swords, fires and tornadoes. Each hit carries damagevalue per cent of the hero's attack.
public partial class AutoRotation
{
    const int ColdLinkCard = 21038, Fires = 9;
    const float VolleySpeed = 2000, VolleySeconds = 5, BigSwordSpeed = 200, TornadoSpeed = 300, FireSeconds = 15, FireHeight = 1500;

    /// <summary>One sword each at some enemies. A volley lasts its own time, whatever the card's.</summary>
    public void CardSkillSwordOutEnemy(int damagevalue, int count, int swordid)
    {
        foreach (var enemy in RandomEnemies(count))
            Launch(HeroPosition, swordid, damagevalue, VolleySeconds, size: 2).sensor.velocity = DirectionTo(enemy) * VolleySpeed;
        Hear("skill-01-thrust", HeroPosition);
    }

    public void CardSkillSwordAllOutEnemy(int damagevalue, int count, int swordid)
    {
        for (var i = 0; i < count; i++)
        {
            var direction = Field.Spoke(i, count);
            Launch(HeroPosition + direction, swordid, damagevalue, VolleySeconds).sensor.velocity = direction * VolleySpeed;
        }
        sparks.Ring(HeroPosition, 260, Palette.Get("white"));
        Hear("skill-18-fan", HeroPosition);
    }

    /// <summary>It goes the way that the hero faces.</summary>
    public void CardSkillSwordAllBigEnemy(int damagevalue, float continuetime)
    {
        var sword = Launch(HeroPosition, SwordLook.Gold, damagevalue, continuetime, size: 4);
        (sword.sensor.velocity, sword.sensor.radius) = (new(Player.FacesRight ? BigSwordSpeed : -BigSwordSpeed, 0), 88);
        screenShake.Shake(6);
        Hear("skill-13-charge", HeroPosition);
    }

    public void CardLinkSwordEnemy(int arrowid, int damagevalue, float continuetime, int swordid)
    {
        var sword = listautoarrow.Take().Launch(HeroPosition, swordid, Percent.Up(Values.Attack(damagevalue)), continuetime, size: 2);
        (sword.Shuttles, sword.ArrowFrozen) = (true, arrowid == ColdLinkCard ? 1 : 0);
        Hear("skill-00-slash", HeroPosition);
    }

    /// <summary>Fires fall one after another into a ring around the hero.</summary>
    public void CardSkillFireSwordAllEnemy(int damagevalue)
    {
        for (var i = 0; i < Fires; i++)
        {
            var hearth = HeroPosition + Field.Spoke(i, Fires) * 50 * ArrowRange;
            var fire = Launch(hearth + new Vector2(0, FireHeight), swordid: 0, damagevalue, FireSeconds, size: 3);
            fire.FlyTo(hearth, seconds: 1, delay: 0.1f * i);
            fire.Icon.OpenFire();
        }
        sparks.Ring(HeroPosition, 50 * ArrowRange, Palette.Get("flame"));
        Hear("skill-04-fire", HeroPosition);
    }

    public void CardSkillTornadoEnemy(int damagevalue, int count, float continuetime)
    {
        for (var i = 0; i < count; i++)
        {
            var direction = Field.Spoke(i, count);
            var tornado = Launch(HeroPosition + direction * 200, swordid: 0, damagevalue, continuetime, size: 7);
            tornado.sensor.velocity = direction * TornadoSpeed;
            tornado.Icon.OpenTornado();
        }
        Hear("skill-07-wind", HeroPosition);
    }

    ArrowPrefabManager Launch(Vector2 place, int swordid, int percent, float seconds, float size = 1) =>
        listarrow.Take().Launch(place, swordid, Percent.Up(Values.Attack(percent)), seconds, size);

    Vector2 DirectionTo(ArrowEnemyPrefabManager enemy) => Field.Direction(HeroPosition, enemy.Place);
}
