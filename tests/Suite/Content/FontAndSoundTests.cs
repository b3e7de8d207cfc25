/*
 * Compares what the texts of the repository use with what is there to serve them: characters
 * against the reading face, and sound names against SoundRules.Sounds.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Halvex.Tests.Content;

public class FontAndSoundTests
{
    /// <summary>What the brush lacks is written in the reading face. forge/README.md tells how to cut the fonts anew.</summary>
    [Fact]
    public void The_reading_face_has_every_character_that_the_game_writes()
    {
        // Line comments are cut first, as the game does not write them; asking for a space or line
        // start before // spares one inside a longer word. Runes take a surrogate pair as one
        // character.
        var missing = Sources.Texts("assets/tables", "assets/scenes", "src", "forge/Art").SelectMany(file =>
            Regex.Replace(file.Text, @"(?m)(^|\s)//.*", "").EnumerateRunes().Distinct()
                .Where(character => !Rune.IsControl(character) && !Typeface.Reading.Has(character))
                .Select(character => $"{file.Name}: {character}"));

        Assert.Empty(missing);
    }

    [Fact]
    public void Every_sound_that_a_class_or_a_document_names_has_a_file()
    {
        var named = Sources.Texts("assets/scenes", "src")
            .SelectMany(file => Regex.Matches(file.Text, @"(?:Audio\.Play\(|Hear\(|Music\(|\b(?:sound|piece|Music) ?= ?)""([\w-]+)"""));

        // Without a match the next check would pass on nothing.
        Assert.NotEmpty(named);
        Assert.Empty(named.Select(name => name.Groups[1].Value).Except(SoundRules.Sounds));
    }
}
