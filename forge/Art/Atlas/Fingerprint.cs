using System.Security.Cryptography;
using System.Text;

namespace Halvex.Forge.Art.Atlas;

/// <summary>Tells by content whether files must be made again.</summary>
static class Fingerprint
{
    public static string Of(ReadOnlySpan<byte> bytes) => Convert.ToHexString(SHA256.HashData(bytes));

    public static string Of(IEnumerable<string> lines) => Of(Encoding.UTF8.GetBytes(string.Join('\n', lines)));

    /// <summary>Does the work unless the file holds this fingerprint. It is away meanwhile, so that work cut short is done again.</summary>
    public static void Renew(string file, string fingerprint, Action work)
    {
        if (File.Exists(file) && File.ReadAllText(file) == fingerprint) return;

        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.Delete(file);
        work();
        File.WriteAllText(file, fingerprint);
    }
}
