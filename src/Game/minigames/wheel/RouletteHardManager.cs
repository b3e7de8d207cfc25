/*
 * Lets the player choose a level and a wager before a run starts. Show fills the level cells from
 * the game data, picks the first one and sets a wager of one step, or less if fewer tallies are
 * owned. Each change of wager is written to RouletteManager at once, while the level is handed
 * over only on confirm, through SetLevelId, which builds a new run for it.
 */
namespace Halvex;

/// <summary>The choice of level and wager before a run. The tallies are only shown to heaven, never spent.</summary>
public class RouletteHardManager : ManagerBase
{
    const int WagerStep = 10, MostTallies = 10;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, Selects;
    public SceneObject SelectBtn;
    public Text[] names, terms;
    public Text DescText, ItemCountText, wagerNote;

    public int hardid, roulettebet;

    List<RouletteLevel> rouleteLevels = [];

    static RouletteManager Wheel => Game.Menu.rouletteManager;

    static int Tallies => Game.Items.GetPlayerItemCount(ItemConfig.HeavenTally);

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        Selects.OnClick(OnSelectClick);
    }

    public override void Show()
    {
        base.Show();
        // Must come before OnSelectClick, which reads the levels loaded here.
        UpdateListItem();
        OnSelectClick(Selects[0]);
        UpdateRoulettebet(WagerStep);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "add_btn10": UpdateRoulettebet(roulettebet + WagerStep); break;
            case "add_btnmax": UpdateRoulettebet(Tallies); break;
            // The guarded case has to stand above the plain one, or a wager of 0 would start a
            // run.
            case "confirm_btn" when roulettebet <= 0: Game.alertManager.ShowAlertType(RtAlertInfo.NoItem); break;
            case "confirm_btn": Wheel.SetLevelId(hardid); Hide(); break;
            case "close_btn": Wheel.Hide(); break;
        }
    }

    void OnSelectClick(SceneObject choice)
    {
        // Cells and levels are matched by place alone. Past the end of the list a default level
        // comes back, with id 0 and no text.
        var level = rouleteLevels.ElementAtOrDefault(Array.IndexOf(Selects, choice));
        hardid = level.id;
        DescText.text = level.desc ?? "";
        SelectBtn.SetParent(choice);
    }

    void UpdateListItem()
    {
        rouleteLevels = Game.gamedata.getRouleteLevelInfoList();
        foreach (var (place, choice) in Selects.Index())
        {
            var level = rouleteLevels.ElementAtOrDefault(place);
            (choice.name, choice.active) = ($"select_{level.id}", level.id != 0);
            (names[place].text, terms[place].text) = (level.name ?? "", $"{level.turn}转 · 每道{level.addpoint}钱");
        }
    }

    void UpdateRoulettebet(int wanted)
    {
        // Capped by what the player owns: with 25 tallies the steps go 10, 20, 25, and with none
        // the wager is 0, which confirm refuses.
        Wheel.roulettebet = roulettebet = Math.Min(Tallies, wanted);
        ItemCountText.text = $"x{roulettebet}";
        wagerNote.text = roulettebet > 0
            ? $"渡劫成功，剩下的每个金钱换{roulettebet}银币。\n问天筹只看不收{(Tallies < MostTallies ? "，商城的“天劫礼包”还有" : "")}。"
            : "<color=cinnabar>还没有问天筹。</color>\n首日任务送两枚，商城的“天劫礼包”也有。";
    }
}
