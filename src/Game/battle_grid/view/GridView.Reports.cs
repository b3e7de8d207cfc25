using static Halvex.BattleReport;
using TurnState = Halvex.HalvexManager.TurnState;

namespace Halvex;

// What each report looks like. Each of these returns the seconds until the next may be played.
public partial class GridView
{
    const float PopUpSeconds = 0.5f, BurstSeconds = 0.6f, ArrivalSeconds = 0.4f, PromotionSeconds = 0.8f;
    const float AfterWalk = 0.1f, AfterDeed = 0.2f, AfterWasting = 0.3f;

    /// <summary>What eats away at a life over time, as it is seen.</summary>
    static readonly Skill Fire = new() { iconname = "fx_fire", count = 4, scale = 0.7f }, Poison = Fire with { iconname = "fx_poison" };

    /// <summary>The numbers come this far into a skill's frames.</summary>
    const float ImpactShare = 0.45f;

    BattleReport? last;
    Vector2 blowFrom;
    float breather;

    /// <summary>Where a strip names the phase, clear of bars and badges.</summary>
    float StripHeight => IsOpenField ? 238 : HalvexGameSettingInfo.head ? 348 : 464;

    public void Play(BattleReport report)
    {
        EndInterlude();
        var seconds = report switch
        {
            PhaseBegan began => ShowTurnBG(began),
            Joined joined => Arrive(joined.Unit),
            Moved moved => Walk(moved),
            Burst burst => BreakOut(burst),
            Cast cast => Swing(cast),
            Shielded shielded => StepIn(shielded),
            Hits hits => ShowHpText(hits.Changes),
            Fell fell => Death(fell),
            PromotionOffered offer => Offer(offer),
            Promoted promoted => Promote(promoted),
            ActionEnded => EndAction(),
            Marked => Light(),
            _ => 0,
        };
        (last, busyUntil) = (report, World.Clock.Time + seconds);
    }

    float ShowTurnBG(PhaseBegan began)
    {
        if (began is { Phase: TurnState.Player, Turn: 1 })
            FaceTheEnemy();
        phase = began.Phase;
        ShowPhase(began.Turn);
        HideBadges();
        CatchUp();
        if (phase == TurnState.Friend)
        {
            tipManager.Set($"友军回合:{began.Turn}");
            tipManager.OpenTip();
            return 0;
        }

        // Who only looks on needs no pause to gather himself, once he has seen the first turn.
        var isStrip = Battle.IsAutomatic && began.Turn > 1;
        banner.Place(isStrip ? StripHeight : null, isAutomatic: Battle.IsAutomatic && !Battle.Mode.IsAlwaysAutomatic);
        if (phase == TurnState.Enemy)
            banner.ShowTurnAnimatorEnemy(began.Turn);
        else
            banner.ShowTurnAnimatorPlayer(began.Turn);
        return isStrip ? 0 : TurnBanner.turntime;
    }

    // The heroes stand low in the picture, and what they look towards fills it.
    void FaceTheEnemy()
    {
        SeeAll(false);
        if (Battle.EnemyList.FirstOrDefault() is { } nearest)
            camera.Follow(field.PlaceOf(nearest.PlayerFloorManager));
        camera.Follow(field.PlaceOf(hand.Cursor));
    }

    float Arrive(PlayerInfo unit)
    {
        var figure = field.Add(unit);
        camera.Follow(figure.Place);
        sparks.Dust(figure.Feet, 1);
        sparks.Ring(figure.Place, GridField.Tile, unit.SideColor);
        ShowStanding();
        return ArrivalSeconds;
    }

    float Walk(Moved moved)
    {
        var figure = field.FigureOf(moved.Unit)!;
        var way = moved.Way.Select(field.PlaceOf).ToList();
        Attend(moved.Unit, way[^1]);
        sparks.Dust(figure.Feet, 0.7f);
        World.Audio.Play("steps");
        breather = AfterWalk;
        return figure.Walk(way);
    }

