using static Halvex.HalvexGameSettingInfo;
using static Halvex.HeadManager;

namespace Halvex;

/// <summary>The battle's switches in the bottom bar, and its two drawers: the side panel, and what kill points buy.</summary>
public class HalvexOptionManager : ManageBase
{
    const int EndlessOutside = 8, OptionOutside = 9, ScaleButton = 10, EndlessButton = 11, WholeButton = 12;
    const float SlideSeconds = 1, SlideUnits = 330, TipSeconds = 1;

    static readonly string[] mapscletext = ["正常", "放大x2"], timescaletext = ["暂停", "普通", "加速x2", "加速x3", "加速x4"];
    static readonly string[] autotext = ["手动", "自动"], fighttext = ["动画关", "动画开"], headtext = ["位置1", "位置2"];
    static readonly string[] wholeWords = ["全图", "近看"];
    static readonly string[] endlesstext = ["攻击{0}", "防御{0}"];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject[] _opens;    // the side panel is closed, is open; the same for the kill points
    public SceneObject OptionMovePlane, shop, _tip, affordable, autoOn;
    public Button restAll;
    public Text timebtntext, autobtntext, fightbtntext, headbtntext, saclebtntext, wholetext, atktext, deftext;
    public Figure pointtext;
    public Figure[] prices;         // of recovery, attack and defence

    bool _open, _endlessopen;
    float slidIn, home;

    public bool HasOpenDrawer => _open || _endlessopen;

    static GridView View => Game.gridView;
    static KillPoints Points => View.Battle.Points;

    public void UpdateShowBtn()
    {
        // The open field doesn't move, so plates on it would cover its corner for ever.
        btns[ScaleButton].active = btns[WholeButton].active = restAll.sceneObject.active = View.Battle.Mode is StageFight;
        btns[EndlessButton].active = View.Battle.Mode.PointsForKill > 0;
        CloseDrawers();
    }

    public void UpdateUI()
    {
        autoOn.active = View.Battle.IsAutomatic;
        (timebtntext.text, autobtntext.text) = (timescaletext[speed], Word(autotext, autoOn.active));
        (fightbtntext.text, headbtntext.text, saclebtntext.text) = (Word(fighttext, fight), Word(headtext, head), Word(mapscletext, scale));
        wholetext.text = Word(wholeWords, View.camera.SeesAll);
        (View.playerhead.uiplace, View.enemyhead.uiplace) = head ? (UIPlace.LeftUP, UIPlace.RightUP) : (UIPlace.LeftDown, UIPlace.RightDown);
        View.playerhead.UpdateHeadPos();
        View.enemyhead.UpdateHeadPos();
        UpdateLevelInfo();
    }

    public void UpdateLevelInfo()
    {
        (atktext.text, deftext.text) = (string.Format(endlesstext[0], Points.atklevel), string.Format(endlesstext[1], Points.deflevel));
        pointtext.Show(Points.point);
        foreach (var (tag, price) in prices.Zip([KillPoints.RecoverPrice, Points.AttackPrice, Points.DefencePrice]))
        {
            tag.Show(price);
            tag.sceneObject.Get<Text>().color = Palette.Get(Points.point >= price ? "paper-light" : "flame");
        }
        affordable.active = Points.point >= KillPoints.RecoverPrice;
    }

    public void CloseDrawers()
    {
        Open(option: false, endless: false);
        OptionMovePlane.KillTweens();
        OptionMovePlane.active = false;
        slidIn = 0;
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        home = OptionMovePlane.position.X;
    }

    // In the turn of the others, and while somebody acts, there is nobody to rest.
    protected override void OnFrame()
    {
        restAll.interactable = View is { IsOpen: true, Battle.Loop.WaitsForPlayer: true };
        restAll.sceneObject.alpha = restAll.interactable ? 1 : 0.5f;
    }

    static string Word(string[] words, bool on) => words[on ? 1 : 0];

    void OnButtonClick(SceneObject widget)
    {
        if (!View.IsOpen)
            return;
        switch (widget.name)
        {
            case "Speed": World.Clock.Speed = speed = speed % TopSpeed + 1; Save(); break;
            case "Auto" when View.Battle.Mode.IsAlwaysAutomatic: View.tipManager.Set("此战由众将自行作战"); View.tipManager.OpenTip(); break;
            case "Auto": auto = !auto; Save(); break;
            case "Fight": fight = !fight; Save(); break;
            case "Head": head = !head; break;
            case "Scale": scale = !scale; View.UpdateMapScale(); break;
            case "Whole": View.SeeAll(!View.camera.SeesAll); break;
            case "RestAll": View.gameselect.CloseSelect(); View.Battle.Control.PlayerRest(); break;
            case "Option": Open(option: !_open, endless: false); break;
            case "EndlessOption": Open(option: false, endless: !_endlessopen); break;
            case "Outside": Open(option: false, endless: false); break;
            case "Recover": Bought(Points.BuyRecovery(), "heal"); break;
            case "Atk": Bought(Points.BuyAttack(), "skill-11-drum"); break;
            case "Def": Bought(Points.BuyDefence(), "skill-14-shield"); break;
        }
        UpdateUI();
    }

    void Bought(bool paid, string sound)
    {
        World.Audio.Play(paid ? sound : "error");
        if (paid)
            View.Hearten();
        else
            ShowTip();
    }

    void ShowTip()
    {
        _tip.Pop();
        After(TipSeconds, HideTip, realTime: true);
    }

    void HideTip() => _tip.active = false;

    void Open(bool option, bool endless)
    {
        if (option != _open)
            UndateOptionPanel(option);
        btns[OptionOutside].active = _open = option;
        UndateOptionEndLessPanel(endless);
        _opens.ShowOnly(_open ? 1 : 0, _endlessopen ? 3 : 2);
        View.gameselect.CloseSelect();
        World.Input.Focus = null;
    }

    void UndateOptionEndLessPanel(bool opens) => btns[EndlessOutside].active = shop.active = _endlessopen = opens;

    // Most of the way is done at once; the rest of its second it settles.
    void UndateOptionPanel(bool opens)
    {
        var from = slidIn;
        OptionMovePlane.KillTweens();
        OptionMovePlane.active = true;
        Slide(0);
        OptionMovePlane.Animate(SlideSeconds, Slide).Eased(Ease.Linear).InRealTime().Then(() => OptionMovePlane.active = opens);

        void Slide(float share)
        {
            slidIn = float.Lerp(opens ? 1 : 0, from, MathF.Pow(1 - share, 8));
            OptionMovePlane.position.X = home + SlideUnits * (1 - slidIn);
        }
    }
}
