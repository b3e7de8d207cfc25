using GroupType = Halvex.HeroSelectPlayer.GroupType;

namespace Halvex;

/// <summary>The album: a scroll for every hero, by faction. It is where companions are recruited from fragments and gain their stars.</summary>
public class PictureScrollManager : ManagerBase
{
    const int Guide = 33;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject TipPlane;
    public Tabs tabs;       // the four factions
    public Scroll view;
    public Grid Content;
    public Text TotalDesc, collected;
    public PictureScrollLevelUpManager pictureScrollLevelUp;

    Pool<PictureScrollPrefabManager> listselect;

    static AlbumStore Album => Game.Collections.Album;

    GroupType groupType => (GroupType)(tabs.Index + 1);

    /// <summary>What album or records add to every hero, in three lines.</summary>
    public static string Describe(params int[] bonus) => string.Concat(ChineseConfig.ValueAdd.Zip(bonus, (line, value) => string.Format(line, value)));

    public void Init()
    {
        Game.Menu.Dot("seal_btn").Ask(() => Game.Heroes.Album.ChcekPictureScroll());
        Game.Menu.Dot("picturescroll_btn").Ask(() => Game.Menu.HasLevelFor("picturescroll_btn") && Game.Heroes.Album.ChcekPictureScroll());
    }

    public override void Show()
    {
        base.Show();
        TipPlane.active = false;
        pictureScrollLevelUp.Hide();
        tabs.OpenAtDot((int)GroupType.Wei - 1);
        OpenTab();
        Game.Menu.guideManager.SetGuideStep(Guide);

        // The guide points at the first row.
        if (Game.Menu.guideManager.sceneObject.active)
            view.offset = Vector2.Zero;
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        tabs.Init(OpenTab);
        foreach (var (index, tab) in tabs.Leaves.Index())
            tab.dot!.Ask(() => Game.Heroes.Album.ChcekPictureScroll((GroupType)(index + 1)));
        listselect = new(AddCell);
        pictureScrollLevelUp.changed = UpdateSelectList;
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "tips_btn": TipPlane.active = true; break;
            case "tipsclose_btn": TipPlane.active = false; break;
            case "close_btn": Hide(); break;
        }
    }

    PictureScrollPrefabManager AddCell()
    {
        var cell = Documents.Create<PictureScrollPrefabManager>("Prefab/PictureScrollPrefab", Content.sceneObject);
        cell.sceneObject.name = $"cell_{Content.sceneObject.Children.Count}";
        new[] { cell.sceneObject, cell.LevelUpBtn }.OnClick(_ => pictureScrollLevelUp.UpdateUI(Album.getPlayerPictureScrollInfo(cell.HeroID)));
        return cell;
    }

    // At the top, or where the lowest scroll that waits is in the second row.
    void OpenTab()
    {
        UpdateSelectList();
        var lowest = listselect.All.ToList().FindLastIndex(cell => cell.sceneObject.active && cell.levelup);
        view.sceneObject.Arrange();
        view.offset = new(0, (lowest / Content.columns - 1) * Content.cell.Y);
    }

    void UpdateSelectList()
    {
        List<PictureScrollList> pictureScrollselectList =
        [
            .. Game.gamedata.getPictureScrollList().Where(row => row.group == (int)groupType)
                .OrderByDescending(row => row.quality).ThenBy(row => row.idx),
        ];
        listselect.Fill(pictureScrollselectList, (cell, row) => cell.UpdateUI(Album.getPlayerPictureScrollInfo(row.heroid)));
        UpdateDesc(Album.playerPictureScrollAddInfo);
    }

    void UpdateDesc(PlayerPictureScrollAddInfo sum)
    {
        TotalDesc.text = Describe(sum.hp, sum.atk, sum.intell, sum.def, sum.res, sum.damage, sum.remit);
        collected.text = $"已点亮 {Album.Scrolls.Count(scroll => scroll.star > 0)}/{Album.Scrolls.Count()}";
    }
}
