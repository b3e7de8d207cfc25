using System.Security.Cryptography;
using System.Text;

namespace Halvex.Net;

/// <summary>
/// The device id is the player's secret, and it alone says whose request this is: an account id beside it proves nothing.
/// It travels as the bearer token of a web request and as the uuid of the socket login, and is never logged, shown or put in a cloud save.
/// </summary>
public static class DeviceSecret
{
    public const string Scheme = "Bearer";

    public static string Create() => RandomNumberGenerator.GetHexString(64, lowercase: true);

    /// <summary>What one server gets to know of a secret. It tells nothing of what the others get.</summary>
    public static string For(string host, string secret) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(host.ToLowerInvariant())));

    public static bool IsWellFormed(string secret) => secret.Length is >= 32 and <= 128 && secret.All(char.IsAsciiLetterOrDigit);

    public static void Sign(HttpRequestMessage request, string secret) => request.Headers.Authorization = new(Scheme, secret);
}
