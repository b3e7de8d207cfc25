namespace Halvex;

/// <summary>The picker of a wish: the heroes who can be wished for, by faction.</summary>
public class WishListPlaneManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public FactionFilter btnselect;
    public Scroll Conent;
    public SceneObject Postion;

    Pool<WishListPrefab> listplayerprefab;

    static RecruitManager Hall => Game.Menu.recruitManager;

    protected override void OnCreate()
    {
        btns.OnClick(_ => Hide());
        btnselect.Init(UpdateSelectList);
        listplayerprefab = new(() =>
        {
            var cell = Documents.Create<WishListPrefab>("Prefab/WishPrefab", Postion);
            cell.sceneObject.OnClick(_ => WishListOnClick(cell));
            return cell;
        });
    }

    public override void Show()
    {
        base.Show();
        btnselect.Group = HeroSelectPlayer.GroupType.All;
        UpdateSelectList();
    }

    void WishListOnClick(WishListPrefab cell)
    {
        Hall.UpdateWishList(cell.HeroId);
        Hide();
    }

    void UpdateSelectList()
    {
        Conent.offset = Vector2.Zero;
        listplayerprefab.Fill(Hall.Wishes.Candidates(btnselect.Group), (cell, hero) => cell.UpdateUI(hero));
    }

    // Nothing in the game calls these.

    public static long GetTimeStamp(bool inSeconds) => RecruitManager.GetTimeStamp(inSeconds);
    public static void HideResultBtnManager() => Hall.recruitResultManager.HideResultBtnManager();
    public static void ShowResultBtnManager() => Hall.recruitResultManager.ShowResultBtnManager();
}
