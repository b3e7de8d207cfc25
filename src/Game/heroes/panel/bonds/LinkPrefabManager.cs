namespace Halvex;

/// <summary>One bond: the partner, the hero himself, and what it gives.</summary>
public class LinkPrefabManager : HeroPart
{
    const int BondLines = 5, Titles = 10;   // where they begin in ChineseConfig.HeroLinkQualityInfo
    const int UsualPercent = 8;

    // Bound by name from the document in assets/scenes.
    public EnchantPrefabInfo[] HeadUI;      // the partner, the hero
    public Text LinkName, LinkDesc;

    /// <summary>The hero's partner 1 to 4, and the line that says what owning him gives.</summary>
    public static (int Partner, string Text) Bond(int heroid, int quality, int number)
    {
        var links = Tables.getHeroLinkInfo(heroid);
        var partner = number switch { 1 => links.link1id, 2 => links.link2id, 3 => links.link3id, _ => links.link4id };
        var (name, percent) = (Tables.getPlayerBaseInfo(partner).name, links.PercentAt(quality) ?? UsualPercent);
        return (partner, string.Format(ChineseConfig.HeroLinkQualityInfo[BondLines + number], name, percent));
    }

    /// <summary>Row 0 is the team link, the others are the four partners.</summary>
    public void UpdateUI(int heroid, int quality, int row)
    {
        var (partner, text) = row == 0 ? (0, Tables.getHeroLinkInfo(heroid).desc) : Bond(heroid, quality, row);
        Show(heroid, partner, ChineseConfig.HeroLinkQualityInfo[Titles + row], text);
    }

    public void UpdateSelectUI(int heroid, int option)
    {
        var buff = Tables.getPlayerTeamLinkBuffInfo(LinkShowPlaneManager.BuffOf(heroid, option));
        Show(heroid, LinkShowPlaneManager.PartnerOf(heroid, option), buff.name, buff.desc);
    }

    public void UpdateDescUI(int heroid, int option, int tier)
    {
        var buff = Tables.getPlayerTeamLinkBuffInfo(LinkShowPlaneManager.FirstBuffOf(heroid, option) + tier);
        Show(heroid, LinkShowPlaneManager.PartnerOf(heroid, option), Tables.getHeroLinkInfo(heroid).teamname, buff.desc);
    }

    void Show(int heroid, int partner, string title, string text)
    {
        (LinkName.text, LinkDesc.text) = (title, text);
        HeadUI[0].UpdateHeadUI(partner, showskin: true);
        HeadUI[0].HideGameObject();
        HeadUI[0].EnchantIcon.color = Game.playermanager.CheckHeroId(partner) ? Color.White : Palette.Get("ink-soft");
        HeadUI[1].UpdateHeadUI(heroid, showskin: true);
    }
}
