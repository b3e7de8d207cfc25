namespace Halvex;

/// <summary>The hero screen: first the roster, then one hero's panel.</summary>
public class HeroManager : ManagerBase
{
    const int Roster = 0, Panel = 1, CompanionsEachSide = 2;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, Planes;
    public HeroSelectPlayer heroSelectPlayer;
    public HeroPlayerInfo heroPlayerInfo;
    public Flipbook leader;
    public HeroParade[] companions;
    public RedDot albumDot;

    SaveWatch save;

    public bool heroinfostatus => sceneObject.active;

    public void Init()
    {
        Game.Menu.activityManager.AddScan(HeroSelectPlayer.UpdatePlayerActivity);
        Game.Menu.activityManager.AddScan(Game.playermanager.UpdatePlayerEnchantActivity);
        Game.Menu.Dot("hero_btn").Ask(() => Game.playermanager.GetPlayerList().Exists(hero => HeroSelectPlayer.GrowsOnHeroScreen(hero) && Game.Heroes.CanGrow(hero)));
    }

    public override void Show()
    {
        base.Show();
        ShowSelect();
    }

    public void ShowSelect()
    {
        Planes.ShowOnly(Roster);
        heroSelectPlayer.Show();
        Parade();
    }

    public void ShowPlayer()
    {
        Planes.ShowOnly(Panel);
        heroPlayerInfo.Show();
    }

    public void HidePlayer() => ShowSelect();

    public void HideSelect() => ShowPlayer();

    /// <summary>Draws the hero panel anew if it is open: the forge has changed what he wears.</summary>
    public void Refresh()
    {
        if (heroinfostatus && Planes[Panel].active)
            heroPlayerInfo.heroInfoManager.UpdateUI(equipinit: false);
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        albumDot.Ask(() => Game.Heroes.Album.ChcekPictureScroll());
    }

    // Album and warehouse open over the roster, and change those who stand in it.
    protected override void OnFrame()
    {
        if (!save.HasChanged() || !Planes[Roster].active)
            return;
        heroSelectPlayer.UpdatePlayerinfo();
        Parade();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "warehouse_btn": Game.mainCityManager.wareHouseManager.Show(); break;
            case "album_btn": Game.Menu.Enter("seal_btn"); break;
            case "close_btn": Hide(); break;
        }
    }

    void Parade()
    {
        var heroes = HeroSelectPlayer.StrongestFirst(Game.playermanager.GetPlayerList()).ToLookup(HeroSelectPlayer.GrowsOnHeroScreen);
        leader.Play(Look.Actor(Collections.LeaderHeroId, heroes[true].FirstOrDefault().useskin), leader.period);
        foreach (var (side, parade) in companions.Index())
            parade.Show([.. heroes[false].Where((_, rank) => rank % companions.Length == side).Take(CompanionsEachSide)], places: 0);
    }
}
