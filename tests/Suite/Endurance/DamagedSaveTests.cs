/*
 * Damages the JSON documents of a veteran's save one at a time, restarts the game on each damaged
 * save and plays on through its menus. Faults are gathered and reported together at the end, so
 * one bad document does not hide the next.
 */
namespace Halvex.Tests;

public class DamagedSaveTests
{
    /// <summary>
    /// IsTold marks the damage after which the document must be set aside and the player told. A
    /// null text means that the key is left out of the save.
    /// </summary>
    static readonly (string Name, Func<string, object?> Damage, bool IsTold)[] Damages =
    [
        ("missing", _ => null, false),
        ("empty", _ => "", false),
        ("cut", text => text[..(text.Length / 2)], true),
        ("a list", text => $"[{text}]", true),
        ("blank", _ => "{}", false),
    ];

    [Fact]
    public void Whichever_document_is_damaged_the_game_starts_says_so_and_opens_every_door()
    {
        using var game = new Playtest();
        game.BecomeVeteran();
        new Career(game).Visit();
        game.OpenEveryDoor();
        var sound = game.Snapshot();

        var faults = new List<string>();
        foreach (var (place, (key, value)) in sound.Where(entry => entry.Value is string text && text.StartsWith('{')).Index())
        {
            // The short form gives each document one kind of damage in turn: place 7 gets 7 % 5 =
            // 2, "cut".
            foreach (var (name, damage, isTold) in Effort.IsThorough ? Damages : [Damages[place % Damages.Length]])
            {
                game.Restart(Setups.SavedGame(sound.Select(entry => entry.Key == key ? (key, damage((string)value)!) : entry).Where(entry => entry.Item2 != null)));
                if (Record.Exception(() => PlayOn(game, isTold ? [key] : [])) is { } fault)
                    faults.Add($"{key}, {name}: {fault.Message}");
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    static void PlayOn(Playtest game, string[] setAside)
    {
        game.Ready().Frame();
        game.Check(game.Sees("无法读取") == game.Saved.SetAside.Any(), "the player is told of what was set aside, and of nothing else");
        game.Check(!setAside.Any(game.Sees), "it is told by the name that a player knows");
        if (game.Saved.SetAside.Any())
            game.Press(Key.Escape);
        game.EnterMenu();
        game.BackToMenu();
        game.OpenEveryDoor();

        // Who has had his starter gear is read only here.
        game.OpenLeader();
        Assert.Equal(setAside, game.Saved.SetAside);
    }
}
