/*
 * Checks what a unit has once it is set up from its hero record: skills from the talent, partner
 * and buffs from the link, triggers from worn gear, and opening anger. Most tests use one small
 * set of tables, in which the hero id leads through talent or link rows to skills and buffs. The
 * last test runs the shipped tables instead, to find any hero whose rows do not hold together.
 */
using static Halvex.HalvexStruct.FightBuffType;
using static Halvex.Tests.SmallBattles;

namespace Halvex.Tests;

public class UnitSetupTests
{
    /// <summary>
    /// Shared by the tests, so none may change it. Buffs 1 and 2 add 1 and 2 to the movement, which
    /// makes the sum show who was granted: 1, 2 or both as 3.
    /// </summary>
    static readonly HalvexData Tables = SmallTables.Of(
        ("playerinfo", [new PlayerBaseInfo { id = 1, talentid = 1 }, new PlayerBaseInfo { id = 2, talentid = 2 }]),
        ("angryinfo", [new AngryInfo { start = 300, maxvalue = 1500 }]),
        ("playertalent", [new HeroTalentInfo { id = 1, soulskillid = 8, angryskillid = 9 },
            new HeroTalentInfo { id = 2, angryskillid = 9, angryskilltype = 1 }]),
        ("jineng", [new Skill { id = 9, buff1 = 1, buff2 = 2 }]),
        ("fightbuffinfo", [Buff(1, MoveAdd, 1), Buff(2, MoveAdd, 2), new FightBuffInfo { id = 77, random = 100, target = 1 }]),
        ("playerlink", [new HeroLinkInfo { id = 3, linkbuffid = 31 }, new HeroLinkInfo { id = 4, linkbuffid = 31, soulteamlinktype = 1 }]),
        ("playerlinkbuff", [new PlayerTeamLinkBuffInfo { id = 31, heroid = 7, bufflist = "1" },
            new PlayerTeamLinkBuffInfo { id = 32, heroid = 8, bufflist = "1,2" }]),
        ("equipbuffdesc", [new EquipBuffDesc { equipbufftype = (int)EquipBuffType.FinishAddBuff, addbuff = 1 }]),
        ("equipbuffinfo", [Trigger(1, EquipBuffType.FinishAddBuff), Trigger(2, EquipBuffType.FinishFrozen)]));

    /// <summary>
    /// Both talents name skill 9, but only the second marks it as passive, and so just that hero
    /// has its buffs, 1 + 2 = 3. Hero 3 has no row and ends up with no skills and no error.
    /// </summary>
    [Theory]
    [InlineData(1, 8, 9, 0)]
    [InlineData(2, 0, 9, 3)]   // a passive skill: its two buffs are held from the start
    [InlineData(3, 0, 0, 0)]
    public void The_talent_brings_the_two_skills(int hero, int soulSkill, int angerSkill, int move)
    {
        var unit = Unit(new() { InfoId = hero });

        Assert.Equal((soulSkill, angerSkill, move), (unit.PlayerSoulSkillId, unit.PlayerAngrySkillId, unit.PlayerAction));
    }

    /// <summary>
    /// Hero 3 has an ordinary link and gets row 31 although 32 was chosen. Hero 4 has a soul link
    /// and gets the chosen row 32 with both buffs. If nothing is chosen there, his own row 31 does
    /// not step in.
    /// </summary>
    [Theory]
    [InlineData(3, 1, 32, 7, 1)]
    [InlineData(3, 0, 32, 0, 0)]
    [InlineData(4, 1, 32, 8, 3)]   // a soul link follows the player's choice
    [InlineData(4, 1, 0, 0, 0)]
    public void A_link_that_is_on_brings_its_partner_and_its_buffs(int hero, int on, int chosen, int partner, int move)
    {
        var unit = Unit(new() { InfoId = hero, herolinkon = on, selectlinkid = chosen });

        Assert.Equal((partner, move), (unit.PlayerTeamLinkOnHeroId, unit.PlayerAction));
    }

    /// <summary>
    /// Ten gear levels make one level of the trigger's skill, and the chance grows by 100 with each
    /// after the first: 0 at level 10, 100 at level 20. A row that names no expected buff passes an
    /// empty array, so the unit must hold nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 20, EquipBuffType.FinishAddBuff, 77)]
    [InlineData(1, 10, EquipBuffType.FinishAddBuff)]       // a chance of 0
    [InlineData(1, 20, EquipBuffType.FinishFrozen)]        // not worn
    [InlineData(2, 20, EquipBuffType.FinishFrozen)]        // worn, but not described as a trigger
    public void Worn_triggers_grant_their_buffs(int buff, int level, EquipBuffType fired, params int[] expected)
    {
        var leader = new TestLeader { Backing = new() { Worn = [new() { buffid = buff, level = level }] } };
        // Place needs a square to put the unit on, so a board of a single cell is enough.
        var battle = new Battle(Tables, leader) { Board = new(1, 1, [default], _ => false) };
        var unit = battle.Place(new(battle), new(), battle.Board.Cell(0));

        unit.UseEquipBuffInfo(fired);

        Assert.Equal(expected, unit.fightbuffValueInfos.Select(held => held.buffid));
    }

    [Fact]
    public void A_new_unit_has_the_opening_anger_of_its_kind() => Assert.Equal(300, Unit(new()).PlayerAngry);

    /// <summary>
    /// Puts the same hero on both sides, sets both up and lets one turn of buffs pass. Afterwards
    /// life, attack, movement and the anger limit must all be above zero. The hero's name is the
    /// failure message, so a broken row can be found at once.
    /// </summary>
    [Fact]
    public void Every_shipped_hero_can_stand_on_either_side()
    {
        var tables = ShippedTables.Data;
        foreach (var hero in tables.playerbaselist.Rows)
        {
            var battle = new Battle(tables, new TestLeader());
            // Both units join before either runs FinishInit, as buffs at the start may look at the
            // teams.
            PlayerInfo[] units = [Join(battle.Playerlist, PlayerType.Player), Join(battle.EnemyList, PlayerType.Enemy)];
            Array.ForEach(units, unit => unit.FinishInit());
            Array.ForEach(units, unit => unit.FightBuffTurn());

            Assert.True(units.All(unit => unit is { PlayerHP: > 0, PlayerATK: > 0, PlayerAction: > 0, PlayerAngryMax: > 0 }), hero.name);

            PlayerInfo Join(List<PlayerInfo> team, PlayerType side)
            {
                team.Add(new(battle));
                // The battle is new for each hero and the list was empty, so index 0 is the unit
                // just added. It joins its team before it is filled in.
                team[0].UpdateUI(new() { InfoId = hero.id, ProfessionID = hero.basicpro, Type = (int)side, herolinkon = 1 });
                return team[0];
            }
        }
    }

    /// <summary>
    /// Gives the leader's backing and UpdateUI the same hero record, so that both sources agree on
    /// who the unit is.
    /// </summary>
    static PlayerInfo Unit(HalvexStruct.PlayerInfo hero, params EquipInfo[] worn)
    {
        var unit = new PlayerInfo(new Battle(Tables, new TestLeader { Backing = new() { Hero = hero, Worn = worn } }));
        unit.UpdateUI(hero);
        return unit;
    }

    // Never at the first level of its skill, always at the second.
    static EquipBuffInfoBase Trigger(int id, EquipBuffType type) => new() { id = id, bufftype1 = (int)type, value1add = 100, addbuff = 77 };
}
