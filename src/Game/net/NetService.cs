using System.Net.Sockets;

namespace Halvex;

/// <summary>The words of the socket layer, the same on every system and in every language.</summary>
public static class NetService
{
    public const string ConnectFailure = "Connect failure", ReadFailure = "Read failure", WriteFailure = "Write failure";

    public static string WhyNotConnected(Exception error) => (error as SocketException)?.SocketErrorCode switch
    {
        SocketError.ConnectionRefused => "Connection refused",
        SocketError.NetworkUnreachable or SocketError.HostUnreachable => "Network is unreachable",
        _ => ConnectFailure,
    };

#pragma warning disable CS8981 // a name in small letters
    public static class tools
#pragma warning restore CS8981
    {
        public static void DebugLog(string text) => Log.Info("log:" + text);
    }
}
