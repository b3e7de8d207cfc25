/*
 * Declares the server's messages about bidding and the long-boat race, which Catalogue finds by id
 * and Wire reads and writes field by field in the declared order.
 */
using static Halvex.Net.QNDLL;

namespace Halvex.Net.GameProtocolClient;

// The bidding and the long-boat race.

[Id(439)] public record SC_BidList(int result, BidingInfo[] bidingInfolist) : Reply;
/// <summary>
/// Laid out as SC_BidList, so the id alone tells them apart. Three bids make a frame of 10 + 3 * 44
/// = 142 bytes.
/// </summary>
[Id(440)] public record SC_NotifyBidList(int result, BidingInfo[] bidingInfolist) : Reply;
[Id(442)] public record SC_BidOfferInfo(int result) : Reply;
[Id(444)] public record SC_JoinLongBoat(int result) : Reply;
[Id(446)] public record SC_LongBoatQuick(int result) : Reply;
[Id(448)] public record SC_LongBoatFight(int result) : Reply;
[Id(450)] public record SC_LongBoatDamage(int result) : Reply;
[Id(452)] public record SC_LongBoatList(int result, int longboattype, LongBoatInfo[] longBoatInfolist, int joingroup) : Reply;
/// <summary>
/// The longboattype follows the array here but precedes it in SC_LongBoatList.
/// </summary>
[Id(453)] public record SC_NotifyBoatInfoList(int result, LongBoatInfo[] longBoatInfolist, int longboattype) : Reply;
[Id(454)] public record SC_NotifyPlayerFailBoatInfo(int result, int accountid) : Reply;
[Id(458)] public record SC_RunLongBoat(int result) : Reply;
[Id(459)] public record SC_NotifyLongBoatFight(int result, int group, int accountid, int itemid, string name, int itemnum) : Reply;
