/*
 * Holds the pages of the hero panel and the popups that they open. Show starts from the info tab
 * with all popups closed, and ShowPage then reveals the page of the current tab and lets it redraw
 * itself. OnCreate ties the tabs to the info page and gives two of them their marks.
 */
namespace Halvex;

/// <summary>The hero panel: the hero on his stage, and five tabs below him.</summary>
public class HeroPlayerInfo : ManagerBase
{
    /// <summary>
    /// The values index Planes and tabs.Leaves, so the order must match both: Exclusive is 3, the
    /// fourth plane.
    /// </summary>
    enum Page { Info, Talent, Profession, Exclusive, Reborn }

    const int Guide = 27;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] Planes;    // by Page
    public SceneObject back;
    public Tabs tabs;
    public HeroInfoManager heroInfoManager;
    public HeroTalentManager heroTalentManager;
    public HeroProfessManager heroProfessManager;
    public HeroExclusiveManager heroExclusiveManager;
    public HeroRebornManager heroRebornManager;
    public HeroSoldierManager heroSoldierManager;
    public ManagerBase[] popups;
    public HeroExpPanel ExpPanel;
    public HeroProTypePanel ProTypePanel;
    public HeroPiecePicker SelectPanel;
    public HeroPiecePanel SelectEquipPanel;
    public HeroInfoSkinlManager skinPanel;
    public LinkShowPlaneManager linkPanel;
    public HeroDetailInfoManager detailList;
    public HeroBrokenChangeManager changeDialog;
    public HeroRebirth rebirth;

    public override void Show()
    {
        base.Show();
        tabs.Index = (int)Page.Info;
        foreach (var popup in popups)
            popup.Hide();
        heroInfoManager.UpdateUI(equipinit: true);
        Game.Menu.guideManager.SetGuideStep(Guide);
    }

    /// <summary>Shows the page of the chosen tab as it is now.</summary>
    public void ShowPage()
    {
        Planes.ShowOnly(tabs.Index);
        // Info has no case, because Show and the callback given to tabs.Init draw that page.
        switch ((Page)tabs.Index)
        {
            case Page.Talent: heroTalentManager.UpdateUI(); break;
            case Page.Profession: heroProfessManager.ProfessionCardUpdate(); break;
            case Page.Exclusive: heroExclusiveManager.UpdateUI(); break;
            case Page.Reborn: heroRebornManager.UpdateUI(); break;
        }
    }

    protected override void OnCreate()
    {
        back.OnClick(_ => Game.Menu.heroManager.HidePlayer());
        tabs.Init(() => heroInfoManager.UpdateUI(equipinit: false));
        // The marks take a question, not an answer: the hero is read inside the lambda, so they
        // follow whoever is shown when asked. Both leaves must have a dot.
        tabs.Leaves[(int)Page.Info].dot!.Ask(() => heroInfoManager.CanRise);
        tabs.Leaves[(int)Page.Exclusive].dot!.Ask(() => new ExclusiveWeapon(Game.Holdings, heroInfoManager.HeroUUID).CanRise);
    }
}