    float BreakOut(Burst burst)
    {
        var place = field.PlaceOf(burst.Unit.PlayerFloorManager);
        Attend(burst.Unit, place);
        sparks.Ring(place, 2 * GridField.Tile, gold);
        sparks.Rise(place, gold);
        screenShake.Shake(5);
        skillmanager.ShowAngrySkill(burst.Unit, burst.Skill, field.AreaOf(burst.Unit.PlayerFloorManager).Centre.Y);
        return BurstSeconds;
    }

    float Swing(Cast cast)
    {
        (blowFrom, breather) = (field.PlaceOf(cast.Caster.PlayerFloorManager), AfterDeed);
        Attend(cast.Caster, field.PlaceOf(cast.Aim));
        if (cast.Aim.playerinfo is { } target && target.Opposes(cast.Caster))
            UpdateHeadUI(target);
        if (HalvexGameSettingInfo.fight && cast.CloseUp is var (defender, damage))
        {
            skillmanager.HideAngrySkill();
            fightManager.UpdateFight(cast.Caster, defender, damage);
            return fightManager.Seconds;
        }

        // A burst is named on its portrait, and a plain blow needs no name.
        if (last is not Burst && cast.Skill.id != cast.Caster.PlayerAtkSkillId)
            mapHpManager.ShowSkillName(blowFrom, cast.Skill.name);
        var seconds = skillmanager.PlayerSkill(cast);
        return Battle.Reports.TryPeek(out var next) && next is Hits ? seconds - (1 - ImpactShare) * SkillStrokes.SecondsOf(cast.Skill) : seconds;
    }

    float StepIn(Shielded shielded)
    {
        var (figure, unit) = (field.FigureOf(shielded.Protector), field.FigureOf(shielded.Unit));
        if (figure == null || unit == null)
            return 0;
        figure.Strike(unit.Place, fromAfar: false);
        mapHpManager.ShowSkillName(figure.Place, $"{shielded.Protector.PlayerName}挺身相护");
        World.Audio.Play("skill-14-shield");
        return AfterDeed;
    }

    float ShowHpText(IReadOnlyList<ShowHpInfo> changes)
    {
        foreach (var change in changes)
        {
            if (field.FigureOf(change.player) is not { } figure)
                continue;
            camera.Follow(figure.Place);
            figure.SetLife(change.Life);
            mapHpManager.UpdateUI(figure.Place, change.losthp, change.tectype, change.misstype);
            if (change.losthp > 0)
                sparks.Rise(figure.Place, leaf);
            else if (change.losthp < 0 && !change.misstype)
                Wound(figure, change.tectype);
            if (last is Cast cast && change.player.Opposes(cast.Caster))
                UpdateHeadUI(change.player);
        }
        ShowStanding();
        return PopUpSeconds;
    }

    void Wound(UnitFigure figure, bool critical)
    {
        figure.TurnTo(blowFrom);
        figure.Flinch(blowFrom);
        sparks.Hit(figure.Place + new Vector2(0, 16), figure.Place - blowFrom, critical);
        screenShake.Shake(critical ? 9 : 2.5f);
        World.Audio.Play(critical ? "critical" : "hit");
    }

    float Death(Fell fell)
    {
        var (unit, skill) = (fell.Unit, Game.gamedata.getskill((int)SkillName.死亡));
        var figure = field.FigureOf(unit)!;
        Waste(figure);
        UpdateHeadUI(unit);
        field.Remove(unit);
        figure.Fall();
        strokes.Add(skill, figure.Place + new Vector2(0, 20), delay: AfterDeed);
        sparks.Dust(figure.Feet, 1.2f);
        World.Audio.Play("enemy-death");
        ShowStanding();
        halvexOptionManager.UpdateLevelInfo();
        TellOf(fell);

        // Those whom one blow has felled go down together.
        return Battle.Reports.TryPeek(out var next) && next is Fell ? AfterWalk : SkillStrokes.SecondsOf(skill);
    }

