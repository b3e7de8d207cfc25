using System.Net;
using System.Net.Sockets;

namespace Halvex.Backend;

/// <summary>
/// The places of a port. Whoever stalls or comes in a crowd holds up nobody: beyond its share, an address loses its oldest connection
/// for its newest, and when all places are taken, the newcomer gets one of whoever holds most.
/// </summary>
sealed class Places(int all, int ofOneAddress)
{
    sealed record Guest(IPAddress Home, Action HangUp);

    readonly List<Guest> guests = [];

    /// <summary>Held until it is disposed of.</summary>
    public IDisposable Take(IPAddress caller, Action hangUp)
    {
        var guest = new Guest(HomeOf(caller), hangUp);
        lock (guests)
        {
            guests.Add(guest);
            if (OneTooMany(guest) is { } other)
            {
                guests.Remove(other);
                other.HangUp();
            }
        }
        return new Place(this, guest);
    }

    /// <summary>A household gets a whole /64 of IPv6 addresses, and may use a new one each time.</summary>
    public static IPAddress HomeOf(IPAddress address) =>
        address.IsIPv4MappedToIPv6 ? address.MapToIPv4()
        : address.AddressFamily == AddressFamily.InterNetworkV6 ? new([.. address.GetAddressBytes()[..8], .. new byte[8]])
        : address;

    Guest? OneTooMany(Guest newest) =>
        guests.FindAll(other => other.Home.Equals(newest.Home)) is { } same && same.Count > ofOneAddress ? same[0]
        : guests.Count > all ? guests.GroupBy(guest => guest.Home).MaxBy(home => home.Count())!.First()
        : null;

    sealed class Place(Places places, Guest guest) : IDisposable
    {
        public void Dispose()
        {
            lock (places.guests)
                places.guests.Remove(guest);
        }
    }
}
