namespace Halvex;

/// <summary>A row of the recruiting screen: a place with its two draws, or the wish list with its two heroes.</summary>
public class RecruitPlaneManager : Component
{
    const int WishRow = 4, DrawsToGuarantee = 40;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] places;    // hall, furnace, wishing trees
    public Text Title, RemainTitle;
    public SceneObject TipBtn, counter;
    public RecruitPrefabManager[] Prefabs;
    public WishListPrefab[] wishListPrefabs;

    public int Recruitid;

    static HalvexManager Game => HalvexManager.instance;
    static RecruitManager Hall => Game.Menu.recruitManager;

    public static bool IsWishRow(RecruiteInfo row) => row.type == WishRow;

    protected override void OnCreate()
    {
        TipBtn.OnClick(_ => Hall.RecruitTipClick(this));
        foreach (var option in Prefabs)
            option.BuyBtn.OnClick(_ => Hall.RecruitOnClick(option));
        foreach (var cell in wishListPrefabs)
            cell.sceneObject.OnClick(_ => Hall.WishListOnClick(cell));
    }

    public void UpdateRecruitUI(RecruiteInfo row)
    {
        var isWish = IsWishRow(row);
        var isFurnace = (LotteryRollType)row.rolltype == LotteryRollType.Equip;
        var drawn = isWish || isFurnace ? Game.Role.lotteryEquip : Game.Role.lotteryHero;
        Recruitid = row.id;
        (Title.text, RemainTitle.text) = (row.title, string.Format(row.remaintitle, DrawsToGuarantee - drawn));
        places.ShowOnly(isWish ? 2 : isFurnace ? 1 : 0);

        counter.active = !isWish;
        Prefabs[0].UpdateUIInfo(row.count1, row.lotterypoolid1, row.quality1, row.title1, row.money1, row.id);
        Prefabs[1].UpdateUIInfo(row.count2, row.lotterypoolid2, row.quality2, row.title2, row.money2, row.id);
        wishListPrefabs.Fill(isWish ? [0, 1] : Array.Empty<int>(), (cell, slot) => cell.UpdateUI(Hall.Wishes[cell.WishIdx = slot]));
    }
}