    void TellOf(Fell fell)
    {
        var paid = fell.Unit.IsEnemy && fell.Silver + fell.Gold > 0;
        if (paid)
        {
            tipManager.SetAddMoney(fell.Silver, fell.Gold);
            World.Audio.Play("coin");
        }
        if (!fell.Unit.IsSoldier)
            tipManager.SetExit(fell.Unit.PlayerName);
        if (paid || !fell.Unit.IsSoldier)
            tipManager.OpenTip();
    }

    float Offer(PromotionOffered offer)
    {
        HideBadges();
        halvexOptionManager.CloseDrawers();
        professionManager.SetPos(string.Join(';', offer.Professions), Battle.Promotions.SelectPro, offer.Unit.PlayerName);
        World.Audio.Play("popup");
        return 0;
    }

    float Promote(Promoted promoted)
    {
        var (unit, figure) = (promoted.Unit, field.FigureOf(promoted.Unit)!);
        professionManager.Hide();
        figure.ShowIdle();
        figure.SetLife(unit.PlayerHP);
        Attend(unit, figure.Place);
        sparks.Ring(figure.Place, 2 * GridField.Tile, gold);
        sparks.Rise(figure.Place, gold);
        World.Audio.Play("level-up");
        tipManager.Set($"{unit.PlayerName}转职为{unit.PlayerProfessionName}!");
        tipManager.OpenTip();
        return PromotionSeconds;
    }

    // A unit that only waits for the heroes to come near takes no time.
    float EndAction()
    {
        foreach (var figure in field.Figures)
            Waste(figure);
        CatchUp();
        var seconds = breather;
        breather = 0;
        return seconds;
    }

    // Fire, poison and what heals over time have no report: they are known by what is left of a life.
    void Waste(UnitFigure figure)
    {
        var change = Math.Max(0, figure.Unit.PlayerHP) - figure.Life;
        if (change == 0)
            return;
        figure.SetLife(figure.Unit.PlayerHP);
        mapHpManager.UpdateUI(figure.Place, change, tectype: false, misstype: false);
        breather = Math.Max(breather, AfterWasting);
        if (change > 0)
        {
            sparks.Rise(figure.Place, leaf);
            return;
        }
        strokes.Add(figure.IsBurning ? Fire : Poison, figure.Place);
        World.Audio.Play(figure.IsBurning ? "skill-04-fire" : "skill-19-poison");
    }

    /// <summary>Shows what waits for a tap. Whoever has walked up to several enemies is asked whom he strikes.</summary>
    public float Light()
    {
        field.ShowLights(Battle.Control.HasMarks);
        hand.Aim();
        if (Battle.Control.MustPick)
        {
            tipManager.Set("打哪一个？\n点别处，就不出手了");
            tipManager.OpenTip();
        }
        return 0;
    }

    void Attend(PlayerInfo unit, Vector2 scene)
    {
        camera.Follow(field.FigureOf(unit)?.Place ?? scene);
        camera.Follow(scene);
        UpdateHeadUI(unit);
    }

    /// <summary>Brings the figures to where the rules are. Only the side whose phase it is shows who has acted.</summary>
    void CatchUp()
    {
        var side = phase switch { TurnState.Player => PlayerType.Player, TurnState.Friend => PlayerType.Friend, _ => PlayerType.Enemy };
        foreach (var figure in field.Figures)
        {
            var unit = figure.Unit;
            if (unit.IsFrozen && !figure.frozen.active)
                sparks.Ring(figure.Place, GridField.Tile, frost);
            figure.SetLife(unit.PlayerHP);
            figure.ShowState(hasActed: unit.PlayerMoveType == side && unit.PlayerActionState == PlayerState.End, unit.IsFrozen);
            figure.SetTemper();
        }
        ShowStanding();
    }
}
