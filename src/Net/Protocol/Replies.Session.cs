/*
 * Declares the messages by which a server opens, keeps and closes a session and answers logins,
 * each read by Catalogue.ReadFromServer and refused by ReadFromGame because it derives from Reply.
 */
using static Halvex.Net.QNDLL;

namespace Halvex.Net.GameProtocolClient;

// Opening, keeping and closing a session; logins, notices, resources.

[Id(226)] public record SC_SESSION_OPEN(sbyte openType, string sessionId, sbyte[] key) : Reply;
[Id(229)] public record SC_SESSION_CLOSE(sbyte type) : Reply;
[Id(256)] public record SC_NOTIFY(int type, string message) : Reply;
[Id(258)]
public record SC_SelectGame(
    int result, int gameid, string host, string resourcepath, string paypath, int port, string downloadpath, string sign) : Reply;
[Id(260)] public record SC_BillBoard(sbyte result, BillBoard[] BillBoardlist) : Reply;
[Id(293)] public record SC_KickPlayer(int result) : Reply;
[Id(390)] public record SC_GameResource(int max, bool end, GameResourceInfo[] resourcelist) : Reply;
[Id(392)] public record SC_LoadingFinish(sbyte result) : Reply;
[Id(456)] public record SC_TapTapLogin(int result) : Reply;
/// <summary>
/// The time is a long behind an int, so the frame is 4 + 4 + 8 = 16 bytes.
/// </summary>
[Id(461)] public record SC_SESSION_HEART(int result, long time) : Reply;
[Id(3074)] public record SC_CheckProtocol(bool match, long xmlVersion) : Reply;
[Id(3076)] public record SC_Login(int result, GameInfo[] gamelist) : Reply;
[Id(3078)] public record SC_QuickLogin(int result, GameInfo[] gamelist) : Reply;
/// <summary>
/// The gameid is an array in spite of its name, while info is a single record whose absence costs
/// one byte.
/// </summary>
[Id(3080)] public record SC_Register(sbyte result, int[] gameid, LoginInfo? info) : Reply;
[Id(3082)] public record SC_SDKLogin(int result, GameInfo[] gamelist) : Reply;
[Id(3084)] public record SC_MobilePhoneLogin(int result, GameInfo[] gamelist) : Reply;
