namespace Halvex;

/// <summary>A hero's bonds in full or, for one who may choose, the two partners and the three tiers of each.</summary>
public class LinkShowPlaneManager : HeroPart
{
    const int NormalPlane = 0, SelectPlane = 1, DescPlane = 2;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, Planes, chosen;
    public LinkPrefabManager[] LinkUI, SelectLinkUI, DescLinkUI;
    public Text[] partners;

    int heroid;

    /// <summary>The team link buff that a choice gives now. It grows with the partner's third and seventh rebirth.</summary>
    public static int BuffOf(int heroid, int option) => FirstBuffOf(heroid, option)
        + Game.playermanager.getPlayerInfoForHeroID(PartnerOf(heroid, option)).reborn switch { < 3 => 0, <= 6 => 1, _ => 2 };

    public static int FirstBuffOf(int heroid, int option) => Tables.GetSkillids(Tables.getHeroLinkInfo(heroid).linkbufflist).ElementAtOrDefault(option);

    public static int PartnerOf(int heroid, int option) => Tables.GetSkillids(Tables.getHeroLinkInfo(heroid).teamlinklist).ElementAtOrDefault(option);

    public void UpdateLinkUI(int hero, int quality)
    {
        Open(hero, NormalPlane);
        foreach (var (index, row) in LinkUI.Index())
            row.UpdateUI(hero, quality, index);
    }

    public void UpdateSelectLinkUI(int hero)
    {
        Open(hero, SelectPlane);
        var record = Game.playermanager.getPlayerInfoForHeroID(hero);
        foreach (var (option, row) in SelectLinkUI.Index())
        {
            row.UpdateSelectUI(hero, option);
            chosen[option].active = record.selectlinkid != 0 && record.selectlinkidx == option;
        }

        // The choice takes the place of the normal view, so the four who count by being owned are named here.
        foreach (var (index, line) in partners.Index())
        {
            var (partner, text) = LinkPrefabManager.Bond(hero, record.quality, index + 1);
            (line.text, line.color) = (text, GameConfig.linkcolor[Game.playermanager.CheckHeroId(partner) ? 1 : 0]);
        }
    }

    public void UpdateDescLinkUI(int hero, int option)
    {
        Open(hero, DescPlane);
        foreach (var (tier, row) in DescLinkUI.Index())
            row.UpdateDescUI(hero, option, tier);
    }

    public void Select(int hero, int option)
    {
        var roster = Game.playermanager;
        if (roster.CheckHeroId(PartnerOf(hero, option)))
            roster.UpdatePlayerInfo(roster.getPlayerInfoForHeroID(hero) with { selectlinkid = BuffOf(hero, option), selectlinkidx = option });
        else
            Game.alertManager.ShowAlertType(RtAlertInfo.HeroNoExist);
        Close();
    }

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "select_btn_1": Select(heroid, 0); break;
            case "select_btn_2": Select(heroid, 1); break;
            case "desc_1": UpdateDescLinkUI(heroid, 0); break;
            case "desc_2": UpdateDescLinkUI(heroid, 1); break;
            case "descbg": Planes.ShowOnly(SelectPlane); break;
            case "clickbg" or "selectbg": Close(); break;
        }
    }

    void Open(int hero, int plane)
    {
        Show();
        heroid = hero;
        Planes.ShowOnly(plane);
    }

    void Close()
    {
        Hide();
        HeroScreen.UpdateHeroLinkUI();
    }
}
