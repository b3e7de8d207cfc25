using RiderDirectionType = Halvex.CityRiderPrefabManager.RiderDirectionType;

namespace Halvex;

/// <summary>One boat on the river, with the pirate in its way. It only draws.</summary>
public class LongBoatPrefabManager : ManagerBase
{
    const int EmptySkin = 90223, LargestSkinStep = 10;
    const float TrackUnits = 476, ItemSeconds = 10, IdleSeconds = 0.25f, WhipSeconds = 0.125f;

    /// <summary>A little more than the time between two lists, so that nothing stands while it waits for one.</summary>
    public const float GlideSeconds = 1.2f;

    // Bound by name from the document in assets/scenes.
    public SceneObject RiderPlayer, Enemy, Shield, ownMark, viewMark, figures, blow, bowWave;
    public Flipbook hull, Whip;
    public Image FlagBG;
    public Text FlageName, figuresText, blowText, place, gap;
    public Bar EnemyHp;

    public int playerGroup;

    int idle;
    long shownEnemyHp;
    bool expectsBlow;

    /// <summary>On a track of that width, from its middle.</summary>
    public static float PlaceOn(float width, int distance) =>
        MathF.Ceiling(Math.Clamp((float)distance / LongBoatManager.dismax, 0, 1) * width - width / 2);

    public void Init(int group, Action<int> view)
    {
        playerGroup = group;
        RiderPlayer.OnClick(_ => view(group));
        (FlageName.text, FlageName.color) = (LongBoatRankRow.NameOf(group), GameConfig.groupcolor[group]);
        FlagBG.color = GameConfig.groupcolor[group];
    }

    public void UpdateUI(LongBoatInfo boat, bool isOwn)
    {
        Glide(PlaceOn(TrackUnits, boat.distance));
        UpdatePlayerCountUI(boat.playercount, RiderDirectionType.Right);
        UpdateEnemy(Math.Max(0, boat.enemyhp), boat.enemyhpmax);
        ownMark.active = isOwn;
        figuresText.text = $"{boat.playercount}人  {LongBoatRankRow.SpeedOf(boat)}  助威{boat.quickcount * 10}%";
    }

    /// <summary>Its place in the race, and the metres to the boat in front.</summary>
    public void ShowStanding(int standing, int behind, bool rows)
    {
        (place.text, gap.text) = ($"{standing}", behind > 0 ? $"差{behind}米" : "");
        bowWave.active = rows;
    }

    public void HideStanding() => (place.text, gap.text, bowWave.active) = ("", "", false);

    /// <summary>The oars go in with the drum.</summary>
    public void Stroke()
    {
        if (bowWave.active)
            hull.Play(hull.frames, hull.period);
    }

    public void ShowBoarding(bool boarding, bool viewed) => (figures.active, viewMark.active) = (boarding, boarding && viewed);

    /// <summary>The next list shows what the player's fight has taken off the pirate.</summary>
    public void ExpectBlow() => expectsBlow = true;

    public void ShowWhip()
    {
        SkillWhip();
        After(ItemSeconds, HideWhip, realTime: true);
    }

    public void ShowShield()
    {
        Shield.active = true;
        After(ItemSeconds, HideShield, realTime: true);
    }

    void SkillWhip()
    {
        Whip.sceneObject.active = true;
        Whip.Play(Game.gameresource.Skill.Frames("com_Stab_"), WhipSeconds);
    }

    void HideWhip() => Whip.sceneObject.active = false;

    void HideShield() => Shield.active = false;

    // A boat that comes into view, or is back at the start for a new race, fades in at its place.
    void Glide(float place)
    {
        sceneObject.KillTweens();
        if (!sceneObject.active || place < sceneObject.position.X)
        {
            (sceneObject.active, sceneObject.alpha, sceneObject.position.X) = (true, 0, place);
            expectsBlow = false;
        }
        sceneObject.FadeTo(1, 0.3f).InRealTime();
        sceneObject.MoveXTo(place, GlideSeconds).Eased(Ease.Linear).InRealTime();
    }

    // The boat grows with every ten rowers.
    void UpdatePlayerCountUI(int playercount, RiderDirectionType direction)
    {
        UpdateRider(direction);
        var skin = Game.gamedata.getSkinInfo(EmptySkin + Math.Clamp(playercount / 10 * 2, 0, LargestSkinStep));
        if (skin.idle != idle)
            hull.Play(Game.gameresource.Skin.Frames($"skin_{idle = skin.idle}_"), IdleSeconds);
    }

    // It is painted facing left. The flag flies at the stern.
    void UpdateRider(RiderDirectionType direction)
    {
        var side = direction == RiderDirectionType.Left ? 1 : -1;
        hull.sceneObject.scale.X = side;
        FlagBG.sceneObject.position.X = side * Math.Abs(FlagBG.sceneObject.position.X);
    }

    void UpdateEnemy(long life, long most)
    {
        if (expectsBlow && life < shownEnemyHp)
            ShowBlow(shownEnemyHp - life);
        var share = most > 0 ? Math.Min(1, (float)life / most) : 0;
        EnemyHp.fill.sceneObject.KillTweens();
        if (Enemy.active)
            EnemyHp.fill.FillTo(share, 0.3f).InRealTime();
        else
            EnemyHp.value = share;
        Enemy.active = life >= 1;
        shownEnemyHp = life;
    }

    void ShowBlow(long damage)
    {
        expectsBlow = false;
        blowText.text = $"-{damage}";
        World.Audio.Play("hit");
        blow.Pop().Then(() => blow.FadeTo(0, 0.5f).Delayed(0.5f).InRealTime());
    }
}
