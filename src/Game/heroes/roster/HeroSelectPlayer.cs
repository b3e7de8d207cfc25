using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>The list of the player's heroes: on the hero screen those who grow there, in a team editor all of them.</summary>
public class HeroSelectPlayer : ManagerBase
{
    /// <summary>The faction filter of every hero list.</summary>
    public enum GroupType { All, Shu, Wei, Wu, Qun }

    public enum PlaneType { HeroInfo = 1, ClimbTower }

    public delegate void SelectPlayerClick(int uuid);

    const int Guide = 25;

    // Bound by name from the document in assets/scenes.
    public SceneObject skinButton, skinTick;
    public PlaneType planeType = PlaneType.HeroInfo;

    /// <summary>On the hero screen, those who grow elsewhere, the best first. A tap leads there.</summary>
    public EnchantPrefabInfo[]? companions;
    public Pager? companionPager;

    /// <summary>Is given the hero whose card is tapped in a team editor.</summary>
    public SelectPlayerClick? selectPlayerClick;

    /// <summary>A team editor's own marks on a card, such as the tick of those who are placed.</summary>
    public Action<PlayerCardManager, Hero>? marks;

    /// <summary>The uuid of the hero whom the hero panel shows.</summary>
    public int HeroSelectId;

    bool _skin;
    GroupType companionGroup;

    public List<Hero> selectherolist => pages.Listed;

    HeroPages pages => sceneObject.Get<HeroPages>();

    /// <summary>The others get levels and gear in the warehouse, and stars in the album.</summary>
    public static bool GrowsOnHeroScreen(Hero hero) => hero.InfoId == Collections.LeaderHeroId;

    public static IOrderedEnumerable<Hero> StrongestFirst(IEnumerable<Hero> heroes) =>
        heroes.OrderByDescending(hero => (hero.fightvalue, hero.quality, hero.star)).ThenBy(hero => hero.InfoId);

    /// <summary>By what each would be at the player's level, so that a great hero stands in front on the day he comes.</summary>
    public static IOrderedEnumerable<Hero> MostPromisingFirst(IEnumerable<Hero> heroes) =>
        StrongestFirst(heroes).OrderByDescending(hero => Game.Heroes.PromiseOf(hero.uuid));

    /// <summary>Brings every hero's fight value up to date. Each list of heroes does so when it opens.</summary>
    public static void RefreshPlayerList() => Game.playermanager.GetPlayerUUIDList().ForEach(uuid => Game.Heroes.Rate(uuid));

    public static void UpdatePlayerActivity() => Game.Heroes.UpdatePlayerActivity();

    public override void Show()
    {
        base.Show();
        RefreshPlayerList();
        UpdatePlayerinfo();
        Game.mainCityManager.rollInfoManager.ReloadAdList();
        if (planeType == PlaneType.HeroInfo)
            Game.Menu.guideManager.SetGuideStep(Guide);
    }

    public void UpdatePlayerinfo() => pages.Refresh();

    public void HeroNext() => Step(+1);

    public void HeroPrevious() => Step(-1);

    protected override void OnCreate()
    {
        pages.Init(UpdateSelectList, OnPlayerClick, Mark);
        skinButton.OnClick(_ =>
        {
            skinTick.active = _skin = !_skin;
            pages.Open();
        });
        if (companions == null)
            return;

        // The one card of this screen needs no pages.
        pages.pager.sceneObject.active = false;
        companionPager!.countlimit = companions.Length;
        companionPager.Init(UpdateCompanions);
        pages.refreshed = UpdateCompanions;
        foreach (var head in companions)
            head.sceneObject.OnClick(_ => Game.mainCityManager.wareHouseManager.Open(Game.playermanager.getPlayerInfoForHeroID(head.Itemid).uuid));
    }

    void UpdateCompanions()
    {
        if (companionGroup != pages.filter.Group)
            (companionGroup, companionPager!.Page) = (pages.filter.Group, 0);
        var others = MostPromisingFirst(Candidates().Where(hero => !GrowsOnHeroScreen(hero) && pages.filter.Admits(hero.InfoId))).ToList();
        companions!.Fill(companionPager!.PageOf(others), (head, hero) => head.UpdateHeadUI(hero.InfoId, showskin: true));
        pages.empty.sceneObject.active &= others.Count == 0;
    }

    IEnumerable<Hero> UpdateSelectList() => StrongestFirst(Candidates().Where(hero => planeType == PlaneType.ClimbTower || GrowsOnHeroScreen(hero)));

    IEnumerable<Hero> Candidates() => Game.playermanager.GetPlayerList()
        .Where(hero => !_skin || hero.skins.Any(skin => skin != Game.gamedata.getPlayerBaseInfo(hero.InfoId).skin));

    void Mark(PlayerCardManager card, Hero hero)
    {
        card.sceneObject.name = $"hero_{hero.InfoId}";
        if (planeType == PlaneType.HeroInfo)
        {
            card.CheckBroken();
            card.Tips.active |= Game.Heroes.CanGrow(hero);
        }
        marks?.Invoke(card, hero);
    }

    void OnPlayerClick(int uuid)
    {
        if (planeType == PlaneType.ClimbTower)
        {
            selectPlayerClick?.Invoke(uuid);
            return;
        }
        HeroSelectId = uuid;
        Game.Menu.heroManager.HideSelect();
    }

    int UpdateHeroIdx() => selectherolist.FindIndex(hero => hero.uuid == HeroSelectId);

    void Step(int by)
    {
        if (selectherolist.Count == 0)
            return;
        var HeroSelectIdx = (Math.Max(0, UpdateHeroIdx()) + by + selectherolist.Count) % selectherolist.Count;
        HeroSelectId = selectherolist[HeroSelectIdx].uuid;
        var panel = Game.Menu.heroManager.heroPlayerInfo;
        panel.heroExclusiveManager.CancelAll();     // nobody has asked to level this one's weapon
        panel.heroInfoManager.UpdateUI(equipinit: true);
    }
}
