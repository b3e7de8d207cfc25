/*
 * Compares the hero tables with one another, so that an id in one row leads to a row that fits it
 * in another. Check runs five groups in turn: the heroes with their factions, fragments and skins,
 * talents, links, and the buffs of the links. The groups pass nothing on, but several of them
 * measure references against the same two filtered sheets, Recruitable and Costumes. Many
 * references must also point back: a hero names a skin or a fragment, and that row must name the
 * same hero.
 */
namespace Halvex.Tests.Content;

/// <summary>The heroes, and what each of them brings along: fragments, skins, a talent and links.</summary>
public class HeroRules : Rules
{
    /// <summary>
    /// CheckHeroes lets Soldier stand without open 1. Leader gets no such exception and is only
    /// required to exist.
    /// </summary>
    const int Soldier = 2, Leader = 149;

    /// <summary>
    /// The filter runs again at each use. A table that refers to this sheet instead of Heroes
    /// rejects a hero whose open is not 1, even if his row exists.
    /// </summary>
    Sheet<PlayerBaseInfo> Recruitable => Heroes.Those(hero => hero.open == 1, "open heroes");

    Sheet<SkinInfo> Costumes => Skins.Those(skin => skin.icontype == 1, "costumes");

    protected override void Check()
    {
        CheckHeroes();
        CheckFragmentsAndSkins();
        CheckTalents();
        CheckLinks();
        CheckLinkBuffs();
    }

    /// <summary>
    /// A hero's main skin must be a costume that names him in heroid, while skin1 to skin3 may be
    /// none. His basicpro must be a profession of level 1, since the walk through the tree starts
    /// there.
    /// </summary>
    void CheckHeroes()
    {
        // The grid battle knows the others by number, for their links.
        Heroes.Needs(Soldier, Leader, 16, 22, 33, 35, 44, 59, 87, 108, 111, 112, 113, 138, 139, 145)
            .Written(hero => [hero.name])
            .Unique(hero => hero.name)
            .Within(hero => hero.group, 1, 4)
            .Within(hero => hero.quality, 2, 5)
            .Positive(hero => [hero.level])
            .Each(hero => hero.open == 1 || hero.id == Soldier, "without open 1 he is taken from the player at the next start")
            .Each(hero => !Skins.Has(hero.iconid), "its iconid would be taken for the skin of that id")
            .Refers(hero => hero.basicpro, Professions.Those(profession => profession.level == 1, "first ranks"))
            .Refers(hero => hero.skin, Costumes)
            .Refers(hero => [hero.skin1, hero.skin2, hero.skin3], Costumes.OrNone)
            .Each(hero => Skins[hero.skin].heroid == hero.id, "its skin belongs to another hero")
            .Each(WalksTheProfessionTree, "professionid1 to professionid4 must lead from basicpro through the tree");

        // Being open brings further duties: a talent, a row in Links under the hero's own id, and
        // a fragment that points back. Hero 50 with brokenid 700 needs targetid 50 in fragment
        // 700.
        Recruitable.Refers(hero => hero.talentid, Talents)
            .Refers(hero => hero.id, Links)
            .Each(hero => Fragments[hero.brokenid].targetid == hero.id, "brokenid must name a fragment whose targetid is this hero");

        Factions.Needs(1, 2, 3, 4)
            .Written(faction => [faction.name, faction.groupname, faction.herolist])
            .Lists(faction => faction.herolist, Recruitable);
    }

    /// <summary>
    /// Pairs each of the four ids with the one after it, which makes three steps. The road 1, 11,
    /// 12, 13 needs basicpro 1, then 11 in the zhaungzhi of 1, 12 in that of 11 and 13 in that of
    /// 12.
    /// </summary>
    bool WalksTheProfessionTree(PlayerBaseInfo hero)
    {
        int[] road = [hero.professionid1, hero.professionid2, hero.professionid3, hero.professionid4];
        return road[0] == hero.basicpro && road.Zip(road[1..]).All(step => Ids.In(Professions[step.First].zhaungzhi, ';').Contains(step.Second));
    }

    void CheckFragmentsAndSkins()
    {
        Fragments.Refers(fragment => fragment.targetid, Recruitable).Positive(fragment => [fragment.targetcount]);
        Skins.Refers(skin => skin.heroid, Heroes.OrNone).Positive(skin => [skin.icon, skin.idle]);
        // Costume and portrait are tied by their ids alone: costume 300 of hero 50 needs skin 301,
        // also of hero 50 and with an icontype other than 1. A new skin must not be put between
        // the two. Costumes with heroid 0 are exempt.
        Costumes.Those(skin => skin.heroid != 0)
            .Each(skin => Skins[skin.id + 1] is { icontype: not 1 } portrait && portrait.heroid == skin.heroid,
                "the id after a costume must be its portrait");
    }

