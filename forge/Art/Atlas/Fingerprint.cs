using System.Security.Cryptography;
using System.Text;

namespace Halvex.Forge.Art.Atlas;

/// <summary>Tells by content whether files must be made again.</summary>
static class Fingerprint
{
    public static string Of(ReadOnlySpan<byte> bytes) => Convert.ToHexString(SHA256.HashData(bytes));

    public static string Of(IEnumerable<string> lines) => Of(Encoding.UTF8.GetBytes(string.Join('\n', lines)));

    /// <summary>
    /// Does the work unless the file holds this fingerprint, and all that the work made last time is still beside it.
    /// The file is away meanwhile, so that work cut short is done again.
    /// </summary>
    public static void Renew(string file, string fingerprint, string[] madePatterns, Action work)
    {
        var folder = Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        if (File.Exists(file) && File.ReadAllLines(file) is [var known, _, ..] lines && known == fingerprint
            && lines[1..].All(made => File.Exists(Path.Combine(folder.FullName, made)))) return;

        File.Delete(file);
        work();
        File.WriteAllLines(file, [fingerprint, .. madePatterns.SelectMany(folder.GetFiles).Select(made => made.Name).Order()]);
    }
}
