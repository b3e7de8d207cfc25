/*
 * Matches skills to sound files by the start of the file name: music 7 needs a file beginning with
 * "skill-07-", whatever follows.
 */
namespace Halvex.Tests.Content;

/// <summary>Every skill's sound number has its file.</summary>
public class SoundRules : Rules
{
    public static readonly string[] Sounds =
        [.. Directory.GetFiles(Assets.PathOf("sounds")).Select(file => Path.GetFileNameWithoutExtension(file))];

    protected override void Check() => Skills.Tell(skill => Sounds.Any(sound => sound.StartsWith($"skill-{skill.music:00}-"))
        ? []
        : new[] { $"music is {skill.music}, which no file in assets/sounds has" });
}
