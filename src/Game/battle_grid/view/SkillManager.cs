namespace Halvex;

/// <summary>Shows a skill: the caster's swing, its frames and its sound, and for a burst the portrait that sweeps in.</summary>
public class SkillManager : ManageBase
{
    const float SlideSeconds = 0.25f, PortraitSeconds = 1.5f, ShadeSeconds = 0.2f, FramePeriod = 0.25f, OutOfSight = 720;

    /// <summary>By the skill's <c>music</c>.</summary>
    static readonly string[] audioClips =
    [
        "skill-00-slash", "skill-01-thrust", "skill-02-blow", "skill-03-arrow", "skill-04-fire", "skill-05-thunder", "skill-06-water",
        "skill-07-wind", "skill-08-curse", "skill-09-heal", "skill-10-horn", "skill-11-drum", "skill-12-strings", "skill-13-charge",
        "skill-14-shield", "skill-15-fall", "skill-16-roar", "skill-17-ice", "skill-18-fan", "skill-19-poison", "skill-20-summon",
        "skill-21-rebound", "skill-22-burst",
    ];

    // Bound by name from the document in assets/scenes.
    public SceneObject SkillBG, HeroAngryShow;
    public Flipbook HeroIdle;
    public Box HeroIdleBG;
    public Text AngrySkillName, caster;

    public Color own, hostile;

    static GridView View => Game.gridView;

    /// <summary>Returns the seconds until its frames are over.</summary>
    public float PlayerSkill(BattleReport.Cast cast)
    {
        var (skill, aim, figure) = (cast.Skill, View.field.PlaceOf(cast.Aim), View.field.FigureOf(cast.Caster));
        var flies = figure != null && skill.damagetype == (int)SkillType.AdDamage && Vector2.Distance(figure.Place, aim) > 1.1f * GridField.Tile;
        var delay = flies ? SkillStrokes.FlightSeconds : 0;
        figure?.Strike(aim, fromAfar: flies);
        if (flies)
            View.strokes.Throw(UnitLook.Weapon(cast.Caster.PlayerProfession), figure!.Place, aim);
        foreach (var tile in cast.Tiles.Distinct())
            View.strokes.Add(skill, View.field.PlaceOf(tile), mirrored: aim.X < figure?.Place.X, delay);

        if (audioClips.ElementAtOrDefault(skill.music) is { } sound)
            World.Audio.Play(sound);
        return delay + SkillStrokes.SecondsOf(skill);
    }

    /// <summary>It sweeps in over the half of the field in which the unit does not stand.</summary>
    public void ShowAngrySkill(PlayerInfo player, Skill skill, float unitHeight)
    {
        (AngrySkillName.text, AngrySkillName.color, caster.text) = (skill.name, Look.NameColor(player.PlayerQuality), player.PlayerName);
        HeroIdleBG.color = player.IsEnemy ? hostile : own;
        ShowIdle(player);

        HeroAngryShow.KillTweens();
        (HeroAngryShow.active, HeroAngryShow.position) = (true, new(-OutOfSight, unitHeight > 40 ? -230 : 300));
        HeroAngryShow.MoveXTo(0, SlideSeconds);
        SkillBG.KillTweens();
        SkillBG.FadeTo(1, ShadeSeconds).Then(() => SkillBG.FadeTo(0, 2 * ShadeSeconds).Delayed(ShadeSeconds));
        World.Audio.Play("skill-22-burst");
        After(PortraitSeconds, HideAngrySkill);
    }

    public void HideAngrySkill() => HeroAngryShow.MoveXTo(OutOfSight, SlideSeconds).Eased(Ease.In).Then(() => HeroAngryShow.active = false);

    void ShowIdle(PlayerInfo player) => HeroIdle.Play(player.IdleFrames, FramePeriod);

    /// <summary>Nothing of any skill is left.</summary>
    public void SkillFinish()
    {
        CancelAll();
        HeroAngryShow.KillTweens();
        SkillBG.KillTweens();
        (HeroAngryShow.active, SkillBG.alpha) = (false, 0);
        View.strokes.Clear();
    }
}
