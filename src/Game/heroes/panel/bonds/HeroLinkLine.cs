/*
 * Sums up a hero's bonds from the link table: first the team link with its faces, then the four
 * partners. A hero of soulteamlinktype 1 has a team link of his own choice, and once made, it
 * replaces the name, the text and the members. The record comes from the caller; who is owned is
 * asked of the player manager.
 */
namespace Halvex;

/// <summary>A hero's bonds at a glance: his team link with its members, and which of his four partners are owned.</summary>
public class HeroLinkLine : HeroPart
{
    // Bound by name from the document in assets/scenes.
    public Text TeamLinkName, TeamLinkDesc;
    public Text[] LinkNames;
    public Image TeamLinkIcon;
    public Image[] TeamsLinkHeroIcon, LinkIcons;
    public SceneObject unchosen;
    public Sprite[] baselinkicon;   // dark, lit

    public void UpdateUI(HalvexStruct.PlayerInfo hero)
    {
        var links = Tables.getHeroLinkInfo(hero.InfoId);
        // Type 0 drops ids of zero and below. The others are read just as
        // LinkShowPlaneManager.PartnerOf reads them, so that selectlinkidx counts in the same
        // list.
        var members = links.soulteamlinktype != 0 ? Tables.GetSkillids(links.teamlinklist) : GetLinkids(links.teamlinklist);
        (TeamLinkName.text, TeamLinkDesc.text, TeamLinkIcon.sprite) = (links.teamname, links.desc, baselinkicon[links.id != 0 ? 1 : 0]);
        unchosen.active = links.soulteamlinktype == 1 && hero.selectlinkid == 0;
        if (links.soulteamlinktype == 1 && hero.selectlinkid != 0)
        {
            var chosen = Tables.getPlayerTeamLinkBuffInfo(hero.selectlinkid);
            (TeamLinkName.text, TeamLinkDesc.text) = (chosen.name, chosen.desc);
            // Only the chosen partner stays: index 1 of two members leaves the second. An index
            // past the end leaves none, without an exception.
            members = [.. members.Skip(hero.selectlinkidx).Take(1)];
        }
        TeamsLinkHeroIcon.Fill([hero.InfoId, .. members], (head, heroid) => head.sprite = FaceOf(heroid));

        (int Hero, string Name)[] partners =
            [(links.link1id, links.link1name), (links.link2id, links.link2name), (links.link3id, links.link3name), (links.link4id, links.link4name)];
        foreach (var (index, partner) in partners.Index())
        {
            // As 0 or 1 it picks both the colour and the dark or lit icon.
            var owned = Game.playermanager.CheckHeroId(partner.Hero) ? 1 : 0;
            (LinkNames[index].text, LinkNames[index].color) = (partner.Name, GameConfig.linkcolor[owned]);
            LinkIcons[index].sprite = baselinkicon[owned];
        }
    }

    static List<int> GetLinkids(string listed) => Tables.GetListInt(listed).FindAll(heroid => heroid > 0);

    static Sprite? FaceOf(int heroid) =>
        Look.Of(Tables.getPlayerBaseInfo(heroid)).Wearing(Game.playermanager.getPlayerInfoForHeroID(heroid).useicon).Picture;
}
