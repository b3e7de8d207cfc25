namespace Halvex.Net.GameProtocolClient;

// What the game sends. The answer to a request has its id plus one.

[Id(225)]
public record CS_SESSION_OPEN(sbyte openType, string sessionId) : Request
{
    /// <summary>The last session of a game that remembers none.</summary>
    public const string None = "0";
}

[Id(3077)] public record CS_QuickLogin(string deviceId, string useInfoId, long version, string packagename, int role) : Request;
[Id(261)] public record CS_PlayerInfo : Request;
[Id(276)] public record CS_MailList : Request;
[Id(278)] public record CS_ReadMail(int mailId) : Request;
[Id(280)] public record CS_GetMailAttachment(int[] mailId) : Request;
[Id(282)] public record CS_DeleteMail(int[] mailId) : Request;
[Id(438)] public record CS_BidList : Request;
[Id(441)] public record CS_BidOfferInfo(int idx, int accountid, int price) : Request;
[Id(443)] public record CS_JoinLongBoat(int group, int accountid, string name) : Request;
[Id(445)] public record CS_LongBoatQuick(int group, int accountid, string name) : Request;
[Id(447)] public record CS_LongBoatFight(int group, int accountid, int itemid, int itemnum, string name) : Request;
[Id(449)] public record CS_LongBoatDamage(int group, int accountid, long damage, string name) : Request;
[Id(451)] public record CS_LongBoatList(int accountid) : Request;
[Id(455)] public record CS_TapTapLogin(string uuid, int accountid, string name) : Request;
[Id(457)] public record CS_RunLongBoat(int group, int accountid, string name) : Request;

// The one message that may go either way.
[Id(235)] public record SESSION_HB(long timestamp) : Packet;