    /// <summary>
    /// The talent holds copies of its skills' texts, so whoever edits a skill's name or desc must
    /// edit the talent too. A skill "Slash" with the text "Hits twice" demands "【Slash】Hits twice".
    /// A soulskillid of 0 means no soul skill, and souldesc is then not compared.
    /// </summary>
    void CheckTalents() =>
        Talents.Refers(talent => talent.heroid, Heroes)
            .Refers(talent => talent.angryskillid, Skills.Those(skill => skill.angryskill == 1, "anger skills"))
            .Refers(talent => talent.soulskillid, Skills.OrNone)
            .Each(talent => talent.angryskilltype != 1 || Skills[talent.angryskillid].target == (int)SkillTargetType.Player,
                "with angryskilltype 1 the skill would give its passive to opponents")
            .Each(talent => talent.angryskilldesc == $"【{Skills[talent.angryskillid].name}】{Skills[talent.angryskillid].desc}",
                "angryskilldesc must repeat the 【name】 and the text of its skill")
            .Each(talent => talent.soulskillid == 0 || talent.souldesc == Skills[talent.soulskillid].desc,
                "souldesc must repeat the text of its skill");

    void CheckLinks()
    {
        // The set drops repeated ids, so its count shows whether all five differ: 5, 8, 8, 9, 10
        // leaves four and fails.
        Links.Refers(link => [link.id, link.link1id, link.link2id, link.link3id, link.link4id], Recruitable)
            .Each(link => new HashSet<int> { link.id, link.link1id, link.link2id, link.link3id, link.link4id }.Count == 5,
                "a hero is linked to four different others")
            .Within(link => link.teamlinktype, 0, 17)
            .Within(link => link.soulteamlinktype, 0, 1);

        // An ordinary link takes its single buff from linkbuffid; linkbufflist is looked at for
        // soul links below.
        Links.Those(link => link.soulteamlinktype == 0)
            .Lists(link => link.teamlinklist, Recruitable)
            .Refers(link => link.linkbuffid, LinkBuffs);

        // Each id in linkbufflist stands for three rows in succession: "100;200" needs the link
        // buffs 100, 101, 102, 200, 201 and 202.
        Links.Those(link => link.soulteamlinktype == 1)
            .Lists(link => link.teamlinklist, Recruitable, ';')
            .Each(link => (Ids.In(link.teamlinklist, ';'), Ids.In(link.linkbufflist, ';')) is ([_, _], [_, _]),
                "a soul link offers two partners and two buffs")
            .Refers(link => [.. Ids.In(link.linkbufflist, ';').SelectMany(first => Ids.From(first, first + 2))], LinkBuffs,
                "linkbufflist, in its three steps,");
    }

    /// <summary>
    /// The limits on repeated effects count over the lists that Effects joins, so one Ridicule in
    /// bufflist and another in finishinit already break the rule.
    /// </summary>
    void CheckLinkBuffs() =>
        LinkBuffs.Refers(link => link.heroid, Heroes)
            // When bufflist is given out, half the team does not stand yet: buffs for others belong in finishinit.
            .Lists(link => link.bufflist, FightBuffs.Those(buff => buff.addtype == 0, "buffs for oneself"))
            .Lists(link => link.angrybufflist, FightBuffs)
            .Lists(link => link.atkbufflist, FightBuffs)
            .Lists(link => link.finishinit, FightBuffs)
            .Each(link => link.atkbufflist == "" || Effects(link).Contains(FightBuffType.AtkTwoAddLinkBuff),
                "nothing sets off its atkbufflist without a buff of effect 76")
            .Each(link => GridBattleRules.NamingABuff.All(effect => Effects(link).Count(held => held == effect) < 2),
                "two buffs of one effect that names a buff add up to a wrong id")
            .Each(link => Effects(link).Count(effect => effect == FightBuffType.Ridicule) < 2, "two protectors add up to a wrong hero");

    /// <summary>
    /// Gives the bufftype1 of the buffs in three lists, and leaves out angrybufflist, so a buff
    /// there neither sets off atkbufflist nor counts as a repetition. An empty list in the middle
    /// gives a text such as "12,,7", which Ids.In has to cope with.
    /// </summary>
    IEnumerable<FightBuffType> Effects(PlayerTeamLinkBuffInfo link) =>
        Ids.In($"{link.bufflist},{link.atkbufflist},{link.finishinit}").Select(id => (FightBuffType)FightBuffs[id].bufftype1);
}
