namespace Halvex;

/// <summary>A hero whirls away, lands with a new star or profession, and then sees what each stat has gained.</summary>
public class HeroBrokenChangeManager : HeroPart
{
    const float SpinSeconds = 1.2f, RowSeconds = 0.5f;

    /// <summary>By <see cref="HeroBrokenChangeType"/>. For a star, the first stands there until he has landed.</summary>
    static readonly string[] titles = ["突破", "突破成功", "品阶提升", "觉醒成功", "转职成功"];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;      // the close button first
    public SceneObject[] Values, spinning;
    public SceneObject hint;
    public Text[] Herovalues, Changevalues;
    public Text TitleName, HeroName;
    public ProfessionFigure HeroProIcon;
    public StarBar stars;

    readonly Sequence sequence = new();

    /// <summary>A change without a new star comes from an order, even one that names the profession that he had.</summary>
    public static HeroBrokenChangeType TypeOf(HeroBrokenChangeInfo change) =>
        change.afterproid != change.beforeproid || change.afterstar == change.beforestar ? HeroBrokenChangeType.ChangePro
        : change.afterquality != change.beforequality ? HeroBrokenChangeType.BrokenQuality
        : change.afterstar > 8 ? HeroBrokenChangeType.BrokenStar
        : HeroBrokenChangeType.BrokenAwake;

    public void UpdateChangeInfo(HeroBrokenChangeInfo change)
    {
        sequence.Finish();
        Show();
        var type = TypeOf(change);
        (TitleName.text, HeroName.text) = (type == HeroBrokenChangeType.ChangePro ? "转职" : titles[0], Tables.getPlayerBaseInfo(change.heroid).name);
        (btns[0].active, hint.active) = (false, true);
        ShowHero(change, change.beforeproid, change.beforequality);
        stars.ShowHero(change.beforestar);
        ShowValues(change);

        sequence.Add(sceneObject, 0, SpinSeconds, Spin).Eased(Ease.Linear);
        sequence.At(sceneObject, SpinSeconds / 2, () => ShowHero(change, change.afterproid, change.afterquality));
        sequence.At(sceneObject, SpinSeconds, () =>
        {
            TitleName.text = titles[(int)type];
            TitleName.sceneObject.Bump();
            stars.ShowHero(change.afterstar);
            stars.sceneObject.parent!.Bump();
            World.Audio.Play(change.afterstar != change.beforestar ? "star-up" : "level-up");
        });
        foreach (var (index, row) in Values.Index())
            sequence.Pop(row, SpinSeconds + index * RowSeconds);
        sequence.At(sceneObject, SpinSeconds + (Values.Length - 1) * RowSeconds, () => (btns[0].active, hint.active) = (true, false));
    }

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    // The first tap ends the show, the next one closes.
    void OnButtonClick(SceneObject widget)
    {
        var waiting = hint.active;
        sequence.Finish();
        if (waiting)
            return;
        Hide();
        HeroScreen.CountUp();
    }

    // Away to nothing and back, in one turn.
    void Spin(float share)
    {
        var away = Ease.In.At(1 - Math.Abs(1 - 2 * share));
        foreach (var it in spinning)
            (it.rotation, it.scale) = (360 * Ease.InOut.At(share), new(1 - away));
    }

    // With a new profession the uniform is the news; else he is seen as his own page shows him.
    void ShowHero(HeroBrokenChangeInfo change, int profession, int quality)
    {
        HeroProIcon.Show(profession);
        if (change.heroskin != 0 && change.beforeproid == change.afterproid)
            HeroProIcon.IdleIcon.Play(Look.Actor(change.heroid, change.heroskin), HeroProIcon.IdleIcon.period);
        HeroName.color = GameConfig.colorlist[quality];
    }

    // What he has without his gear, as his page tells it.
    void ShowValues(HeroBrokenChangeInfo change)
    {
        var heroBaseInfobefore = Six(Tables.GetHeroInfo(change.beforestar, change.beforeprotype, change.beforequality, change.beforelv, Hero.reborn), change.beforeproid);
        var heroBaseInfoafter = Six(Tables.GetHeroInfo(change.afterstar, change.afterprotype, change.afterquality, change.afterlv, Hero.reborn), change.afterproid);
        foreach (var (stat, value) in heroBaseInfoafter.Index())
        {
            var heroBaseInfochange = value - heroBaseInfobefore[stat];
            Herovalues[stat].text = string.Format(ChineseConfig.PlayerInfo[stat + 1], value);
            (Changevalues[stat].text, Changevalues[stat].color) = ($"{heroBaseInfochange:+0;-0}", Palette.Get(heroBaseInfochange < 0 ? "red" : "green"));
        }

        static int[] Six(HeroFightBaseInfo own, int profession)
        {
            var its = Tables.getProfessionInfo(profession);
            return [own.hp + its.hp, own.atk + its.atk, own.intell + its.intell, own.def + its.def, own.res + its.res, own.technique + its.technique];
        }
    }
}

public static partial class HalvexStruct
{
    public enum HeroBrokenChangeType { BrokenStar = 1, BrokenQuality, BrokenAwake, ChangePro }
}
