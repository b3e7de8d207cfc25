/*
 * Writes the smallest and the largest int into one saved field at a time and checks that the game
 * still opens its screens and fights. Each round starts from the same sound snapshot with one
 * document edited, so the rounds do not build on each other. Faults are gathered and reported
 * together.
 */
using System.Text.RegularExpressions;

namespace Halvex.Tests;

public class EditedSaveTests
{
    /// <summary>The saved numbers of which most is summed.</summary>
    static readonly (string Key, string Field)[] Summed =
    [
        ("playerequiplist", "level"),
        ("playerequiplist", "enchantvalue1"),
        ("playerlist", "exclusivebroken"),
        ("playerlist", "fightvalue"),
        ("playerrecordlist", "herolv"),
        ("playerarrowcardlist", "level"),
        ("playerarrowlist", "level"),
        ("playerclimbtowerequip", "strengthlv"),
        ("playerlimitlist", "rewardcount"),
        ("playerTaskInfo", "taskvalue"),
        ("playerTaskInfo", "tasklevel"),
        ("itemlist", "itemcount"),
    ];

    [Fact]
    public void Whatever_number_somebody_writes_into_his_game_he_can_open_every_door_and_fight()
    {
        using var game = new Playtest();
        game.BecomeVeteran();
        new Career(game).Visit();
        var gear = game.Manager.Collections.Equipment;
        // Each piece gets an enchantment type before the snapshot, so that the extreme
        // enchantvalue1 belongs to an enchantment that is there.
        gear.GetEquipList().ForEach(piece => gear.Change(piece.equipindex, it => it with { enchanttype1 = 1 }));    // life
        game.OpenEveryDoor();
        var sound = game.Snapshot();

        var faults = new List<string>();
        foreach (var (key, field) in Summed)
        {
            var document = (string)sound.First(entry => entry.Key == key).Value;
            foreach (var number in new[] { int.MinValue, int.MaxValue })
            {
                // This replaces the field wherever it occurs in the document, so sums over several
                // entries meet the extreme number more than once.
                var edited = Regex.Replace(document, $"\"{field}\":-?\\d+", $"\"{field}\":{number}");
                // A field that is missing from the document would leave the text as it was, and
                // the round would test nothing.
                Assert.NotEqual(document, edited);
                game.Restart(Setups.SavedGame(sound.Select(entry => (entry.Key, entry.Key == key ? edited : entry.Value))));
                if (Record.Exception(() => PlayOn(game)) is { } fault)
                    faults.Add($"{key}, {field} {number}: {fault.Message}");
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    static void PlayOn(Playtest game)
    {
        game.Ready().EnterMenu();
        game.BackToMenu();
        foreach (var way in game.Ways())
        {
            game.Follow(way);
            game.BackToMenu();
        }
        foreach (var door in new[] { "task_btn", "activity_btn" })
        {
            game.Follow(door, "autoreward_btn");
            game.BackToMenu();
        }
        game.OpenFloor();
        game.Follow("fight_btn");
        game.RunUntil(() => !game.Manager.finish);
        game.Run(1);

        // The second start reads what the game itself has saved after playing with the edited
        // number.
        game.Restart();
        game.EnterMenu();
        game.StartRun();
        game.Run(5);
    }
}
