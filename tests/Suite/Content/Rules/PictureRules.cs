/*
 * Builds, for each table, the picture names that its rows lead to, and looks them up in the bank
 * they belong to. Check holds the naming patterns and Shows does the comparing, so a new kind of
 * picture needs one more call. A row with several missing pictures gets a complaint for each of
 * them.
 */
namespace Halvex.Tests.Content;

/// <summary>Every picture that a table names has been painted. The game would show a question mark in its place.</summary>
public class PictureRules : Rules
{
    protected override void Check()
    {
        Shows(Heroes, "Head", hero => [$"head_{hero.iconid}"]);
        Shows(Fragments, "Head", fragment => [$"head_{fragment.icon}"]);
        Shows(Heroes, "Idle", hero => [$"face_{hero.skin}"]);
        // Where a name ends in a fixed _1, as for idle here, just that picture is looked for, and
        // a gap in the later numbers goes unnoticed.
        Shows(Skins, "Skin", skin => [$"skin_{skin.icon}", $"skin_{skin.idle}_1"]);
        Shows(Professions, "Head", profession => [$"playerselect_icon_{profession.selecticon}"]);
        Shows(Professions, "Idle", row => [$"idle_{row.idleicon}_1", $"attack_{row.attackicon}_1", $"def_{row.deficon}_1"]);
        Shows(Skills, "Item", skill => [$"skillicon_{skill.skillicon}"]);
        Shows(Skills, "Skill", skill => [$"{skill.iconname}_1"]);

        // Items need their icon twice, with the prefix in the bank Item and bare in the bank
        // Equip.
        Shows(Items, "Item", item => [$"item_{item.icon}"]);
        Shows(Items, "Equip", item => [item.icon]);
        Shows(Sets, "Item", set => [$"item_{set.icon}", $"stuff_{set.icon}"]);
        // A piece has one picture for each grade of its part: icon 12 with the grade icons 1 and 2
        // needs iconset_12_1 and iconset_12_2.
        Shows(Equipment, "Item", piece => [.. from grade in EquipmentGrades.Those(grade => grade.part == piece.part) select $"iconset_{piece.icon}_{grade.icon}"]);
        Shows(OwnWeapons, "Item", weapon => [$"iconset_{weapon.icon}"]);

        // The sword number is padded to two digits, so swordid 7 needs jian_07.
        Shows(Cards, "Item", card => [$"skillicon_{card.icon}", $"jian_{card.swordid:00}"]);
        Shows(Spells, "Item", spell => [$"skillicon_{spell.icon}"]);
        Shows(WheelTalents, "Item", talent => [$"skillicon_{talent.icon}"]);
        Shows(WheelSkills, "Item", skill => [$"skillicon_{skill.icon}"]);
        Shows(WheelEquipment, "Item", piece => [$"iconset_{piece.icon}"]);
        Shows(PowderKegCards, "Kapai", card => [card.icon]);
        Shows(Floors, "MainUI", floor => [$"Scene_{floor.scene}_1"]);
        // The five lists are joined and each entry gives one name: basicname "wolf" with idle
        // "1,2" needs wolf_1 and wolf_2.
        Shows(Pets, "Pet", pet =>
            [.. Ids.In($"{pet.idle},{pet.idle2},{pet.hit},{pet.atk},{pet.death}").Select(frame => $"{pet.basicname}_{frame}")]);
        Shows(OwnNotices, "MainUI", notice => [notice.image]);
    }

    static void Shows<T>(Sheet<T> table, string bank, Func<T, string[]> pictures)
    {
        // Names are gathered once per call, and compared exactly, including upper and lower case.
        var painted = Bank.Pictures(bank).SelectMany(names => names).ToHashSet();
        table.Tell(row => pictures(row).Where(name => !painted.Contains(name)).Select(name => $"the bank {bank} has no picture \"{name}\""));
    }
}
